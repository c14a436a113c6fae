pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Grelwick

// Two farms compete for one slot, and each is shown with the way into it.
Modal {
    id: choice

    readonly property SaveSlot slot: Game.STS.Choice

    shown: slot
    onPressedBeside: Game.STS.CloseChoice()
    onBackPressed: Game.STS.CloseChoice()

    component Farm: Card {
        id: farm

        property string icon
        property string title
        property list<factRow> facts
        signal chosen

        Layout.fillWidth: true
        Layout.preferredWidth: 1
        Layout.preferredHeight: column.height + 2 * column.y
        color: Theme.cream

        Column {
            id: column

            x: 20
            y: 14
            width: farm.width - 2 * x
            spacing: Theme.gap

            Row {
                spacing: Theme.gap

                Icon {
                    width: 44
                    art: farm.icon
                }
                Words {
                    width: column.width - 44 - Theme.gap
                    height: 44
                    font.pixelSize: Theme.heading
                    strong: true
                    text: farm.title
                }
            }
            SlotSummary {
                room: column.width
                facts: farm.facts
            }
            PushButton {
                width: column.width
                text: qsTrId("OpeningMain.Continue")
                onClicked: farm.chosen()
            }
        }
    }

    Card {
        anchors.centerIn: parent
        width: 1080
        height: column.implicitHeight + 2 * Theme.margin

        MouseArea {
            anchors.fill: parent
        }
        ColumnLayout {
            id: column

            x: Theme.margin
            y: Theme.margin
            width: parent.width - 2 * x
            spacing: Theme.margin

            Words {
                Layout.fillWidth: true
                horizontalAlignment: Text.AlignHCenter
                fontSizeMode: Text.FixedSize
                text: qsTrId("StartingScreen.TwoFarms")
            }
            RowLayout {
                spacing: Theme.margin

                Farm {
                    objectName: "thisDevice"
                    icon: "icon/save"
                    title: qsTrId("StartingScreen.ThisDevice")
                    facts: choice.slot?.FileSummary ?? []
                    onChosen: Game.STS.Choose(false)
                }
                Farm {
                    objectName: "cloud"
                    icon: "icon/cloud"
                    title: qsTrId("StartingScreen.Cloud")
                    facts: choice.slot?.CloudSummary ?? []
                    onChosen: Game.STS.Choose(true)
                }
            }
        }
    }
}
