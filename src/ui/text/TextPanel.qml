import QtQuick
import Grelwick

// A longer text on its own sheet, to scroll where it is long.
Panel {
    id: panel

    property alias text: words.tagged
    property alias horizontalAlignment: words.horizontalAlignment
    // Smaller and closer, where room is scarce.
    property bool compact: false
    readonly property int padding: compact ? Theme.gap : 18

    implicitHeight: Math.ceil(words.implicitHeight) + 2 * padding

    Scroll {
        anchors.fill: parent
        anchors.margins: panel.padding
        contentHeight: words.implicitHeight

        Words {
            id: words

            width: parent.width - 16
            fontSizeMode: Text.FixedSize
            wrapMode: Text.Wrap // a folder's name can be longer than a line
            font.pixelSize: panel.compact ? Theme.small : Theme.text
            lineHeight: panel.compact ? 0.9 : 1.15
        }
    }
}
