pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// The potato shop.
WindowFrame {
    id: frame

    title: qsTrId("OpenCloseFeature.BattleUpgrade")
    icon: "icon/upgrades"
    tabs: Repeater {
        model: Game.BUM.Pages

        Tab {
            required property int index
            required property BattleUpgradeTab modelData

            visible: modelData.InSight
            text: modelData.Title
            locked: modelData.Locked
            selected: Game.BUM.Page === index
            onClicked: Game.BUM.OpenPage(index)
        }
    }

    tools: [
        PushButton {
            visible: Game.BUM.AutoOwned
            width: Theme.tap
            face: Theme.carrot
            text: qsTrId("BattleUpgradeUI.AllAuto")
            onClicked: Game.BUM.AllAutoOnOff()
        },
        // How many levels a purchase takes.
        ChoiceRow {
            visible: !Game.BUM.Free
            options: ["×1", "×10", "×100", qsTrId("BattleUpgradeUI.Max")]
            selected: Game.BUM.Quantity
            onChosen: quantity => Game.BUM.ClickQuantity(quantity)
        }
    ]
    pageHeight: pages.height

    Scroll {
        anchors.fill: parent
        anchors.rightMargin: -14
        contentHeight: pages.height

        Column {
            id: pages

            width: parent.width - 14

            Repeater {
                model: Game.BUM.Pages

                Grid {
                    id: page

                    required property int index
                    required property BattleUpgradeTab modelData

                    visible: index === Game.BUM.Page
                    columns: 2
                    spacing: 8

                    Repeater {
                        model: page.modelData.Rows

                        UpgradeCard {
                            width: (pages.width - page.spacing) / 2
                        }
                    }
                }
            }
        }
    }

    component UpgradeCard: Card {
        id: card

        required property BattleUpgradeRow modelData
        readonly property bool locked: modelData.Requirement

        visible: modelData.InSight
        height: 92
        depth: 0
        color: locked ? Theme.sand : Theme.paper

        Item {
            id: automatic

            width: 92
            height: parent.height

            Rectangle {
                visible: Game.BUM.AutoOwned && !card.locked
                anchors.centerIn: parent
                width: 76
                height: 76
                radius: 38
                color: card.modelData.Auto ? Theme.leaf : Theme.sand
                border.color: Theme.ink
                border.width: 3
            }
            Picture {
                anchors.centerIn: parent
                width: 54
                height: 54
                opacity: card.locked ? 0.5 : 1
                art: card.modelData.Icon
            }
            Rectangle {
                visible: !card.locked
                anchors.horizontalCenter: parent.horizontalCenter
                y: 58
                width: Math.max(34, level.implicitWidth + 16)
                height: 26
                radius: 13
                color: Theme.butter
                border.color: Theme.ink
                border.width: 3

                Words {
                    id: level

                    anchors.centerIn: parent
                    wrapMode: Text.NoWrap
                    font.pixelSize: 17
                    strong: true
                    text: card.modelData.Level
                }
            }
            Press {
                enabled: Game.BUM.AutoOwned
                anchors.fill: parent
                onTapped: card.modelData.ClickAuto()
            }
        }
        Words {
            id: name

            anchors.left: automatic.right
            anchors.right: card.locked ? parent.right : price.left
            anchors.rightMargin: 8
            y: 6
            height: 46
            wrapMode: Text.WordWrap
            lineHeight: 0.9
            strong: true
            text: card.modelData.Title
        }
        Picture {
            id: lock

            visible: card.locked
            anchors.left: name.left
            y: 50
            width: 32
            height: 32
            art: "icon/lock"
        }
        // What the purchase brings, or what opens it.
        Words {
            anchors.left: card.locked ? lock.right : name.left
            anchors.leftMargin: card.locked ? 6 : 0
            anchors.right: name.right
            y: 52
            height: 30
            wrapMode: Text.NoWrap
            font.pixelSize: Theme.small
            minimumPixelSize: 13
            color: card.locked ? Theme.ink : Theme.moss
            text: card.modelData.Requirement || card.modelData.Bonus + " → " + card.modelData.Next
        }
        PriceButton {
            id: price

            visible: !card.locked
            anchors.right: parent.right
            width: 166
            height: parent.height
            gain: card.modelData.Count
            currency: "icon/potato"
            price: card.modelData.Price
            affordable: card.modelData.Affordable
            onClicked: card.modelData.Buy()
        }
    }
}
