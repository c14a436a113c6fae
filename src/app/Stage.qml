import QtQuick
import Grelwick

// All that is on the screen during play.
ScaledScreen {
    // Whoever keeps touching the screen makes the farmer strike faster, and what he does in a window is play. To open
    // it, to look around in it and to close it is not.
    onPressed: taker => {
        Game.PS.PointerDown();
        const inside = [opened.item, ...Theme.boxes].some(place => Theme.holds(place, taker));
        if (inside && !taker.navigates && taker.parent !== opened.item)
            Game.SVM.Pressed();
    }
    backdrop: Battlefield {
        anchors.fill: parent
        target: Qt.point(hud.potatoes.x, hud.potatoes.y)
        covered: opened.name ? hud.height + opened.height + Theme.gap : 0
    }

    Item {
        id: stage

        anchors.fill: parent
        Component.onCompleted: Theme.stage = stage

        FindNotice {
            x: parent.width * 0.4
            y: parent.height * 0.68
            room: dock.x - x - Theme.gap
        }
        // A touch beside the open window closes it, unless the player has switched that off.
        MouseArea {
            anchors.fill: parent
            anchors.topMargin: hud.height
            anchors.rightMargin: dock.width
            enabled: Game.OCF.Current && Game.STM.ClickToClose
            onClicked: Game.OCF.CloseAll()
        }
        RestartPanel {
            id: restart

            anchors.fill: parent
            anchors.rightMargin: dock.width
            visible: !absence.visible
            windowBottom: opened.name ? opened.y + opened.height : 0
            coveredHeight: guide.takenHeight
        }
        BattleHud {
            id: hud

            objectName: "hud"
            anchors.left: parent.left
            anchors.right: dock.left
            height: 96
        }
        OutlinedWords {
            x: Theme.margin
            y: parent.height - height - Theme.gap
            visible: !Game.OCF.Current && !Game.TUT.Speech
            font.pixelSize: Theme.small
            color: Theme.ink
            text: Game.SVM.GameSavedPopupBox ? "" : Game.SVM.GameSavedText
        }
        Sky {
            x: Theme.gap
            y: hud.height + Theme.gap
            width: dock.x - 2 * x
            height: parent.height - y - Theme.gap
            visible: !Game.OCF.Current
        }

        Loader {
            id: opened

            readonly property string name: Game.OCF.Current

            x: Theme.gap
            y: hud.height + 4
            width: dock.x - 2 * Theme.gap - 8
            height: Math.min(implicitHeight, parent.height - hud.height - Theme.gap - 12)
            source: name ? "qrc:/Grelwick/" + name + "Window.qml" : ""
            onNameChanged: if (!name)
                justClosed.restart()
            // A window that takes another's place is there at once, or the fight would flash up between them.
            onLoaded: if (!justClosed.running)
                arrive.restart()

            Timer {
                id: justClosed

                interval: 0
            }
            ParallelAnimation {
                id: arrive

                NumberAnimation {
                    target: opened
                    property: "opacity"
                    from: 0
                    to: 1
                    duration: Theme.quick
                }
                NumberAnimation {
                    target: opened
                    property: "y"
                    from: hud.height + 44
                    to: hud.height + 4
                    duration: Theme.soft
                    easing.type: Easing.OutCubic
                }
            }
        }
        OutpostNotice {
            anchors.horizontalCenter: opened.horizontalCenter
            y: hud.height + Theme.margin
        }
        PetCaptureNotice {
            anchors.horizontalCenter: opened.horizontalCenter
            y: hud.height + Theme.margin
        }
        Dock {
            id: dock

            objectName: "dock"
            anchors.right: parent.right
            height: parent.height
        }

        Column {
            readonly property real low: parent.height - Math.max(opened.name ? 0 : restart.takenHeight, guide.takenHeight)
            readonly property bool inTheWay: dock.drawer.bottom > low - height - Theme.margin && dock.drawer.y < low && dock.drawer.x < x + width

            anchors.horizontalCenter: opened.horizontalCenter
            anchors.bottom: parent.bottom
            anchors.bottomMargin: Theme.margin + parent.height - (inTheWay ? dock.drawer.y : low)
            visible: !Game.NTM.NewsWaits
            spacing: Theme.gap

            Toast {
                anchors.horizontalCenter: parent.horizontalCenter
                message: Game.WAPAB.BonusText
            }
            Toast {
                anchors.horizontalCenter: parent.horizontalCenter
                message: Game.NTM.Toast
            }
            Toast {
                anchors.horizontalCenter: parent.horizontalCenter
                message: Game.NTM.Notice || (Game.SVM.GameSavedPopupBox ? Game.SVM.GameSavedText : "")
            }
            Toast {
                anchors.horizontalCenter: parent.horizontalCenter
                message: Game.SHU.CheckUnlockText

                Press {
                    onTapped: Game.SHU.CloseCheckUnlockBox()
                }
            }
        }
        Loader {
            id: guide

            readonly property real takenHeight: (item as Guide)?.takenHeight ?? 0

            anchors.fill: parent
            active: Game.TUT.Showing && !absence.visible
            sourceComponent: Guide {
                drawer: dock.drawer // qmllint disable unqualified
            }
        }
        GreatMoments {
            anchors.fill: parent
        }
        UnsavedLoadoutBox {}
        ChallengeWinBox {}
        LeagueNotices {}
        SeasonRewardBox {}
        ReviewBox {}
        MessageBox {
            // With an absence's report, and not below it.
            shown: text && absence.current !== "Loading"
            icon: "icon/cloud"
            text: Game.CLD.DisplacedText
            onAccepted: Game.CLD.CloseDisplacedBox()
        }
        Absence {
            id: absence
        }
        FarmChoice {}
        ExitBox {}
    }
}
