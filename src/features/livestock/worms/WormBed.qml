pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// A cut through the soil in which the worms crawl, and below it what they have made.
Item {
    id: bed

    // Eight pictures a second are enough for a worm.
    property int beat: 0
    readonly property real breeding: Game.WBM.BreedingProgress
    property real before: 0

    onBreedingChanged: {
        if (breeding < before)
            bred.restart();
        before = breeding;
    }

    Timer {
        interval: 125
        running: true
        repeat: true
        onTriggered: bed.beat += 1
    }
    Item {
        id: soil

        x: 6
        y: 6
        width: parent.width - 2 * x
        height: stocks.y - 2 * y - 4
        clip: true

        Picture {
            width: parent.width
            height: width * 380 / 240
            art: "worms/bed"
        }
        Repeater {
            model: Game.WBM.WormsInSight

            Item {
                id: worm

                required property int index
                readonly property bool leftwards: index % 2
                readonly property real way: (bed.beat * (1.5 + index % 3 / 2) + 130 + index * 97) % (soil.width + width)

                x: leftwards ? soil.width - way : way - width
                y: 72 + (index * 0.382 + 0.4) % 1 * (soil.height - 140)
                width: 92 - index % 3 * 12
                height: width * 0.48

                Repeater {
                    model: 4

                    Picture {
                        required property int index

                        anchors.fill: parent
                        visible: (bed.beat + worm.index) % 4 === index
                        mirror: worm.leftwards
                        art: "worms/worm-" + index
                    }
                }
            }
        }
    }
    Plate {
        width: parent.width
        height: soil.height + 12
        radius: Theme.corner
        color: "transparent"
        border.width: 9

        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 12
            spacing: Theme.gap / 2

            Icon {
                width: 36
                art: "icon/worm"
            }
            Words {
                height: 36
                font.pixelSize: 28
                strong: true
                text: Game.WBM.CurrentWormsText
            }
        }
        Bar {
            x: 16
            y: parent.height - height - 16
            width: parent.width - 2 * x
            fill: Theme.carrot
            value: bed.breeding
            text: Game.WBM.NextBreedingText
        }
        Press {
            objectName: "worm count"
            name: qsTrId("WormsBreedingMain.WormCount")
            onTapped: Game.WBM.ClickWormCount()
        }
    }
    Column {
        id: stocks

        anchors.bottom: parent.bottom
        width: parent.width
        spacing: 3

        Stock {
            id: poop

            art: "icon/poop"
            name: qsTrId("WormsBreedingMain.WormPoop")
            amount: Game.WBM.CurrentWormsPoopText
        }
        Stock {
            art: "icon/larva"
            name: qsTrId("WormsBreedingMain.WormLarva")
            amount: Game.WBM.CurrentWormsLarvaText
        }
        Stock {
            art: "icon/silk"
            name: qsTrId("WormsBreedingMain.WormSilk")
            amount: Game.WBM.CurrentWormsSilkText
        }
    }
    Pop {
        id: bred

        target: poop.icon
    }
    Press {
        anchors.fill: stocks
        holdTime: 1000
        onTapped: Game.WBM.ClickWormResource()
        onLongPressed: {
            Game.WBM.ReclaimAllPoop();
            bred.restart();
        }
    }

    component Stock: Plate {
        readonly property Item icon: icon
        property alias art: icon.art
        property alias name: name.text
        property alias amount: amount.text

        width: parent.width
        height: 40
        radius: 20
        color: Theme.cream
        border.width: Theme.thinLine

        Icon {
            id: icon

            x: 4
            y: 2
            width: 36
        }
        Words {
            id: name

            x: 42
            width: 96
            height: parent.height
            font.pixelSize: Theme.tiny
            minimumPixelSize: Theme.least
            lineHeight: 0.75
            color: Theme.faded
        }
        OneLine {
            id: amount

            anchors.fill: parent
            anchors.leftMargin: 138
            anchors.rightMargin: Theme.gap
            horizontalAlignment: Text.AlignRight
            font.pixelSize: Theme.small
            minimumPixelSize: Theme.least
            strong: true
        }
    }
}
