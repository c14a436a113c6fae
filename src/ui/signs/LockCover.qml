import QtQuick
import Grelwick

// Lies over what isn't open yet and says what opens it.
Rectangle {
    id: cover

    property string requirement

    anchors.fill: parent
    radius: Theme.corner
    color: "#d98a7a68"

    Row {
        anchors.centerIn: parent
        spacing: Theme.gap

        Icon {
            anchors.verticalCenter: parent.verticalCenter
            width: 48
            art: "icon/lock"
        }
        OutlinedWords {
            anchors.verticalCenter: parent.verticalCenter
            width: Math.min(implicitWidth, cover.width - 90)
            tagged: cover.requirement
        }
    }
    // What lies below can't be pressed.
    MouseArea {
        anchors.fill: parent
    }
}
