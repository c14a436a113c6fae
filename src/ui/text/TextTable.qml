pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// Rows of texts and small pictures ("art:icon/easy") below their titles, which stay while the rows scroll.
Item {
    id: table

    // Row by row, the titles first.
    property var cells: []
    // The width of each column in parts.
    property var columns: [1]
    property int rowHeight: 48
    readonly property int rows: cells.length / columns.length
    readonly property real part: (width - 16) / columns.reduce((sum, width) => sum + width, 0)

    Line {
        row: 0
    }
    Scroll {
        // What is in sight of the last row. Less than half of it is left out.
        readonly property real rest: table.height % table.rowHeight

        anchors.fill: parent
        anchors.topMargin: table.rowHeight
        anchors.bottomMargin: rest < table.rowHeight / 2 ? rest : 0
        contentHeight: lines.height

        Column {
            id: lines

            Repeater {
                model: Math.max(0, table.rows - 1)

                Line {
                    required property int index

                    row: index + 1
                }
            }
        }
    }

    component Line: Rectangle {
        id: line

        property int row

        width: table.width - 16
        height: table.rowHeight
        radius: 10
        color: row % 2 ? Theme.cream : "transparent"

        Row {
            Repeater {
                model: table.columns

                Item {
                    id: cell

                    required property int index
                    required property real modelData
                    readonly property string text: table.cells[line.row * table.columns.length + index] ?? ""
                    readonly property bool isPicture: text.startsWith("art:")

                    width: modelData * table.part
                    height: line.height

                    Icon {
                        anchors.centerIn: parent
                        width: 40
                        art: cell.isPicture ? cell.text.slice(4) : ""
                    }
                    Words {
                        anchors.fill: parent
                        anchors.leftMargin: Theme.line
                        anchors.rightMargin: Theme.line
                        horizontalAlignment: Text.AlignHCenter
                        strong: line.row > 0
                        color: line.row > 0 ? Theme.ink : Theme.faded
                        text: cell.isPicture ? "" : cell.text
                    }
                }
            }
        }
    }
}
