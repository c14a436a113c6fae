import QtQuick
import Grelwick

// What the stage shows, over everything, when the farmer begins anew or a currency evolves.
Item {
    Rebirth {
        anchors.fill: parent
    }
    Loader {
        anchors.fill: parent
        active: Game.ASM.Arrival
        sourceComponent: Ascending {}
    }
    Loader {
        anchors.fill: parent
        active: Game.TR.Arrival
        sourceComponent: Transcending {}
    }
    Loader {
        active: Game.ASM.Evolution && !Game.NTM.NewsWaits
        sourceComponent: EvolutionBox {}
    }
    Loader {
        active: Game.ASM.PerksRefunded && !Game.ASM.Evolution && !Game.NTM.NewsWaits
        sourceComponent: MessageBox {
            shown: true
            icon: "icon/ascension-point"
            text: qsTrId("AscendMain.PerksRefunded")
            onAccepted: Game.ASM.CloseRefundBox()
        }
    }
}
