pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// All pets, below the choice of their order. Only tiles in sight exist.
GridView {
    id: grid

    readonly property PetScreen pets: Game.PETM.Screen
    readonly property var order: pets.Sorting.Order
    readonly property real room: width - Theme.gap

    objectName: "collection"
    clip: true
    cellWidth: Math.floor(room / Math.max(1, Math.floor(room / 108)))
    cellHeight: cellWidth + 42
    topMargin: Theme.tap + 6
    cacheBuffer: 0
    reuseItems: true
    currentIndex: -1
    model: order.length
    onCountChanged: contentY = originY - topMargin

    // It scrolls away with the tiles.
    Row {
        parent: grid.contentItem
        y: grid.originY - grid.topMargin
        spacing: Theme.gap / 2

        DropDown {
            objectName: "sort"
            width: (grid.room - 12) * 0.45
            options: grid.pets.Sorting.Sorts
            selected: grid.pets.Sorting.Sort
            onChosen: index => grid.pets.Sorting.SetSecondSort(index)
        }
        DropDown {
            objectName: "filter"
            width: (grid.room - 12) * 0.55
            options: grid.pets.Sorting.Filters
            selected: grid.pets.Sorting.Filter
            onChosen: index => grid.pets.Sorting.SortBy(index)
        }
    }
    delegate: PetTile {
        id: tile

        required property int index

        objectName: "pet" + pet
        width: grid.cellWidth - 6
        height: grid.cellHeight - 6
        pet: grid.order[index] ?? 0
        ranked: grid.pets.ExpeditionSide
        selected: pet === grid.pets.Selected
        navigates: true
        onClicked: grid.pets.SelectPet(pet)

        Repeater {
            model: tile.pet === 1 && grid.pets.Hint === 1 ? 1 : 0

            Pointer {
                inset: 24
            }
        }
    }

    ScrollThumb {
        view: grid
    }
}
