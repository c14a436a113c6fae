import QtQuick
import Grelwick

// What the player has of a currency.
Rectangle {
    property alias currency: stock.currency
    property alias amount: stock.price
    property alias room: stock.room

    implicitWidth: stock.width + Theme.margin
    implicitHeight: Theme.big
    radius: height / 2
    color: Theme.cream
    border.color: Theme.ink
    border.width: 3

    Price {
        id: stock

        anchors.centerIn: parent
    }
}
