import QtQuick
import Grelwick

// A notice on the title screen while the anniversary event runs.
Card {
    id: banner

    property string text

    visible: Game.STS.EventActive
    width: 300
    height: 82
    color: Theme.butter

    Words {
        anchors.fill: parent
        anchors.margins: Theme.gap
        horizontalAlignment: Text.AlignHCenter
        font.pixelSize: Theme.small
        strong: true
        text: banner.text
    }
}
