import QtQuick
import Grelwick

// A square picture: it needs only a width.
Picture {
    height: width
}
