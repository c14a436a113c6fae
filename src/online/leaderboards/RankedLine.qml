import QtQuick
import Grelwick

// One player of a ranking. The first three wear medals.
Rectangle {
    id: line

    property rankedPlayer player
    property bool inspectable: false
    readonly property bool medal: /^[123]$/.test(player.rank)

    height: inspectable ? Theme.tap : 64
    radius: 14

    Icon {
        x: 26
        anchors.verticalCenter: parent.verticalCenter
        width: 60
        art: line.medal ? "league/medal-" + line.player.rank : ""
    }
    OneLine {
        x: 8
        y: line.medal ? 8 : 0
        width: 96
        height: parent.height
        horizontalAlignment: Text.AlignHCenter
        minimumPixelSize: Theme.least
        strong: true
        color: line.medal ? Theme.ink : Theme.soil
        text: line.player.rank
    }
    OneLine {
        x: 112
        width: value.x - x - Theme.gap
        height: parent.height
        minimumPixelSize: Theme.least
        maximumLineCount: 1
        elide: Text.ElideRight
        strong: line.medal
        text: line.player.name
    }
    OneLine {
        id: value

        x: parent.width - width - (line.inspectable ? 68 : Theme.margin)
        width: (parent.width - 136) * 0.38
        height: parent.height
        horizontalAlignment: Text.AlignRight
        minimumPixelSize: Theme.least
        maximumLineCount: 1
        elide: Text.ElideRight
        strong: true
        color: Theme.moss
        text: line.player.value
    }
    Icon {
        x: parent.width - 52
        anchors.verticalCenter: parent.verticalCenter
        width: 36
        art: line.inspectable ? "icon/search" : ""
    }
}
