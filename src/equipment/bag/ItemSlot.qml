import QtQuick
import Grelwick

// A place for an item. A press on it becomes one of three: a click, a long press or a drag.
Item {
    id: cell

    required property InventoryItemController slot
    // What is seen under the pointer while an item is dragged.
    required property DraggedItem ghost
    readonly property bool filled: slot.Filled

    Panel {
        anchors.fill: parent
        anchors.margins: 3
        radius: Theme.gap
        opacity: cell.slot.Exists ? 1 : 0.3
        color: cell.slot.Inviting ? Theme.butter : Theme.cream
    }
    ItemView {
        anchors.fill: parent
        opacity: !cell.filled ? 0.18 : cell.slot.Dragged || cell.slot.Filtered ? 0.35 : 1
        frame: cell.slot.Frame
        picture: cell.slot.Picture
    }
    Label {
        y: parent.height - height - 5
        width: parent.width - 2 * x
        color: [Theme.worse, Theme.ink, Theme.praise][cell.slot.Better + 1]
        text: cell.slot.Rating
    }
    Label {
        y: 5
        width: Math.min(implicitWidth + 8, parent.width / 2)
        text: cell.slot.Level
    }
    Rectangle {
        visible: cell.slot.Selected || cell.slot.OnAnvil || cell.slot.Inviting
        anchors.fill: parent
        anchors.margins: -2
        radius: Theme.corner
        color: "transparent"
        border.color: cell.slot.OnAnvil ? Theme.plum : Theme.carrot
        border.width: 6
    }
    Icon {
        anchors.right: parent.right
        width: 30
        art: cell.slot.Locked ? "icon/lock" : ""
    }
    DropArea {
        anchors.fill: parent
        onDropped: cell.slot.Drop()
    }
    MouseArea {
        id: press

        property point start
        property bool undecided: false

        anchors.fill: parent
        cursorShape: cell.filled ? Qt.PointingHandCursor : Qt.ArrowCursor
        preventStealing: true
        onPressed: mouse => {
            start = Qt.point(mouse.x, mouse.y);
            undecided = true;
        }
        onPositionChanged: mouse => {
            cell.ghost.follow(mapToItem(cell.ghost.parent, mouse.x, mouse.y));
            if (undecided && Math.hypot(mouse.x - start.x, mouse.y - start.y) > Theme.corner) {
                undecided = false;
                cell.ghost.lift(cell.slot);
            }
        }
        onReleased: {
            if (undecided)
                cell.slot.Click();
            else
                cell.ghost.drop();
        }
        onCanceled: Game.E2M.Bag.EndDrag()
    }
    Timer {
        interval: 500
        running: press.pressed && press.undecided
        onTriggered: {
            press.undecided = false;
            cell.slot.LongPress();
        }
    }

    component Label: OneLine {
        visible: text
        x: 5
        height: 22
        horizontalAlignment: Text.AlignHCenter
        font.pixelSize: Theme.tiny
        minimumPixelSize: 13
        strong: true

        Rectangle {
            z: -1
            anchors.fill: parent
            radius: 8
            color: Theme.paper
            opacity: 0.9
        }
    }
}
