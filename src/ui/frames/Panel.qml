import QtQuick
import Grelwick

// A quiet field on the paper, for what belongs together.
Rectangle {
    radius: Theme.corner
    color: Theme.cream
    border.color: Theme.sand
    border.width: Theme.thinLine
}
