import QtQuick
import Grelwick

// Opens a window, or says what will open it.
DockTile {
    required property WindowButton modelData

    objectName: "open " + modelData.Name
    visible: modelData.InSight
    title: modelData.Title
    icons: [modelData.Icon]
    line: modelData.Line
    badge: modelData.Badge
    locked: modelData.Locked
    open: modelData.Open
    onTapped: Game.OCF.Open(modelData.Name)
}
