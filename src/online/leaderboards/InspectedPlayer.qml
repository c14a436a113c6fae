pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// Another player: his farmer on the fair's stage, and how far he has come.
Item {
    id: panel

    readonly property var player: visible ? Game.LDM.Inspected : ({})
    readonly property bool known: Boolean(player.name)

    Picture {
        id: stage

        width: 360
        height: 400
        art: "league/stage"

        FarmerFigure {
            x: 180
            y: 306
            visible: panel.known
            size: 270
            look: panel.player.look ?? ""

            NumberAnimation on t {
                running: panel.visible
                from: 0
                to: 0.8
                duration: 800
                loops: Animation.Infinite
            }
        }
        Words {
            x: 44
            y: 330
            width: 272
            height: 58
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.NoWrap
            minimumPixelSize: 12
            clip: true
            strong: true
            text: panel.player.name ?? ""
        }
    }
    PushButton {
        anchors.bottom: parent.bottom
        width: stage.width
        face: Theme.butter
        icon: "icon/back"
        text: panel.known ? qsTrId("OpenCloseFeature.Leaderboard") : qsTrId("LeaderboardMain.Cancel")
        onClicked: Game.LDM.closeInspectPlayerStats()
    }
    Grid {
        id: facts

        anchors.fill: parent
        anchors.leftMargin: stage.width + Theme.margin
        columns: 2
        spacing: 6

        Repeater {
            model: panel.player.facts?.length ?? 0

            Rectangle {
                id: tile

                required property int index
                readonly property var fact: panel.player.facts?.[index] ?? {}

                width: (facts.width - facts.spacing) / 2
                height: (facts.height + facts.spacing) / 8 - facts.spacing
                radius: 14
                color: Theme.cream

                IconFact {
                    x: 10
                    width: parent.width - 2 * x
                    anchors.verticalCenter: parent.verticalCenter
                    icon: tile.fact.icon ?? ""
                    name: tile.fact.name ?? ""
                    value: tile.fact.value ?? ""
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
