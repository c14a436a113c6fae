pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// What a tree gives, stat by stat. With `filters` on, a tap marks the nodes of that stat.
Scroll {
    id: sums

    property alias model: tiles.model
    property bool filters: false

    contentHeight: grid.height

    Grid {
        id: grid

        columns: 2

        Repeater {
            id: tiles

            Item {
                id: tile

                required property int index
                required property TalentSum modelData

                width: (sums.width - Theme.gap) / 2
                height: sums.filters ? Theme.tap : 72

                Rectangle {
                    anchors.fill: parent
                    anchors.margins: 3
                    radius: Theme.gap
                    color: sums.filters && Game.BAT.Filter === tile.index ? Theme.butter : Theme.cream
                    border.color: sums.filters ? Theme.ink : Theme.sand
                    border.width: Theme.thinLine
                }
                Icon {
                    x: 10
                    anchors.verticalCenter: parent.verticalCenter
                    width: 40
                    opacity: tile.modelData.Active ? 1 : 0.5
                    art: tile.modelData.Icon
                }
                Words {
                    anchors.fill: value
                    anchors.topMargin: 7 - value.y
                    anchors.bottomMargin: value.height - 4
                    font.pixelSize: 17
                    minimumPixelSize: Theme.least
                    lineHeight: 0.8
                    text: tile.modelData.Title
                }
                OneLine {
                    id: value

                    x: 56
                    y: parent.height - height - 7
                    width: parent.width - x - 8
                    height: 30
                    strong: true
                    color: tile.modelData.Active ? Theme.praise : Theme.faded
                    text: tile.modelData.Value
                }
                Press {
                    visible: sums.filters
                    navigates: true
                    sound: "AudioEffectClickMenu2"
                    onTapped: Game.BAT.ClickFilter(tile.index)
                }
            }
        }
    }
}
