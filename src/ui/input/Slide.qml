import QtQuick
import Grelwick

// A value from 0 to 1 to drag.
Item {
    id: slide

    property real value: 0
    signal moved(real value)

    implicitWidth: 320
    implicitHeight: Theme.tap

    Bar {
        anchors.verticalCenter: parent.verticalCenter
        width: parent.width
        height: 28
        value: knob.x / (slide.width - knob.width)
        shown: value
        fill: Theme.butter
    }
    Plate {
        id: knob

        anchors.verticalCenter: parent.verticalCenter
        x: slide.value * (slide.width - width)
        width: 52
        height: 52
        radius: 26
        color: Theme.paper
    }
    MouseArea {
        property real start

        function move(x) {
            slide.moved(Math.min(1, Math.max(0, (x - knob.width / 2) / (slide.width - knob.width))));
        }

        anchors.fill: parent
        onPressed: mouse => {
            start = mouse.x;
            preventStealing = false;
        }
        // Who goes up or down scrolls the page.
        onPositionChanged: mouse => {
            if (Math.abs(mouse.x - start) > Theme.gap)
                preventStealing = true;
            if (preventStealing)
                move(mouse.x);
        }
        onClicked: mouse => move(mouse.x)
    }
}
