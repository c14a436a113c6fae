pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// The common controls in their states, for the gallery.
Rectangle {
    width: 1600
    height: 2000
    color: Theme.paper

    Flow {
        anchors.fill: parent
        anchors.margins: Theme.margin
        spacing: Theme.margin

        Sample {
            name: "PushButton"

            PushButton {
                text: "Fight here"
                icon: "icon/attack"
            }
            PushButton {
                text: "Cancel"
                face: Theme.butter
            }
            PushButton {
                icon: "icon/close"
                face: Theme.tomato
            }
            PushButton {
                enabled: false
                text: "Not now"
            }
            PushButton {
                width: 160
                text: "A text that is too long for it"
            }
        }
        Sample {
            name: "PriceButton"

            PriceButton {
                currency: "icon/potato"
                price: "1,234"
                gain: "+10"
            }
            PriceButton {
                currency: "icon/skull"
                price: "987.65T"
                affordable: false
            }
        }
        Sample {
            name: "Tab"

            Tab {
                text: "Battle"
                selected: true
            }
            Tab {
                text: "Farm"
            }
            Tab {
                text: "Harvest"
                locked: true
            }
            Tab {
                icon: "icon/clock"
            }
            Tab {
                icon: "icon/clock"
                text: "Runs"
                selected: true
            }
        }
        Sample {
            name: "ChoiceRow"

            ChoiceRow {
                options: ["×1", "×10", "×100", "Max"]
                selected: 1
            }
        }
        Sample {
            name: "Switch"

            Switch {
                width: 200
                text: "On"
                on: true
            }
            Switch {
                width: 200
                text: "Off"
            }
        }
        Sample {
            name: "Slide"

            Slide {
                value: 0.3
            }
        }
        Sample {
            name: "Bar"

            Bar {
                value: 0.7
                text: "70/100"
            }
            Bar {
                fill: Theme.tomato
                value: 0.02
                text: "2/100"
            }
            Bar {
                fill: Theme.water
            }
        }
        Sample {
            name: "DockButton"

            Repeater {
                model: Game.OCF.Buttons

                DockButton {}
            }
        }
        Sample {
            name: "Toast"

            Toast {
                message: "Reach 1-1-60 to unlock this"
            }
        }
        Sample {
            name: "LockCover"

            Card {
                width: 420
                height: 110

                LockCover {
                    requirement: "Reach 1-1-60 to unlock this"
                }
            }
        }
        Sample {
            name: "NumberField"

            NumberField {
                amount: Game.IPV.Worms
            }
        }
        Sample {
            name: "TextPanel"

            TextPanel {
                width: 420
                height: 150
                text: "<b>A longer text</b> on its own sheet. It scrolls where it is long, and the bar on its side shows that there is more. Nobody has to look for it."
            }
        }
        Sample {
            name: "Words with tags"

            Words {
                width: 420
                tagged: "<align=center><size=50><b>A heading</align></size>\nBold</b>, <i>slanted</i>, <s>past</s>, <color=red>red</color>, <color=green>green</color>, <size=20><color=grey>small grey</color></size>\n\n2,500 <sprite=1> <sprite=3> <sprite=8> <sprite=9> <sprite=gem> 1 < 2\nAttack<line-height=0>\n<align=right>+12%<line-height=1em>\n<align=left>Health<line-height=0>\n<align=right>+7%<line-height=1em>"
            }
            Card {
                width: 150
                height: 70

                Words {
                    anchors.fill: parent
                    anchors.margins: Theme.gap
                    horizontalAlignment: Text.AlignHCenter
                    tagged: "It <color=red>shrinks</color> to fit in <sprite=1>"
                }
            }
        }
        Sample {
            name: "DropDown, InputField"

            DropDown {
                options: ["First team", "Second team"]
            }
            InputField {
                placeholder: "Your name"
            }
        }
        Sample {
            name: "QuestionBox, MessageBox"

            Item {
                id: asking

                width: 760
                height: 440

                QuestionBox {
                    parent: asking
                    shown: true
                    dangerous: true
                    icon: "icon/skull"
                    title: "Really?"
                    text: "All that you have will be gone.\n<color=red>This can't be taken back."
                }
            }
            Item {
                id: telling

                width: 760
                height: 440

                MessageBox {
                    parent: telling
                    shown: true
                    text: "The coupon gave you <b>50</b> <sprite=soul>"
                }
            }
        }
        Sample {
            name: "TextTable"

            TextTable {
                width: 560
                height: 150
                columns: [1, 3, 3]
                cells: ["", "Area", "Potato/s", "art:icon/easy", "1-4", "1,234", "art:icon/hard", "2-9", "987.65T"]
            }
        }
    }

    component Sample: Column {
        id: sample

        required property string name
        default property alias controls: row.data

        spacing: 4

        Words {
            font.pixelSize: Theme.small
            color: Theme.faded
            text: sample.name
        }
        Row {
            id: row

            spacing: Theme.gap
        }
    }
}
