pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// What pets give, as PetDescriptions tells it.
Column {
    id: list

    property var lines: []

    spacing: 4

    Repeater {
        model: list.lines.length

        Item {
            id: line

            required property int index
            // Icon, name, value and remark.
            readonly property var parts: list.lines[index] ?? ["", "", "", ""]
            readonly property bool heading: !parts[0]

            width: list.width
            height: Math.max(36, name.height, figures.height)

            Icon {
                anchors.verticalCenter: parent.verticalCenter
                width: 32
                art: line.parts[0]
            }
            Words {
                id: name

                anchors.verticalCenter: parent.verticalCenter
                x: line.heading ? 0 : 38
                width: figures.x - x - 6
                font.pixelSize: Theme.small
                minimumPixelSize: 14
                lineHeight: 0.85
                strong: line.heading
                color: line.heading ? Theme.bark : Theme.ink
                tagged: line.parts[1]
            }
            Column {
                id: figures

                anchors.right: parent.right
                anchors.verticalCenter: parent.verticalCenter
                spacing: -4

                Words {
                    anchors.right: parent.right
                    font.pixelSize: Theme.small
                    strong: true
                    text: line.parts[2]
                }
                Words {
                    visible: text
                    anchors.right: parent.right
                    font.pixelSize: Theme.tiny
                    color: Theme.faded
                    text: line.parts[3]
                }
            }
        }
    }
}
