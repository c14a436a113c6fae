pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// The farmer between the six pieces that he wears.
Rectangle {
    id: doll

    required property DraggedItem ghost
    readonly property real side: Math.min(Theme.tap - 8, height / 3 - 2)

    radius: Theme.corner
    color: Theme.sand

    Rectangle {
        anchors.horizontalCenter: parent.horizontalCenter
        y: farmer.y + farmer.height * 0.86
        width: farmer.width * 0.5
        height: farmer.height * 0.1
        radius: height / 2
        color: Theme.bark
        opacity: 0.3
    }
    Icon {
        id: farmer

        anchors.centerIn: parent
        width: Math.min(parent.height, 1.6 * (parent.width - 2 * doll.side))
        art: Game.BSUI.Farmer
    }
    // To the wardrobe.
    Press {
        objectName: "wardrobe"
        anchors.fill: undefined
        anchors.horizontalCenter: parent.horizontalCenter
        width: parent.width - 2 * doll.side
        height: parent.height
        name: qsTrId("OpenCloseFeature.Cosmetic")
        sound: "AudioEffectClickMenu1"
        onTapped: Game.OCF.Visit("Cosmetic")

        Icon {
            x: parent.width - width - Theme.gap / 2
            y: Theme.gap / 2
            width: Theme.big
            art: "icon/cosmetic"
        }
    }
    Repeater {
        model: Game.E2M.Bag.Worn

        ItemSlot {
            required property int index
            required property InventoryItemController modelData
            // Hat, armor and shoes on the left; weapon, shield and gloves on the right.
            readonly property int spot: [3, 0, 4, 5, 1, 2][index]

            objectName: "worn" + index
            x: spot < 3 ? 3 : doll.width - width - 3
            y: doll.height / 3 * (spot % 3 + 0.5) - height / 2
            width: doll.side
            height: doll.side
            slot: modelData
            ghost: doll.ghost
        }
    }
}
