import QtQuick
import QtQuick.Layouts
import Grelwick

// The farming shop.
ShopView {
    id: stall

    readonly property bool uniques: shop.CurrentPage === FarmingShop.UniquePage && !page.Locked

    shop: Game.FAMS
    awning: Theme.leaf
    backdrop: "farm/barn"
    keeper: "farm/scarecrow"

    Switch {
        objectName: "hideMaxed"
        Layout.fillWidth: true
        visible: stall.uniques
        text: qsTrId("FarmingShop.HideBought")
        on: Game.FAMS.HidesMaxed
        onClicked: Game.FAMS.ClickShowHideMaxed()
    }
    PushButton {
        objectName: "buyAll"
        visible: stall.uniques && Game.FAMS.OffersBuyAll
        text: qsTrId("FarmingShop.BuyAll")
        onClicked: Game.FAMS.AutoBuyAll()
    }
}
