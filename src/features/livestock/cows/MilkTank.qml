import QtQuick
import Grelwick

// A boost: a glass tank that shows its milk, and what the milk brings.
Item {
    id: tank

    required property DairyStation station

    Rectangle {
        id: glass

        anchors.fill: parent
        anchors.margins: 4
        anchors.topMargin: 8
        anchors.bottomMargin: 0
        radius: Theme.corner
        color: Qt.tint(Theme.water, "#88ffffff")
        border.color: tank.station.Selected ? Theme.carrot : Theme.ink
        border.width: tank.station.Selected ? 6 : Theme.line

        Rectangle {
            x: 5
            y: glass.height - height - x
            width: glass.width - 2 * x
            height: tank.station.Working ? 10 + (glass.height - 40) * tank.station.Progress : 0
            radius: Theme.corner - x
            color: "white"

            Behavior on height {
                NumberAnimation {
                    duration: 2 * Theme.soft
                    easing.type: Easing.OutBack
                }
            }
        }
    }
    Plate {
        x: 20
        width: parent.width - 2 * x
        height: 16
        radius: 6
        color: tank.station.Selected ? Theme.butter : Theme.water
        border.width: Theme.thinLine
    }
    Column {
        anchors.centerIn: glass
        anchors.verticalCenterOffset: 3
        width: glass.width - 12

        Icon {
            anchors.horizontalCenter: parent.horizontalCenter
            width: Math.min(72, glass.height - 62)
            art: tank.station.Icon
        }
        OneLine {
            width: parent.width
            height: 24
            horizontalAlignment: Text.AlignHCenter
            minimumPixelSize: 14
            strong: true
            color: Theme.moss
            text: tank.station.BonusText
        }
        Row {
            anchors.horizontalCenter: parent.horizontalCenter

            Icon {
                width: 22
                art: "icon/milk"
            }
            Words {
                height: 22
                font.pixelSize: Theme.fine
                text: tank.station.AmountText
            }
        }
    }
    Press {
        name: tank.station.Title
        sound: "AudioEffectClickMenu2"
        onTapped: tank.station.Click()
    }
}
