import QtQuick
import Grelwick

// The paper on which every window is written: a ribbon with its name, a place for tabs, and the way out.
Item {
    id: frame

    property string title
    property string icon
    property alias tabs: tabs.data
    default property alias content: page.data

    Card {
        anchors.fill: parent
        anchors.topMargin: 30
        depth: 8
    }
    Rectangle {
        id: ribbon

        x: 28
        width: Math.min(titleRow.implicitWidth + 56, frame.width - 2 * Theme.tap - 28)
        height: 68
        radius: Theme.corner
        color: Theme.carrot
        border.color: Theme.ink
        border.width: Theme.line

        Row {
            id: titleRow

            anchors.centerIn: parent
            spacing: Theme.gap

            Picture {
                anchors.verticalCenter: parent.verticalCenter
                width: 48
                height: 48
                art: frame.icon
            }
            Words {
                anchors.verticalCenter: parent.verticalCenter
                font.pixelSize: Theme.heading
                wrapMode: Text.NoWrap
                strong: true
                color: "white"
                style: Text.Outline
                styleColor: Theme.ink
                text: frame.title
            }
        }
    }
    Row {
        id: tabs

        x: ribbon.x + ribbon.width + Theme.gap
        height: 68
        spacing: 6
    }
    Item {
        id: page

        anchors.fill: parent
        anchors.margins: Theme.margin
        anchors.topMargin: 84
    }
    PushButton {
        anchors.right: parent.right
        anchors.rightMargin: -8
        y: -4
        width: Theme.tap
        height: Theme.tap
        face: Theme.tomato
        icon: "icon/close"
        onClicked: Game.OCF.CloseAll()
    }
}
