pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// What has been reached so far, and how the last runs, lives and ascensions went.
WindowFrame {
    id: frame

    property int page: 0
    readonly property var pages: [["GameStats", "icon/statistics"], ["AverageRunStats", "icon/clock"], ["ReincarnationTimeStats", "icon/reincarnation"], ["AscensionTimeStats", "icon/ascension"], ["TranscendenceTimeStats", "icon/transcendence"]]

    title: qsTrId("OpenCloseFeature.GameStats")
    icon: "icon/statistics"
    tabs: Repeater {
        model: frame.pages

        Tab {
            required property int index
            required property var modelData

            icon: modelData[1]
            name: qsTrId("BattleStatsUI." + modelData[0])
            text: selected ? name : ""
            selected: index === frame.page
            locked: index === 3 && Game.BSUI.AscensionTimeLock || index === 4 && Game.BSUI.TranscendenceTimeLock
            refusal: locked ? Markup.Fill(qsTrId(index === 3 ? "ShowUnlock.AscensionUnlock" : "TranslationOneTime.TranscendenceUnlock"), [1]) : ""
            onClicked: frame.page = index
        }
    }

    pageHeight: page ? table.rowHeight * Math.max(6, table.rows) : 46 * totals.lines

    Flow {
        id: totals

        readonly property int columns: Math.floor(width / 400)
        readonly property int lines: Math.ceil(facts.length / columns)
        readonly property list<factRow> facts: Game.BSUI.GameStats

        anchors.fill: parent
        anchors.rightMargin: -Theme.gap // which the last column brings
        flow: Flow.TopToBottom
        visible: frame.page === 0

        Repeater {
            model: totals.facts.length

            Item {
                id: total

                required property int index
                readonly property factRow fact: totals.facts[index] ?? Theme.noFact

                width: totals.width / totals.columns
                height: Math.floor(totals.height / totals.lines)

                Rectangle {
                    anchors.fill: parent
                    anchors.rightMargin: Theme.gap
                    radius: 10
                    color: total.index % totals.lines % 2 ? "transparent" : Theme.cream
                }
                Words {
                    x: Theme.gap
                    width: parent.width * 0.55 - x
                    height: parent.height
                    text: total.fact.name
                }
                Words {
                    anchors.right: parent.right
                    anchors.rightMargin: 2 * Theme.gap
                    width: parent.width * 0.45 - 2 * Theme.gap
                    height: parent.height
                    horizontalAlignment: Text.AlignRight
                    strong: true
                    text: total.fact.value
                }
            }
        }
    }
    TextTable {
        id: table

        anchors.fill: parent
        visible: frame.page > 0
        cells: frame.page > 0 ? Game.BSUI[frame.pages[frame.page][0]] : []
        columns: [[], [1, 2, 3, 3, 3, 2], [1, 2, 3, 3, 4], [2, 5, 4], [2, 5, 4]][frame.page]
    }
    Words {
        anchors.centerIn: parent
        visible: table.visible && table.rows < 2
        color: Theme.faded
        text: qsTrId("BattleStatsUI.NothingYet")
    }
}
