pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// The moment of an ascension: the farmer takes wing, and the mountain and its clouds sink away below him.
Moment {
    id: moment

    readonly property real risen: 1 - Math.exp(-0.9 * clock.t)
    readonly property Stopwatch clock: Stopwatch {
        seconds: 4
    }

    duration: 3900
    veil: Theme.sky
    veilLeft: 1
    figure: "farmer/rest-0?weapon=1&wings=1"
    title: Game.ASM.Title
    line: Game.ASM.Arrival

    Picture {
        anchors.horizontalCenter: parent.horizontalCenter
        y: (0.05 + 0.4 * moment.risen) * parent.height
        width: 1.4 * parent.width
        height: width * 0.36
        art: "ascension/mountain"
    }
    Repeater {
        model: 9

        Picture {
            required property int index
            readonly property real near: 0.6 + index * 7 % 5 * 0.2

            x: (index * 0.37 % 1 * 1.1 - 0.12) * moment.width
            y: (index * 0.29 % 1 - 1.6 * near * (1 - moment.risen)) * moment.height - height / 4
            width: near * 3 * Theme.tap
            height: width / 2
            art: "ascension/cloud"
        }
    }
}
