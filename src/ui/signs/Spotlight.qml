import QtQuick
import Grelwick

// A pointer on the first thing in sight that has one of the objectNames. It follows when that moves.
Item {
    id: spotlight

    required property Item within
    property var names: []
    property alias pointing: pointer.pointing
    property bool fromBelow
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
    Item {
        objectName: "ring"
        x: spotlight.aim.x
        y: spotlight.aim.y
        width: spotlight.aim.width
        height: spotlight.aim.height
        visible: spotlight.found

        Pointer {
            id: pointer

            fromBelow: spotlight.fromBelow || spotlight.aim.y < Theme.margin
        }
    }
}
