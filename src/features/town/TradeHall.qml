pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Grelwick

// Three stalls with a deal each, and the charges that bring new ones.
Item {
    id: hall

    readonly property list<dealSight> deals: Game.TRC.Deals

    RowLayout {
        anchors.fill: parent
        anchors.rightMargin: office.width + Theme.gap
        anchors.bottomMargin: Theme.line
        spacing: Theme.gap

        Repeater {
            model: 3

            Card {
                id: stall

                required property int index
                readonly property dealSight deal: hall.deals[index]

                Layout.fillWidth: true
                Layout.fillHeight: true
                color: deal.sealed ? Theme.sand : Theme.cream

                ColumnLayout {
                    anchors.fill: parent
                    anchors.margins: Theme.gap
                    anchors.topMargin: roof.height
                    visible: !stall.deal.lock
                    spacing: 0

                    Goods {
                        icon: stall.deal.paidIcon
                        amount: "−" + stall.deal.paid
                        ink: stall.deal.possible || stall.deal.sealed ? Theme.ink : Theme.warning
                    }
                    Words {
                        Layout.fillWidth: true
                        Layout.preferredHeight: Theme.text
                        horizontalAlignment: Text.AlignRight
                        font.pixelSize: Theme.small
                        minimumPixelSize: Theme.least
                        color: Theme.faded
                        text: Markup.Fill(qsTrId("TownMain.Stock"), [stall.deal.stock])
                    }
                    Goods {
                        icon: stall.deal.boughtIcon
                        amount: "+" + stall.deal.bought
                    }
                    Goods {
                        icon: "icon/renown"
                        amount: "+" + stall.deal.renown
                    }
                    PushButton {
                        Layout.fillWidth: true
                        objectName: "deal"
                        enabled: !stall.deal.sealed
                        refusal: stall.deal.possible || stall.deal.sealed ? "" : qsTrId("Controls.NotEnough")
                        icon: stall.deal.sealed ? "icon/check" : ""
                        text: stall.deal.sealed ? qsTrId("TownMain.Sealed") : qsTrId("TownMain.Trade")
                        onClicked: Game.TRC.ClickTradeDeal(stall.index)
                    }
                }
                LockCover {
                    visible: requirement
                    requirement: stall.deal.lock
                }
                Awning {
                    id: roof

                    stripe: [Theme.tomato, Theme.water, Theme.plum][stall.index]
                }
            }
        }
    }
    ColumnLayout {
        id: office

        anchors.right: parent.right
        width: 3.6 * Theme.tap
        height: parent.height
        spacing: Theme.line

        TextPanel {
            Layout.fillWidth: true
            Layout.fillHeight: true
            compact: true
            text: qsTrId("TownMain.TradeCenterInfo")
        }
        Bar {
            Layout.fillWidth: true
            fill: Theme.water
            value: Game.TRC.ChargeProgress
            text: `${Markup.Fill(qsTrId("TownMain.Charges"), [Game.TRC.ChargesText])} · ${Game.TRC.DealTimeleft}`
        }
        PushButton {
            Layout.fillWidth: true
            text: qsTrId("TownMain.NewTrade")
            onClicked: renew.open()
        }
        Row {
            spacing: Theme.line

            PushButton {
                width: office.width - Theme.tap - Theme.line
                face: Theme.butter
                icon: "icon/soul"
                text: qsTrId("TownMain.BuyCharge")
                onClicked: charge.open()
            }
            PushButton {
                width: Theme.tap
                face: Theme.butter
                icon: "icon/back"
                name: qsTrId("Controls.Back")
                onClicked: Game.TRC.CloseTradeCenter()
            }
        }
    }
    QuestionBox {
        id: renew

        icon: "icon/trade"
        text: qsTrId("TownMain.NewTradeInfo")
        refusal: Game.TRC.CanRenew ? "" : qsTrId("CardMain.NoCharge")
        onAccepted: Game.TRC.NewTrade()
    }
    QuestionBox {
        id: charge

        icon: "icon/soul"
        text: Game.TRC.BuyChargeInfo
        refusal: Game.TRC.ChargeRefusal
        onAccepted: Game.TRC.BuyCharge()
    }

    component Goods: RowLayout {
        id: goods

        property alias icon: picture.art
        property alias amount: words.text
        property color ink: Theme.praise

        Picture {
            id: picture

            Layout.fillHeight: true
            Layout.preferredWidth: 56
            Layout.preferredHeight: 30

            Named {}
        }
        OneLine {
            id: words

            Layout.fillWidth: true
            horizontalAlignment: Text.AlignRight
            font.pixelSize: Theme.heading
            strong: true
            color: goods.ink
        }
    }
}
