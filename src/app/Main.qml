import QtQuick
import Grelwick

Window {
    id: window

    readonly property int resolution: Game.STM.Resolution  // a save brings its own

    function resize() {
        const sizes = [[1920, 1080], [1600, 900], [1280, 720], [960, 540]];
        const size = sizes[Game.STM.Resolution];
        if (size && visibility === Window.Windowed)
            [width, height] = size;
    }

    width: 1280
    height: 720
    minimumWidth: 640
    minimumHeight: 320
    visible: true
    title: "Grelwick"
    color: Theme.moss
    Component.onCompleted: resize()
    onResolutionChanged: resize()
    onWindowStateChanged: state => Game.STM.OutOfSight = state === Qt.WindowMinimized
    onClosing: close => close.accepted = Game.EXM.SaveBeforeExit()

    Loader {
        anchors.fill: parent
        focus: true
        source: Game.OPM.AtTitle ? "qrc:/Grelwick/Opening.qml" : "qrc:/Grelwick/Stage.qml"
        onLoaded: item.focus = true
    }
    Connections {
        function onResolutionChosen() {
            window.showNormal();
            window.resize();
        }

        target: Game.STM
    }
}
