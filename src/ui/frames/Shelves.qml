pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// A cabinet to scroll through, with a `ShelfPlace` for every row of its model.
Plate {
    id: cabinet

    property alias model: grid.model
    property alias delegate: grid.delegate
    property alias cellHeight: grid.cellHeight
    property alias wall: cabinet.color
    property real leastCellWidth
    readonly property real cellWidth: grid.cellWidth

    radius: Theme.gap

    GridView {
        id: grid

        // Beside the thumb.
        readonly property real room: width - 8

        anchors.fill: parent
        anchors.margins: Theme.line
        clip: true
        cacheBuffer: 0
        cellWidth: Math.max(1, Math.floor(room / Math.max(1, Math.floor(room / cabinet.leastCellWidth))))

        // The boards run from wall to wall, also where nothing stands on them.
        Repeater {
            model: Math.ceil(grid.height / grid.cellHeight) + 1

            Plate {
                required property int index

                parent: grid
                z: -1
                y: (index + 1 + Math.floor(grid.contentY / grid.cellHeight)) * grid.cellHeight - grid.contentY - height
                width: grid.width
                height: 52
                color: Theme.bark
                border.width: 2

                Rectangle {
                    y: parent.height
                    width: parent.width
                    height: Theme.gap
                    color: Theme.shade
                }
            }
        }
        ScrollThumb {
            view: grid
            color: Theme.cream
        }
    }
}
