import Grelwick

// The question before the whole bag is scrapped.
QuestionBox {
    dangerous: true
    icon: "icon/scrap-all"
    text: qsTrId("Inventory2Main.TrashAllEquipment")
    onAccepted: Game.E2M.Bag.TrashAll()
}
