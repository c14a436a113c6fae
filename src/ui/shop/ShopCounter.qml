import QtQuick
import QtQuick.Layouts
import Grelwick

// The side of a shop: the stock, the selected item in words and the buy button, or else the keeper's greeting.
Item {
    id: counter

    required property Shop shop
    property string keeper
    // If there is one, the button only asks it.
    property QuestionBox question
    property string levelName: qsTrId("TranslationOneTime.Level")
    readonly property ShopTile tile: shop.Selected
    // What a reset has left him a part of is told, too, though the rest is locked.
    readonly property bool told: tile && (!tile.Locked || tile.Level > 0)

    ColumnLayout {
        anchors.fill: parent
        spacing: Theme.gap / 2

        RowLayout {
            Layout.fillHeight: false
            spacing: Theme.gap / 2

            Column {
                Layout.fillWidth: true

                Words {
                    width: parent.width
                    height: Theme.big
                    lineHeight: 0.8
                    minimumPixelSize: Theme.least
                    strong: true
                    text: counter.tile?.Title ?? ""
                }
                Line {
                    color: Theme.soil
                    tagged: counter.told ? `${counter.levelName} ${counter.tile.LevelText} ${counter.tile.LevelNote}`.trim() : ""
                }
            }
            Purse {
                labelled: true
                currency: counter.shop.StockIcon
                amount: counter.shop.Stock

                // The stock leads back to the greeting, which tells more about it.
                Press {
                    visible: counter.tile
                    anchors.fill: undefined
                    anchors.bottom: parent.bottom
                    anchors.bottomMargin: -Theme.big
                    anchors.right: parent.right
                    width: Math.max(parent.width, Theme.tap)
                    height: Theme.tap
                    name: Stocks.nameOf(counter.shop.StockIcon)
                    onTapped: counter.shop.Unselect()
                }
            }
        }
        TextPanel {
            id: words

            Layout.fillWidth: true
            Layout.fillHeight: true
            compact: true
            text: !counter.tile ? counter.shop.Greeting : !counter.told ? counter.tile.Requirement : (counter.tile.Locked ? counter.tile.Requirement + "\n\n" : "") + counter.tile.Description
        }
        Fact {
            visible: counter.told && counter.tile.Bonus
            name: counter.shop.BonusName
            value: [counter.tile?.Bonus, counter.tile?.NextBonus].filter(Boolean).join(" → ")
        }
        Fact {
            visible: counter.told && counter.tile.Automatic
            name: qsTrId("TranslationOneTime.Cost")
            value: counter.tile?.PriceText ?? ""
        }
        // It goes when there is nothing more to buy, and that ends a hold.
        PriceButton {
            objectName: "buy"
            Layout.fillWidth: true
            visible: counter.tile?.ForSale ?? false
            gain: qsTrId("SoulMain.Buy")
            caption: qsTrId("TranslationOneTime.Cost")
            price: counter.tile?.PriceText ?? ""
            currency: counter.tile?.CurrencyIcon ?? ""
            affordable: counter.tile?.Affordable ?? false
            onClicked: {
                if (!counter.question)
                    counter.shop.ClickBuy();
                else if (affordable)
                    counter.question.open();
            }
        }
        // The keeper makes room for a long greeting, and leaves before it would be cut.
        Picture {
            readonly property real room: counter.height - words.y - words.implicitHeight - Theme.gap

            Layout.fillWidth: true
            Layout.preferredHeight: Math.min(counter.height * 0.4, room)
            visible: !counter.tile && counter.keeper && room > 64
            art: counter.keeper
        }
    }

    component Line: OneLine {
        width: parent.width
        height: Theme.text + 3
        fontSizeMode: Text.HorizontalFit
        font.pixelSize: strong ? Theme.text : Theme.small
        minimumPixelSize: Theme.least
    }
}
