import QtQuick
import QtQuick.Layouts
import Grelwick

// A look at the chosen floor, and the way there.
RowLayout {
    spacing: Theme.margin

    Rectangle {
        id: view

        Layout.fillWidth: true
        Layout.fillHeight: true
        radius: Theme.gap / 2
        color: Theme.ink

        Backdrop {
            anchors.margins: Theme.line
            art: "scenery/" + (1000 + Game.POMA.FloorPlace)
        }
        Icon {
            anchors.right: parent.right
            anchors.bottom: parent.bottom
            anchors.margins: Theme.margin
            width: view.height * 0.4
            art: "potato/portal-" + Game.POMA.FloorPlace
        }
        Card {
            anchors.left: parent.left
            anchors.bottom: parent.bottom
            anchors.margins: Theme.margin
            width: 170
            height: 220

            Icon {
                id: portrait

                x: Theme.gap
                y: Theme.gap
                width: parent.width - 2 * x
                art: Game.POMA.ActiveSheet.Picture
            }
            OneLine {
                anchors.fill: parent
                anchors.margins: Theme.gap / 2
                anchors.topMargin: portrait.y + portrait.height
                horizontalAlignment: Text.AlignHCenter
                font.pixelSize: Theme.small
                minimumPixelSize: 13
                strong: true
                text: `${Game.POMA.ActiveSheet.Name}\n${Markup.Fill(qsTrId("TranslationOneTime.LevelNumber"), [Game.POMA.ActiveSheet.Level])}`
            }
        }
    }
    ColumnLayout {
        Layout.fillWidth: false
        Layout.preferredWidth: 4.5 * Theme.tap
        spacing: 2

        Words {
            Layout.alignment: Qt.AlignHCenter
            Layout.preferredHeight: Theme.heading + 2
            font.pixelSize: Theme.heading
            fontSizeMode: Text.FixedSize
            strong: true
            text: qsTrId("PortalMain.floorTitleString")
        }
        RowLayout {
            Layout.fillHeight: false
            spacing: Theme.gap / 2

            PushButton {
                Layout.preferredWidth: Theme.tap
                face: Theme.butter
                enabled: Game.POMA.FloorText !== "1"
                icon: "icon/minus"
                name: qsTrId("Controls.Previous")
                repeats: true
                onClicked: Game.POMA.StepFloor(false)
            }
            InputField {
                id: floor

                objectName: "floor"
                Layout.fillWidth: true
                Layout.preferredWidth: Theme.tap
                inputMethodHints: Qt.ImhDigitsOnly
                maximumLength: 12
                placeholder: `${qsTrId("PortalMain.floorInputFieldPlaceholderString")}-${Game.POMA.MaxFloorText}`
                value: Game.POMA.FloorText
                onTyped: text => Game.POMA.CheckInput(text)
            }
            PushButton {
                Layout.preferredWidth: Theme.tap
                face: Theme.butter
                enabled: Game.POMA.FloorText !== Game.POMA.MaxFloorText
                icon: "icon/plus"
                name: qsTrId("Controls.Next")
                repeats: true
                onClicked: Game.POMA.StepFloor(true)
            }
        }
        Fact {
            Layout.topMargin: Theme.gap / 2
            name: qsTrId("PortalMain.HighestFloor")
            value: Game.POMA.MaxFloorText
        }
        Fact {
            name: qsTrId("PortalMain.Estimate")
            value: Game.POMA.EstSeedText
        }
        Switch {
            Layout.fillWidth: true
            Layout.fillHeight: true
            Layout.minimumHeight: Theme.tap
            text: qsTrId("PortalMain.floorAutoText")
            on: Game.POMA.AutoFloor
            onClicked: Game.POMA.AutoFloorOnOff()
        }
        PushButton {
            Layout.fillWidth: true
            enabled: Game.POMA.CanEnter
            icon: enabled ? "icon/portal" : "icon/lock"
            text: enabled ? qsTrId("PortalMain.floorEnterButtonString") : qsTrId("PortalMain.NotInChallenge")
            refusal: Game.POMA.FloorText ? "" : `${qsTrId("PortalMain.floorTitleString")} ${floor.placeholder}`
            onClicked: Game.POMA.EnterPortal()
        }
    }
}
