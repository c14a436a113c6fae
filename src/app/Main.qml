import QtQuick
import Grelwick

Window {
    id: window

    readonly property int resolution: Game.STM.Resolution  // a save brings its own
    property bool sizeWaits: false  // while minimised or in full screen

    function resize() {
        const sizes = [[1920, 1080], [1600, 900], [1280, 720], [960, 540]];
        const chosen = Game.STM.Resolution;
        sizeWaits = visibility === Window.FullScreen || visibility === Window.Minimized;
        if (chosen < 0 || visibility !== Window.Windowed)
            return;
        // Not every desktop mends a window that is larger than its place. Panels are told for all screens together, and
        // on Wayland not at all, but there is a title bar at least.
        const freeWidth = Math.min(Screen.width, Screen.desktopAvailableWidth);
        const freeHeight = Math.min(Screen.height, Screen.desktopAvailableHeight);
        const fits = ([w, h], place) => place >= chosen && w <= freeWidth && h < freeHeight;
        [width, height] = sizes.find(fits) ?? sizes[3];
    }

    width: 1280
    height: 720
    minimumWidth: 640
    minimumHeight: 320
    visible: true
    title: "Grelwick"
    color: Theme.sky
    Component.onCompleted: resize()
    onResolutionChanged: resize()
    onVisibilityChanged: if (sizeWaits)
        resize()
    onWindowStateChanged: state => Game.STM.OutOfSight = state === Qt.WindowMinimized
    onClosing: close => close.accepted = Game.EXM.SaveBeforeExit() && !Game.CLD.DisplacedText

    Loader {
        id: screen

        anchors.fill: parent
        focus: true
        source: Game.OPM.AtTitle ? "qrc:/Grelwick/Opening.qml" : "qrc:/Grelwick/Stage.qml"
        onLoaded: item.focus = true
    }
    DoubleClickGuard {
        anchors.fill: parent
        reach: Theme.tap / 2 * Theme.scale
        onPressed: taker => (screen.item as ScaledScreen).pressed(taker)
    }
    Connections {
        function onResolutionChosen() {
            window.showNormal();
            window.resize();
        }

        target: Game.STM
    }
}
