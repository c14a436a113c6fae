import Grelwick

// The outfitter's tent.
ShopView {
    shop: Game.EXPS
    awning: Theme.moss
    wall: Theme.bark
    backdrop: "journey/tent"
    keeper: "journey/outfitter"
}
