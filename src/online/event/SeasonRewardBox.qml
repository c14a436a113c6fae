pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// What the player's rank in a finished season has paid.
MessageBox {
    id: box

    readonly property int tier: Game.EVR.SeasonRewardTier

    shown: tier >= 0 && !Game.NTM.NewsWaits
    icon: "icon/event"
    title: qsTrId("EventDisplay.SeasonRewardTitle")
    onAccepted: Game.EVR.CloseRewardBox()

    Card {
        width: Math.max(360, gifts.width)
        height: 96
        border.width: 10
        border.color: [Theme.butter, Theme.sky, Theme.carrot, Theme.violet, Theme.water, Theme.leaf, Theme.sand, Theme.faded][Math.max(0, box.tier)]

        Words {
            anchors.fill: parent
            anchors.margins: Theme.gap
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: Theme.big
            strong: true
            text: Game.EVR.SeasonRewardRankText
        }
    }
    Row {
        id: gifts

        spacing: Theme.gap

        Repeater {
            model: ["icon/event-point", "icon/pet-token", "icon/golden-soul", "icon/soul"]

            Purse {
                required property int index
                required property string modelData

                currency: modelData
                amount: Game.EVR.SeasonRewardTexts[index]
            }
        }
    }
}
