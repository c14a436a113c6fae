import QtQuick
import Grelwick

// The whole screen. What it holds is measured in the theme's units.
FocusScope {
    id: screen

    readonly property real unit: Math.hypot(width, height) / 1469
    default property alias content: scaled.data

    Keys.onPressed: event => {
        if ([Qt.Key_Escape, Qt.Key_Back, Qt.Key_Home, Qt.Key_Menu].includes(event.key)) {
            Game.GM.BackKey();
            event.accepted = true;
        }
    }
    onUnitChanged: if (unit > 0)
        Theme.scale = unit

    Item {
        id: scaled

        width: screen.width / screen.unit
        height: screen.height / screen.unit
        scale: screen.unit
        transformOrigin: Item.TopLeft
    }
}
