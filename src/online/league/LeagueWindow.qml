pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Grelwick

// The other farm and the way to it, over the road of the league's milestones.
WindowFrame {
    title: qsTrId("OpenCloseFeature.League")
    icon: "icon/league"
    pageHeight: 490

    Words {
        y: -46
        anchors.right: parent.right
        anchors.rightMargin: Theme.tap - Theme.gap
        width: parent.width - 400
        height: 42
        horizontalAlignment: Text.AlignRight
        color: Theme.soil
        text: Game.SEMA.TimeLeft
    }
    RowLayout {
        width: parent.width
        height: 2 * Theme.tap + 8
        spacing: Theme.gap

        Rectangle {
            id: other

            readonly property bool empty: !Game.SEMA.InLeague && !Game.SEMA.Other.Played

            Layout.fillWidth: true
            Layout.fillHeight: true
            radius: Theme.corner
            color: Theme.cream

            Picture {
                x: Theme.gap
                anchors.verticalCenter: parent.verticalCenter
                width: 110
                height: 110
                art: Game.SEMA.InLeague ? "icon/potato" : "icon/league"
            }
            Column {
                x: 136
                anchors.verticalCenter: parent.verticalCenter
                width: parent.width - x - Theme.gap
                spacing: 6

                Words {
                    width: parent.width
                    height: Theme.big
                    font.pixelSize: Theme.heading
                    strong: true
                    text: Game.SEMA.InLeague ? qsTrId("SeasonMain.MainFarm") : qsTrId("SeasonMain.LeagueFarm")
                }
                SlotSummary {
                    visible: !other.empty
                    room: parent.width
                    slot: Game.SEMA.Other
                }
                Words {
                    visible: other.empty
                    width: parent.width
                    height: 100
                    color: Theme.soil
                    text: qsTrId("SeasonMain.EmptyLeague")
                }
            }
        }
        Column {
            Layout.preferredWidth: 380
            spacing: 8

            PushButton {
                visible: Game.SEMA.SwitchOffered
                width: parent.width
                enabled: Game.SEMA.CanSwitch
                face: Theme.butter
                icon: "icon/trade"
                text: Game.SEMA.SwitchText
                onClicked: Game.SEMA.ClickSwitchSaveFile()
            }
            Row {
                visible: Game.SEMA.CanTransfer
                spacing: 8

                Words {
                    width: 202
                    height: Theme.tap
                    font.pixelSize: Theme.small
                    minimumPixelSize: 12
                    text: qsTrId("SeasonMain.TransfertInfo")
                }
                PushButton {
                    width: 170
                    face: Theme.butter
                    text: qsTrId("SeasonMain.Transfert")
                    onClicked: Game.SEMA.transfertLeagueSaveOnMain()
                }
            }
            PushButton {
                visible: Game.SEMA.CanClaim
                width: parent.width
                icon: "icon/soul"
                text: qsTrId("SeasonMain.Claim")
                onClicked: Game.SEMA.clickClaimLeagueReward()

                Badge {
                    count: Game.SEMA.Reached - Game.SEMA.Claimed
                }
            }
            Words {
                visible: !Game.SEMA.CanClaim
                width: parent.width
                height: Theme.tap
                horizontalAlignment: Text.AlignHCenter
                color: Theme.faded
                text: Game.SEMA.Claimed === road.count ? qsTrId("SeasonMain.AllRewardEarned") : Game.SEMA.InLeague ? qsTrId("SeasonMain.ClaimOnMain") : qsTrId("SeasonMain.NoRewardAvailable")
            }
        }
    }
    MilestoneRoad {
        id: road

        anchors.bottom: parent.bottom
        width: parent.width
    }
    MessageBox {
        id: receipt

        readonly property var goods: Game.SEMA.Receipt.goods ?? []

        shown: text !== ""
        boxWidth: 760
        icon: "icon/league"
        text: Game.SEMA.Receipt.text ?? ""
        onAccepted: Game.SEMA.CloseReceipt()

        Row {
            spacing: Theme.gap

            Repeater {
                model: receipt.goods.length

                Column {
                    id: good

                    required property int index

                    Picture {
                        width: 120
                        height: 120
                        art: receipt.goods[good.index]?.picture ?? ""
                    }
                    Words {
                        anchors.horizontalCenter: parent.horizontalCenter
                        strong: true
                        text: "+" + receipt.goods[good.index]?.amount
                    }
                }
            }
        }
    }
}
