import QtQuick
import Grelwick

// A flat shape with an ink line around it.
Rectangle {
    border.color: Theme.ink
    border.width: Theme.line
}
