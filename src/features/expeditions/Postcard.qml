pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// A place: its picture with the pets that live there, its room, its bonus, and what a team finds there.
Card {
    id: card

    required property ExpeditionPlace place
    readonly property string requirement: place.Requirement
    readonly property bool open: !requirement

    color: place.Visited ? Theme.butter : Theme.cream

    PlaceView {
        id: view

        x: 8
        y: 8
        width: parent.width - 16
        height: parent.height - 120
        place: card.place
        caption: card.open ? card.place.Room : ""

        Row {
            id: dwellers

            // A Repeater's items outlive a postcard that its grid has let go, so they read no place themselves.
            readonly property var pets: card.place.Pets

            anchors.right: parent.right
            anchors.bottom: parent.bottom
            anchors.margins: 4
            visible: card.open

            Repeater {
                model: dwellers.pets.length

                PetFigure {
                    required property int index

                    width: 52
                    pet: dwellers.pets[index] ?? 0
                }
            }
        }
        Icon {
            anchors.right: parent.right
            anchors.rightMargin: Theme.gap / 2
            y: 38
            visible: card.place.Visited
            width: 48
            art: "icon/expedition"
        }
    }
    Column {
        anchors.top: view.bottom
        anchors.topMargin: 4
        x: Theme.gap
        width: parent.width - 2 * x
        spacing: 2

        Bar {
            width: parent.width
            height: 26
            fill: Theme.tomato
            value: card.place.HealthShare
            shown: value
            text: card.place.Health
        }
        Row {
            spacing: 4

            Icon {
                width: 30
                art: card.place.BonusIcon
            }
            Fact {
                width: card.width - 2 * Theme.gap - x
                name: card.place.BonusName
                value: card.place.Bonus
            }
        }
        Item {
            width: parent.width
            height: 42

            Finds {
                pictures: card.place.Resources
            }
            Finds {
                anchors.right: parent.right
                pictures: card.place.Cards
            }
        }
    }
    Repeater {
        model: card.open ? 0 : 1

        LockCover {
            anchors.margins: Theme.line
            anchors.topMargin: view.y + view.height + 2
            radius: Theme.gap
            color: Theme.faded
            requirement: card.requirement
        }
    }

    component Finds: Row {
        id: finds

        property var pictures

        spacing: 2

        Repeater {
            model: finds.pictures.length

            Picture {
                required property int index

                width: 38
                height: 42
                art: finds.pictures[index] ?? ""

                Named {}
            }
        }
    }
}
