pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// The farmer outside the battle, moving: `t` seconds into one of his poses. His place is on the ground.
Item {
    id: farmer

    readonly property var frames: ({
            "rest": 4,
            "walk": 6,
            "attack1": 5
        })
    property string pose: "rest"
    property real t: 0
    property real size: 280
    property string look: "weapon=1"

    readonly property string frame: `${pose}-${Math.floor(Math.max(0, t) * (pose === "rest" ? 5 : 10)) % frames[pose]}`

    // All frames are there from the start, so that none is missing when its moment comes.
    Repeater {
        model: {
            const all = [];
            for (const pose in farmer.frames)
                for (let frame = 0; frame < farmer.frames[pose]; ++frame)
                    all.push(`${pose}-${frame}`);
            return all;
        }

        Icon {
            required property string modelData

            x: -width / 2
            y: -height * 296 / 320
            width: farmer.size
            visible: modelData === farmer.frame
            art: `farmer/${modelData}?${farmer.look}`
        }
    }
}
