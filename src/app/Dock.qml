pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// The way to every window, for the right thumb: five drawers and the menu. They fit on every screen, so nothing
// is more than two taps away and no badge is out of sight.
Item {
    id: dock

    // The drawer that is pulled out.
    property DockDrawer pulled: null
    readonly property rect drawer: pulled ? Qt.rect(x + tray.x, tray.y, tray.width, tray.height) : Qt.rect(0, 0, 0, 0)
    readonly property string current: Game.OCF.Current
    readonly property real tileHeight: Math.max(Theme.tap, Math.min(100, (height - 6) / 6 - 6))

    width: 116
    onCurrentChanged: pulled = null
    focus: pulled && !Theme.topBox
    Keys.onEscapePressed: pulled = null
    Keys.onBackPressed: pulled = null

    // A touch elsewhere pushes the drawer back in.
    MouseArea {
        anchors.right: parent.right
        width: dock.parent.width
        height: parent.height
        visible: dock.pulled
        onPressed: dock.pulled = null
    }
    Plate {
        id: tray

        anchors.right: parent.left
        anchors.rightMargin: -Theme.corner
        width: buttons.width + 20 + Theme.corner
        height: dock.tileHeight + 20
        visible: dock.pulled
        radius: Theme.corner + 6
        color: Theme.bark

        NumberAnimation {
            id: slide

            target: tray
            property: "anchors.rightMargin"
            from: -tray.width / 2
            to: -Theme.corner
            duration: Theme.quick
            easing.type: Easing.OutCubic
        }
        MouseArea {
            anchors.fill: parent
            hoverEnabled: true
        }
        // The first is the nearest to the thumb.
        Row {
            id: buttons

            x: 12
            y: 10
            spacing: 8
            layoutDirection: Qt.RightToLeft

            Repeater {
                model: dock.pulled?.Buttons

                DockButton {
                    width: 156
                    height: dock.tileHeight
                }
            }
        }
    }
    Plate {
        anchors.fill: parent
        anchors.rightMargin: -Theme.corner
        anchors.topMargin: -Theme.corner
        anchors.bottomMargin: -Theme.corner
        color: Theme.bark
    }
    Column {
        x: 9
        y: 6
        spacing: Theme.gap / 2

        Repeater {
            model: Game.OCF.Drawers

            DockTile {
                required property DockDrawer modelData
                readonly property WindowButton only: modelData.Only
                readonly property var face: only ?? modelData

                objectName: only ? "open " + only.Name : "drawer " + modelData.Title
                height: dock.tileHeight
                visible: modelData.InSight
                title: face.Title
                icons: modelData.Icons
                line: only?.Line ?? ""
                badge: face.Badge
                locked: face.Locked
                open: dock.pulled ? dock.pulled === modelData : face.Open
                onTapped: {
                    dock.pulled = only || dock.pulled === modelData ? null : modelData;
                    if (only)
                        return Game.OCF.Open(only.Name);
                    tray.y = Math.max(0, y - 4);
                    slide.restart();
                }
            }
        }
    }
    DockButton {
        x: 9
        y: parent.height - height - 6
        height: dock.tileHeight
        modelData: Game.OCF.MenuButton
        badge: Game.OCF.Menu.Badge
        open: !dock.pulled && (modelData.Open || Game.OCF.Menu.Open)
    }
}
