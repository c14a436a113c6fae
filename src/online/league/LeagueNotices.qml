import QtQuick
import Grelwick

// What the league has to say wherever the player is: that it is over, and that the farms are being switched.
Item {
    id: notices

    readonly property bool over: Game.SEMA.LeagueEndingWindow && !Game.NTM.NewsWaits

    QuestionBox {
        shown: notices.over && Game.SEMA.SwitchOffered
        icon: "icon/league"
        title: qsTrId("OpenCloseFeature.League")
        text: qsTrId("SeasonMain.LeagueFinished")
        yes: shown ? Game.SEMA.SwitchText : ""
        no: qsTrId("Controls.OK")
        acceptable: shown && Game.SEMA.CanSwitch
        onAccepted: Game.SEMA.ClickSwitchSaveFile()
        onRejected: Game.SEMA.CloseLeagueEnding()
    }
    MessageBox {
        shown: notices.over && !Game.SEMA.SwitchOffered
        icon: "icon/league"
        title: qsTrId("OpenCloseFeature.League")
        text: qsTrId("SeasonMain.NoMainFarm")
        onAccepted: Game.SEMA.CloseLeagueEnding()
    }
    Modal {
        shown: Game.SEMA.LeagueWaitingWindow

        Card {
            anchors.centerIn: parent
            width: 680
            height: 180

            Icon {
                x: Theme.margin
                anchors.verticalCenter: parent.verticalCenter
                width: 110
                art: "icon/league"
            }
            Words {
                anchors.fill: parent
                anchors.margins: Theme.margin
                anchors.leftMargin: 160
                text: qsTrId("SeasonMain.LeagueWaiting")
            }
        }
    }
}
