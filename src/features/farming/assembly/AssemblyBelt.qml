pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Grelwick

// An assembly line: its bonuses ride on belts that jolt with each level.
Item {
    id: view

    required property AssemblyLine line
    required property int index
    readonly property bool locked: line.Requirement
    readonly property list<factRow> bonuses: locked ? [] : line.Bonuses
    readonly property real progress: line.Progress
    // What was so as the window opened is no news.
    property bool settled

    objectName: "line" + index
    visible: line.InSight
    height: visible ? card.height + Theme.gap : 0
    Component.onCompleted: settled = true
    onProgressChanged: if (settled)
        jolt.restart()

    Card {
        id: card

        width: parent.width
        height: Math.max(Theme.tap, belts.height) + Theme.margin
        color: view.locked ? Theme.sand : Theme.paper

        RowLayout {
            anchors.fill: parent
            anchors.margins: Theme.gap
            spacing: Theme.gap

            Column {
                Layout.preferredWidth: Theme.tap + 4 * Theme.gap

                Words {
                    width: parent.width
                    height: Theme.big + Theme.gap
                    horizontalAlignment: Text.AlignHCenter
                    font.pixelSize: Theme.small
                    lineHeight: 0.85
                    strong: true
                    text: view.line.Title
                }
                Bar {
                    width: parent.width
                    visible: !view.locked
                    fill: Theme.water
                    value: view.progress
                    text: view.line.LevelText
                }
            }
            Words {
                Layout.fillWidth: true
                visible: view.locked
                strong: true
                tagged: view.locked ? "<sprite=lock> " + qsTrId("AssemblerMain.TotalLevels") + " " + view.line.Requirement : ""
            }
            Column {
                id: belts

                Layout.fillWidth: true
                visible: !view.locked
                spacing: Theme.gap / 2

                Repeater {
                    model: Math.ceil(view.bonuses.length / 3)

                    Belt {}
                }
            }
            Item {
                implicitWidth: 2 * Theme.tap - Theme.gap
                implicitHeight: Theme.tap

                PriceButton {
                    objectName: "buy"
                    anchors.fill: parent
                    visible: !view.locked && !view.line.Maxed
                    currency: "icon/protein"
                    name: qsTrId("SoulMain.Buy")
                    price: view.line.CostText
                    affordable: view.line.Affordable
                    onClicked: view.line.TryToLevelUp()
                }
                Picture {
                    anchors.fill: parent
                    anchors.margins: Theme.gap
                    art: view.line.Maxed ? "icon/check" : ""
                }
            }
        }
    }
    Translate {
        id: ride
    }
    NumberAnimation {
        id: jolt

        target: ride
        property: "x"
        from: -Theme.gap
        to: 0
        duration: Theme.soft
        easing.type: Easing.OutBack
    }

    // Three bonuses.
    component Belt: Column {
        id: belt

        required property int index

        width: belts.width

        Row {
            x: Theme.gap / 2
            spacing: Theme.gap / 2
            transform: Translate {
                x: ride.x
            }

            Repeater {
                model: Math.min(3, view.bonuses.length - 3 * belt.index)

                AssemblyCrate {
                    required property int index

                    width: (belt.width - 2 * Theme.gap) / 3
                    bonus: view.bonuses[3 * belt.index + index] ?? Theme.noFact
                }
            }
        }
        Picture {
            width: parent.width
            height: width / 32
            art: "farm/belt"
        }
    }
}
