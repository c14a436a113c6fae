pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Grelwick

// A stall of the event with its tiles, and a counter for the selected one.
RowLayout {
    id: view

    required property EventShelf shelf
    property string currency
    property string stock
    property color stripe: Theme.tomato
    property int columns: 3
    property int counterWidth: 560
    property alias besideBuy: buttons.data
    property alias extras: extras.data
    property alias refusal: buy.refusal
    property bool hasExtras: false
    readonly property list<eventTile> tiles: shelf.Tiles
    signal bought

    spacing: Theme.margin

    Item {
        Layout.fillWidth: true
        Layout.fillHeight: true

        Grid {
            id: grid

            readonly property int lines: Math.ceil(view.tiles.length / columns)

            anchors.fill: parent
            anchors.topMargin: roof.visible ? roof.height + 4 : 0
            columns: view.columns

            Repeater {
                model: view.tiles.length

                Item {
                    id: place

                    required property int index
                    readonly property eventTile tile: view.tiles[index]
                    readonly property bool selected: view.shelf.Selected === index

                    objectName: "tile" + index
                    width: grid.width / grid.columns
                    height: grid.height / grid.lines

                    ChoiceCard {
                        anchors.fill: parent
                        anchors.margins: 3
                        anchors.bottomMargin: 8
                        selected: place.selected
                        face: place.tile.locked || place.tile.done ? Theme.sand : Theme.paper

                        Picture {
                            anchors.fill: parent
                            anchors.margins: Theme.gap - 3
                            anchors.bottomMargin: note.height + 2
                            opacity: place.tile.locked ? 0.35 : 1
                            art: place.tile.icon
                        }
                        Icon {
                            x: parent.width - width - 4
                            y: 4
                            width: 30
                            art: place.tile.locked ? "icon/lock" : place.tile.done ? "icon/check" : ""
                        }
                        OneLine {
                            id: note

                            x: 6
                            y: parent.height - height - 4
                            width: parent.width - 2 * x
                            height: 28
                            horizontalAlignment: Text.AlignHCenter
                            font.pixelSize: Theme.small
                            minimumPixelSize: Theme.least
                            strong: true
                            text: place.tile.note
                        }
                    }
                    Press {
                        name: place.tile.name
                        sound: "AudioEffectClickMenu2"
                        onTapped: view.shelf.Select(place.index)
                    }
                }
            }
        }
        Awning {
            id: roof

            visible: view.currency
            stripe: view.stripe
        }
    }
    Item {
        Layout.fillHeight: true
        Layout.preferredWidth: view.counterWidth

        Words {
            width: parent.width - (purse.visible ? purse.width + Theme.gap : 0)
            height: Theme.big
            strong: true
            text: view.shelf.Title
        }
        Purse {
            id: purse

            anchors.right: parent.right
            visible: view.currency
            labelled: true
            currency: view.currency
            amount: view.stock
        }
        TextPanel {
            id: panel

            y: Theme.big + (purse.visible ? Theme.gap : 0) + 6
            width: parent.width
            height: (view.hasExtras ? extras.y : view.currency ? buttons.y : parent.height) - y - 6
            compact: height < 240 || width < 400
            text: view.shelf.Description

            // Where the words leave room for it.
            Icon {
                anchors.horizontalCenter: parent.horizontalCenter
                y: panel.implicitHeight - Theme.gap
                width: Math.min(panel.height - panel.implicitHeight, 170)
                art: width > 64 ? view.tiles[view.shelf.Selected]?.icon ?? "" : ""
            }
        }
        Row {
            id: extras

            y: buttons.y - Theme.tap - 6
            spacing: Theme.gap
        }
        Row {
            id: buttons

            y: parent.height - Theme.tap
        }
        PriceButton {
            id: buy

            objectName: "buy"
            anchors.right: parent.right
            y: buttons.y
            width: 308
            visible: view.shelf.ForSale
            repeats: false
            sound: affordable ? "AudioEffectClickBuy1" : ""
            gain: qsTrId("EventDisplay.Buy")
            price: view.shelf.Price
            currency: view.currency
            affordable: view.shelf.Affordable
            onClicked: view.bought()
        }
    }
}
