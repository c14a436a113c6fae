pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

// The tutorial on the stage: Marigold with her words, and a light on what she means.
Item {
    id: guide

    // Where the dock's open drawer lies.
    property rect drawer
    // From the lower edge up, what her card covers.
    readonly property real takenHeight: card.visible && !card.inTheWay ? height - card.y : 0
    readonly property rect aim: spotlight.aim
    readonly property bool telling: Game.TUT.Telling
    readonly property string speech: Game.TUT.Speech

    function pixels(units: real): int {
        return Math.round(units * Theme.scale);
    }
    function goOn() {
        if (Game.TUT.CanContinue)
            Game.ADM.PlaySound("AudioEffectTurnPage1");
        Game.TUT.PressContinue();
    }

    onSpeechChanged: hen.greet()

    // All around the aim. They are measured in whole pixels, or a seam shows where they meet.
    Repeater {
        model: Game.TUT.Insists ? 4 : 0

        Rectangle {
            required property int index
            readonly property rect hole: Qt.rect(guide.pixels(guide.aim.x), guide.pixels(guide.aim.y), guide.pixels(guide.aim.width), guide.pixels(guide.aim.height))

            x: [0, 0, 0, hole.right][index] / Theme.scale
            y: [0, hole.bottom, hole.top, hole.top][index] / Theme.scale
            width: index === 2 ? hole.left : guide.pixels(guide.width - x)
            height: [hole.top, guide.pixels(guide.height - y), hole.height, hole.height][index]
            scale: 1 / Theme.scale
            transformOrigin: Item.TopLeft
            color: spotlight.found ? Theme.shade : "transparent"

            MouseArea {
                anchors.fill: parent
                acceptedButtons: Qt.AllButtons
                hoverEnabled: true
                onClicked: hen.greet()
            }
        }
    }
    MouseArea {
        anchors.fill: parent
        visible: guide.telling && Game.TUT.Insists
        acceptedButtons: Qt.AllButtons
        hoverEnabled: true
        onClicked: guide.goOn()
        onWheel: wheel => wheel.accepted = true
    }
    Spotlight {
        id: spotlight

        anchors.fill: parent
        within: Theme.stage
        names: Game.TUT.Aims
        pointing: !guide.telling
    }
    Card {
        id: card

        readonly property real low: guide.height - height - Theme.margin
        readonly property bool inTheWay: wouldCover(guide.aim) || wouldCover(guide.drawer)

        function wouldCover(place: rect): bool {
            return place.width > 0 && place.bottom > low && place.x < x + width;
        }

        x: 154
        y: inTheWay ? 60 : low
        width: guide.width - x - 224
        height: Math.max(words.height, Theme.tap) + 2 * Theme.margin
        visible: guide.speech
        edge: Theme.carrot

        MouseArea {
            anchors.fill: parent
            hoverEnabled: true
            onClicked: if (guide.telling)
                guide.goOn()
        }
        Marigold {
            id: hen

            anchors.right: parent.left
            anchors.rightMargin: -30
            anchors.bottom: parent.bottom
            anchors.bottomMargin: -14
        }
        Plate {
            x: 40
            y: -22
            width: name.width + 2 * Theme.gap + 8
            height: 38
            radius: 14
            color: Theme.butter

            Words {
                id: name

                anchors.centerIn: parent
                font.pixelSize: Theme.small
                strong: true
                text: qsTrId("Tutorial.Guide")
            }
        }
        Words {
            id: words

            x: 44
            anchors.verticalCenter: parent.verticalCenter
            width: buttons.x - x - Theme.gap
            fontSizeMode: Text.FixedSize
            tagged: guide.speech
        }
        // Skipping is never where a hasty thumb has just pressed on.
        Row {
            id: buttons

            anchors.right: parent.right
            anchors.bottom: parent.bottom
            anchors.margins: 20
            spacing: Theme.gap

            PushButton {
                objectName: "skip"
                width: 136
                visible: Game.TUT.CanSkip
                face: Theme.cream
                ink: Theme.faded
                text: qsTrId("Tutorial.Skip")
                onClicked: Game.TUT.SkipTutorial()
            }
            Item {
                width: 136
                height: Theme.tap

                PushButton {
                    objectName: "continue"
                    anchors.fill: parent
                    visible: guide.telling || Game.TUT.CanContinue
                    opacity: Game.TUT.CanContinue ? 1 : 0.55
                    sound: ""
                    text: qsTrId("Tutorial.Continue")
                    onClicked: guide.goOn()
                }
            }
        }
    }
}
