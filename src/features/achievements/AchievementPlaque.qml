pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Grelwick

// Tells of a trophy with its goals, of a secret with its hint, or else of all that has been won.
Panel {
    id: plaque

    property Trophy trophy
    property Keepsake keepsake
    property bool hintAskedFor
    readonly property bool covered: keepsake !== null && !keepsake.Got && !hintAskedFor

    function tell(ofTrophy: Trophy, ofKeepsake: Keepsake) {
        hintAskedFor = false;
        trophy = ofTrophy;
        keepsake = ofKeepsake;
    }

    ColumnLayout {
        anchors.fill: parent
        anchors.margins: Theme.gap
        spacing: Theme.gap / 2

        Words {
            Layout.fillWidth: true
            Layout.preferredHeight: Theme.big
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: Theme.heading
            strong: true
            text: plaque.trophy?.Title ?? plaque.keepsake?.Title ?? qsTrId("Achievements.AchievementTitle")
        }
        Picture {
            visible: plaque.height > 400 && !plaque.covered
            Layout.alignment: Qt.AlignHCenter
            Layout.preferredWidth: Theme.tap
            Layout.preferredHeight: Theme.tap
            art: plaque.trophy?.Icon ?? plaque.keepsake?.Picture ?? "icon/token"
        }
        Item {
            Layout.fillWidth: true
            Layout.fillHeight: true

            Words {
                visible: !plaque.covered
                anchors.fill: parent
                horizontalAlignment: Text.AlignHCenter
                minimumPixelSize: 14
                text: plaque.trophy?.Description ?? plaque.keepsake?.Hint ?? qsTrId("Achievements.AchievementInfo")
            }
            PushButton {
                visible: plaque.covered
                anchors.centerIn: parent
                width: parent.width
                face: Theme.butter
                icon: "icon/search"
                text: qsTrId("Achievements.ACUShowHintButtonText")
                onClicked: plaque.hintAskedFor = true
            }
        }
        Row {
            Layout.alignment: Qt.AlignHCenter

            Repeater {
                model: 3

                Tier {}
            }
        }
        Bar {
            visible: plaque.trophy !== null
            Layout.fillWidth: true
            value: plaque.trophy?.Progress ?? 0
            text: plaque.trophy?.Count ?? ""
        }
    }

    component Tier: Column {
        id: tier

        required property int index

        width: (plaque.width - 2 * Theme.gap) / 3

        Icon {
            anchors.horizontalCenter: parent.horizontalCenter
            width: plaque.height > 400 ? 80 : 56
            opacity: plaque.trophy && plaque.trophy.Stars <= tier.index ? 0.35 : 1
            art: "trophy/cup-" + (tier.index + 1)
        }
        OneLine {
            width: tier.width
            height: Theme.heading
            horizontalAlignment: Text.AlignHCenter
            strong: true
            text: (plaque.trophy?.Goals ?? Game.ACM.Info.TiersWon)[tier.index]
        }
    }
}
