pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// The boss event: the fight, and five pages around it.
WindowFrame {
    id: window

    readonly property int page: Game.EVD.CurrentPage
    readonly property bool connected: Game.wsClient.Connected
    readonly property bool barred: page !== EventDisplay.Points && (!connected || Game.EVD.Status !== "")

    title: qsTrId("OpenCloseFeature.MPEvent")
    icon: "icon/event"
    tabs: Repeater {
        model: ["bossFight", "bossUpgrades", "bossShop", "bossRewards", "eventPoints", "bossRanking"]

        Tab {
            required property int index
            required property string modelData

            objectName: modelData
            text: qsTrId(`EventDisplay.Page[${index}]`)
            selected: window.page === index
            onClicked: Game.EVD.OpenPage(index)
        }
    }

    Loader {
        anchors.fill: parent
        source: (window.barred ? "EventClosed" : ["BossFight", "BossUpgradeStall", "GoldenSoulStall", "EventRewardPage", "EventPointPage", "BossRanking"][window.page]) + ".qml"
    }
    Rectangle {
        anchors.fill: parent
        visible: window.connected && Game.EVD.WaitingBox === EventDisplay.Waiting
        radius: Theme.corner
        color: Theme.shade

        MouseArea {
            anchors.fill: parent
        }
        TextPanel {
            anchors.centerIn: parent
            width: 520
            horizontalAlignment: Text.AlignHCenter
            text: qsTrId("EventDisplay.ConnectionWait")
        }
    }
    MessageBox {
        shown: window.connected && Game.EVD.WaitingBox === EventDisplay.Failed
        icon: "icon/no-cloud"
        text: qsTrId("EventDisplay.ConnectionFail")
        onAccepted: Game.EVD.CloseManuallyConnectingWaitingBoxes()
    }
    MessageBox {
        shown: text !== ""
        icon: "icon/golden-soul"
        text: Game.EVD.ShopShelf.SuccessfulPurchaseText
        onAccepted: Game.EVD.ShopShelf.CloseSuccessfulPurchasePopup()
    }
    MessageBox {
        shown: title !== "" && Game.EVD.WaitingBox !== EventDisplay.Failed
        title: Game.EVD.ShopShelf.BuffTitle
        onAccepted: Game.EVD.ShopShelf.CloseBuffDisplay()

        BuffBuyers {
            width: 620
            height: 280
        }
    }
}
