import QtQuick
import Grelwick

// The tutorial's arrow and its hint. They lie over the farm's window and find what is meant by its name.
Item {
    id: guide

    readonly property int step: Game.FAMA.Guide.Arrow
    readonly property string autoPlot: Game.FAMS.CurrentPage === FarmingShop.FriesPage ? "tile0" : "page2"
    readonly property bool chosen: Game.FAMS.Selected === Game.FAMS.Pages[FarmingShop.FriesPage].Tiles[0]
    // By step. Where the first isn't in sight, the next leads to it.
    readonly property var names: [["plant0", "field"], ["plot0", "field"], ["plant0", "field"], ["plot0", "field"], ["production0", "field"], ["plant1", "field"], ["tools", "field"], ["prestige"], [], ["shop"], ["page2", "shop"], [autoPlot, "shop"], [chosen ? "buy" : autoPlot, "shop"], ["lab"], ["assembly"]]
    readonly property rect aim: spotlight.aim

    visible: step !== FarmTutorial.NoStep

    Spotlight {
        id: spotlight

        anchors.fill: parent
        within: guide.parent
        names: guide.names[guide.step] ?? []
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
