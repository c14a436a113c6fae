import QtQuick
import Grelwick

// A picture that covers its parent. What stands out is cut off.
Picture {
    anchors.fill: parent
    fillMode: Image.PreserveAspectCrop
}
