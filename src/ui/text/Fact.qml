import QtQuick
import QtQuick.Layouts
import Grelwick

// A line with a name on the left and its value on the right.
RowLayout {
    property alias name: name.text
    property alias value: value.text
    property alias ink: value.color

    Layout.fillHeight: false
    Layout.leftMargin: Theme.gap / 2
    Layout.rightMargin: Theme.gap / 2

    Words {
        id: name

        Layout.fillWidth: true
        Layout.preferredWidth: wholeName.advanceWidth + 2
        Layout.preferredHeight: value.height
        wrapMode: Text.NoWrap
        minimumPixelSize: 12
        font.pixelSize: Theme.small
        color: Theme.soil
    }
    Words {
        id: value

        Layout.fillWidth: true
        Layout.preferredWidth: wholeValue.advanceWidth + 2
        Layout.preferredHeight: Theme.heading - 2
        horizontalAlignment: Text.AlignRight
        wrapMode: Text.NoWrap
        minimumPixelSize: 13
        strong: true
        color: Theme.moss
    }
    // A text that has shrunk would ask for no more room than that, and never grow again.
    TextMetrics {
        id: wholeName

        font: name.font
        text: name.text
    }
    TextMetrics {
        id: wholeValue

        font: value.font
        text: value.text
    }
}
