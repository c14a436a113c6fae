import QtQuick
import Grelwick

// One bonus of the assembly lines.
Rectangle {
    id: crate

    // Icon, name, factor, and the level that it still waits for.
    property var cells: []

    height: Theme.tap - 2 * Theme.gap - 4
    radius: Theme.gap
    color: cells[3] ? Theme.sand : Theme.cream
    border.color: Theme.bark
    border.width: Theme.thinLine

    Icon {
        id: icon

        x: Theme.gap / 2
        anchors.verticalCenter: parent.verticalCenter
        width: 40
        opacity: crate.cells[3] ? 0.45 : 1
        art: crate.cells[0] ?? ""
    }
    Line {
        y: Theme.line
        font.pixelSize: Theme.fine
        color: Theme.soil
        text: crate.cells[1] ?? ""
    }
    Line {
        y: crate.height / 2 - 2
        strong: true
        color: crate.cells[3] ? Theme.soil : Theme.moss
        tagged: crate.cells[3] ? "<sprite=lock> " + crate.cells[3] : crate.cells[2] ?? ""
    }

    component Line: OneLine {
        x: Theme.big + Theme.gap / 2
        width: parent.width - x - Theme.gap / 2
        height: parent.height / 2 - 2
        font.pixelSize: Theme.small
        minimumPixelSize: Theme.least
    }
}
