pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// Above the fight: on the left a sign for everything that runs for a while, on the right the buttons of what is on
// offer. The signs keep to two lines until a tap unfolds them with their names.
Item {
    id: sky

    property list<factRow> signs: visible ? Game.OCF.Signs : []
    property bool unfolded: false
    readonly property int pitch: 42

    onVisibleChanged: unfolded = false

    Row {
        id: offers

        anchors.right: parent.right
        spacing: 8

        Repeater {
            model: Game.OCF.SkyButtons

            DockButton {
                width: Theme.tap
                height: Theme.tap
            }
        }
    }
    Scroll {
        id: list

        width: offers.x - Theme.gap
        height: sky.unfolded ? Math.min(flow.height, sky.height) : flow.height
        contentHeight: flow.height
        interactive: contentHeight > height

        Flow {
            id: flow

            width: list.width - more.width - Theme.gap
            spacing: Theme.gap / 2

            Repeater {
                model: sky.signs.length

                Plate {
                    id: chip

                    required property int index
                    readonly property factRow sign: sky.signs[index] ?? Theme.noFact

                    width: words.x + words.width + Theme.gap
                    height: sky.pitch - flow.spacing
                    opacity: sky.unfolded || y < 2 * sky.pitch ? 1 : 0
                    radius: height / 2
                    color: Theme.paper
                    border.width: Theme.thinLine

                    Icon {
                        x: 2
                        width: parent.height
                        art: chip.sign.icon
                    }
                    OneLine {
                        id: words

                        x: 42
                        height: parent.height
                        font.pixelSize: Theme.small
                        text: !sky.unfolded ? chip.sign.value : chip.sign.name + (chip.sign.value && "  " + chip.sign.value)
                    }
                }
            }
        }
        Icon {
            id: more

            x: flow.childrenRect.width + 6
            y: sky.pitch + 2
            width: 32
            visible: flow.height > 2 * sky.pitch
            art: sky.unfolded ? "icon/arrow-up" : "icon/arrow-down"
        }
        Press {
            visible: sky.signs.length > 0
            anchors.fill: undefined
            width: Math.max(Theme.tap, more.x + more.width)
            height: Math.max(Theme.tap, sky.unfolded ? flow.height : 0)
            name: sky.unfolded ? "" : qsTrId("TranslationOneTime.Bonus")
            navigates: true
            onTapped: sky.unfolded = !sky.unfolded
        }
    }
}
