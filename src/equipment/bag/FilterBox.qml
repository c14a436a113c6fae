import QtQuick
import Grelwick

// The two values below which an item is drawn pale.
MessageBox {
    icon: "icon/filter"
    text: qsTrId("Inventory2Main.FilterHint")

    Filter {
        name: qsTrId("Inventory2Main.RatingFilter")
        value: Game.E2M.Bag.RatingFilter
        onEntered: text => Game.E2M.Bag.TotalRatingFilteringUpdate(text)
    }
    Filter {
        name: qsTrId("Inventory2Main.BonusesFilter")
        value: Game.E2M.Bag.BonusesFilter
        onEntered: text => Game.E2M.Bag.TotalBonusesFilteringUpdate(text)
    }

    component Filter: Row {
        id: filter

        property alias name: name.text
        property alias value: field.value
        signal entered(string text)

        spacing: Theme.gap

        Words {
            id: name

            width: 300
            height: field.height
        }
        InputField {
            id: field

            objectName: "filter"
            onEntered: text => filter.entered(text)
        }
    }
}
