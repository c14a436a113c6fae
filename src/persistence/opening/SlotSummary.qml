pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// What a save slot holds, in two rows.
Grid {
    id: summary

    required property list<factRow> facts
    property real room

    columns: 2

    Repeater {
        model: summary.facts.length

        IconFact {
            required property int index
            readonly property factRow fact: summary.facts[index] ?? Theme.noFact

            width: summary.room * (index % 2 ? 0.56 : 0.44)
            icon: fact.icon
            name: fact.name
            value: fact.value
        }
    }
}
