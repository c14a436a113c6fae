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
    property rect aim

    function find(item: Item, name: string): Item {
        if (!item.visible || item.objectName === name)
            return item.visible ? item : null;
        for (let child = 0; child < item.children.length; ++child) {
            const found = find(item.children[child], name);
            if (found)
                return found;
        }
        return null;
    }
    function follow() {
        const target = (names[step] ?? []).map(name => find(parent, name)).find(Boolean);
        aim = target ? mapFromItem(target, 0, 0, target.width, target.height) : Qt.rect(0, 0, 0, 0);
    }

    visible: step !== FarmTutorial.NoStep && aim.width > 0

    Connections {
        target: Game.FAMA
        enabled: guide.step !== FarmTutorial.NoStep

        function onChanged() {
            guide.follow();
        }
    }
    Rectangle {
        x: guide.aim.x - Theme.line
        y: guide.aim.y - Theme.line
        width: guide.aim.width + 2 * Theme.line
        height: guide.aim.height + 2 * Theme.line
        radius: Theme.corner + Theme.line
        color: "transparent"
        border.color: Theme.carrot
        border.width: Theme.line + 2
    }
    Picture {
        id: arrow

        readonly property bool above: guide.aim.y > guide.height / 2
        property real bob

        x: guide.aim.x + (guide.aim.width - width) / 2
        y: above ? guide.aim.y - height + Theme.gap - bob : guide.aim.y + guide.aim.height - Theme.gap + bob
        width: 64
        height: 64
        art: above ? "icon/arrow-down" : "icon/arrow-up"

        SequentialAnimation on bob {
            running: guide.visible
            loops: Animation.Infinite

            NumberAnimation {
                to: Theme.gap
                duration: 400
                easing.type: Easing.InOutSine
            }
            NumberAnimation {
                to: 0
                duration: 400
                easing.type: Easing.InOutSine
            }
        }
    }
    // It keeps to the half of the window that isn't meant.
    FarmHint {
        x: guide.aim.x + guide.aim.width / 2 > guide.width / 2 ? Theme.margin + Theme.gap : guide.width - width - Theme.margin - Theme.gap
        anchors.bottom: parent.bottom
        anchors.bottomMargin: Theme.margin + Theme.gap
        width: guide.width * 0.45
        visible: Game.FAMA.Guide.Hint
    }
}
