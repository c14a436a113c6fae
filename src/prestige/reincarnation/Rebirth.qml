import QtQuick
import Grelwick

// The moment of a new life: the world goes white, a sun rises, and the farmer stands in it as who he is now.
Loader {
    active: Game.RCM.Birth

    sourceComponent: Item {
        Rectangle {
            anchors.fill: parent
            color: Theme.paper

            NumberAnimation on opacity {
                from: 1
                to: 0.55
                duration: 900
            }
        }
        Picture {
            anchors.centerIn: farmer
            width: 2 * farmer.width
            height: width
            scale: farmer.scale
            art: "life/sun"

            NumberAnimation on rotation {
                from: 0
                to: 40
                duration: 2600
            }
        }
        Picture {
            id: farmer

            anchors.centerIn: parent
            anchors.verticalCenterOffset: -Theme.big
            width: 0.48 * parent.height
            height: width
            art: "class/" + Game.RCM.CurrentClass

            NumberAnimation on scale {
                from: 0
                to: 1
                duration: 650
                easing.type: Easing.OutBack
            }
        }
        Card {
            anchors.top: farmer.bottom
            anchors.topMargin: Theme.gap
            anchors.horizontalCenter: parent.horizontalCenter
            width: lines.width + Theme.tap
            height: lines.height + Theme.margin
            scale: farmer.scale

            Column {
                id: lines

                anchors.centerIn: parent

                Words {
                    anchors.horizontalCenter: parent.horizontalCenter
                    font.pixelSize: Theme.big
                    strong: true
                    text: Markup.Fill(qsTrId("ReincarnationMain.NewLife"), [Game.RCM.Classes[Game.RCM.CurrentClass - 1].Name])
                }
                Words {
                    anchors.horizontalCenter: parent.horizontalCenter
                    strong: true
                    color: Theme.moss
                    text: Game.RCM.Birth
                }
            }
        }
        SequentialAnimation on opacity {
            PauseAnimation {
                duration: 2000
            }
            NumberAnimation {
                to: 0
                duration: 500
            }
        }
    }
}
