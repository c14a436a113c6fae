pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// A pet at any size from a thumb's up: `PetTile { pet: 41; ranked: true; onClicked: … }`. Pet 0 is an empty place.
Rectangle {
    id: tile

    property int pet
    property bool selected
    // With its rank, which counts on expeditions, in place of its level.
    property bool ranked
    // With its progress, its marks, and where it is found.
    property bool detailed: height > width + 16
    readonly property PetEntry entry: figure.entry
    readonly property bool available: entry.Available
    readonly property string whereabouts: detailed && !available ? entry.Whereabouts : ""
    property alias navigates: press.navigates
    signal clicked

    implicitWidth: Theme.tap
    implicitHeight: Theme.tap
    radius: 14
    color: !pet ? Qt.alpha(Theme.paper, 0.45) : available ? Theme.rarities[entry.Rarity] : Theme.sand
    border.color: selected ? Theme.carrot : pet ? Theme.ink : Qt.alpha(Theme.ink, 0.4)
    border.width: selected ? 6 : 3

    PetFigure {
        id: figure

        anchors.horizontalCenter: parent.horizontalCenter
        y: tile.detailed ? 4 : (tile.height - height) / 2
        width: tile.width - (tile.detailed && !tile.available ? 20 : 8)
        // Where many words lie over it, it steps back.
        opacity: tile.available ? 1 : tile.whereabouts.length > 32 ? 0.2 : 0.5
        pet: tile.pet
    }
    PetStars {
        x: 6
        y: 5
        size: tile.detailed ? 18 : 16
        count: tile.entry.Rarity
    }
    Mark {
        x: tile.width - width - 5
        y: 5
        width: 22
        visible: tile.pet
        art: tile.entry.Flies ? "icon/wing" : "icon/pet"
    }
    Mark {
        x: 5
        y: 28
        visible: tile.entry.Owned && !tile.available
        art: "icon/lock"
    }
    Press {
        id: press

        name: !tile.pet ? qsTrId("PetMain.FreeSlot") : tile.entry.Owned ? tile.entry.Name : qsTrId("TranslationOneTime.Locked")
        sound: "AudioEffectClickMenu2"
        onTapped: tile.clicked()
    }
    Repeater {
        model: tile.detailed && tile.available ? 1 : 0

        Item {
            id: details

            // Its own, as it may outlive the tile by a moment.
            readonly property PetEntry entry: tile.entry
            readonly property bool ranked: tile.ranked

            anchors.fill: parent
            anchors.margins: Theme.gap / 2

            Column {
                y: 22

                Mark {
                    visible: details.entry.Equipped
                    art: "icon/check"
                }
                Mark {
                    visible: details.entry.InExpedition
                    art: "icon/expedition"
                }
            }
            Mark {
                anchors.right: parent.right
                y: 26
                visible: details.entry.PromotionMax
                art: "icon/promotion"
            }
            OneLine {
                anchors.bottom: bar.top
                anchors.bottomMargin: -3
                width: parent.width
                horizontalAlignment: Text.AlignHCenter
                font.pixelSize: Theme.fine
                minimumPixelSize: Theme.least
                strong: true
                text: details.ranked ? Markup.Fill(qsTrId("TranslationOneTime.RankNumber"), [details.entry.Rank]) : Markup.Fill(qsTrId("TranslationOneTime.LevelNumber"), [details.entry.Level])
            }
            Bar {
                id: bar

                anchors.bottom: parent.bottom
                width: parent.width
                height: 24
                fill: details.ranked ? Theme.water : Theme.leaf
                value: details.ranked ? details.entry.RankShare : details.entry.LevelShare
                // It doesn't glide: a tile that scrolls into sight shows what is.
                shown: value
                text: details.ranked ? details.entry.RankExp : details.entry.LevelExp
            }
        }
    }
    Repeater {
        model: tile.detailed && tile.pet && !tile.available ? 1 : 0

        Words {
            anchors.fill: parent
            anchors.margins: Theme.gap / 2
            horizontalAlignment: Text.AlignHCenter
            verticalAlignment: Text.AlignBottom
            topPadding: 40
            font.pixelSize: 17
            minimumPixelSize: Theme.least
            lineHeight: 0.85
            style: Text.Outline
            styleColor: Theme.sand
            text: tile.whereabouts
        }
    }

    component Mark: Icon {
        width: 26
    }
}
