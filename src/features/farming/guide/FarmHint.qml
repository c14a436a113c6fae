import QtQuick
import Grelwick

// What the farm's tutorial has to say about its step.
Card {
    id: hint

    readonly property FarmTutorial guide: Game.FAMA.Guide

    height: column.height + Theme.margin
    color: Theme.butter
    edge: Theme.carrot

    // What it hides can't be pressed, nor asked for its name.
    MouseArea {
        anchors.fill: parent
        hoverEnabled: true
    }
    Column {
        id: column

        anchors.centerIn: parent
        width: parent.width - 3 * Theme.gap
        spacing: Theme.gap / 2

        Words {
            width: parent.width
            font.pixelSize: Theme.small
            fontSizeMode: Text.FixedSize
            tagged: hint.guide.Hint
        }
        PushButton {
            objectName: "understood"
            anchors.right: parent.right
            width: 2 * Theme.tap
            visible: hint.guide.Explains
            text: qsTrId("Controls.OK")
            navigates: true
            onClicked: hint.guide.FinishReading()
        }
    }
}
