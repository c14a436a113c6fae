import QtQuick
import Grelwick

// A raised bed in which a plant sprouts, grows and ripens; wild ground until it is opened.
Item {
    id: view

    required property PlotRow plot
    readonly property bool wild: plot.Requirement
    readonly property int harvests: plot.Harvests
    // The ripe picture of what stood here last: by the time a harvest shows, the plot is empty.
    property string crop
    readonly property string growing: plot.Crop
    // What was so as the window opened is no news.
    property bool settled

    onGrowingChanged: crop = growing || crop
    Component.onCompleted: {
        crop = growing;
        settled = true;
    }
    onHarvestsChanged: if (crop && settled)
        harvested.restart()

    Picture {
        id: ground

        anchors.horizontalCenter: parent.horizontalCenter
        anchors.bottom: parent.bottom
        width: Math.min(view.width - 6, 1.15 * view.height)
        height: width / 2
        art: view.wild ? "farm/wild" : "farm/bed"
    }
    Icon {
        id: plant

        anchors.horizontalCenter: parent.horizontalCenter
        anchors.bottom: ground.verticalCenter
        anchors.bottomMargin: -height / 14
        width: Math.min(view.width, view.height * 0.84)
        transformOrigin: Item.Bottom
        art: view.plot.Picture
        onArtChanged: if (art && view.settled)
            shoot.restart()

        NumberAnimation on scale {
            id: shoot

            running: false
            from: 0.7
            to: 1
            duration: 2 * Theme.soft
            easing.type: Easing.OutBack
        }
        SequentialAnimation on rotation {
            running: view.plot.Ripe
            loops: Animation.Infinite
            alwaysRunToEnd: true

            NumberAnimation {
                to: 7
                duration: Theme.quick
            }
            NumberAnimation {
                to: -6
                duration: Theme.soft
            }
            NumberAnimation {
                to: 0
                duration: Theme.soft
                easing.type: Easing.OutBack
            }
            PauseAnimation {
                duration: 1200
            }
        }
    }
    Icon {
        anchors.horizontalCenter: parent.horizontalCenter
        y: ground.y - height * (view.wild ? 0.7 : 0.1)
        width: 40
        art: view.wild ? "icon/lock" : view.plot.Sowable ? "icon/plus" : ""
    }
    Icon {
        anchors.right: ground.right
        y: ground.y - height / 3
        width: 34
        art: view.plot.Automatic ? "icon/sprinkler" : ""
    }
    OutlinedWords {
        x: ground.x + Theme.gap
        anchors.bottom: timer.top
        font.pixelSize: Theme.tiny
        color: Theme.paper
        text: view.plot.Tier
    }
    OneLine {
        x: ground.x + Theme.gap * 0.75
        y: ground.y + ground.height / 8
        width: ground.width - 1.5 * Theme.gap
        height: ground.height / 2
        minimumPixelSize: 14
        horizontalAlignment: Text.AlignHCenter
        font.pixelSize: Theme.small
        strong: true
        tagged: view.plot.Requirement
    }
    Bar {
        id: timer

        anchors.horizontalCenter: parent.horizontalCenter
        anchors.bottom: parent.bottom
        width: ground.width
        height: Theme.text + 2
        visible: view.growing
        fill: view.plot.Ripe ? Theme.butter : Theme.leaf
        value: view.plot.Growth
        text: view.plot.Ripe ? qsTrId("FarmingMain.Ripe") : view.plot.TimeLeft
    }
    Icon {
        id: lifted

        x: plant.x
        width: plant.width
        visible: harvested.running
        art: view.crop
    }
    ParallelAnimation {
        id: harvested

        NumberAnimation {
            target: lifted
            property: "y"
            from: plant.y
            to: plant.y - plant.height / 2
            duration: 3 * Theme.soft
            easing.type: Easing.OutCubic
        }
        NumberAnimation {
            target: lifted
            property: "opacity"
            from: 1
            to: 0
            duration: 3 * Theme.soft
            easing.type: Easing.InCubic
        }
    }
    Press {
        name: qsTrId("FarmingMain.Plot")
        onTapped: view.plot.Click()
    }
}
