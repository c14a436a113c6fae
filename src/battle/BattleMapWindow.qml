import QtQuick
import Grelwick

// The garden map: swipe to another world, choose a place and how hard it shall be, and go there.
WindowFrame {
    id: frame

    title: qsTrId("OpenCloseFeature.BattleMap")
    icon: "icon/map"
    tabs: Repeater {
        model: Game.BTM.Worlds

        Tab {
            required property int index
            required property MapWorld modelData

            visible: modelData.InSight
            text: index + 1
            locked: modelData.Locked
            selected: index === worlds.currentIndex
            onClicked: worlds.currentIndex = index
        }
    }

    ListView {
        id: worlds

        width: Math.floor(height * 16 / 9)
        height: parent.height
        clip: true
        orientation: ListView.Horizontal
        snapMode: ListView.SnapOneItem
        highlightRangeMode: ListView.StrictlyEnforceRange
        highlightMoveDuration: Theme.soft
        boundsBehavior: Flickable.DragAndOvershootBounds
        model: Game.BTM.Worlds.filter(world => world.InSight).length
        delegate: WorldMap {}
        Component.onCompleted: {
            highlightMoveDuration = 0;
            currentIndex = Game.BTM.World - 1;
            highlightMoveDuration = Theme.soft;
        }
    }
    Rectangle {
        anchors.fill: worlds
        color: "transparent"
        border.color: Theme.ink
        border.width: Theme.line
    }

    Grid {
        id: details

        readonly property real side: (width - (columns - 1) * spacing) / columns

        anchors.left: worlds.right
        anchors.leftMargin: Theme.margin
        anchors.right: parent.right
        columns: width > 560 ? 2 : 1
        spacing: Theme.margin

        Column {
            width: details.side
            spacing: 8

            Words {
                width: parent.width
                font.pixelSize: Theme.heading
                strong: true
                text: Game.BTM.Area
            }
            Repeater {
                model: Game.BTM.Details.length / 2

                Item {
                    id: detail

                    required property int index

                    width: details.side
                    height: 32

                    Words {
                        width: parent.width * 0.66
                        height: parent.height
                        text: Game.BTM.Details[2 * detail.index] ?? ""
                    }
                    Words {
                        x: parent.width * 0.66
                        width: parent.width * 0.34
                        height: parent.height
                        horizontalAlignment: Text.AlignRight
                        strong: true
                        text: Game.BTM.Details[2 * detail.index + 1] ?? ""
                    }
                }
            }
        }
        Column {
            width: details.side
            spacing: Theme.gap

            Row {
                spacing: (details.side - 4 * Theme.tap) / 3

                Repeater {
                    model: Game.BTM.Difficulties

                    DifficultyButton {}
                }
            }
            PushButton {
                width: details.side
                icon: "icon/attack"
                text: qsTrId("BattleMap.EnterArea")
                onClicked: Game.BTM.ClickEnterArea()
            }
        }
    }

    component WorldMap: Item {
        id: map

        required property int index
        readonly property MapWorld world: Game.BTM.Worlds[index]
        readonly property real unit: width / 1280

        width: worlds.width
        height: worlds.height

        Picture {
            anchors.fill: parent
            art: map.world.Picture
        }
        Repeater {
            model: map.world.Areas

            Place {
                unit: map.unit
            }
        }
        LockCover {
            visible: map.world.Locked
            radius: 0
            requirement: map.world.Requirement
        }
    }
    component Place: Item {
        id: place

        required property MapArea modelData
        property real unit

        x: modelData.Spot.x * unit - width / 2
        y: modelData.Spot.y * unit - height / 2
        width: Theme.tap
        height: Theme.tap

        Rectangle {
            anchors.centerIn: parent
            width: 52
            height: 52
            radius: 26
            color: place.modelData.Selected ? Theme.butter : Theme.paper
            border.color: Theme.ink
            border.width: Theme.line
        }
        Picture {
            anchors.centerIn: parent
            width: 44
            height: 44
            art: place.modelData.Locked ? "icon/lock" : place.modelData.FarmerHere ? Game.BFUI.Portrait : ""
        }
        Bar {
            visible: !place.modelData.FarOff
            anchors.horizontalCenter: parent.horizontalCenter
            anchors.bottom: parent.bottom
            width: 76
            height: 28
            value: place.modelData.Progress
            text: place.modelData.Name
        }
        Press {
            anchors.fill: parent
            onTapped: {
                Game.ADM.PlaySound("AudioEffectClickMenu2");
                place.modelData.Click();
            }
        }
    }
    component DifficultyButton: PushButton {
        required property MapDifficulty modelData

        visible: modelData.Offered
        width: Theme.tap
        face: modelData.Selected ? Theme.butter : Theme.cream
        onClicked: modelData.Click()

        Picture {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 8
            width: 44
            height: 44
            art: parent.parent.modelData.Locked ? "icon/lock" : parent.parent.modelData.Icon
        }
        Words {
            x: 4
            y: 52
            width: parent.width - 8
            height: 24
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: 18
            minimumPixelSize: 12
            text: parent.parent.modelData.Record
        }
    }
}
