pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Grelwick

// One contagion: its health and bonus, and the grasshoppers that are set on it.
Item {
    id: dish

    required property Contagion contagion
    required property int index
    property bool selected
    readonly property bool locked: contagion.Requirement
    readonly property string level: contagion.LevelText
    readonly property var icons: contagion.Icons

    objectName: "contagion" + index
    height: Theme.tap + 2 * Theme.gap
    onLevelChanged: cleaned.jump()

    Press {
        onTapped: dish.contagion.ClickContagion()
    }
    ChoiceCard {
        width: parent.width
        height: parent.height - Theme.gap + 2
        selected: dish.selected
        face: dish.locked ? Theme.sand : Theme.paper

        RowLayout {
            anchors.fill: parent
            anchors.margins: Theme.gap / 2 + 1
            spacing: Theme.gap / 2

            Rectangle {
                implicitWidth: Theme.tap
                implicitHeight: Theme.tap
                radius: width / 2
                color: Qt.lighter(Theme.water, 1.8)
                border.color: Theme.water
                border.width: Theme.line
                opacity: dish.locked ? 0.4 : 1

                Picture {
                    id: germ

                    anchors.fill: parent
                    anchors.margins: Theme.gap / 2
                    art: dish.contagion.Picture
                }
                Icon {
                    x: -Theme.line
                    y: height
                    width: Theme.big
                    visible: dish.contagion.Attacked
                    art: "icon/grasshopper"

                    SequentialAnimation on y {
                        running: dish.contagion.Attacked
                        loops: Animation.Infinite

                        NumberAnimation {
                            to: Theme.margin
                            duration: Theme.soft
                            easing.type: Easing.OutQuad
                        }
                        NumberAnimation {
                            to: Theme.big
                            duration: Theme.soft
                            easing.type: Easing.InQuad
                        }
                        PauseAnimation {
                            duration: 500 + 70 * dish.index
                        }
                    }
                }
            }
            ColumnLayout {
                spacing: 0

                OneLine {
                    Layout.fillWidth: true
                    Layout.preferredHeight: Theme.text + 2
                    font.pixelSize: Theme.small
                    minimumPixelSize: 13
                    strong: true
                    text: dish.contagion.Title.replace("\n", " & ")
                }
                Bar {
                    Layout.fillWidth: true
                    implicitHeight: Theme.text + 4
                    visible: !dish.locked
                    fill: Theme.tomato
                    value: dish.contagion.Health
                    text: dish.contagion.HealthText
                }
                RowLayout {
                    visible: !dish.locked
                    spacing: 2

                    Words {
                        Layout.fillWidth: true
                        font.pixelSize: Theme.small
                        color: Theme.soil
                        text: Markup.Fill(qsTrId("TranslationOneTime.LevelNumber"), [dish.level])
                    }
                    LayoutRepeater {
                        model: dish.icons.length

                        Picture {
                            required property int index

                            Layout.preferredWidth: Theme.text + 2
                            Layout.preferredHeight: Theme.text + 2
                            art: dish.icons[index] ?? ""
                        }
                    }
                    Words {
                        font.pixelSize: Theme.small
                        strong: true
                        color: Theme.moss
                        text: dish.contagion.BonusText
                    }
                }
            }
            Mover {
                objectName: "remove"
                icon: "icon/minus"
                name: Markup.Fill(qsTrId("Controls.TakeBack"), [Stocks.nameOf("icon/grasshopper")])
                onClicked: dish.contagion.ClickRemoveGrasshopper()
            }
            Picture {
                Layout.preferredWidth: Theme.big
                Layout.preferredHeight: Theme.big
                visible: dish.locked
                art: "icon/lock"
            }
            OneLine {
                Layout.preferredWidth: dish.locked ? 2 * Theme.tap : Theme.tap
                Layout.fillHeight: true
                horizontalAlignment: dish.locked ? Text.AlignLeft : Text.AlignHCenter
                strong: true
                tagged: dish.contagion.Requirement || dish.contagion.GrasshopperText
            }
            Mover {
                objectName: "add"
                icon: "icon/plus"
                name: Markup.Fill(qsTrId("Controls.Add"), [Stocks.nameOf("icon/grasshopper")])
                onClicked: dish.contagion.ClickAddGrasshopper()
            }
        }
    }
    Pop {
        id: cleaned

        target: germ
    }

    component Mover: PushButton {
        Layout.preferredWidth: Theme.tap
        visible: !dish.locked
        face: Theme.cream
    }
}
