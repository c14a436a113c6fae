import QtQuick
import Grelwick

// At one glance: who fights and how he is, where, and what he has earned.
Item {
    // Where earned potatoes fly to.
    readonly property point potatoes: Qt.point(purse.x + 24, purse.y + 24)

    Item {
        id: face

        x: 8
        y: 6
        width: 92
        height: 92

        Plate {
            anchors.fill: parent
            radius: width / 2
            color: Theme.cream
        }
        Picture {
            anchors.fill: parent
            anchors.margins: Theme.gap / 2
            art: Game.BFUI.Portrait
        }
        Plate {
            id: badge

            anchors.horizontalCenter: parent.horizontalCenter
            y: 66
            width: Math.max(height, level.implicitWidth + 16)
            height: 30
            radius: 15
            color: Theme.butter
            border.width: Theme.thinLine

            OneLine {
                id: level

                property real gained: Date.now()

                // Not when levels come thick and fast.
                onTextChanged: {
                    if (Date.now() - gained > 3000)
                        levelUp.restart();
                    gained = Date.now();
                }
                anchors.centerIn: parent
                font.pixelSize: Theme.small
                strong: true
                text: Game.BFUI.PlayerLevelText
            }
        }
    }
    Pop {
        id: levelUp

        target: badge
    }
    Column {
        anchors.left: face.right
        anchors.leftMargin: 8
        y: 12
        spacing: Theme.gap / 2

        Bar {
            width: 290
            height: 38
            fill: Theme.tomato
            value: Game.BFUI.Health
            text: Game.BGO.RestartButton ? Game.BGO.AutoRestartText : Game.BFUI.PlayerHPText
        }
        Bar {
            width: 290
            height: 30
            fill: Game.BFUI.InPortal ? Theme.violet : Theme.water
            value: Game.BFUI.Experience
            text: Game.BFUI.PlayerExpText
        }
    }
    Card {
        anchors.horizontalCenter: parent.horizontalCenter
        anchors.horizontalCenterOffset: 20
        y: 8
        width: Game.BFUI.AutoAreaOwned ? 320 : 300
        height: 78

        Icon {
            x: 12
            anchors.verticalCenter: parent.verticalCenter
            width: 48
            art: Game.BFUI.DifficultyIcon
        }
        OneLine {
            x: 70
            y: 2
            width: 160
            height: 32
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: Theme.heading
            strong: true
            text: Game.BFUI.CurrentZoneText
        }
        Bar {
            x: 70
            y: 33
            width: 160
            height: 22
            fill: Theme.carrot
            value: Game.BFUI.StageProgress
            text: Game.BFUI.CurrentMobKillText
        }
        // How far the run has come through the area.
        Row {
            x: 70 + (160 - width) / 2
            y: 56
            spacing: 16

            Repeater {
                model: 4

                Icon {
                    required property int index

                    width: 19
                    opacity: index < Game.BFUI.PotatoCar ? 1 : 0.25
                    art: "icon/potato"
                }
            }
        }
        OneLine {
            anchors.right: parent.right
            anchors.rightMargin: Game.BFUI.AutoAreaOwned ? 24 : 8
            width: 46
            height: parent.height
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: Theme.fine
            minimumPixelSize: 13
            color: Theme.faded
            text: Game.BFUI.DayPassedText
        }
        // Whether a cleared area leads on to the next by itself.
        Plate {
            visible: Game.BFUI.AutoAreaOwned
            anchors.horizontalCenter: parent.right
            anchors.verticalCenter: parent.verticalCenter
            width: 44
            height: 44
            radius: 22
            color: Game.BFUI.AutoArea ? Theme.leaf : Theme.sand

            Picture {
                anchors.fill: parent
                anchors.margins: 9
                opacity: Game.BFUI.AutoArea ? 1 : 0.4
                art: "icon/arrow-right"
            }
            // Not the whole card: a stray tap there would switch it unnoticed.
            Press {
                anchors.margins: (parent.width - Theme.tap) / 2
                name: qsTrId("ReincarnationShop.AutoAreaTitle")
                sound: "AudioEffectClickMenu2"
                onTapped: Game.BFUI.ClickAreaAuto()
            }
        }
    }
    Column {
        id: purse

        anchors.right: parent.right
        anchors.rightMargin: Theme.gap
        y: 8
        spacing: Theme.gap / 2

        Repeater {
            model: Game.BFUI.InPortal ? [["icon/seed-chunk", "POSH", "Chunks"], ["icon/seed", "POSH", "MegaSeedText"]] : [[Game.BFUI.PotatoIcon, "BFUI", "Potatoes"], [Game.BFUI.SkullIcon, "BFUI", "Skulls"]]

            Plate {
                id: stock

                required property var modelData

                width: 210
                height: 38
                radius: 19
                color: Theme.paper

                Icon {
                    x: 4
                    anchors.verticalCenter: parent.verticalCenter
                    width: 44
                    art: stock.modelData[0]
                }
                OneLine {
                    x: 54
                    width: parent.width - 70
                    height: parent.height
                    horizontalAlignment: Text.AlignRight
                    strong: true
                    text: Game[stock.modelData[1]][stock.modelData[2]]
                }
            }
        }
    }
}
