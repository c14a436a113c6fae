import QtQuick
import QtQuick.Layouts
import Grelwick

// One page of a window.
Item {
    id: tab

    property string text
    property string icon
    // Shown on request while the tab has no text.
    property string name
    property bool selected
    property bool locked
    property alias refusal: press.refusal
    property alias steps: press.steps
    signal clicked

    Layout.fillWidth: true
    Layout.minimumWidth: Theme.tap
    Layout.maximumWidth: implicitWidth
    implicitWidth: Math.max(Theme.tap, (text ? label.implicitWidth : 0) + (icon ? 44 : 0) + 36)
    implicitHeight: Theme.tap

    Plate {
        y: tab.selected ? 0 : 8
        width: parent.width
        height: 68 - y
        radius: 14
        color: tab.selected ? Theme.butter : Theme.sand

        Icon {
            visible: tab.icon
            x: tab.text ? 14 : (parent.width - width) / 2
            anchors.verticalCenter: parent.verticalCenter
            width: 40
            opacity: tab.locked ? 0.4 : 1
            art: tab.icon
        }
        Words {
            id: label

            anchors.fill: parent
            anchors.leftMargin: tab.icon ? 58 : 10
            anchors.rightMargin: 10
            anchors.topMargin: Theme.line
            anchors.bottomMargin: Theme.line
            horizontalAlignment: Text.AlignHCenter
            minimumPixelSize: Theme.least
            strong: tab.selected
            opacity: tab.locked ? 0.65 : 1
            text: tab.text
        }
    }
    Icon {
        visible: tab.locked
        anchors.right: parent.right
        anchors.rightMargin: -4
        y: -4
        width: 32
        art: "icon/lock"
    }
    Press {
        id: press

        name: tab.text ? "" : tab.name
        navigates: true
        Accessible.role: Accessible.PageTab
        Accessible.name: tab.name || tab.text
        sound: "AudioEffectTurnPage1"
        onTapped: tab.clicked()
    }
}
