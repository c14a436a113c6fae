import QtQuick

// A Repeater in a Layout, for a model that can change. A Layout of Qt 6.4 keeps the old items until it is drawn
// again, and crashes if it is resized before that.
Repeater {
    onModelChanged: parent?.ensurePolished()
}
