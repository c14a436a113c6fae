import QtQuick
import Grelwick

// A kettle, mortar or barrel below the tanks: how far it has come, and by how much that multiplies the boost.
Item {
    id: vessel

    required property DairyStation station
    property alias art: picture.art
    property bool levels: true
    readonly property bool locked: station.Locked

    height: Theme.tap

    Rectangle {
        visible: vessel.station.Selected
        anchors.fill: parent
        radius: Theme.gap
        color: Theme.butter
    }
    Picture {
        id: picture

        anchors.fill: parent
        anchors.margins: 2
        fillMode: Image.Stretch
        opacity: vessel.locked ? 0.4 : 1
    }
    Icon {
        visible: vessel.locked
        anchors.centerIn: parent
        width: 36
        art: "icon/lock"
    }
    Column {
        visible: !vessel.locked
        x: Theme.gap
        y: vessel.levels ? 17 : 22
        width: parent.width - 2 * x

        Lettering {
            font.pixelSize: vessel.levels ? Theme.small : Theme.fine
            text: vessel.station.AmountText
        }
        Lettering {
            font.pixelSize: Theme.fine
            color: Theme.butter
            text: vessel.station.BonusText
        }
        Bar {
            visible: vessel.levels
            x: Theme.gap / 2
            width: parent.width - 2 * x
            height: 14
            fill: vessel.station.Working ? Theme.leaf : Theme.sand
            value: vessel.station.Progress
        }
    }
    Press {
        name: vessel.station.Title
        sound: "AudioEffectClickMenu2"
        onTapped: vessel.station.Click()
    }

    component Lettering: OutlinedWords {
        width: parent.width
        height: 22
        horizontalAlignment: Text.AlignHCenter
        wrapMode: Text.NoWrap
        minimumPixelSize: Theme.least
    }
}
