pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// The look of the dock's buttons. One with several pictures is a drawer.
Item {
    id: tile

    property string title
    property var icons: []
    property string line
    // A time or a count stands on a tag; words take the title's place.
    readonly property string figure: /\d/.test(line) ? line : ""
    property alias badge: badge.count
    property bool locked
    property bool open
    readonly property bool narrow: width < 100
    signal tapped

    width: 100
    height: 96

    Plate {
        anchors.fill: parent
        radius: Theme.corner
        color: tile.open ? Theme.butter : tile.locked ? Theme.sand : Theme.cream
    }
    Repeater {
        id: fan

        model: Math.min(tile.icons.length, 3)

        // The first in front, the others look out behind it.
        Icon {
            required property int index
            readonly property real side: fan.count === 2 ? index - 0.5 : [0, -1, 1][index]

            x: (tile.width - width) / 2 + side * (fan.count === 2 ? 36 : 26)
            y: (press.pressed ? 11 : 7) + (tile.height - 42 - height) / 2
            z: 1 - index / 4
            width: tile.height - (fan.count === 1 ? 42 : side ? 54 : 46)
            art: tile.icons[index] ?? ""
            opacity: tile.locked ? 0.45 : 1
        }
    }
    Words {
        x: tile.narrow ? 5 : 8
        y: parent.height - 36
        width: parent.width - 2 * x
        height: 32
        horizontalAlignment: Text.AlignHCenter
        wrapMode: text.includes(" ") ? Text.WordWrap : Text.NoWrap
        lineHeight: lineCount > 1 ? 0.8 : 1
        font.pixelSize: tile.width > 160 ? Theme.text : tile.narrow ? Theme.tiny : Theme.fine
        minimumPixelSize: Theme.least
        color: tile.locked ? Theme.faded : Theme.ink
        text: !tile.figure && tile.line || tile.title
    }
    Plate {
        visible: tile.figure
        x: -4
        y: -4
        z: 2
        width: note.width + 16
        height: 28
        radius: height / 2
        color: Theme.paper
        border.width: Theme.thinLine

        OneLine {
            id: note

            anchors.centerIn: parent
            width: Math.min(implicitWidth, tile.width - (badge.visible ? 40 : 8))
            font.pixelSize: Theme.fine
            minimumPixelSize: Theme.least
            strong: true
            text: tile.figure
        }
    }
    Icon {
        visible: tile.locked
        x: parent.width - width - 4
        y: 4
        z: 2
        width: 34
        art: "icon/lock"
    }
    Badge {
        id: badge

        z: 2
    }
    Press {
        id: press

        name: tile.line && !tile.figure ? tile.title : ""
        navigates: true
        Accessible.name: tile.title
        sound: "AudioEffectClickMenu1"
        onTapped: tile.tapped()
    }
}
