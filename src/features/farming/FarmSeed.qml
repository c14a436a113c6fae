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
    height: Theme.tap + Theme.gap
    onRankChanged: promoted.restart()

    Card {
        width: parent.width
        height: Theme.tap + 2
        color: seed.plant.Selected ? Theme.butter : seed.locked ? Theme.sand : Theme.paper
        edge: seed.plant.Selected ? Theme.carrot : Theme.bark

        Picture {
            id: picture

            x: Theme.gap / 2
            anchors.verticalCenter: parent.verticalCenter
            width: Theme.tap - Theme.gap
            height: width
            opacity: seed.locked ? 0.4 : 1
            art: seed.plant.Picture
        }
        Words {
            x: Theme.gap - 2
            y: Theme.line
            font.pixelSize: 16
            strong: true
            style: Text.Outline
            styleColor: Theme.paper
            text: seed.plant.Tier
        }
        Figure {
            visible: seed.locked
            anchors.centerIn: parent
            width: 2 * Theme.tap
            art: "icon/lock"
            text: seed.plant.Requirement
        }
        RowLayout {
            visible: !seed.locked
            anchors.fill: parent
            anchors.margins: Theme.gap
            anchors.leftMargin: picture.x + picture.width + 2
            spacing: Theme.gap / 2

            GridLayout {
                Layout.preferredWidth: 1
                columns: 2
                columnSpacing: 2

                Figure {
                    Layout.preferredWidth: 4
                    art: "icon/clock"
                    text: seed.plant.GrowingTime
                }
                Figure {
                    Layout.preferredWidth: 5
                    art: "icon/plant-harvest"
                    text: seed.plant.Harvest
                }
                Figure {
                    id: ranked

                    Layout.preferredWidth: 4
                    art: "icon/plant-rank"
                    text: seed.rank
                }
                Bar {
                    Layout.fillWidth: true
                    Layout.preferredWidth: 5
                    implicitHeight: Theme.text + 2
                    fill: Theme.water
                    value: seed.plant.RankProgress
                    text: seed.plant.RankText
                }
            }
            ColumnLayout {
                objectName: "production" + seed.index
                Layout.preferredWidth: 1

                Figure {
                    art: seed.plant.Makes
                    opacity: seed.plant.Production ? 1 : 0.5
                    text: seed.plant.Production || qsTrId("FarmingMain.ProductionTitle")
                }
                Figure {
                    art: text ? seed.plant.Picture : ""
                    text: seed.plant.Held
                }
            }
        }
    }
    Pop {
        id: promoted

        target: ranked
    }
    Press {
        anchors.fill: parent
        onTapped: {
            Game.ADM.PlaySound("AudioEffectClickMenu2");
            seed.plant.Click();
        }
    }

    component Figure: Item {
        property alias art: icon.art
        property alias text: words.tagged

        Layout.fillWidth: true
        implicitHeight: Theme.text + 4

        Picture {
            id: icon

            width: parent.height - 2
            height: width
        }
        Words {
            id: words

            anchors.fill: parent
            anchors.leftMargin: icon.width + 2
            wrapMode: Text.NoWrap
            font.pixelSize: Theme.small
            minimumPixelSize: 13
            strong: true
        }
    }
}
