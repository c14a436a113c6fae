import QtQuick
import Grelwick

// What something costs. It turns red while the stock is too small.
Row {
    id: tag

    property string price
    property string currency
    property bool affordable: true
    property real room: 200

    spacing: 6

    Picture {
        visible: tag.currency
        anchors.verticalCenter: parent.verticalCenter
        width: 32
        height: 32
        art: tag.currency
    }
    Words {
        anchors.verticalCenter: parent.verticalCenter
        width: Math.min(implicitWidth, tag.room - 38)
        wrapMode: Text.NoWrap
        strong: true
        color: tag.affordable ? Theme.ink : "#b3261a"
        text: tag.price
    }
}
