import QtQuick
import Grelwick

// A ring and an arrow on the first thing in sight that has one of the objectNames. They follow it when it moves.
Item {
    id: spotlight

    required property Item within
    property var names: []
    property bool pointing: true
    property rect aim
    readonly property bool found: aim.width > 0

    function find(item: Item, name: string): Item {
        if (!item.visible || item.objectName === name)
            return item.visible ? item : null;
        for (let child = 0; child < item.children.length; ++child) {
            const match = find(item.children[child], name);
            if (match)
                return match;
        }
        return null;
    }
    function follow() {
        const target = names.map(name => find(within, name)).find(Boolean);
        aim = target ? mapFromItem(target, 0, 0, target.width, target.height) : Qt.rect(0, 0, 0, 0);
    }

    Timer {
        interval: 50
        repeat: true
        triggeredOnStart: true
        running: spotlight.visible
        onTriggered: spotlight.follow()
    }
    Rectangle {
        objectName: "ring"
        x: spotlight.aim.x - Theme.line
        y: spotlight.aim.y - Theme.line
        width: spotlight.aim.width + 2 * Theme.line
        height: spotlight.aim.height + 2 * Theme.line
        visible: spotlight.found
        radius: Theme.corner + Theme.line
        color: "transparent"
        border.color: Theme.carrot
        border.width: Theme.line + 2
    }
    Picture {
        id: arrow

        // At the right edge it comes from the left, elsewhere from the middle of the height.
        readonly property bool beside: spotlight.aim.x > spotlight.width - 120
        readonly property bool above: spotlight.aim.y > spotlight.height / 2
        property real bob
        readonly property real away: bob - Theme.gap

        x: beside ? spotlight.aim.x - width - away : spotlight.aim.x + (spotlight.aim.width - width) / 2
        y: spotlight.aim.y + (beside ? (spotlight.aim.height - height) / 2 : above ? -height - away : spotlight.aim.height + away)
        width: 64
        height: 64
        visible: spotlight.found && spotlight.pointing
        rotation: beside ? -90 : 0
        art: beside || above ? "icon/arrow-down" : "icon/arrow-up"

        SequentialAnimation on bob {
            running: arrow.visible
            loops: Animation.Infinite

            NumberAnimation {
                to: Theme.gap
                duration: 400
                easing.type: Easing.InOutSine
            }
            NumberAnimation {
                to: 0
                duration: 400
                easing.type: Easing.InOutSine
            }
        }
    }
}
