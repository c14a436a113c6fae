pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// Many choices of which one holds. It is used like a ChoiceRow.
PushButton {
    id: choices

    property var options: []
    property int selected: 0
    signal chosen(int index)

    implicitWidth: 300
    face: Theme.cream
    onClicked: {
        const corner = mapToItem(popup, 0, 0);
        sheet.x = Math.max(Theme.gap, Math.min(corner.x, popup.width - sheet.width - Theme.gap));
        sheet.y = Math.max(Theme.gap, Math.min(corner.y + height, popup.height - sheet.height - Theme.gap));
        popup.open();
        list.positionViewAtIndex(selected, ListView.Center);
    }
    onVisibleChanged: popup.close()

    Words {
        anchors.fill: parent
        anchors.margins: Theme.gap
        anchors.leftMargin: Theme.corner
        anchors.rightMargin: 48
        strong: true
        text: choices.options[choices.selected] ?? ""
    }
    Icon {
        x: parent.width - width - Theme.gap
        anchors.verticalCenter: parent.verticalCenter
        width: 32
        art: "icon/arrow-down"
    }
    Modal {
        id: popup

        shade: "transparent"
        onPressedBeside: close()
        onBackPressed: close()

        Card {
            id: sheet

            readonly property int row: Theme.tap - Theme.gap

            width: choices.width
            height: Math.min(choices.options.length * row + 2 * Theme.gap, popup.height - 2 * Theme.gap, 6.8 * row)

            ScrollList {
                id: list

                anchors.fill: parent
                anchors.margins: Theme.gap
                boundsBehavior: Flickable.StopAtBounds
                model: popup.visible ? choices.options.length : 0

                delegate: Rectangle {
                    id: option

                    required property int index

                    width: list.width
                    height: sheet.row
                    radius: Theme.gap
                    color: index === choices.selected ? Theme.butter : index % 2 ? Theme.cream : "transparent"

                    Words {
                        anchors.fill: parent
                        anchors.margins: Theme.gap
                        text: choices.options[option.index] ?? ""
                    }
                    Press {
                        sound: "AudioEffectClickMenu2"
                        onTapped: {
                            choices.chosen(option.index);
                            popup.close();
                        }
                    }
                }
            }
        }
    }
}
