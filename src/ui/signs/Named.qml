import QtQuick
import Grelwick

// Lies on the picture of a stock or a card and gives it its name. A tap goes through to what lies below.
Press {
    property string art: (parent as Picture)?.art ?? ""

    visible: name
    name: Stocks.nameOf(art)
    propagateComposedEvents: true
    onClicked: mouse => mouse.accepted = fired > 0
}
