pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// Another player: his farmer on the fair's stage, and how far he has come.
Item {
    id: panel

    readonly property inspectedFarmer player: visible ? Game.LDM.Inspected : nobody
    property inspectedFarmer nobody
    readonly property bool known: Boolean(player.name)

    Picture {
        id: stage

        anchors.verticalCenter: parent.verticalCenter
        width: height * 0.9
        height: Math.min(parent.height, parent.width * 0.54) // on a tablet it leaves room for the facts
        art: "league/stage"

        FarmerFigure {
            x: stage.width / 2
            y: stage.height * 0.765
            visible: panel.known
            size: stage.width * 0.75
            look: panel.player.look

            NumberAnimation on t {
                running: panel.visible
                from: 0
                to: 0.8
                duration: 800
                loops: Animation.Infinite
            }
        }
        OneLine {
            x: stage.width * 0.12
            y: stage.height * 0.825
            width: stage.width - 2 * x
            height: stage.height * 0.145
            horizontalAlignment: Text.AlignHCenter
            minimumPixelSize: Theme.least
            clip: true
            strong: true
            text: panel.player.name
        }
    }
    Grid {
        id: facts

        anchors.fill: parent
        anchors.leftMargin: stage.width + Theme.margin
        columns: 2
        spacing: Theme.gap / 2

        Repeater {
            model: panel.player.facts.length

            Rectangle {
                id: tile

                required property int index
                readonly property factRow fact: panel.player.facts[index] ?? Theme.noFact

                width: (facts.width - facts.spacing) / 2
                height: (facts.height + facts.spacing) / 8 - facts.spacing
                radius: 14
                color: Theme.cream

                IconFact {
                    x: 10
                    width: parent.width - 2 * x
                    anchors.verticalCenter: parent.verticalCenter
                    icon: tile.fact.icon
                    name: tile.fact.name
                    value: tile.fact.value
                }
            }
        }
    }
    Words {
        anchors.centerIn: facts
        visible: !panel.known && Game.wsClient.Connected
        color: Theme.faded
        text: qsTrId("LeaderboardMain.PleaseWait")
    }
    NoConnection {
        anchors.centerIn: facts
        opacity: panel.known ? 0 : 1
    }
}
