import QtQuick
import Grelwick

// A piece of paper with an ink line, lying a little above the table.
Plate {
    id: card

    property color edge: Theme.bark
    property int depth: 5

    radius: Theme.corner
    color: Theme.paper

    Plate {
        z: -1
        y: card.depth
        width: card.width
        height: card.height
        radius: card.radius
        color: card.edge
        border.width: card.border.width
    }
}
