import QtQuick
import QtQuick.Layouts
import Grelwick

// A plant to sow: how long it grows, what a harvest brings and its rank; beside that what it produces.
Item {
    id: seed

    required property PlantRow plant
    required property int index
    readonly property bool locked: plant.Requirement
    readonly property int rank: plant.Rank

    objectName: "plant" + index
    height: locked ? Theme.tap : Theme.tap + 3 * Theme.gap
    onRankChanged: promoted.jump()

    ChoiceCard {
        width: parent.width
        height: parent.height - Theme.gap + 2
        selected: seed.plant.Selected
        face: seed.locked ? Theme.sand : Theme.paper

        Icon {
            x: Theme.heading
            y: Theme.gap / 2
            width: Theme.tap - Theme.heading
            opacity: seed.locked ? 0.4 : 1
            art: seed.plant.Picture
        }
        OutlinedWords {
            x: Theme.gap - 2
            y: Theme.line
            font.pixelSize: Theme.tiny
            color: Theme.ink
            text: seed.plant.Tier
        }
        Words {
            visible: seed.locked
            anchors.fill: parent
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: Theme.small
            strong: true
            tagged: seed.locked ? "<sprite=lock> " + seed.plant.Requirement : ""
        }
        RowLayout {
            visible: !seed.locked
            anchors.fill: parent
            anchors.margins: Theme.gap - Theme.line
            spacing: Theme.gap / 2

            Column {
                Layout.alignment: Qt.AlignBottom
                Layout.preferredWidth: Theme.tap + Theme.gap

                Caption {
                    id: ranked

                    width: parent.width
                    horizontalAlignment: Text.AlignHCenter
                    tagged: "<sprite=plant-rank> " + Markup.Fill(qsTrId("TranslationOneTime.RankNumber"), [seed.rank])
                }
                Bar {
                    width: parent.width
                    height: Theme.text
                    fill: Theme.water
                    value: seed.plant.RankProgress
                    text: seed.plant.RankText
                }
            }
            ColumnLayout {
                Layout.preferredWidth: 15
                spacing: 0

                Figure {
                    name: qsTrId("FarmingMain.GrowsIn")
                    art: "icon/clock"
                    value: seed.plant.GrowingTime
                }
                Figure {
                    name: qsTrId("FarmingMain.PerHarvest")
                    art: "icon/plant-harvest"
                    value: seed.plant.Harvest
                }
            }
            Rectangle {
                objectName: "production" + seed.index
                Layout.fillWidth: true
                Layout.fillHeight: true
                Layout.preferredWidth: 31
                radius: Theme.gap
                color: Qt.alpha(Theme.leaf, 0.22)

                GridLayout {
                    anchors.fill: parent
                    anchors.leftMargin: Theme.gap / 2
                    anchors.rightMargin: Theme.gap / 2
                    columns: 2
                    rowSpacing: 0

                    Figure {
                        Layout.preferredWidth: 4
                        name: qsTrId("FarmingMain.ProductionTitle")
                        art: seed.plant.Makes
                        value: seed.plant.Production
                    }
                    Figure {
                        Layout.preferredWidth: 3
                        name: qsTrId("FarmingMain.Multiplier")
                        value: seed.plant.Multiplier
                    }
                    Figure {
                        Layout.preferredWidth: 4
                        name: qsTrId("FarmingMain.Held")
                        art: seed.plant.Picture
                        value: seed.plant.Held
                    }
                    Figure {
                        Layout.preferredWidth: 3
                        name: qsTrId("FarmingMain.Harvested")
                        value: seed.plant.Harvested
                    }
                }
            }
        }
    }
    Pop {
        id: promoted

        target: ranked
    }
    Press {
        navigates: true
        sound: "AudioEffectClickMenu2"
        onTapped: seed.plant.Click()
    }

    component Caption: OneLine {
        height: Theme.small + 2
        font.pixelSize: Theme.tiny
        minimumPixelSize: Theme.least
        color: Theme.soil
    }
    // A number under its name.
    component Figure: Item {
        property alias name: caption.text
        property alias art: icon.art
        property alias value: words.tagged

        Layout.fillWidth: true
        implicitHeight: caption.height + words.height

        Caption {
            id: caption

            width: parent.width
        }
        Picture {
            id: icon

            anchors.bottom: parent.bottom
            width: art ? height : 0
            height: words.height
        }
        OneLine {
            id: words

            x: icon.art ? icon.width + 2 : 0
            anchors.bottom: parent.bottom
            width: parent.width - x
            height: Theme.text + 2
            font.pixelSize: Theme.small
            minimumPixelSize: 13
            strong: true
        }
    }
}
