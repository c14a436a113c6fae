pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// The help: its pages on the left, the chosen one on the right.
WindowFrame {
    id: help

    readonly property HelpPage page: Game.IFM.Pages[Game.IFM.Selected]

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
            spacing: Theme.gap / 2

            Repeater {
                model: Game.IFM.Pages

                PushButton {
                    required property int index
                    required property HelpPage modelData
                    readonly property bool selected: modelData.Selected

                    visible: modelData.InSight
                    width: parent.width
                    enabled: !modelData.Locked
                    face: selected ? Theme.butter : Theme.cream
                    text: enabled ? modelData.Name : modelData.Requirement
                    sound: "AudioEffectTurnPage1"
                    onClicked: Game.IFM.ClickCategory(index)
                    // The page that the help opens on may be far down.
                    onYChanged: if (selected)
                        pages.contentY = Qt.binding(() => Math.max(0, Math.min(y - 2 * height, list.height - pages.height)))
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
        text: help.page.Name
    }
    TextPanel {
        anchors.left: heading.left
        anchors.right: parent.right
        anchors.top: heading.bottom
        anchors.topMargin: 8
        anchors.bottom: parent.bottom
        text: help.page.Description
    }
}
