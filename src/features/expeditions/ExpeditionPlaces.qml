pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// A postcard from every place, in the order in which they open. They stay where they are while a team is prepared.
Item {
    id: page

    readonly property ExpeditionScreen journeys: Game.EXPM.Screen

    GridView {
        id: grid

        anchors.fill: parent
        visible: !page.journeys.Chosen
        clip: true
        cellWidth: Math.floor(width / 3)
        cellHeight: 286
        cacheBuffer: 0
        model: page.journeys.Places
        delegate: Postcard {
            id: card

            required property int index
            required property ExpeditionPlace modelData

            width: grid.cellWidth - Theme.gap
            height: grid.cellHeight - 16
            place: modelData

            Press {
                z: -1
                sound: "AudioEffectTurnPage1"
                onTapped: card.place.OpenPetSelection()
            }
            Pointer {
                visible: card.index === 0 && page.journeys.Guide === "place"
                inset: 72
            }
        }

        ScrollThumb {
            view: grid
        }
    }
    Loader {
        anchors.fill: parent
        source: page.journeys.Chosen ? "ExpeditionPreparation.qml" : ""
    }
}
