pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// A few choices of which one holds: quantities, formats, tabs inside a page.
Item {
    id: choices

    property var options: []
    property int selected: 0
    signal chosen(int index)

    implicitWidth: row.implicitWidth + 12
    implicitHeight: Theme.tap

    Plate {
        anchors.fill: parent
        anchors.topMargin: 8
        anchors.bottomMargin: 8
        radius: Theme.corner
        color: Theme.soil
    }
    Row {
        id: row

        anchors.centerIn: parent
        spacing: 4

        Repeater {
            model: choices.options

            Rectangle {
                id: option

                required property int index
                required property string modelData
                readonly property bool selected: index === choices.selected

                width: Math.max(Theme.tap, label.implicitWidth + 32)
                height: choices.height - 28
                radius: Theme.gap
                color: selected ? Theme.butter : "transparent"

                OneLine {
                    id: label

                    anchors.centerIn: parent
                    strong: option.selected
                    color: option.selected ? Theme.ink : Theme.paper
                    text: option.modelData
                }
                Press {
                    anchors.topMargin: -14
                    anchors.bottomMargin: -14
                    sound: "AudioEffectClickMenu2"
                    onTapped: choices.chosen(option.index)
                }
            }
        }
    }
}
