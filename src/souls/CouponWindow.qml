import QtQuick
import QtQuick.Layouts
import Grelwick

// The farm's letter box, where codes are posted.
WindowFrame {
    title: qsTrId("CouponMain.CodeTitle")
    icon: "icon/coupon"
    pageHeight: 300

    RowLayout {
        anchors.fill: parent
        spacing: Theme.margin

        Picture {
            id: mailbox

            readonly property string answer: Game.CPM.Answer

            Layout.fillHeight: true
            Layout.preferredWidth: 300
            art: "souls/mailbox"
            onAnswerChanged: if (answer && Game.CPM.Accepted)
                delivered.restart()

            Pop {
                id: delivered

                target: mailbox
            }
        }
        ColumnLayout {
            spacing: Theme.gap

            Words {
                Layout.fillWidth: true
                Layout.preferredHeight: 3 * Theme.text
                text: qsTrId("CouponMain.CodeInfo")
            }
            RowLayout {
                Layout.fillHeight: false
                spacing: Theme.gap

                InputField {
                    id: code

                    objectName: "code"
                    Layout.fillWidth: true
                    placeholder: qsTrId("CouponMain.CodeTitle")
                    inputMethodHints: Qt.ImhNoPredictiveText
                    onEntered: text => value = text
                    Keys.onReturnPressed: if (code.text)
                        redeem.clicked()
                    Keys.onEnterPressed: if (code.text)
                        redeem.clicked()
                }
                PushButton {
                    id: redeem

                    Layout.preferredWidth: 240
                    refusal: code.text ? "" : qsTrId("CouponMain.TypeFirst")
                    text: qsTrId("CouponMain.Validate")
                    onClicked: {
                        Game.CPM.ClickValidate(code.text);
                        if (Game.CPM.Accepted)
                            code.value = "";
                    }
                }
            }
            Words {
                objectName: text ? "answer" : ""
                Layout.fillWidth: true
                Layout.fillHeight: true
                horizontalAlignment: Text.AlignHCenter
                font.pixelSize: Theme.heading
                strong: true
                color: Game.CPM.Accepted ? Theme.moss : Theme.tomato
                text: Game.CPM.Answer
            }
        }
    }
}
