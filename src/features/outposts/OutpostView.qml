import QtQuick
import QtQuick.Layouts
import Grelwick

// An outpost at a glance: its mine with the miner in front, what it is like, and how much is left.
ColumnLayout {
    id: view

    required property outpostSight outpost
    // The rate has a line of its own, because the bar is too short for it.
    property bool narrow
    // The mine waits for a tap that sends the chosen miner in.
    property bool inviting
    signal taken

    spacing: Theme.line

    Picture {
        id: mine

        // The drawing's own height, in the middle of this room.
        readonly property real drawn: Math.min(height, width / 1.41)

        Layout.fillWidth: true
        Layout.fillHeight: true
        art: view.outpost.picture

        Rectangle {
            objectName: "mine"
            visible: view.inviting
            anchors.centerIn: parent
            width: 1.41 * mine.drawn
            height: mine.drawn
            radius: Theme.corner
            color: "transparent"
            border.color: Theme.carrot
            border.width: 6

            Press {
                name: qsTrId("OutpostMain.Assign")
                sound: "AudioEffectClickMenu1"
                onTapped: view.taken()
            }
        }
        NameTag {
            x: (mine.width - 1.41 * mine.drawn) / 2
            y: (mine.height - mine.drawn) / 2 - Theme.line
            room: mine.width - x
            text: Markup.Fill(qsTrId("TranslationOneTime.LevelNumber"), [view.outpost.level])
        }
        Icon {
            x: (mine.width + 1.41 * mine.drawn) / 2 - width - Theme.line
            y: (mine.height + mine.drawn) / 2 - height - Theme.line
            width: mine.drawn * 0.58
            opacity: view.outpost.worked ? 1 : 0.7
            mirror: true
            transformOrigin: Item.Bottom
            art: view.outpost.miner ? "mining/miner-" + view.outpost.miner : ""

            SequentialAnimation on rotation {
                running: view.outpost.worked && view.visible
                loops: Animation.Infinite
                alwaysRunToEnd: true

                NumberAnimation {
                    to: -12
                    duration: Theme.quick
                }
                NumberAnimation {
                    to: 0
                    duration: Theme.soft
                }
                PauseAnimation {
                    duration: 900
                }
            }
        }
    }
    RowLayout {
        Layout.fillHeight: false
        Layout.fillWidth: false
        Layout.alignment: Qt.AlignHCenter
        spacing: Theme.margin

        Price {
            currency: "icon/density"
            price: view.outpost.density
        }
        Price {
            currency: "icon/hardness"
            price: view.outpost.hardness
        }
    }
    Bar {
        Layout.fillWidth: true
        value: view.outpost.left
        fill: view.outpost.worked ? Theme.leaf : Theme.faded
        text: view.narrow ? view.outpost.leftText : `${view.outpost.leftText} ${view.outpost.rate}`
    }
    OneLine {
        Layout.fillWidth: true
        Layout.preferredHeight: Theme.text
        visible: view.narrow
        horizontalAlignment: Text.AlignHCenter
        font.pixelSize: Theme.small
        strong: true
        color: Theme.moss
        text: view.outpost.rate
    }
}
