pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Grelwick

// The way up with its milestones, and the perks that its points buy.
WindowFrame {
    id: window

    property bool shopping: false

    title: qsTrId("OpenCloseFeature.Ascend")
    icon: "icon/ascension"
    tabs: [
        Tab {
            icon: "icon/wing"
            text: qsTrId("AscendMain.Milestones")
            selected: !window.shopping
            onClicked: window.shopping = false
        },
        Tab {
            icon: "icon/ascension-point"
            text: qsTrId("AscendMain.Perks")
            selected: window.shopping
            onClicked: window.shopping = true

            Badge {
                count: Game.ASM.PerkAffordable ? 1 : 0
            }
        }
    ]

    RowLayout {
        anchors.fill: parent
        visible: !window.shopping
        spacing: Theme.margin

        ColumnLayout {
            Layout.preferredWidth: 1
            spacing: Theme.gap / 2

            AscensionMountain {
                Layout.fillWidth: true
                Layout.fillHeight: true
            }
            Bar {
                Layout.fillWidth: true
                fill: Game.ASM.RequirementMet ? Theme.leaf : Theme.carrot
                value: Game.ASM.RequiredShare
                text: Game.ASM.RequiredText
            }
            Offer {
                visible: !Game.ASM.WithoutReset
            }
            Note {
                visible: Game.ASM.WithoutReset
                horizontalAlignment: Text.AlignHCenter
                text: qsTrId("AscendMain.ByItself")
            }
        }
        PrestigeSteps {
            Layout.fillWidth: true
            Layout.fillHeight: true
            Layout.preferredWidth: 1
            steps: Game.ASM.Milestones
        }
    }
    ShopView {
        anchors.fill: parent
        visible: window.shopping
        shop: Game.ASM
        awning: Theme.water
        wall: Theme.sky
        keeper: "ascension/keeper"

        Offer {
            visible: Game.ASM.WithoutReset
        }
    }

    Farewell {
        id: farewell

        property int offer
        readonly property bool restart: offer === AscendMain.Restart

        text: visible ? Game.ASM.Question(offer) : ""
        goes: visible ? Game.ASM.Goes(offer) : ""
        stays: visible ? Game.ASM.Stays(offer) : ""
        onAccepted: if (!Game.ASM.Confirm(offer) && Game.ASM.Refusal)
            obstacle.open()

        Icon {
            anchors.horizontalCenter: parent.horizontalCenter
            width: 1.6 * Theme.tap
            art: "ascension/keeper"
        }
        Switch {
            width: 2.8 * Theme.tap
            opacity: farewell.restart ? 0.6 : 1
            text: qsTrId("AscendMain.AscensionPopUpRefund")
            on: farewell.restart || Game.ASM.RefundOn
            onClicked: if (!farewell.restart)
                Game.ASM.ClickRefundSetting()
        }
    }
    QuestionBox {
        id: perkReset

        icon: "icon/ascension-point"
        text: qsTrId("AscendMain.RefundPerkInfo")
        onAccepted: Game.ASM.Confirm(AscendMain.PerkReset)
    }
    MessageBox {
        id: obstacle

        icon: "icon/ascension"
        text: Game.ASM.Refusal
    }

    component Note: Words {
        Layout.fillWidth: true
        Layout.preferredHeight: Theme.tap - Theme.margin
        font.pixelSize: Theme.small
        minimumPixelSize: 14
        lineHeight: 0.9
        color: Theme.soil
    }
    component Offer: RowLayout {
        Layout.fillHeight: false
        spacing: Theme.gap

        PushButton {
            readonly property bool ascends: Game.ASM.Offered === AscendMain.Ascension

            objectName: "offer"
            enabled: Game.ASM.Offered !== AscendMain.Nothing
            face: !ascends ? Theme.butter : Game.ASM.RequirementMet ? Theme.leaf : Theme.sand
            icon: ascends ? "icon/ascension" : "icon/back"
            text: Game.ASM.WithoutReset ? qsTrId("AscendMain.ResetPerks") : ascends ? qsTrId("AscendMain.Ascend") : qsTrId("AscendMain.Restart")
            onClicked: {
                farewell.offer = Game.ASM.Offered;
                (Game.ASM.Refusal ? obstacle : Game.ASM.WithoutReset ? perkReset : farewell).open();
            }
        }
        Note {
            text: Game.ASM.ButtonInformationText
        }
    }
}
