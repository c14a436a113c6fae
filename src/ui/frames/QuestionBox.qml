import QtQuick
import Grelwick

// Asks, and lets nothing else be done until it is answered. Its children stand between the text and the buttons.
//     QuestionBox { id: sure; text: qsTrId("…"); onAccepted: Game.X.Do() }      and somewhere: sure.open()
Modal {
    id: box

    property string title
    property string icon
    property string text
    property string yes: qsTrId("Controls.Yes")
    property string no: qsTrId("Controls.No")
    // What can't be taken back has a red button.
    property bool dangerous: false
    // Why it can't be accepted, where its text doesn't tell.
    property string refusal
    property bool acceptable: !refusal
    property real boxWidth: 680
    default property alias content: extras.data
    signal accepted
    signal rejected

    function answer(agreed: bool) {
        close();
        if (agreed)
            accepted();
        else
            rejected();
    }

    onBackPressed: answer(!no)
    // The game goes on behind it, and may leave nothing to ask.
    onTextChanged: if (!text)
        close()

    Card {
        anchors.centerIn: parent
        width: Math.max(box.boxWidth, buttons.width + 2 * Theme.margin)
        height: column.height + 2 * Theme.margin
        scale: box.visible ? 1 : 0.85

        Behavior on scale {
            NumberAnimation {
                duration: Theme.quick
                easing.type: Easing.OutBack
            }
        }
        Column {
            id: column

            anchors.centerIn: parent
            width: parent.width - 2 * Theme.margin
            spacing: Theme.margin

            Row {
                id: heading

                visible: box.title || box.icon
                anchors.horizontalCenter: parent.horizontalCenter
                spacing: Theme.gap

                Icon {
                    visible: box.icon
                    width: 64
                    art: box.icon
                }
                Words {
                    visible: box.title
                    width: Math.min(implicitWidth, column.width - 76)
                    height: 64
                    font.pixelSize: Theme.heading
                    strong: true
                    text: box.title
                }
            }
            Scroll {
                readonly property real room: box.height - heading.height - extras.height - buttons.height - (heading.visible ? 7 : 5) * Theme.margin

                visible: box.text
                width: parent.width
                height: Math.min(contentHeight, room)
                contentHeight: words.height
                interactive: contentHeight > height

                Words {
                    id: words

                    x: Theme.gap
                    width: parent.width - 2 * x
                    horizontalAlignment: Text.AlignHCenter
                    fontSizeMode: Text.FixedSize
                    tagged: box.text + (box.refusal && `\n\n<color=red>${box.refusal}</color>`)
                }
            }
            Column {
                id: extras

                anchors.horizontalCenter: parent.horizontalCenter
                spacing: Theme.gap
            }
            Row {
                id: buttons

                anchors.horizontalCenter: parent.horizontalCenter
                spacing: Theme.margin

                PushButton {
                    objectName: "yes"
                    navigates: !box.no
                    width: Math.max(200, implicitWidth)
                    enabled: box.acceptable
                    face: box.dangerous ? Theme.tomato : Theme.leaf
                    text: box.yes
                    onClicked: box.answer(true)
                }
                PushButton {
                    objectName: "no"
                    visible: box.no
                    width: Math.max(200, implicitWidth)
                    face: Theme.butter
                    text: box.no
                    onClicked: box.answer(false)
                }
            }
        }
    }
}
