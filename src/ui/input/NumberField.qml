pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// An amount to type, "2.5K" or "50%", with its four presets: a tap loads one, a long press saves it.
Row {
    id: field

    required property AmountField amount
    property bool narrow: false

    spacing: narrow ? Theme.gap / 2 : Theme.gap

    InputField {
        width: field.narrow ? 168 : 220
        value: field.amount.Text
        onEntered: text => field.amount.Enter(text)
    }
    Repeater {
        model: 4

        PushButton {
            required property int index

            width: field.narrow ? Theme.tap : 112
            face: Theme.butter
            enabled: index < field.amount.PresetsUnlocked
            holdTime: 600
            icon: enabled ? "" : "icon/lock"
            text: enabled ? field.amount.PresetTexts[index] : ""
            onClicked: field.amount.LoadPreset(index)
            onLongPressed: field.amount.SavePreset(index)
        }
    }
}
