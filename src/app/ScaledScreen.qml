import QtQuick
import Grelwick

// The whole screen. What it holds is measured in the theme's units.
FocusScope {
    id: screen

    // A screen that is squarer than 16:9 gains height and loses no width. None is lower than a phone of 20:9, or the dock
    // and the windows had no room.
    readonly property real unit: Math.min(Math.hypot(width, height) / Math.hypot(1280, 720), width / 1280, height / 602)
    default property alias content: scaled.data
    // What lies behind the content, measured in pixels. Without a graphics card a picture that is scaled, by however
    // little, costs several times as much.
    property alias backdrop: backdrop.data
    // With what takes the press; null if nothing does.
    signal pressed(Item taker)

    Keys.onPressed: event => {
        if ([Qt.Key_Escape, Qt.Key_Back, Qt.Key_Home, Qt.Key_Menu].includes(event.key)) {
            Game.EXM.BackKey();
            event.accepted = true;
        }
    }
    onUnitChanged: if (unit > 0)
        Theme.scale = unit

    Item {
        id: backdrop

        anchors.fill: parent
    }
    Item {
        id: scaled

        width: screen.width / screen.unit
        height: screen.height / screen.unit
        scale: screen.unit
        transformOrigin: Item.TopLeft

        SmoothCorners {}

        NameBubble {}
    }
}
