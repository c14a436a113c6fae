pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Grelwick

// The way into the portal, what the subclasses give, and the shop.
WindowFrame {
    id: frame

    property int page: 0

    title: qsTrId("OpenCloseFeature.Portal")
    icon: "icon/portal"
    tabs: [
        Tab {
            text: qsTrId("PortalMain.Floors")
            selected: frame.page === 0
            onClicked: frame.page = 0
        },
        Tab {
            text: qsTrId("PortalMain.Subclasses")
            selected: frame.page === 1
            onClicked: frame.page = 1
        },
        Tab {
            text: qsTrId("PortalMain.Shop")
            selected: frame.page === 2
            onClicked: frame.page = 2
        }
    ]

    Repeater {
        model: frame.page === 0 ? 1 : 0

        PortalFloors {
            anchors.fill: parent
        }
    }
    Repeater {
        model: frame.page === 1 ? 1 : 0

        SubclassPage {
            anchors.fill: parent
        }
    }
    Repeater {
        model: frame.page === 2 ? 1 : 0

        ShopView {
            anchors.fill: parent
            shop: Game.POSH
            columns: 6
            awning: Theme.violet
            wall: Theme.night
            keeper: "potato/portal-3"

            Picture {
                Layout.preferredWidth: Theme.big
                Layout.preferredHeight: Theme.big
                art: "icon/seed-chunk"
            }
            ColumnLayout {
                spacing: 0

                Bar {
                    Layout.fillWidth: true
                    fill: Theme.violet
                    value: Game.POSH.SeedShare
                    text: Game.POSH.SeedText
                }
                Words {
                    Layout.alignment: Qt.AlignHCenter
                    visible: text
                    font.pixelSize: Theme.small
                    color: Theme.moss
                    text: Game.POSH.PassiveSeedIncomeText
                }
            }
            Switch {
                Layout.preferredWidth: 3 * Theme.tap
                text: qsTrId("PortalShop.ShowMaxed")
                on: !Game.POSH.HidesMaxed
                onClicked: Game.POSH.ShowHideMaxUpgrade()
            }
        }
    }
}
