import QtQuick
import Grelwick

// Save and leave, or stay. After a failed save it says so and leaves the choice to the player.
Modal {
    shown: Game.EXM.ExitBox
    onPressedBeside: Game.EXM.ClickCancel()
    onBackPressed: Game.EXM.ClickCancel()

    Card {
        anchors.centerIn: parent
        width: Math.max(640, buttons.width + 2 * Theme.margin)
        height: column.implicitHeight + 2 * Theme.margin

        MouseArea {
            anchors.fill: parent
        }
        Column {
            id: column

            anchors.centerIn: parent
            width: parent.width - 2 * Theme.margin
            spacing: Theme.margin

            Words {
                width: parent.width
                horizontalAlignment: Text.AlignHCenter
                font.pixelSize: Theme.heading
                strong: true
                text: Game.EXM.GameExitingInText || qsTrId("GameManager.LeaveNow")
            }
            Row {
                id: buttons

                anchors.horizontalCenter: parent.horizontalCenter
                spacing: Theme.margin

                PushButton {
                    icon: "icon/save"
                    text: qsTrId("GameManager.ExitSaveText")
                    onClicked: Game.EXM.ClickSaveAndExit()
                }
                PushButton {
                    visible: Game.EXM.SaveFailed
                    face: Theme.tomato
                    text: qsTrId("GameManager.ExitUnsaved")
                    onClicked: Game.EXM.ExitGame()
                }
                PushButton {
                    face: Theme.butter
                    text: qsTrId("GameManager.CancelText")
                    onClicked: Game.EXM.ClickCancel()
                }
            }
        }
    }
}
