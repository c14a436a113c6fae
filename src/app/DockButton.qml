import QtQuick
import Grelwick

// Opens a window, or says what will open it.
Item {
    id: button

    required property WindowButton feature
    readonly property bool open: Game.OCF.Current === feature.Name

    width: 100
    height: 96

    Rectangle {
        anchors.fill: parent
        radius: Theme.corner
        color: button.open ? Theme.butter : Theme.cream
        opacity: button.feature.Locked ? 0.45 : 1
        border.color: Theme.ink
        border.width: Theme.line
    }
    Picture {
        anchors.horizontalCenter: parent.horizontalCenter
        y: press.pressed ? 11 : 7
        width: 54
        height: 54
        art: button.feature.Icon
        opacity: button.feature.Locked ? 0.5 : 1
    }
    Words {
        y: 61
        x: 4
        width: parent.width - 8
        height: 30
        horizontalAlignment: Text.AlignHCenter
        wrapMode: Text.NoWrap
        font.pixelSize: 18
        minimumPixelSize: 12
        text: button.feature.Title
    }
    Picture {
        visible: button.feature.Locked
        anchors.right: parent.right
        anchors.rightMargin: 4
        y: 4
        width: 34
        height: 34
        art: "icon/lock"
    }
    Press {
        id: press

        anchors.fill: parent
        onTapped: {
            Game.ADM.PlaySound("AudioEffectClickMenu1");
            Game.OCF.Open(button.feature.Name);
        }
    }
}
