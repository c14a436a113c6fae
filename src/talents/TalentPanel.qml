pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Grelwick

// The chosen node and the buttons that buy it; without one, the tree's switches.
ColumnLayout {
    id: panel

    readonly property bool chosen: Game.BAT.CurrentTalent > 0
    readonly property string refusal: Game.BAT.SpendButton && !Game.BAT.Affordable ? qsTrId("Controls.NotEnough") : ""

    spacing: 4

    RowLayout {
        Layout.fillHeight: false
        spacing: Theme.gap

        Picture {
            Layout.preferredWidth: 52
            Layout.preferredHeight: 52
            art: Game.BAT.Icon
        }
        Words {
            Layout.fillWidth: true
            Layout.preferredHeight: 52
            font.pixelSize: Theme.heading
            strong: true
            text: Game.BAT.Title
        }
    }
    Scroll {
        id: page

        Layout.fillWidth: true
        Layout.fillHeight: true
        contentHeight: lines.height

        Column {
            id: lines

            width: parent.width - Theme.gap
            spacing: Theme.gap / 2

            Column {
                visible: !panel.chosen
                width: parent.width

                Switch {
                    width: parent.width
                    text: qsTrId("BattleTalents.OneClickMaxBuy")
                    on: Game.BAT.OneClickBuyMax
                    onClicked: Game.BAT.OneClickBuyMaxOnOff()
                }
                Switch {
                    width: parent.width
                    text: qsTrId("BattleTalents.AutoTalentTitle")
                    on: Game.BAT.AutoSpendOn
                    onClicked: Game.BAT.AutoSpendOnOff()

                    LockCover {
                        visible: Game.BAT.LoadoutsLocked
                        anchors.topMargin: Theme.gap
                        anchors.bottomMargin: Theme.gap
                        color: Theme.faded
                        requirement: qsTrId("BattleTalents.AutoTalentTitle")

                        // The loadouts' lock says what opens both.
                        Press {
                            anchors.margins: -Theme.gap
                            onTapped: Game.BATL.OpenTalentLoadoutWindow()
                        }
                    }
                }
                Row {
                    spacing: Theme.gap

                    PushButton {
                        width: (lines.width - Theme.gap) / 2
                        refusal: Game.BAT.ExportRefusal
                        face: Theme.cream
                        text: qsTrId("BattleTalents.Export")
                        onClicked: Game.BAT.ExportTalentTree()
                    }
                    PushButton {
                        width: (lines.width - Theme.gap) / 2
                        refusal: Game.BAT.ImportRefusal
                        face: Theme.cream
                        text: qsTrId("BattleTalents.Import")
                        onClicked: Game.BAT.ImportTalentTree()
                    }
                }
            }
            // Below the switches, which stay where they are whatever it says.
            Words {
                width: parent.width
                font.pixelSize: panel.chosen && panel.height > 5 * Theme.tap ? Theme.text : Theme.small
                fontSizeMode: Text.FixedSize
                tagged: Game.BAT.Description
                onTaggedChanged: page.contentY = 0
            }
        }
    }
    LayoutRepeater {
        id: facts

        readonly property list<factRow> all: Game.BAT.Facts

        model: all.length

        Fact {
            required property int index
            readonly property factRow fact: facts.all[index] ?? Theme.noFact

            name: fact.name
            value: fact.value
            // The cost stands last.
            ink: panel.refusal && index === facts.all.length - 1 ? Theme.warning : Theme.moss
        }
    }
    Row {
        visible: Game.BAT.SpendButton
        spacing: Theme.gap

        Spend {
            text: qsTrId("BattleTalents.SpendText")
            repeats: true
            onClicked: Game.BAT.ClickSpend()
        }
        Spend {
            text: qsTrId("BattleTalents.SpendMaxText")
            onClicked: Game.BAT.ClickSpendMAX()
        }
    }

    component Spend: PushButton {
        implicitWidth: (panel.width - Theme.gap) / 2
        refusal: panel.refusal
        sound: ""
    }
}
