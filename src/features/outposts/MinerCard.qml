pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// A miner to choose, with level and power. Number 0 stands for all of them.
ChoiceCard {
    id: card

    required property int number
    property minerSight nobody
    readonly property minerSight miner: number ? Game.MIMA.Crew[number - 1] : nobody
    readonly property bool locked: miner.locked
    // The level stands above the miner, or on a low card beside him.
    readonly property bool low: height < width
    property alias refusal: press.refusal
    signal clicked

    objectName: "miner" + number
    face: locked ? Theme.faded : Theme.paper

    Picture {
        anchors.fill: parent
        anchors.margins: Theme.gap / 2
        anchors.leftMargin: card.number && card.low ? level.x + level.width : anchors.margins
        anchors.topMargin: card.number && !card.low ? level.y + level.height : anchors.margins
        anchors.bottomMargin: Theme.heading - 4
        opacity: card.locked ? 0.3 : 1
        art: card.number ? "mining/miner-" + card.number : "icon/mining"
    }
    Icon {
        x: card.low ? Theme.gap : card.width - width - Theme.gap / 2
        y: card.low ? level.y + level.height : Theme.gap / 2
        width: 28
        art: card.locked ? "icon/lock" : card.miner.working ? "icon/outpost" : ""
    }
    Line {
        id: level

        y: Theme.gap / 2
        width: card.low ? 0.4 * card.width : card.width - Theme.big
        leftPadding: Theme.line
        color: Theme.soil
        text: card.number && !card.locked ? card.miner.level : ""
    }
    Line {
        y: card.height - height - Theme.gap / 2
        horizontalAlignment: Text.AlignHCenter
        text: card.locked ? "" : card.number ? card.miner.power : qsTrId("MinerMain.AllMiners")
    }
    Press {
        id: press

        name: card.number ? qsTrId(`MinerMain.MinerName[${card.number}]`) : ""
        sound: "AudioEffectClickMenu2"
        onTapped: card.clicked()
    }

    component Line: OneLine {
        x: Theme.gap / 2
        width: card.width - 2 * x
        height: Theme.text
        font.pixelSize: Theme.small
        minimumPixelSize: Theme.least
        strong: true
    }
}
