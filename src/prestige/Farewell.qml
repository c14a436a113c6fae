pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// The question before a great reset: what goes, what stays, and beside them its children.
QuestionBox {
    id: box

    property string goes
    property string stays
    default property alias beside: beside.data

    dangerous: true
    boxWidth: Math.min(width - 2 * Theme.margin, 14.5 * Theme.tap)
    content: Row {
        spacing: Theme.gap

        Side {
            text: `<b><color=red>${qsTrId("AscendMain.YouLose")}</color></b>\n${box.goes}`
        }
        Side {
            text: `<b><color=green>${qsTrId("AscendMain.YouKeep")}</color></b>\n${box.stays}`
        }
        Column {
            id: beside

            anchors.verticalCenter: parent.verticalCenter
        }
    }

    component Side: TextPanel {
        width: (box.boxWidth - beside.width - 3 * Theme.margin) / 2
        height: Math.min(3.2 * Theme.tap, box.height - 4.1 * Theme.tap)
        compact: true
    }
}
