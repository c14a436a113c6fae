import QtQuick
import Grelwick

// What something costs. It turns red while the stock is too small, and shakes its head when one tries all the same.
Row {
    id: tag

    property string price
    property string currency
    property bool affordable: true
    property real room: 200

    function refuse() {
        shake.restart();
    }

    spacing: 4
    transform: Translate {
        id: offset
    }

    SequentialAnimation {
        id: shake

        loops: 2

        NumberAnimation {
            target: offset
            property: "x"
            to: 7
            duration: 45
        }
        NumberAnimation {
            target: offset
            property: "x"
            to: -7
            duration: 90
        }
        NumberAnimation {
            target: offset
            property: "x"
            to: 0
            duration: 45
        }
    }

    Icon {
        visible: tag.currency
        anchors.verticalCenter: parent.verticalCenter
        width: 30
        art: tag.currency
    }
    OneLine {
        anchors.verticalCenter: parent.verticalCenter
        width: Math.min(implicitWidth, tag.room - 34)
        minimumPixelSize: 14
        strong: true
        color: tag.affordable ? Theme.ink : Theme.warning
        text: tag.price
    }
}
