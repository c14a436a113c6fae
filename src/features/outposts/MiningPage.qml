pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Grelwick

// What the pages of outposts, miners and town share: five stocks above, and the tour's words below.
Item {
    id: page

    property list<factRow> stocks: Game.OTPM.Stocks
    property alias tools: tools.data
    default property alias content: body.data

    ColumnLayout {
        anchors.fill: parent
        spacing: Theme.gap / 2

        RowLayout {
            Layout.fillHeight: false
            spacing: Theme.gap / 2

            Repeater {
                model: 5

                Purse {
                    required property int index
                    readonly property factRow stock: page.stocks[index]

                    Layout.fillWidth: true
                    Layout.preferredWidth: 160
                    room: width - Theme.corner
                    currency: stock.icon
                    amount: stock.value
                }
            }
            Row {
                id: tools

                visible: children.length
                spacing: Theme.gap / 2
            }
        }
        Item {
            id: body

            Layout.fillWidth: true
            Layout.fillHeight: true
        }
        Plate {
            Layout.fillWidth: true
            implicitHeight: Theme.big
            visible: Game.OTPM.TourStep < OutpostMain.Finish
            radius: Theme.corner
            color: Theme.butter
            border.width: Theme.thinLine

            Words {
                anchors.fill: parent
                anchors.margins: Theme.line
                horizontalAlignment: Text.AlignHCenter
                text: parent.visible ? qsTrId(`OutpostMain.FirstTimeText[${Math.min(Game.OTPM.TourStep, OutpostMain.Finish)}]`) : ""
            }
        }
    }
}
