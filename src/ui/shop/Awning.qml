pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// The striped roof of a stall, with its sign.
Item {
    id: awning

    property color stripe: Theme.tomato
    property string text
    readonly property int stripes: 2 * Math.round(width / 110) + 1

    width: parent.width
    height: 40

    Repeater {
        model: awning.stripes

        Plate {
            required property int index

            x: index * (width - border.width)
            width: (awning.width - border.width) / awning.stripes + border.width
            height: awning.height
            radius: Theme.corner
            color: index % 2 ? Theme.paper : awning.stripe
            border.width: Theme.thinLine
        }
    }
    Plate {
        x: -2
        y: -2
        width: parent.width + 4
        height: Theme.corner
        radius: height / 2
        color: Theme.bark
    }
    Card {
        visible: awning.text
        anchors.horizontalCenter: parent.horizontalCenter
        y: -Theme.gap / 2
        width: Math.min(sign.implicitWidth + 2 * Theme.margin, awning.width)
        height: awning.height + 2
        radius: Theme.gap
        depth: 4
        color: Theme.cream

        OneLine {
            id: sign

            anchors.fill: parent
            horizontalAlignment: Text.AlignHCenter
            strong: true
            text: awning.text
        }
    }
}
