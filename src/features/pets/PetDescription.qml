import QtQuick
import Grelwick

// Tells of the chosen pet or team, and offers what can be done with it.
Panel {
    id: panel

    readonly property PetScreen pets: Game.PETM.Screen
    readonly property int pet: pets.Described
    readonly property PetEntry entry: pets.Pets[pet]

    onPetChanged: {
        page.contentY = 0;
        token.close();
        promotion.close();
    }

    Scroll {
        id: page

        anchors.fill: parent
        anchors.margins: Theme.gap
        anchors.rightMargin: 4
        anchors.bottomMargin: buttons.width > 0 ? Theme.tap + Theme.gap : Theme.gap
        contentHeight: column.height

        Column {
            id: column

            width: page.width - Theme.gap
            spacing: Theme.gap / 2

            EventBanner {
                visible: Game.PETM.Capture.EventActive && !panel.pet && !name.visible
                width: parent.width
            }
            Item {
                visible: !name.visible
                width: parent.width
                height: panel.pet ? figure.height : 44

                PetFigure {
                    id: figure

                    visible: pet
                    width: panel.height > 420 ? 132 : 96
                    pet: panel.pet
                }
                Column {
                    anchors.verticalCenter: parent.verticalCenter
                    x: panel.pet ? figure.width + 6 : 0
                    width: parent.width - x

                    Words {
                        width: parent.width
                        height: Math.min(implicitHeight, 66)
                        font.pixelSize: 28
                        lineHeight: 0.85
                        strong: true
                        text: panel.pets.Title
                    }
                    PetStars {
                        size: 28
                        count: panel.entry.Rarity
                    }
                }
            }
            InputField {
                id: name

                objectName: "loadoutName"
                visible: panel.pets.CanRename
                width: parent.width
                value: panel.pets.Title
                onEntered: text => panel.pets.ChangeLoadoutName(text)
            }
            Bar {
                visible: panel.entry.Available
                width: parent.width
                height: 28
                value: panel.entry.LevelShare
                text: panel.entry.LevelLine
            }
            Bar {
                visible: panel.entry.Available
                width: parent.width
                height: 28
                fill: Theme.water
                value: panel.entry.RankShare
                text: panel.entry.RankLine
            }
            PetLines {
                width: parent.width
                lines: panel.pets.Lines
            }
            Words {
                width: parent.width
                font.pixelSize: Theme.small
                fontSizeMode: Text.FixedSize
                tagged: panel.pets.Notes
            }
        }
    }
    Row {
        id: buttons

        readonly property real room: panel.width - 12

        x: 6
        y: parent.height - height - 6
        spacing: Theme.gap / 2

        PushButton {
            objectName: "unequip"
            visible: panel.pets.CanUnequip
            width: buttons.room
            face: Theme.butter
            text: qsTrId("PetMain.Unequip")
            onClicked: panel.pets.UnequipSlotSelectedPet()
        }
        PriceButton {
            objectName: "token"
            visible: panel.pets.Purchases.TokenOffered
            width: promote.visible ? 0.42 * buttons.room : buttons.room
            repeats: false
            gain: panel.entry.Owned ? qsTrId("PetMain.Promote") : qsTrId("PetMain.Unlock")
            price: "1"
            currency: "icon/pet-token"
            affordable: panel.pets.Purchases.TokenAffordable
            onClicked: token.open()
        }
        PriceButton {
            id: promote

            objectName: "promote"
            visible: panel.pets.Purchases.PromotionOffered
            width: 0.58 * buttons.room - 6
            repeats: false
            gain: qsTrId("PetMain.Promote")
            price: panel.pets.Purchases.PromotionPrice
            currency: panel.pets.Purchases.PromotionCurrency
            affordable: panel.pets.Purchases.PromotionAffordable
            onClicked: promotion.open()
        }
    }
    QuestionBox {
        id: token

        // Caught meanwhile, it would be promoted.
        readonly property bool owned: panel.entry.Owned

        onOwnedChanged: close()
        icon: "icon/pet-token"
        title: panel.pets.Purchases.Tokens
        text: visible ? panel.pets.Purchases.TokenQuestion : ""
        acceptable: panel.pets.Purchases.TokenOffered && panel.pets.Purchases.TokenAffordable
        refusal: visible && !panel.pets.Purchases.TokenAffordable ? qsTrId("Controls.NotEnough") : ""
        onAccepted: panel.pets.Purchases.ClickPetTokenBuyYes()
    }
    QuestionBox {
        id: promotion

        icon: panel.entry.Picture
        title: panel.entry.Name
        text: visible ? panel.pets.Purchases.PromotionQuestion : ""
        acceptable: panel.pets.Purchases.PromotionOffered && panel.pets.Purchases.PromotionAffordable
        refusal: visible && !panel.pets.Purchases.PromotionAffordable ? qsTrId("Controls.NotEnough") : ""
        onAccepted: panel.pets.Purchases.ConfirmPromotionBuy()
    }
}
