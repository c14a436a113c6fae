import QtQuick
import Grelwick

EventShelfView {
    id: stall

    readonly property GoldenSoulShop shop: Game.EVD.ShopShelf

    shelf: shop
    currency: "icon/golden-soul"
    stock: Game.EVD.GoldenSoulText
    stripe: Theme.plum
    hasExtras: shop.BuffSelected
    refusal: shop.BuffSelected && !shop.BuffInput ? shop.BuffRange : ""
    onBought: shop.ClickBuyBuff()
    extras: [
        InputField {
            objectName: "amount"
            width: 240
            visible: stall.shop.BuffSelected && stall.shop.ForSale
            value: stall.shop.BuffInput
            placeholder: stall.shop.BuffRange
            maximumLength: 12
            inputMethodHints: Qt.ImhDigitsOnly
            onTyped: text => stall.shop.GoldenSoulInputUpdate(text)
        },
        Switch {
            width: 308
            visible: stall.shop.BuffSelected
            text: qsTrId("EventDisplay.Anonymous")
            on: stall.shop.Anonymous
            onClicked: stall.shop.clickAnonymous()
        }
    ]
    besideBuy: [
        PushButton {
            width: 240
            visible: stall.shop.BuffSelected
            face: Theme.butter
            text: qsTrId("EventDisplay.Buyers")
            onClicked: stall.shop.RequestBuffDisplay(stall.shop.Selected)
        },
        PushButton {
            objectName: "use"
            width: 240
            visible: stall.shop.PotionSelected
            face: Theme.butter
            sound: "AudioEffectDrinkPotion"
            text: qsTrId("EventDisplay.Use")
            refusal: stall.shop.PotionHeld ? "" : qsTrId("Controls.NotEnough")
            onClicked: stall.shop.ClickUsePotion()
        }
    ]
}
