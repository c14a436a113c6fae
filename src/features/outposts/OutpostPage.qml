pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Grelwick

// The outposts that the player holds, or the one being visited.
MiningPage {
    id: page

    readonly property list<outpostSight> outposts: Game.OTPM.Outposts

    tools: Purse {
        color: Theme.butter
        currency: "icon/outpost"
        amount: Game.OTPM.CountText
    }

    Scroll {
        anchors.fill: parent
        anchors.rightMargin: chances.width + Theme.gap
        visible: !Game.OTPM.Visiting
        contentHeight: grid.height + Theme.margin

        Grid {
            id: grid

            readonly property real cardWidth: (width + spacing) / columns - spacing
            readonly property real cardHeight: cardWidth * 0.64 + 154

            y: Theme.gap
            width: parent.width - Theme.gap
            columns: 5
            spacing: Theme.gap

            Repeater {
                model: page.outposts.length

                Card {
                    id: card

                    required property int index
                    // The list shrinks a moment before its cards go.
                    readonly property outpostSight outpost: page.outposts[index] ?? Game.OTPM.Detail

                    objectName: "outpost"
                    width: grid.cardWidth
                    height: grid.cardHeight

                    OutpostView {
                        anchors.fill: parent
                        anchors.margins: Theme.gap
                        outpost: card.outpost
                        narrow: true

                        Row {
                            Layout.alignment: Qt.AlignHCenter

                            Repeater {
                                model: 5

                                Icon {
                                    required property int index

                                    visible: art
                                    width: Math.min(34, (card.width - 2 * Theme.gap) / 5)
                                    art: card.outpost.minerals[index] ?? ""

                                    Named {}
                                }
                            }
                        }
                    }
                    Press {
                        z: -1
                        sound: "AudioEffectClickMenu2"
                        onTapped: Game.OTPM.ClickOutpost(card.outpost.number)
                    }
                    Pointer {
                        visible: card.index === 0 && Game.OTPM.TourStep === OutpostMain.VisitOutpost
                        inset: 64
                    }
                }
            }
            // Room for more.
            Repeater {
                model: Game.OTPM.FreePlaces

                Rectangle {
                    id: place

                    required property int index

                    width: grid.cardWidth
                    height: grid.cardHeight
                    radius: Theme.corner
                    color: Theme.cream

                    Icon {
                        anchors.centerIn: parent
                        width: Theme.tap
                        opacity: 0.25
                        art: place.index ? "icon/outpost" : ""
                    }
                    Words {
                        anchors.fill: parent
                        anchors.margins: Theme.gap
                        horizontalAlignment: Text.AlignHCenter
                        font.pixelSize: Theme.small
                        color: Theme.soil
                        text: place.index ? "" : qsTrId("OutpostMain.FreePlace")
                    }
                }
            }
        }
    }
    PushButton {
        id: chances

        anchors.right: parent.right
        y: Theme.gap
        width: Theme.tap
        visible: !Game.OTPM.Visiting
        face: Theme.butter
        icon: "icon/luck"
        name: qsTrId("OutpostMain.Rates")
        onClicked: rates.open()
    }
    Repeater {
        model: Game.OTPM.Visiting ? 1 : 0

        OutpostVisit {
            width: parent?.width ?? 0
            height: parent?.height ?? 0
            onGivenUp: outpost => {
                sure.outpost = outpost;
                sure.open();
            }
        }
    }
    OutpostRates {
        id: rates
    }
    QuestionBox {
        id: sure

        property int outpost

        dangerous: true
        icon: "icon/outpost"
        text: qsTrId("OutpostMain.DeleteOutpost")
        onAccepted: Game.OTPM.ClickDeleteOutpost(outpost)
    }
}
