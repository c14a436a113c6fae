pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// The stall, and beside it two pairs of boosts to a page. The buttons below pour milk into the chosen one.
Item {
    id: factory

    readonly property DairyStation chosen: Game.COFM.CurrentCow
    readonly property string refusal: chosen?.TakesMilk ? "" : qsTrId("CowFactoryMain.ChooseFirst")
    readonly property int page: Game.COFM.Page

    CowStall {
        id: stall

        width: 240
        height: parent.height
    }
    Rectangle {
        id: dairy

        anchors.left: stall.right
        anchors.right: explanation.left
        anchors.margins: Theme.gap
        height: parent.height - (Game.COFM.MilkButtons ? Theme.tap + 4 : 0)
        radius: Theme.corner
        color: Theme.cream

        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            spacing: Theme.gap

            Repeater {
                model: Array.from(Game.COFM.Lines).slice(2 * factory.page, 2 * factory.page + 2)

                DairyLineView {
                    required property DairyLine modelData

                    width: (dairy.width - Theme.gap) / 2
                    height: dairy.height
                    line: modelData
                }
            }
        }
    }
    ExplanationPanel {
        id: explanation

        anchors.right: parent.right
        width: 256
        height: dairy.height
        host: "dairy/cat"
        explanation: Game.COFM.Info
    }
    Row {
        visible: Game.COFM.MilkButtons
        anchors.left: dairy.left
        anchors.bottom: parent.bottom
        spacing: Theme.gap / 2

        MoveButton {
            width: 132
            stock: "milk"
            takesBack: true
            refusal: factory.refusal
            onClicked: factory.chosen.RemoveMilk()
        }
        MoveButton {
            width: 132
            stock: "milk"
            refusal: factory.refusal
            onClicked: factory.chosen.AddMilk()
        }
    }
    NumberField {
        visible: Game.COFM.MilkButtons
        anchors.right: parent.right
        anchors.bottom: parent.bottom
        narrow: true
        amount: Game.IPV.Cows
    }
}
