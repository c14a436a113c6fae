pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// The team's slots: who flies is in the sky, who walks on the grass.
Rectangle {
    id: paddock

    readonly property PetScreen pets: Game.PETM.Screen
    readonly property list<teamPlace> places: pets.Slots
    property teamPlace noPlace
    readonly property int below: pets.ExpeditionSide ? 3 : Array.from(places).filter(place => !place.air).length

    radius: Theme.corner
    color: pets.ExpeditionSide ? Theme.dusk : Theme.sky

    Picture {
        anchors.bottom: parent.bottom
        width: parent.width
        height: Math.min(parent.height, width * 2 / 3)
        art: paddock.pets.ExpeditionSide ? "paddock/trail" : "paddock/meadow"
    }
    Picture {
        visible: paddock.height > 280
        y: Theme.gap
        width: parent.width
        height: width / 3
        art: "paddock/clouds"
    }
    Plate {
        anchors.fill: parent
        radius: parent.radius
        color: "transparent"
    }
    Repeater {
        model: paddock.places.length

        PetTile {
            id: slot

            required property int index
            readonly property teamPlace place: paddock.places[index] ?? paddock.noPlace
            readonly property bool low: index < paddock.below
            readonly property int inRow: low ? paddock.below : paddock.places.length - paddock.below
            readonly property real spare: (paddock.height - 2 * height) / 3

            objectName: "slot" + place.slot
            x: (paddock.width + (2 * (low ? index : index - paddock.below) - inRow) * (width + 2)) / 2 + 1
            y: low ? paddock.height - height - Math.min(spare, Theme.margin) : Math.min(spare * 1.2, 76)
            pet: place.pet
            selected: place.fits || place.slot === paddock.pets.SelectedSlot
            onClicked: paddock.pets.SelectSlot(place.slot)
            onPetChanged: if (pet)
                arrival.jump()

            Icon {
                anchors.centerIn: parent
                visible: !slot.pet
                width: 44
                opacity: slot.place.fits ? 1 : 0.35
                art: paddock.pets.ExpeditionSide ? "icon/plus" : slot.low ? "icon/pet" : "icon/wing"
            }
            Pointer {
                visible: slot.index === 0 && paddock.pets.Hint === 2
            }
            Pop {
                id: arrival

                target: slot
            }
        }
    }
}
