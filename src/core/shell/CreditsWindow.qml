import QtQuick
import Grelwick

WindowFrame {
    title: qsTrId("OpenCloseFeature.Credits")
    icon: "icon/credits"

    pageHeight: names.implicitHeight

    TextPanel {
        id: names

        anchors.fill: parent
        horizontalAlignment: Text.AlignHCenter
        text: qsTrId("CreditsMain.Names")
    }
}
