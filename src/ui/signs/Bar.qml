import QtQuick
import Grelwick

// Progress from 0 to 1, with a text on it. It glides, but jumps back at once.
Plate {
    id: bar

    property real value: 0
    property color fill: Theme.leaf
    property string text
    property alias minimumPixelSize: words.minimumPixelSize
    property real shown: value

    implicitWidth: 240
    implicitHeight: 32
    radius: height / 2
    color: Theme.soil
    border.width: Theme.thinLine

    Behavior on shown {
        enabled: bar.value > bar.shown
        SmoothedAnimation {
            velocity: 1.5
            duration: 250
        }
    }
    Rectangle {
        x: 3
        y: 3
        width: Math.max(height, (bar.width - 6) * Math.min(1, Math.max(0, bar.shown)))
        height: bar.height - 6
        visible: bar.shown > 0.002
        radius: height / 2
        color: bar.fill

        Rectangle {
            x: parent.radius
            y: 3
            width: Math.max(0, parent.width - 2 * x)
            height: 4
            radius: 2
            color: "#ffffff"
            opacity: 0.4
        }
    }
    OutlinedWords {
        id: words

        anchors.fill: parent
        anchors.leftMargin: Math.max(4, bar.radius - 7)
        anchors.rightMargin: anchors.leftMargin
        horizontalAlignment: Text.AlignHCenter
        wrapMode: Text.NoWrap
        font.pixelSize: Math.min(Theme.text, bar.height * 0.72)
        minimumPixelSize: Theme.least
        text: bar.text
    }
}
