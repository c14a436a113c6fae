import QtQuick
import Grelwick

// Hands over the cup.
Loader {
    active: Game.CHAM.WinBox && !Game.NTM.NewsWaits

    sourceComponent: MessageBox {
        shown: true
        title: Game.CHAM.WinBox
        text: qsTrId("ChallengeMain.ChallengeWon")
        onAccepted: Game.CHAM.CloseWinBox()

        Icon {
            width: 2 * Theme.tap
            art: "life/sun"

            Icon {
                anchors.centerIn: parent
                width: 1.25 * Theme.tap
                art: "icon/challenge"
            }
        }
    }
}
