pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Grelwick

// From left to right: what this life is worth, who to be in the next, and what that will bring.
WindowFrame {
    id: frame

    readonly property ClassChoice chosen: Game.RCM.ClassSelected ? Game.RCM.Classes[Game.RCM.ClassSelected - 1] : null

    title: qsTrId("OpenCloseFeature.Reincarnation")
    icon: "icon/reincarnation"
    pageHeight: 4.75 * Theme.tap

    RowLayout {
        anchors.fill: parent
        spacing: Theme.gap

        Third {
            Layout.preferredWidth: 34
            spacing: Theme.line

            RowLayout {
                Layout.fillHeight: false

                Picture {
                    Layout.preferredWidth: Theme.tap - Theme.margin
                    Layout.preferredHeight: Layout.preferredWidth
                    art: "icon/reincarnation-exp"
                }
                ColumnLayout {
                    spacing: 0

                    Line {
                        Layout.fillWidth: true
                        font.pixelSize: Theme.heading
                        strong: true
                        text: Game.RCM.LevelText
                    }
                    Line {
                        Layout.fillWidth: true
                        strong: true
                        color: Theme.moss
                        text: Game.RCM.NextLevelText
                    }
                }
            }
            Bar {
                Layout.fillWidth: true
                fill: Theme.water
                value: Game.RCM.ExpShare
                text: Game.RCM.ExpText
            }
            Bar {
                visible: Game.RCM.NextExpShown
                Layout.fillWidth: true
                implicitHeight: Theme.gap + Theme.line
                value: Game.RCM.NextExpShare
            }
            Rectangle {
                Layout.fillWidth: true
                Layout.fillHeight: true
                Layout.topMargin: Theme.line
                radius: Theme.corner
                color: Theme.cream

                ColumnLayout {
                    anchors.fill: parent
                    anchors.margins: Theme.gap
                    spacing: 0

                    Repeater {
                        model: [["icon/class-level", "ReincarnationMain.ClassLevel"], ["icon/map", "ReincarnationMain.WaveBeat"], ["icon/confection", "ReincarnationMain.ConfectionLevel"], ["icon/clock", "ReincarnationMain.TimeBonus"], ["icon/star", "ReincarnationMain.OthersBonus"]]

                        Gain {
                            required property int index
                            required property var modelData

                            art: modelData[0]
                            name: qsTrId(modelData[1])
                            value: Game.RCM.Gains[index]
                        }
                    }
                    Rectangle {
                        Layout.fillWidth: true
                        implicitHeight: Theme.line - 1
                        color: Theme.sand
                    }
                    Gain {
                        art: "icon/reincarnation-exp"
                        name: qsTrId("ReincarnationMain.Total")
                        value: Game.RCM.GainsTotal
                        size: Theme.heading
                    }
                }
            }
        }
        Third {
            Layout.preferredWidth: 36

            GridLayout {
                columns: 3
                rowSpacing: Theme.gap / 2
                columnSpacing: Theme.gap / 2

                Repeater {
                    model: Game.RCM.Classes

                    ClassCard {
                        required property ClassChoice modelData

                        objectName: "class" + choice.Number
                        Layout.fillWidth: true
                        Layout.fillHeight: true
                        choice: modelData
                        onClicked: Game.RCM.SelectClass(choice.Number)
                    }
                }
            }
            RowLayout {
                Layout.fillHeight: false

                LifeButton {
                    objectName: "reincarnate"
                    Layout.fillWidth: true
                    Layout.preferredWidth: 3
                    sound: ""
                    face: Game.RCM.Ready ? Theme.leaf : Theme.sand
                    refusal: Game.RCM.Ready ? "" : text.replace("\n", " ")
                    icon: "icon/reincarnation"
                    text: Game.RCM.ButtonText
                    onClicked: {
                        if (!Game.RCM.Question)
                            return Game.RCM.ClickReincarnation();
                        Game.ADM.PlayClickMenu1();
                        sure.open();
                    }
                }
                LifeButton {
                    visible: Game.RCM.ClassChangeOffered
                    Layout.fillWidth: true
                    Layout.preferredWidth: 2
                    sound: ""
                    face: refusal ? Theme.sand : Theme.butter
                    refusal: Game.CHAM.Running ? qsTrId("BattleDeathUI.NotInChallenge") : frame.chosen ? "" : qsTrId("ReincarnationMain.SelectAClass").replace("\n", " ")
                    text: qsTrId("ReincarnationMain.ChangeClass")
                    onClicked: Game.RCM.ChangeClass()
                }
            }
        }
        Third {
            Layout.preferredWidth: 34
            spacing: Theme.line

            Words {
                Layout.fillWidth: true
                Layout.preferredHeight: Theme.tap - Theme.margin
                horizontalAlignment: Text.AlignHCenter
                font.pixelSize: Theme.small
                minimumPixelSize: 14
                lineHeight: 0.85
                strong: true
                color: frame.chosen ? Theme.plum : Theme.faded
                text: frame.chosen ? frame.chosen.Name + ": " + frame.chosen.Talent : qsTrId("ReincarnationMain.SelectClassTalent")
            }
            RowLayout {
                Layout.fillHeight: false
                opacity: frame.chosen ? 1 : 0.35
                spacing: 0

                Repeater {
                    model: ["strength", "constitution", "dexterity", "agility", "luck"]

                    Price {
                        required property int index
                        required property string modelData

                        Layout.fillWidth: true
                        Layout.preferredWidth: 1
                        room: Theme.tap - Theme.gap
                        currency: "icon/" + modelData
                        price: frame.chosen?.Attributes[index] ?? ""
                    }
                }
            }
            Rectangle {
                Layout.fillWidth: true
                Layout.fillHeight: true
                Layout.topMargin: Theme.line
                radius: Theme.corner
                color: Theme.cream

                Picture {
                    visible: !frame.chosen
                    anchors.fill: parent
                    anchors.margins: Theme.gap
                    anchors.topMargin: bonuses.height + Theme.margin
                    art: "life/keeper"
                }
                Scroll {
                    anchors.fill: parent
                    anchors.margins: Theme.gap
                    anchors.rightMargin: Theme.line
                    contentHeight: bonuses.height

                    Words {
                        id: bonuses

                        width: parent.width - Theme.gap
                        horizontalAlignment: frame.chosen ? Text.AlignLeft : Text.AlignHCenter
                        font.pixelSize: frame.chosen ? Theme.tiny : Theme.fine
                        fontSizeMode: Text.FixedSize
                        tagged: Game.RCM.NextLifeBonus
                    }
                }
            }
        }
    }
    QuestionBox {
        id: sure

        icon: "icon/reincarnation"
        boxWidth: 10 * Theme.tap
        text: Game.RCM.Question
        onAccepted: Game.RCM.ClickReincarnation()
    }

    component Third: ColumnLayout {
        Layout.fillWidth: true
        Layout.fillHeight: true
    }
    component Line: OneLine {
        font.pixelSize: Theme.small
        minimumPixelSize: 13
    }
    component Gain: Item {
        property alias art: picture.art
        property alias name: name.text
        property alias value: value.text
        property alias size: value.font.pixelSize

        Layout.fillWidth: true
        Layout.fillHeight: true
        implicitHeight: Theme.heading

        Icon {
            id: picture

            anchors.verticalCenter: parent.verticalCenter
            width: Theme.heading - Theme.line
        }
        Line {
            id: name

            anchors.fill: parent
            anchors.leftMargin: picture.width + Theme.line
            anchors.rightMargin: value.width + Theme.line
            wrapMode: unbroken ? Text.NoWrap : Text.WordWrap
            lineHeight: 0.8
        }
        Line {
            id: value

            anchors.right: parent.right
            height: parent.height
            horizontalAlignment: Text.AlignRight // if it shrinks
            strong: true
            color: Theme.moss
        }
    }
}
