import QtQuick
import Grelwick

// One bonus of the assembly lines.
Rectangle {
    id: crate

    // Its remark is the level that it still waits for.
    property factRow bonus

    height: Theme.tap - 2 * Theme.gap - 4
    radius: Theme.gap
    color: bonus.remark ? Theme.sand : Theme.cream
    border.color: Theme.bark
    border.width: Theme.thinLine

    Icon {
        x: Theme.gap / 2
        anchors.verticalCenter: parent.verticalCenter
        width: 40
        opacity: crate.bonus.remark ? 0.45 : 1
        art: crate.bonus.icon
    }
    Line {
        y: Theme.line
        font.pixelSize: Theme.fine
        color: Theme.soil
        text: crate.bonus.name
    }
    Line {
        y: crate.height / 2 - 2
        strong: true
        color: crate.bonus.remark ? Theme.soil : Theme.moss
        tagged: crate.bonus.remark ? "<sprite=lock> " + crate.bonus.remark : crate.bonus.value
    }

    component Line: OneLine {
        x: Theme.big + Theme.gap / 2
        width: parent.width - x - Theme.gap / 2
        height: parent.height / 2 - 2
        font.pixelSize: Theme.small
        minimumPixelSize: Theme.least
    }
}
