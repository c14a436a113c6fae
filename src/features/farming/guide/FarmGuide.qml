import QtQuick
import Grelwick

// The tutorial's arrow and its hint. They lie over the farm's window and find what is meant by its name.
Item {
    id: guide

    readonly property rect aim: spotlight.aim

    visible: Game.FAMA.Guide.Arrow !== FarmTutorial.NoStep

    Spotlight {
        id: spotlight

        anchors.fill: parent
        within: guide.parent
        names: Game.FAMA.Guide.Aims
        fromBelow: true
    }
    // It keeps to the half of the window that isn't meant.
    FarmHint {
        x: guide.aim.x + guide.aim.width / 2 > guide.width / 2 ? Theme.margin + Theme.gap : guide.width - width - Theme.margin - Theme.gap
        anchors.bottom: parent.bottom
        anchors.bottomMargin: Theme.margin + Theme.gap
        width: guide.width * 0.45
        visible: spotlight.found && Game.FAMA.Guide.Hint
    }
}
