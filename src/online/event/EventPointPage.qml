import Grelwick

EventShelfView {
    shelf: Game.EVD.PointShelf
    columns: 7
    counterWidth: 330
}
