import QtQuick
import Grelwick

// At the edge of something that scrolls: where one is, and how much more there is. It brings the wheel.
Rectangle {
    id: thumb

    required property Flickable view
    readonly property real share: view.visibleArea.heightRatio

    parent: view
    x: view.width - width
    y: share < 1 ? view.visibleArea.yPosition / (1 - share) * (view.height - height) : 0
    width: 8
    height: Math.max(Theme.margin, share * view.height)
    radius: 4
    color: Theme.bark
    visible: share < 1

    WheelSteps {
        view: thumb.view
    }
    // A press that stops the list isn't meant for what lies there.
    MouseArea {
        readonly property bool stopsList: true
        readonly property bool navigates: true

        parent: thumb.view
        anchors.fill: parent
        visible: thumb.view.moving || pressed
    }
}
