import QtQuick
import Grelwick

// Moves a list by the same step for every notch of the wheel. Qt's own way speeds up with each one.
WheelHandler {
    id: wheel

    required property Flickable view
    readonly property bool across: view.contentWidth > view.width + 1
    readonly property real spare: across ? view.contentWidth - view.width : view.contentHeight - view.height
    readonly property NumberAnimation glide: NumberAnimation {
        target: wheel.view
        property: wheel.across ? "contentX" : "contentY"
        duration: Theme.quick
        easing.type: Easing.OutQuad
    }

    parent: view
    acceptedDevices: PointerDevice.Mouse | PointerDevice.TouchPad
    enabled: view.interactive && spare > 0
    onWheel: event => {
        const first = across ? view.originX : view.originY;
        const from = glide.running ? glide.to : view[glide.property];
        view.cancelFlick();
        glide.stop();
        glide.to = Math.max(first, Math.min(from - Theme.tap * event.angleDelta.y / 120, first + spare));
        glide.start();
    }
}
