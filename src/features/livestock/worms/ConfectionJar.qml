import QtQuick
import Grelwick

// A confection on the shelf: its jar fills with sweets towards the next level.
Item {
    id: place

    required property Confection confection
    readonly property bool locked: confection.Locked
    readonly property real progress: locked ? 0 : confection.Progress
    // Where the jar stands.
    required property real shelf

    Item {
        id: jar

        anchors.horizontalCenter: parent.horizontalCenter
        y: place.shelf - height + 3
        width: Math.min(place.width - 4, (place.shelf - 6) * 6 / 7)
        height: width * 7 / 6
        opacity: place.locked ? 0.45 : 1

        Rectangle {
            visible: place.confection.Selected
            anchors.centerIn: parent
            width: place.width
            height: parent.height + 8
            radius: Theme.corner
            color: Theme.butter
        }
        Picture {
            anchors.fill: parent
            art: "worms/jar-back"
        }
        Item {
            y: jar.height - height
            width: jar.width
            height: Math.round(jar.height * (0.03 + 0.74 * place.progress))
            clip: true

            Picture {
                y: -parent.y
                width: jar.width
                height: jar.height
                art: "worms/sweets"
            }
        }
        Picture {
            anchors.fill: parent
            art: "worms/jar"
        }
        Icon {
            x: (jar.width - width) / 2
            y: jar.height * 0.63 - height / 2
            width: jar.width * 0.35
            art: place.confection.Icon
        }
    }
    Plate {
        visible: !place.locked
        anchors.horizontalCenter: parent.horizontalCenter
        y: place.shelf - 14
        z: 1
        width: Math.max(48, level.contentWidth + 20)
        height: 28
        radius: 14
        color: Theme.butter
        border.width: Theme.thinLine

        Words {
            id: level

            anchors.centerIn: parent
            font.pixelSize: Theme.fine
            strong: true
            text: place.confection.LevelText
        }
    }
    Card {
        x: 3
        y: place.shelf + 12
        width: parent.width - 2 * x
        height: parent.height - y - 8
        depth: 3
        radius: Theme.gap
        border.width: Theme.thinLine
        color: place.confection.Selected ? Theme.butter : place.locked ? Theme.sand : Theme.paper

        Words {
            id: name

            x: 8
            y: 4
            width: parent.width - 2 * x
            height: parent.height - 82
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: Theme.small
            minimumPixelSize: Theme.least
            lineHeight: 0.8
            text: Markup.Wordwise(place.confection.Title)
        }
        Column {
            visible: !place.locked
            anchors.top: name.bottom
            width: parent.width

            OneLine {
                width: parent.width
                height: 26
                horizontalAlignment: Text.AlignHCenter
                strong: true
                color: Theme.moss
                text: place.confection.BonusText
            }
            Invested {
                art: "icon/poop"
                text: place.confection.PoopText
            }
            Invested {
                art: "icon/larva"
                text: place.confection.LarvaText
            }
        }
        Words {
            visible: place.locked
            anchors.fill: parent
            anchors.margins: Theme.gap / 2
            anchors.topMargin: name.height + 8
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: Theme.fine
            minimumPixelSize: Theme.least
            strong: true
            text: place.confection.LockText
        }
    }
    Icon {
        visible: place.locked
        anchors.centerIn: jar
        anchors.verticalCenterOffset: jar.height * 0.13
        width: 52
        art: "icon/lock"
    }
    Press {
        sound: "AudioEffectClickMenu2"
        onTapped: place.confection.Click()
    }

    component Invested: Item {
        property alias art: icon.art
        property alias text: amount.text

        width: parent.width
        height: 23

        Icon {
            id: icon

            x: 8
            width: 23
        }
        OneLine {
            id: amount

            anchors.fill: parent
            anchors.leftMargin: 32
            anchors.rightMargin: 10
            horizontalAlignment: Text.AlignRight
            font.pixelSize: Theme.fine
            minimumPixelSize: Theme.least
        }
    }
}
