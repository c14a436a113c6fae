pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Grelwick

// The jewel with its sockets, and the tray of gems to put into them.
WindowFrame {
    id: frame

    readonly property Jewel jewel: Game.ARH.Jewel

    title: qsTrId("ArtifactHandler.ArtifactTitel")
    icon: "icon/gems"

    tools: [
        DropDown {
            options: frame.jewel.LoadoutNames
            selected: frame.jewel.Loadout
            onChosen: index => frame.jewel.SelectLoadout(index)
        },
        PushButton {
            face: Theme.butter
            icon: "icon/loadout"
            refusal: frame.jewel.LoadRefusal
            text: qsTrId("ArtifactHandler.Load")
            onClicked: frame.jewel.LoadLoadout()
        },
        PushButton {
            face: Theme.butter
            icon: "icon/save"
            text: qsTrId("ArtifactHandler.Save")
            onClicked: saving.open()
        }
    ]

    RowLayout {
        anchors.fill: parent
        spacing: Theme.gap

        Plate {
            Layout.preferredWidth: 330
            Layout.fillHeight: true
            radius: Theme.corner
            color: Qt.darker(Theme.plum, 1.5)

            Icon {
                id: medallion

                anchors.centerIn: parent
                width: Math.min(parent.width, parent.height) - Theme.gap
                art: frame.jewel.Picture

                Press {
                    objectName: "jewel"
                    name: qsTrId("ArtifactHandler.ArtifactTitel")
                    navigates: true
                    onTapped: frame.jewel.SelectJewel()
                }
                Item {
                    anchors.centerIn: parent
                    z: 1
                    width: medallion.width / 3
                    height: width

                    Pointer {
                        visible: frame.jewel.InvitesUpgrade
                    }
                }
                Repeater {
                    model: frame.jewel.Sockets

                    Rectangle {
                        id: socket

                        required property int index
                        required property JewelSocket modelData

                        objectName: "socket" + index
                        x: medallion.width * (0.5 + 0.335 * Math.sin(index * Math.PI / 3)) - radius
                        y: medallion.width * (0.5 - 0.335 * Math.cos(index * Math.PI / 3)) - radius
                        width: medallion.width * 0.24
                        height: width
                        radius: width / 2
                        color: modelData.Selected ? Theme.butter : modelData.Open ? Theme.ink : Theme.faded
                        border.color: modelData.Inviting ? Theme.carrot : Theme.ink
                        border.width: modelData.Inviting ? 6 : 3

                        Icon {
                            anchors.centerIn: parent
                            width: 36
                            art: socket.modelData.Inviting ? "icon/plus" : socket.modelData.Open ? "" : "icon/lock"
                        }
                        GemView {
                            anchors.fill: parent
                            anchors.margins: 8
                            gem: socket.modelData.Gem
                        }
                        Press {
                            anchors.fill: undefined
                            anchors.centerIn: parent
                            width: Theme.tap
                            height: Theme.tap
                            name: socket.modelData.Gem?.Name ?? (socket.modelData.Open ? "" : qsTrId("TranslationOneTime.Locked"))
                            onTapped: socket.modelData.SelectGemSlot()
                        }
                    }
                }
            }
        }
        Scroll {
            Layout.preferredWidth: tray.width + Theme.gap
            Layout.fillHeight: true
            contentHeight: tray.height

            Grid {
                id: tray

                columns: 4
                spacing: 2

                Repeater {
                    model: frame.jewel.Gems

                    Rectangle {
                        id: cell

                        required property int index
                        required property Artifact modelData

                        objectName: "gem" + index
                        width: Theme.tap
                        height: Theme.tap + 4
                        radius: Theme.gap
                        color: modelData.Selected ? Theme.butter : Theme.cream
                        border.color: modelData.Socketed ? Theme.plum : Theme.sand
                        border.width: modelData.Socketed ? 5 : 3

                        GemView {
                            x: 14
                            y: 7
                            width: 56
                            height: 56
                            opacity: cell.modelData.Owned ? 1 : 0.3
                            gem: cell.modelData
                        }
                        OneLine {
                            visible: cell.modelData.Owned
                            x: 6
                            y: 62
                            width: parent.width - 12
                            horizontalAlignment: Text.AlignHCenter
                            font.pixelSize: Theme.small
                            strong: true
                            text: cell.modelData.Amount
                        }
                        Icon {
                            anchors.centerIn: parent
                            width: 40
                            art: cell.modelData.Locked ? "icon/lock" : ""
                        }
                        Press {
                            name: cell.modelData.Name
                            onTapped: cell.modelData.SelectGem()
                        }
                    }
                }
            }
        }
        Item {
            id: panel

            readonly property bool acts: frame.jewel.CanEquip || frame.jewel.CanUnequip || frame.jewel.CanUpgrade

            Layout.fillWidth: true
            Layout.fillHeight: true

            Words {
                id: heading

                width: parent.width
                height: 36
                horizontalAlignment: Text.AlignHCenter
                strong: true
                text: frame.jewel.Name || frame.jewel.Title
            }
            TextPanel {
                anchors.fill: parent
                anchors.topMargin: heading.height
                anchors.bottomMargin: panel.acts ? Theme.tap + 6 : 0
                compact: true
                text: frame.jewel.Description
            }
            Action {
                visible: frame.jewel.CanEquip
                text: qsTrId("ArtifactHandler.Equip")
                onClicked: frame.jewel.EquipGem()
            }
            Action {
                visible: frame.jewel.CanUnequip
                face: Theme.butter
                text: qsTrId("ArtifactHandler.Unequip")
                onClicked: frame.jewel.UnequipGem()
            }
            Action {
                visible: frame.jewel.CanUpgrade
                text: qsTrId("ArtifactHandler.Upgrade")
                onClicked: frame.jewel.UpgradeJewel()
            }
        }
    }
    QuestionBox {
        id: saving

        property string name

        icon: "icon/loadout"
        text: qsTrId("ArtifactHandler.SaveAs")
        onAccepted: frame.jewel.SaveLoadout(name)
        onOpenedChanged: if (opened)
            name = frame.jewel.LoadoutNames[frame.jewel.Loadout]

        InputField {
            objectName: "name"
            width: 400
            maximumLength: 20
            value: saving.name
            onEntered: text => saving.name = text
        }
    }

    component Action: PushButton {
        anchors.bottom: parent.bottom
        width: parent.width
        height: Theme.tap
    }
}
