import QtQuick
import Grelwick

// The help: its pages on the left, the chosen one on the right.
WindowFrame {
    title: qsTrId("OpenCloseFeature.Info")
    icon: "icon/help"

    Scroll {
        id: pages

        width: 320
        height: parent.height
        contentHeight: list.height

        Column {
            id: list

            width: parent.width - 16
            spacing: 6

            Repeater {
                model: Game.IFM.Categories()

                PushButton {
                    required property int modelData

                    width: parent.width
                    enabled: !Game.IFM.Locked(modelData)
                    face: Game.IFM.Selected === modelData ? Theme.butter : Theme.cream
                    text: enabled ? Game.IFM.CategoryName(modelData) : Game.IFM.Requirement(modelData)
                    sound: "AudioEffectTurnPage1"
                    onClicked: Game.IFM.ClickCategory(modelData)
                }
            }
        }
    }
    Words {
        id: heading

        anchors.left: pages.right
        anchors.leftMargin: Theme.margin
        font.pixelSize: Theme.heading
        strong: true
        text: Game.IFM.Title
    }
    TextPanel {
        anchors.left: heading.left
        anchors.right: parent.right
        anchors.top: heading.bottom
        anchors.topMargin: 8
        anchors.bottom: parent.bottom
        text: Game.IFM.Description
    }
}
