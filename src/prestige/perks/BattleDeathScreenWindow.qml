import Grelwick

// The skull shop.
CardShopFrame {
    title: qsTrId("BattleDeathUI.ScreenTitleText")
    icon: "icon/death-perks"
    shop: Game.BDU
}
