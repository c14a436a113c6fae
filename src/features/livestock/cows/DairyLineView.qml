pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// The way of the milk through a pair of boosts, from top to bottom: tank, brewing kettle and calcium mortar of
// each, and between the mortars the barrel in which both ferment.
Item {
    id: view

    required property DairyLine line
    readonly property real drop: Math.max(0, Math.min(16, (height - 290) / 4))
    readonly property real third: width / 3

    Item {
        anchors.fill: parent
        opacity: view.line.Locked ? 0.5 : 1

        Pipe {
            x: view.third / 2
            y: barrel.y + 36
            width: 2 * view.third
            flowing: view.line.Stations[6].Working
        }
        Repeater {
            model: 2

            Item {
                id: side

                required property int index

                x: index * width
                width: view.width / 2
                height: view.height

                Pipe {
                    x: mortar.x + (mortar.width - width) / 2
                    y: 40
                    height: mortar.y - y + 10
                    flowing: kettle.station.Working
                }
                MilkTank {
                    width: side.width
                    height: kettle.y - view.drop
                    station: view.line.Stations[side.index]
                }
                DairyVessel {
                    id: kettle

                    y: mortar.y - height - view.drop
                    width: side.width
                    art: "dairy/kettle"
                    station: view.line.Stations[2 + side.index]
                }
                DairyVessel {
                    id: mortar

                    x: side.index * (side.width - width)
                    y: barrel.y
                    width: view.third
                    art: "dairy/mortar"
                    levels: false
                    station: view.line.Stations[4 + side.index]
                }
            }
        }
        DairyVessel {
            id: barrel

            x: view.third
            y: view.height - height
            width: view.third
            art: "dairy/barrel"
            station: view.line.Stations[6]
        }
    }
    LockCover {
        visible: view.line.Locked
        requirement: view.line.LockText
    }

    component Pipe: Plate {
        property bool flowing

        width: 16
        height: 16
        visible: flowing
        color: "white"
        border.width: Theme.thinLine
    }
}
