import QtQuick
import Grelwick

// The team on the left, the collection in the middle, and on the right what is chosen.
WindowFrame {
    id: frame

    readonly property PetScreen pets: Game.PETM.Screen

    title: pets.ExpeditionSide ? qsTrId("PetMain.ExpeditionPreparation") : qsTrId("PetMain.PetCollections")
    icon: "icon/pet"
    tabs: [
        Tab {
            objectName: "farmerSide"
            text: qsTrId("PetMain.Team")
            selected: !frame.pets.ExpeditionSide && !frame.pets.CombosOpen
            onClicked: frame.pets.ClickSwitchRuzoza()
        },
        Tab {
            objectName: "expeditionSide"
            visible: frame.pets.SidesOffered
            text: qsTrId("ExpeditionMain.Expedition")
            selected: frame.pets.ExpeditionSide
            onClicked: frame.pets.ClickSwitchDungeon()
        },
        Tab {
            objectName: "combos"
            text: qsTrId("PetMain.Combo")
            selected: frame.pets.CombosOpen
            onClicked: frame.pets.OpenPetComboWindow()
        }
    ]
    tools: Card {
        y: 4
        width: stocks.width + 2 * Theme.gap
        height: 72
        depth: 0

        Column {
            id: stocks

            anchors.centerIn: parent
            spacing: -3

            Price {
                currency: "icon/pet-token"
                price: frame.pets.Purchases.Tokens
            }
            Price {
                room: 230
                currency: frame.pets.ExpeditionSide ? "icon/space-candy" : "icon/potato-skin"
                price: frame.pets.Purchases.Stock
            }
        }
    }

    Item {
        id: team

        width: 3 * Theme.tap + 20
        height: parent.height

        DropDown {
            objectName: "loadouts"
            width: parent.width
            options: frame.pets.Loadouts
            selected: frame.pets.Loadout
            onChosen: index => frame.pets.SelectLoadout(index)

            Pointer {
                visible: frame.pets.ExpeditionSide && Game.EXPM.Screen.GuideAmongPets
            }
        }
        PetPaddock {
            anchors.fill: parent
            anchors.topMargin: Theme.tap + 6
            anchors.bottomMargin: actions.visible ? Theme.tap + 6 : 0
        }
        Row {
            id: actions

            anchors.bottom: parent.bottom
            visible: frame.pets.Loadout
            spacing: Theme.gap / 2

            PushButton {
                objectName: "save"
                width: equip.visible ? equip.width : team.width
                face: frame.pets.Unsaved ? Theme.leaf : Theme.sand
                text: qsTrId("PetMain.Save")
                onClicked: frame.pets.SaveLoadout()
            }
            PushButton {
                id: equip

                objectName: "equip"
                visible: !frame.pets.ExpeditionSide
                width: (team.width - 6) / 2
                face: frame.pets.Unsaved ? Theme.sand : Theme.leaf
                sound: "AudioEffectClickEquip"
                refusal: frame.pets.EquipRefusal
                text: qsTrId("PetMain.Equip")
                onClicked: frame.pets.EquipLoadout()
            }
        }
    }
    Loader {
        anchors.left: team.right
        anchors.leftMargin: Theme.gap
        anchors.right: description.left
        anchors.rightMargin: Theme.gap / 2
        height: parent.height
        source: frame.pets.CombosOpen ? "PetCombos.qml" : "PetCollection.qml"
    }
    PetDescription {
        id: description

        anchors.right: parent.right
        width: Math.round(parent.width * 0.305)
        height: parent.height
    }
}
