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

    // How many levels a purchase takes, and what buys by itself.
    Grid {
        id: quantities

        columns: parent.height < 400 ? 2 : 1
        spacing: Theme.gap
        visible: !Game.BUM.Free

        Repeater {
            model: ["×1", "×10", "×100", qsTrId("BattleUpgradeUI.Max")]

            PushButton {
                required property int index
                required property string modelData

                width: Theme.tap
                face: Game.BUM.Quantity === index ? Theme.butter : Theme.cream
                sound: "AudioEffectClickMenu2"
                text: modelData
                onClicked: Game.BUM.ClickQuantity(index)
            }
        }
        PushButton {
            visible: Game.BUM.AutoOwned
            width: Theme.tap
            face: Theme.carrot
            text: qsTrId("BattleUpgradeUI.AllAuto")
            onClicked: Game.BUM.AllAutoOnOff()
        }
    }
    Scroll {
        id: scroll

        anchors.fill: parent
        anchors.leftMargin: quantities.visible ? quantities.width + Theme.margin : 0
        contentHeight: pages.height

        Column {
            id: pages

            Repeater {
                model: Game.BUM.Pages

                Grid {
                    id: page

                    required property int index
                    required property BattleUpgradeTab modelData
                    // As large as the lines can be, but never too small to tap.
                    readonly property int lines: Math.min(Math.ceil(modelData.Rows.length / 2), Math.floor((scroll.height + Theme.gap) / 110))

                    visible: index === Game.BUM.Page
                    columns: 2
                    spacing: Theme.gap

                    Repeater {
                        model: page.modelData.Rows

                        UpgradeCard {
                            width: (scroll.width - 12 - Theme.gap) / 2
                            height: Math.floor((scroll.height + Theme.gap) / page.lines) - Theme.gap
                        }
                    }
                }
            }
        }
    }

    component UpgradeCard: Item {
        id: card

        required property BattleUpgradeRow modelData
        readonly property bool locked: modelData.Requirement

        visible: modelData.InSight

        Card {
            anchors.fill: parent
            anchors.bottomMargin: depth
        }
        Item {
            id: automatic

            width: 84
            height: parent.height - 5

            Rectangle {
                visible: Game.BUM.AutoOwned
                anchors.centerIn: parent
                width: 70
                height: 70
                radius: 35
                color: card.modelData.Auto ? Theme.leaf : Theme.sand
                border.color: Theme.ink
                border.width: 3
            }
            Picture {
                anchors.centerIn: parent
                anchors.verticalCenterOffset: -4
                width: 50
                height: 50
                art: card.modelData.Icon
            }
            Rectangle {
                anchors.horizontalCenter: parent.horizontalCenter
                y: parent.height / 2 + 18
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
            anchors.right: price.left
            anchors.rightMargin: 6
            y: 6
            height: card.height * 0.5 - 6
            strong: true
            text: card.modelData.Title
        }
        Words {
            anchors.left: name.left
            anchors.right: name.right
            y: card.height * 0.5
            height: card.height * 0.5 - 12
            wrapMode: Text.NoWrap
            font.pixelSize: Theme.small
            minimumPixelSize: 13
            color: Theme.moss
            text: card.modelData.Bonus + " → " + card.modelData.Next
        }
        PriceButton {
            id: price

            anchors.right: parent.right
            anchors.rightMargin: 10
            y: (card.height - 5 - height) / 2
            width: 166
            height: Math.min(Theme.tap, card.height - 16)
            gain: card.modelData.Count
            currency: "icon/potato"
            price: card.modelData.Price
            affordable: card.modelData.Affordable
            onClicked: card.modelData.Buy()
        }
        LockCover {
            anchors.bottomMargin: 5
            visible: card.locked
            requirement: card.modelData.Requirement
        }
    }
}
