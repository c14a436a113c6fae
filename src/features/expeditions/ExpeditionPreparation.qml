pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Grelwick

// Where to, with whom and for how long.
RowLayout {
    id: page

    readonly property ExpeditionScreen journeys: Game.EXPM.Screen

    spacing: Theme.gap

    ColumnLayout {
        Layout.fillWidth: false
        Layout.preferredWidth: 310
        spacing: Theme.gap

        Postcard {
            Layout.fillWidth: true
            Layout.fillHeight: true
            place: page.journeys.Chosen ?? page.journeys.Places[0]
        }
        RowLayout {
            Layout.fillHeight: false

            PushButton {
                objectName: "back"
                Layout.preferredWidth: Theme.tap
                face: Theme.sand
                icon: "icon/back"
                name: qsTrId("Controls.Back")
                onClicked: page.journeys.Unselect()
            }
            PushButton {
                Layout.fillWidth: true
                Layout.preferredWidth: Theme.tap
                face: Theme.butter
                text: qsTrId("ExpeditionMain.CreateOrModifyTeam")
                onClicked: page.journeys.ClickCreateOrModifyTeam()

                Pointer {
                    visible: page.journeys.Guide === "team"
                }
            }
        }
    }
    ColumnLayout {
        Layout.fillWidth: false
        Layout.preferredWidth: 5 * Theme.tap + 16
        spacing: 4

        Item {
            Layout.fillWidth: true
            Layout.fillHeight: true
            Layout.minimumHeight: Theme.tap

            GridView {
                id: loadouts

                readonly property var busy: page.journeys.Busy

                anchors.fill: parent
                clip: true
                cellWidth: Math.floor((width - 8) / 3)
                cellHeight: Theme.tap + 2
                model: page.journeys.Loadouts.length + page.journeys.LoadoutForSale
                delegate: PushButton {
                    id: loadout

                    required property int index
                    readonly property bool busy: loadouts.busy[index] ?? false

                    width: loadouts.cellWidth - 4
                    face: page.journeys.Loadout === index + 1 ? Theme.butter : busy ? Theme.sand : Theme.paper
                    ink: busy ? Theme.soil : Theme.ink
                    bottomPadding: busy ? 16 : 0 // for the tent
                    refusal: index < page.journeys.Loadouts.length ? "" : qsTrId("ExpeditionMain.LockedLoadout")
                    icon: refusal ? "icon/lock" : ""
                    text: page.journeys.Loadouts[index] ?? ""
                    name: refusal ? qsTrId("TranslationOneTime.Locked") : ""
                    onClicked: page.journeys.SelectLoadout(index + 1)

                    Icon {
                        objectName: "busy"
                        anchors.right: parent.right
                        anchors.rightMargin: Theme.gap
                        anchors.bottom: parent.bottom
                        anchors.bottomMargin: Theme.line
                        visible: loadout.busy
                        width: 24
                        art: "icon/expedition"
                    }
                }

                ScrollThumb {
                    view: loadouts
                }
            }
            Pointer {
                visible: page.journeys.Guide === "loadout"
            }
        }
        Row {
            Layout.topMargin: Theme.gap - 4 // apart from the loadout that the list cuts
            spacing: 4

            Repeater {
                model: page.journeys.Members.length

                PetTile {
                    id: member

                    required property int index
                    readonly property teamMember who: page.journeys.Members[index]

                    pet: who.pet

                    Icon {
                        anchors.right: parent.right
                        anchors.bottom: parent.bottom
                        visible: member.who.away
                        width: 48
                        art: "icon/expedition"
                    }
                }
            }
        }
        RowLayout {
            Layout.fillHeight: false

            Slide {
                objectName: "duration"
                Layout.fillWidth: true
                value: page.journeys.DurationShare
                onMoved: share => page.journeys.RefreshSliderValue(share)

                Pointer {
                    visible: page.journeys.Guide === "duration"
                }
            }
            Words {
                Layout.preferredWidth: 120
                horizontalAlignment: Text.AlignHCenter
                strong: true
                text: page.journeys.Duration
            }
        }
    }
    ColumnLayout {
        spacing: Theme.gap / 2

        InputField {
            objectName: "name"
            Layout.fillWidth: true
            visible: page.journeys.Loadout
            maximumLength: 20
            value: page.journeys.Loadouts[page.journeys.Loadout - 1] ?? ""
            onEntered: name => page.journeys.ChangeLoadoutName(name)
        }
        Scroll {
            Layout.fillWidth: true
            Layout.fillHeight: true
            contentHeight: facts.height

            Column {
                id: facts

                width: parent.width - Theme.gap
                spacing: Theme.gap

                Words {
                    visible: tagged
                    width: parent.width
                    horizontalAlignment: Text.AlignHCenter
                    fontSizeMode: Text.FixedSize
                    tagged: page.journeys.Notes
                }
                PetLines {
                    width: parent.width
                    lines: page.journeys.Lines
                }
            }
        }
        PushButton {
            objectName: "send"
            Layout.fillWidth: true
            refusal: page.journeys.CanSend ? "" : page.journeys.Notes
            icon: "icon/expedition"
            text: qsTrId("ExpeditionMain.Send")
            onClicked: page.journeys.ClickSendTeam()

            Pointer {
                visible: page.journeys.Guide === "send"
            }
        }
    }
}
