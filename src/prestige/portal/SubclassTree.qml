pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// The open subclass's talents, from the roots up to its special.
Rectangle {
    id: tree

    readonly property real columnWidth: (width - 2 * Theme.line) / 9
    readonly property real rowHeight: (height - 2 * Theme.gap) / 4

    function centre(node: TalentPoint): point {
        return Qt.point(Theme.line + (node.Column + 0.5) * columnWidth, Theme.gap + (3.5 - node.Row) * rowHeight);
    }

    radius: Theme.gap / 2
    color: Theme.ink

    Backdrop {
        anchors.margins: Theme.line
        art: "subclass/tree-" + (Game.PTH.OpenTree + 1)
    }
    Repeater {
        model: Game.PTH.Nodes

        Item {
            id: branches

            required property TalentPoint modelData

            Repeater {
                model: branches.modelData.PreviousConnected

                Plate {
                    required property int modelData
                    readonly property TalentPoint before: Game.PTH.Nodes[modelData]
                    readonly property point from: tree.centre(before)
                    readonly property point to: tree.centre(branches.modelData)

                    x: from.x
                    y: from.y - height / 2
                    width: Math.hypot(to.x - from.x, to.y - from.y)
                    height: Theme.gap - 2
                    transformOrigin: Item.Left
                    rotation: Math.atan2(to.y - from.y, to.x - from.x) * 180 / Math.PI
                    antialiasing: true
                    color: branches.modelData.Unlocked ? Theme.butter : before.Assigned > 0 ? Theme.sand : Theme.faded
                    border.width: 2
                }
            }
        }
    }
    Repeater {
        model: Game.PTH.Nodes

        Rectangle {
            id: node

            required property int index
            required property TalentPoint modelData
            readonly property int points: modelData.Assigned
            readonly property bool selected: Game.PTH.Selected === modelData

            objectName: "talent" + index
            x: tree.centre(modelData).x - width / 2
            y: tree.centre(modelData).y - height / 2
            width: Math.min(modelData.Row ? Theme.tap : tree.columnWidth - 2 * Theme.line, tree.rowHeight - Theme.gap)
            height: width
            radius: width / 2
            color: selected ? Theme.butter : !modelData.Unlocked ? Theme.faded : modelData.NextAt > 0 ? Theme.sand : Theme.paper
            border.color: modelData.Ready ? Theme.leaf : Theme.ink
            border.width: modelData.Ready ? Theme.line + 2 : Theme.line
            onPointsChanged: if (selected)
                grown.restart()

            Picture {
                id: icon

                anchors.fill: parent
                anchors.margins: node.width / 6
                opacity: node.modelData.Unlocked ? 1 : 0.65
                art: node.modelData.Icon
            }
            Tag {
                y: node.height - height + Theme.line
                x: (node.width - width) / 2
                color: Theme.butter
                count: node.points
            }
            Tag {
                x: node.width - width
                y: -Theme.line
                color: Theme.sky
                icon: "icon/clock"
                count: node.modelData.NextAt
            }
            Pop {
                id: grown

                target: icon
            }
            Press {
                anchors.fill: undefined
                anchors.centerIn: parent
                width: Theme.tap
                height: Theme.tap
                name: node.modelData.Title
                sound: "AudioEffectClickMenu2"
                onTapped: node.modelData.Click()
            }
        }
    }

    component Tag: Plate {
        id: tag

        property int count
        property string icon

        visible: count > 0
        width: Math.max(height, content.width + Theme.gap)
        height: Theme.text + 2
        radius: height / 2
        border.width: 2

        Row {
            id: content

            anchors.centerIn: parent

            Icon {
                visible: art
                anchors.verticalCenter: parent.verticalCenter
                width: 18
                art: tag.icon
            }
            Words {
                font.pixelSize: Theme.fine
                strong: true
                text: tag.count
            }
        }
    }
}
