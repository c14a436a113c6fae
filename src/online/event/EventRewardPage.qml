pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Grelwick

// What ranks and damage pay, and how many bosses the player has fought.
RowLayout {
    spacing: Theme.gap

    ColumnLayout {
        Layout.fillWidth: false
        Layout.preferredWidth: 210
        Layout.alignment: Qt.AlignTop
        spacing: Theme.gap / 2

        Repeater {
            model: ["EventDisplay.Boss", "EventDisplay.Season", "EventDisplay.OwnTiers", "EventDisplay.CommunityTiers"]

            PushButton {
                required property int index
                required property string modelData
                readonly property bool selected: Game.EVR.OpenTable === index

                objectName: "table" + index
                Layout.fillWidth: true
                face: selected ? Theme.butter : Theme.cream
                text: qsTrId(modelData)
                onClicked: Game.EVR.ShowTable(index)
            }
        }
    }
    ColumnLayout {
        spacing: 4

        Words {
            Layout.fillWidth: true
            Layout.preferredHeight: 30
            horizontalAlignment: Text.AlignHCenter
            strong: true
            text: Game.EVR.Heading
        }
        TextTable {
            readonly property int table: Game.EVR.OpenTable

            Layout.fillWidth: true
            Layout.fillHeight: true
            rowHeight: 44
            cells: Game.EVR.Cells
            onTableChanged: columns = Array.from(Game.EVR.Columns)
            Component.onCompleted: tableChanged()
        }
        RowLayout {
            id: milestones

            readonly property list<bossesFought> all: Game.EVR.Participation

            Layout.fillHeight: false

            Words {
                Layout.preferredWidth: 190
                Layout.preferredHeight: 40
                font.pixelSize: Theme.small
                minimumPixelSize: 13
                color: Theme.soil
                text: qsTrId("EventDisplay.ParticipationText")
            }
            LayoutRepeater {
                model: milestones.all.length

                Bar {
                    required property int index

                    Layout.fillWidth: true
                    Layout.preferredWidth: 80
                    value: milestones.all[index].share
                    text: milestones.all[index].text
                }
            }
        }
    }
}
