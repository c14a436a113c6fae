pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Grelwick

// The whack game's booth: the field with the ways to a game beside it, and the shop.
WindowFrame {
    title: qsTrId("OpenCloseFeature.WreckAPotato")
    icon: "icon/whack"
    tabs: [
        Tab {
            text: qsTrId(Game.WAP.Playing ? "WreckAPotatoMain.StartText2" : "WreckAPotatoMain.Game")
            selected: !Game.WAP.ShopOpen
            onClicked: Game.WAP.OpenShop(false)
        },
        Tab {
            text: qsTrId("WreckAPotatoMain.Shop")
            icon: "icon/whack-point"
            selected: Game.WAP.ShopOpen
            locked: Game.WAP.Playing
            onClicked: Game.WAP.OpenShop(true)
        }
    ]
    tools: [
        PushButton {
            visible: !Game.WAP.ShopOpen
            width: Theme.tap
            face: Game.WAP.Lights ? Theme.butter : Theme.sand
            icon: "whack/bulb"
            name: qsTrId("WreckAPotatoMain.Lights")
            onClicked: Game.WAP.ClickWhackLight()
        },
        PushButton {
            objectName: "legend"
            width: Theme.tap
            face: Theme.sand
            icon: Game.WAP.InfoPopup ? "icon/statistics" : "icon/help"
            name: qsTrId(Game.WAP.InfoPopup ? "WreckAPotatoMain.StatsText" : "TranslationOneTime.Information")
            navigates: true
            onClicked: Game.WAP.OpenInfo()
        }
    ]

    Repeater {
        model: Game.WAP.ShopOpen ? 1 : 0

        ShopView {
            anchors.fill: parent
            shop: Game.WAPS
            awning: Theme.carrot
            wall: Theme.plum
            backdrop: "whack/booth"
            keeper: "whack/keeper"
        }
    }
    RowLayout {
        anchors.fill: parent
        visible: !Game.WAP.ShopOpen
        spacing: Theme.gap

        WhackField {
            Layout.fillWidth: true
            Layout.fillHeight: true

            Card {
                anchors.centerIn: parent
                anchors.verticalCenterOffset: Theme.margin
                visible: !Game.WAP.Playing
                width: parent.width * 0.56
                height: invitation.height + 2 * Theme.margin

                Column {
                    id: invitation

                    anchors.centerIn: parent
                    width: parent.width - 2 * Theme.margin
                    spacing: Theme.gap

                    Words {
                        width: parent.width
                        horizontalAlignment: Text.AlignHCenter
                        fontSizeMode: Text.FixedSize
                        strong: true
                        text: qsTrId(Game.WAP.Ready ? "WreckAPotatoMain.StartText" : "WreckAPotatoMain.Wait")
                    }
                    PushButton {
                        objectName: "start"
                        anchors.horizontalCenter: parent.horizontalCenter
                        width: 3 * Theme.tap
                        face: Game.WAP.Ready ? Theme.leaf : Theme.sand
                        refusal: Game.WAP.Ready ? "" : qsTrId("WreckAPotatoMain.Wait")
                        opacity: 1
                        icon: Game.WAP.Ready ? "icon/whack" : "icon/clock"
                        text: Game.WAP.CooldownText || qsTrId("WreckAPotatoMain.Start")
                        name: Game.WAP.Ready ? "" : qsTrId("WreckAPotatoMain.Next")
                        onClicked: Game.WAP.PressStart()
                    }
                }
            }
        }
        ColumnLayout {
            Layout.fillWidth: false
            Layout.preferredWidth: 4 * Theme.tap
            spacing: Theme.gap / 2

            RowLayout {
                Layout.fillHeight: false

                Words {
                    Layout.fillWidth: true
                    strong: true
                    text: Game.WAP.InfoPopup ? "" : qsTrId("WreckAPotatoMain.StatsText")
                }
                Purse {
                    currency: "icon/whack-point"
                    amount: Game.WAP.CurrentWhackPoint
                }
            }
            Panel {
                Layout.fillWidth: true
                Layout.fillHeight: true

                Legend {
                    anchors.fill: parent
                    anchors.margins: Theme.gap / 2
                    visible: Game.WAP.InfoPopup
                }
                Statistics {
                    anchors.fill: parent
                    anchors.margins: Theme.gap
                    visible: !Game.WAP.InfoPopup
                }
            }
            RowLayout {
                Layout.fillHeight: false
                spacing: Theme.gap / 2

                AutoButton {
                    enabled: !Game.WAP.Playing
                    label: qsTrId("WreckAPotatoMain.AutoWhack")
                    picture: "icon/fast"
                    owned: Game.WAP.AutoWhackOwned
                    requirement: qsTrId("ShowUnlock.AutoWreckUnlock")
                    ready: Game.WAP.Ready
                    unready: qsTrId("WreckAPotatoMain.Wait")
                    onClicked: Game.WAP.InstaComplete()
                }
                AutoButton {
                    name: qsTrId("WreckAPotatoMain.AutoWhackAuto")
                    label: Game.WAP.AutoWhackAutoTimerText || name
                    picture: "icon/auto"
                    owned: Game.WAP.AutoWhackAutoOwned && Game.WAP.AutoWhackOwned
                    requirement: qsTrId(Game.WAP.AutoWhackAutoOwned ? "ShowUnlock.AutoWreckUnlock" : "WreckAPotatoMain.AutoWhackAutoUnlock")
                    ready: Game.WAP.AutoWhackAutoTimerText
                    onClicked: Game.WAP.AutoWhackAutoOnOff()
                }
                AutoButton {
                    enabled: !Game.WAP.Playing
                    label: qsTrId("WreckAPotatoMain.AutoPlay")
                    picture: "whack/mallet"
                    count: Game.WAP.AutoPlayCount
                    owned: Game.WAP.AutoPlayOwned
                    requirement: qsTrId("ShowUnlock.WhackAutoPlayUnlock")
                    ready: Game.WAP.AutoPlayCount > 0
                    unready: qsTrId("Controls.NotEnough")
                    onClicked: Game.WAP.WhackAutoPlay()
                }
            }
        }
    }
    MessageBox {
        shown: Game.WAP.InfoBoxText
        text: Game.WAP.InfoBoxText
        onAccepted: Game.WAP.CloseAutoBox()
    }

    // What each kind of potato is worth.
    component Legend: Column {
        id: legend

        Repeater {
            model: [["normal", "WreckAPotatoMain.NormalHint"], ["gold", "WreckAPotatoMain.GoldHint"], ["green", "WreckAPotatoMain.GreenHint"], ["green", "WreckAPotatoMain.GreenHit"], ["red", "WreckAPotatoMain.RedHint"]]

            RowLayout {
                id: kind

                required property int index
                required property var modelData

                width: legend.width
                height: legend.height / 5

                Picture {
                    Layout.preferredWidth: kind.height - 4
                    Layout.preferredHeight: kind.height - 4
                    art: "whack/" + kind.modelData[0]
                }
                Fact {
                    name: qsTrId(kind.modelData[1])
                    value: Game.WAP.PointsOfKinds[kind.index]
                    ink: value.startsWith("-") ? Theme.warning : Theme.praise
                }
            }
        }
    }

    component Statistics: Scroll {
        id: statistics

        readonly property list<factRow> figures: Game.WAP.Statistics

        contentHeight: lines.height

        ColumnLayout {
            id: lines

            width: statistics.width - Theme.gap / 2

            LayoutRepeater {
                model: statistics.figures.length

                Fact {
                    required property int index
                    readonly property factRow fact: statistics.figures[index] ?? Theme.noFact

                    name: fact.name
                    value: fact.value
                }
            }
            Words {
                Layout.fillWidth: true
                Layout.margins: Theme.gap / 2
                visible: Game.WAP.Ascended
                font.pixelSize: Theme.small
                color: Theme.soil
                text: qsTrId("WreckAPotatoMain.HighestInfo")
            }
        }
    }

    // A game without playing. While it isn't owned, it says where to get it.
    component AutoButton: PushButton {
        id: button

        property string label
        property string picture
        property string count
        property bool owned
        property bool ready
        property string requirement
        property string unready

        Layout.fillWidth: true
        face: owned && ready ? Theme.leaf : Theme.sand
        refusal: !owned ? requirement : ready ? "" : unready

        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            y: Theme.gap - 3

            Icon {
                width: Theme.heading + 6
                art: button.owned ? button.picture : "icon/lock"
            }
            Words {
                visible: button.owned
                strong: true
                text: button.count
            }
        }
        Words {
            anchors.fill: parent
            anchors.margins: Theme.gap / 2
            anchors.topMargin: Theme.big
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: Theme.small
            minimumPixelSize: Theme.least
            lineHeight: 0.8
            strong: true
            text: button.label
        }
    }
}
