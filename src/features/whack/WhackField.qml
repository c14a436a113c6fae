pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Grelwick

// The fairground field: fifteen holes under a chain of lights, and the figures of the game above them.
Plate {
    id: field

    readonly property int multiplier: Game.WAP.CurrentMultiplier
    readonly property int countdown: Game.WAP.Countdown
    readonly property bool playing: Game.WAP.Playing
    property int lastMultiplier

    radius: Theme.corner
    color: Theme.leaf

    onMultiplierChanged: {
        if (playing && multiplier > lastMultiplier) {
            Game.ADM.PlaySound("AudioEffectCombo");
            cheer.restart();
        }
        lastMultiplier = multiplier;
    }
    onCountdownChanged: if (countdown) {
        Game.ADM.PlaySound("AudioEffectWhreckCount");
        count.restart();
    }
    onPlayingChanged: {
        lastMultiplier = multiplier;
        for (let hole = 0; hole < holes.count; ++hole)
            (holes.itemAt(hole) as WhackHole).duck(false);
    }

    Connections {
        target: Game.WAP

        function onPlayed(hole, sight, points, lost) {
            (holes.itemAt(hole) as WhackHole).play(sight, points, lost);
            if (sight === WreckAPotatoMain.Struck)
                Game.ADM.PlaySound("AudioEffectHitPotatoWhack");
            if (lost)
                shake.restart();
        }
    }
    Backdrop {
        anchors.margins: Theme.line + 3
        art: "whack/field"
    }
    Plate {
        id: board

        width: parent.width
        height: Theme.big + Theme.margin
        radius: Theme.corner
        color: Theme.plum

        RowLayout {
            anchors.fill: parent
            anchors.margins: Theme.gap
            anchors.bottomMargin: Theme.gap + 4
            spacing: Theme.gap

            Gauge {
                fill: value < 0.15 ? Theme.tomato : Theme.water
                value: Game.WAP.TimeShare
                text: `${qsTrId("WreckAPotatoMain.GameTime")} : ${Game.WAP.TimeText}`
            }
            OneLine {
                Layout.fillWidth: true
                Layout.fillHeight: true
                Layout.preferredWidth: 1
                horizontalAlignment: Text.AlignHCenter
                font.pixelSize: Theme.heading
                strong: true
                color: Theme.butter
                text: `${qsTrId("WreckAPotatoMain.GameScore")} : ${Game.WAP.ScoreText}`
            }
            Gauge {
                id: combo

                fill: Theme.carrot
                value: Game.WAP.ComboShare
                text: `${qsTrId("WreckAPotatoMain.GameCombo")} : ${Game.WAP.ComboText} (${field.multiplier}X)`
            }
        }
        // They run while a game does.
        Repeater {
            id: lights

            property int beat: 0

            model: Game.WAP.Lights ? Math.floor(board.width / Theme.big) : 0

            Plate {
                required property int index

                x: (index + 0.5) * board.width / lights.count - radius
                y: board.height - radius - 2
                width: 2 * radius
                height: width
                radius: 8
                color: [Theme.butter, Theme.paper, Theme.tomato][(index + lights.beat) % 3]
                border.width: 2
            }
        }
        Timer {
            interval: Theme.soft
            repeat: true
            running: field.playing && Game.WAP.Lights
            onTriggered: lights.beat += 1
        }
    }
    Grid {
        id: ground

        anchors.fill: parent
        anchors.margins: Theme.gap
        anchors.topMargin: board.height + Theme.gap / 2
        anchors.leftMargin: shields.x + shields.width
        anchors.rightMargin: anchors.leftMargin
        columns: 5
        transform: Translate {
            id: quake
        }

        Repeater {
            id: holes

            model: 15

            WhackHole {
                required property int index

                objectName: "hole" + index
                width: ground.width / ground.columns
                height: ground.height / 3
            }
        }
    }
    // Two thumbs may be down at once, and a blow counts as it lands.
    MultiPointTouchArea {
        anchors.fill: ground
        enabled: field.playing
        onPressed: points => {
            for (const point of points)
                Game.WAP.Tap(ground.columns * Math.floor(3 * point.y / height) + Math.floor(ground.columns * point.x / width));
        }
    }
    Column {
        id: shields

        x: Theme.gap / 2
        y: board.height + Theme.gap
        width: Theme.heading

        Repeater {
            model: Math.min(Game.WAP.Shields, 5)

            Icon {
                width: shields.width
                art: "icon/shielded"
            }
        }
    }
    OutlinedWords {
        id: number

        anchors.centerIn: ground
        font.pixelSize: 4 * Theme.big
        text: field.countdown || ""
    }
    Pop {
        id: count

        target: number
    }
    Pop {
        id: cheer

        target: combo
    }
    NumberAnimation {
        id: shake

        target: quake
        property: "x"
        from: Theme.gap
        to: 0
        duration: 2 * Theme.soft
        easing.type: Easing.OutElastic
    }

    component Gauge: Bar {
        Layout.fillWidth: true
        Layout.fillHeight: true
        Layout.preferredWidth: 1
    }
}
