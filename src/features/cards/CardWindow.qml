pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Grelwick

// The album on its green cloth, and beside it the chosen card.
WindowFrame {
    id: frame

    readonly property CardScreen album: Game.CAMA.Screen
    readonly property var found: album.Album
    readonly property CardEntry chosen: album.Selected

    title: qsTrId("OpenCloseFeature.Card")
    icon: "icon/card"
    tools: [
        Purse {
            y: 16
            currency: "icon/card-power"
            amount: frame.album.Charges
        },
        Purse {
            y: 16
            width: 170
            currency: "icon/clock"
            amount: frame.album.NextCharge
        }
    ]

    Plate {
        anchors.fill: parent
        anchors.rightMargin: details.width + Theme.gap
        radius: Theme.corner
        color: Theme.moss

        GridView {
            id: cloth

            anchors.fill: parent
            anchors.margins: Theme.gap / 2
            clip: true
            cellWidth: Math.floor((width - 8) / Math.max(5, Math.floor(width / 190)))
            cellHeight: Math.round(cellWidth * 1.47)
            cacheBuffer: 0
            model: frame.found.length
            delegate: Item {
                id: cell

                required property int index

                CardTile {
                    x: 6
                    y: 7
                    width: cloth.cellWidth - 10
                    card: frame.album.Cards[frame.found[cell.index] ?? 0]
                }
            }

            ScrollThumb {
                view: cloth
                color: Theme.sand
            }
        }
        Column {
            anchors.centerIn: parent
            visible: !cloth.count
            spacing: Theme.gap

            Icon {
                anchors.horizontalCenter: parent.horizontalCenter
                width: 140
                art: "icon/card"
            }
            Words {
                width: cloth.width - 2 * Theme.margin
                horizontalAlignment: Text.AlignHCenter
                color: Theme.paper
                text: qsTrId("CardMain.NoCards")
            }
        }
    }
    ColumnLayout {
        id: details

        anchors.right: parent.right
        width: 350
        height: parent.height
        spacing: 4

        RowLayout {
            spacing: Theme.gap

            Picture {
                Layout.fillHeight: true
                Layout.preferredWidth: Math.min(150, details.height / 4)
                art: frame.chosen?.Picture ?? "card/back"
            }
            Column {
                Layout.fillWidth: true

                Words {
                    width: parent.width
                    height: 64
                    lineHeight: 0.85
                    strong: true
                    text: frame.chosen?.Name ?? qsTrId("CardMain.CardName")
                }
                OneLine {
                    width: parent.width
                    font.pixelSize: Theme.heading
                    strong: true
                    color: Theme.praise
                    text: frame.chosen?.FinalBonus ?? ""
                }
            }
        }
        Share {
            icon: "icon/card-power"
            name: qsTrId("CardMain.TemporaryPower")
            amount: frame.chosen?.TemporaryPower ?? ""
            bonus: frame.chosen?.TemporaryBonus ?? ""
        }
        Share {
            icon: "icon/permanent"
            name: qsTrId("CardMain.PermanentPower")
            amount: frame.chosen?.PermanentPower ?? ""
            bonus: frame.chosen?.PermanentBonus ?? ""
        }
        Share {
            icon: "icon/card-exp"
            name: qsTrId("TranslationOneTime.Level")
            amount: frame.chosen?.Level ?? ""
            bonus: frame.chosen?.LevelBonus ?? ""
        }
        Item {
            Layout.fillWidth: true
            implicitHeight: Theme.tap

            PushButton {
                objectName: "charge"
                anchors.fill: parent
                visible: frame.chosen?.Chargeable ?? false
                icon: "icon/card-power"
                text: qsTrId("CardMain.UseCharge")
                onClicked: {
                    frame.album.PreviewCharge();
                    question.shown = true;
                }
            }
        }
    }
    // It stays after a yes, so that one charge after the other can be spent.
    QuestionBox {
        id: question

        property chargePreview unread
        readonly property chargePreview after: shown && frame.chosen ? frame.chosen.AfterCharge : unread

        boxWidth: 940
        title: frame.chosen?.Name ?? ""
        yes: qsTrId("CardMain.UseCharge") + " (" + frame.album.Charges + ")"
        no: qsTrId("TranslationOneTime.Close")
        onAccepted: frame.album.SpendCharge()
        onRejected: shown = false

        Row {
            spacing: Theme.gap

            Side {
                heading: qsTrId("CardMain.BeforeText")
                temporary: frame.chosen?.TemporaryPower ?? ""
                permanent: frame.chosen?.PermanentPower ?? ""
                bonus: frame.chosen?.FinalBonus ?? ""
                ink: Theme.ink
            }
            Icon {
                anchors.verticalCenter: parent.verticalCenter
                width: 48
                art: "icon/arrow-right"
            }
            Side {
                heading: qsTrId("CardMain.AfterText")
                temporary: question.after.temporary
                permanent: question.after.permanent
                bonus: question.after.bonus
                ink: question.after.better ? Theme.praise : Theme.warning
            }
        }
        Words {
            width: parent.width
            height: 32
            horizontalAlignment: Text.AlignHCenter
            tagged: frame.album.Message
        }
    }

    // One of the three things that a card's bonus is made of.
    component Share: Rectangle {
        id: share

        property string icon
        property string name
        property string amount
        property string bonus

        Layout.fillWidth: true
        implicitWidth: 270
        implicitHeight: 58
        radius: Theme.gap
        color: Theme.cream

        Icon {
            x: 6
            anchors.verticalCenter: parent.verticalCenter
            width: 40
            art: share.icon
        }
        OneLine {
            x: 52
            width: parent.width - x - 6
            height: share.amount ? 28 : parent.height
            font.pixelSize: Theme.small
            minimumPixelSize: 13
            color: Theme.soil
            text: share.name
        }
        Words {
            x: 52
            y: 24
            strong: true
            text: share.amount
        }
        Words {
            anchors.right: parent.right
            anchors.rightMargin: 8
            y: 24
            strong: true
            color: Theme.moss
            text: share.bonus
        }
    }
    component Side: Row {
        id: side

        property string heading
        property string temporary
        property string permanent
        property string bonus
        property color ink

        spacing: 8

        Picture {
            width: 130
            height: 200
            art: Game.CAMA.Screen.Selected?.Picture ?? ""
        }
        Column {
            spacing: 4

            Words {
                strong: true
                color: Theme.bark
                text: side.heading
            }
            Share {
                icon: "icon/card-power"
                name: qsTrId("CardMain.TemporaryPower")
                amount: side.temporary
            }
            Share {
                icon: "icon/permanent"
                name: qsTrId("CardMain.PermanentPower")
                amount: side.permanent
            }
            Words {
                font.pixelSize: Theme.heading
                strong: true
                color: side.ink
                text: side.bonus
            }
        }
    }
}
