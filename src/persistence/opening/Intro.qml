pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// Dawn: the farmer comes to his field, the harvest stands up, and he answers. Then they wait for the player.
Item {
    id: intro

    property bool playing: false
    // The name makes room for the title screen.
    property bool aside: false
    readonly property real ground: height * 0.8
    readonly property real blow: 5

    Stopwatch {
        id: time

        running: intro.playing
    }
    Picture {
        anchors.bottom: parent.bottom
        x: (intro.width - width) * 0.3
        width: height * 8 / 3
        height: Math.max(intro.height, intro.width * 3 / 8)
        art: "scenery/title"
    }

    Repeater {
        // From the back row to the front: kind, place, row, size and the second in which it comes up.
        model: [[41, 640, -44, 280, 4.1], [22, 830, -46, 170, 3.5], [25, 1010, -48, 170, 3.2], [29, 1190, -44, 170, 3.7],
                [13, 520, 8, 170, 2.7], [17, 730, 14, 180, 3], [14, 920, 10, 170, 3.35], [19, 1110, 14, 180, 3.6]]

        Sprouting {
            required property var modelData

            kind: modelData[0]
            x: modelData[1]
            y: intro.ground + modelData[2]
            size: modelData[3]
            t: time.t - modelData[4]
        }
    }
    Sprouting {
        x: 350
        y: intro.ground + 6
        kind: 2
        size: 170
        t: time.t - 2.1
        struck: time.between(intro.blow + 0.25, intro.blow + 1.3)
    }
    FarmerFigure {
        x: -140 + 340 * time.between(0.3, 1.9)
        y: intro.ground
        size: 300
        pose: time.t < 1.9 ? "walk" : time.t > intro.blow && time.t < intro.blow + 0.5 ? "attack1" : "rest"
        t: pose === "attack1" ? time.t - intro.blow : time.t
    }

    Rectangle {
        anchors.fill: parent
        color: "#1d1a3f"
        opacity: 0.8 * (1 - time.between(0.2, 2.2))
    }
    Picture {
        width: 600
        height: 180
        art: "opening/logo"
        x: intro.aside ? 70 : (intro.width - width) / 2
        y: time.t > intro.blow + 0.7 ? (intro.height > 660 ? 104 : 84) : -height

        Behavior on x {
            enabled: intro.playing
            NumberAnimation {
                duration: 400
                easing.type: Easing.InOutCubic
            }
        }
        Behavior on y {
            NumberAnimation {
                duration: 900
                easing.type: Easing.OutBounce
            }
        }
    }
}
