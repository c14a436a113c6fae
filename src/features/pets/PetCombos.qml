pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// The combos of one kind. Who isn't at hand remains a secret.
Scroll {
    id: page

    readonly property PetScreen pets: Game.PETM.Screen
    readonly property list<comboSight> combos: pets.ComboPage.Combos
    property comboSight noCombo

    contentHeight: column.height

    Column {
        id: column

        width: page.width - Theme.gap - 6
        spacing: Theme.gap / 2

        DropDown {
            objectName: "comboKind"
            width: parent.width
            options: page.pets.ComboPage.ComboKinds
            selected: page.pets.ComboPage.ComboKind
            onChosen: index => page.pets.ComboPage.ChooseComboKind(index)
        }
        Repeater {
            model: page.combos.length

            Rectangle {
                id: row

                required property int index
                readonly property comboSight combo: page.combos[index] ?? page.noCombo

                width: column.width
                height: Theme.tap + Theme.gap
                radius: Theme.corner
                color: combo.active ? Theme.butter : Theme.cream

                Row {
                    x: 6
                    y: 6
                    spacing: Theme.gap / 2

                    Repeater {
                        model: row.combo.pets.length

                        PetTile {
                            required property int index
                            readonly property int member: row.combo.pets[index] ?? 0
                            readonly property PetEntry known: page.pets.Pets[member]

                            enabled: known.Available
                            pet: enabled ? member : 0
                            selected: enabled && pet === page.pets.Selected
                            navigates: true
                            onClicked: page.pets.SelectPet(pet)

                            Words {
                                anchors.centerIn: parent
                                visible: !parent.enabled
                                font.pixelSize: Theme.big
                                strong: true
                                color: Theme.faded
                                text: "?"
                            }
                        }
                    }
                }
                Row {
                    anchors.right: parent.right
                    anchors.rightMargin: Theme.gap
                    anchors.verticalCenter: parent.verticalCenter
                    spacing: 4

                    Icon {
                        visible: row.combo.active
                        width: 36
                        art: "icon/check"
                    }
                    Words {
                        font.pixelSize: Theme.heading
                        strong: true
                        text: row.combo.power
                    }
                }
            }
        }
    }
}
