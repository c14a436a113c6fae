import QtQuick
import Grelwick

// A short message that comes, stays for its time and goes; nobody has to close it.
Card {
    property string message

    // Keeps the words while it glides away.
    onMessageChanged: if (message)
        words.tagged = message
    width: words.width + 2 * Theme.margin
    height: Math.max(64, words.implicitHeight + Theme.margin)
    color: Theme.butter
    opacity: message ? 1 : 0
    visible: opacity > 0

    Behavior on opacity {
        NumberAnimation {
            duration: Theme.soft
        }
    }
    Words {
        id: words

        anchors.centerIn: parent
        width: Math.min(implicitWidth, 520)
        horizontalAlignment: Text.AlignHCenter
        fontSizeMode: Text.FixedSize
        wrapMode: Text.Wrap
        strong: true
    }
}
