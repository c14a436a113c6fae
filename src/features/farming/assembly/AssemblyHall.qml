pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Grelwick

// The assembly lines, or the sum of all that they give.
RowLayout {
    id: hall

    readonly property AssemblerMain assembler: Game.ASMA
    property bool summary: false

    spacing: Theme.gap

    ColumnLayout {
        Layout.fillWidth: false
        Layout.alignment: Qt.AlignTop
        spacing: 4

        PushButton {
            objectName: "allBonuses"
            Layout.preferredWidth: Theme.tap + Theme.margin
            face: hall.summary ? Theme.butter : Theme.sand
            text: qsTrId("AssemblerMain.AllBonuses")
            navigates: true
            onClicked: hall.summary = !hall.summary
        }
        PushButton {
            objectName: "hideMaxed"
            Layout.preferredWidth: Theme.tap + Theme.margin
            face: hall.assembler.HidesMaxed ? Theme.butter : Theme.sand
            text: qsTrId("AssemblerMain.HideMaxed")
            onClicked: hall.assembler.ClickShowHideMax()
        }
        Picture {
            Layout.alignment: Qt.AlignHCenter
            Layout.preferredWidth: 64
            Layout.preferredHeight: 64
            art: "icon/assembly"
        }
        Words {
            Layout.preferredWidth: Theme.tap + Theme.margin
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: Theme.small
            color: Theme.faded
            text: qsTrId("AssemblerMain.TotalLevels")
        }
        Words {
            Layout.alignment: Qt.AlignHCenter
            strong: true
            text: hall.assembler.TotalLineCountText
        }
    }
    ColumnLayout {
        visible: !hall.summary
        spacing: Theme.gap / 2

        Words {
            Layout.fillWidth: true
            font.pixelSize: Theme.small
            color: Theme.faded
            text: qsTrId("AssemblerMain.AssemblyDescription")
        }
        ScrollList {
            id: lines

            Layout.fillWidth: true
            Layout.fillHeight: true
            model: hall.assembler.Lines

            delegate: AssemblyBelt {
                required property AssemblyLine modelData

                width: lines.width - Theme.gap
                line: modelData
            }
        }
    }
    Scroll {
        Layout.fillWidth: true
        Layout.fillHeight: true
        visible: hall.summary
        contentHeight: sums.height

        Grid {
            id: sums

            readonly property list<factRow> bonuses: hall.summary ? hall.assembler.AllAssemblerBonuses : []

            width: parent.width - Theme.gap
            columns: 4
            spacing: Theme.gap / 2

            Repeater {
                model: sums.bonuses.length

                AssemblyCrate {
                    required property int index

                    width: (sums.width + sums.spacing) / sums.columns - sums.spacing
                    bonus: sums.bonuses[index] ?? Theme.noFact
                }
            }
        }
    }
}
