import QtQuick
import QtQuick.Layouts
import Grelwick

// The choices of the title screen, over the intro's garden.
Item {
    NumberAnimation on opacity  {
        from: 0
        to: 1
        duration: 400
    }
    Row {
        x: Theme.gap
        y: Theme.gap
        spacing: Theme.gap

        DropDown {
            objectName: "language"
            width: 240
            options: Game.TOT.Names
            selected: Game.TOT.Language
            onChosen: language => Game.STS.ClickLanguage(language)
        }
        PushButton {
            face: Theme.cream
            icon: Game.STS.Muted ? "icon/sound-off" : "icon/sound-on"
            name: qsTrId("Controls.Mute")
            onClicked: Game.STS.ClickMuted()
        }
        PushButton {
            face: Theme.cream
            icon: "icon/account"
            name: qsTrId("OpenCloseFeature.LinkAccount")
            onClicked: Game.OCF.Open("LinkAccount")
        }
        AnniversaryNotice {
            text: Game.STS.EventNotice
        }
        AnniversaryNotice {
            visible: Game.STS.EventActive && Game.OCF.Link("chat")
            text: qsTrId("StartingScreen.AnniversaryEvent2")
        }
    }

    Column {
        id: slots

        anchors.right: parent.right
        anchors.rightMargin: Theme.margin
        anchors.verticalCenter: parent.verticalCenter
        anchors.verticalCenterOffset: -2
        width: 480
        spacing: Theme.gap

        SlotCard {
            width: parent.width
            slot: Game.STS.Main
            icon: "icon/potato"
            title: qsTrId("StartingScreen.MainSlot")
        }
        SlotCard {
            width: parent.width
            color: Theme.cream
            slot: Game.STS.League
            icon: "icon/league"
            title: qsTrId("StartingScreen.SeasonButton")

            Words {
                Layout.preferredWidth: 200
                Layout.preferredHeight: 52
                visible: !Game.STS.SeasonKnown && !Game.STS.League.CanStart
                horizontalAlignment: Text.AlignRight
                font.pixelSize: Theme.small
                minimumPixelSize: 13
                color: Theme.faded
                text: qsTrId("SeasonMain.LeagueButtonRequirement")
            }
            Item {
                Layout.preferredWidth: Theme.tap
                Layout.preferredHeight: Game.STS.League.CanLoad ? 44 : 80
                visible: Game.STS.SeasonKnown

                PushButton {
                    y: parent.height > 44 ? -4 : -12 // clear of the summary below
                    width: parent.width
                    face: Theme.butter
                    icon: "icon/help"
                    name: qsTrId("TranslationOneTime.Information")
                    onClicked: season.open()
                }
            }
        }
    }

    Picture {
        id: serverOn

        x: Theme.margin
        y: parent.height - height - 6
        width: visible ? 44 : 0
        height: 44
        visible: Game.wsClient.Connected && !Game.STS.SignInWarning
        art: "icon/cloud"
    }
    OutlinedWords {
        x: Theme.margin + 1.2 * serverOn.width
        y: parent.height - height - Theme.gap
        visible: !Game.STS.SignInWarning
        font.pixelSize: Theme.small
        color: Theme.ink
        text: Game.STS.PlatformID
    }
    OutlinedWords {
        x: slots.x - width - Theme.gap
        y: parent.height - height - Theme.gap
        font.pixelSize: Theme.small
        color: Theme.ink
        text: Game.STM.Version
    }
    // Most players never sign in: it mustn't stand in their way.
    PushButton {
        x: Theme.gap
        y: parent.height - height - 6
        width: 600
        visible: Game.STS.SignInWarning
        face: Theme.paper
        onClicked: Game.STS.CloseSignInWarning()

        Icon {
            x: 18
            y: 18
            width: 48
            art: "icon/account"
        }
        Words {
            anchors.fill: parent
            anchors.margins: 8
            anchors.leftMargin: 78
            anchors.rightMargin: 56
            font.pixelSize: Theme.small
            minimumPixelSize: 13
            text: qsTrId("OpeningMain.GoogleIDMissing")
        }
        Icon {
            x: parent.width - 50
            y: 26
            width: 32
            art: "icon/close"
        }
    }

    Modal {
        id: account

        shown: Game.OCF.Current === "LinkAccount"
        onPressedBeside: Game.OCF.CloseAll()
        onBackPressed: Game.OCF.CloseAll()

        Loader {
            anchors.centerIn: parent
            width: 1040
            active: account.shown
            source: "qrc:/Grelwick/LinkAccountWindow.qml"
        }
    }
    FarmChoice {}
    QuestionBox {
        shown: Game.STS.WarningWindow
        dangerous: true
        icon: "icon/skull"
        title: qsTrId("StartingScreen.NewGame")
        text: qsTrId("StartingScreen.Warning")
        onAccepted: Game.STS.ClickYesNewGame()
        onRejected: Game.STS.ClickNoNewGame()

        Words {
            width: 120
            height: 60
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: Theme.big
            strong: true
            color: Theme.warning
            text: Game.STS.NewGameCountLeft
        }
    }
    MessageBox {
        shown: text
        icon: "icon/save"
        text: Game.STS.UpdateInfoBoxText
        onAccepted: Game.STS.CloseUpdateInfoBox()
    }
    MessageBox {
        id: season

        boxWidth: 960
        icon: "icon/league"
        title: qsTrId("StartingScreen.SeasonButton").toUpperCase()
        text: `${Game.SEMA.LeagueDate}

<b>${qsTrId("TranslationOneTime.Information")}:</b> ${qsTrId("SeasonMain.LeagueInformation")}

<b>${qsTrId("StartingScreen.Reward")}:</b> ${qsTrId("SeasonMain.LeagueReward")}`
    }
}
