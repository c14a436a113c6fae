import QtQuick
import Grelwick

// The area and the fight in it. Its properties are in the theme's units, its size and all inside it in pixels.
Item {
    id: battlefield

    // Where earned potatoes are counted.
    property point target
    // How far down a window reaches. The view tilts up until the farmer stands below it, if the screen allows.
    property real covered: 0
    readonly property real overlap: covered - (height / Theme.scale - 370)
    // What a low screen cuts off the picture. Some of it is taken from the grass, so that tall things stay in sight,
    // unless the guide stands there.
    readonly property real cut: Math.max(0, 720 - height / Theme.scale)
    property real tilt: Math.max(Game.TUT.Speech ? 0 : Math.min(0.6 * cut, 70), covered > 0 && overlap < 200 ? Math.min(overlap, 172) : 0)
    readonly property bool shown: Game.STM.BattlefieldShown
    // The area passes by while the run goes on.
    readonly property real progress: shown ? fight.progress : 0

    function picture(name) {
        return fight.scenery ? `scenery/${fight.scenery}-${name}` : "";
    }

    Behavior on tilt {
        NumberAnimation {
            duration: 2 * Theme.soft
            easing.type: Easing.InOutCubic
        }
    }

    Item {
        y: Math.round(battlefield.tilt * Theme.scale)
        width: battlefield.width
        height: battlefield.height

        SceneryLayer {
            art: battlefield.picture("back")
            progress: battlefield.progress
            travel: 0.4
            sky: battlefield.tilt > battlefield.cut
        }
        SceneryLayer {
            art: battlefield.picture("ground")
            area: Number(fight.scenery)
            progress: battlefield.progress
            travel: 0.8
        }
        BattleView {
            id: fight

            anchors.fill: parent
            visible: battlefield.shown
            game: Game.GM
            unit: Theme.scale
            counter: Qt.point(battlefield.target.x * Theme.scale, (battlefield.target.y - battlefield.tilt) * Theme.scale)
        }
        SceneryLayer {
            art: battlefield.picture("front")
            progress: battlefield.progress
        }
    }
}
