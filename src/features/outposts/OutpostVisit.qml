pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Grelwick

// One outpost: what lies in it, and what each miner would bring up.
RowLayout {
    id: visit

    readonly property outpostSight outpost: Game.OTPM.Detail
    readonly property list<factRow> veins: Game.OTPM.Veins
    readonly property bool sends: Game.OTPM.Previewing || !outpost.worked
    signal givenUp(int outpost)

    spacing: Theme.gap

    ColumnLayout {
        Layout.fillWidth: false
        Layout.preferredWidth: 3 * Theme.tap
        spacing: Theme.gap / 2

        OutpostView {
            outpost: visit.outpost
            inviting: Game.OTPM.Previewing
            onTaken: Game.OTPM.ClickAssignMiner()
        }
        RowLayout {
            Layout.fillHeight: false

            PushButton {
                implicitWidth: Theme.tap
                face: Theme.butter
                icon: "icon/back"
                name: qsTrId("Controls.Back")
                onClicked: Game.OTPM.Unselect()
            }
            PushButton {
                Layout.fillWidth: true
                enabled: Game.OTPM.TourStep > OutpostMain.Finish
                face: Theme.sand
                text: qsTrId("OutpostMain.Delete")
                onClicked: visit.givenUp(visit.outpost.number)
            }
        }
    }
    ColumnLayout {
        spacing: Theme.line

        Rectangle {
            Layout.fillWidth: true
            Layout.fillHeight: true
            radius: Theme.corner
            color: Theme.cream

            Column {
                id: veins

                anchors.centerIn: parent
                width: parent.width - 2 * Theme.gap

                Repeater {
                    model: 5

                    RowLayout {
                        id: line

                        required property int index
                        readonly property factRow vein: visit.veins[index] ?? Theme.noFact

                        visible: index < visit.veins.length
                        width: veins.width
                        height: Math.min(56, (veins.parent.height - Theme.gap) / Math.max(1, visit.veins.length))

                        Picture {
                            Layout.preferredWidth: line.height
                            Layout.preferredHeight: line.height
                            art: line.vein.icon
                        }
                        OneLine {
                            Layout.fillWidth: true
                            Layout.preferredHeight: line.height
                            minimumPixelSize: 14
                            text: `${line.vein.name}  ${line.vein.value}`
                        }
                        Words {
                            strong: true
                            color: Theme.moss
                            text: line.vein.remark
                        }
                    }
                }
            }
        }
        Words {
            Layout.fillWidth: true
            Layout.preferredHeight: Theme.tap - Theme.gap
            font.pixelSize: Theme.small
            minimumPixelSize: 13
            text: Game.OTPM.MinerText
        }
        RowLayout {
            Layout.fillHeight: false

            Legend {
                icon: "icon/density"
                text: qsTrId("OutpostMain.Density")
            }
            Legend {
                icon: "icon/hardness"
                text: qsTrId("OutpostMain.Hardness")
            }
        }
    }
    ColumnLayout {
        Layout.fillWidth: false
        Layout.preferredWidth: 3.6 * Theme.tap
        spacing: Theme.gap

        GridLayout {
            columns: 3
            rowSpacing: Theme.gap

            Repeater {
                model: 5

                MinerCard {
                    id: choice

                    required property int index

                    Layout.fillWidth: true
                    Layout.fillHeight: true
                    number: index + 1
                    selected: visit.outpost.miner === number
                    refusal: locked ? Game.MIMA.Pages[number].Requirement : ""
                    onClicked: Game.OTPM.ClickMinerInList(number)

                    Pointer {
                        visible: choice.index === 0 && Game.OTPM.TourStep === OutpostMain.ChooseMiner
                    }
                }
            }
        }
        // Not one button with two meanings: a double click would send the miner and dismiss him.
        PushButton {
            Layout.fillWidth: true
            visible: visit.sends
            refusal: visit.outpost.miner > 0 ? "" : qsTrId("OutpostMain.NoMinerOutpost")
            face: Theme.leaf
            text: qsTrId("OutpostMain.Assign")
            onClicked: Game.OTPM.ClickAssignMiner()

            Pointer {
                visible: Game.OTPM.TourStep === OutpostMain.AssignMiner
            }
        }
        PushButton {
            Layout.fillWidth: true
            visible: !visit.sends
            face: Theme.butter
            text: qsTrId("OutpostMain.Dismiss")
            onClicked: Game.OTPM.ClickDismissMiner()
        }
    }

    component Legend: RowLayout {
        property alias icon: picture.art
        property alias text: words.text

        Layout.fillHeight: false

        Picture {
            id: picture

            Layout.preferredWidth: Theme.text
            Layout.preferredHeight: Theme.text
        }
        Words {
            id: words

            Layout.fillWidth: true
            Layout.preferredHeight: Theme.text
            font.pixelSize: Theme.small
            minimumPixelSize: Theme.least
            color: Theme.soil
        }
    }
}
