import QtQuick
import Grelwick

// An item or a gem that was just found jumps up from the field, shows its name and fades.
Item {
    id: notice

    readonly property int finds: Game.EQD.Finds
    required property real room // to its right
    property foundThing find
    property real lift: 0

    onFindsChanged: {
        find = Game.EQD.Find;
        if (finds > 0 && Game.STM.BattlefieldShown && !Game.OCF.Current)
            jump.restart();
    }
    visible: jump.running
    transform: Translate {
        y: -notice.lift
    }

    Card {
        id: card

        x: -view.width / 4
        y: -height / 2
        width: name.x + name.width + Theme.margin
        height: 56
        edge: notice.find.colour || Theme.bark
        depth: 9

        OneLine {
            id: name

            x: view.width * 0.75 + Theme.gap
            width: Math.min(implicitWidth, notice.room - card.x - x - Theme.margin)
            anchors.verticalCenter: parent.verticalCenter
            strong: true
            minimumPixelSize: Theme.least
            text: notice.find.name
        }
    }
    ItemView {
        id: view

        anchors.centerIn: parent
        width: 100
        height: 100
        rotation: -6
        frame: notice.find.frame
        picture: notice.find.picture
    }
    SequentialAnimation {
        id: jump

        PropertyAction {
            target: notice
            property: "opacity"
            value: 1
        }
        ParallelAnimation {
            NumberAnimation {
                target: notice
                property: "lift"
                from: 0
                to: 200
                duration: 450
                easing.type: Easing.OutBack
            }
            NumberAnimation {
                target: notice
                property: "scale"
                from: 0.2
                to: 1
                duration: 350
            }
        }
        PauseAnimation {
            duration: 2200
        }
        NumberAnimation {
            target: notice
            property: "opacity"
            to: 0
            duration: 2 * Theme.soft
        }
    }
}
