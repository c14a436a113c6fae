import QtQuick
import Grelwick

// Hands over the cup.
Loader {
    active: Game.CHAM.WinBox && !Game.WAP.Playing

    sourceComponent: MessageBox {
        shown: true
        title: Game.CHAM.WinBox
        text: qsTrId("ChallengeMain.ChallengeWon")
        onAccepted: Game.CHAM.CloseWinBox()

        Picture {
            width: 2 * Theme.tap
            height: width
            art: "life/sun"

            Picture {
                anchors.centerIn: parent
                width: 1.25 * Theme.tap
                height: width
                art: "icon/challenge"
            }
        }
    }
}
