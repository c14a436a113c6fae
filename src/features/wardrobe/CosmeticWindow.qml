pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Grelwick

// The fitting room, and beside it the closet with the outfits or the carts.
WindowFrame {
    id: frame

    function refill() {
        closet.model = Game.COM.Listed();
    }

    title: qsTrId("OpenCloseFeature.Cosmetic")
    icon: "icon/cosmetic"
    tabs: [
        Tab {
            text: qsTrId("ReincarnationMain.Ruzoza")
            icon: "farmer/portrait-0"
            selected: !Game.COM.CartList
            onClicked: {
                Game.COM.ClickEquipmentCosmetic();
                frame.refill();
            }
        },
        Tab {
            text: qsTrId("CosmeticMain.Cart")
            icon: "cart/0"
            selected: Game.COM.CartList
            onClicked: {
                Game.COM.ClickCartCosmetic();
                frame.refill();
            }
        }
    ]
    Component.onCompleted: refill()

    RowLayout {
        anchors.fill: parent
        spacing: Theme.gap

        ColumnLayout {
            Layout.preferredWidth: 380
            Layout.fillWidth: false
            spacing: Theme.gap

            FittingRoom {
                id: room

                Layout.fillWidth: true
                Layout.fillHeight: true
            }
            PushButton {
                objectName: "equip"
                Layout.fillWidth: true
                enabled: !Game.COM.Current.Equipped
                text: enabled ? qsTrId("CosmeticMain.Equip") : qsTrId("CosmeticMain.Equipped")
                sound: "AudioEffectClickEquip"
                onClicked: {
                    Game.COM.ClickEquipCosmetic();
                    room.flourish();
                }
            }
        }
        Shelves {
            id: closet

            Layout.fillWidth: true
            Layout.fillHeight: true
            leastCellWidth: 156
            cellHeight: 216
            wall: Theme.plum
            delegate: Place {}
        }
    }

    component Place: ShelfPlace {
        id: place

        required property WardrobeEntry modelData

        width: closet.cellWidth
        height: closet.cellHeight
        label: modelData.Name
        selected: modelData.Selected
        enabled: !modelData.Locked
        onClicked: modelData.ClickCosmetic()

        Icon {
            anchors.horizontalCenter: parent.horizontalCenter
            y: parent.height - height * 0.92
            width: 168
            opacity: place.enabled ? 1 : 0.3
            art: place.modelData.Picture
        }
        Icon {
            visible: place.modelData.Equipped || !place.enabled
            x: Theme.gap
            y: Theme.gap
            width: 40
            art: place.enabled ? "icon/check" : "icon/lock"
        }
        OutlinedWords {
            anchors.fill: parent
            anchors.margins: Theme.gap / 2
            anchors.topMargin: 56
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: Theme.small
            minimumPixelSize: 14
            text: place.modelData.LockText
        }
    }
}
