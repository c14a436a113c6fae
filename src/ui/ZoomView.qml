import QtQuick

// A large sheet to drag and to zoom, with two fingers or the wheel. It is never narrower than its window.
Flickable {
    id: view

    property size sheet: Qt.size(1280, 720)
    property real minZoom: 1
    property real maxZoom: 3
    property real wanted: 1
    readonly property real zoom: sheet.width > 0 ? Math.max(wanted, width / sheet.width) : wanted
    default property alias content: page.data

    // Zooms so that the sheet stays where it is below this point of the view.
    function zoomTo(target, point) {
        // Two fingers on one point have no distance.
        if (!isFinite(target))
            return;
        const old = zoom;
        wanted = Math.min(Math.max(target, minZoom), maxZoom);
        contentX = within((contentX + point.x) * zoom / old - point.x, contentWidth - width);
        contentY = within((contentY + point.y) * zoom / old - point.y, contentHeight - height);
    }
    // Glides until this spot of the sheet is in the middle.
    function snapTo(x, y) {
        glideX.to = within(x * zoom - width / 2, contentWidth - width);
        glideY.to = within(y * zoom - height / 2, contentHeight - height);
        glide.restart();
    }
    function within(position, end) {
        return Math.max(0, Math.min(position, end));
    }

    clip: true
    contentWidth: sheet.width * zoom
    contentHeight: sheet.height * zoom
    onMovementStarted: glide.stop()

    PinchArea {
        property real start: 1

        width: view.contentWidth
        height: view.contentHeight
        onPinchStarted: start = view.zoom
        onPinchUpdated: pinch => view.zoomTo(start * pinch.scale, view.mapFromItem(this, pinch.center))

        MouseArea {
            id: wheel

            property real turned: 1
            property point pointer

            anchors.fill: parent
            acceptedButtons: Qt.NoButton
            onTurnedChanged: view.zoomTo(turned, pointer)
            onWheel: event => {
                pointer = view.mapFromItem(this, event.x, event.y);
                turn.from = view.zoom;
                turn.to = view.zoom + event.angleDelta.y / 240;
                turn.restart();
            }
        }
        Item {
            id: page

            width: view.sheet.width
            height: view.sheet.height
            scale: view.zoom
            transformOrigin: Item.TopLeft
        }
    }
    ParallelAnimation {
        id: glide

        NumberAnimation {
            id: glideX

            target: view
            property: "contentX"
            duration: 500
            easing.type: Easing.InOutQuad
        }
        NumberAnimation {
            id: glideY

            target: view
            property: "contentY"
            duration: 500
            easing.type: Easing.InOutQuad
        }
    }
    NumberAnimation {
        id: turn

        target: wheel
        property: "turned"
        duration: 100
    }
}
