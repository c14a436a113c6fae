pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Grelwick

// The values of the selected item, of the one on the anvil or of all that is worn, and what can be done with it.
Panel {
    id: sheet

    readonly property Bag bag: Game.E2M.Bag
    readonly property EnhancingItemController anvil: Game.E2M.Anvil
    readonly property list<factRow> lines: bag.Description

    ColumnLayout {
        anchors.fill: parent
        anchors.margins: 8
        spacing: 4

        Rectangle {
            readonly property color rarity: sheet.bag.Colour || Theme.sand

            Layout.fillWidth: true
            Layout.preferredHeight: sheet.bag.Title.includes("\n") ? 78 : 60
            radius: Theme.gap
            color: rarity

            Words {
                anchors.fill: parent
                anchors.margins: 4
                horizontalAlignment: Text.AlignHCenter
                font.pixelSize: Theme.small
                minimumPixelSize: 13
                strong: true
                color: parent.rarity.hslLightness > 0.53 ? Theme.ink : "white"
                text: sheet.bag.Title
            }
        }
        Scroll {
            Layout.fillWidth: true
            Layout.fillHeight: true
            contentHeight: values.height

            Column {
                id: values

                width: parent.width - Theme.gap

                Repeater {
                    model: sheet.lines.length

                    Value {
                        required property int index

                        line: sheet.lines[index] ?? Theme.noFact
                    }
                }
            }
        }
        Words {
            visible: !sheet.bag.Colour
            Layout.fillWidth: true
            Layout.leftMargin: Theme.gap
            Layout.rightMargin: Theme.gap
            Layout.preferredHeight: Theme.tap
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: Theme.fine
            minimumPixelSize: 13
            color: Theme.faded
            text: qsTrId("Inventory2Main.ItemStatsDisplayedHere")
        }
        RowLayout {
            visible: sheet.bag.HasSelection
            Layout.fillHeight: false

            PushButton {
                Layout.fillWidth: true
                Layout.preferredWidth: 1
                enabled: sheet.bag.CanWear
                sound: ""
                text: enabled ? qsTrId("Inventory2Main.Wear") : qsTrId("Inventory2Main.Worn")
                onClicked: sheet.bag.WearSelected()
            }
            PushButton {
                objectName: "compare"
                visible: sheet.anvil.Unlocked
                Layout.fillWidth: true
                Layout.preferredWidth: 1.4
                face: Theme.sand
                text: sheet.bag.CompareBase ? qsTrId("Inventory2Main.CompareBase") : qsTrId("Inventory2Main.CompareEnhanced")
                onClicked: sheet.bag.ClickCompareBase()

                Pointer {
                    visible: sheet.bag.CompareHint
                    fromBelow: true
                }
            }
            PushButton {
                objectName: "lock"
                Layout.preferredWidth: Theme.tap
                face: sheet.bag.SelectionLocked ? Theme.carrot : Theme.sand
                icon: sheet.bag.SelectionLocked ? "icon/lock" : "icon/unlock"
                name: qsTrId("Inventory2Main.Lock")
                onClicked: sheet.bag.LockSelected()
            }
        }
        Fact {
            visible: sheet.anvil.Busy
            name: qsTrId("FarmingMain.Held")
            value: sheet.anvil.Stock
        }
        RowLayout {
            visible: sheet.anvil.Busy
            Layout.fillHeight: false

            InputField {
                objectName: "levels"
                Layout.preferredWidth: Theme.tap + Theme.gap
                inputMethodHints: Qt.ImhDigitsOnly
                value: sheet.anvil.Levels
                onTyped: text => sheet.anvil.RefineValueChanged(text)
            }
            PriceButton {
                objectName: "enhance"
                Layout.fillWidth: true
                repeats: false
                gain: qsTrId("Inventory2Main.RefineCosts")
                currency: sheet.anvil.Material
                price: sheet.anvil.Cost
                affordable: sheet.anvil.Affordable
                onClicked: sheet.anvil.RefineSelectedItem()
            }
        }
    }

    component Value: Item {
        id: value

        required property factRow line

        width: values.width
        height: Math.max(34, figures.height + 2)

        Icon {
            anchors.verticalCenter: parent.verticalCenter
            width: 26
            art: value.line.icon
        }
        Words {
            x: 30
            width: figures.x - x - 4
            height: parent.height
            font.pixelSize: Theme.fine
            minimumPixelSize: 13
            lineHeight: 0.8
            text: value.line.name
        }
        Column {
            id: figures

            anchors.right: parent.right
            anchors.verticalCenter: parent.verticalCenter
            spacing: -7

            Words {
                anchors.right: parent.right
                font.pixelSize: Theme.fine
                strong: true
                text: value.line.value
            }
            Words {
                visible: tagged
                anchors.right: parent.right
                font.pixelSize: Theme.tiny
                tagged: value.line.remark
            }
        }
    }
}
