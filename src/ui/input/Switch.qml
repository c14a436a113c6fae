import QtQuick
import Grelwick

// An on/off setting with its name.
Item {
    id: toggle

    property string text
    property bool on
    signal clicked

    implicitHeight: Theme.tap

    Plate {
        id: track

        anchors.verticalCenter: parent.verticalCenter
        width: 84
        height: 48
        radius: 24
        color: toggle.on ? Theme.leaf : Theme.sand

        Plate {
            x: toggle.on ? parent.width - width - 6 : 6
            anchors.verticalCenter: parent.verticalCenter
            width: 36
            height: 36
            radius: 18
            color: Theme.paper
            border.width: Theme.thinLine

            Behavior on x {
                NumberAnimation {
                    duration: Theme.quick
                }
            }
        }
    }
    Words {
        anchors.left: track.right
        anchors.leftMargin: 16
        anchors.right: parent.right
        height: parent.height
        text: toggle.text
    }
    Press {
        sound: "AudioEffectClickMenu2"
        onTapped: toggle.clicked()
    }
}
