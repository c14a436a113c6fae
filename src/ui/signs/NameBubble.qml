import QtQuick
import Grelwick

// Says the name of the `Press` on which the pointer rests, or which a finger holds. One serves the whole screen.
Rectangle {
    id: bubble

    readonly property Press asked: Theme.asked as Press
    // Where it lies, once its name is due.
    property rect place

    function show() {
        place = asked.mapToItem(parent, 0, 0, asked.width, asked.height);
    }

    objectName: "name"
    visible: place.width > 0
    x: Math.max(Theme.line, Math.min(place.x + (place.width - width) / 2, parent.width - width - Theme.line))
    y: place.y > height + Theme.gap ? place.y - height - Theme.gap / 2 : place.y + place.height + Theme.gap / 2
    z: 200
    width: words.contentWidth + Theme.heading
    height: words.height + 2 * words.y
    radius: Theme.gap
    color: Theme.ink
    border.color: Theme.paper
    border.width: 2
    onAskedChanged: {
        place = Qt.rect(0, 0, 0, 0);
        rest.stop();
        if (asked?.pressed)
            show();
        else if (asked)
            rest.start();
    }

    Timer {
        id: rest

        interval: 350
        onTriggered: if (bubble.asked)
            bubble.show()
    }
    Words {
        id: words

        anchors.horizontalCenter: parent.horizontalCenter
        y: 8
        width: 480
        horizontalAlignment: Text.AlignHCenter
        fontSizeMode: Text.FixedSize
        color: Theme.paper
        text: bubble.visible ? bubble.asked?.name ?? "" : ""
    }
}
