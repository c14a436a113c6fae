import QtQuick
import Grelwick

// The button of the game: it sinks when pressed.
Item {
    id: button

    property string text
    property string icon
    property color face: Theme.leaf
    property color ink: Theme.ink
    property alias wrapMode: label.wrapMode
    property alias minimumPixelSize: label.minimumPixelSize
    property alias bottomPadding: label.bottomPadding
    property alias sound: press.sound
    property alias name: press.name
    property alias refusal: press.refusal
    property alias navigates: press.navigates
    property alias repeats: press.repeats
    property alias holdTime: press.holdTime
    readonly property bool down: press.pressed && press.containsMouse
    default property alias content: body.data
    signal clicked
    signal longPressed

    // Not the row's, which follows the button's own width.
    implicitWidth: Math.max(Theme.tap, natural.advanceWidth + (icon ? text ? 52 : 56 : 0) + 2 * Theme.margin)
    implicitHeight: Theme.tap
    opacity: enabled && !refusal ? 1 : 0.55

    Plate {
        anchors.fill: parent
        anchors.topMargin: Theme.gap / 2
        radius: Theme.corner
        color: Qt.darker(button.face, 1.45)
    }
    Plate {
        id: body

        width: parent.width
        height: parent.height - 6
        y: button.down ? 5 : 0
        radius: Theme.corner
        color: button.face

        Behavior on y {
            NumberAnimation {
                duration: 50
            }
        }
        Rectangle {
            x: 10
            y: 8
            width: parent.width - 20
            height: 8
            radius: 4
            color: "#ffffff"
            opacity: 0.35
        }
        Row {
            anchors.centerIn: parent
            spacing: Theme.gap

            Icon {
                visible: button.icon
                anchors.verticalCenter: parent.verticalCenter
                art: button.icon
                width: button.text ? 40 : 56
            }
            Words {
                id: label

                visible: button.text
                anchors.verticalCenter: parent.verticalCenter
                width: Math.min(natural.advanceWidth + 2, button.width - 24 - (button.icon ? 52 : 0))
                height: button.height - 20
                horizontalAlignment: Text.AlignHCenter
                strong: true
                color: button.ink
                text: button.text
            }
        }
    }
    TextMetrics {
        id: natural

        font: label.font
        text: button.text
    }
    Press {
        id: press

        Accessible.name: name || button.text
        sound: "AudioEffectClickMenu1"
        onTapped: button.clicked()
        onLongPressed: button.longPressed()
    }
}
