pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Grelwick

// The other farm and the way to it, over the road of the league's milestones.
WindowFrame {
    title: qsTrId("OpenCloseFeature.League")
    icon: "icon/league"
    pageHeight: 380

    ColumnLayout {
        id: side

        width: 470
        height: parent.height
        spacing: 8

        Rectangle {
            id: other

            readonly property bool empty: !Game.SEMA.InLeague && !Game.SEMA.Other.Played

            Layout.fillWidth: true
            Layout.fillHeight: true
            radius: Theme.corner
            color: Theme.cream

            Column {
                anchors.centerIn: parent
                width: parent.width - 2 * Theme.gap
                spacing: Theme.gap / 2

                Words {
                    width: parent.width
                    height: Theme.big
                    horizontalAlignment: Text.AlignHCenter
                    font.pixelSize: Theme.heading
                    strong: true
                    text: Game.SEMA.InLeague ? qsTrId("SeasonMain.MainFarm") : qsTrId("SeasonMain.LeagueFarm")
                }
                SlotSummary {
                    visible: !other.empty
                    room: parent.width
                    facts: Game.SEMA.Other.Summary
                }
                Words {
                    visible: other.empty
                    width: parent.width
                    height: 100
                    horizontalAlignment: Text.AlignHCenter
                    color: Theme.soil
                    text: qsTrId("SeasonMain.EmptyLeague")
                }
            }
        }
        PushButton {
            Layout.fillWidth: true
            visible: Game.SEMA.SwitchOffered
            refusal: Game.SEMA.CanSwitch ? "" : text
            face: Theme.butter
            icon: "icon/trade"
            text: Game.SEMA.SwitchText
            onClicked: Game.SEMA.ClickSwitchSaveFile()
        }
        RowLayout {
            Layout.fillHeight: false
            visible: Game.SEMA.CanTransfer

            Words {
                Layout.fillWidth: true
                Layout.preferredHeight: Theme.tap
                font.pixelSize: Theme.small
                minimumPixelSize: 13
                text: qsTrId("SeasonMain.TransfertInfo")
            }
            PushButton {
                Layout.preferredWidth: 190
                face: Theme.butter
                text: qsTrId("SeasonMain.Transfert")
                onClicked: Game.SEMA.transfertLeagueSaveOnMain()
            }
        }
        PushButton {
            Layout.fillWidth: true
            visible: Game.SEMA.CanClaim
            icon: "icon/soul"
            text: qsTrId("SeasonMain.Claim")
            onClicked: Game.SEMA.clickClaimLeagueReward()

            Badge {
                count: Game.SEMA.Reached - Game.SEMA.Claimed
            }
        }
        Words {
            readonly property string rewards: Game.SEMA.Claimed === road.count ? qsTrId("SeasonMain.AllRewardEarned") : Game.SEMA.InLeague ? qsTrId("SeasonMain.ClaimOnMain") : qsTrId("SeasonMain.NoRewardAvailable")

            Layout.fillWidth: true
            Layout.preferredHeight: Theme.tap
            visible: !Game.SEMA.CanClaim
            horizontalAlignment: Text.AlignHCenter
            color: Theme.faded
            text: Game.SEMA.InLeague ? `${rewards}\n${qsTrId("SeasonMain.TransferLater")}` : rewards
        }
    }
    Words {
        x: road.x
        width: road.width
        height: road.y - 6
        horizontalAlignment: Text.AlignHCenter
        tagged: `<b>${qsTrId("ChallengeMain.Reward")}: ${Game.SEMA.Reached}/${road.count}</b>\n${Game.SEMA.TimeLeft}`
    }
    MilestoneRoad {
        id: road

        x: side.width + Theme.margin
        anchors.bottom: parent.bottom
        width: parent.width - x
    }
    MessageBox {
        id: receipt

        readonly property leagueReceipt brought: Game.SEMA.Receipt
        readonly property list<factRow> goods: brought.goods

        shown: text !== ""
        boxWidth: 760
        icon: "icon/league"
        title: qsTrId("OpenCloseFeature.League")
        text: brought.text
        onAccepted: Game.SEMA.CloseReceipt()

        Row {
            spacing: Theme.gap

            Repeater {
                model: receipt.goods.length

                Column {
                    id: good

                    required property int index
                    readonly property factRow fact: receipt.goods[index] ?? Theme.noFact

                    Icon {
                        width: 120
                        art: good.fact.icon
                    }
                    Words {
                        anchors.horizontalCenter: parent.horizontalCenter
                        strong: true
                        text: "+" + good.fact.value
                    }
                }
            }
        }
    }
}
