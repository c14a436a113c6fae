pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Grelwick

// What the farmer wears and carries. Items are dragged between the slots, onto the anvil and into the bin.
WindowFrame {
    id: frame

    readonly property Bag bag: Game.E2M.Bag
    readonly property EnhancingItemController anvil: Game.E2M.Anvil
    property bool showsMaterial: false

    title: qsTrId("OpenCloseFeature.BattleStatsMenu")
    icon: "icon/inventory"

    tabs: [
        LayoutRepeater {
            model: frame.bag.Pages

            Tab {
                id: tab

                required property int index

                objectName: "page" + index
                text: index + 1
                selected: !frame.showsMaterial && frame.bag.Page === index
                onClicked: {
                    frame.showsMaterial = false;
                    frame.bag.OpenPage(index);
                }

                DropArea {
                    anchors.fill: parent
                    onEntered: frame.bag.OpenPage(tab.index)
                }
            }
        },
        Tab {
            icon: "treasure/material-10"
            name: Stocks.nameOf("icon/material")
            selected: frame.showsMaterial
            locked: !frame.anvil.Unlocked
            onClicked: frame.showsMaterial = frame.anvil.CheckUnlock()
        }
    ]
    tools: [
        Tool {
            icon: "icon/filter"
            name: qsTrId("Inventory2Main.Filter")
            onClicked: box.open("FilterBox.qml")
        },
        Tool {
            icon: "icon/item-rating"
            name: qsTrId("SoulMain.EquipmentRatingBandTitle")
            face: frame.bag.BandOn ? Theme.butter : Theme.sand
            refusal: frame.bag.BandOwned ? "" : qsTrId("Inventory2Main.BandLock")
            onClicked: frame.bag.TurnEquipmentBandOnOff()
        },
        Tool {
            icon: "icon/sort"
            name: qsTrId("SoulMain.EquipmentSortingTitle")
            refusal: frame.bag.SortingOwned ? "" : qsTrId("Inventory2Main.SortingLock")
            onClicked: frame.bag.SortInventory()
        },
        Tool {
            icon: "icon/scrap-all"
            name: qsTrId("Inventory2Main.ScrapAll")
            onClicked: {
                if (!frame.bag.AsksBeforeTrashAll)
                    return frame.bag.TrashAll();
                frame.bag.ReachForTrashAll();
                box.open("ScrapAllBox.qml");
            }

            Pointer {
                visible: frame.bag.TrashAllHint
            }
        }
    ]

    RowLayout {
        visible: !frame.showsMaterial
        anchors.fill: parent
        spacing: Theme.gap

        ColumnLayout {
            Layout.preferredWidth: 300
            Layout.fillWidth: false
            spacing: Theme.gap / 2

            WornGear {
                Layout.fillWidth: true
                Layout.fillHeight: true
                ghost: dragged
            }
            Bar {
                Layout.fillWidth: true
                Layout.preferredHeight: 30
                fill: value < 1 ? Theme.leaf : Theme.tomato
                value: frame.bag.Fullness
                text: frame.bag.Counter
            }
            RowLayout {
                Layout.fillHeight: false

                Target {
                    objectName: "anvil"
                    picture: frame.anvil.Busy ? frame.anvil.Picture : "icon/material"
                    pictureFrame: frame.anvil.Frame
                    label: frame.anvil.Level || qsTrId("Inventory2Main.Enhance")
                    locked: !frame.anvil.Unlocked
                    navigates: true
                    onClicked: frame.anvil.Click()
                    onDropped: frame.anvil.Drop()

                    Badge {
                        count: frame.anvil.Untried ? 1 : 0
                    }
                }
                Target {
                    objectName: "bin"
                    picture: "icon/scrap"
                    label: qsTrId("Inventory2Main.Scrap")
                    refusal: frame.bag.ScrapRefusal
                    onClicked: frame.bag.TrashSelectedItem()
                    onDropped: frame.bag.DropToTrash()
                }
            }
        }
        MouseArea {
            Layout.fillHeight: true
            implicitWidth: grid.columns * grid.side
            onWheel: wheel => frame.bag.OpenPage(frame.bag.Page - Math.sign(wheel.angleDelta.y))

            Grid {
                id: grid

                readonly property real side: Math.min(Theme.tap, Math.floor(parent.height * columns / 30))

                anchors.verticalCenter: parent.verticalCenter
                columns: parent.height > 440 ? 5 : 6

                Repeater {
                    model: frame.bag.Slots

                    ItemSlot {
                        required property int index
                        required property InventoryItemController modelData

                        objectName: "slot" + index
                        width: grid.side
                        height: grid.side
                        slot: modelData
                        ghost: dragged
                    }
                }
            }
        }
        ItemSheet {
            Layout.fillWidth: true
            Layout.fillHeight: true
        }
    }
    Loader {
        anchors.fill: parent
        source: frame.showsMaterial ? "MaterialShelf.qml" : ""
    }
    DraggedItem {
        id: dragged

        width: grid.side * 1.2
        height: width
    }
    // The boxes are made when they are first needed, so that the window opens at once.
    Loader {
        id: box

        function open(file: string) {
            source = file;
            (item as Modal).open();
        }
    }

    // One that the soul shop sells tells so until it is owned.
    component Tool: PushButton {
        id: tool

        width: Theme.tap
        face: Theme.sand

        Icon {
            anchors.right: parent.right
            width: 32
            art: tool.refusal ? "icon/lock" : ""
        }
    }
    // Takes the item that is dropped on it; as a button, the selected one.
    component Target: PushButton {
        id: target

        property string picture
        property string pictureFrame
        property string label
        property bool locked: false
        signal dropped

        Layout.fillWidth: true
        face: refusal || locked ? Theme.sand : area.containsDrag ? Theme.carrot : frame.bag.Dragging || frame.bag.HasSelection ? Theme.butter : Theme.sand

        ItemView {
            x: (parent.width - width) / 2
            y: 3
            width: 50
            height: 50
            opacity: target.locked ? 0.4 : 1
            frame: target.pictureFrame
            picture: target.picture
        }
        OneLine {
            x: 8
            y: 52
            width: parent.width - 16
            height: 26
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: Theme.small
            minimumPixelSize: 13
            strong: true
            text: target.label
        }
        Icon {
            anchors.right: parent.right
            width: 32
            art: target.locked ? "icon/lock" : ""
        }
        DropArea {
            id: area

            anchors.fill: parent
            onDropped: target.refusal ? Game.NTM.ShowNotice(target.refusal) : target.dropped()
        }
    }
}
