pragma Singleton
import QtQuick

// What the things are called that windows show as a picture alone.
QtObject {
    readonly property var names: ({
            "icon/brass": "TranslationOneTime.brass",
            "icon/builder": "WhackAPotatoShop.TownBuilderTitle",
            "icon/card-power": "PetMain.PetDungeonBonus[10]",
            "icon/expedition": "ExpeditionMain.Teams",
            "icon/expedition-time": "PetMain.PetDungeonBonus[12]",
            "icon/expedition-token": "PetMain.PetDungeonBonus[16]",
            "icon/experience": "PetMain.PetDungeonBonus[2]",
            "icon/fries": "PetMain.PetBonus[27]",
            "icon/gold": "TranslationOneTime.copper",
            "icon/golden-potato": "EventDisplay.UpgradeGoldenPotato",
            "icon/grasshopper": "Controls.Grasshoppers",
            "icon/healthy-potato": "PetMain.PetBonus[23]",
            "icon/iron": "TranslationOneTime.iron",
            "icon/larva": "WormsBreedingMain.WormLarva",
            "icon/material": "CowFactoryShop.EnhancingMatQtyTitle",
            "icon/milk": "PetMain.PetDungeonBonus[8]",
            "icon/outpost": "ExpeditionMain.Outposts",
            "icon/platinum": "TranslationOneTime.platinum",
            "icon/poop": "WormsBreedingMain.WormPoop",
            "icon/potato": "PetMain.PetDungeonBonus[1]",
            "icon/protein": "PetMain.PetBonus[28]",
            "icon/reincarnation-point": "PetMain.PetDungeonBonus[15]",
            "icon/renown": "PetMain.PetBonus[37]",
            "icon/residue": "PetMain.PetDungeonBonus[9]",
            "icon/skull": "PetMain.PetDungeonBonus[3]",
            "icon/skull-powder": "PetMain.PetBonus[39]",
            "icon/soul": "ChallengeMain.Soul",
            "icon/stone": "TranslationOneTime.stone",
            "icon/sweet-potato": "PetMain.PetDungeonBonus[17]",
            "icon/whack-point": "WhackAPotatoShop.PointEarnedBonusTitle",
            "icon/worm": "PetMain.PetDungeonBonus[4]"
        })

    function nameOf(art: string): string {
        const number = art.match(/\d+$/)?.[0];
        if (art.startsWith("card/"))
            return qsTrId(`PetMain.PetBonus[${number}]`);
        if (art.startsWith("treasure/material-"))
            return `${nameOf("icon/material")} (T${number})`;
        return art in names ? qsTrId(names[art]) : "";
    }
}
