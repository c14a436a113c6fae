pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// The question before a great reset: what goes, what stays, and beside them its children.
QuestionBox {
    id: box

    property string goes
    property string stays
    readonly property real sides: boxWidth - beside.width - 3 * Theme.margin
    default property alias beside: beside.data

    dangerous: true
    boxWidth: Math.min(width - 2 * Theme.margin, 14.5 * Theme.tap)
    content: Row {
        spacing: Theme.gap

        Side {
            id: lost

            width: 0.55 * box.sides
            text: `<b><color=red>${qsTrId("AscendMain.YouLose")}</color></b>\n${box.goes}`
        }
        Side {
            id: kept

            width: 0.45 * box.sides
            text: `<b><color=green>${qsTrId("AscendMain.YouKeep")}</color></b>\n${box.stays}`
        }
        Column {
            id: beside

            anchors.verticalCenter: parent.verticalCenter
        }
    }

    component Side: TextPanel {
        height: Math.min(Math.max(lost.implicitHeight, kept.implicitHeight), box.height - 3.1 * Theme.tap)
        compact: true
    }
}
