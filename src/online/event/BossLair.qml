import QtQuick
import Grelwick

// The boss on his field. While he can't be fought he has dug himself in, and only his top looks out.
Item {
    id: lair

    property bool dugIn
    // How hard he has just been hit, from 0 to 1.
    property real flinch: 0
    readonly property real t: clock.t
    readonly property real ground: height - Theme.margin
    readonly property real bossSize: Math.min(height - 104, 380)
    readonly property real bossX: width - bossSize - Theme.gap
    property real sunk: dugIn ? 0.34 : 0

    clip: true

    Behavior on sunk {
        NumberAnimation {
            duration: 700
            easing.type: Easing.InOutBack
        }
    }
    Stopwatch {
        id: clock
    }
    Backdrop {
        anchors.margins: Theme.line
        art: "boss/field"
    }
    Item {
        x: lair.bossX - Theme.margin
        width: lair.bossSize + 2 * Theme.margin
        height: lair.ground + (lair.sunk > 0.1 ? -Theme.margin : Theme.gap)
        clip: lair.sunk > 0

        Icon {
            id: boss

            objectName: "boss"
            x: Theme.margin + 16 * lair.flinch
            y: lair.ground - height * (0.96 - lair.sunk)
            width: lair.bossSize
            art: `boss/${Game.EVD.BossPicture}`
            transformOrigin: Item.Bottom
            rotation: 6 * lair.flinch
            transform: Scale {
                origin.y: boss.height
                yScale: 0.985 + 0.015 * Math.sin(2.2 * lair.t)
            }
        }
    }
    Picture {
        x: lair.bossX - Theme.gap
        y: lair.ground - height + Theme.gap
        width: lair.bossSize + 2 * Theme.gap
        height: width / 4
        opacity: 3 * lair.sunk
        art: "boss/mound"
    }
    Plate {
        anchors.fill: parent
        radius: Theme.gap
        color: "transparent"
        border.width: Theme.line + 2
    }
}
