pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// The night that is being worked off: the farmer walks through it, and the potatoes on his way are gone.
Rectangle {
    id: night

    color: Qt.tint("#1d1a3f", Qt.alpha(Theme.plum, 0.7 * bar.shown))

    Stopwatch {
        id: time
    }
    Repeater {
        model: 40

        Rectangle {
            required property int index

            x: (index * 0.618 % 1) * night.width
            y: (index * index * 0.137 % 1) * night.height * 0.6
            width: 3 + index % 3 * 2
            height: width
            radius: width / 2
            color: Theme.paper
            opacity: 0.3 + index % 4 * 0.15
        }
    }
    Icon {
        x: bar.x + bar.width * bar.shown - width / 2
        y: 110 - 100 * Math.sin(bar.shown * Math.PI)
        width: 200
        art: "opening/moon"
    }
    Rectangle {
        y: bar.y - 50
        width: parent.width
        height: parent.height - y
        color: "#2b3326"
    }
    Repeater {
        model: 7

        Sprouting {
            required property int index
            readonly property real place: (index + 1.5) / 8

            x: bar.x + bar.width * place
            y: bar.y - 30
            size: 120
            kind: index + 1
            t: 1 + time.t + index
            struck: Math.max(0, Math.min(1, (bar.shown - place + 0.1) * 7))
        }
    }
    FarmerFigure {
        x: bar.x + bar.width * bar.shown
        y: bar.y - 26
        size: 220
        pose: "walk"
        t: time.t
    }
    Bar {
        id: bar

        x: 200
        y: parent.height - 130
        width: parent.width - 2 * x
        height: 48
        fill: Theme.butter
        value: Game.OFM.OfflineCompletion
        text: qsTrId("OpeningMain.Loading")
    }
}
