import QtQuick
import Grelwick

// Why the boss can't be fought: no line, or the server's word.
BossLair {
    dugIn: true

    Column {
        x: Theme.margin
        anchors.verticalCenter: parent.verticalCenter
        spacing: Theme.gap

        NoConnection {}
        TextPanel {
            visible: Game.wsClient.Connected
            width: 600
            horizontalAlignment: Text.AlignHCenter
            text: Game.EVD.Status
        }
        PushButton {
            anchors.horizontalCenter: parent.horizontalCenter
            visible: Game.wsClient.Connected && Game.EVD.Unanswered
            text: qsTrId("EventDisplay.Retry")
            onClicked: Game.EVD.CallServ()
        }
    }
}
