import QtQuick
import Grelwick

// All that comes before a game: splash, intro, start-up steps and title screen, in one garden.
ScaledScreen {
    id: opening

    readonly property string current: Game.OPM.Current
    // The stage is made ready meanwhile.
    readonly property Component stage: Qt.createComponent("qrc:/Grelwick/Stage.qml", Component.Asynchronous)
    readonly property bool stageReady: stage.status === Component.Ready

    onStageReadyChanged: if (stageReady)
        Game.OPM.MainSceneLoaded()

    Item {
        id: all

        anchors.fill: parent
        Component.onCompleted: Theme.stage = all

        Intro {
            anchors.fill: parent
            playing: opening.current !== "Splash"
            aside: opening.current === "Title"
        }
        Loader {
            anchors.fill: parent
            active: opacity > 0
            opacity: opening.current === "Splash" ? 1 : 0
            sourceComponent: Splash {
            }

            Behavior on opacity {
                NumberAnimation {
                    duration: 500
                }
            }
        }
        Bar {
            id: time

            anchors.bottom: parent.bottom
            anchors.margins: Theme.gap
            x: Theme.margin
            width: parent.width - 2 * x
            height: 16
            visible: opening.current === "Splash" || opening.current === "Intro"
            fill: Theme.butter

            NumberAnimation on shown  {
                from: 0
                to: 1
                duration: 15000
            }
        }
        PushButton {
            anchors.right: parent.right
            anchors.bottom: time.top
            anchors.margins: Theme.margin
            visible: Game.OPM.CanSkip
            face: Theme.cream
            icon: "icon/arrow-right"
            text: qsTrId("OpenScene.Skip")
            onClicked: Game.OPM.ClickSkip()
        }
        Bar {
            anchors.horizontalCenter: parent.horizontalCenter
            anchors.bottom: parent.bottom
            anchors.margins: Theme.margin
            width: 640
            height: 48
            visible: opening.current === "Connexion"
            value: Game.OPM.Progress
            text: Game.OPM.StepText
        }
        Loader {
            anchors.fill: parent
            active: opening.current === "Title"
            sourceComponent: TitleScreen {
            }
        }
        TextPanel {
            anchors.centerIn: parent
            width: 800
            visible: Game.OPM.FilesMissing
            text: qsTrId("OpenScene.OBBMissing")
        }
        ExitBox {}
    }
}
