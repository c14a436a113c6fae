pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// The moment of a transcendence: night falls, and all that the farmer had flies off among the stars.
Moment {
    id: moment

    readonly property list<string> possessions: ["sweet-potato", "cow", "skull-powder", "card", "fries", "town", "worm", "portal", "milk", "expedition", "mining", "whack"]
    readonly property Stopwatch clock: Stopwatch {
        seconds: 5
    }

    duration: 4900
    veil: Theme.night
    veilLeft: 1
    halo: "transcendence/halo"
    figure: "farmer/rest-0?weapon=1&wings=15"
    title: Game.TR.Title
    line: qsTrId("Transcendence.GeneratorStarts")

    Backdrop {
        art: "transcendence/stars"
    }
    Repeater {
        model: moment.possessions

        Icon {
            required property int index
            required property string modelData
            readonly property real away: (0.3 + 0.045 * moment.clock.t * moment.clock.t) * (1 + index % 2 * 0.25)
            readonly property real angle: 2 * Math.PI * index / moment.possessions.length + 0.45 * moment.clock.t

            x: (moment.width - width) / 2 + away * Math.cos(angle) * 0.8 * moment.width
            y: (moment.height - height) / 2 + away * Math.sin(angle) * moment.height
            width: Theme.tap
            art: "icon/" + modelData
        }
    }
}
