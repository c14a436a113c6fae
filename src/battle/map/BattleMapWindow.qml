pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// The garden map: swipe to another world, choose a place and how hard it shall be, and go there.
WindowFrame {
    id: frame

    title: qsTrId("OpenCloseFeature.BattleMap")
    icon: "icon/map"
    tabs: [
        Turn {
            icon: "icon/arrow-left"
            step: -1
        },
        Tab {
            selected: true
            text: Markup.Fill(qsTrId("BattleMap.World"), [worlds.place + 1])
        },
        Turn {
            icon: "icon/arrow-right"
            step: 1
        }
    ]

    // The map is as large as it can be beside what is told about the area.
    pageHeight: Math.floor((width - 400) * 9 / 16) + Theme.tap + Theme.gap

    // Where there is little height, the difficulties stand beside the map. A property would lag behind the page as it
    // opens, and all words would first be fitted into a sliver.
    function low(): bool {
        return height < 520;
    }

    ListView {
        id: worlds

        objectName: "worlds"

        // The world one looks at, also while the map changes its size, gains a world or the farmer moves on.
        property int place

        // Once the maps are laid out anew.
        Timer {
            id: settled

            interval: 0
            onTriggered: {
                worlds.highlightMoveDuration = 0;
                worlds.forceLayout();
                worlds.currentIndex = worlds.place;
                worlds.positionViewAtIndex(worlds.place, ListView.Beginning);
                worlds.highlightMoveDuration = 2 * Theme.soft;
            }
        }

        width: Math.floor(height * 16 / 9)
        height: parent.height - (frame.low() ? 0 : Theme.tap + Theme.gap)
        clip: true
        orientation: ListView.Horizontal
        snapMode: ListView.SnapOneItem
        highlightRangeMode: ListView.StrictlyEnforceRange
        boundsBehavior: Flickable.DragAndOvershootBounds
        model: Game.BTM.WorldsInSight
        delegate: WorldMap {}
        Component.onCompleted: place = Game.BTM.World - 1
        onWidthChanged: settled.restart()
        onCountChanged: settled.restart()
        onMovementEnded: place = currentIndex
    }
    Plate {
        anchors.fill: worlds
        color: "transparent"
    }
    Row {
        id: choices

        x: frame.low() ? about.x : 0
        y: frame.low() ? 0 : parent.height - height
        width: frame.low() ? about.width : worlds.width
        spacing: Theme.gap

        Repeater {
            model: Game.BTM.Difficulties

            DifficultyButton {
                width: (choices.width - 3 * Theme.gap) / 4
            }
        }
    }
    Item {
        id: about

        anchors.left: worlds.right
        anchors.leftMargin: Theme.margin
        anchors.right: parent.right
        anchors.top: parent.top
        anchors.topMargin: frame.low() ? Theme.tap + Theme.gap : 0
        anchors.bottom: enter.top
        anchors.bottomMargin: Theme.gap

        Column {
            id: facts

            width: frame.low() ? parent.width / 2 - Theme.gap : parent.width

            Picture {
                // It leaves room for the special potatoes.
                visible: !frame.low() && about.height - height > 190
                width: parent.width
                height: Math.floor(width * 3 / 8)
                art: Game.BTM.Scenery

                Plate {
                    anchors.fill: parent
                    color: "transparent"
                }
            }
            Words {
                height: 44
                font.pixelSize: Theme.heading
                strong: true
                text: Game.BTM.Area
            }
            Repeater {
                id: details

                readonly property list<factRow> all: Game.BTM.Details

                model: all.length

                Grid {
                    id: detail

                    required property int index
                    readonly property factRow fact: details.all[index] ?? Theme.noFact
                    // The rating stands below its name: it is long.
                    readonly property bool stacked: frame.low() && index === 0

                    columns: stacked ? 1 : 2

                    OneLine {
                        width: facts.width * (detail.stacked ? 1 : 0.65)
                        height: detail.stacked ? Theme.text : Theme.heading
                        font.pixelSize: frame.low() ? Theme.small : Theme.text
                        minimumPixelSize: Theme.least
                        text: detail.fact.name
                    }
                    OneLine {
                        width: facts.width * (detail.stacked ? 1 : 0.35)
                        height: Theme.heading
                        horizontalAlignment: detail.stacked ? Text.AlignLeft : Text.AlignRight
                        strong: true
                        text: detail.fact.value
                    }
                }
            }
        }
        // The special potatoes that live there.
        Scroll {
            anchors.right: parent.right
            anchors.bottom: parent.bottom
            width: facts.width
            height: parent.height - (frame.low() ? 0 : facts.height + Theme.gap)
            contentHeight: kinds.height

            Column {
                id: kinds

                width: parent.width - 16
                spacing: Theme.gap / 2

                Repeater {
                    id: specials

                    readonly property list<factRow> all: Game.BTM.Enemies

                    model: all.length

                    Row {
                        id: kind

                        required property int index
                        readonly property factRow fact: specials.all[index] ?? Theme.noFact

                        spacing: Theme.gap

                        Icon {
                            width: 44
                            art: kind.fact.icon
                        }
                        Words {
                            width: kinds.width - 44 - Theme.gap
                            height: Math.max(46, implicitHeight)
                            font.pixelSize: frame.low() ? Theme.fine : Theme.small
                            text: kind.fact.name
                        }
                    }
                }
            }
        }
    }
    PushButton {
        id: enter

        anchors.right: parent.right
        anchors.bottom: parent.bottom
        width: about.width
        icon: "icon/attack"
        sound: "AudioEffectTravelMap"
        text: qsTrId("BattleMap.EnterArea")
        onClicked: Game.BTM.ClickEnterArea()
    }

    component Turn: Tab {
        property int step
        readonly property int target: worlds.place + step

        enabled: target >= 0 && target < worlds.count
        opacity: enabled ? 1 : 0.3
        steps: true
        name: qsTrId(step < 0 ? "Controls.Previous" : "Controls.Next")
        onClicked: worlds.currentIndex = worlds.place = target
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
        readonly property bool selected: modelData.Selected

        x: modelData.Spot.x * unit - width / 2
        y: modelData.Spot.y * unit - height / 2
        width: Theme.tap
        height: Theme.tap

        Plate {
            anchors.centerIn: parent
            visible: place.selected
            width: 64
            height: 64
            radius: 32
            color: Theme.butter
        }
        Icon {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 16
            width: 48
            opacity: place.modelData.FarOff ? 0.6 : 1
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
            name: Markup.Fill(qsTrId("BattleMap.AreaNumber"), [place.modelData.Name])
            sound: "AudioEffectClickMenu2"
            onTapped: place.modelData.Click()
        }
    }
    component DifficultyButton: PushButton {
        id: difficulty

        required property MapDifficulty modelData
        readonly property bool selected: modelData.Selected
        readonly property bool narrow: width < 150

        visible: modelData.Offered
        face: selected ? Theme.butter : Theme.cream
        name: narrow ? modelData.Title : ""
        onClicked: modelData.Click()

        Icon {
            x: difficulty.narrow ? (parent.width - width) / 2 : 10
            y: difficulty.narrow ? 8 : 17
            width: difficulty.narrow ? 42 : 48
            art: difficulty.modelData.Locked ? "icon/lock" : difficulty.modelData.Icon
        }
        OneLine {
            x: 64
            y: 8
            visible: !difficulty.narrow
            width: parent.width - x - Theme.gap
            height: 34
            minimumPixelSize: Theme.least
            strong: true
            text: difficulty.modelData.Title
        }
        OneLine {
            x: difficulty.narrow ? 4 : 64
            y: difficulty.narrow ? 50 : 42
            width: parent.width - x - 4
            height: 30
            horizontalAlignment: difficulty.narrow ? Text.AlignHCenter : Text.AlignLeft
            font.pixelSize: Theme.small
            text: difficulty.modelData.Record
        }
    }
}
