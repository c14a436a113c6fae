pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// A signpost for every milestone, and the farmer as far along the road as the league farm has come.
ListView {
    id: road

    height: 290
    clip: true
    orientation: ListView.Horizontal
    boundsBehavior: Flickable.StopAtBounds
    model: Game.SEMA.Milestones
    onWidthChanged: Qt.callLater(() => road.positionViewAtIndex(Math.max(0, Game.SEMA.Reached - 1), ListView.Center)) // qmllint disable

    WheelSteps {
        view: road
    }
    delegate: Item {
        id: stop

        required property int index
        required property leagueMilestone modelData
        readonly property bool reached: index < Game.SEMA.Reached
        readonly property bool claimed: index < Game.SEMA.Claimed
        readonly property bool farmerHere: index === Math.min(Game.SEMA.Reached, road.count - 1)

        z: farmerHere ? 2 : 1
        width: 140
        height: road.height

        Picture {
            // A little more, so that no seam shows between two.
            width: parent.width + 1
            height: parent.height
            fillMode: Image.Stretch
            art: "league/road"
        }
        Plate {
            x: 63
            y: 150
            width: 14
            height: Theme.tap
            radius: 4
            color: Theme.bark
            border.width: Theme.thinLine
        }
        Card {
            x: 8
            y: 44
            width: 124
            height: 160
            radius: 14
            color: stop.claimed ? Theme.cream : stop.reached ? Theme.butter : Theme.paper

            Icon {
                anchors.horizontalCenter: parent.horizontalCenter
                y: 8
                width: stop.modelData.amount ? 58 : 86
                opacity: stop.claimed ? 0.5 : 1
                art: stop.modelData.picture
            }
            Words {
                anchors.horizontalCenter: parent.horizontalCenter
                y: 64
                strong: true
                text: stop.modelData.amount
            }
            Repeater {
                model: [["icon/ascension", stop.modelData.ascension], ["icon/reincarnation", stop.modelData.level]]

                Row {
                    id: need

                    required property int index
                    required property var modelData

                    x: 16
                    y: 98 + 27 * index
                    spacing: Theme.gap / 2

                    Icon {
                        width: 26
                        art: need.modelData[0]
                    }
                    Words {
                        font.pixelSize: Theme.small
                        color: Theme.soil
                        text: need.modelData[1]
                    }
                }
            }
            Icon {
                x: 84
                y: -10
                width: 48
                art: stop.claimed ? "icon/check" : ""
            }
        }
        Icon {
            // Between the last post that he has reached and the next.
            x: Game.SEMA.Reached === road.count ? (parent.width - width) / 2 : Game.SEMA.Reached > 0 ? -width / 2 : 0
            y: 194
            width: 90
            art: stop.farmerHere ? "farmer/walk-1?look=102" : ""
        }
    }

    Plate {
        parent: road
        anchors.fill: parent
        color: "transparent"
    }
}
