pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Grelwick

// A team that is out. Its pets cross the picture as the hours pass.
Card {
    id: card

    required property ExpeditionRun run
    signal calledBack

    height: 172
    color: run.Finished ? Theme.butter : Theme.cream

    RowLayout {
        anchors.fill: parent
        anchors.margins: 8
        anchors.rightMargin: Theme.gap
        spacing: Theme.gap

        PlaceView {
            Layout.preferredWidth: 340
            Layout.fillHeight: true
            place: card.run.Place

            Row {
                x: 6 + card.run.TimeShare * (parent.width - width - 12)
                anchors.bottom: parent.bottom
                anchors.bottomMargin: 4
                spacing: -12

                Repeater {
                    model: card.run.Pets.length

                    PetFigure {
                        required property int index

                        width: 58
                        pet: card.run.Pets[index] ?? 0
                    }
                }
            }
        }
        ColumnLayout {
            spacing: 0

            Fact {
                name: card.run.TeamName
                value: card.run.Finished ? qsTrId("ExpeditionMain.Arrived") : qsTrId("TranslationOneTime.Timeleft2")
            }
            Bar {
                Layout.fillWidth: true
                Layout.bottomMargin: Theme.gap
                fill: Theme.water
                value: card.run.TimeShare
                text: card.run.TimeLeft
            }
            Fact {
                name: qsTrId("ExpeditionMain.Progress")
                value: card.run.Rooms
            }
            Bar {
                Layout.fillWidth: true
                fill: Theme.tomato
                value: card.run.HealthShare
                text: Math.round(100 * value) + "% " + qsTrId("BattleMap.HP")
            }
        }
        PushButton {
            objectName: "auto"
            Layout.preferredWidth: Theme.tap
            visible: Game.EXPM.Screen.AutoRestartOffered
            face: card.run.AutoRestart ? Theme.leaf : Theme.sand
            icon: "icon/auto"
            name: qsTrId("ExpeditionShop.ExpeAutoRestartTitle")
            onClicked: card.run.AutoRestartOnOff()

            Icon {
                x: parent.width - 28
                y: -8
                visible: card.run.AutoRestart
                width: 36
                art: "icon/check"
            }
        }
        PushButton {
            Layout.preferredWidth: 130
            visible: card.run.Finished
            face: Theme.paper
            text: qsTrId("ExpeditionMain.Restart")
            onClicked: card.run.ClickRestartExpedition()
        }
        PushButton {
            Layout.preferredWidth: 130
            face: card.run.Finished ? Theme.leaf : Theme.sand
            text: qsTrId(card.run.Finished ? "ExpeditionMain.Finish" : "ExpeditionMain.Cancel")
            onClicked: card.run.Finished ? card.run.ClickFinishExpedition() : card.calledBack()
        }
    }
}
