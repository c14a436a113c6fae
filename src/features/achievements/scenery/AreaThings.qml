pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// What stands on an area's ground, each thing a picture of its own that a touch can move. All is measured in
// pixels, so that a thing at rest isn't stretched.
MouseArea {
    id: things

    property alias area: scene.area
    readonly property real unit: width / 1920

    onPressed: mouse => mouse.accepted = scene.Touch(Qt.point(mouse.x / unit, mouse.y / unit))
    onReleased: scene.Release()
    onCanceled: scene.Release()

    AreaScene {
        id: scene

        game: Game.GM
        live: things.enabled
    }
    Repeater {
        model: scene.Props

        Image {
            id: picture

            required property AreaProp modelData
            readonly property AreaProp prop: modelData
            readonly property point pivot: Qt.point((prop.Pivot.x - prop.Box.x) * things.unit, (prop.Pivot.y - prop.Box.y) * things.unit)

            objectName: prop.objectName
            x: Math.round((prop.Box.x + prop.Shift.x) * things.unit)
            y: Math.round((prop.Box.y + prop.Shift.y) * things.unit)
            width: Math.round(prop.Box.width * things.unit)
            height: Math.round(prop.Box.height * things.unit)
            opacity: prop.Opacity
            asynchronous: true
            sourceSize.width: width
            sourceSize.height: height
            source: prop.Art && width > 0 ? "image://art/" + prop.Art : ""
            transform: [
                Rotation {
                    origin.x: picture.pivot.x
                    origin.y: picture.pivot.y
                    angle: picture.prop.Turn
                },
                Scale {
                    origin.x: picture.pivot.x
                    origin.y: picture.pivot.y
                    xScale: picture.prop.Stretch.width
                    yScale: picture.prop.Stretch.height
                }
            ]
        }
    }
    // What a door or the monk says.
    Item {
        x: scene.Speaker.x * things.unit
        y: scene.Speaker.y * things.unit
        scale: Theme.scale
        visible: speech.text !== ""

        Rectangle {
            x: -width / 2
            y: -14 - height / 2
            width: 26
            height: 26
            rotation: 45
            color: Theme.ink
        }
        Plate {
            x: 44 - width
            y: -14 - height
            width: speech.contentWidth + 2 * Theme.margin
            height: speech.height + 2 * Theme.gap
            radius: Theme.corner
            color: Theme.paper

            Words {
                id: speech

                anchors.centerIn: parent
                width: 340
                horizontalAlignment: Text.AlignHCenter
                fontSizeMode: Text.FixedSize
                text: things.enabled && scene.Speaker.x > 0 ? Game.SEC.Speech : ""
            }
        }
    }
}
