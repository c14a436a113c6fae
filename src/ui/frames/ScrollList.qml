import QtQuick
import Grelwick

// A long list that makes only the rows in sight. It moves like a `Scroll`.
ListView {
    id: list

    clip: true

    ScrollThumb {
        view: list
    }
}
