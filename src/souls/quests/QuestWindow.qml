pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Grelwick

// The notice board: six notes from the Potato God, and his own reward for all of them.
WindowFrame {
    title: qsTrId("OpenCloseFeature.Quest")
    icon: "icon/quests"
    tools: [
        Card {
            width: 380
            height: 60
            color: Theme.cream

            OneLine {
                anchors.fill: parent
                anchors.margins: Theme.gap
                horizontalAlignment: Text.AlignHCenter
                text: Markup.Fill(qsTrId("QuestMain.NewQuestsIn"), [Game.QUM.TimeLeft])
            }
        },
        Purse {
            height: 60
            currency: "icon/soul"
            amount: Game.SOM.Stock
        }
    ]

    Plate {
        anchors.fill: parent
        color: Theme.soil
        radius: Theme.gap

        Backdrop {
            anchors.margins: Theme.gap - 2
            art: "quests/board"
        }
    }
    GridLayout {
        anchors.fill: parent
        anchors.margins: Theme.margin - 4
        flow: GridLayout.TopToBottom
        rows: 2
        rowSpacing: Theme.margin - 6
        columnSpacing: Theme.gap

        Repeater {
            model: Game.QUM.Quests

            Note {}
        }
    }

    component Note: Card {
        id: note

        required property int index
        required property DailyQuest modelData
        readonly property bool great: index === Game.QUM.Quests.length - 1
        readonly property bool completed: modelData.Completed

        Layout.fillWidth: true
        Layout.fillHeight: true
        Layout.preferredWidth: Theme.tap
        Layout.rowSpan: great ? 2 : 1
        radius: Theme.gap / 2
        edge: Theme.soil
        color: completed ? Theme.sand : great ? Theme.cream : Theme.paper
        onCompletedChanged: if (completed)
            stamped.jump()

        ColumnLayout {
            anchors.fill: parent
            anchors.margins: Theme.gap
            spacing: 0

            Picture {
                visible: note.great
                Layout.fillWidth: true
                Layout.preferredHeight: note.height * 0.45
                art: note.great ? note.modelData.Icon : ""
            }
            RowLayout {
                Layout.fillHeight: false

                Picture {
                    visible: !note.great
                    Layout.preferredWidth: Theme.big
                    Layout.preferredHeight: Theme.big
                    art: note.great ? "" : note.modelData.Icon
                }
                Words {
                    Layout.fillWidth: true
                    Layout.preferredHeight: Theme.big
                    horizontalAlignment: note.great ? Text.AlignHCenter : Text.AlignLeft
                    strong: true
                    text: note.modelData.Title
                }
            }
            Words {
                Layout.fillWidth: true
                Layout.fillHeight: true
                visible: !claim.visible
                horizontalAlignment: Text.AlignHCenter
                font.pixelSize: Theme.small
                minimumPixelSize: Theme.least
                lineHeight: 0.9
                text: note.modelData.Description
            }
            RowLayout {
                Layout.fillHeight: false
                visible: !claim.visible

                Bar {
                    Layout.fillWidth: true
                    value: note.modelData.Progress
                    text: note.modelData.ProgressText
                }
                Price {
                    visible: !note.completed
                    currency: "icon/soul"
                    price: note.modelData.Souls
                }
                Picture {
                    id: stamp

                    visible: note.completed
                    Layout.preferredWidth: Theme.big
                    Layout.preferredHeight: Theme.heading
                    art: "icon/check"
                }
            }
            PriceButton {
                id: claim

                visible: note.modelData.Claimable
                Layout.fillWidth: true
                repeats: false
                gain: qsTrId("QuestMain.Claim")
                currency: "icon/soul"
                price: note.modelData.Souls
                onClicked: note.modelData.ClickClaim()
            }
        }
        Icon {
            anchors.horizontalCenter: parent.horizontalCenter
            y: -height / 2
            width: 32
            art: "quests/pin"
        }
        Pop {
            id: stamped

            target: stamp
        }
    }
}
