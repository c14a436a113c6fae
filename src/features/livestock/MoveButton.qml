import QtQuick
import Grelwick

// Moves the typed amount of a stock into what is selected, or takes it back.
PushButton {
    id: button

    required property string stock
    property bool takesBack: false

    objectName: (takesBack ? "remove " : "add ") + stock
    width: Theme.tap
    face: takesBack ? Theme.butter : Theme.leaf
    icon: "icon/" + stock
    name: Markup.Fill(qsTrId(takesBack ? "Controls.TakeBack" : "Controls.Add"), [Stocks.nameOf(icon)])

    Plate {
        x: parent.width - width - 3
        y: parent.height - height - 3
        width: 34
        height: 34
        radius: 17
        color: Theme.paper
        border.width: Theme.thinLine

        Picture {
            anchors.fill: parent
            anchors.margins: 5
            art: button.takesBack ? "icon/minus" : "icon/plus"
        }
    }
}
