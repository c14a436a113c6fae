import QtQuick
import Grelwick

// A place on `Shelves`: its children stand on the board, and its name is on a plate below them.
Item {
    id: place

    property string label
    property bool selected
    default property alias content: niche.data
    signal clicked

    Rectangle {
        visible: place.selected
        anchors.fill: niche
        anchors.margins: Theme.line
        anchors.topMargin: 2
        anchors.bottomMargin: 0
        radius: Theme.gap
        color: Qt.alpha(Theme.paper, 0.3)
        border.color: Theme.butter
        border.width: Theme.line
    }
    Item {
        id: niche

        width: place.width
        height: place.height - 52
    }
    Plate {
        x: Theme.line
        y: niche.height + Theme.line
        width: place.width - 2 * x
        height: 44
        radius: Theme.gap / 2
        color: place.selected ? Theme.butter : Theme.cream
        border.width: 2

        Words {
            anchors.fill: parent
            anchors.leftMargin: Theme.gap / 2
            anchors.rightMargin: Theme.gap / 2
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: Theme.fine
            minimumPixelSize: Theme.least
            lineHeight: 0.8
            text: place.label
        }
    }
    Press {
        sound: "AudioEffectClickMenu2"
        onTapped: place.clicked()
    }
}
