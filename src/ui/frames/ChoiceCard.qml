import QtQuick
import Grelwick

// One of several cards to choose from, such as a shop's tile. The selected one lights up.
Card {
    property bool selected
    property color face: Theme.paper

    color: selected ? Theme.butter : face
    edge: selected ? Theme.carrot : Theme.bark
}
