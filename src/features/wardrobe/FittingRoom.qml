import QtQuick
import Grelwick

// Where the farmer tries on what is selected.
Item {
    id: room

    property real flourished: -1  // when, on the watch

    // He likes it: one swing of his new weapon.
    function flourish() {
        flourished = watch.t;
    }

    clip: true

    Stopwatch {
        id: watch
    }
    Backdrop {
        anchors.margins: Theme.line
        verticalAlignment: Image.AlignBottom
        art: "wardrobe/room"
    }
    Icon {
        x: farmer.x - 0.42 * farmer.size - width / 2
        y: farmer.y - 10 - 0.9 * height
        width: 0.72 * farmer.size
        art: "cart/" + Game.COM.TriedCart
    }
    FarmerFigure {
        id: farmer

        readonly property bool swings: room.flourished >= 0 && watch.t < room.flourished + 0.5

        x: room.width * 0.62
        y: room.height - 56
        size: Math.min(290, room.height - 44)
        look: Game.COM.TriedDress
        pose: swings ? "attack1" : "rest"
        t: watch.t - room.flourished
    }
    OutlinedWords {
        x: Theme.gap
        y: room.height - height - Theme.line
        width: room.width - 2 * x
        height: 40
        horizontalAlignment: Text.AlignHCenter
        text: Game.COM.Current.Name
    }
    Plate {
        anchors.fill: parent
        radius: Theme.gap
        color: "transparent"
        border.width: Theme.line + 1
    }
}
