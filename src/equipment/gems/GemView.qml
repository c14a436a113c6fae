import QtQuick
import Grelwick

// A gem with the sign of what it raises.
Item {
    id: view

    property Artifact gem

    Picture {
        anchors.fill: parent
        art: view.gem?.Picture ?? ""
    }
    Icon {
        x: parent.width - width + 6
        y: parent.height - height + 2
        width: parent.width * 0.52
        art: view.gem?.Icon ?? ""
    }
}
