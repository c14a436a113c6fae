import QtQuick
import Grelwick

// Buys for a price, and says why it can't: the price turns red while the stock is too small.
PushButton {
    id: button

    property string price
    property string currency
    property bool affordable: true
    property string gain

    face: affordable ? Theme.leaf : Theme.sand
    sound: ""
    repeats: true
    implicitWidth: 200

    Column {
        anchors.centerIn: parent

        Words {
            visible: button.gain
            anchors.horizontalCenter: parent.horizontalCenter
            strong: true
            font.pixelSize: Theme.small
            text: button.gain
        }
        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            spacing: 6

            Picture {
                visible: button.currency
                anchors.verticalCenter: parent.verticalCenter
                width: 32
                height: 32
                art: button.currency
            }
            Words {
                anchors.verticalCenter: parent.verticalCenter
                width: Math.min(implicitWidth, button.width - 64)
                wrapMode: Text.NoWrap
                strong: true
                color: button.affordable ? Theme.ink : "#b3261a"
                text: button.price
            }
        }
    }
}
