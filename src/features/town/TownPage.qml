pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Grelwick

// The town in its valley, and beside it the renown and the plans for the chosen building.
MiningPage {
    id: page

    readonly property Building chosen: Game.TOMA.Selected
    readonly property list<mineralCost> costs: chosen?.Costs ?? []
    property mineralCost noCost

    tools: [
        Purse {
            color: Game.TOMA.BuilderFree ? Theme.butter : Theme.cream
            currency: "icon/builder"
            amount: Game.TOMA.BuildersText
        },
        Purse {
            currency: "icon/renown"
            amount: Game.TOMA.RenownRank
        },
        Bar {
            y: (Theme.big - height) / 2
            width: 160
            fill: Theme.carrot
            value: Game.TOMA.RenownProgress
            text: Game.TOMA.RenownText
        }
    ]

    Rectangle {
        anchors.fill: parent
        anchors.rightMargin: side.width + Theme.gap
        visible: !Game.TRC.Open
        radius: Theme.gap
        color: Theme.ink

        Backdrop {
            id: valley

            anchors.margins: Theme.line
            verticalAlignment: Image.AlignTop
            art: "mining/meadow"

            MouseArea {
                anchors.fill: parent
                onClicked: Game.TOMA.Unselect()
            }
            Repeater {
                model: 3

                Rectangle {
                    required property int index

                    y: (index + 1) * valley.height / 3 - height - Theme.line
                    width: valley.width
                    height: Theme.gap + Theme.line
                    color: Theme.sand
                }
            }
            Repeater {
                // Three streets of six, five and six; the town grows towards the mountains.
                model: [15, 11, 16, 12, 13, 14, 6, 7, 9, 8, 10, 0, 1, 2, 3, 4, 5]

                BuildingView {
                    required property int index
                    required property int modelData
                    readonly property int street: index < 6 ? 0 : index < 11 ? 1 : 2
                    readonly property real streetHeight: (valley.height - Theme.line) / 3

                    objectName: "building" + modelData
                    x: (index - 5.5 * street) * width
                    y: (street + 1) * streetHeight - height
                    width: valley.width / 6
                    height: Math.min(streetHeight, 1.2 * width)
                    building: Game.TOMA.Buildings[modelData]
                    onClicked: Game.TOMA.ClickBuilding(modelData)
                }
            }
        }
    }
    Repeater {
        model: Game.TRC.Open ? 1 : 0

        TradeHall {
            width: parent?.width ?? 0
            height: parent?.height ?? 0
        }
    }
    ColumnLayout {
        id: side

        anchors.right: parent.right
        visible: !Game.TRC.Open
        width: Math.max(3.6 * Theme.tap, page.width - 770)
        height: parent.height
        spacing: Theme.line

        RowLayout {
            Layout.fillHeight: false
            visible: page.chosen

            OneLine {
                Layout.fillWidth: true
                Layout.preferredHeight: Theme.heading
                strong: true
                text: page.chosen?.Title ?? ""
            }
            OneLine {
                strong: true
                fontSizeMode: Text.FixedSize
                tagged: "<sprite=clock> " + (page.chosen?.TimeText ?? "")
            }
        }
        TextPanel {
            Layout.fillWidth: true
            Layout.fillHeight: true
            compact: true
            text: page.chosen?.Description ?? qsTrId("TownMain.Greeting") + (Game.TOMA.AutoBuildOwned ? "\n\n" + qsTrId("TownMain.AutoBuildInfo") : "")
        }
        Fact {
            visible: value
            name: qsTrId("TranslationOneTime.Bonus")
            value: page.chosen?.Bonus ?? ""
        }
        Grid {
            visible: page.chosen
            columns: 2

            Repeater {
                model: 3

                Price {
                    required property int index
                    readonly property mineralCost cost: page.costs[index] ?? page.noCost

                    visible: price
                    width: side.width / 2
                    room: width
                    currency: cost.icon
                    price: cost.amount
                    affordable: !cost.lacking
                }
            }
        }
        RowLayout {
            Layout.fillHeight: false

            PushButton {
                Layout.fillWidth: true
                implicitWidth: Theme.tap
                objectName: "build"
                visible: page.chosen
                enabled: Game.TOMA.BuilderFree && !page.chosen?.InWork
                refusal: enabled && !page.chosen?.Affordable ? qsTrId("Controls.NotEnough") : ""
                text: page.chosen?.InWork ? qsTrId("TownMain.InWork") : Game.TOMA.BuilderFree ? qsTrId("TownMain.Build") : qsTrId("TownMain.NoBuilder")
                onClicked: page.chosen.ClickBuild()
            }
            PushButton {
                Layout.fillWidth: !page.chosen
                implicitWidth: Theme.tap
                objectName: "trade"
                visible: Game.TRC.Built
                face: Theme.butter
                icon: "icon/trade"
                text: page.chosen ? "" : qsTrId("TownMain.TradeCenterTitle")
                name: text ? "" : qsTrId("TownMain.TradeCenterTitle")
                onClicked: Game.TRC.ClickTradeCenter()

                Badge {
                    count: Game.TRC.ChargesFull ? 1 : 0
                }
            }
        }
    }
    MessageBox {
        shown: Game.OTPM.TourStep === OutpostMain.Finish
        icon: "icon/town"
        text: qsTrId("OutpostMain.FirstTimeText[6]")
        onAccepted: Game.OTPM.FinishFirstTimeOutpostFinalPart()
    }
}
