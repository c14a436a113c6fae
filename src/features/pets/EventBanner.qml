import QtQuick
import Grelwick

// Tells of the anniversary, with one of the two pets that it brings.
Card {
    height: Math.max(figure.height, words.height) + Theme.gap
    depth: 0
    color: Theme.rarities[4]

    PetFigure {
        id: figure

        x: 6
        anchors.verticalCenter: parent.verticalCenter
        width: 96
        pet: 105
        revealed: true
    }
    Words {
        id: words

        x: figure.width + Theme.gap
        anchors.verticalCenter: parent.verticalCenter
        width: parent.width - x - Theme.gap
        font.pixelSize: Theme.small
        fontSizeMode: Text.FixedSize
        strong: true
        text: qsTrId("PetMain.EventHint")
    }
}
