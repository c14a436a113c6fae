pragma Singleton
import QtQuick
import Grelwick

// The look of everything that isn't a picture. Sizes are in units: the stage has 1280 × 720 of them at 16:9, and
// is never narrower. Up to 20:9 a wider one keeps that diagonal, so that a button of 88 units has 9 mm on every phone.
QtObject {
    // Pixels a unit; the stage sets it.
    property real scale: 1
    // What boxes and lists lie over; the stage sets it too.
    property Item stage
    // The boxes that are open over it, the topmost last.
    property var boxes: []
    readonly property Item topBox: boxes[boxes.length - 1] ?? null
    // The `Press` whose name the player wants to know.
    property Item asked
    // A list shrinks a moment before its lines go, and meanwhile they show this.
    property factRow noFact
    // Where the last press ended. What appears under a pointer that still lies there hasn't been asked for its name.
    property point lifted: Qt.point(-1, -1)

    function holds(place: Item, item: Item): bool {
        return item !== null && (item === place || holds(place, item.parent));
    }

    readonly property color paper: "#fff4dc"
    readonly property color cream: "#f7e3b5"
    readonly property color sand: "#e6c88f"
    readonly property color ink: "#3b2a20"
    readonly property color faded: "#7a614a"
    readonly property color bark: "#8a5a3a"
    readonly property color soil: "#6b4630"
    readonly property color leaf: "#7fae45"
    readonly property color moss: "#4c6f33"
    readonly property color butter: "#f6c945"
    readonly property color carrot: "#ee8434"
    readonly property color tomato: "#d9483b"
    readonly property color water: "#4f93a8"
    readonly property color plum: "#7a4b7c"
    readonly property color violet: "#8a78d0"
    readonly property color night: "#3c2f6b"
    readonly property color shade: "#66241810"
    readonly property color sky: "#bfe3ee"
    readonly property color dusk: "#f5cdb0"
    // Behind a pet, by its stars.
    readonly property var rarities: [cream, "#e4efc8", "#cde6f2", "#e3d0f0", "#ffe18f"]
    // For words on paper.
    readonly property color warning: "#b3261a"
    readonly property color praise: "#3a7a1c"
    // Far darker than `praise`, for who can't tell red from green.
    readonly property color worse: "#550000"
    readonly property var tagColors: ({
            "red": warning,
            "green": praise,
            "grey": faded
        })

    readonly property int tap: 88
    readonly property int gap: 12
    readonly property int margin: 24
    readonly property int corner: 18
    readonly property int line: 4
    readonly property int thinLine: 3

    // Letters. Words shrink to `tiny`, and where room is scarce to `least`.
    readonly property int least: 12
    readonly property int tiny: 16
    readonly property int fine: 18
    readonly property int small: 20
    readonly property int text: 24
    readonly property int heading: 32
    readonly property int big: 44

    readonly property int quick: 120
    readonly property int soft: 220
}
