pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Grelwick

// A page of ranked players (Ranking.h), with the player's own line and the way to the other pages below it.
ColumnLayout {
    id: ranking

    property list<rankedPlayer> players
    property rankedPlayer own
    property rankedPlayer nobody
    property bool waiting: false
    // No page can be turned before the answer, or for 5 s.
    property bool asking: false
    property int page: 0
    property bool inspectable: false
    signal turned(int page)
    signal inspected(int row)

    spacing: 8

    ScrollList {
        id: list

        Layout.fillWidth: true
        Layout.fillHeight: true
        model: ranking.players.length
        delegate: RankedLine {
            id: line

            required property int index

            width: list.width - Theme.gap
            color: index % 2 ? "transparent" : Theme.cream
            player: ranking.players[index] ?? ranking.nobody
            inspectable: ranking.inspectable

            Press {
                visible: ranking.inspectable
                onTapped: ranking.inspected(line.index)
            }
        }

        Column {
            parent: list
            anchors.centerIn: parent
            visible: ranking.waiting
            spacing: Theme.gap

            Picture {
                anchors.horizontalCenter: parent.horizontalCenter
                width: height * 1.6
                height: Math.min(220, list.height - 90)
                art: "league/podium"
            }
            Words {
                anchors.horizontalCenter: parent.horizontalCenter
                visible: Game.wsClient.Connected
                color: Theme.faded
                text: qsTrId("LeaderboardMain.PleaseWait")
            }
            NoConnection {
                width: Math.min(implicitWidth, list.width)
            }
        }
        Words {
            parent: list
            anchors.fill: parent
            visible: !ranking.waiting && ranking.players.length === 0
            horizontalAlignment: Text.AlignHCenter
            color: Theme.faded
            text: qsTrId("LeaderboardMain.EmptyPage")
        }
    }
    RowLayout {
        Layout.fillHeight: false
        spacing: Theme.gap / 2

        RankedLine {
            id: own

            readonly property bool known: Boolean(ranking.own.rank)

            Layout.fillWidth: true
            Layout.preferredHeight: 72
            opacity: known ? 1 : 0
            color: Theme.butter
            border.color: Theme.ink
            border.width: Theme.line
            player: ranking.own
        }
        PushButton {
            Layout.preferredWidth: Theme.tap
            enabled: ranking.page > 0 && !ranking.asking
            face: Theme.cream
            icon: "icon/arrow-left"
            name: qsTrId("Controls.Previous")
            onClicked: ranking.turned(ranking.page - 1)
        }
        OneLine {
            Layout.preferredWidth: 104
            Layout.preferredHeight: Theme.big
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: Theme.small
            text: Markup.Fill("{0:N0}-{1:N0}", [100 * ranking.page + 1, 100 * ranking.page + 100])
        }
        PushButton {
            Layout.preferredWidth: Theme.tap
            enabled: ranking.page < 9 && !ranking.asking
            face: Theme.cream
            icon: "icon/arrow-right"
            name: qsTrId("Controls.Next")
            onClicked: ranking.turned(ranking.page + 1)
        }
    }
}
