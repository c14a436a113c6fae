pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Grelwick

// The poster that pays for being looked at, and the round of its four rewards.
WindowFrame {
    title: qsTrId("OpenCloseFeature.AdPopup")
    icon: "icon/patronage"
    pageHeight: 320

    RowLayout {
        anchors.fill: parent
        spacing: Theme.margin

        Card {
            Layout.fillHeight: true
            Layout.preferredWidth: 500

            Backdrop {
                anchors.margins: Theme.gap
                art: "souls/poster"
            }
            Bar {
                visible: Game.MAM.Showing
                anchors.left: parent.left
                anchors.right: parent.right
                anchors.bottom: parent.bottom
                anchors.margins: Theme.margin
                value: Game.MAM.Progress
                fill: Theme.carrot
            }
        }
        ColumnLayout {
            spacing: Theme.gap

            Row {
                Layout.alignment: Qt.AlignHCenter
                spacing: Theme.gap

                Repeater {
                    model: ["icon/potion", "icon/potion", "icon/potion", "icon/soul"]

                    Card {
                        id: step

                        required property int index
                        required property string modelData

                        width: Theme.tap
                        height: Theme.tap
                        color: index === Game.MAM.AdReward ? Theme.butter : Theme.cream

                        Picture {
                            anchors.fill: parent
                            anchors.margins: Theme.gap
                            art: step.index < Game.MAM.AdReward ? "icon/check" : step.modelData
                        }
                    }
                }
            }
            Words {
                Layout.fillWidth: true
                Layout.fillHeight: true
                horizontalAlignment: Text.AlignHCenter
                font.pixelSize: Theme.heading
                strong: true
                text: Game.MAM.Showing ? qsTrId("MobileAdMob.Slogan") : Game.MAM.Offer
            }
            PushButton {
                objectName: "watch"
                Layout.alignment: Qt.AlignHCenter
                Layout.preferredWidth: 320
                enabled: Game.MAM.Ready && !Game.MAM.Showing
                icon: Game.MAM.Ready ? "icon/arrow-right" : "icon/clock"
                text: Game.MAM.TimeLeft || qsTrId("MobileAdMob.Watch")
                name: Game.MAM.TimeLeft ? qsTrId("MobileAdMob.Watch") : ""
                onClicked: Game.MAM.ClickWatchAd()
            }
        }
    }
    MessageBox {
        shown: Game.MAM.Received
        text: Game.MAM.AdReward > 0 ? qsTrId("SoulMain.PotionsWait") : ""  // the souls end the round
        yes: Markup.Fill(qsTrId("TranslationOneTime.ClaimReward"), [Game.MAM.Received])
        onAccepted: Game.OCF.CloseAll()

        Icon {
            width: 2 * Theme.tap
            art: Game.MAM.ReceivedPicture
        }
    }
}
