pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// After the farmer has fallen: a touch anywhere gets him up at once, otherwise he takes his time.
Item {
    // From the lower edge up, what nothing else may cover.
    readonly property real takenHeight: button.visible ? height - button.y : 0

    Rectangle {
        anchors.fill: parent
        color: Theme.ink
        opacity: Game.BGO.RestartBG ? 0.35 : Game.BGO.RestartButton ? 0.2 : 0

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

        // What to do, and below it what happens otherwise.
        readonly property var lines: Game.BGO.RestartButtonText.split("\n\n")

        objectName: "restart"
        anchors.horizontalCenter: parent.horizontalCenter
        anchors.bottom: parent.bottom
        anchors.bottomMargin: Game.TUT.Speech ? 196 : 72  // above the guide's words
        width: 440
        height: 116
        visible: Game.BGO.RestartButton && !Game.TUT.Insists
        face: Theme.butter
        onClicked: Game.BGO.Restart()

        Column {
            anchors.centerIn: parent

            Repeater {
                model: 2

                Words {
                    required property int index

                    anchors.horizontalCenter: parent.horizontalCenter
                    font.pixelSize: index ? Theme.text : Theme.heading
                    strong: index === 0
                    text: button.lines[index].replace("\n", " ")
                }
            }
        }
    }
}
