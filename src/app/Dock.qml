import QtQuick
import Grelwick

// The way to every window, for the right thumb: the features in the order in which they open, the menu always
// in its corner.
Item {
    id: dock

    width: 116

    Rectangle {
        anchors.fill: parent
        anchors.rightMargin: -Theme.corner
        anchors.topMargin: -Theme.corner
        anchors.bottomMargin: -Theme.corner
        color: Theme.bark
        border.color: Theme.ink
        border.width: Theme.line
    }
    Flickable {
        anchors.top: parent.top
        anchors.bottom: menu.top
        anchors.margins: 6
        width: parent.width
        clip: true
        contentHeight: features.height
        boundsBehavior: Flickable.DragAndOvershootBounds

        Column {
            id: features

            anchors.horizontalCenter: parent.horizontalCenter
            spacing: 6

            Repeater {
                model: Game.OCF.Buttons

                DockButton {
                    required property WindowButton modelData

                    feature: modelData
                }
            }
        }
    }
    DockButton {
        id: menu

        anchors.bottom: parent.bottom
        anchors.bottomMargin: 8
        anchors.horizontalCenter: parent.horizontalCenter
        feature: Game.OCF.Menu
    }
}
