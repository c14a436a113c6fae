pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// The farm: its field, shop, grasshopper lab and assembly lines, below what each of them lives on.
WindowFrame {
    id: frame

    readonly property FarmingMain farm: Game.FAMA
    readonly property int page: farm.CurrentPage

    title: qsTrId("OpenCloseFeature.Farming")
    icon: "icon/farming"
    tabs: [
        PageTab {
            objectName: "field"
            page: FarmingMain.FieldPage
            icon: "plant/2-3"
            name: qsTrId("FarmingMain.Field")
        },
        PageTab {
            objectName: "shop"
            page: FarmingMain.ShopPage
            icon: "icon/reincarnation-shop"
            name: qsTrId("FarmingShop.FarmingShopTitle")
        },
        PageTab {
            objectName: "lab"
            page: FarmingMain.LabPage
            icon: "icon/grasshopper"
            name: qsTrId("FarmingMain.Lab")
            requirement: frame.farm.GrasshopperLock
        },
        PageTab {
            objectName: "assembly"
            page: FarmingMain.AssemblyPage
            icon: "icon/assembly"
            name: qsTrId("FarmingMain.Assembly")
            requirement: frame.farm.AssemblyLock
        }
    ]
    tools: [
        Stock {
            visible: frame.page === FarmingMain.FieldPage || frame.page === FarmingMain.ShopPage
            art: "icon/healthy-potato"
            amount: frame.farm.HealthyPotatoText
            navigates: true
            onClicked: frame.farm.OpenPage(FarmingMain.ShopPage)
        },
        Stock {
            objectName: "grasshoppers"
            visible: frame.page === FarmingMain.LabPage
            art: "icon/grasshopper"
            amount: Game.GHLM.GrasshopperText
            onClicked: details.open()
        },
        Stock {
            objectName: "protein"
            visible: frame.page === FarmingMain.AssemblyPage
            art: "icon/protein"
            amount: frame.farm.ProteinText
            onClicked: details.open()
        },
        Stock {
            objectName: "prestige"
            face: frame.farm.FriesLock ? Theme.sand : Theme.butter
            art: frame.farm.FriesLock ? "icon/lock" : "icon/fries"
            amount: frame.farm.FriesLock || frame.farm.FriesText
            name: qsTrId("FarmingMain.Prestige")
            onClicked: frame.farm.ClickFriesPrestigeButton()
        }
    ]

    Loader {
        anchors.fill: parent
        source: ["FarmField.qml", "FarmStall.qml", "GrasshopperLab.qml", "AssemblyHall.qml"][frame.page]
    }
    FarmGuide {
        parent: frame
        anchors.fill: parent
    }

    QuestionBox {
        id: prestige

        shown: frame.farm.PrestigePopup
        // A phone has no room for the empty lines.
        text: shown ? "<size=20>" + Array.from(frame.farm.FriesPrestigePopupText).join(height < 8 * Theme.tap ? "\n" : "\n\n") : ""
        yes: qsTrId("FarmingMain.Prestige")
        no: qsTrId("TranslationOneTime.Cancel")
        acceptable: shown && frame.farm.CanPrestige
        onAccepted: frame.farm.PrestigeToGetFries()
        onRejected: frame.farm.ClosePrestigePopup()

        Words {
            visible: prestige.shown && frame.farm.RunTooShort
            width: prestige.boxWidth - 2 * Theme.margin
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: Theme.small
            strong: true
            text: qsTrId("FarmingMain.RunTooShort")
        }
        FarmHint {
            parent: prestige
            anchors.right: parent.right
            anchors.rightMargin: Theme.gap
            anchors.verticalCenter: parent.verticalCenter
            width: (prestige.width - prestige.boxWidth) / 2 - 2 * Theme.gap
            visible: frame.farm.Guide.Arrow === FarmTutorial.ReadPrestige
        }
    }
    // More about a stock, until the next press.
    Modal {
        id: details

        shade: "transparent"
        onPressedBeside: close()
        onBackPressed: close()

        Card {
            x: frame.width - 4 * Theme.tap - width / 2
            y: 2 * Theme.tap + Theme.gap
            width: 4 * Theme.tap
            height: more.height + Theme.margin

            Words {
                id: more

                anchors.centerIn: parent
                width: parent.width - Theme.margin
                horizontalAlignment: Text.AlignHCenter
                fontSizeMode: Text.FixedSize
                tagged: !details.visible ? "" : frame.page === FarmingMain.AssemblyPage ? frame.farm.ProteinRateText : Game.GHLM.NextGrasshopperText
            }
        }
    }

    component PageTab: Tab {
        id: tab

        property int page
        property string requirement

        // The row is as wide on every page, so that the title doesn't come and go and push it about.
        implicitWidth: selected ? 2 * Theme.tap + Theme.gap : Theme.tap
        selected: frame.page === page
        locked: requirement
        text: selected ? name : ""
        onClicked: frame.farm.OpenPage(page)

        OneLine {
            x: Theme.line
            y: Theme.big - 4
            width: parent.width - 2 * x
            height: Theme.text
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: Theme.tiny
            minimumPixelSize: 13
            strong: true
            tagged: tab.requirement
        }
    }
    component Stock: PushButton {
        id: stock

        property string art
        property string amount

        name: Stocks.nameOf(art)
        width: 2 * Theme.tap + Theme.gap
        face: Theme.cream

        Icon {
            id: picture

            x: Theme.gap
            anchors.verticalCenter: parent.verticalCenter
            width: 40
            art: stock.art
        }
        OneLine {
            anchors.fill: parent
            anchors.leftMargin: picture.x + picture.width + 4
            anchors.rightMargin: Theme.gap
            horizontalAlignment: Text.AlignRight
            strong: true
            tagged: stock.amount
        }
    }
}
