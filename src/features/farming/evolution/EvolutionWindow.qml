import QtQuick
import Grelwick

// The stalls of what potatoes and skulls have become.
WindowFrame {
    id: frame

    readonly property bool powder: Game.SKPO.IsOpen
    readonly property ShopSection powderPage: Game.SKPO.Pages[0]

    title: qsTrId("OpenCloseFeature.Evolution")
    icon: "icon/evolution"
    tabs: [
        Tab {
            objectName: "sweetPotato"
            icon: "icon/sweet-potato"
            text: qsTrId("TranslationOneTime.SweetPotatoTitle")
            selected: !frame.powder
            onClicked: Game.SKPO.Open(false)
        },
        Tab {
            objectName: "skullPowder"
            icon: "icon/skull-powder"
            text: frame.powderPage.Requirement || qsTrId("TranslationOneTime.SkullPowderTitle")
            locked: frame.powderPage.Locked
            selected: frame.powder
            onClicked: Game.SKPO.Open(true)
        }
    ]

    ShopView {
        anchors.fill: parent
        shop: frame.powder ? Game.SKPO : Game.SPM
        awning: frame.powder ? Theme.plum : Theme.carrot
        keeper: frame.powder ? "icon/skull-powder" : "icon/sweet-potato"
    }
}
