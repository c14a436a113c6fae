import QtQuick
import Grelwick

// A new beginning fills the screen: a veil falls, and before a turning halo stands who begins. Its children lie on
// the veil.
Item {
    id: moment

    property alias veil: veil.color
    property real veilLeft: 0.55
    property alias halo: halo.art
    property alias figure: figure.art
    property alias title: title.text
    property alias line: line.tagged
    property int duration: 2500
    default property alias scene: veil.data

    Rectangle {
        id: veil

        anchors.fill: parent
        color: Theme.paper

        NumberAnimation on opacity {
            from: 1
            to: moment.veilLeft
            duration: 900
        }
    }
    // While nothing can be seen behind it, nothing can be pressed there.
    MouseArea {
        anchors.fill: parent
        enabled: moment.veilLeft === 1
        acceptedButtons: Qt.AllButtons
        hoverEnabled: true
        onWheel: wheel => wheel.accepted = true
    }
    Icon {
        id: halo

        anchors.centerIn: figure
        width: 2 * figure.width
        scale: figure.scale
        art: "life/sun"

        NumberAnimation on rotation {
            from: 0
            to: moment.duration / 60
            duration: moment.duration
        }
    }
    Icon {
        id: figure

        anchors.centerIn: parent
        anchors.verticalCenterOffset: -Theme.big
        width: 0.48 * parent.height

        NumberAnimation on scale {
            from: 0
            to: 1
            duration: 650
            easing.type: Easing.OutBack
        }
    }
    Card {
        anchors.top: figure.bottom
        anchors.topMargin: Theme.gap
        anchors.horizontalCenter: parent.horizontalCenter
        width: lines.width + Theme.tap
        height: lines.height + Theme.margin
        scale: figure.scale

        Column {
            id: lines

            anchors.centerIn: parent

            Words {
                id: title

                anchors.horizontalCenter: parent.horizontalCenter
                font.pixelSize: Theme.big
                strong: true
            }
            Words {
                id: line

                anchors.horizontalCenter: parent.horizontalCenter
                strong: true
                color: Theme.moss
            }
        }
    }
    SequentialAnimation on opacity {
        PauseAnimation {
            duration: moment.duration - 500
        }
        NumberAnimation {
            to: 0
            duration: 500
        }
    }
}
