import Grelwick

// What reincarnation points buy.
WindowFrame {
    title: qsTrId("OpenCloseFeature.ReincarnationShop")
    icon: "icon/reincarnation-shop"
    tools: Card {
        width: points.width + Theme.tap
        height: Theme.tap - Theme.margin + Theme.line
        color: Theme.cream

        Icon {
            x: Theme.gap
            anchors.verticalCenter: parent.verticalCenter
            width: Theme.big
            art: "icon/reincarnation-point"
        }
        Words {
            id: points

            x: Theme.big + 2 * Theme.gap
            height: parent.height
            font.pixelSize: Theme.small
            lineHeight: 0.9
            strong: true
            text: Game.RCM.PointsText
        }
    }

    ShopView {
        anchors.fill: parent
        shop: Game.RCS
        columns: shop.CurrentPage < 2 ? 6 : 0
        awning: Theme.leaf
        wall: Theme.moss
        keeper: "life/keeper"
    }
}
