pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// The way out into the world: the places, the teams that are out, their shop, and what they found there.
WindowFrame {
    id: frame

    readonly property ExpeditionScreen journeys: Game.EXPM.Screen
    // By their tabs.
    readonly property var pages: ["ExpeditionPlaces", "ExpeditionOverview", "ExpeditionStall", "OutpostPage", "MinerPage", "TownPage"]

    title: qsTrId(journeys.Chosen ? "ExpeditionMain.Preparation" : "OpenCloseFeature.Expedition")
    icon: "icon/expedition"
    tabs: [
        PageTab {
            page: ExpeditionScreen.Collection
            text: qsTrId("ExpeditionMain.Places")
        },
        PageTab {
            page: ExpeditionScreen.Overview
            text: qsTrId("ExpeditionMain.Teams")

            Badge {
                count: frame.journeys.TeamsWaiting
            }
        },
        PageTab {
            page: ExpeditionScreen.TokenShop
            text: qsTrId("ExpeditionMain.Shop")
        },
        PageTab {
            page: ExpeditionScreen.Outposts
            text: qsTrId("ExpeditionMain.Outposts")

            Badge {
                count: Game.MIMA.MinerFree ? 1 : 0
            }
        },
        PageTab {
            page: ExpeditionScreen.Miners
            text: qsTrId("ExpeditionMain.Miners")

            Pointer {
                visible: Game.OTPM.TourStep === OutpostMain.OpenMiners
            }
        },
        PageTab {
            page: ExpeditionScreen.Town
            text: qsTrId("ExpeditionMain.Town")

            Badge {
                count: Game.TRC.ChargesFull ? 1 : 0
            }
            Pointer {
                visible: Game.OTPM.TourStep === OutpostMain.OpenTown
            }
        }
    ]
    tools: PushButton {
        width: Theme.tap
        face: Theme.butter
        icon: "icon/pet"
        name: qsTrId("ExpeditionMain.CreateOrModifyTeam")
        onClicked: frame.journeys.ClickCreateOrModifyTeam()
    }

    Loader {
        readonly property string page: frame.pages[frame.journeys.Page]

        anchors.fill: parent
        source: page && page + ".qml"
    }
    Purse {
        anchors.right: parent.right
        anchors.top: parent.bottom
        height: 38
        visible: frame.journeys.Page <= 1
        color: frame.journeys.AtLimit ? Theme.cream : Theme.butter
        currency: "icon/expedition"
        amount: frame.journeys.TeamsOut
    }
    MessageBox {
        shown: text
        text: frame.journeys.Refusal
        onAccepted: frame.journeys.CloseRefusal()
    }

    component PageTab: Tab {
        property int page

        selected: Game.EXPM.Screen.Page === page
        locked: page >= Game.EXPM.Screen.OpenPages
        onClicked: Game.EXPM.Screen.OpenPage(page)
    }
}
