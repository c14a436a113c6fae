pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Grelwick

// The farmers before the boss, the hits, and beside them who has hit hardest.
RowLayout {
    id: fight

    readonly property int hits: Game.EVD.HitsLanded
    readonly property bool active: Game.EVD.BossActive

    spacing: Theme.gap
    onHitsChanged: if (lair.t > 0) {
        Game.ADM.PlaySound("AudioEffectHitPotatoWhack");
        blow.restart();
    }

    Stopwatch {
        id: blow

        t: seconds
        seconds: 1.6
        running: false
    }
    BossLair {
        id: lair

        Layout.fillWidth: true
        Layout.fillHeight: true
        dugIn: !fight.active
        flinch: blow.between(0.15, 0.22) - blow.between(0.22, 0.7)

        // Two who fight along, and the player in front.
        Repeater {
            model: notice.visible ? [] : [14, 37, 0]

            FarmerFigure {
                required property int index
                required property int modelData
                readonly property bool own: modelData === 0
                readonly property real swing: own ? blow.t : (lair.t + 1.3 * index + 1) % (2.6 + index)

                x: lair.bossX - [290, 170, 30][index] + (own ? 40 * lair.flinch : 0)
                y: controls.y - (own ? 4 : 14)
                size: lair.height * (own ? 0.44 : 0.36)
                look: own ? Game.EVD.Dress : `look=${modelData}&job=${index + 2}`
                pose: fight.active && swing < 0.5 ? "attack1" : "rest"
                t: pose === "rest" ? lair.t : swing
            }
        }
        Icon {
            x: lair.bossX + lair.bossSize * 0.1
            y: lair.ground - lair.bossSize * 0.6
            width: 140
            opacity: lair.flinch
            scale: 0.5 + blow.between(0.15, 0.4)
            art: "boss/blow"
        }
        Caption {
            x: lair.bossX - width / 2
            y: lair.ground - lair.bossSize * 0.55 - 70 * blow.between(0.15, 1.6)
            width: lair.bossSize * 0.7
            visible: opacity > 0
            opacity: blow.between(0.15, 0.2) - blow.between(1.2, 1.6)
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: 1.4 * Theme.big
            text: Game.EVD.AnimationDamageText
        }

        ColumnLayout {
            x: Theme.margin
            y: Theme.gap - 2
            width: lair.width - 2 * x
            visible: Game.EVD.BossPresent
            spacing: 4

            RowLayout {
                spacing: Theme.gap

                Caption {
                    color: Theme.butter
                    text: Game.EVD.BossCountText
                }
                Caption {
                    Layout.fillWidth: true
                    Layout.preferredHeight: 36
                    font.pixelSize: Theme.heading - 4
                    elide: Text.ElideRight
                    text: Game.EVD.BossNameText
                }
                Picture {
                    Layout.preferredWidth: 32
                    Layout.preferredHeight: 32
                    art: "icon/clock"
                }
                Caption {
                    Layout.preferredWidth: 110
                    text: Game.EVD.BossTimerText
                }
            }
            Bar {
                readonly property var colors: Game.EVD.BarColors

                Layout.fillWidth: true
                value: Game.EVD.BossHpSlider
                fill: colors[0]
                color: colors[1]
                text: Game.EVD.BossHpText
            }
            Row {
                id: buffs

                readonly property list<factRow> all: Game.EVD.Buffs

                spacing: Theme.gap / 2

                Repeater {
                    model: 3

                    Purse {
                        id: chip

                        required property int index
                        readonly property factRow buff: buffs.all[index]

                        visible: amount !== ""
                        currency: buff.icon
                        amount: buff.value + (buff.value && buff.remark && " · ") + (buff.remark && Markup.Fill(qsTrId("EventDisplay.NextBoss"), [buff.remark]))

                        Press {
                            anchors.margins: -Theme.gap
                            name: chip.buff.name
                            onTapped: Game.EVD.ShopShelf.RequestBuffDisplay(chip.index)
                        }
                    }
                }
            }
        }
        TextPanel {
            id: notice

            x: Theme.margin
            y: Game.EVD.BossPresent ? controls.y - height - Theme.gap : Theme.margin
            width: controls.width
            visible: text !== ""
            compact: true
            horizontalAlignment: Text.AlignHCenter
            text: Game.EVD.SeasonNotice || (Game.EVD.BossPresent && !fight.active ? qsTrId("EventDisplay.BossAway") : "")
        }
        Item {
            id: controls

            x: Theme.margin - 6
            y: lair.height - height - Theme.gap
            width: Math.max(4 * Theme.tap + 18, Math.min(lair.bossX - x, 460))
            height: Theme.tap

            Row {
                objectName: "hit"
                visible: Game.EVD.BossPresent && !claim.visible
                spacing: Theme.gap / 2

                Repeater {
                    model: 4

                    PushButton {
                        required property int index

                        width: (controls.width - 18) / 4
                        refusal: !fight.active ? qsTrId("EventDisplay.BossAway") : Game.EVD.ChargedHits[index] ? "" : qsTrId("EventDisplay.TooFewCharges")
                        face: [Theme.leaf, Theme.butter, Theme.carrot, Theme.tomato][index]
                        text: qsTrId(`EventDisplay.Hit[${index}]`)
                        onClicked: Game.EVD.hitBoss(index)
                    }
                }
            }
            PushButton {
                id: claim

                anchors.fill: parent
                visible: Game.EVD.Claimable || Game.EVD.RewardProcessing
                enabled: Game.EVD.Claimable
                opacity: 1
                face: enabled ? Theme.butter : Theme.paper
                icon: enabled ? "icon/golden-soul" : "icon/clock"
                sound: "AudioEffectClickQuest"
                text: enabled ? qsTrId("EventDisplay.ClaimButton") : qsTrId("EventDisplay.ProcessingReward")
                onClicked: Game.EVD.claimReward()
            }
        }
    }

    ColumnLayout {
        Layout.fillWidth: false
        Layout.preferredWidth: 320
        spacing: 4

        Gauge {
            icon: "icon/charge"
            value: Game.EVD.EnergySlider
            fill: Theme.carrot
            text: Game.EVD.ChargesText
        }
        Gauge {
            icon: "icon/experience"
            value: Game.EVD.PlayerExpSlider
            fill: Theme.water
            text: `${Markup.Fill(qsTrId("EventDisplay.Level"), [Game.EVD.PlayerLevel])} · ${Game.EVD.PlayerExpText}`
        }
        RowLayout {
            Words {
                Layout.fillWidth: true
                Layout.preferredHeight: 30
                font.pixelSize: Theme.small
                minimumPixelSize: Theme.least
                color: Theme.soil
                text: qsTrId("EventDisplay.NextHit")
            }
            Price {
                currency: "icon/attack"
                price: Game.EVD.NextAttackDmgText
            }
            Price {
                currency: "icon/experience"
                price: Game.EVD.NextExpText
            }
        }
        RowLayout {
            Purse {
                Layout.fillWidth: true
                currency: "icon/golden-potato"
                amount: Game.EVD.CurrencyText
            }
            Purse {
                Layout.fillWidth: true
                currency: "icon/golden-soul"
                amount: Game.EVD.GoldenSoulText
            }
        }
        Words {
            Layout.fillWidth: true
            Layout.preferredHeight: 28
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: Theme.small
            color: Theme.soil
            text: qsTrId("EventDisplay.RankText")
        }
        Scroll {
            Layout.fillWidth: true
            Layout.fillHeight: true
            contentHeight: best.height

            Column {
                id: best

                readonly property list<factRow> fighters: Game.EVD.TopDamage

                width: parent.width

                Repeater {
                    model: best.fighters.length

                    Fighter {
                        required property int index

                        width: best.width
                        color: index % 2 ? "transparent" : Theme.cream
                        fighter: best.fighters[index] ?? Theme.noFact
                    }
                }
            }
        }
        Fighter {
            Layout.fillWidth: true
            color: Theme.butter
            fighter: Game.EVD.OwnDamage
        }
    }

    component Caption: OutlinedWords {
        wrapMode: Text.NoWrap
    }
    component Gauge: Bar {
        property alias icon: sign.art

        Layout.fillWidth: true
        Layout.leftMargin: 40

        Icon {
            id: sign

            x: -40
            y: -2
            width: 36
        }
    }
    component Fighter: Rectangle {
        id: line

        property factRow fighter

        implicitHeight: 30
        radius: 10

        Fact {
            x: Theme.gap - 4
            width: parent.width - 2 * Theme.gap
            name: line.fighter.name
            value: line.fighter.value
        }
    }
}
