import QtQuick
import Grelwick

// Tells of the anniversary while it lasts, with one of the two pets that it brings.
Card {
    property alias pet: figure.pet
    property alias text: words.text

    visible: Game.PETM.EventActive
    width: 380
    height: 104
    color: Theme.rarities[4]

    PetFigure {
        id: figure

        x: 6
        y: 4
        width: 96
        height: 96
        revealed: true
    }
    Words {
        id: words

        anchors.fill: parent
        anchors.margins: Theme.gap
        anchors.leftMargin: 108
        font.pixelSize: Theme.small
        strong: true
    }
}
