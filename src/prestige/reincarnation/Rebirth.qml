import QtQuick
import Grelwick

// The moment of a new life: the world goes white, a sun rises, and the farmer stands in it as who he is now.
Loader {
    active: Game.RCM.Birth

    sourceComponent: Moment {
        figure: "class/" + Game.RCM.CurrentClass
        title: Markup.Fill(qsTrId("ReincarnationMain.NewLife"), [Game.RCM.Classes[Game.RCM.CurrentClass - 1].Name])
        line: Game.RCM.Birth
    }
}
