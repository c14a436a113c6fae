import QtQuick
import Grelwick

// An item in the frame of its rarity.
Item {
    id: view

    property string frame
    property string picture

    Picture {
        anchors.fill: parent
        art: view.frame
    }
    Picture {
        anchors.fill: parent
        anchors.margins: view.width / 10
        art: view.picture
    }
}
