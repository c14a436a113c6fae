pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// The talent tree, and beside it the chosen node or what the whole tree gives; or the saved loadouts.
WindowFrame {
    id: frame

    readonly property int sideWidth: 380

    title: qsTrId("OpenCloseFeature.BattleTalent")
    icon: "icon/talents"
    tabs: [
        Tab {
            text: qsTrId("BattleTalents.Tree")
            selected: !Game.BAT.StatWindow && !Game.BATL.IsOpen
            onClicked: Game.BAT.Unselect()
        },
        Tab {
            text: qsTrId("BattleTalents.Stats")
            selected: Game.BAT.StatWindow
            onClicked: Game.BAT.OpenStatsWindow()
        },
        Tab {
            text: qsTrId("TranslationOneTime.Loadout")
            selected: Game.BATL.IsOpen
            locked: Game.BAT.LoadoutsLocked
            onClicked: Game.BATL.OpenTalentLoadoutWindow()
        },
        Tab {
            objectName: "subclasses"
            visible: Game.PTH.Offered
            icon: "portal/talents"
            name: qsTrId("OpenCloseFeature.SubclassTalent")
            onClicked: Game.OCF.Visit("SubclassTalent")

            Badge {
                count: Game.PTH.UnspentPoints
            }
        }
    ]
    tools: Card {
        y: 8
        width: 220
        height: 60
        radius: height / 2

        Icon {
            id: point

            x: Theme.gap
            anchors.verticalCenter: parent.verticalCenter
            width: 44
            art: "icon/talents"
        }
        OneLine {
            anchors.fill: parent
            anchors.leftMargin: 60
            anchors.rightMargin: Theme.corner
            horizontalAlignment: Text.AlignRight
            strong: true
            text: Game.BAT.CurrentTalentPointsText
            onTextChanged: pop.jump()
        }
        Pop {
            id: pop

            target: point
        }
    }

    TalentTreeMap {
        visible: !Game.BATL.IsOpen
        anchors.fill: parent
        anchors.rightMargin: frame.sideWidth + Theme.gap
    }
    TalentPanel {
        visible: !Game.BATL.IsOpen && !Game.BAT.StatWindow
        anchors.right: parent.right
        width: frame.sideWidth
        height: parent.height
    }
    Repeater {
        model: Game.BAT.StatWindow ? 1 : 0

        TalentSums {
            x: parent.width - width
            width: frame.sideWidth
            height: parent.height
            model: Game.BAT.Sums
            filters: true
        }
    }
    Loader {
        anchors.fill: parent
        source: Game.BATL.IsOpen ? "TalentLoadouts.qml" : ""
    }
    Toast {
        anchors.centerIn: parent
        message: Game.BATL.PopupText
    }
}
