pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// The windows that have no drawer in the dock, and the ways out of the game.
WindowFrame {
    title: qsTrId("OpenCloseFeature.SubMenu")
    icon: "icon/more"
    pageHeight: page.height

    Scroll {
        anchors.fill: parent
        anchors.rightMargin: -16
        contentHeight: page.height

        Column {
            id: page

            width: parent.width - 16
            spacing: Theme.margin

            Grid {
                topPadding: 4
                columns: 6
                spacing: Theme.gap

                Repeater {
                    model: Game.OCF.Menu.Buttons

                    DockButton {
                        width: (page.width + Theme.gap) / 6 - Theme.gap
                        height: 120
                    }
                }
            }
            Flow {
                id: actions

                readonly property real share: Game.wsClient.HasServer ? (width - 2 * spacing) / 3 : (width - spacing) / 2

                width: parent.width
                spacing: Theme.gap

                Repeater {
                    model: ["chat", "wiki", "patronage"]

                    PushButton {
                        required property string modelData

                        visible: Game.OCF.Link(modelData)
                        width: actions.share
                        face: Theme.cream
                        icon: "icon/" + modelData
                        text: Game.OCF.LinkTitle(modelData)
                        onClicked: Qt.openUrlExternally(Game.OCF.Link(modelData))
                    }
                }
                PushButton {
                    width: actions.share
                    icon: "icon/save"
                    text: qsTrId("GameManager.SaveNow")
                    onClicked: Game.SVM.ManualSaveOffline()
                }
                PushButton {
                    objectName: "saveOnline"
                    visible: Game.wsClient.HasServer
                    width: actions.share
                    face: Theme.sky
                    icon: "icon/cloud"
                    text: qsTrId("GameManager.SaveOnline")
                    onClicked: Game.CLD.ManualSaveOnline()
                }
                PushButton {
                    width: actions.share
                    face: Theme.carrot
                    icon: "icon/exit"
                    text: qsTrId("GameManager.ExitSaveText")
                    onClicked: Game.EXM.ClickExit()
                }
            }
        }
    }
}
