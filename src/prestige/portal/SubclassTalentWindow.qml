pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Grelwick

// A tab for each subclass: its tree, and beside it the chosen talent or the loadouts.
WindowFrame {
    id: frame

    property bool loadouts: false
    readonly property TalentPoint talent: Game.PTH.Selected

    title: qsTrId("TalentHandler.talentreeTitelstring")
    icon: "portal/talents"
    onTalentChanged: if (talent)
        loadouts = false
    tabs: Repeater {
        model: 6

        Tab {
            id: tab

            required property int index

            icon: "portal/emblem-" + (index + 1)
            name: Game.POMA.Sheets[index + 1].Name
            selected: Game.PTH.OpenTree === index
            onClicked: Game.PTH.OpenTalentTree(index)

            Icon {
                visible: Game.POMA.SC === tab.index
                width: 28
                art: "icon/star"
            }
            Badge {
                count: Game.PTH.Unspent[tab.index]
            }
        }
    }

    SubclassTree {
        anchors.fill: parent
        anchors.rightMargin: side.width + Theme.gap

        Row {
            x: Theme.gap
            y: Theme.gap
            spacing: Theme.gap / 2

            Tool {
                refusal: Game.PTH.CanUndo ? "" : qsTrId("TalentHandler.NothingToUndo")
                text: qsTrId("TalentHandler.undo")
                onClicked: Game.PTH.RemovePoint()
            }
            Tool {
                text: qsTrId("TalentHandler.resetString")
                onClicked: sure.open()
            }
        }
        Row {
            x: parent.width - width - Theme.gap
            y: Theme.gap
            spacing: Theme.gap / 2

            Tool {
                face: Game.PTH.OneClick ? Theme.leaf : Theme.sand
                text: qsTrId("TalentHandler.oneClickButtonString")
                onClicked: Game.PTH.ToggleOneClick()
            }
            Tool {
                width: 1.8 * Theme.tap
                face: frame.loadouts ? Theme.butter : Theme.sand
                text: qsTrId("TranslationOneTime.Loadout")
                navigates: true
                onClicked: frame.loadouts = !frame.loadouts
            }
        }
    }
    ColumnLayout {
        id: side

        anchors.right: parent.right
        width: Math.max(3 * Theme.tap + 2 * Theme.line, parent.width - 9 * Theme.tap - Theme.margin)
        height: parent.height
        spacing: Theme.line

        Fact {
            name: Game.POMA.Sheets[Game.PTH.OpenTree + 1].Name
            value: Game.PTH.Inactive ? qsTrId("TalentHandler.inactiveString") : Markup.Fill(qsTrId("TranslationOneTime.LevelNumber"), [Game.POMA.ActiveSheet.Level])
            ink: Game.PTH.Inactive ? Theme.warning : Theme.moss
        }
        TextPanel {
            Layout.fillWidth: true
            Layout.fillHeight: true
            visible: !frame.loadouts
            compact: true
            text: frame.talent ? `<b>${frame.talent.Title}</b>\n${frame.talent.Description}` + (frame.talent.Unlocked ? "" : `\n\n<color=red>${qsTrId("TalentHandler.Locked")}</color>`) : qsTrId("TalentHandler.Hint") + "\n\n" + qsTrId("TalentHandler.Locked")
        }
        Line {
            Layout.preferredHeight: 2 * Theme.text
            visible: !frame.loadouts && frame.talent?.NextAt > 0
            wrapMode: Text.WordWrap
            color: Theme.warning
            text: Markup.Fill(qsTrId("TalentHandler.nextPointAssignableString"), [frame.talent?.NextAt ?? 0])
        }
        RowLayout {
            visible: frame.loadouts
            spacing: Theme.line

            Repeater {
                model: 3

                Choice {
                    required property int index

                    face: Game.PTH.SelectedLoadout === index ? Theme.butter : Theme.sand
                    text: index + 1
                    onClicked: Game.PTH.SelectLoadoutSlot(index)
                }
            }
        }
        Line {
            Layout.fillHeight: true
            visible: frame.loadouts
            text: Game.PTH.LoadoutText
        }
        RowLayout {
            visible: frame.loadouts

            Choice {
                text: qsTrId("TalentHandler.Save")
                refusal: Game.PTH.SaveRefusal
                onClicked: Game.PTH.SaveLoadout()
            }
            Choice {
                text: qsTrId("TalentHandler.Load")
                refusal: Game.PTH.LoadRefusal
                onClicked: Game.PTH.LoadLoadout()
            }
        }
        Line {
            visible: text
            strong: true
            text: Game.PTH.AvaibleTalentPoints
        }
        Line {
            color: Theme.soil
            text: Game.PTH.NextTalentPoint
        }
    }
    QuestionBox {
        id: sure

        text: qsTrId("TalentHandler.ResetQuestion")
        onAccepted: Game.PTH.ResetTalentPoints()
    }

    component Tool: PushButton {
        width: 1.4 * Theme.tap
        face: Theme.sand
    }
    component Choice: PushButton {
        Layout.fillWidth: true
        Layout.preferredWidth: Theme.tap
    }
    component Line: OneLine {
        Layout.fillWidth: true
        Layout.preferredHeight: Theme.text + 2
        horizontalAlignment: Text.AlignHCenter
        font.pixelSize: Theme.small
        minimumPixelSize: 13
    }
}
