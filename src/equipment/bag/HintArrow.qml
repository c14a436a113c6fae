import QtQuick
import Grelwick

// Points from below at a button that the player hasn't tried yet.
Picture {
    id: arrow

    property real bounce

    x: (parent.width - width) / 2
    y: parent.height - Theme.gap + bounce
    width: 36
    height: 36
    art: "icon/arrow-up"

    NumberAnimation on bounce {
        running: arrow.visible
        loops: Animation.Infinite
        from: 0
        to: -Theme.gap
        duration: 900
        easing.type: Easing.SineCurve
    }
}
