pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// The tree to wander through: drag it, pinch it, tap a node.
Item {
    id: map

    // The size for which it shows its place. At any other it is about to be placed anew.
    property size placed
    readonly property point middle: Qt.point((view.contentX + width / 2) / view.zoom, (view.contentY + height / 2) / view.zoom)

    function show(place, zoom) {
        view.wanted = zoom;
        view.contentX = view.within(place.x * view.zoom - width / 2, view.contentWidth - width);
        view.contentY = view.within(place.y * view.zoom - height / 2, view.contentHeight - height);
    }
    function zoomBy(change) {
        view.zoomTo(view.zoom + change, Qt.point(width / 2, height / 2));
    }
    // The window has its size only after it is made.
    function resume() {
        if (Game.BAT.ViewZoom > 0)
            show(Game.BAT.ViewMiddle, Game.BAT.ViewZoom);
        else
            show(tree.heartOf(Game.BAT.CurrentClass), 0.8);
    }

    clip: true
    onWidthChanged: settled.restart()
    onHeightChanged: settled.restart()
    onMiddleChanged: if (placed === Qt.size(width, height)) {
        Game.BAT.ViewMiddle = middle;
        Game.BAT.ViewZoom = view.zoom;
    }

    Timer {
        id: settled

        interval: 0
        onTriggered: {
            map.placed = Qt.size(0, 0);
            map.resume();
            map.placed = Qt.size(map.width, map.height);
        }
    }
    TalentTreeView {
        id: tree

        width: Math.ceil(map.width * Theme.scale)
        height: Math.ceil(map.height * Theme.scale)
        scale: 1 / Theme.scale
        transformOrigin: Item.TopLeft
        game: Game.GM
        corner: Qt.point(view.contentX / view.zoom, view.contentY / view.zoom)
        pixels: view.zoom * Theme.scale

        NumberAnimation on sections {
            to: 6
            duration: 6 * 20
        }
    }
    ZoomView {
        id: view

        objectName: "talent tree"
        anchors.fill: parent
        sheet: tree.sheet
        fills: false
        minZoom: Math.max(height, 1) / sheet.height
        maxZoom: 1.6

        MouseArea {
            anchors.fill: parent
            onClicked: mouse => {
                if (view.pinched)
                    return;
                const node = tree.nodeAt(Qt.point(mouse.x, mouse.y), Theme.tap / 2 / view.zoom);
                if (node)
                    Game.ADM.PlaySound("AudioEffectClickMenu2");
                if (node || !Game.BAT.StatWindow)
                    Game.BAT.ClickNode(node);
            }
        }
        Repeater {
            model: 6

            Section {}
        }
        Ring {
            node: Game.BAT.CurrentTalent
            border.color: "white"
        }
        Ring {
            id: burst

            opacity: 0
            node: Game.BAT.LastMaxed
            border.color: Theme.butter
            onNodeChanged: bloom.restart()

            ParallelAnimation {
                id: bloom

                NumberAnimation {
                    target: burst
                    property: "scale"
                    from: 0.8
                    to: 2.2
                    duration: 2 * Theme.soft
                    easing.type: Easing.OutCubic
                }
                NumberAnimation {
                    target: burst
                    property: "opacity"
                    from: 1
                    to: 0
                    duration: 2 * Theme.soft
                }
            }
        }
        Repeater {
            model: Game.BAT.FirstTimeArrows.length

            Icon {
                required property int index
                readonly property rect box: tree.boxOf(Game.BAT.FirstTimeArrows[index] ?? 0)
                readonly property bool fromLeft: box.x < tree.sheet.width / 2
                property real away

                x: fromLeft ? box.left - width - away : box.right + away
                y: box.y
                width: box.height
                art: fromLeft ? "icon/arrow-right" : "icon/arrow-left"

                NumberAnimation on away {
                    from: Theme.gap
                    to: 3 * Theme.gap
                    duration: 900
                    easing.type: Easing.SineCurve
                    loops: Animation.Infinite
                }
            }
        }
    }
    Plate {
        anchors.fill: parent
        color: "transparent"
    }
    Column {
        x: Theme.gap
        y: parent.height - height - Theme.gap

        PushButton {
            width: Theme.tap
            face: Theme.cream
            icon: "icon/plus"
            name: qsTrId("Controls.ZoomIn")
            onClicked: map.zoomBy(0.2)
        }
        PushButton {
            width: Theme.tap
            face: Theme.cream
            icon: "icon/minus"
            name: qsTrId("Controls.ZoomOut")
            onClicked: map.zoomBy(-0.2)
        }
    }
    // The stat whose nodes are marked.
    PushButton {
        visible: Game.BAT.Filter >= 0
        x: Theme.gap
        y: Theme.gap
        objectName: "filter"
        width: Theme.tap
        face: Theme.butter
        icon: visible ? Game.BAT.Sums[Game.BAT.Filter]?.Icon ?? "" : ""
        name: qsTrId("Inventory2Main.Filter")
        onClicked: Game.BAT.ClickFilter(-1)

        Icon {
            x: parent.width - 26
            y: -8
            width: 32
            art: "icon/close"
        }
    }

    component Ring: Rectangle {
        property int node
        readonly property rect box: tree.boxOf(node)

        visible: node > 0
        x: box.x - 10
        y: box.y - 10
        width: box.width + 20
        height: width
        radius: width / 2
        color: "transparent"
        border.width: 6
    }

    // The picture of a class at the foot of its section, and the words on its cloud.
    component Section: Item {
        id: section

        required property int index
        readonly property int job: index + 1
        readonly property bool current: Game.BAT.CurrentClass === job
        readonly property string name: Game.BATL.Slots[2 * index].ClassName

        visible: tree.sections >= job

        ChoiceCard {
            x: tree.emblemOf(section.job).x - width / 2
            y: tree.emblemOf(section.job).y - height / 2
            width: 116
            height: 132
            selected: section.current
            face: Theme.sand

            Picture {
                anchors.fill: parent
                anchors.margins: 8
                anchors.bottomMargin: 28
                opacity: section.current ? 1 : 0.7
                art: "class/" + section.job
            }
            OneLine {
                x: 6
                y: parent.height - height - Theme.line
                width: parent.width - 12
                height: 26
                horizontalAlignment: Text.AlignHCenter
                font.pixelSize: Theme.small
                minimumPixelSize: Theme.least
                strong: true
                text: section.name
            }
            Icon {
                visible: section.current
                x: -14
                y: -16
                width: 44
                art: "icon/star"
            }
        }
        Column {
            visible: tree.clouds & 1 << section.job
            x: tree.cloudOf(section.job).x - width / 2
            y: tree.cloudOf(section.job).y - height / 2

            Icon {
                anchors.horizontalCenter: parent.horizontalCenter
                width: 140
                art: "icon/lock"
            }
            Words {
                width: 720
                height: 260
                horizontalAlignment: Text.AlignHCenter
                font.pixelSize: 2 * Theme.big
                strong: true
                text: Markup.Fill(qsTrId("BattleTalents.CloudLockText"), [section.name, tree.cloudLevel])
            }
        }
    }
}
