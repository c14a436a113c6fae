import Grelwick

ShopView {
    shop: Game.COFS
    awning: Theme.water
    keeper: "dairy/keeper"
}
