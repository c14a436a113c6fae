import QtQuick
import Grelwick

// A drawing of the art folder, sharp at the size it is shown in: `art: "icon/potato"`.
Image {
    property string art

    // Never the size of the image, which is painted after this one. A layout gives none to what is hidden.
    width: 0
    height: 0
    source: art ? "image://art/" + art : ""
    sourceSize.width: Math.ceil(width * Theme.scale)
    // One that fills its place keeps its own proportions.
    sourceSize.height: fillMode === Image.PreserveAspectCrop ? 0 : Math.ceil(height * Theme.scale)
    fillMode: Image.PreserveAspectFit
    asynchronous: true
}
