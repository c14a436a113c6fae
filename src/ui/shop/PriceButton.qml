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
    onClicked: if (!affordable)
        tag.refuse()

    Column {
        anchors.centerIn: parent

        Words {
            visible: button.gain
            anchors.horizontalCenter: parent.horizontalCenter
            strong: true
            font.pixelSize: Theme.small
            text: button.gain
        }
        Price {
            id: tag

            anchors.horizontalCenter: parent.horizontalCenter
            room: button.width - 24
            currency: button.currency
            price: button.price
            affordable: button.affordable
        }
    }
}
