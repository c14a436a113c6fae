import QtQuick
import Grelwick

// A large sheet to drag and to zoom, with two fingers or the wheel. It is never narrower than its window.
Flickable {
    id: view

    property real zoom: 1
    property real minZoom: 1
    property real maxZoom: 3
    property size sheet: Qt.size(1280, 720)
    default property alias content: page.data

    // Zooms so that the point of the view stays where it is.
    function zoomTo(wanted, point) {
        const old = zoom;
        zoom = Math.max(Math.min(Math.max(wanted, minZoom), maxZoom), width / sheet.width);
        contentX = (contentX + point.x) * zoom / old - point.x;
        contentY = (contentY + point.y) * zoom / old - point.y;
        returnToBounds();
    }
    // Glides to a spot of the sheet.
    function snapTo(x, y) {
        glideX.to = Math.min(Math.max(x * zoom - width / 2, 0), Math.max(0, contentWidth - width));
        glideY.to = Math.min(Math.max(y * zoom - height / 2, 0), Math.max(0, contentHeight - height));
        glide.restart();
    }

    clip: true
    contentWidth: sheet.width * zoom
    contentHeight: sheet.height * zoom
    onMovementStarted: glide.stop()

    Item {
        id: page

        width: view.sheet.width
        height: view.sheet.height
        scale: view.zoom
        transformOrigin: Item.TopLeft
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
    PinchHandler {
        id: pinch

        property real start: 1

        target: null
        onActiveChanged: if (active)
            start = view.zoom
        onActiveScaleChanged: if (active)
            view.zoomTo(start * activeScale, centroid.position)
    }
    WheelHandler {
        onWheel: event => view.zoomTo(view.zoom + event.angleDelta.y / 240, point.position)
    }
}
