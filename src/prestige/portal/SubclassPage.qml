pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Grelwick

// The six subclasses and their sum, and beside them what the chosen one gives.
Item {
    id: page

    property SubclassSheet chosen: Game.POMA.ActiveSheet

    Item {
        id: gallery

        readonly property real banner: 76

        width: page.width * 0.44
        height: page.height

        Repeater {
            model: Game.POMA.Sheets

            ChoiceCard {
                id: card

                required property int index
                required property SubclassSheet modelData
                readonly property bool wide: modelData.Global
                readonly property real rowHeight: (gallery.height - gallery.banner) / 2

                x: wide ? 0 : (index - 1) % 3 * gallery.width / 3
                y: (wide ? 2 : Math.floor((index - 1) / 3)) * rowHeight
                width: gallery.width / (wide ? 1 : 3) - Theme.gap / 2
                height: (wide ? gallery.banner : rowHeight - Theme.gap / 2) - depth
                selected: page.chosen === modelData
                face: Theme.sand

                Picture {
                    id: picture

                    x: Theme.gap / 2 + 2
                    y: x
                    width: card.wide ? height : card.width - 2 * x
                    height: card.height - y - (card.wide ? y : 50)
                    art: card.modelData.Picture
                }
                OneLine {
                    anchors.fill: parent
                    anchors.margins: Theme.gap / 2
                    anchors.topMargin: card.wide ? anchors.margins : picture.y + picture.height
                    horizontalAlignment: Text.AlignHCenter
                    lineHeight: 0.8
                    font.pixelSize: Theme.small
                    minimumPixelSize: 13
                    strong: true
                    text: `${card.modelData.Name}\n${card.wide ? qsTrId("ReincarnationMain.Total") + " " : ""}${card.modelData.Level}`
                }
                Icon {
                    visible: card.modelData.Active
                    x: -Theme.line
                    y: -Theme.line
                    width: 40
                    art: "icon/star"
                }
                Press {
                    sound: "AudioEffectClickMenu2"
                    onTapped: page.chosen = card.modelData
                }
            }
        }
    }
    ColumnLayout {
        anchors.fill: parent
        anchors.leftMargin: gallery.width + Theme.gap
        spacing: Theme.line

        Fact {
            name: page.chosen.Note
            value: Markup.Fill(qsTrId("TranslationOneTime.LevelNumber"), [page.chosen.Level])
        }
        Bar {
            Layout.fillWidth: true
            visible: !page.chosen.Global
            fill: Theme.violet
            value: page.chosen.Experience
            text: page.chosen.ExperienceText
        }
        LayoutRepeater {
            model: page.chosen.Lines

            Panel {
                id: line

                required property SubclassBonusLine modelData

                Layout.fillWidth: true
                Layout.fillHeight: true
                radius: Theme.gap
                color: modelData.Open ? Theme.cream : "transparent"

                RowLayout {
                    anchors.fill: parent
                    anchors.leftMargin: Theme.gap
                    anchors.rightMargin: Theme.gap / 2

                    Picture {
                        Layout.preferredWidth: Math.min(line.height - Theme.gap / 2, 56)
                        Layout.preferredHeight: Layout.preferredWidth
                        opacity: line.modelData.Open ? 1 : 0.35
                        art: line.modelData.InSight ? line.modelData.Icon : "icon/lock"
                    }
                    Fact {
                        visible: line.modelData.InSight
                        name: line.modelData.Name
                        value: line.modelData.Value
                        ink: line.modelData.Open ? Theme.moss : Theme.faded
                    }
                }
            }
        }
    }
}
