import QtQuick
import Grelwick

// The way to the next ascension: the farmer stands as high on the mountain as his reincarnation level takes him.
Rectangle {
    id: scene

    // The bends of the path in the picture, from its foot to the summit.
    readonly property list<point> bends: [Qt.point(0.344, 0.93), Qt.point(0.62, 0.78), Qt.point(0.434, 0.58), Qt.point(0.548, 0.42), Qt.point(0.5, 0.24)]
    readonly property real climbed: Game.ASM.RequiredShare * (bends.length - 1)
    readonly property int leg: Math.min(Math.floor(climbed), bends.length - 2)
    readonly property point from: bends[leg]
    readonly property point to: bends[leg + 1]

    radius: Theme.corner
    color: Theme.sky

    Item {
        anchors.fill: parent
        anchors.margins: frame.border.width
        clip: true

        Icon {
            x: (parent.width - width) / 2
            y: mountain.y + 0.24 * mountain.height - height * 0.62
            width: Math.min(2.2 * Theme.tap, 3 * (mountain.y + 0.24 * mountain.height) / 2)
            opacity: Game.ASM.RequirementMet ? 1 : 0.35
            art: "life/sun"
        }
        Picture {
            x: parent.width * 0.72
            y: parent.height * 0.16
            width: 1.4 * Theme.tap
            height: width / 2
            art: "ascension/cloud"
        }
        Picture {
            id: mountain

            anchors.bottom: parent.bottom
            anchors.horizontalCenter: parent.horizontalCenter
            width: height / 0.36
            height: Math.min(0.6 * parent.width, parent.height - Theme.margin)
            art: "ascension/mountain"

            Icon {
                x: (scene.from.x + (scene.to.x - scene.from.x) * (scene.climbed - scene.leg)) * mountain.width - width / 2
                y: (scene.from.y + (scene.to.y - scene.from.y) * (scene.climbed - scene.leg)) * mountain.height - height * 0.92
                width: 1.15 * Theme.tap
                mirror: scene.to.x < scene.from.x && !Game.ASM.RequirementMet
                art: Game.BSUI.Farmer
            }
        }
    }
    OneLine {
        x: Theme.margin - Theme.line
        y: Theme.gap
        width: 0.36 * parent.width
        height: Theme.big
        font.pixelSize: Theme.heading
        minimumPixelSize: 14
        strong: true
        text: Game.ASM.Title
    }
    Plate {
        id: frame

        anchors.fill: parent
        radius: Theme.corner
        color: "transparent"
        border.width: Theme.line + 2
    }
}
