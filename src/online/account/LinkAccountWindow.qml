pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Grelwick

// One farm on several devices: the form that links them, and then the account's card.
WindowFrame {
    id: window

    readonly property bool signUp: Game.LNK.SignUp
    readonly property bool linked: Game.LNK.Linked

    function empty() {
        for (const field of [email, password, confirmation])
            field.value = "";
    }

    title: qsTrId("OpenCloseFeature.LinkAccount")
    icon: "icon/account"
    pageHeight: 420
    onSignUpChanged: empty()
    onLinkedChanged: empty()

    RowLayout {
        anchors.fill: parent
        spacing: Theme.margin

        ColumnLayout {
            Layout.fillWidth: false
            Layout.preferredWidth: 0.34 * parent.width
            spacing: Theme.gap

            Picture {
                Layout.fillWidth: true
                Layout.preferredHeight: 200
                art: "account/two-devices"
            }
            Words {
                Layout.fillWidth: true
                Layout.fillHeight: true
                font.pixelSize: Theme.small
                minimumPixelSize: 13
                verticalAlignment: Text.AlignTop
                tagged: qsTrId("TranslationOneTime.BetaExperimentalLinking")
            }
        }
        ColumnLayout {
            spacing: Theme.gap / 2

            Words {
                Layout.fillWidth: true
                Layout.preferredHeight: 40
                visible: !noConnection.visible
                font.pixelSize: Theme.heading
                strong: true
                text: window.linked ? qsTrId("LinkAccount.Linked") : window.signUp ? qsTrId("TranslationOneTime.CreateAccount") : qsTrId("TranslationOneTime.LoginAndLink")
            }
            Item {
                Layout.fillWidth: true
                Layout.fillHeight: !window.linked
                Layout.preferredHeight: noConnection.implicitHeight

                NoConnection {
                    id: noConnection

                    anchors.verticalCenter: parent.verticalCenter
                    width: parent.width
                }
                Words {
                    readonly property string news: Game.LNK.WaitingScreen ? qsTrId("LinkAccount.Waiting") : Game.LNK.Outcome

                    anchors.fill: parent
                    visible: !noConnection.visible
                    font.pixelSize: news ? Theme.text : Theme.small
                    strong: news
                    color: !Game.LNK.Outcome ? Theme.soil : Game.LNK.Succeeded ? Theme.praise : Theme.warning
                    text: news || (window.linked ? qsTrId("LinkAccount.LinkedInformation") : window.signUp ? qsTrId("TranslationOneTime.CreateAccountInformation") : qsTrId("TranslationOneTime.LoginInformation"))
                }
            }
            ColumnLayout {
                Layout.fillHeight: false
                visible: !window.linked
                enabled: !Game.LNK.WaitingScreen
                spacing: Theme.gap

                InputField {
                    id: email

                    objectName: "email"
                    Layout.fillWidth: true
                    placeholder: qsTrId("TranslationOneTime.Email")
                    maximumLength: 254
                    inputMethodHints: Qt.ImhEmailCharactersOnly | Qt.ImhNoAutoUppercase
                    onEntered: text => value = text
                }
                RowLayout {
                    Layout.fillHeight: false
                    spacing: Theme.gap

                    InputField {
                        id: password

                        objectName: "password"
                        Layout.fillWidth: true
                        placeholder: qsTrId("TranslationOneTime.Password")
                        secret: true
                        maximumLength: 1024
                        onEntered: text => value = text
                    }
                    InputField {
                        id: confirmation

                        objectName: "confirmation"
                        Layout.fillWidth: true
                        visible: window.signUp
                        placeholder: qsTrId("TranslationOneTime.PasswordConfirmation")
                        secret: true
                        maximumLength: password.maximumLength
                        onEntered: text => value = text
                    }
                }
                RowLayout {
                    Layout.fillHeight: false
                    spacing: Theme.gap

                    PushButton {
                        objectName: "mode"
                        Layout.fillWidth: true
                        Layout.preferredWidth: 1
                        face: Theme.cream
                        text: window.signUp ? qsTrId("TranslationOneTime.LoginAndLink") : qsTrId("TranslationOneTime.CreateAccount")
                        navigates: true
                        onClicked: Game.LNK.ClickSignInORUp()
                    }
                    PushButton {
                        objectName: "link"
                        Layout.fillWidth: true
                        Layout.preferredWidth: 1
                        refusal: Game.wsClient.Connected ? "" : qsTrId("WsClient.NoConnection")
                        text: window.signUp ? qsTrId("TranslationOneTime.CreateAndLink") : qsTrId("TranslationOneTime.LoginAndLink")
                        onClicked: Game.LNK.link(email.text, password.text, confirmation.text)
                    }
                }
            }
            Card {
                Layout.fillWidth: true
                Layout.fillHeight: true
                visible: window.linked
                color: Theme.cream

                FarmerFigure {
                    x: 110
                    y: parent.height / 2 + 110
                    t: time.t

                    Stopwatch {
                        id: time

                        running: window.linked
                    }
                }
                Column {
                    x: 250
                    width: parent.width - x - Theme.margin
                    anchors.verticalCenter: parent.verticalCenter
                    anchors.verticalCenterOffset: 6

                    Repeater {
                        model: Game.LNK.AccountStatus.length

                        Column {
                            id: fact

                            required property int index
                            readonly property factRow row: Game.LNK.AccountStatus[index]

                            width: parent.width

                            Words {
                                width: parent.width
                                height: 30
                                font.pixelSize: Theme.small
                                color: Theme.faded
                                text: fact.row.name
                            }
                            OneLine {
                                width: parent.width
                                height: 56
                                font.pixelSize: Theme.heading
                                verticalAlignment: Text.AlignTop
                                elide: Text.ElideMiddle
                                strong: true
                                text: fact.row.value
                            }
                        }
                    }
                }
            }
        }
    }
}
