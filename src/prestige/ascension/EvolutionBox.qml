import QtQuick
import Grelwick

// Tells that a currency has become another.
MessageBox {
    id: box

    readonly property bool potato: Game.ASM.Evolution === "Potato"

    shown: true
    boxWidth: 10 * Theme.tap
    text: potato ? qsTrId("AscendMain.PotatoEvolution") : qsTrId("AscendMain.SkullEvolution")
    onAccepted: Game.ASM.CloseEvoBox()

    Row {
        spacing: Theme.margin

        Shape {
            art: box.potato ? "icon/potato" : "icon/skull"
        }
        Shape {
            width: Theme.big
            art: "icon/arrow-right"
        }
        Shape {
            width: 2 * Theme.tap
            art: "life/sun"

            Shape {
                anchors.horizontalCenter: parent.horizontalCenter
                width: 1.25 * Theme.tap
                art: box.potato ? "icon/sweet-potato" : "icon/skull-powder"
            }
        }
    }

    component Shape: Icon {
        anchors.verticalCenter: parent.verticalCenter
        width: Theme.tap
    }
}
