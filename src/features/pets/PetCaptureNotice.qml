pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// A pet has been caught. The card waits for the player, and until no window is open. It costs nothing once the
// confetti has fallen.
Card {
    id: notice

    readonly property int pet: Game.NTM.NewsWaits || Game.OCF.Current ? 0 : Game.PETM.Capture.Captured
    // From 0 to 1 while the celebration lasts.
    property real burst: 1

    objectName: "captureNotice"
    visible: pet
    width: 500
    height: 176
    color: Theme.rarities[figure.entry.Rarity]
    onPetChanged: if (pet)
        celebration.restart()

    ParallelAnimation {
        id: celebration

        NumberAnimation {
            target: notice
            property: "burst"
            from: 0
            to: 1
            duration: 1600
        }
        NumberAnimation {
            target: figure
            property: "scale"
            from: 0
            to: 1
            duration: 900
            easing.type: Easing.OutElastic
        }
    }
    Repeater {
        model: notice.burst < 1 ? 28 : 0

        Rectangle {
            required property int index
            readonly property real reach: (150 + 37 * (index % 5)) * Math.sqrt(notice.burst)

            x: figure.x + figure.width / 2 + 1.4 * reach * Math.cos(2.4 * index)
            y: notice.height / 2 + 0.6 * reach * Math.sin(2.4 * index) + 150 * notice.burst ** 2
            width: 16
            height: 10
            rotation: 50 * index + 700 * notice.burst
            opacity: Math.min(1, 4 * (1 - notice.burst))
            color: [Theme.tomato, Theme.butter, Theme.water, Theme.leaf, Theme.plum, Theme.carrot][index % 6]
        }
    }
    PetFigure {
        id: figure

        x: Theme.gap
        anchors.verticalCenter: parent.verticalCenter
        width: 164
        pet: notice.pet
    }
    Column {
        anchors.verticalCenter: parent.verticalCenter
        x: figure.width + Theme.margin
        width: notice.width - x - Theme.gap

        Words {
            width: parent.width
            height: 44
            font.pixelSize: Theme.heading
            strong: true
            text: figure.entry.Name
        }
        PetStars {
            size: 30
            count: figure.entry.Rarity
        }
        Words {
            width: parent.width
            height: 76
            tagged: qsTrId("NotificationManager.NewPetCaptured")
        }
    }
    Badge {
        count: Game.PETM.Capture.StillToTell
    }
    Press {
        navigates: true
        onTapped: Game.PETM.Capture.CloseCaptureNotif()
    }
}
