pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// What the farmer did meanwhile: a picture of him where he is now, and his gains, one after the other.
Card {
    id: result

    readonly property list<factRow> gains: Game.OFM.TimeOffline

    width: 1020
    height: 540
    depth: 8

    Stopwatch {
        id: time

        seconds: 3
    }
    Rectangle {
        id: photo

        x: Theme.margin
        y: Theme.margin
        width: 400
        height: parent.height - 2 * y
        color: Theme.ink
        radius: Theme.line

        Item {
            anchors.fill: parent
            anchors.margins: Theme.line
            clip: true

            Picture {
                x: -260
                width: height * 8 / 3
                height: parent.height
                art: Game.OFM.Scenery
            }
            Icon {
                x: -30
                y: parent.height - height - 24
                width: 300
                art: Game.BSUI.Farmer
            }
            // The harvest falls onto a heap.
            Repeater {
                model: [[0, 0], [1, 0], [2, 0], [3, 0], [0.5, 1], [1.5, 1], [2.5, 1], [1, 2], [2, 2], [1.5, 3]]

                Icon {
                    required property int index
                    required property var modelData
                    readonly property real fallen: time.between(0.1 + index * 0.1, 0.5 + index * 0.1)

                    x: 196 + modelData[0] * 44
                    y: -height + (photo.height - 30 - modelData[1] * 37) * fallen * fallen
                    width: 62
                    rotation: index * 67 * fallen
                    art: result.gains[0]?.icon ?? ""
                }
            }
        }
    }
    Item {
        anchors.fill: parent
        anchors.margins: Theme.margin
        anchors.leftMargin: photo.width + 2 * Theme.margin

        Words {
            id: heading

            y: -6
            width: parent.width
            height: 92
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: Theme.heading
            strong: true
            text: Game.OFM.TimeOfflineTitle
        }
        Column {
            id: lines

            readonly property int count: result.gains.length

            y: heading.height
            width: parent.width
            spacing: 4

            Repeater {
                model: lines.count

                Rectangle {
                    id: line

                    required property int index
                    readonly property factRow gain: result.gains[index] ?? Theme.noFact
                    readonly property real come: time.between(0.2 + index * 0.22, 0.5 + index * 0.22)

                    x: 40 * (1 - come) * (1 - come)
                    width: lines.width
                    height: Math.min(80, (onward.y - lines.y - 8) / lines.count - lines.spacing)
                    radius: Theme.gap
                    color: Theme.cream
                    opacity: come

                    Icon {
                        x: Theme.gap
                        anchors.verticalCenter: parent.verticalCenter
                        width: 44
                        scale: 1 + 0.5 * Math.sin(line.come * Math.PI)
                        art: line.gain.icon
                    }
                    Words {
                        anchors.fill: parent
                        anchors.leftMargin: 68
                        anchors.rightMargin: Theme.gap
                        minimumPixelSize: 14
                        tagged: line.gain.name
                    }
                }
            }
        }
        PushButton {
            id: onward

            y: parent.height - height
            width: parent.width
            text: qsTrId("OpeningMain.Continue")
            onClicked: Game.OPM.OfflineResultContinueButton()
        }
    }
}
