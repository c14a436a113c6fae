pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// One layer of an area's picture. Another area's comes softly before the old one goes; so does a sharper one
// when the window has got another size.
Item {
    id: scenery

    property string art
    // How far the run has come through the area, and the part of the way that this layer moves.
    property real progress: 0
    property real travel: 1
    // Whether one can look beyond its upper edge: there it goes on as its mirror image.
    property bool sky: false
    // The area whose things stand on it, if any.
    property int area: 0

    property Sheet shown: first
    property Sheet coming: second
    // A game begins: nothing is there to be replaced softly.
    readonly property bool bare: shown.status === Image.Null

    anchors.fill: parent
    onArtChanged: settled.restart()

    component Sheet: Image {
        id: one

        property int area: 0

        anchors.bottom: parent.bottom
        width: parent.width
        height: Math.round(width * implicitHeight / Math.max(1, implicitWidth))
        asynchronous: true
        opacity: 0
        z: one === scenery.coming ? 1 : 0
        onStatusChanged: if (status === Image.Ready && one === scenery.coming) {
            turn.start();
            if (scenery.bare)
                turn.complete();
        }

        Image {
            anchors.bottom: parent.top
            anchors.bottomMargin: -1
            width: one.width
            height: one.height
            mirrorVertically: true
            sourceSize.width: one.sourceSize.width
            source: scenery.sky && one.status === Image.Ready ? one.source : ""
        }
        Repeater {
            model: one.area ? 1 : 0

            AreaThings {
                anchors.fill: parent
                area: one.area
                enabled: one.area === scenery.area && Game.STM.BattlefieldShown
            }
        }
    }

    Item {
        id: sheet

        height: parent.height
        width: Math.ceil(Math.max(scenery.width, Math.max(720 * Theme.scale, height) * 8 / 3))
        x: -Math.round((width - scenery.width) * scenery.progress * scenery.travel)
        onWidthChanged: settled.restart()

        Sheet {
            id: first
        }
        Sheet {
            id: second
        }
    }
    // A window takes its size in steps: only the last is painted.
    Timer {
        id: settled

        interval: scenery.bare ? 0 : 100
        onTriggered: {
            turn.complete();
            scenery.coming.area = scenery.area;
            scenery.coming.sourceSize.width = sheet.width;
            scenery.coming.source = scenery.art ? "image://art/" + scenery.art : "";
        }
    }
    SequentialAnimation {
        id: turn

        NumberAnimation {
            target: scenery.coming
            property: "opacity"
            to: 1
            duration: 500
        }
        NumberAnimation {
            target: scenery.shown
            property: "opacity"
            to: 0
            duration: 300
        }
        ScriptAction {
            script: {
                const old = scenery.shown;
                scenery.shown = scenery.coming;
                scenery.coming = old;
                old.source = "";
                old.area = 0;
            }
        }
    }
}
