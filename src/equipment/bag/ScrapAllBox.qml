import Grelwick

// The question before the whole bag is scrapped.
QuestionBox {
    shown: Game.E2M.Bag.AskingToTrashAll
    dangerous: true
    icon: "icon/scrap-all"
    text: qsTrId("Inventory2Main.TrashAllEquipment")
    onAccepted: Game.E2M.Bag.TrashAll()
    onRejected: Game.E2M.Bag.CloseConfirmationBox()
}
