import QtQuick
import Grelwick

// A piece of text. It shrinks a little rather than be cut. Give it either `text`, which is drawn letter by letter
// as it stands, or `tagged`, whose tags (Markup.h) become colours, sizes and icons.
Text {
    property bool strong: false
    property string tagged

    // Qt shrinks only plain text by itself.
    property int shrunk: 0
    property bool fitting: false
    readonly property string rich: tagged && Markup.RichText(tagged, font.pixelSize - shrunk, Theme.tagColors)

    // Chinese and Japanese break between any two of their square letters: a name that can shrink to one line does so.
    readonly property bool unbroken: text.length <= 12 && /^\S*[\u3040-\u9fff]\S*$/.test(text) && fontSizeMode !== Text.FixedSize && text.length * minimumPixelSize <= width

    function fit() {
        // The text may have been taken away since. The engine clears away what its bindings need then, and Qt crashes if
        // one of them still changes.
        if (!Window.window)
            return;
        fitting = true;
        shrunk = 0;
        while (font.pixelSize - shrunk > minimumPixelSize && (contentWidth > width + 1 || contentHeight > height + 1))
            shrunk += 1;
        fitting = false;
    }
    function fitSoon() {
        if (rich && !fitting && fontSizeMode !== Text.FixedSize)
            Qt.callLater(fit); // qmllint disable
    }

    color: Theme.ink
    font.family: "Nunito"
    font.weight: strong ? Font.Black : Font.Bold
    font.pixelSize: Theme.text
    fontSizeMode: Text.Fit
    minimumPixelSize: Theme.tiny
    verticalAlignment: Text.AlignVCenter
    wrapMode: unbroken ? Text.NoWrap : Text.WordWrap
    textFormat: rich ? Text.RichText : Text.PlainText
    text: rich || tagged
    onRichChanged: fitSoon()
    onWidthChanged: fitSoon()
    onHeightChanged: fitSoon()
}
