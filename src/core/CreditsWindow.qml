import QtQuick
import Grelwick

WindowFrame {
    title: qsTrId("OpenCloseFeature.Credits")
    icon: "icon/credits"

    TextPanel {
        anchors.fill: parent
        horizontalAlignment: Text.AlignHCenter
        text: qsTrId("CreditsMain.Names")
    }
}
