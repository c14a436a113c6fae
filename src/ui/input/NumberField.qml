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
            readonly property bool owned: index < field.amount.PresetsUnlocked

            width: field.narrow ? Theme.tap : 112
            face: Theme.butter
            name: qsTrId("Controls.Preset")
            refusal: owned ? "" : qsTrId("Controls.PresetLocked")
            holdTime: owned ? 600 : 0
            icon: owned ? "" : "icon/lock"
            text: owned ? field.amount.PresetTexts[index] : ""
            wrapMode: Text.NoWrap // or a number would break after its point
            minimumPixelSize: Theme.least
            onClicked: field.amount.LoadPreset(index)
            onLongPressed: field.amount.SavePreset(index)
        }
    }
}
