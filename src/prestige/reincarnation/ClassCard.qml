import QtQuick
import Grelwick

// A class to choose: its picture, and where there is room, its name and the highest level that it has reached. The
// farmer's own has a star.
Item {
    id: card

    required property ClassChoice choice
    property bool named: true
    property alias refusal: press.refusal
    readonly property bool chosen: Game.RCM.ClassSelected === choice.Number
    signal clicked

    onChosenChanged: if (chosen)
        hop.restart()

    ChoiceCard {
        anchors.fill: parent
        anchors.bottomMargin: depth
        opacity: card.refusal ? 0.35 : 1
        selected: card.chosen
        face: Theme.sand

        Picture {
            id: picture

            anchors.fill: parent
            anchors.margins: Theme.line + 2
            anchors.bottomMargin: card.named ? Theme.heading : anchors.margins
            opacity: card.chosen || Game.RCM.ClassSelected === 0 ? 1 : 0.6
            art: "class/" + card.choice.Number
        }
        OneLine {
            visible: card.named
            anchors.top: picture.bottom
            anchors.horizontalCenter: parent.horizontalCenter
            width: parent.width * 0.86
            height: Theme.text + 2
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: Math.min(Theme.small, parent.width / 6) // all names alike on narrow cards
            font.letterSpacing: -0.5
            minimumPixelSize: Theme.least
            strong: true
            text: card.choice.Name
        }
        Plate {
            visible: card.named
            x: -Theme.line / 2
            y: -Theme.line
            width: Math.max(Theme.heading, level.width + Theme.gap)
            height: Theme.text + 2
            radius: height / 2
            color: Theme.paper
            border.width: Theme.thinLine

            Words {
                id: level

                anchors.centerIn: parent
                font.pixelSize: minimumPixelSize
                strong: true
                text: card.choice.HighestLevel
            }
        }
        Icon {
            visible: Game.RCM.CurrentClass === card.choice.Number
            x: parent.width - width
            y: -Theme.line - 2
            width: Theme.heading
            art: "icon/star"
        }
    }
    Pop {
        id: hop

        target: picture
    }
    Press {
        id: press

        name: card.named ? "" : card.choice.Name
        sound: "AudioEffectClickMenu2"
        onTapped: card.clicked()
    }
}
