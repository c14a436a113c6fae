import QtQuick
import QtQuick.Layouts
import Grelwick

// The ghost's night market.
WindowFrame {
    title: qsTrId("SoulMain.Title")
    icon: "icon/soul-shop"

    ShopView {
        anchors.fill: parent
        shop: Game.SOM
        awning: Theme.plum
        backdrop: "souls/wall"
        keeper: "souls/keeper"
        question: sure.text ? sure : null
        levelName: quantities.visible ? qsTrId("SoulMain.Owned") : qsTrId("TranslationOneTime.Level")

        Words {
            visible: quantities.visible
            Layout.fillWidth: true
            Layout.preferredHeight: Theme.tap
            horizontalAlignment: Text.AlignRight
            text: qsTrId("SoulMain.Quantity")
        }
        Row {
            id: quantities

            visible: Game.SOM.CurrentPage === 0
            spacing: Theme.gap / 2

            Repeater {
                model: [1, 10, 100]

                PushButton {
                    required property int modelData
                    readonly property bool selected: Game.SOM.Quantity === modelData

                    width: Theme.tap
                    face: selected ? Theme.butter : Theme.sand
                    text: modelData
                    onClicked: Game.SOM.ChooseQuantity(modelData)
                }
            }
        }
        PushButton {
            visible: quantities.visible
            Layout.preferredWidth: 2.4 * Theme.tap
            refusal: Game.SOM.UseRefusal
            face: Theme.carrot
            sound: ""
            icon: "icon/potion"
            text: qsTrId("SoulMain.Use")
            onClicked: Game.SOM.ClickUse()
        }
    }
    QuestionBox {
        id: sure

        icon: Game.SOM.Selected?.Icon ?? ""
        text: Game.SOM.BuyPotsConfirmation
        yes: qsTrId("SoulMain.Buy")
        onAccepted: Game.SOM.ClickBuy()
    }
}
