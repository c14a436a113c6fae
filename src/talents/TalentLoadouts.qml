pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Grelwick

// Two saved trees for each class, and beside them the chosen one.
RowLayout {
    id: page

    readonly property int sideWidth: 380

    spacing: Theme.gap

    ColumnLayout {
        spacing: 0

        ScrollList {
            id: classes

            Layout.fillWidth: true
            Layout.fillHeight: true
            spacing: Theme.gap / 2
            model: 6
            onHeightChanged: Qt.callLater(() => classes.positionViewAtIndex(Game.BAT.CurrentClass - 1, ListView.Contain)) // qmllint disable
            delegate: ClassRow {
                width: ListView.view.width - Theme.gap
            }
        }
        Switch {
            Layout.fillWidth: true
            text: qsTrId("BattleTalentLoadout.AutoLoadoutTitle")
            on: Game.BATL.AutoLoadoutOn
            onClicked: Game.BATL.AutoLoadoutOnOff()

            LockCover {
                visible: Game.BATL.AutoLoadoutLocked
                anchors.topMargin: Theme.gap
                color: Theme.faded
                requirement: qsTrId("BattleTalentLoadout.AutoLoadoutLocked")
            }
        }
    }
    ColumnLayout {
        Layout.fillWidth: false
        Layout.preferredWidth: page.sideWidth
        spacing: Theme.gap / 2

        InputField {
            objectName: "loadout name"
            Layout.fillWidth: true
            enabled: Game.BATL.AnyChosen
            maximumLength: 32767
            placeholder: enabled ? "" : qsTrId("BattleTalentLoadout.Choose")
            value: Game.BATL.ChosenName
            onEntered: text => Game.BATL.ChangeLoadoutName(text)
        }
        TalentSums {
            visible: !Game.BATL.TellsOfAutoLoadout
            Layout.fillWidth: true
            Layout.fillHeight: true
            model: Game.BATL.Sums
        }
        TextPanel {
            visible: Game.BATL.TellsOfAutoLoadout
            Layout.fillWidth: true
            Layout.fillHeight: true
            text: "<b>" + qsTrId("BattleTalentLoadout.AutoLoadoutTitle") + "</b>\n" + qsTrId("BattleTalentLoadout.AutoLoadoutDescription")
        }
        Row {
            spacing: Theme.gap

            PushButton {
                width: (page.sideWidth - Theme.gap) / 2
                refusal: Game.BATL.SaveRefusal
                icon: "icon/save"
                text: qsTrId("TranslationOneTime.Save")
                onClicked: Game.BATL.LoadoutSave()
            }
            PushButton {
                width: (page.sideWidth - Theme.gap) / 2
                refusal: Game.BATL.LoadRefusal
                face: Theme.butter
                icon: "icon/auto"
                text: qsTrId("TranslationOneTime.Load")
                onClicked: Game.BATL.LoadoutSelect()
            }
        }
    }

    component ClassRow: RowLayout {
        id: row

        required property int index
        readonly property bool current: Game.BAT.CurrentClass === index + 1

        spacing: Theme.gap / 2

        Picture {
            Layout.preferredWidth: 80
            Layout.preferredHeight: 80
            art: "class/" + (row.index + 1)

            Icon {
                visible: row.current
                width: 32
                art: "icon/star"
            }
        }
        OneLine {
            Layout.preferredWidth: 130
            Layout.preferredHeight: Theme.tap
            minimumPixelSize: 13
            strong: row.current
            text: Game.BATL.Slots[2 * row.index].ClassName
        }
        SlotButton {
            objectName: slot.ClassName + " slot 1"
            slot: Game.BATL.Slots[2 * row.index]
        }
        SlotButton {
            slot: Game.BATL.Slots[2 * row.index + 1]
        }
    }

    component SlotButton: PushButton {
        id: button

        required property TalentLoadoutSlot slot

        Layout.fillWidth: true
        face: slot.Chosen ? Theme.butter : Theme.cream
        name: slot.Locked ? qsTrId("TranslationOneTime.Locked") : slot.Name
        refusal: slot.Locked ? qsTrId("BattleTalentLoadout.Locked") : ""
        onClicked: slot.Click()

        OneLine {
            visible: !button.slot.Locked
            x: Theme.corner
            y: 10
            width: parent.width - 2 * x
            height: 32
            elide: Text.ElideRight
            strong: true
            text: button.slot.Name
        }
        Price {
            visible: !button.slot.Locked
            x: Theme.corner
            y: 42
            currency: "icon/talents"
            price: button.slot.Points
        }
        Icon {
            visible: button.slot.IsTemplate
            x: parent.width - width - 10
            y: parent.height - height - 8
            width: 36
            art: "icon/auto"
        }
        LockCover {
            visible: button.slot.Locked
        }
    }
}
