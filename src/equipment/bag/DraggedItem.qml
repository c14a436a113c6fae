import QtQuick
import Grelwick

// The picture of the item that is being dragged. The item itself stays in its place until it is dropped.
ItemView {
    function follow(point: point) {
        x = point.x - width / 2;
        y = point.y - height / 2;
    }
    function lift(slot: InventoryItemController) {
        frame = slot.Frame;
        picture = slot.Picture;
        slot.BeginDrag();
    }
    function drop() {
        Drag.drop();
        Game.E2M.Bag.EndDrag();
    }

    visible: Game.E2M.Bag.Dragging
    onVisibleChanged: Drag.active = visible
    Drag.hotSpot: Qt.point(width / 2, height / 2)
}
