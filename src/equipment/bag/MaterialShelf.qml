pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// The material that the player owns, a pile for each tier.
Item {
    id: shelf

    readonly property EnhancingItemController anvil: Game.E2M.Anvil

    Words {
        id: hint

        width: parent.width
        height: 60
        horizontalAlignment: Text.AlignHCenter
        font.pixelSize: Theme.small
        color: Theme.faded
        text: shelf.anvil.ConversionHint
    }
    Icon {
        visible: piles.height === 0
        anchors.centerIn: parent
        width: 200
        opacity: 0.3
        art: "icon/material"
    }
    Scroll {
        anchors.fill: parent
        anchors.topMargin: hint.height + 4
        contentHeight: piles.height

        Grid {
            id: piles

            columns: 4
            spacing: 8

            Repeater {
                model: shelf.anvil.Piles

                Panel {
                    id: pile

                    required property MaterialPile modelData

                    visible: modelData.Present
                    width: (shelf.width - Theme.gap) / piles.columns - piles.spacing
                    height: Theme.tap
                    color: modelData.AutoTarget ? Theme.butter : Theme.cream

                    Icon {
                        x: 8
                        anchors.verticalCenter: parent.verticalCenter
                        width: 68
                        art: pile.visible ? pile.modelData.Picture : ""
                    }
                    Icon {
                        width: 36
                        art: pile.modelData.AutoTarget ? "icon/auto" : ""
                    }
                    Column {
                        x: 84
                        anchors.verticalCenter: parent.verticalCenter
                        width: parent.width - x - 8

                        OneLine {
                            width: parent.width
                            font.pixelSize: Theme.small
                            minimumPixelSize: 13
                            text: pile.modelData.Name
                        }
                        OneLine {
                            width: parent.width
                            strong: true
                            text: pile.modelData.Amount
                        }
                    }
                    Press {
                        holdTime: 500
                        refusal: shelf.anvil.Unlocked && !pile.modelData.Convertible ? qsTrId("Controls.NotEnough") : ""
                        onTapped: if (shelf.anvil.CheckUnlock()) {
                            sure.pile = pile.modelData;
                            sure.open();
                        }
                        onLongPressed: pile.modelData.SetMaterialConversionLevel()
                    }
                }
            }
        }
    }
    QuestionBox {
        id: sure

        property MaterialPile pile

        icon: "treasure/material-10"
        text: pile?.ConversionQuestion ?? ""
        onAccepted: pile.ConvertRefineMaterials()
    }
}
