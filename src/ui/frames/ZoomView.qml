import QtQuick

// A large sheet to drag and to zoom, with two fingers or the wheel. Where it `fills` its window it is
// never narrower; otherwise it lies in the middle.
Flickable {
    id: view

    property size sheet: Qt.size(1280, 720)
    property real minZoom: 1
    property real maxZoom: 3
    property bool fills: true
    property real wanted: 1
    readonly property real zoom: fills && sheet.width > 0 ? Math.max(wanted, width / sheet.width) : wanted
    // Since the first finger came down, or that one has stopped the sheet: its release is no tap then.
    property bool pinched: false
    default property alias content: page.data

    // Zooms so that the sheet stays where it is below this point of the view.
    function zoomTo(target, point) {
        // Two fingers on one point have no distance.
        if (!isFinite(target))
            return;
        const held = Qt.point((contentX + point.x) / zoom, (contentY + point.y) / zoom);
        wanted = Math.min(Math.max(target, minZoom), maxZoom);
        contentX = within(held.x * zoom - point.x, contentWidth - width);
        contentY = within(held.y * zoom - point.y, contentHeight - height);
    }
    function within(position, end) {
        return end < 0 && !fills ? end / 2 : Math.max(0, Math.min(position, end));
    }

    clip: true
    contentWidth: sheet.width * zoom
    contentHeight: sheet.height * zoom
    leftMargin: -within(-width, contentWidth - width)
    topMargin: -within(-height, contentHeight - height)
    interactive: !fingers.two

    // Qt's own pinch loses against the drag unless both fingers land at once. These only watch.
    Item {
        id: fingers

        readonly property bool two: first.active && second.active
        readonly property point one: first.point.position
        readonly property point other: second.point.position
        property real zoomPerUnit: 0

        function follow() {
            const apart = Math.hypot(one.x - other.x, one.y - other.y);
            if (zoomPerUnit > 0)
                view.zoomTo(zoomPerUnit * apart, Qt.point((one.x + other.x) / 2, (one.y + other.y) / 2));
            else if (apart > 0)
                zoomPerUnit = view.zoom / apart;
            view.pinched = true;
        }

        parent: view
        anchors.fill: parent
        onTwoChanged: zoomPerUnit = 0
        onOneChanged: if (two)
            moved.restart()
        onOtherChanged: if (two)
            moved.restart()

        PointHandler {
            id: second

            acceptedDevices: PointerDevice.TouchScreen
        }
        // The last one gets the first finger.
        PointHandler {
            id: first

            onActiveChanged: if (active && !second.active)
                view.pinched = view.moving
        }
        // Once both have told where they are.
        Timer {
            id: moved

            interval: 0
            onTriggered: if (fingers.two)
                fingers.follow()
        }
    }

    Item {
        width: view.contentWidth
        height: view.contentHeight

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
                turn.to = view.zoom * Math.pow(1.5, event.angleDelta.y / 120);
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
    NumberAnimation {
        id: turn

        target: wheel
        property: "turned"
        duration: 100
    }
}
