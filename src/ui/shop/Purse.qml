import QtQuick
import Grelwick

// What the player has of a currency.
Plate {
    id: purse

    // Says whose it is, where it could be taken for a price.
    property bool labelled: false
    property alias currency: stock.currency
    property alias amount: stock.price
    property alias room: stock.room

    implicitWidth: Math.max(stock.width, label.implicitWidth) + Theme.margin
    implicitHeight: Theme.big + (labelled ? Theme.gap : 0)
    radius: labelled ? Theme.gap : height / 2
    color: Theme.cream
    border.width: Theme.thinLine

    Words {
        id: label

        anchors.horizontalCenter: parent.horizontalCenter
        y: 2
        font.pixelSize: Theme.tiny
        color: Theme.soil
        text: purse.labelled ? qsTrId("FarmingMain.Held") : ""
    }
    Price {
        id: stock

        anchors.centerIn: parent
        anchors.verticalCenterOffset: purse.labelled ? 8 : 0
    }
    Named {
        art: purse.currency
    }
}
