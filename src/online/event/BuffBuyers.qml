pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// Who has paid into a buff, when and how much.
ScrollList {
    id: list

    readonly property list<factRow> buyers: Game.EVD.ShopShelf.Buyers
    readonly property int rows: buyers.length

    boundsBehavior: Flickable.StopAtBounds
    model: rows
    delegate: Rectangle {
        id: line

        required property int index
        readonly property factRow buyer: list.buyers[index] ?? Theme.noFact

        width: list.width
        height: 48
        radius: 10
        color: index % 2 ? "transparent" : Theme.cream

        Words {
            x: Theme.gap
            width: 250
            height: parent.height
            elide: Text.ElideRight
            strong: true
            text: line.buyer.name
        }
        Words {
            x: 270
            width: 200
            height: parent.height
            elide: Text.ElideRight
            font.pixelSize: Theme.small
            color: Theme.soil
            text: line.buyer.remark
        }
        Price {
            x: parent.width - width - Theme.margin
            anchors.verticalCenter: parent.verticalCenter
            currency: "icon/golden-soul"
            price: line.buyer.value
        }
    }

    Words {
        anchors.fill: parent
        visible: list.rows === 0 && Game.EVD.ShopShelf.BuyersKnown
        horizontalAlignment: Text.AlignHCenter
        color: Theme.faded
        text: qsTrId("EventDisplay.NoBuyers")
    }
}
