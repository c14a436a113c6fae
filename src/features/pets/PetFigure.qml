import QtQuick
import Grelwick

// A pet's picture; only its shadow while it isn't owned. If the player likes, it bobs, each in its own time.
Icon {
    id: figure

    property int pet
    property bool revealed: entry.Owned
    readonly property PetEntry entry: Game.PETM.Screen.Pets[pet]

    art: pet ? entry.Picture + (revealed ? "" : "/shadow") : ""
    transform: Translate {
        id: lift
    }

    SequentialAnimation {
        running: figure.visible && figure.pet && figure.revealed && Game.PETM.Screen.Animated
        onStopped: lift.y = 0

        PauseAnimation {
            duration: 900 * Math.random()
        }
        SequentialAnimation {
            loops: Animation.Infinite

            NumberAnimation {
                target: lift
                property: "y"
                to: -figure.height / 18
                duration: 450
                easing.type: Easing.InOutSine
            }
            NumberAnimation {
                target: lift
                property: "y"
                to: 0
                duration: 450
                easing.type: Easing.InOutSine
            }
        }
    }
}
