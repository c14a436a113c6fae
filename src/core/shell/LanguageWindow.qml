pragma ComponentBehavior: Bound
import QtQuick
import Grelwick

WindowFrame {
    title: qsTrId("OpenCloseFeature.Language")
    icon: "icon/language"
    pageHeight: languages.height

    Grid {
        id: languages

        width: parent.width
        columns: 4
        spacing: Theme.gap

        Repeater {
            model: Game.TOT.Names.length

            PushButton {
                required property int index
                readonly property bool selected: index === Game.TOT.Language

                width: (languages.width - 3 * languages.spacing) / 4
                face: selected ? Theme.butter : Theme.cream
                text: Game.TOT.Names[index]
                onClicked: Game.TOT.Choose(index)
            }
        }
    }
}
