pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// The steps of the way, strung on a rope. It opens at the next one.
Scroll {
    id: way

    property var steps
    readonly property int reached: Array.from(steps).filter(step => step.Reached).length
    property real nextY: contentHeight

    contentHeight: column.height
    contentY: Math.max(0, Math.min(nextY - Theme.big, contentHeight - height))

    Rectangle {
        x: (Theme.tap - Theme.gap - width) / 2
        y: Theme.margin
        width: 2 * Theme.line
        height: column.height - 2 * y
        color: Theme.sand
    }
    Column {
        id: column

        width: parent.width - Theme.margin
        spacing: Theme.gap / 2

        Repeater {
            model: way.steps

            Step {}
        }
    }

    component Step: Item {
        id: step

        required property int index
        required property PrestigeStep modelData
        readonly property bool next: index === way.reached

        width: column.width
        height: Math.max(knot.height, words.height + Theme.margin)

        Binding {
            when: step.next
            target: way
            property: "nextY"
            value: step.y
        }
        Rectangle {
            id: knot

            anchors.verticalCenter: parent.verticalCenter
            width: Theme.tap - Theme.gap
            height: width
            radius: width / 2
            color: step.modelData.Reached ? Theme.butter : Theme.cream
            border.color: step.modelData.Reached ? Theme.ink : step.next ? Theme.carrot : Theme.sand
            border.width: Theme.line

            Picture {
                anchors.fill: parent
                anchors.margins: Theme.gap
                opacity: step.modelData.Reached || step.next ? 1 : 0.48
                art: step.modelData.Icon
            }
        }
        Rectangle {
            anchors.fill: parent
            anchors.leftMargin: Theme.tap - Theme.line
            radius: Theme.corner
            color: step.modelData.Reached ? Theme.cream : "transparent"
            border.color: step.next ? Theme.carrot : Theme.cream
            border.width: Theme.thinLine

            Column {
                id: words

                anchors.centerIn: parent
                width: parent.width - Theme.margin - Theme.line

                Words {
                    strong: true
                    color: step.modelData.Reached || step.next ? Theme.ink : Theme.faded
                    text: step.modelData.Title
                }
                Words {
                    width: parent.width
                    font.pixelSize: Theme.small
                    fontSizeMode: Text.FixedSize
                    lineHeight: 0.9
                    color: step.modelData.Reached || step.next ? Theme.ink : Theme.faded
                    text: step.modelData.Description
                }
            }
            Icon {
                anchors.top: parent.top
                anchors.right: parent.right
                anchors.margins: Theme.gap - Theme.line
                width: Theme.heading
                art: step.modelData.Reached ? "icon/check" : ""
            }
        }
    }
}
