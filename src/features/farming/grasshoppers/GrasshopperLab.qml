pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Grelwick

// The contagions in their dishes, the amount that plus and minus move, and the chosen one in words.
RowLayout {
    id: lab

    readonly property Contagion chosen: Game.GHLM.Selected

    spacing: Theme.gap

    ColumnLayout {
        spacing: Theme.gap / 2

        ScrollList {
            id: list

            Layout.fillWidth: true
            Layout.fillHeight: true
            model: Game.GHLM.Contagions

            delegate: ContagionDish {
                required property Contagion modelData

                width: list.width - Theme.gap
                contagion: modelData
                selected: lab.chosen === modelData
            }
        }
        NumberField {
            amount: Game.IPV.Grasshoppers
        }
    }
    ColumnLayout {
        Layout.fillWidth: false
        Layout.preferredWidth: 4 * Theme.tap - Theme.gap
        spacing: Theme.gap / 2

        RowLayout {
            Layout.fillHeight: false

            Picture {
                Layout.preferredWidth: Theme.tap
                Layout.preferredHeight: Theme.tap
                art: lab.chosen?.Picture ?? "icon/grasshopper"
            }
            Words {
                Layout.fillWidth: true
                Layout.preferredHeight: Theme.tap
                lineHeight: 0.85
                strong: true
                text: lab.chosen?.Title ?? qsTrId("GrasshopperMain.Contagion")
            }
        }
        TextPanel {
            Layout.fillWidth: true
            Layout.fillHeight: true
            text: lab.chosen?.Description ?? qsTrId("GrasshopperMain.Purpose")
        }
        Fact {
            name: qsTrId("GrasshopperMain.DamagePerSec")
            value: lab.chosen?.DamageText ?? "---"
        }
        Fact {
            name: qsTrId("TranslationOneTime.Timeleft2")
            value: lab.chosen?.TimeLeft ?? "---"
        }
    }
}
