pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// A building on its plot, or the dream of one, with a plaque for its level or the time that the work still takes.
Item {
    id: view

    required property Building building
    readonly property bool selected: Game.TOMA.Selected === building
    readonly property string level: building.LevelText
    signal clicked

    onLevelChanged: grown.jump()

    Rectangle {
        anchors.fill: parent
        visible: view.selected
        radius: Theme.corner
        color: Qt.alpha(Theme.paper, 0.6)
        border.color: Theme.carrot
        border.width: Theme.line
    }
    Layer {
        art: view.building.Stands ? "" : "mining/plot"
    }
    Layer {
        id: house

        transformOrigin: Item.Bottom
        opacity: view.building.Locked ? 0.15 : !view.building.Stands ? 0.4 : view.building.Closed ? 0.65 : 1
        art: view.building.Picture
    }
    Layer {
        art: view.building.InWork ? "mining/scaffold" : view.building.Closed ? "mining/boards" : ""
    }
    Mark {
        anchors.right: parent.right
        art: view.building.CanStart ? "icon/builder" : ""
    }
    Mark {
        art: view.building.Automatic ? "icon/auto" : ""
    }
    Rectangle {
        anchors.horizontalCenter: parent.horizontalCenter
        anchors.bottom: parent.bottom
        visible: view.building.Locked
        width: view.width - Theme.gap / 2
        height: Theme.big + 2
        radius: Theme.gap
        color: Theme.cream

        Icon {
            anchors.horizontalCenter: parent.horizontalCenter
            anchors.bottom: parent.top
            width: 36
            art: "icon/lock"
        }
        Words {
            anchors.fill: parent
            anchors.margins: Theme.line
            horizontalAlignment: Text.AlignHCenter
            lineHeight: 0.85
            font.pixelSize: Theme.small
            minimumPixelSize: Theme.least
            text: view.building.Locked ? Markup.Wordwise(view.building.Requirement) : ""
        }
    }
    Plate {
        id: plaque

        anchors.horizontalCenter: parent.horizontalCenter
        anchors.bottom: parent.bottom
        visible: view.building.Stands || view.building.InWork
        width: view.building.InWork ? view.width - Theme.gap : Math.max(Theme.big, words.implicitWidth + Theme.margin)
        height: 28
        radius: height / 2
        color: Theme.paper
        border.width: Theme.thinLine

        Rectangle {
            x: 3
            y: 3
            visible: view.building.InWork
            width: height + (plaque.width - 6 - height) * Math.min(1, view.building.Progress)
            height: plaque.height - 6
            radius: height / 2
            color: Theme.butter
        }
        OneLine {
            id: words

            anchors.centerIn: parent
            width: Math.min(implicitWidth, plaque.width - Theme.gap)
            font.pixelSize: Theme.small
            strong: true
            tagged: view.building.InWork ? `${view.level} · ${view.building.TimeText}` : view.level
        }
    }
    Pop {
        id: grown

        target: house
    }
    Press {
        name: view.building.Title
        refusal: view.building.Refusal
        holdTime: Game.TOMA.AutoBuildOwned ? 600 : 0
        sound: "AudioEffectClickMenu2"
        onLongPressed: view.building.HoldBuildingAutoBuild()
        onTapped: view.clicked()
    }

    component Layer: Picture {
        anchors.fill: parent
        anchors.topMargin: -Theme.gap
        anchors.bottomMargin: Theme.gap / 2
        verticalAlignment: Image.AlignBottom
    }
    // At the foot of the house: beside a narrow one's roof it would seem to be a neighbor's.
    component Mark: Icon {
        y: plaque.y + Theme.line - height
        width: 32
    }
}
