pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Grelwick

// The leaderboards of the bosses and the seasons.
RowLayout {
    spacing: Theme.margin

    ColumnLayout {
        Layout.fillWidth: false
        Layout.preferredWidth: 320
        Layout.alignment: Qt.AlignTop
        spacing: Theme.gap / 2

        Repeater {
            model: ["EventDisplay.Boss", "EventDisplay.SeasonDamage", "EventDisplay.SeasonExp"]

            PushButton {
                required property int index
                required property string modelData
                readonly property bool selected: Game.ELB.OpenView === index

                objectName: "view" + index
                Layout.fillWidth: true
                face: selected ? Theme.butter : Theme.cream
                text: qsTrId(modelData)
                onClicked: Game.ELB.Show(index)
            }
        }
        DropDown {
            objectName: "choice"
            Layout.fillWidth: true
            visible: options.length > 0
            face: "white"
            options: Game.ELB.Options
            selected: Game.ELB.Chosen
            onChosen: index => Game.ELB.Choose(index)
        }
    }
    RankedList {
        players: Game.ELB.Players
        own: Game.ELB.Own
        waiting: Game.ELB.Waiting
        asking: Game.ELB.Asking
        page: Game.ELB.Page
        onTurned: page => Game.ELB.OpenPage(page)
    }
}
