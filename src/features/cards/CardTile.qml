import QtQuick
import Grelwick

// A card in the album, with its level, power, bonus and experience written on it.
Item {
    id: tile

    required property CardEntry card
    readonly property bool selected: Game.CAMA.Screen.Selected === card

    height: width * 1.5

    Rectangle {
        anchors.fill: parent
        anchors.margins: -7
        visible: tile.selected
        radius: Theme.corner
        color: Theme.carrot
    }
    Picture {
        anchors.fill: parent
        art: tile.card.Picture
    }
    Plate {
        x: -2
        y: -2
        width: Math.max(height, level.width + 16)
        height: 34
        radius: 17
        color: Theme.butter
        border.width: Theme.thinLine

        Words {
            id: level

            anchors.centerIn: parent
            font.pixelSize: Theme.small
            strong: true
            text: tile.card.Level
        }
    }
    Rectangle {
        anchors.fill: figures
        anchors.margins: -2
        radius: 10
        color: Theme.paper
    }
    Column {
        id: figures

        anchors.bottom: parent.bottom
        anchors.bottomMargin: 8
        x: 8
        width: parent.width - 2 * x

        OneLine {
            width: parent.width
            height: 24
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: Theme.small
            strong: true
            color: Theme.praise
            text: tile.card.FinalBonus
        }
        OneLine {
            width: parent.width
            height: 22
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: 17
            text: tile.card.TemporaryPower
        }
        Bar {
            x: -3
            width: parent.width - 2 * x
            height: 22
            fill: Theme.water
            minimumPixelSize: 10
            value: tile.card.ExpShare
            text: tile.card.Exp
        }
    }
    Press {
        name: tile.card.Name
        sound: "AudioEffectClickMenu2"
        onTapped: tile.card.SelectCard()
    }
}
