import QtQuick
import Grelwick

// A long page: drag it or turn the wheel. A soft edge shows that there is more.
Flickable {
    id: scroll

    clip: true
    contentWidth: width
    boundsBehavior: Flickable.DragAndOvershootBounds

    ScrollThumb {
        view: scroll
    }
}
