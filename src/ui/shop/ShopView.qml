pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Grelwick

// A market stall: its pages on the left, the goods under the awning, and the counter where one reads and buys.
RowLayout {
    id: view

    required property Shop shop
    // Its face: the awning's stripes, the wall or a picture behind the goods, and who stands at the counter.
    property color awning: Theme.tomato
    property color wall: Theme.soil
    property string backdrop
    // Tiles in a row; by default as many as fit.
    property int columns
    property alias keeper: counter.keeper
    property alias levelName: counter.levelName
    property alias question: counter.question
    // The shop's own buttons and lines, below the goods.
    default property alias extras: extras.data

    readonly property ShopSection page: shop.Pages[shop.CurrentPage]

    spacing: Theme.gap
    Component.onDestruction: shop?.Unselect()
    onPageChanged: shelves.contentY = 0

    Column {
        Layout.alignment: Qt.AlignTop
        visible: view.shop.Pages.length > 1
        spacing: 4

        Repeater {
            model: view.shop.Pages

            PushButton {
                id: tab

                required property int index
                required property ShopSection modelData
                readonly property bool selected: view.page === modelData

                objectName: "page" + index
                width: Theme.tap
                face: selected ? Theme.butter : Theme.sand
                sound: "AudioEffectTurnPage1"
                icon: modelData.Locked ? "icon/lock" : modelData.Icon
                text: icon ? "" : index + 1
                name: modelData.Title
                onClicked: view.shop.OpenPage(index)

                // Texts speak of "page 3".
                OutlinedWords {
                    x: Theme.gap - 2
                    y: Theme.line
                    visible: tab.icon
                    font.pixelSize: Theme.small
                    color: Theme.ink
                    text: tab.index + 1
                }
                Badge {
                    count: tab.modelData.News
                }
            }
        }
    }
    ColumnLayout {
        spacing: Theme.gap / 2

        Plate {
            Layout.fillWidth: true
            Layout.fillHeight: true
            radius: Theme.corner
            color: view.wall

            Backdrop {
                anchors.margins: Theme.line + 2
                art: view.backdrop
            }
            Scroll {
                id: shelves

                objectName: "shelves"
                anchors.fill: parent
                anchors.margins: Theme.line
                anchors.topMargin: Theme.gap
                contentHeight: groups.height

                Column {
                    id: groups

                    x: Theme.gap
                    width: parent.width - 2 * x
                    topPadding: roof.height - Theme.gap / 2
                    bottomPadding: Theme.gap / 2

                    Repeater {
                        model: view.page.Groups

                        Shelf {
                            width: groups.width
                        }
                    }
                }
            }
            LockCover {
                visible: view.page.Locked
                requirement: view.page.Requirement
            }
            Awning {
                id: roof

                stripe: view.awning
                text: view.page.Title
            }
        }
        RowLayout {
            id: extras

            Layout.fillHeight: false
            Layout.maximumHeight: visibleChildren.length > 0 ? Infinity : 0
            visible: children.length > 0
            spacing: Theme.gap
        }
    }
    ShopCounter {
        id: counter

        Layout.fillHeight: true
        Layout.preferredWidth: 4 * Theme.tap + Theme.margin
        shop: view.shop
    }

    // A group's tiles. Only those in sight are made: a page may have hundreds.
    component Shelf: Flow {
        id: shelf

        required property ShopSection modelData
        readonly property int columns: view.columns || Math.max(1, Math.floor(width / (Theme.tap + 2 * Theme.gap)))

        OutlinedWords {
            visible: text
            width: shelf.width
            height: Theme.heading + 4
            leftPadding: Theme.gap / 2
            color: Theme.paper
            text: shelf.modelData.Title + (shelf.modelData.Title && shelf.modelData.Locked ? " · " : "") + shelf.modelData.Requirement
        }
        Repeater {
            model: shelf.modelData.Tiles

            Item {
                id: place

                required property int index
                required property ShopTile modelData
                readonly property bool explains: !shelf?.modelData.Locked && !view?.page.Locked
                // Until the shelf is laid out, all its tiles lie in its corner. This is one binding, so that a tile
                // never counts as placed before its new place counts too.
                readonly property bool inView: {
                    const below = shelf.y + y - shelves.contentY;
                    return (x > 0 || y > 0 || Positioner.isFirstItem) && below > -height && below < shelves.height;
                }

                objectName: "tile" + index
                visible: modelData.InSight
                width: Math.floor(shelf.width / shelf.columns)
                height: Theme.tap + 4 * Theme.gap

                Repeater {
                    model: place.visible && place.inView ? 1 : 0

                    ShopTileView {
                        width: place.width
                        height: place.height
                        tile: place.modelData
                        explains: place.explains
                        selected: view?.shop.Selected === tile
                        onClicked: view.shop.Select(tile)
                    }
                }
            }
        }
    }
}
