pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Grelwick

// A wall of pennants, one for each challenge. Below them the classes to run it as, beside them what it asks and pays.
WindowFrame {
    id: frame

    readonly property int pennantsOfPage: 10

    title: qsTrId("ChallengeMain.Title")
    icon: "icon/challenge"
    tabs: Repeater {
        model: ["ChallengeMain.Page1", "ChallengeMain.Page2"]

        Tab {
            required property int index
            required property string modelData

            text: qsTrId(modelData)
            selected: Game.CHAM.Page === index
            onClicked: Game.CHAM.OpenPage(index)
        }
    }

    RowLayout {
        anchors.fill: parent
        spacing: Theme.gap

        ColumnLayout {
            Layout.preferredWidth: 57
            spacing: Theme.gap / 2

            Plate {
                Layout.fillWidth: true
                Layout.fillHeight: true
                radius: Theme.corner
                color: Theme.soil

                Grid {
                    id: wall

                    anchors.fill: parent
                    anchors.margins: Theme.gap - 2
                    columns: frame.pennantsOfPage / 2

                    Repeater {
                        model: frame.pennantsOfPage

                        Pennant {
                            required property int index

                            objectName: "challenge" + entry.Code
                            width: wall.width / wall.columns
                            height: wall.height / 2
                            entry: Game.CHAM.Entries[Game.CHAM.Page * frame.pennantsOfPage + index]
                        }
                    }
                }
            }
            Row {
                id: classes

                Layout.fillWidth: true
                Layout.preferredHeight: frame.height > 6 * Theme.tap ? 1.5 * Theme.tap : Theme.tap
                spacing: Theme.gap / 2

                Repeater {
                    model: Game.RCM.Classes

                    ClassCard {
                        required property ClassChoice modelData

                        objectName: "class" + choice.Number
                        width: (classes.width + classes.spacing) / Game.RCM.Classes.length - classes.spacing
                        height: classes.height
                        refusal: Game.CHAM.OnlyClass === 0 || Game.CHAM.OnlyClass === choice.Number ? "" : qsTrId("BattleDeathUI.NotInChallenge")
                        named: height > Theme.tap
                        choice: modelData
                        onClicked: Game.CHAM.SelectClass(choice.Number)
                    }
                }
            }
        }
        ColumnLayout {
            Layout.preferredWidth: 43
            spacing: Theme.gap / 2

            Rectangle {
                Layout.fillWidth: true
                Layout.fillHeight: true
                radius: Theme.corner
                color: Theme.cream

                Scroll {
                    id: scroll

                    anchors.fill: parent
                    anchors.margins: Theme.gap
                    anchors.rightMargin: Theme.line
                    contentHeight: description.contentHeight

                    Words {
                        id: description

                        width: parent.width - Theme.gap
                        height: scroll.height
                        verticalAlignment: Text.AlignTop
                        font.pixelSize: Theme.small + 2
                        tagged: Game.CHAM.Description
                        onTaggedChanged: scroll.contentY = 0
                    }
                }
            }
            Item {
                Layout.fillWidth: true
                Layout.preferredHeight: Theme.tap

                Words {
                    x: Game.CHAM.Running ? giveUp.width + Theme.gap : 0
                    width: parent.width - start.width - Theme.gap
                    height: parent.height
                    font.pixelSize: Theme.small
                    minimumPixelSize: 13
                    tagged: Game.CHAM.CurrentInfo
                }
                LifeButton {
                    id: start

                    objectName: "start"
                    visible: !Game.CHAM.Running
                    anchors.right: parent.right
                    width: 2 * Theme.tap
                    text: qsTrId("ChallengeMain.StartB")
                    refusal: Game.CHAM.StartRefusal
                    onClicked: Game.CHAM.EnterChallenge()
                }
                // Not where a hand is used to find Start.
                PushButton {
                    id: giveUp

                    objectName: "giveUp"
                    visible: Game.CHAM.Running
                    width: start.width
                    face: Theme.tomato
                    ink: "white"
                    text: qsTrId("ChallengeMain.GiveUpB")
                    onClicked: sure.open()
                }
            }
        }
    }

    QuestionBox {
        id: sure

        icon: "icon/challenge"
        text: Game.CHAM.GiveUpQuestion
        dangerous: true
        onAccepted: Game.CHAM.GiveUpChallenge()
    }

    component Pennant: Item {
        id: pennant

        required property ChallengeEntry entry
        readonly property bool selected: Game.CHAM.ChallengeSelected === entry.Code

        Picture {
            anchors.fill: parent
            fillMode: Image.Stretch
            sourceSize.height: 0
            art: "pennant/" + (pennant.selected ? "chosen" : pennant.entry.Locked ? "locked" : pennant.entry.Running ? "running" : pennant.entry.Completed ? "won" : "open")
        }
        Picture {
            id: emblem

            anchors.horizontalCenter: parent.horizontalCenter
            y: 0.14 * parent.height
            width: height
            height: 0.38 * parent.height
            opacity: pennant.entry.Locked ? 0.4 : 1
            art: pennant.entry.Icon
        }
        Words {
            anchors.top: emblem.bottom
            anchors.horizontalCenter: parent.horizontalCenter
            width: 0.78 * parent.width
            height: 0.34 * parent.height
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: Theme.fine
            minimumPixelSize: Theme.least
            lineHeight: 0.8
            strong: true
            text: Markup.Wordwise(pennant.entry.Name)
        }
        Icon {
            anchors.right: parent.right
            y: Theme.gap
            width: Theme.heading + Theme.line
            art: pennant.entry.Locked ? "icon/lock" : pennant.entry.Running ? "icon/clock" : pennant.entry.Completed ? "icon/challenge" : ""
        }
        Press {
            sound: "AudioEffectClickMenu2"
            onTapped: Game.CHAM.Select(pennant.entry.Code)
        }
    }
}
