pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// A postcard from every place, in the order in which they open.
GridView {
    id: grid

    readonly property ExpeditionScreen journeys: Game.EXPM.Screen

    clip: true
    cellWidth: Math.floor(width / 3)
    cellHeight: 286
    cacheBuffer: 0
    model: journeys.Places
    delegate: Postcard {
        id: card

        required property int index
        required property ExpeditionPlace modelData

        width: grid.cellWidth - Theme.gap
        height: grid.cellHeight - 16
        place: modelData

        Press {
            anchors.fill: parent
            onTapped: {
                Game.ADM.PlaySound("AudioEffectTurnPage1");
                card.place.OpenPetSelection();
            }
        }
        Item {
            y: 90
            width: parent.width

            Pointer {
                visible: card.index === 0 && grid.journeys.Guide === "place"
            }
        }
    }

    ScrollThumb {
        view: grid
    }
}
