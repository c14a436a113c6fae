pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Grelwick

// How likely an outpost is, and what it is likely to hold.
MessageBox {
    id: box

    property outpostChances unread
    readonly property outpostChances rates: visible ? Game.OTPM.Rates : unread

    title: qsTrId("OutpostMain.Rates")
    icon: "icon/luck"
    boxWidth: 1120

    Grid {
        columns: 2
        spacing: Theme.gap

        Chance {
            title: qsTrId("OutpostMain.FindRate")
            value: box.rates.find
            info: qsTrId("OutpostMain.OutpostRate")
        }
        Chance {
            title: qsTrId("OutpostMain.DecentRate")
            value: box.rates.decent
            info: box.rates.decentInfo
        }
        Chance {
            title: qsTrId("OutpostMain.RateTitle[1]")
            shares: box.rates.counts
            info: qsTrId("OutpostMain.MineralSlotQty")
        }
        Chance {
            title: qsTrId("OutpostMain.RateTitle[0]")
            shares: box.rates.kinds
            byMineral: true
            info: qsTrId("OutpostMain.MineralType")
        }
    }

    component Chance: Rectangle {
        id: chance

        property string title
        property string value
        property alias info: info.text
        property var shares: []
        property bool byMineral

        width: 530
        height: shares.length ? 184 : 136
        radius: Theme.corner
        color: Theme.cream

        ColumnLayout {
            anchors.fill: parent
            anchors.margins: Theme.gap
            spacing: 0

            Words {
                Layout.fillWidth: true
                Layout.preferredHeight: Theme.heading
                leftPadding: Theme.gap / 2
                strong: true
                text: chance.value ? `${chance.title}: ${chance.value}` : chance.title
            }
            Row {
                Repeater {
                    model: chance.shares.length

                    Column {
                        id: share

                        required property int index

                        Picture {
                            width: 100
                            height: 36
                            art: chance.byMineral ? Game.OTPM.Stocks[share.index].icon : ""

                            Words {
                                anchors.centerIn: parent
                                strong: true
                                text: chance.byMineral ? "" : share.index + 1
                            }
                        }
                        Words {
                            width: 100
                            horizontalAlignment: Text.AlignHCenter
                            strong: true
                            color: Theme.moss
                            text: chance.shares[share.index] ?? ""
                        }
                    }
                }
            }
            Words {
                id: info

                Layout.fillWidth: true
                Layout.fillHeight: true
                leftPadding: Theme.gap / 2
                verticalAlignment: Text.AlignTop
                font.pixelSize: Theme.fine
                minimumPixelSize: Theme.least
            }
        }
    }
}
