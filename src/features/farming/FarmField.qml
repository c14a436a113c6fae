pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Grelwick

// The tools, the twelve plots on their lawn, and the seeds to choose from.
RowLayout {
    id: field

    readonly property FarmingMain farm: Game.FAMA

    spacing: Theme.gap

    Column {
        objectName: "tools"
        Layout.alignment: Qt.AlignTop
        spacing: 4

        Tool {
            objectName: "plantAll"
            art: "icon/seed-bag"
            label: qsTrId("FarmingMain.SowAll")
            onClicked: field.farm.ClickPlantAll()
        }
        Tool {
            objectName: "deleteOne"
            face: field.farm.DeleteSingle ? Theme.tomato : Theme.sand
            art: "icon/shovel"
            label: qsTrId("FarmingMain.DigUp")
            navigates: true
            onClicked: field.farm.ClickDeleteSingle()
        }
        Tool {
            objectName: "deleteAll"
            art: "icon/rake"
            label: qsTrId("FarmingMain.ClearAll")
            onClicked: rake.open()
        }
        Tool {
            objectName: "tutorial"
            refusal: ""
            art: "icon/help"
            label: qsTrId("FarmingMain.Guide")
            onClicked: tutorial.open()
        }
    }
    Rectangle {
        Layout.fillWidth: true
        Layout.fillHeight: true
        radius: Theme.corner
        color: Qt.tint(Theme.paper, Qt.alpha(Theme.leaf, 0.6))
        border.color: field.farm.DeleteSingle ? Theme.tomato : Theme.ink
        border.width: Theme.line

        Grid {
            id: plots

            anchors.fill: parent
            anchors.margins: Theme.gap - 2
            columns: width > 1.15 * height ? 4 : 3

            Repeater {
                model: field.farm.Plots

                FarmPlot {
                    required property int index
                    required property PlotRow modelData

                    objectName: "plot" + index
                    width: Math.floor(plots.width / plots.columns)
                    height: Math.floor(plots.height * plots.columns / field.farm.Plots.length)
                    plot: modelData
                }
            }
        }
    }
    Scroll {
        Layout.preferredWidth: 6 * Theme.tap
        Layout.fillHeight: true
        contentHeight: seeds.height

        Column {
            id: seeds

            width: parent.width - Theme.gap

            Repeater {
                model: field.farm.Plants

                FarmSeed {
                    required property PlantRow modelData

                    width: seeds.width
                    plant: modelData
                }
            }
        }
    }
    QuestionBox {
        id: rake

        icon: "icon/rake"
        text: qsTrId("FarmingMain.DeleteAllPopupInfo")
        dangerous: true
        onAccepted: field.farm.ClickDeleteAll()
    }
    QuestionBox {
        id: tutorial

        text: qsTrId("TranslationOneTime.FarmingResetDescriptionText")
        yes: qsTrId("TranslationOneTime.Skip")
        no: qsTrId("TranslationOneTime.Cancel")
        dangerous: true
        onAccepted: field.farm.Guide.SkipTutorial()

        PushButton {
            objectName: "reset"
            width: Math.max(200, implicitWidth)
            text: qsTrId("TranslationOneTime.Reset")
            onClicked: {
                tutorial.close();
                field.farm.Guide.ResetTutorial();
            }
        }
    }

    component Tool: PushButton {
        id: tool

        property string art
        property string label

        face: Theme.sand
        refusal: field.farm.Guide.ToolsKnown ? "" : qsTrId("FarmingMain.FollowArrow")

        Icon {
            anchors.horizontalCenter: parent.horizontalCenter
            y: Theme.gap / 2
            width: 2 * Theme.margin
            art: tool.art
        }
        Words {
            anchors.fill: parent
            anchors.margins: Theme.gap / 2
            anchors.topMargin: 2 * Theme.margin
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: Theme.tiny
            minimumPixelSize: Theme.least
            lineHeight: 0.8
            strong: true
            text: tool.label
        }
    }
}
