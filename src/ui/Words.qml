import QtQuick
import Grelwick

// A piece of text. It shrinks a little rather than be cut.
Text {
    property bool strong: false

    color: Theme.ink
    font.family: "Nunito"
    font.weight: strong ? Font.Black : Font.Bold
    font.pixelSize: Theme.text
    fontSizeMode: Text.Fit
    minimumPixelSize: 16
    verticalAlignment: Text.AlignVCenter
    wrapMode: Text.WordWrap
    textFormat: Text.PlainText
}
