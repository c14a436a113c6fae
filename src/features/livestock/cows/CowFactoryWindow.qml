pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// The four pages of the dairy, and the residue shop.
WindowFrame {
    id: window

    property bool shopping: false

    title: qsTrId("CowFactoryMain.CowFactory")
    icon: "icon/cow-factory"
    pageHeight: 494
    tabs: [
        Repeater {
            model: 4

            Tab {
                required property int index

                icon: Game.COFM.Lines[2 * index].Stations[0].Icon
                name: Array.from(Game.COFM.Lines).slice(2 * index, 2 * index + 2).map(line => `${line.Stations[0].Title}\n${line.Stations[1].Title}`).join("\n")
                selected: !window.shopping && Game.COFM.Page === index
                onClicked: {
                    window.shopping = false;
                    Game.COFM.OpenPage(index);
                }
            }
        },
        Tab {
            icon: "icon/cow-shop"
            text: qsTrId("CowFactoryMain.Shop")
            selected: window.shopping
            onClicked: window.shopping = true
        }
    ]

    Loader {
        anchors.fill: parent
        source: window.shopping ? "ResidueShop.qml" : "Dairy.qml"
    }
}
