pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Grelwick

// The values of the selected item, of the one on the anvil or of all that is worn, and what can be done with it.
Rectangle {
    id: sheet

    readonly property Bag bag: Game.E2M.Bag
    readonly property EnhancingItemController anvil: Game.E2M.Anvil
    readonly property string description: bag.Description
    readonly property var lines: description ? description.split("\n").map(line => line.split("\t")) : []

    radius: Theme.corner
    color: Theme.cream
    border.color: Theme.sand
    border.width: 3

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
                color: parent.rarity.hslLightness > 0.56 ? Theme.ink : "white"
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

                        cells: sheet.lines[index] ?? ["", "", "", ""]
                    }
                }
            }
        }
        Words {
            visible: !sheet.bag.Colour
            Layout.fillWidth: true
            Layout.preferredHeight: Theme.tap
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: Theme.small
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
        RowLayout {
            visible: sheet.anvil.Busy
            Layout.fillHeight: false

            InputField {
                objectName: "levels"
                Layout.preferredWidth: Theme.tap + Theme.gap
                inputMethodHints: Qt.ImhDigitsOnly
                value: sheet.anvil.Levels
                onEntered: text => sheet.anvil.RefineValueChanged(text)
            }
            PushButton {
                objectName: "enhance"
                Layout.fillWidth: true
                face: sheet.anvil.Affordable ? Theme.leaf : Theme.sand
                sound: ""
                onClicked: sheet.anvil.RefineSelectedItem()

                Picture {
                    x: Theme.gap
                    anchors.verticalCenter: parent.verticalCenter
                    width: 48
                    height: 48
                    art: sheet.anvil.Material
                }
                Words {
                    anchors.fill: parent
                    anchors.margins: 5
                    anchors.leftMargin: 60
                    lineHeight: 0.85
                    horizontalAlignment: Text.AlignHCenter
                    font.pixelSize: Theme.small
                    minimumPixelSize: 13
                    strong: true
                    color: sheet.anvil.Affordable ? Theme.ink : Theme.warning
                    text: sheet.anvil.Cost
                }
            }
        }
    }

    component Value: Item {
        id: value

        // Icon, name, value, difference.
        required property var cells

        width: values.width
        height: 34

        Picture {
            anchors.verticalCenter: parent.verticalCenter
            width: 26
            height: 26
            art: value.cells[0]
        }
        Cell {
            x: 30
            width: amount.x - x
            horizontalAlignment: Text.AlignLeft
            wrapMode: Text.WordWrap
            lineHeight: 0.8
            text: value.cells[1]
        }
        Cell {
            id: amount

            anchors.right: difference.left
            anchors.rightMargin: 4
            width: Math.min(implicitWidth + 4, value.width * 0.28)
            strong: true
            text: value.cells[2]
        }
        Cell {
            id: difference

            anchors.right: parent.right
            width: tagged ? value.width * 0.27 : 0
            tagged: value.cells[3]
        }
    }
    component Cell: Words {
        height: parent.height
        horizontalAlignment: Text.AlignRight
        wrapMode: Text.NoWrap
        font.pixelSize: 18
        minimumPixelSize: 13
    }
}
