pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// How rare a pet is.
Row {
    id: stars

    property alias count: repeater.model
    property real size: 20

    spacing: -size / 5

    Repeater {
        id: repeater

        Icon {
            width: stars.size
            art: "icon/star"
        }
    }
}
