pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// The farmer as he stands, and all that he fights with. A tap on a value tells what it does.
WindowFrame {
    id: frame

    property int chosen: -1
    readonly property list<factRow> stats: Game.BSUI.PlayerStats

    title: qsTrId("OpenCloseFeature.PlayerStats")
    icon: "icon/stats"

    Panel {
        id: portrait

        width: 320
        height: parent.height

        Picture {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 4
            width: Math.min(height, parent.width)
            height: parent.height - description.height - speed.height - 28
            art: Game.BSUI.Farmer
        }
        Bar {
            id: speed

            x: 14
            anchors.bottom: description.top
            anchors.bottomMargin: Theme.gap / 2
            width: parent.width - 28
            height: 34
            fill: Theme.butter
            value: Game.PS.AtkSpdBonus
            text: Game.PS.SpeedBonusMulti
        }
        Words {
            id: description

            x: 14
            anchors.bottom: parent.bottom
            anchors.bottomMargin: 8
            width: parent.width - 28
            height: 132
            font.pixelSize: Theme.small
            minimumPixelSize: 14
            color: frame.chosen < 0 ? Theme.faded : Theme.ink
            text: frame.chosen < 0 ? qsTrId("PlayerStats.ClickStats") : frame.stats[frame.chosen].remark
        }
    }
    Grid {
        id: grid

        anchors.left: portrait.right
        anchors.leftMargin: Theme.gap
        anchors.right: parent.right
        height: parent.height
        columns: height > 400 ? 3 : 4
        spacing: Theme.gap / 2

        Repeater {
            model: frame.stats.length

            Item {
                id: stat

                required property int index
                readonly property factRow fact: frame.stats[index]
                readonly property real side: width < 220 ? 38 : 48

                width: (grid.width + grid.spacing) / grid.columns - grid.spacing
                height: (grid.height + grid.spacing) / Math.ceil(14 / grid.columns) - grid.spacing

                Rectangle {
                    anchors.fill: parent
                    radius: 14
                    color: stat.index === frame.chosen ? Theme.butter : Theme.cream
                    border.color: Theme.sand
                    border.width: 2
                }
                Icon {
                    x: 12
                    anchors.verticalCenter: parent.verticalCenter
                    width: stat.side
                    art: stat.fact.icon
                }
                Words {
                    x: stat.side + 22
                    y: 8
                    width: parent.width - x - 10
                    height: parent.height / 2 - 8
                    font.pixelSize: Theme.small
                    minimumPixelSize: 13
                    text: Markup.Wordwise(stat.fact.name)
                }
                OneLine {
                    x: stat.side + 22
                    y: parent.height / 2
                    width: parent.width - x - 10
                    height: parent.height / 2 - 8
                    strong: true
                    text: stat.fact.value
                }
                Press {
                    navigates: true
                    onTapped: frame.chosen = frame.chosen === stat.index ? -1 : stat.index
                }
            }
        }
    }
}
