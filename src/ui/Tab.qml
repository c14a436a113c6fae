import QtQuick
import Grelwick

// One page of a window.
Item {
    id: tab

    property string text
    property string icon
    property bool selected
    property bool locked
    signal clicked

    implicitWidth: Math.max(Theme.tap, label.implicitWidth + (icon || locked ? 52 : 0) + 40)
    implicitHeight: Theme.tap

    Rectangle {
        y: tab.selected ? 0 : 8
        width: parent.width
        height: 68 - y
        radius: 14
        color: tab.selected ? Theme.butter : Theme.sand
        border.color: Theme.ink
        border.width: Theme.line

        Row {
            anchors.centerIn: parent
            spacing: 8
            opacity: tab.locked ? 0.4 : 1

            Picture {
                visible: art
                anchors.verticalCenter: parent.verticalCenter
                width: 40
                height: 40
                art: tab.icon || (tab.locked ? "icon/lock" : "")
            }
            Words {
                id: label

                visible: text
                anchors.verticalCenter: parent.verticalCenter
                width: Math.min(Math.ceil(implicitWidth) + 1, tab.width - 24 - (tab.icon || tab.locked ? 48 : 0))
                height: 56
                wrapMode: Text.WordWrap
                minimumPixelSize: 13
                strong: tab.selected
                text: tab.text
            }
        }
    }
    Picture {
        visible: tab.locked && tab.icon
        anchors.right: parent.right
        anchors.rightMargin: 6
        y: 12
        width: 32
        height: 32
        art: "icon/lock"
    }
    Press {
        anchors.fill: parent
        onTapped: {
            Game.ADM.PlaySound("AudioEffectTurnPage1");
            tab.clicked();
        }
    }
}
