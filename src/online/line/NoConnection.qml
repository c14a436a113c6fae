import QtQuick
import Grelwick

// The one line of an online window while the server can't be reached. It shows and hides itself.
Rectangle {
    visible: !Game.wsClient.Connected
    implicitWidth: 560
    implicitHeight: 56
    radius: height / 2
    color: "white"
    border.color: Theme.warning
    border.width: Theme.line

    Icon {
        id: cloud

        x: 2 * Theme.gap
        anchors.verticalCenter: parent.verticalCenter
        width: 44
        art: "icon/no-cloud"
    }
    Words {
        anchors.fill: parent
        anchors.leftMargin: cloud.x + cloud.width + Theme.gap
        anchors.rightMargin: 2 * Theme.gap
        horizontalAlignment: Text.AlignHCenter
        color: Theme.warning
        text: qsTrId("WsClient.NoConnection")
    }
}
