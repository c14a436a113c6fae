import QtQuick
import Grelwick

// One hole of the field, and all that happens at it.
Item {
    id: hole

    property string kind: "normal"
    property bool squashed
    property real risen: 0
    readonly property real size: Math.min(width * 0.8, height)

    function play(sight: int, points: string, lost: bool) {
        const rising = ({
                [WreckAPotatoMain.NormalRises]: "normal",
                [WreckAPotatoMain.GoldRises]: "gold",
                [WreckAPotatoMain.GreenRises]: "green"
            })[sight];
        if (rising) {
            sink.stop();
            kind = rising;
            squashed = false;
            rise.restart();
        } else if (sight === WreckAPotatoMain.TurnsRed) {
            kind = "red";
            fume.restart();
        } else {
            const struck = sight !== WreckAPotatoMain.Escapes;
            if (sight !== WreckAPotatoMain.StruckBeside)
                duck(struck);
            if (struck)
                strike.restart();
            figure.text = points;
            figure.lost = lost;
            tell.restart();
        }
    }
    function duck(struck) {
        rise.stop();
        squashed = struck;
        if (struck)
            risen = 1;
        sink.restart();
    }

    Picture {
        id: pit

        anchors.horizontalCenter: parent.horizontalCenter
        anchors.bottom: parent.bottom
        width: hole.size * 1.25
        height: width * 0.4
        art: "whack/hole"
    }
    Item {
        anchors.horizontalCenter: parent.horizontalCenter
        anchors.bottom: parent.bottom
        anchors.bottomMargin: pit.height * 0.3
        width: pit.width
        height: hole.size * 1.1
        clip: true
        visible: hole.risen > 0

        Prop {
            id: potato

            anchors.horizontalCenter: parent.horizontalCenter
            y: parent.height - height * 0.93 * hole.risen
            width: hole.size * 0.9
            transformOrigin: Item.Bottom
            art: `whack/${hole.kind}${hole.squashed ? "-hit" : ""}`
        }
    }
    Picture {
        anchors.fill: pit
        art: "whack/rim"
    }
    Prop {
        id: pow

        anchors.centerIn: parent
        z: -1
        width: hole.size
        visible: strike.running && hole.squashed && hole.risen > 0
        art: "whack/pow"
    }
    Prop {
        id: mallet

        x: hole.width / 2 - width * 0.28
        y: -hole.size * 0.12
        width: hole.size * 0.9
        visible: strike.running
        transformOrigin: Item.BottomRight
        art: "whack/mallet"
    }
    Words {
        id: figure

        property bool lost

        anchors.horizontalCenter: parent.horizontalCenter
        visible: tell.running
        strong: true
        color: hole.kind === "gold" && !lost ? Theme.butter : "white"

        Rectangle {
            z: -1
            anchors.fill: parent
            anchors.leftMargin: -Theme.gap
            anchors.rightMargin: -Theme.gap
            visible: figure.text
            radius: height / 2
            color: figure.lost ? Theme.tomato : Theme.soil
        }
        Prop {
            anchors.centerIn: parent
            visible: !figure.text
            width: Theme.big
            art: "icon/shielded"
        }
    }

    NumberAnimation {
        id: rise

        target: hole
        property: "risen"
        from: 0.3
        to: 1
        duration: Theme.quick
        easing.type: Easing.OutBack
    }
    SequentialAnimation {
        id: sink

        PauseAnimation {
            duration: hole.squashed ? Theme.soft : 0
        }
        NumberAnimation {
            target: hole
            property: "risen"
            to: 0
            duration: Theme.quick
        }
    }
    NumberAnimation {
        id: fume

        target: potato
        property: "rotation"
        from: 14
        to: 0
        duration: 2 * Theme.soft
        easing.type: Easing.OutElastic
    }
    // The blow has landed when the finger has: what is seen is the mallet's rebound.
    ParallelAnimation {
        id: strike

        NumberAnimation {
            target: mallet
            property: "rotation"
            from: -18
            to: 30
            duration: Theme.soft
            easing.type: Easing.InQuad
        }
        NumberAnimation {
            target: pow
            property: "scale"
            from: 0.8
            to: 1.35
            duration: Theme.soft
            easing.type: Easing.OutCubic
        }
    }
    NumberAnimation {
        id: tell

        target: figure
        property: "y"
        from: hole.size * 0.2
        to: -hole.size * 0.1
        duration: 3 * Theme.soft
        easing.type: Easing.OutCubic
    }

    // It can't wait for its picture.
    component Prop: Icon {
        asynchronous: false
    }
}
