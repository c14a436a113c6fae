import QtQuick
import QtQuick.Layouts
import Grelwick

// The paper on which every window is written: a ribbon with its name, places for tabs and tools, and the way out.
Item {
    id: frame

    property string title
    property string icon
    // The height that the page asks for, so that a small window leaves the fight in sight. By default all there is.
    property real pageHeight: 9999
    property alias tabs: tabs.data
    property alias tools: tools.data
    default property alias content: page.data

    implicitHeight: pageHeight + page.anchors.topMargin + page.anchors.bottomMargin

    // A touch between two buttons isn't one beside the window, nor is one on a named picture.
    MouseArea {
        anchors.fill: parent
        onClicked: {}
    }
    Card {
        anchors.fill: parent
        anchors.topMargin: 30
        depth: 8

        // Only behind square corners does the software renderer leave the fight undrawn.
        Rectangle {
            anchors.fill: parent
            anchors.margins: Theme.gap
            color: Theme.paper
        }
    }
    RowLayout {
        id: header

        x: 28
        width: frame.width - x - Theme.tap
        spacing: Theme.gap

        Plate {
            id: ribbon

            // Where tabs and tools need the room, the icon alone says where one is.
            readonly property real room: header.width - tabs.implicitWidth - tools.width - 3 * header.spacing

            Layout.alignment: Qt.AlignTop
            implicitWidth: room < Math.max(180, name.implicitWidth / 2 + 96) ? Theme.tap : Math.min(name.implicitWidth + 108, room)
            implicitHeight: 68
            radius: Theme.corner
            color: Theme.carrot

            Icon {
                x: 20
                anchors.verticalCenter: parent.verticalCenter
                width: 48
                art: frame.icon
            }
            OutlinedWords {
                id: name

                visible: ribbon.width > Theme.tap
                anchors.fill: parent
                anchors.leftMargin: 76
                anchors.rightMargin: Theme.gap
                font.pixelSize: Theme.heading
                wrapMode: Text.NoWrap
                text: frame.title
            }
        }
        RowLayout {
            id: tabs

            Layout.alignment: Qt.AlignTop
            spacing: Theme.gap / 2
        }
        Item {
            Layout.fillWidth: true
        }
        Row {
            id: tools

            Layout.alignment: Qt.AlignTop
            Layout.topMargin: -4
            spacing: Theme.gap
        }
    }
    Item {
        id: page

        anchors.fill: parent
        anchors.margins: Theme.margin
        anchors.topMargin: 86
        anchors.bottomMargin: 20
    }
    PushButton {
        anchors.right: parent.right
        anchors.rightMargin: -8
        y: -4
        width: Theme.tap
        height: Theme.tap
        face: Theme.tomato
        icon: "icon/close"
        name: qsTrId("TranslationOneTime.Close")
        navigates: true
        onClicked: Game.OCF.Back()
    }
}
