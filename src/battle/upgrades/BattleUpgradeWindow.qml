import Grelwick

// The potato shop.
CardShopFrame {
    title: qsTrId("BattleUpgradeUI.UpgradeTitleText")
    icon: "icon/upgrades"
    shop: Game.BUM
}
