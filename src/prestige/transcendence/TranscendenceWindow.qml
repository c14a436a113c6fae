import QtQuick
import QtQuick.Layouts
import Grelwick

// The generator under the stars, the way to the next transcendence, and what each of them keeps.
WindowFrame {
    title: qsTrId("OpenCloseFeature.Transcendence")
    icon: "icon/transcendence"

    RowLayout {
        anchors.fill: parent
        spacing: Theme.margin

        Plate {
            Layout.fillWidth: true
            Layout.fillHeight: true
            Layout.preferredWidth: 1
            radius: Theme.corner
            color: Theme.night

            Backdrop {
                anchors.margins: Theme.gap
                opacity: 0.45
                art: "transcendence/stars"
            }
            RowLayout {
                anchors.fill: parent
                anchors.margins: Theme.gap + Theme.line
                spacing: Theme.gap

                TranscendenceGenerator {
                    Layout.preferredWidth: 0.7 * Layout.preferredHeight
                    Layout.preferredHeight: Math.min(parent.height, 3.2 * Theme.tap)
                    charge: Game.TR.Charge
                }
                ColumnLayout {
                    spacing: Theme.line

                    Starlit {
                        wrapMode: Text.NoWrap
                        fontSizeMode: Text.HorizontalFit
                        font.pixelSize: Theme.text
                        strong: true
                        color: Theme.butter
                        text: Game.TR.Running ? Game.TR.ChargeText : qsTrId("Transcendence.generatorTitleText")
                    }
                    Starlit {
                        Layout.fillHeight: true
                        Layout.preferredHeight: 1
                        font.pixelSize: Theme.text
                        text: Game.TR.Running ? Game.TR.BonusText : qsTrId("Transcendence.generatorDescriptionText")
                    }
                    Bar {
                        visible: Game.TR.Running
                        Layout.fillWidth: true
                        implicitHeight: Theme.heading
                        fill: Theme.butter
                        value: Game.TR.Progress
                        text: Game.TR.ProgressText
                    }
                    Starlit {
                        visible: Game.TR.Running
                        wrapMode: Text.NoWrap
                        fontSizeMode: Text.HorizontalFit
                        text: Game.TR.TimeText
                    }
                }
            }
        }
        ColumnLayout {
            Layout.preferredWidth: 1
            spacing: Theme.gap / 2

            PrestigeSteps {
                Layout.fillWidth: true
                Layout.fillHeight: true
                steps: Game.TR.Milestones
            }
            RowLayout {
                Layout.fillHeight: false
                spacing: Theme.gap

                PushButton {
                    objectName: "transcend"
                    face: Game.TR.Available ? Theme.leaf : Theme.sand
                    icon: "icon/transcendence"
                    text: qsTrId("Transcendence.Transcend")
                    onClicked: (Game.TR.Refusal ? obstacle : farewell).open()
                }
                ColumnLayout {
                    spacing: Theme.line

                    Words {
                        Layout.fillWidth: true
                        Layout.preferredHeight: Theme.tap - Theme.heading
                        font.pixelSize: Theme.small
                        lineHeight: 0.9
                        strong: true
                        text: Game.TR.RequiredText
                    }
                    Bar {
                        Layout.fillWidth: true
                        implicitHeight: Theme.margin
                        fill: Game.TR.Available ? Theme.leaf : Theme.carrot
                        value: Game.TR.RequiredShare
                    }
                }
            }
        }
    }

    Farewell {
        id: farewell

        text: qsTrId("Transcendence.confirmation")
        goes: qsTrId("Transcendence.Goes")
        stays: qsTrId("Transcendence.Stays") + Game.ASM.SwitchedOff
        onAccepted: if (!Game.TR.Confirm())
            obstacle.open()

        TranscendenceGenerator {
            width: 0.7 * height
            height: 2.6 * Theme.tap
            charge: 0.6
        }
    }
    MessageBox {
        id: obstacle

        icon: "icon/transcendence"
        text: Game.TR.Refusal
    }

    component Starlit: Words {
        Layout.fillWidth: true
        font.pixelSize: Theme.small
        minimumPixelSize: 13
        color: Theme.paper
    }
}
