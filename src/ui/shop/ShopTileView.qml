import QtQuick
import Grelwick

// One of a shop's goods: its icon and level, and below them its price or what opens it.
Item {
    id: view

    required property ShopTile tile
    property bool selected
    // Off where its shelf says what opens it.
    property bool explains: true
    readonly property real level: tile.Level
    signal clicked

    onLevelChanged: if (selected)
        grown.restart()

    ChoiceCard {
        x: Theme.gap / 3
        y: Theme.gap / 3 + (press.pressed ? 3 : 0)
        width: view.width - 2 * x
        height: view.height - Theme.gap
        depth: press.pressed ? 2 : 5
        selected: view.selected
        face: view.tile.Locked ? Theme.faded : view.tile.Maxed ? Theme.sand : Theme.paper

        Icon {
            id: picture

            anchors.horizontalCenter: parent.horizontalCenter
            y: Theme.gap - 3
            width: 60
            opacity: view.tile.Locked && view.level === 0 ? 0.35 : 1
            art: view.tile.Icon
        }
        Icon {
            anchors.right: parent.right
            anchors.top: parent.top
            anchors.margins: Theme.gap / 2
            width: 32
            art: view.tile.Locked ? "icon/lock" : view.tile.Mark
        }
        Line {
            visible: !view.tile.Locked
            anchors.bottom: tag.top
            height: Theme.text
            color: Theme.soil
            text: view.tile.LevelText
        }
        Line {
            visible: view.tile.Locked
            anchors.bottom: tag.bottom
            height: 2 * Theme.text + 2
            wrapMode: Text.WordWrap
            lineHeight: 0.85
            color: view.selected ? Theme.ink : Theme.paper
            tagged: view.explains ? Markup.Wordwise(view.tile.Requirement) : ""
        }
        Rectangle {
            id: tag

            visible: !view.tile.Locked
            anchors.left: parent.left
            anchors.right: parent.right
            anchors.bottom: parent.bottom
            anchors.margins: Theme.line + 2
            height: Theme.text + 4
            radius: Theme.gap
            color: !view.tile.ForSale ? "transparent" : view.tile.Affordable ? Theme.leaf : Theme.cream

            Line {
                visible: view.tile.ForSale
                height: parent.height
                color: view.tile.Affordable ? Theme.ink : Theme.faded
                text: view.tile.PriceText
            }
            Icon {
                anchors.centerIn: parent
                width: parent.height
                art: view.tile.Maxed ? "icon/check" : view.tile.Automatic ? "icon/auto" : ""
            }
        }
    }
    Pop {
        id: grown

        target: picture
    }
    Press {
        id: press

        name: view.tile.Title
        sound: "AudioEffectClickMenu2"
        onTapped: view.clicked()
    }

    component Line: OneLine {
        x: Theme.gap / 2
        width: parent.width - 2 * x
        horizontalAlignment: Text.AlignHCenter
        font.pixelSize: Theme.small
        minimumPixelSize: Theme.least
        strong: true
    }
}
