import Grelwick

EventShelfView {
    shelf: Game.EVD.UpgradeShelf
    currency: "icon/golden-potato"
    stock: Game.EVD.CurrencyText
    onBought: Game.EVD.UpgradeShelf.ClickUpgradeBuyButton()
}
