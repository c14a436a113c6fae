import QtQuick
import Grelwick

// A long page: drag it or turn the wheel. A soft edge shows that there is more.
Flickable {
    id: scroll

    clip: true
    contentWidth: width
    boundsBehavior: Flickable.DragAndOvershootBounds

    Rectangle {
        parent: scroll
        anchors.right: parent.right
        y: scroll.visibleArea.yPosition * scroll.height
        width: 8
        height: scroll.visibleArea.heightRatio * scroll.height
        radius: 4
        color: Theme.bark
        visible: scroll.visibleArea.heightRatio < 1
    }
}
