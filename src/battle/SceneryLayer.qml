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

    property Image shown: first
    property Image coming: second

    function change() {
        turn.complete();
        coming.sourceSize = Qt.size(sheet.width, sheet.height);
        coming.source = art ? "image://art/" + art : "";
    }

    onArtChanged: change()

    component Sheet: Image {
        id: one

        anchors.fill: parent
        asynchronous: true
        opacity: 0
        z: one === scenery.coming ? 1 : 0
        onStatusChanged: if (status === Image.Ready && one === scenery.coming)
            turn.start()
    }

    Item {
        id: sheet

        anchors.bottom: parent.bottom
        x: -Math.round((width - scenery.width) * scenery.progress * scenery.travel)
        height: Math.ceil(Math.max(720 * Theme.scale, scenery.height))
        width: Math.ceil(height * 8 / 3)
        onHeightChanged: if (scenery.shown.source != "")
            resized.restart()

        Sheet {
            id: first
        }
        Sheet {
            id: second
        }
    }
    Timer {
        id: resized

        interval: 300
        onTriggered: scenery.change()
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
            }
        }
    }
}
