pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// The makers water a heap of earth, and their name comes up with a potato.
Rectangle {
    color: Theme.paper

    Stopwatch {
        id: time

        seconds: 4
    }
    Item {
        x: parent.width / 2
        y: parent.height / 2 + 30

        Repeater {
            model: 9

            Rectangle {
                required property int index
                readonly property real fall: time.between(0.7 + index * 0.09, 1.1 + index * 0.09)

                x: 50 - (30 + index % 3 * 28) * Math.sqrt(fall)
                y: -150 + 130 * fall * fall
                width: 10
                height: 16
                radius: 5
                color: Theme.water
                visible: fall > 0 && fall < 1
            }
        }
        Picture {
            x: 50 + 60 * time.between(1.7, 2.1)
            y: -260
            width: 180
            height: 120
            art: "opening/can"
            rotation: -42 * (time.between(0.3, 0.7) - time.between(1.6, 2))
            opacity: time.between(0, 0.3) - time.between(1.7, 2.1)
        }
        Sprouting {
            y: 10
            size: 240
            kind: 2
            t: time.t - 1.8
        }
        Row {
            x: -width / 2
            y: 40

            Repeater {
                model: qsTrId("OpenScene.Maker").split("")

                Words {
                    required property int index
                    required property string modelData
                    readonly property real grown: time.between(2.2 + index * 0.07, 2.5 + index * 0.07)

                    y: -18 * Math.sin(grown * Math.PI)
                    transformOrigin: Item.Bottom
                    scale: grown
                    font.pixelSize: 84
                    strong: true
                    color: Theme.moss
                    text: modelData
                }
            }
        }
    }
}
