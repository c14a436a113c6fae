pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// What pets give, as PetDescriptions tells it.
Column {
    id: list

    property list<factRow> lines

    spacing: 4

    Repeater {
        model: list.lines.length

        Item {
            id: line

            required property int index
            readonly property factRow fact: list.lines[index] ?? Theme.noFact
            readonly property bool heading: !fact.icon

            width: list.width
            height: Math.max(36, name.contentHeight, figures.height) // a name that shrinks keeps its `height`

            Icon {
                anchors.verticalCenter: parent.verticalCenter
                width: 32
                art: line.fact.icon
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
                tagged: Markup.Wordwise(line.fact.name)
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
                    text: line.fact.value
                }
                Words {
                    visible: text
                    anchors.right: parent.right
                    font.pixelSize: Theme.tiny
                    color: Theme.faded
                    text: line.fact.remark
                }
            }
        }
    }
}
