pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

WindowFrame {
    title: qsTrId("SettingsManager.Settings")
    icon: "icon/settings"
    pageHeight: columns.height
    tools: Words {
        height: Theme.tap + Theme.margin
        font.pixelSize: Theme.small
        color: Theme.faded
        text: Game.STM.Version
    }

    Scroll {
        anchors.fill: parent
        anchors.rightMargin: -16
        contentHeight: columns.height

        Row {
            id: columns

            width: parent.width - 16
            spacing: 2 * Theme.margin

            Column {
                width: (parent.width - parent.spacing) / 2
                spacing: 8

                Volume {
                    title: qsTrId("SettingsManager.Music")
                    icon: Game.ADM.MusicMuted ? "icon/music-off" : "icon/music-on"
                    volume: Game.ADM.CurrentMusicVolume
                    onMoved: volume => Game.ADM.ChangeVolumeMusic(volume)
                    onMuted: Game.ADM.ClickMuteMusic()
                }
                Volume {
                    title: qsTrId("SettingsManager.Sound")
                    icon: Game.ADM.SoundMuted ? "icon/sound-off" : "icon/sound-on"
                    volume: Game.ADM.CurrentSoundVolume
                    onMoved: volume => Game.ADM.ChangeVolume(volume)
                    onMuted: Game.ADM.ClickMute()
                }
                Toggles {
                    side: 0
                }
            }
            Column {
                width: (parent.width - parent.spacing) / 2
                spacing: 8

                Choice {
                    title: qsTrId("SettingsManager.NumberFormat")
                    options: ["1.50B", "1.500e9", "1.50e9"]
                    selected: Game.STM.NumberFormat
                    onChosen: choice => Game.STM.ChooseNumberFormat(choice)
                }
                Choice {
                    title: qsTrId("SettingsManager.ApplicationFPS")
                    options: ["60", "30", "15"]
                    selected: options.indexOf(String(Game.STM.FrameRate))
                    onChosen: choice => Game.STM.ChooseFrameRate(choice)
                }
                Choice {
                    visible: !Game.STM.Phone
                    title: qsTrId("SettingsManager.WindowSize")
                    options: ["1920", "1600", "1280", "960"]
                    selected: Game.STM.Resolution
                    onChosen: choice => Game.STM.ChooseResolution(choice)
                }
                Switch {
                    visible: !Game.STM.Phone
                    width: parent.width
                    text: qsTrId("SettingsManager.Fullscreen")
                    on: Window.visibility === Window.FullScreen
                    onClicked: on ? Window.window.showNormal() : Window.window.showFullScreen()
                }
                Toggles {
                    side: 1
                }
            }
        }
    }

    // The switches, shared out between the two columns.
    component Toggles: Column {
        id: toggles

        required property int side

        width: parent.width

        Repeater {
            model: Game.STM.Toggles

            Switch {
                required property int index
                required property SettingRow modelData

                visible: modelData.InSight && (index < 2 ? 0 : index % 2) === toggles.side
                width: toggles.width
                text: modelData.Title
                on: modelData.On
                onClicked: modelData.Click()
            }
        }
    }
    component Volume: Item {
        id: row

        property string title
        property alias icon: mute.icon
        property int volume
        signal moved(int volume)
        signal muted

        width: parent.width
        height: Theme.tap

        PushButton {
            id: mute

            width: Theme.tap
            face: Theme.butter
            name: qsTrId("Controls.Mute")
            onClicked: row.muted()
        }
        Words {
            x: Theme.tap + Theme.gap
            width: 90
            height: parent.height
            text: row.title
        }
        Slide {
            x: 200
            width: parent.width - 270
            value: row.volume / 100
            onMoved: value => row.moved(Math.round(value * 100))
        }
        Words {
            anchors.right: parent.right
            width: 56
            height: parent.height
            horizontalAlignment: Text.AlignRight
            strong: true
            text: row.volume
        }
    }
    component Choice: Column {
        id: choice

        property string title
        property alias options: row.options
        property alias selected: row.selected
        signal chosen(int choice)

        width: parent.width
        spacing: 2

        Words {
            width: parent.width
            text: choice.title
        }
        ChoiceRow {
            id: row

            onChosen: index => choice.chosen(index)
        }
    }
}
