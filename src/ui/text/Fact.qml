import QtQuick
import QtQuick.Layouts
import Grelwick

// A line with a name on the left and its value on the right. They share it by their lengths; a row inside another
// layout wouldn't share it anew when they change.
Item {
    id: fact

    property alias name: name.text
    property alias value: value.text
    property alias ink: value.color

    Layout.fillWidth: true
    Layout.leftMargin: Theme.gap / 2
    Layout.rightMargin: Theme.gap / 2
    implicitWidth: name.implicitWidth + Theme.gap / 2 + value.implicitWidth
    implicitHeight: Theme.heading - 2

    OneLine {
        id: name

        width: fact.width * implicitWidth / fact.implicitWidth
        height: fact.height
        minimumPixelSize: Theme.least
        font.pixelSize: Theme.small
        color: Theme.soil
    }
    OneLine {
        id: value

        anchors.right: parent.right
        width: fact.width * implicitWidth / fact.implicitWidth
        height: fact.height
        horizontalAlignment: Text.AlignRight
        minimumPixelSize: 13
        strong: true
        color: Theme.moss
    }
}
