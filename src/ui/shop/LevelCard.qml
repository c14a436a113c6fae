import QtQuick
import Grelwick

// A card of a shop. All of it is the button; where purchases can come by themselves, its picture switches that.
Item {
    id: root

    required property ShopCard card
    required property string currency
    property bool markable
    readonly property bool locked: card.Requirement

    PushButton {
        anchors.fill: parent
        enabled: !root.locked
        opacity: 1
        face: enabled ? Theme.paper : Theme.sand
        sound: ""
        repeats: true
        onClicked: {
            if (root.card.Affordable)
                bought.restart();
            else
                price.refuse();
            root.card.Buy();
        }

        Plate {
            x: Theme.line * 1.5
            anchors.verticalCenter: parent.verticalCenter
            width: Theme.tap - Theme.gap
            height: width
            radius: width / 2
            color: root.locked ? "transparent" : root.card.Auto ? Theme.leaf : root.markable ? Theme.sand : "transparent"
            border.width: color.a ? Theme.line - 1 : 0

            Icon {
                anchors.centerIn: parent
                anchors.verticalCenterOffset: root.locked ? 0 : -Theme.line
                width: 0.7 * parent.width
                opacity: root.locked ? 0.5 : 1
                art: root.card.Icon
            }
            Icon {
                visible: root.locked || root.card.Auto
                anchors.right: parent.right
                width: Theme.text
                art: root.locked ? "icon/lock" : "icon/auto"
            }
            Plate {
                id: badge

                visible: !root.locked
                anchors.horizontalCenter: parent.horizontalCenter
                anchors.bottom: parent.bottom
                width: Math.max(Theme.heading, level.width + Theme.gap)
                height: Theme.text
                radius: height / 2
                color: Theme.butter
                border.width: Theme.thinLine

                OneLine {
                    id: level

                    anchors.centerIn: parent
                    font.pixelSize: minimumPixelSize
                    strong: true
                    text: root.card.Level
                }
            }
        }
        Item {
            anchors.fill: parent
            anchors.margins: Theme.line + 1
            anchors.leftMargin: Theme.tap
            anchors.rightMargin: 2 * Theme.line

            Line {
                id: title

                height: Theme.text + 4
                strong: true
                text: root.card.Title
            }
            // What the purchase brings, or what opens it.
            Line {
                anchors.top: title.bottom
                anchors.topMargin: -Theme.line
                anchors.bottom: root.locked ? parent.bottom : tag.top
                wrapMode: root.locked ? Text.WordWrap : Text.NoWrap
                color: root.locked ? Theme.ink : Theme.moss
                text: root.card.Requirement.replace("\n", " ") || root.card.Effect
            }
            Rectangle {
                id: tag

                visible: !root.locked
                anchors.bottom: parent.bottom
                anchors.bottomMargin: Theme.line / 2
                width: parent.width
                height: Theme.heading
                radius: Theme.gap
                color: root.card.Affordable ? Theme.leaf : Theme.sand
                border.color: Qt.darker(color, 1.2)
                border.width: Theme.line / 2

                Line {
                    width: price.x
                    height: parent.height
                    leftPadding: Theme.gap
                    strong: true
                    text: root.card.Count
                }
                Price {
                    id: price

                    anchors.right: parent.right
                    anchors.rightMargin: Theme.gap
                    anchors.verticalCenter: parent.verticalCenter
                    room: 0.55 * parent.width
                    currency: root.currency
                    price: root.card.Price
                    affordable: root.card.Affordable
                }
            }
        }
    }
    Pop {
        id: bought

        target: badge
    }
    Press {
        enabled: root.markable && !root.locked
        anchors.fill: undefined
        width: Theme.tap
        height: parent.height
        name: enabled ? qsTrId("CardShop.AllAuto") : ""
        onTapped: root.card.ClickAuto()
    }

    component Line: OneLine {
        width: parent.width
        font.pixelSize: Theme.small
        minimumPixelSize: 14
    }
}
