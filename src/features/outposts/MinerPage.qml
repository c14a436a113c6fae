pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Grelwick

// The crew in their gallery: whom one chooses stands there, above the upgrades for sale.
MiningPage {
    id: page

    readonly property MinerMain shop: Game.MIMA
    readonly property ShopSection section: shop.Pages[shop.CurrentPage]

    stocks: shop.Stocks

    RowLayout {
        anchors.fill: parent
        spacing: Theme.gap

        ColumnLayout {
            spacing: Theme.gap

            RowLayout {
                Layout.fillHeight: false
                Layout.preferredHeight: Math.max(Theme.tap, page.height / 4.4)
                spacing: Theme.gap / 2

                Repeater {
                    model: 6

                    MinerCard {
                        required property int index

                        Layout.fillWidth: true
                        Layout.fillHeight: true
                        number: index
                        selected: page.shop.CurrentPage === index
                        onClicked: page.shop.OpenPage(index)

                        Pointer {
                            visible: parent.objectName === "miner1" && Game.OTPM.TourStep === OutpostMain.ShowMiner
                        }
                    }
                }
            }
            Rectangle {
                Layout.fillWidth: true
                Layout.fillHeight: true
                radius: Theme.corner
                color: Theme.ink

                Backdrop {
                    anchors.margins: Theme.line + 2
                    art: "mining/gallery"
                }
                Row {
                    id: crew

                    anchors.horizontalCenter: parent.horizontalCenter
                    anchors.bottom: shelf.top
                    height: Math.min(shelf.y - Theme.line, page.shop.CurrentPage ? 220 : parent.width / 5.5)
                    visible: height > Theme.heading

                    Repeater {
                        model: 5

                        Icon {
                            required property int index
                            readonly property bool locked: page.shop.Crew[index].locked

                            visible: page.shop.CurrentPage ? page.shop.CurrentPage === index + 1 : !locked
                            width: crew.height
                            opacity: locked ? 0.3 : 1
                            art: "mining/miner-" + (index + 1)
                        }
                    }
                    Grid {
                        anchors.verticalCenter: parent.verticalCenter
                        visible: page.shop.CurrentPage > 0
                        columns: crew.height > Theme.tap ? 1 : 2
                        columnSpacing: Theme.gap
                        verticalItemAlignment: Grid.AlignVCenter
                        leftPadding: Theme.gap

                        Words {
                            font.pixelSize: Theme.heading
                            strong: true
                            color: Theme.paper
                            text: page.section.Title
                        }
                        Bar {
                            readonly property minerSight miner: page.shop.Crew[Math.max(0, page.shop.CurrentPage - 1)]

                            visible: !page.section.Locked
                            value: miner.exp
                            text: Markup.Fill(qsTrId("TranslationOneTime.LevelNumber"), [miner.level])
                        }
                    }
                }
                Row {
                    id: shelf

                    anchors.horizontalCenter: parent.horizontalCenter
                    anchors.bottom: parent.bottom
                    anchors.bottomMargin: Theme.gap / 2

                    Repeater {
                        model: page.section.Tiles

                        ShopTileView {
                            required property ShopTile modelData

                            visible: modelData.InSight
                            width: (page.width - counter.width - 3 * Theme.gap) / 5
                            height: Theme.tap + 4 * Theme.gap
                            tile: modelData
                            explains: false
                            selected: page.shop.Selected === tile
                            onClicked: page.shop.Select(tile)
                        }
                    }
                }
            }
        }
        ShopCounter {
            id: counter

            Layout.fillHeight: true
            Layout.preferredWidth: 4 * Theme.tap
            shop: page.shop
        }
    }
}
