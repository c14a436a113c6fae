pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Grelwick

// The trophy cabinet, the cabinet of secrets, and a plaque that tells of what is selected.
WindowFrame {
    id: frame

    readonly property AchievementsInfo info: Game.ACM.Info

    title: qsTrId("Achievements.MainTitleText")
    icon: "icon/achievements"
    tabs: [
        Tab {
            text: qsTrId("Achievements.Counted")
            icon: "trophy/cup-3"
            selected: frame.info.Page === AchievementsInfo.Tiered
            onClicked: {
                frame.info.OpenPage(AchievementsInfo.Tiered);
                plaque.tell(null, null);
            }
        },
        Tab {
            text: qsTrId("Achievements.Hidden")
            icon: "icon/search"
            selected: frame.info.Page === AchievementsInfo.Unique
            onClicked: {
                frame.info.OpenPage(AchievementsInfo.Unique);
                plaque.tell(null, null);
            }
        }
    ]

    RowLayout {
        anchors.fill: parent
        spacing: Theme.gap

        Shelves {
            id: trophies

            visible: frame.info.Page === AchievementsInfo.Tiered
            Layout.fillWidth: true
            Layout.fillHeight: true
            leastCellWidth: 136
            cellHeight: 172
            wall: Theme.moss
            model: frame.info.Trophies
            delegate: Cup {}
        }
        Shelves {
            id: secrets

            visible: frame.info.Page === AchievementsInfo.Unique
            Layout.fillWidth: true
            Layout.fillHeight: true
            leastCellWidth: trophies.leastCellWidth
            cellHeight: trophies.cellHeight
            wall: Theme.night
            model: visible ? frame.info.Keepsakes : null
            delegate: Jar {}
        }
        ColumnLayout {
            Layout.preferredWidth: 340
            Layout.fillWidth: false
            spacing: Theme.gap / 2

            RowLayout {
                Layout.fillHeight: false

                Picture {
                    Layout.preferredWidth: Theme.big
                    Layout.preferredHeight: Theme.big
                    art: "icon/token"
                }
                Bar {
                    Layout.fillWidth: true
                    fill: Theme.carrot
                    value: frame.info.Share
                    text: frame.info.TotalAchievementsPointText
                }
            }
            AchievementPlaque {
                id: plaque

                Layout.fillWidth: true
                Layout.fillHeight: true
            }
        }
    }

    component Cup: ShelfPlace {
        id: cup

        required property Trophy modelData

        width: trophies.cellWidth
        height: trophies.cellHeight
        label: modelData.Title
        selected: plaque.trophy === modelData
        onClicked: plaque.tell(modelData, null)

        Icon {
            anchors.horizontalCenter: parent.horizontalCenter
            anchors.bottom: parent.bottom
            width: 112
            art: "trophy/cup-" + cup.modelData.Stars

            Icon {
                x: 31
                y: 13
                width: 50
                opacity: cup.modelData.Stars > 0 ? 1 : 0.6
                art: cup.modelData.Icon
            }
        }
    }

    component Jar: ShelfPlace {
        id: jar

        required property Keepsake modelData

        width: secrets.cellWidth
        height: secrets.cellHeight
        label: modelData.Title
        selected: plaque.keepsake === modelData
        onClicked: plaque.tell(null, modelData)

        Icon {
            anchors.horizontalCenter: parent.horizontalCenter
            anchors.bottom: parent.bottom
            width: 112
            art: jar.modelData.Got ? "trophy/jar" : "trophy/cloth"

            Icon {
                x: 21
                y: 27
                width: 70
                art: jar.modelData.Got ? jar.modelData.Picture : ""
            }
        }
    }
}
