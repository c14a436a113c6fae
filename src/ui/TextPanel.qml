import QtQuick
import Grelwick

// A longer text on its own sheet, to scroll where it is long.
Rectangle {
    property alias text: words.tagged
    property alias horizontalAlignment: words.horizontalAlignment

    implicitHeight: words.implicitHeight + 36
    radius: Theme.corner
    color: Theme.cream
    border.color: Theme.sand
    border.width: 3

    Scroll {
        anchors.fill: parent
        anchors.margins: 18
        contentHeight: words.implicitHeight

        Words {
            id: words

            width: parent.width - 16
            fontSizeMode: Text.FixedSize
            lineHeight: 1.15
        }
    }
}
