pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// An amount to type, "2.5K" or "50%", with its four presets: a tap loads one, a long press saves it.
Row {
    id: field

    required property AmountField amount

    spacing: Theme.gap

    Rectangle {
        width: 220
        height: Theme.tap
        radius: Theme.corner
        color: "white"
        border.color: input.activeFocus ? Theme.carrot : Theme.ink
        border.width: Theme.line

        TextInput {
            id: input

            property bool editing: false

            anchors.fill: parent
            anchors.margins: 16
            clip: true
            verticalAlignment: TextInput.AlignVCenter
            color: Theme.ink
            font.family: "Nunito"
            font.weight: Font.Black
            font.pixelSize: Theme.heading
            selectByMouse: true
            onTextEdited: editing = true
            onEditingFinished: {
                field.amount.Enter(text);
                editing = false;
            }

            Binding on text {
                when: !input.editing
                value: field.amount.Text
                restoreMode: Binding.RestoreNone
            }
        }
    }
    Repeater {
        model: 4

        PushButton {
            required property int index

            width: 112
            face: Theme.butter
            enabled: !field.amount.PresetLocked(index)
            holdTime: 600
            text: field.amount.PresetText(index)
            onClicked: field.amount.LoadPreset(index)
            onLongPressed: field.amount.SavePreset(index)
        }
    }
}
