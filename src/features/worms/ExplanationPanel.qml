pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// Tells of the thing that was tapped: its title, its facts line by line, and a text.
Rectangle {
    id: panel

    required property var explanation
    readonly property string title: explanation.title
    readonly property var facts: explanation.facts

    radius: Theme.corner
    color: Theme.cream
    border.color: Theme.sand
    border.width: 3
    onTitleChanged: scroll.contentY = 0

    Scroll {
        id: scroll

        anchors.fill: parent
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
                model: panel.facts.length / 2

                // What is too long for one line takes two.
                Item {
                    id: fact

                    required property int index

                    width: column.width
                    height: value.y + value.height

                    Words {
                        id: label

                        width: parent.width
                        wrapMode: Text.NoWrap
                        font.pixelSize: 18
                        color: Theme.faded
                        text: panel.facts[2 * fact.index] ?? ""
                    }
                    Words {
                        id: value

                        y: label.contentWidth + contentWidth + 6 > width ? label.height : 0
                        width: parent.width
                        horizontalAlignment: Text.AlignRight
                        wrapMode: Text.NoWrap
                        font.pixelSize: 18
                        strong: true
                        color: Theme.moss
                        text: panel.facts[2 * fact.index + 1] ?? ""
                    }
                }
            }
            Words {
                width: parent.width
                topPadding: 4
                font.pixelSize: 18
                fontSizeMode: Text.FixedSize
                wrapMode: Text.Wrap
                tagged: panel.explanation.text
            }
        }
    }
}
