import QtQuick
import Grelwick

// Lies over the stage from the start of an offline pass until its result has been read.
Modal {
    id: absence

    readonly property string current: Game.OPM.Current

    shown: current
    onBackPressed: Game.OPM.OfflineResultContinueButton()

    Loader {
        anchors.centerIn: parent
        active: absence.current === "OfflineResult"
        sourceComponent: OfflineResult {
        }
    }
    Loader {
        anchors.fill: parent
        active: opacity > 0
        opacity: absence.current === "Loading" ? 1 : 0
        sourceComponent: OfflineLoading {
        }

        Behavior on opacity {
            NumberAnimation {
                duration: Theme.soft
            }
        }
    }
}
