import Grelwick

// An outpost has been found. The card waits for the player, and until no window is open.
Card {
    objectName: "outpostNotice"
    visible: Game.OTPM.Found && !Game.NTM.NewsWaits && !Game.OCF.Current
    width: 500
    height: 130
    onVisibleChanged: if (visible)
        pop.restart()

    Picture {
        id: mine

        x: Theme.gap
        anchors.verticalCenter: parent.verticalCenter
        width: 150
        height: 106
        art: Game.OTPM.Found
    }
    Words {
        anchors.fill: parent
        anchors.margins: Theme.gap
        anchors.leftMargin: mine.width + Theme.margin
        strong: true
        text: qsTrId("OutpostMain.OutpostFound")
    }
    Pop {
        id: pop

        target: mine
    }
    Press {
        onTapped: Game.OTPM.CloseCaptureNotif()
    }
}
