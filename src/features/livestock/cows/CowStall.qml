import QtQuick
import Grelwick

// The cow in her stall, the milk and residue that she gives, and the way to one more of her.
Item {
    id: stall

    // She chews and swishes her tail in small steps, which costs little to draw.
    property int beat: 0

    Timer {
        interval: 125
        running: true
        repeat: true
        onTriggered: stall.beat += 1
    }
    Item {
        id: room

        x: 6
        y: 6
        width: parent.width - 2 * x
        height: stocks.y - 2 * y - 4
        clip: true

        Picture {
            anchors.bottom: parent.bottom
            width: parent.width
            height: width * 320 / 240
            art: "dairy/stall"
        }
        Item {
            id: cow

            anchors.horizontalCenter: parent.horizontalCenter
            anchors.bottom: parent.bottom
            anchors.bottomMargin: Theme.gap
            width: Math.min(216, (room.height - 40) * 220 / 156)
            height: width * 156 / 220
            transformOrigin: Item.Bottom

            Picture {
                x: 2 * Math.sin(stall.beat / 2)
                width: cow.width
                height: cow.height
                art: "dairy/cow-tail"
            }
            Picture {
                anchors.fill: parent
                art: "dairy/cow-body"
            }
            Picture {
                y: 2 + 2 * Math.sin(stall.beat * 0.9)
                width: cow.width
                height: cow.height
                art: "dairy/cow-head"
            }
        }
    }
    Plate {
        width: parent.width
        height: room.height + 12
        radius: Theme.corner
        color: "transparent"
        border.width: 9

        Rectangle {
            width: count.implicitWidth + 32
            height: 40
            radius: Theme.corner
            color: Theme.ink

            Words {
                id: count

                anchors.centerIn: parent
                strong: true
                color: Theme.paper
                text: "× " + Game.COFM.CurrentCowText
            }
        }
        Press {
            objectName: "cow"
            sound: "AudioEffectCow"
            onTapped: Game.COFM.ClickBuyACow()
        }
    }
    Pop {
        id: bought

        target: cow
    }
    Row {
        id: stocks

        y: buy.y - height - 4
        spacing: 4

        Stock {
            objectName: "milk"
            art: "icon/milk"
            amount: Game.COFM.CurrentMilkText
            progress: Game.COFM.MilkProgress
            due: Game.COFM.MilkTimerText
            onTapped: Game.COFM.ClickMilkIcon()
        }
        Stock {
            objectName: "residue"
            art: "icon/residue"
            amount: Game.COFM.CurrentResidueText
            progress: Game.COFM.ResidueProgress
            due: Game.COFM.ResidueCounterText
            onTapped: Game.COFM.ClickResidueIcon()
        }
    }
    PriceButton {
        id: buy

        objectName: "buy a cow"
        anchors.bottom: parent.bottom
        width: parent.width
        gain: qsTrId("CowFactoryMain.BuyACow")
        currency: "icon/worm"
        price: Game.COFM.WormsText + "/" + Game.COFM.CowCostText
        affordable: Game.COFM.CowAffordable
        onClicked: if (Game.COFM.BuyACow())
            bought.restart()
    }

    component Stock: Plate {
        id: stock

        property alias art: icon.art
        property alias amount: amount.text
        property alias progress: bar.value
        property alias due: bar.text
        signal tapped

        width: 118
        height: Theme.tap
        radius: 14
        color: Theme.cream
        border.width: Theme.thinLine

        Icon {
            id: icon

            x: 5
            y: 12
            width: 30
        }
        OneLine {
            id: amount

            x: 36
            y: 8
            width: parent.width - x - 4
            height: 38
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: 22
            minimumPixelSize: Theme.least
            strong: true
        }
        Bar {
            id: bar

            x: 7
            y: 51
            width: parent.width - 2 * x
            height: 28
            fill: Theme.water
        }
        Press {
            name: Stocks.nameOf(stock.art)
            onTapped: stock.tapped()
        }
    }
}
