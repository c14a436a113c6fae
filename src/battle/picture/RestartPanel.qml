import QtQuick
import Grelwick

// The run is over: a touch anywhere begins the next at once, otherwise the farmer takes his time.
Item {
    id: panel

    // From the upper edge down, what the open window covers.
    property real windowBottom
    // From the lower edge up, what is covered already.
    property real coveredHeight
    // The same, what nothing else may cover.
    readonly property real takenHeight: button.visible ? height - button.y : 0

    Rectangle {
        anchors.fill: parent
        color: Theme.ink
        opacity: Game.BGO.RestartBG ? 0.35 : Game.BGO.RestartButton && !Game.BGO.Victory ? 0.2 : 0

        Behavior on opacity {
            NumberAnimation {
                duration: 2 * Theme.soft
            }
        }
    }
    MouseArea {
        anchors.fill: parent
        enabled: Game.BGO.RestartButton && Game.STM.ClickToClose && !Game.OCF.Current
        onClicked: Game.BGO.Restart()
    }
    PushButton {
        id: button

        objectName: "restart"
        anchors.horizontalCenter: parent.horizontalCenter
        anchors.bottom: parent.bottom
        anchors.bottomMargin: Math.max(72, panel.coveredHeight + 36)
        width: Math.max(440, lines.width + 2 * Theme.big)
        height: lines.height + 34
        visible: Game.BGO.RestartButton && !Game.TUT.Insists && y > panel.windowBottom
        face: Theme.butter
        onClicked: Game.BGO.Restart()

        Column {
            id: lines

            anchors.centerIn: parent

            Words {
                anchors.horizontalCenter: parent.horizontalCenter
                visible: text
                font.pixelSize: Theme.heading
                strong: true
                color: Theme.moss
                text: Game.BGO.Victory
            }
            Words {
                anchors.horizontalCenter: parent.horizontalCenter
                font.pixelSize: Theme.heading
                strong: true
                text: qsTrId("BattleGameOver.RestartText")
            }
            Words {
                anchors.horizontalCenter: parent.horizontalCenter
                text: Game.BGO.AutoRestartText
            }
        }
    }
}
