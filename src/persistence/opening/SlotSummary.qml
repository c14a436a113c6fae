pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// What a save slot holds, in two rows.
Grid {
    id: summary

    required property SaveSlot slot
    property real room

    columns: 2

    Repeater {
        model: [0, 2, 1, 3]

        IconFact {
            required property int index
            required property int modelData

            width: summary.room * (index % 2 ? 0.56 : 0.44)
            icon: ["icon/ascension", "icon/reincarnation", "icon/clock", summary.slot.InTheCloud ? "icon/cloud" : "icon/save"][modelData]
            name: qsTrId(`StartingScreen.Summary[${modelData}]`)
            value: summary.slot.Summary[modelData]
        }
    }
}
