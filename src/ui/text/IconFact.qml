import QtQuick
import Grelwick

// A value under its name, behind an icon.
Item {
    property alias icon: icon.art
    property alias name: name.text
    property alias value: value.text

    height: 50

    Icon {
        id: icon

        y: 7
        width: 36
    }
    OneLine {
        id: name

        x: 44
        width: parent.width - x - 4
        height: 22
        font.pixelSize: 17
        minimumPixelSize: Theme.least
        color: Theme.faded
    }
    Words {
        id: value

        x: 44
        y: 20
        width: parent.width - x - 4
        height: 30
        strong: true
    }
}
