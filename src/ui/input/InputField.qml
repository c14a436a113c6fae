import QtQuick
import Grelwick

// A line to type in: a name, a code, a number. It shows `value` while nobody types. Return or a press on any
// button ends the typing, and `entered` comes before that button acts.
//     InputField { value: row.Name; maximumLength: 20; onEntered: text => row.Rename(text) }
// `typed` comes with every key, where something beside the field follows it.
Rectangle {
    id: field

    property string value
    property string placeholder
    property bool secret: false
    property alias maximumLength: input.maximumLength
    property alias inputMethodHints: input.inputMethodHints
    // What has been typed so far.
    readonly property alias text: input.text
    signal entered(string text)
    signal typed(string text)

    implicitWidth: 300
    implicitHeight: Theme.tap
    radius: Theme.corner
    color: "white"
    border.color: input.activeFocus ? Theme.carrot : Theme.ink
    border.width: Theme.line

    Words {
        anchors.fill: input
        leftPadding: input.leftPadding
        rightPadding: input.rightPadding
        visible: !input.text && !input.activeFocus
        color: Theme.faded
        text: field.placeholder
    }
    // What has been typed counts, whatever closes the window or the app.
    Connections {
        target: Game.OCF
        function onClosing() {
            input.focus = false;
        }
    }
    Connections {
        target: Game.EXM
        function onLeaving() {
            InputMethod.commit();
            input.count();
        }
    }
    TextMetrics {
        id: natural

        font.family: "Nunito"
        font.weight: Font.Black
        font.pixelSize: Theme.heading
        text: field.value
    }
    TextInput {
        id: input

        property bool editing: false

        anchors.fill: parent
        anchors.leftMargin: Theme.gap
        anchors.rightMargin: Theme.gap
        leftPadding: Theme.line
        rightPadding: Theme.line
        clip: true
        verticalAlignment: TextInput.AlignVCenter
        color: Theme.ink
        selectionColor: Theme.butter
        selectedTextColor: Theme.ink
        font.family: "Nunito"
        font.weight: Font.Black
        // A long value shrinks: of a number cut off at the left, the rest would read as another one.
        font.pixelSize: Math.max(Theme.tiny, Math.min(field.height / 2.4, Theme.heading * Math.min(1, (width - Theme.gap) / natural.advanceWidth)))
        echoMode: field.secret ? TextInput.Password : TextInput.Normal
        maximumLength: 64
        selectByMouse: true
        activeFocusOnTab: !Theme.topBox || Theme.holds(Theme.topBox, input)
        onTextEdited: {
            Game.SVM.Pressed();
            editing = true;
            field.typed(text);
        }
        onAccepted: focus = false
        onVisibleChanged: focus = false
        onActiveFocusChanged: if (!activeFocus)
            count();
        else if (!editing)
            // What is typed takes the old value's place. The press itself puts the cursor first.
            Qt.callLater(selectAll) // qmllint disable
        onFocusChanged: if (!focus)
            count()

        // After a look at another program the typing goes on.
        function count() {
            if (editing)
                field.entered(text);
            editing = editing && focus;
        }

        Binding on text {
            when: !input.editing
            value: field.value
            restoreMode: Binding.RestoreNone
        }
    }
}
