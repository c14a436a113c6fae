pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// The worm bed, and beside it the pantry with a shelf of four confections. The buttons below feed the chosen one.
WindowFrame {
    id: window

    readonly property Confection chosen: Game.WBM.CurrentConfection
    readonly property int page: Game.WBM.Page

    title: qsTrId("WormsBreedingMain.WormBreedingTitleText2")
    icon: "icon/worms"
    pageHeight: 440
    tabs: Repeater {
        model: 4

        Tab {
            required property int index
            readonly property Confection first: Game.WBM.Confections[4 * index]

            icon: first.Icon
            name: locked ? first.LockText : Array.from(Game.WBM.Confections).slice(4 * index, 4 * index + 4).map(jar => jar.Title).join("\n")
            // Only the next page to open says when.
            text: locked && !Game.WBM.Confections[4 * index - 4].Locked ? first.LockText : ""
            locked: first.Locked
            selected: window.page === index
            onClicked: Game.WBM.OpenPage(index)
        }
    }
    tools: PushButton {
        visible: amount.visible
        width: Theme.tap
        face: Theme.cream
        icon: "icon/help"
        name: qsTrId("WormsBreedingMain.Information")
        onClicked: {
            Game.WBM.ClickHintButton();
            hint.open();
        }

        Badge {
            count: Game.WBM.InputHintIsNew ? 1 : 0
        }
    }

    WormBed {
        id: bed

        width: 240
        height: parent.height
    }
    Plate {
        id: pantry

        readonly property real shelf: Math.round(Math.max(height * 0.52 - 14, height - 172))

        anchors.left: bed.right
        anchors.right: explanation.left
        anchors.margins: Theme.gap
        height: parent.height - (amount.visible ? Theme.tap + 6 : 0)
        radius: Theme.corner
        color: Theme.soil

        Plate {
            y: pantry.shelf
            width: parent.width
            height: 20
            color: Theme.bark
        }
        Row {
            x: 6

            Repeater {
                model: 4

                ConfectionJar {
                    required property int index

                    confection: Game.WBM.Confections[4 * window.page + index]
                    width: (pantry.width - 12) / 4
                    height: pantry.height
                    shelf: pantry.shelf
                }
            }
        }
    }
    ExplanationPanel {
        id: explanation

        anchors.right: parent.right
        width: 256
        height: pantry.height
        host: "worms/confectioner"
        explanation: Game.WBM.Info
    }
    Row {
        anchors.left: pantry.left
        anchors.bottom: parent.bottom
        spacing: Theme.gap / 2

        Feed {
            visible: Game.WBM.PoopButtons
            stock: "poop"
            takesBack: true
            onClicked: window.chosen.RemoveWormPoop()
        }
        Feed {
            visible: Game.WBM.PoopButtons
            stock: "poop"
            onClicked: window.chosen.AddWormPoop()
        }
        Feed {
            visible: Game.WBM.LarvaButtons
            stock: "larva"
            refusal: window.chosen?.LarvaRefusal ?? qsTrId("WormsBreedingMain.ChooseFirst")
            onClicked: Game.WBM.AsksBeforeLarvae ? sure.open() : window.chosen.AddWormLarva()
        }
    }
    NumberField {
        id: amount

        visible: Game.WBM.PoopButtons || Game.WBM.LarvaButtons
        anchors.right: parent.right
        anchors.bottom: parent.bottom
        narrow: true
        amount: Game.IPV.Worms
    }
    QuestionBox {
        id: sure

        icon: "icon/larva"
        text: qsTrId("WormsBreedingMain.LarvaConfirmation")
        onAccepted: window.chosen.AddWormLarva()
    }
    MessageBox {
        id: hint

        boxWidth: 860
        text: qsTrId("WormsBreedingMain.HintInput")
    }

    component Feed: MoveButton {
        refusal: window.chosen ? "" : qsTrId("WormsBreedingMain.ChooseFirst")
    }
}
