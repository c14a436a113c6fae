pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// The teams that are out, and the boxes for their coming home.
Scroll {
    id: page

    readonly property ExpeditionScreen journeys: Game.EXPM.Screen

    contentHeight: runs.height + Theme.margin

    Column {
        id: runs

        width: parent.width - Theme.gap
        spacing: Theme.gap

        Repeater {
            model: page.journeys.Runs

            Column {
                id: slot

                required property ExpeditionRun modelData

                Repeater {
                    model: slot.modelData.Place ? 1 : 0

                    ExpeditionRunCard {
                        width: runs.width
                        run: slot.modelData
                        onCalledBack: if (!page.journeys.RefusesYoungLife()) {
                            cancel.run = run;
                            cancel.open();
                        }
                    }
                }
            }
        }
        Card {
            visible: page.journeys.AnotherOffered
            width: parent.width
            height: 160
            color: Theme.cream

            Picture {
                x: Theme.margin
                width: 260
                height: parent.height - Theme.line
                art: "journey/outfitter"
            }
            PushButton {
                anchors.centerIn: parent
                icon: "icon/expedition"
                text: qsTrId("ExpeditionMain.SendAnother")
                onClicked: page.journeys.OpenPage(ExpeditionScreen.Collection)
            }
        }
    }
    QuestionBox {
        id: cancel

        property ExpeditionRun run

        dangerous: true
        text: qsTrId("ExpeditionMain.CancelDescription")
        onAccepted: run.ClickCancelExpedition()
    }
    MessageBox {
        shown: page.journeys.RewardPlace
        boxWidth: 940
        title: qsTrId("ExpeditionMain.ExpeditionResults")
        onAccepted: page.journeys.CloseRewardBox()

        Row {
            spacing: Theme.margin

            PlaceView {
                width: 360
                height: 290
                place: page.journeys.RewardPlace
                caption: page.journeys.RewardRooms
            }
            Column {
                anchors.verticalCenter: parent.verticalCenter
                spacing: Theme.gap / 2

                Gifts {
                    heading: qsTrId("ExpeditionMain.ResourceGained")
                    gifts: page.journeys.RewardResources
                    size: 56
                }
                Gifts {
                    heading: qsTrId("ExpeditionMain.CardGained")
                    gifts: page.journeys.RewardCards
                    size: 104
                }
            }
        }
    }

    component Gifts: Column {
        id: group

        property alias heading: name.text
        property list<factRow> gifts
        property real size

        visible: gifts.length

        Words {
            id: name

            width: 500
            horizontalAlignment: Text.AlignHCenter
            color: Theme.bark
        }
        Row {
            anchors.horizontalCenter: parent.horizontalCenter

            Repeater {
                model: group.gifts.length

                Column {
                    id: gift

                    required property int index
                    readonly property factRow fact: group.gifts[index] ?? Theme.noFact

                    Picture {
                        width: 100
                        height: group.size
                        art: gift.fact.icon

                        Named {}
                    }
                    OneLine {
                        x: 10
                        width: 80
                        horizontalAlignment: Text.AlignHCenter
                        strong: true
                        text: gift.fact.value
                    }
                }
            }
        }
    }
}
