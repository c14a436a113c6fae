import QtQuick
import Grelwick

// Buys for a price, and says why it can't: the price turns red while the stock is too small.
PushButton {
    id: button

    property string price
    property string currency
    property bool affordable: true
    property string gain
    // A word before the price.
    property string caption

    face: affordable ? Theme.leaf : Theme.sand
    sound: ""
    repeats: true
    implicitWidth: 200
    onClicked: if (!affordable)
        tag.refuse()

    Column {
        anchors.centerIn: parent

        OneLine {
            visible: button.gain
            anchors.horizontalCenter: parent.horizontalCenter
            width: button.width - 24
            horizontalAlignment: Text.AlignHCenter
            minimumPixelSize: 13
            strong: true
            font.pixelSize: Theme.small
            text: button.gain
        }
        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            spacing: Theme.gap / 2

            Words {
                id: word

                anchors.verticalCenter: parent.verticalCenter
                font.pixelSize: Theme.small
                text: button.caption
            }
            Price {
                id: tag

                room: button.width - 24 - word.width
                currency: button.currency
                price: button.price
                affordable: button.affordable
            }
        }
    }
}
