pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// Tells of the thing that was tapped: its title, its facts line by line, and a text. Where that leaves
// room, the host of the place stands below and says it.
Item {
    id: panel

    required property explanation explanation
    property alias host: host.art
    readonly property string title: explanation.title
    readonly property list<factRow> facts: explanation.facts
    readonly property real spare: height - column.height - 2 * Theme.gap - tail.height

    onTitleChanged: scroll.contentY = 0

    Picture {
        id: host

        visible: panel.spare >= Theme.tap
        anchors.bottom: parent.bottom
        width: parent.width
        height: Math.max(Theme.tap, Math.min(panel.spare, width * 3 / 4))
    }
    Plate {
        id: bubble

        y: host.visible ? panel.spare - host.height : 0
        width: parent.width
        height: host.visible ? column.height + 2 * Theme.gap : parent.height
        radius: Theme.corner
        color: Theme.cream
        border.width: Theme.thinLine

        // The lower half of a square on its tip.
        Item {
            id: tail

            visible: host.visible
            x: parent.width * 0.55
            y: parent.height - bubble.border.width
            width: 2 * height
            height: 16
            clip: true

            Plate {
                anchors.centerIn: parent
                anchors.verticalCenterOffset: -tail.height / 2
                width: 22
                height: 22
                rotation: 45
                antialiasing: true
                color: bubble.color
                border.width: bubble.border.width
            }
        }
    }
    Scroll {
        id: scroll

        anchors.fill: bubble
        anchors.margins: 8
        contentHeight: column.height

        Column {
            id: column

            x: 4
            width: parent.width - 14
            spacing: 2

            Words {
                visible: text
                width: parent.width
                font.pixelSize: 22
                lineHeight: 0.85
                strong: true
                text: panel.title
            }
            Repeater {
                model: panel.facts.length

                // What is too long for one line takes two.
                Item {
                    id: fact

                    required property int index
                    readonly property factRow row: panel.facts[index] ?? Theme.noFact

                    width: column.width
                    height: value.y + value.height

                    OneLine {
                        id: label

                        width: parent.width
                        font.pixelSize: Theme.fine
                        color: Theme.faded
                        text: fact.row.name
                    }
                    OneLine {
                        id: value

                        y: label.contentWidth + contentWidth + 6 > width ? label.height : 0
                        width: parent.width
                        horizontalAlignment: Text.AlignRight
                        font.pixelSize: Theme.fine
                        minimumPixelSize: 14
                        strong: true
                        color: Theme.moss
                        text: fact.row.value
                    }
                }
            }
            Words {
                width: parent.width
                topPadding: 4
                font.pixelSize: Theme.fine
                fontSizeMode: Text.FixedSize
                wrapMode: Text.Wrap
                tagged: panel.explanation.text
            }
        }
    }
}
