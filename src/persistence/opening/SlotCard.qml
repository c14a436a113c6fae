import QtQuick
import QtQuick.Layouts
import Grelwick

// One save slot on the title screen: what it holds, and the ways into it. Its children stand beside its name.
Card {
    id: card

    required property SaveSlot slot
    property string title
    property string icon
    default property alias beside: heading.data

    implicitHeight: column.implicitHeight + 2 * column.y

    data: ColumnLayout {
        id: column

        x: 20
        y: 14
        width: card.width - 2 * x
        spacing: Theme.gap / 2

        RowLayout {
            id: heading

            spacing: Theme.gap

            Picture {
                Layout.preferredWidth: 44
                Layout.preferredHeight: 44
                art: card.icon
            }
            Words {
                Layout.fillWidth: true
                Layout.preferredHeight: 44
                font.pixelSize: Theme.heading
                strong: true
                text: card.title
            }
        }
        Words {
            Layout.fillWidth: true
            visible: card.slot.PrizesWait
            fontSizeMode: Text.FixedSize
            font.pixelSize: Theme.small
            color: Theme.soil
            text: `${Game.SEMA.TimeLeft}\n${qsTrId("SeasonMain.ClaimOnMain")}`
        }
        SlotSummary {
            visible: card.slot.CanLoad
            room: column.width
            facts: card.slot.Summary
        }
        RowLayout {
            visible: card.slot.CanLoad || card.slot.CanStart
            spacing: Theme.gap

            PushButton {
                Layout.fillWidth: true
                Layout.preferredWidth: 3
                visible: card.slot.CanLoad
                face: card.slot.Played ? Theme.leaf : Theme.cream
                text: card.slot.Played ? qsTrId("StartingScreen.LoadGame") : "----"
                onClicked: card.slot.Load()
            }
            PushButton {
                Layout.fillWidth: true
                Layout.preferredWidth: card.slot.Played ? 2 : 6
                visible: card.slot.CanStart
                face: card.slot.Played ? Theme.cream : Theme.leaf
                text: qsTrId("StartingScreen.NewGame")
                onClicked: card.slot.StartNewGame()
            }
        }
    }
}
