import QtQuick
import Grelwick

// A glass bulb on a brass foot, which fills with starlight.
Item {
    id: generator

    property real charge

    Picture {
        anchors.fill: parent
        art: "transcendence/glass"
    }
    // The bulb reaches from 6 % to 70 % of the picture's height.
    Item {
        y: (0.7 - 0.64 * generator.charge) * generator.height
        width: generator.width
        height: generator.height - y
        clip: true

        Picture {
            y: -parent.y
            width: generator.width
            height: generator.height
            art: "transcendence/light"
        }
    }
    Picture {
        anchors.fill: parent
        art: "transcendence/generator"
    }
}
