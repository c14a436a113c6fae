pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

WindowFrame {
    title: qsTrId("OpenCloseFeature.Leaderboard")
    icon: "icon/leaderboard"
    tools: PushButton {
        visible: Game.LDM.Inspecting
        face: Theme.butter
        icon: "icon/back"
        text: rival.known ? "" : qsTrId("LeaderboardMain.Cancel")
        name: text ? "" : qsTrId("Controls.Back")
        onClicked: Game.LDM.closeInspectPlayerStats()
    }

    Item {
        anchors.fill: parent
        visible: !Game.LDM.Inspecting

        ScrollList {
            id: categories

            width: 310
            height: parent.height
            spacing: Theme.gap / 2
            model: Game.LDM.CategoryIcons
            onHeightChanged: Qt.callLater(() => categories.positionViewAtIndex(Game.LDM.Category, ListView.Center)) // qmllint disable
            delegate: Rectangle {
                id: category

                required property int index
                required property string modelData
                readonly property bool selected: index === Game.LDM.Category

                width: categories.width - 14
                height: Theme.tap
                radius: 14
                color: selected ? Theme.butter : Theme.cream
                border.color: selected ? Theme.ink : Theme.sand
                border.width: Theme.line

                Icon {
                    x: Theme.gap
                    anchors.verticalCenter: parent.verticalCenter
                    width: 48
                    art: category.modelData
                }
                Words {
                    anchors.fill: parent
                    anchors.margins: Theme.gap / 2
                    anchors.leftMargin: 70
                    font.pixelSize: Theme.small
                    minimumPixelSize: 13
                    strong: category.selected
                    text: qsTrId(`LeaderboardMain.CategoryName[${category.index}]`)
                }
                Press {
                    sound: "AudioEffectTurnPage1"
                    onTapped: Game.LDM.clickCategoryButton(category.index)
                }
            }
        }
        Words {
            y: -46
            anchors.right: parent.right
            anchors.rightMargin: Theme.tap - Theme.gap
            width: parent.width - 480
            height: 42
            horizontalAlignment: Text.AlignRight
            strong: true
            text: qsTrId(`LeaderboardMain.CategoryName[${Game.LDM.Category}]`)
        }
        RankedList {
            anchors.fill: parent
            anchors.leftMargin: categories.width + Theme.gap
            players: Game.LDM.Players
            own: Game.LDM.Own
            waiting: Game.LDM.Waiting
            asking: Game.LDM.Asking
            page: Game.LDM.Page
            inspectable: true
            onTurned: page => Game.LDM.OpenPage(page)
            onInspected: row => Game.LDM.clickInspect(row + 1)
        }
    }
    InspectedPlayer {
        id: rival

        anchors.fill: parent
        visible: Game.LDM.Inspecting
    }
}
