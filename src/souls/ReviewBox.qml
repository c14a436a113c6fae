import QtQuick
import Grelwick

QuestionBox {
    shown: Game.RVP.Asking && !Game.NTM.NewsWaits
    icon: "icon/star"
    title: qsTrId("TranslationOneTime.ReviewTitle")
    text: qsTrId("TranslationOneTime.ReviewDescription")
    yes: qsTrId("TranslationOneTime.ReviewYes")
    no: qsTrId("TranslationOneTime.ReviewLater")
    onAccepted: {
        Game.RVP.Answer(true);
        Qt.openUrlExternally(Game.RVP.Store);
    }
    onRejected: Game.RVP.Answer(false)

    PushButton {
        face: Theme.sand
        text: qsTrId("TranslationOneTime.ReviewNever")
        onClicked: {
            Game.RVP.Answer(true);
            farewell.open();
        }
    }
    MessageBox {
        id: farewell

        text: qsTrId("TranslationOneTime.ReviewDialog")
    }
}
