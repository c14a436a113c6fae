import QtQuick
import Grelwick

// What one needs now and then: settings, help and the pages on the web.
WindowFrame {
    title: qsTrId("OpenCloseFeature.SubMenu")
    icon: "icon/more"

    Flow {
        anchors.fill: parent
        spacing: Theme.margin

        Repeater {
            model: Game.OCF.MenuButtons

            PushButton {
                required property WindowButton modelData

                width: 300
                face: Theme.butter
                icon: modelData.Icon
                text: modelData.Title
                onClicked: Game.OCF.Open(modelData.Name)
            }
        }
        Repeater {
            model: ["chat", "wiki", "patronage"]

            PushButton {
                required property string modelData

                width: 300
                face: Theme.cream
                text: Game.OCF.LinkTitle(modelData)
                onClicked: Qt.openUrlExternally(Game.OCF.Link(modelData))
            }
        }
        PushButton {
            width: 300
            face: Theme.leaf
            icon: "icon/save"
            text: qsTrId("GameManager.SaveNow")
            onClicked: Game.GM.ManualSaveOffline()
        }
        PushButton {
            width: 300
            face: Theme.tomato
            text: qsTrId("GameManager.ExitSaveText")
            onClicked: Game.GM.ClickExit()
        }
    }
}
