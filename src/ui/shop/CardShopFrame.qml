pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// The window of a shop of cards. It is never so high that the farmer has no room below it.
WindowFrame {
    id: frame

    required property CardShop shop
    readonly property int mostRows: Window.height / Theme.scale < 700 ? 2 : 3

    tabs: Repeater {
        model: frame.shop.Pages

        Tab {
            required property int index
            required property CardPage modelData

            visible: modelData.InSight
            text: modelData.Title
            locked: modelData.Locked
            selected: frame.shop.Page === index
            onClicked: frame.shop.OpenPage(index)
        }
    }
    tools: [
        PushButton {
            visible: frame.shop.AutoOwned && !frame.shop.Free
            width: Theme.tap
            face: Theme.carrot
            text: qsTrId("CardShop.AllAuto")
            onClicked: frame.shop.AllAutoOnOff()
        },
        ChoiceRow {
            visible: !frame.shop.Free
            options: ["×1", "×10", "×100", qsTrId("CardShop.Max")]
            selected: frame.shop.Quantity
            onChosen: quantity => frame.shop.ClickQuantity(quantity)
        }
    ]
    pageHeight: Math.min(cards.height, mostRows * (cards.cardHeight + cards.spacing) - cards.spacing)

    Scroll {
        id: scroll

        anchors.fill: parent
        anchors.rightMargin: -Theme.gap
        contentHeight: cards.height

        Grid {
            id: cards

            readonly property int page: frame.shop.Page
            readonly property real cardHeight: Theme.tap + Theme.gap

            width: parent.width - Theme.gap
            columns: 3
            spacing: Theme.line
            onPageChanged: scroll.contentY = 0

            Repeater {
                model: frame.shop.Pages[cards.page].Cards

                LevelCard {
                    required property ShopCard modelData

                    visible: modelData.InSight
                    width: (cards.width + cards.spacing) / cards.columns - cards.spacing
                    height: cards.cardHeight
                    card: modelData
                    currency: frame.shop.Currency
                    markable: frame.shop.AutoOwned && !frame.shop.Free
                }
            }
        }
    }
}
