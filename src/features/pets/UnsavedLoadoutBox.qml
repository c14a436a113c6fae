import QtQuick
import Grelwick

// Asks about a loadout that was changed and then left. The pets' window may be closed by then.
Loader {
    active: Game.PETM.Screen.SaveQuestion && !Game.NTM.NewsWaits

    sourceComponent: QuestionBox {
        shown: true
        icon: "icon/loadout"
        text: Game.PETM.Screen.SaveQuestion
        onAccepted: Game.PETM.Screen.AnswerSaveQuestion(true)
        onRejected: Game.PETM.Screen.AnswerSaveQuestion(false)
    }
}
