import QtQuick
import Grelwick

// Shows a newcomer where to press next: its parent.
Picture {
    id: pointer

    x: ((parent?.width ?? 0) - width) / 2
    width: 52
    height: 52
    art: "icon/arrow-down"

    SequentialAnimation on y {
        running: pointer.visible
        loops: Animation.Infinite

        NumberAnimation {
            from: -26
            to: -10
            duration: 400
            easing.type: Easing.InOutSine
        }
        NumberAnimation {
            to: -26
            duration: 400
            easing.type: Easing.InOutSine
        }
    }
}
