import QtQuick
import Grelwick

Window {
    id: window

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
    onClosing: close => close.accepted = Game.GM.SaveBeforeExit()

    Stage {
        anchors.fill: parent
        focus: true
    }
    Connections {
        function onResolutionChosen() {
            window.showNormal();
            window.resize();
        }

        target: Game.STM
    }
}
