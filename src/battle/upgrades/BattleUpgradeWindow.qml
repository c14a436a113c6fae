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
                    columns: 3
                    spacing: 8

                    Repeater {
                        model: page.modelData.Rows

                        UpgradeCard {
                            width: (pages.width - 2 * page.spacing) / 3
                        }
                    }
                }
            }
        }
    }

    // The whole card is the button; where purchases can come by themselves, its picture switches that.
    component UpgradeCard: Item {
        id: card

        required property BattleUpgradeRow modelData
        readonly property bool locked: modelData.Requirement

        visible: modelData.InSight
        height: 94

        PushButton {
            anchors.fill: parent
            enabled: !card.locked
            opacity: 1
            face: enabled ? Theme.paper : Theme.sand
            sound: ""
            repeats: true
            onClicked: {
                if (card.modelData.Affordable)
                    bought.restart();
                else
                    tag.refuse();
                card.modelData.Buy();
            }

            Rectangle {
                visible: Game.BUM.AutoOwned && !card.locked
                anchors.centerIn: picture
                width: 76
                height: 76
                radius: 38
                color: card.modelData.Auto ? Theme.leaf : Theme.sand
                border.color: Theme.ink
                border.width: 3
            }
            Picture {
                id: picture

                x: 14
                y: 14
                width: 54
                height: 54
                opacity: card.locked ? 0.5 : 1
                art: card.modelData.Icon
            }
            Rectangle {
                id: badge

                visible: !card.locked
                anchors.horizontalCenter: picture.horizontalCenter
                y: 55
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
            Words {
                x: 82
                y: 6
                width: count.x - x - 4
                height: 36
                wrapMode: Text.NoWrap
                minimumPixelSize: 13
                strong: true
                text: card.modelData.Title
            }
            Words {
                id: count

                anchors.right: parent.right
                anchors.rightMargin: 14
                y: 6
                height: 36
                wrapMode: Text.NoWrap
                font.pixelSize: Theme.small
                strong: true
                color: Theme.moss
                text: card.locked ? "" : card.modelData.Count
            }
            Picture {
                id: lock

                visible: card.locked
                x: 82
                y: 42
                width: 34
                height: 34
                art: "icon/lock"
            }
            // What the purchase brings, or what opens it.
            Words {
                x: card.locked ? 122 : 82
                y: 42
                width: (card.locked ? parent.width : price.x) - x - 4
                height: 36
                wrapMode: Text.NoWrap
                font.pixelSize: Theme.small
                minimumPixelSize: 12
                color: card.locked ? Theme.ink : Theme.moss
                text: card.modelData.Requirement || `${card.modelData.Bonus} → ${card.modelData.Next}`.replace(/\.00%/g, "%")
            }
            Rectangle {
                id: price

                visible: !card.locked
                anchors.right: parent.right
                anchors.rightMargin: 8
                y: 42
                width: 114
                height: 38
                radius: 12
                color: card.modelData.Affordable ? Theme.leaf : Theme.sand
                border.color: Qt.darker(color, 1.2)
                border.width: 2

                Price {
                    id: tag

                    anchors.centerIn: parent
                    room: parent.width - 6
                    currency: "icon/potato"
                    price: card.modelData.Price
                    affordable: card.modelData.Affordable
                }
            }
        }
        Pop {
            id: bought

            target: badge
        }
        Press {
            enabled: Game.BUM.AutoOwned && !card.locked
            width: Theme.tap
            height: parent.height
            onTapped: card.modelData.ClickAuto()
        }
    }
}
