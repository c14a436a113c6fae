/*
 * Sets up the catalogue of the shop where whack points are spent, in three pages that the
 * constructor fills once. Each entry ties a level in the record to its cap, price, texts and lock.
 * Some purchases work through the level alone; others need a `bought` action, which raises a
 * separate counter, recomputes a bonus or tells another manager. Texts and actions that depend on
 * the state of the game are closures, so they are worked out when called and not while the shop is
 * built.
 */
#include "WhackAPotatoShop.h"

#include "BonusesFunction.h"
#include "ExpeditionMain.h"
#include "Form.h"
#include "MaterialConversion.h"
#include "PetCatalogue.h"
#include "Steps.h"
#include "TownMain.h"
#include "TradeCenter.h"
#include "WhackADediradiActivBonus.h"
#include "WreckAPotatoMain.h"

namespace {

// (level + 1) × base × growth^level
Cell<LargeNumber> Steep(double base, LargeNumber growth) {
  return [=](double level) {
    const LargeNumber price = (level + 1) * base * Pow(growth, ToInt(level));
    // A half is rounded as one, also where the mantissa holds it as 0.4999…
    return price < 1e6 ? Round(Round(ToDouble(price), 6)) : price;
  };
}

}  // namespace

// The currency is a field of the record, so the points spent here are the ones that the whack game
// earns into `WreckCurrentPointBD`.
WhackAPotatoShop::WhackAPotatoShop(GameManager& gm)
    : Shop(gm, {.currency = {"icon/whack-point", gm.PD.WreckCurrentPointBD},
                .greeting = "WreckAPotatoMain.ShopInformation",
                .wholeNumbers = true}) {
  GamePage();
  FarmPage();
  PetPage();
}

// The page has two parts: upgrades of the whack game itself, then the group of thirteen buffs that
// a game can leave behind. `Page` has to come before the entries, and `Group` before the buffs,
// because an entry doesn't name the page or group it belongs to.
void WhackAPotatoShop::GamePage() {
  Page({"WhackAPotatoShop.GamePage", "icon/whack"});
  // The fields of an entry have to be named in the order in which their struct declares them, or
  // the initializer doesn't compile; optional ones such as `mark` are simply left out. The prices
  // here run 2500, 7500, 16,875 and so on, up to 961,084 for the tenth level.
  Add({.icon = "icon/clock",
       .title = "WhackAPotatoShop.GameLenghtBonusTitle",
       .description = {"WhackAPotatoShop.GameLenght", Steps::WAPGameLenghtBonus.each},
       .level = PD.WAPGameLenghtBonus,
       .cap = 10,
       .price = Steep(2500, 1.5),
       .bonus = PerLevel(Steps::WAPGameLenghtBonus.each, 0, "s")});
  // The growth is small because there are a thousand levels. Level 1 costs 2 × 500 × 1.025 = 1025,
  // and level 2 costs 3 × 500 × 1.050625, which rounds to 1576. Early on it is the factor (level +
  // 1) that drives the price, and the power takes over later.
  Add({.icon = "icon/whack-point",
       .title = "WhackAPotatoShop.PointEarnedBonusTitle",
       .description = {"WhackAPotatoShop.PointEarnedBonus", Steps::WAPPointEarnedBonus.each},
       .level = PD.WAPPointEarnedBonus,
       .cap = 1000,
       .price = Steep(500, 1.025f),
       .bonus = PerLevel(Steps::WAPPointEarnedBonus.each)});
  // All five prices stay below a million and are therefore rounded: 5000, 17,500, 45,938, 107,188
  // and 234,473.
  Add({.icon = "icon/shielded",
       .title = "WhackAPotatoShop.ProtectionTitle",
       .description = "WhackAPotatoShop.Protection",
       .level = PD.WAPProtection,
       .cap = 5,
       .price = Steep(5000, 1.75),
       .bonus = PerLevel(1)});
  // Level 9 costs about 744,687 and is still rounded to a whole number; from level 10 on, at about
  // 1.1 million, `Steep` returns the price as it is. With 25,000 levels the later prices go far
  // beyond a double, which is why the growth is a `LargeNumber`.
  Add({.icon = "icon/combo",
       .title = "WhackAPotatoShop.ComboMaxTitle",
       .description = "WhackAPotatoShop.ComboMax",
       .level = PD.WAPComboMax,
       .cap = 25'000,
       .price = Steep(5000, 1.35),
       .bonus = PerLevel(Steps::WAPComboMax.each)});
  Add({.icon = "icon/combo",
       .mark = "icon/fast",
       .title = "WhackAPotatoShop.ComboIncreaseTitle",
       .description = "WhackAPotatoShop.ComboIncrease",
       .level = PD.WAPComboIncrease,
       .cap = 2500,
       .price = Growing(1e7, 50),
       .bonus = PerLevel(1)});
  // Gold and green potatoes share their cap and their prices: 10,000, then 25,000, then 46,875. A
  // change to one curve doesn't reach the other, since each entry builds its own.
  Add({.icon = "whack/gold",
       .title = "WhackAPotatoShop.GoldPotatoTitle",
       .description = "WhackAPotatoShop.GoldPotato",
       .level = PD.WAPGoldPotato,
       .cap = 15,
       .price = Steep(1e4, 1.25),
       .bonus = PerLevel(1, 0, "%")});
  // The step goes into the text without `Percent()`, so it is already counted in percent, unlike
  // the steps that are kept as fractions.
  Add({.icon = "whack/green",
       .mark = "icon/minus",
       .title = "WhackAPotatoShop.GreenPotatoTitle",
       .description = "WhackAPotatoShop.GreenPotato",
       .level = PD.WAPGreenPotato,
       .cap = 15,
       .price = Steep(1e4, 1.25),
       .bonus = PerLevel(Steps::WAPGreenPotato.each, 1, "%")});
  // The level counts what was bought, while `WAPAutoPlayCurrent` is a field of its own that has to
  // rise with it. A new game in a league starts with both at 5, the cap, so there is nothing left
  // to buy here.
  Add({.icon = "icon/auto",
       .title = "WhackAPotatoShop.AutoPlayTitle",
       .description = "WhackAPotatoShop.WhackAutoPlay",
       .level = PD.WAPAutoPlay,
       .cap = 5,
       .price = Growing(1e4, 1000),
       .bonus = PerLevel(1),
       .bought = [this] { PD.WAPAutoPlayCurrent += 1; },
       .kept = true});
  // The description is a closure because it quotes the present pace; a text made in the
  // constructor would go on showing the pace of that moment. A new league game begins at level 5
  // of these 19.
  Add({.icon = "icon/auto",
       .mark = "icon/fast",
       .title = "WhackAPotatoShop.AutoPlaySpeedTitle",
       .description =
           [this] {
             return Text("WhackAPotatoShop.WhackAutoPlaySpeed",
                         Form::Numb(GM.WAP->AutoPlayPace(), Form::precise.Decimals(2)));
           },
       .level = PD.WAPAutoPlaySpeed,
       .cap = 19,
       .price = Growing(25'000, 5),
       .bonus = PerLevel(Steps::WAPAutoPlaySpeed.each, 2)});
  // The text names two numbers, the step of a level and the base that holds without one. The base
  // is kept as a fraction, hence the factor of 100.
  Add({.icon = "icon/whack",
       .mark = "icon/auto",
       .title = "WhackAPotatoShop.AutoWhackMinimumTitle",
       .description = {"WhackAPotatoShop.AutoWhackMinimum", Steps::WAPAutoWhackMinimum.Percent(),
                       100 * Steps::autoWhackBase},
       .level = PD.WAPAutoWhackMinimum,
       .cap = 5,
       .price = Growing(1e11, 100),
       .bonus = PerLevel(Steps::WAPAutoWhackMinimum.Percent(), 1, "%"),
       .lock = Ascended(1)});
  // A new league game has all five levels from the start, whatever the lock says.
  Add({.icon = "icon/whack",
       .mark = "icon/clock",
       .title = "WhackAPotatoShop.AutoWhackAutoTimerTitle",
       .description = "WhackAPotatoShop.AutoWhackAutoTimer",
       .level = PD.WAPAutoWhackAutoTimer,
       .cap = 5,
       .price = Growing(1e16, 250),
       .bonus = PerLevel(1, 1),
       .lock = Ascended(6)});

  Group({"WhackAPotatoShop.BuffGroup"});
  // Adds one buff with what all thirteen have in common. `level` is a reference so that the entry
  // gets the record's field and not a copy that ends with the call. The text quotes the same two
  // constants that `Buff::Strength` calculates with, so what is promised and what is given change
  // together. After a purchase the strengths are derived again, which lets a running buff profit
  // at once while its remaining time stays the same. `raises` is 0 for buffs that pass no bonus
  // id.
  const auto buff = [this](const char* icon, const char* title, const char* description, int32_t& level,
                           Cell<LargeNumber> price, ShopLock lock = {}, int raises = 0) {
    Add({.icon = icon,
         .mark = "icon/clock",
         .title = title,
         .description = {description, 100 * Steps::whackBuff, 100 * Steps::whackBuffBase},
         .level = level,
         .cap = 5,
         .price = price,
         .bonus = PerLevel(100 * Steps::whackBuff, 1, "%"),
         .lock = lock,
         .bought = [this] { GM.WAPAB->WhichWhackBonusActivated(); },
         .ended = [this, raises] { return Evolution::Ended(PD, raises); }});
  };
  // Attack and health have no lock, just as their rows in the draw ask for no area beyond 0.
  buff("icon/attack", "WhackAPotatoShop.AtkBuffTitle", "WhackAPotatoShop.AtkBonus", PD.WAPAttackBuff,
       Growing(5000, 10));
  buff("icon/health", "WhackAPotatoShop.HPBuffTitle", "WhackAPotatoShop.HPBonus", PD.WAPHPBuff,
       Growing(5000, 10));
  // Potato and skull pass the id of the bonus they raise, because these are the two buffs that end
  // with an ascension; their rows in `buffs` carry the matching `retired`.
  buff("icon/potato", "WhackAPotatoShop.PotatoBuffTitle", "WhackAPotatoShop.PotatoBonus", PD.WAPDediradiBuff,
       Growing(7500, 10), Reached(3), SharedBonusID::POTATO);
  // The lock governs buying only. The draw has its own condition, area 5 for this buff, so it can
  // turn up before its levels are for sale and then gives the base strength. Changing one number
  // doesn't move the other.
  buff("icon/experience", "WhackAPotatoShop.ClassExpBuffTitle", "WhackAPotatoShop.ClassExpBonus",
       PD.WAPClassExpBuff, Growing(1e4, 10), Reached(6));
  buff("icon/skull", "WhackAPotatoShop.DeathPerkBuffTitle", "WhackAPotatoShop.DeathPerkBonus",
       PD.WAPDeathPerkBuff, Growing(15'000, 10), Reached(8), SharedBonusID::SKULL);
  buff("icon/confection", "WhackAPotatoShop.ConfectionExpBuffTitle", "WhackAPotatoShop.ConfectionExpBonus",
       PD.WAPConfectionExpBuff, Growing(25'000, 10), Reached(10));
  buff("icon/drop", "WhackAPotatoShop.DropBuffTitle", "WhackAPotatoShop.DropBonus", PD.WAPDropBuff,
       Growing(50'000, 10), Reached(13));
  // This lock is written out as a condition with its text, since it depends on a challenge and not
  // on an area. It reads `Challenge2PermaDone`, whereas the draw reads `Challenge2Done`.
  buff("icon/poop", "WhackAPotatoShop.PoopBuffTitle", "WhackAPotatoShop.PoopBonus", PD.WAPPoopBuff,
       Growing(150'000, 10),
       {[this] { return PD.Challenge2PermaDone >= 1; }, "WhackAPotatoShop.Challenge2Completed"});
  buff("icon/milk", "WhackAPotatoShop.MilkBuffTitle", "WhackAPotatoShop.MilkBonus", PD.WAPMilkBuff,
       Growing(1e6, 10), Reached(19));
  buff("icon/brewing", "WhackAPotatoShop.BrewBuffTitle", "WhackAPotatoShop.BrewBonus", PD.WAPBrewBuff,
       Growing(1e8, 10), Reached(24));
  buff("icon/calcium", "WhackAPotatoShop.CalciumBuffTitle", "WhackAPotatoShop.CalciumBonus",
       PD.WAPCalciumBuff, Growing(1e10, 50), Reached(31));
  buff("icon/fermenting", "WhackAPotatoShop.FermentingBuffTitle", "WhackAPotatoShop.FermentingBonus",
       PD.WAPFermentingBuff, Growing(1e15, 50), Reached(37));
  // The shop asks only for the lasting mark of challenge 10; the draw asks for `Challenge10Done`
  // and the cow factory as well.
  buff("icon/residue", "WhackAPotatoShop.ResidueBuffTitle", "WhackAPotatoShop.ResidueBonus2",
       PD.WAPResidueBuff, Growing(1e18, 200),
       {[this] { return PD.Challenge10PermaDone >= 1; }, "WhackAPotatoShop.Challenge10Completed"});
}

// Upgrades for the farm outside the whack game. The first two have no lock, the next ones ask for
// an area, and from the click speed on they ask for ascensions.
void WhackAPotatoShop::FarmPage() {
  Page({"WhackAPotatoShop.FarmPage", "icon/account"});
  Add({.icon = "icon/inventory",
       .mark = "icon/plus",
       .title = "WhackAPotatoShop.InventorySlotTitle",
       .description = "TranslationOneTime.InventorySlotInfo",
       .level = PD.WAPInventorySlot,
       .cap = 10,
       .price = Growing(1e4, 2),
       .bonus = PerLevel(1),
       .bought = [this] { GM.BOF->InventorySlotCount(); },
       .kept = true});
  // A single level needs no price curve, so a plain number stands here. The purchase also raises
  // `TalentLoadoutUnlocked`. In a new league game the level is already 1, which is the cap, so the
  // entry has nothing left to sell.
  Add({.icon = "icon/talents",
       .mark = "icon/loadout",
       .title = "WhackAPotatoShop.TalentLoadoutTitle",
       .description = "WhackAPotatoShop.TalentLoadout",
       .level = PD.WAPTalentLoadout,
       .cap = 1,
       .price = 250'000,
       .bonus = PerLevel(1),
       .bought = [this] { PD.TalentLoadoutUnlocked += 1; },
       .kept = true});
  // The action adds to the counter instead of setting it, so whatever `WormCustomUnlocked` already
  // holds is preserved. The milk and grasshopper inputs below work the same way with counters of
  // their own.
  Add({.icon = "icon/worm",
       .mark = "icon/input",
       .title = "WhackAPotatoShop.WormInputTitle",
       .description = "WhackAPotatoShop.WormCustomInput",
       .level = PD.WAPWormInput,
       .cap = 1,
       .price = 1e4,
       .lock = Reached(4),
       .bought = [this] { PD.WormCustomUnlocked += 1; },
       .kept = true});
  Add({.icon = "icon/milk",
       .mark = "icon/input",
       .title = "WhackAPotatoShop.CowInputTitle",
       .description = "WhackAPotatoShop.CowCustomInput",
       .level = PD.WAPCowInput,
       .cap = 1,
       .price = 1e7,
       .lock = Reached(19),
       .bought = [this] { PD.CowCustomUnlocked += 1; },
       .kept = true});
  Add({.icon = "icon/grasshopper",
       .mark = "icon/input",
       .title = "WhackAPotatoShop.GrasshopperInputTitle",
       .description = "WhackAPotatoShop.GrasshopperCustomInput",
       .level = PD.WAPGrasshopperInput,
       .cap = 1,
       .price = 1e10,
       .lock = Reached(19),
       .bought = [this] { PD.GrasshopperCustomUnlocked += 1; },
       .kept = true});
  // The reductions multiply, so the total is worked out from the power and not as level times
  // step. With a factor of 0.9, two levels would leave 0.81 of the price, a reduction of 19% and
  // not 20%.
  Add({.icon = "icon/cow",
       .mark = "icon/minus",
       .title = "WhackAPotatoShop.CowPriceReductionTitle",
       .description = {"WhackAPotatoShop.CowPriceReduction", Steps::WAPCowPriceReduction.Percent()},
       .level = PD.WAPCowPriceReduction,
       .cap = 25,
       .price = Growing(1e5, 1.5),
       .bonus =
           [](double level) {
             return Form::Percent((1 - Pow(Steps::WAPCowPriceReduction.Factor(), level)) * 100, Form::fine);
           },
       .lock = Reached(19)});
  // The text is made from the game's state each time it is asked for, as with the pace of the
  // autoplay.
  Add({.icon = "icon/material",
       .mark = "icon/trade",
       .title = "WhackAPotatoShop.MaterialConversionTitle",
       .description = [this] { return MaterialConversionText(GM); },
       .level = PD.WAPMaterialConversion,
       .cap = 4,
       .price = Growing(5e4, 2),
       .bonus = PerLevel(1, 1),
       .lock = Reached(19)});
  Add({.icon = "icon/attack-speed",
       .mark = "icon/eternal",
       .title = "WhackAPotatoShop.ClickSpeedPermaTitle",
       .description = "WhackAPotatoShop.ClickPerma",
       .level = PD.WAPClickSpeedPerma,
       .cap = 1,
       .price = 1e12,
       .lock = Ascended(1)});
  Add({.icon = "icon/attack-speed",
       .mark = "icon/clock",
       .title = "WhackAPotatoShop.ClickSpeedDecreaseSlowerTitle",
       .description = {"WhackAPotatoShop.ClickDecreaseSlower", Steps::WAPClickSpeedDecreaseSlower.Percent()},
       .level = PD.WAPClickSpeedDecreaseSlower,
       .cap = 10,
       .price = Growing(5e12, 5),
       .bonus = PerLevel(Steps::WAPClickSpeedDecreaseSlower.Percent(), 1, "%"),
       .lock = Ascended(1)});
  Add({.icon = "icon/back",
       .mark = "icon/clock",
       .title = "WhackAPotatoShop.AreaRestartTitle",
       .description = "WhackAPotatoShop.AreaRestart",
       .level = PD.WAPAreaRestart,
       .cap = 5,
       .price = Growing(5e13, 150),
       .bonus = PerLevel(1, 1),
       .lock = Ascended(2),
       .kept = true});
  // From here on several entries raise a bonus that `BonusesFunction` calculates. Their action
  // calls the matching calculation right after the purchase, so the new level counts without
  // waiting for another update.
  Add({.icon = "icon/larva-efficiency",
       .title = "WhackAPotatoShop.LarvaEffTitle",
       .description = {"WhackAPotatoShop.LarvaEff", Steps::WAPLarvaEff.Text()},
       .level = PD.WAPLarvaEff,
       .cap = 50,
       .price = Growing(1e14, 1.75),
       .bonus = PerLevel(Steps::WAPLarvaEff.Percent(), 1, "%"),
       .lock = Ascended(3),
       .bought = [this] { GM.BOF->LarvaEfficiencyCalc(); }});
  Add({.icon = "icon/material",
       .mark = "icon/auto",
       .title = "WhackAPotatoShop.AutoScrapperMaterialTitle",
       .description = {"WhackAPotatoShop.AutoScrapperMaterial", Steps::WAPAutoScrapperMaterial.Text()},
       .level = PD.WAPAutoScrapperMaterial,
       .cap = 5,
       .price = Growing(2.5e14, 150),
       .bonus = PerLevel(Steps::WAPAutoScrapperMaterial.Percent(), 1, "%"),
       .lock = Ascended(4)});
  Add({.icon = "icon/item-rating",
       .title = "WhackAPotatoShop.ItemRatingTitle",
       .description = {"WhackAPotatoShop.ItemRating", Steps::WAPItemRating.Text()},
       .level = PD.WAPItemRating,
       .cap = 50,
       .price = Growing(5e14, 1.8),
       .bonus = PerLevel(Steps::WAPItemRating.Percent(), 1, "%"),
       .lock = Ascended(5),
       .bought = [this] { GM.BOF->ItemRatingBonusCalc(); }});
  // Not to be confused with the residue buff on the first page. That one has the level
  // `WAPResidueBuff` and puts its strength into `WAPResidueBonus2`; this is a permanent level.
  // Both lead to the same `ResidueBonusCalc`.
  Add({.icon = "icon/residue",
       .title = "WhackAPotatoShop.ResidueBonusTitle",
       .description = {"WhackAPotatoShop.ResidueBonus", Steps::WAPResidueBonus.Text()},
       .level = PD.WAPResidueBonus,
       .cap = 50,
       .price = Growing(5e16, 2.5),
       .bonus = PerLevel(Steps::WAPResidueBonus.Percent(), 1, "%"),
       .lock = Ascended(8),
       .bought = [this] { GM.BOF->ResidueBonusCalc(); }});
  Add({.icon = "icon/reincarnation-point",
       .title = "WhackAPotatoShop.ReincPtsBonusTitle",
       .description = {"WhackAPotatoShop.ReincPtsBonus", Steps::WAPReincPtsBonus.Text()},
       .level = PD.WAPReincPtsBonus,
       .cap = 50,
       .price = Growing(1e40, 15),
       .bonus = PerLevel(Steps::WAPReincPtsBonus.Percent(), 1, "%"),
       .lock = Ascended(10),
       .bought = [this] { GM.BOF->ReincarnationPtsBonusCalc(); }});
  // The first price still fits into a double, which ends near 1.8e308, but a growth of 1e15 leads
  // out of that range at once.
  Add({.icon = "icon/material",
       .mark = "icon/minus",
       .title = "WhackAPotatoShop.EquipmentMaterialCostReductionTitle",
       .description = {"TranslationOneTime.EquipmentMaterialReductionDesc",
                       Steps::WAPEquipmentMaterialCostReduction.Text()},
       .level = PD.WAPEquipmentMaterialCostReduction,
       .cap = 20,
       .price = Soaring(1e300, 1e15, 1e5),
       .bonus = PerLevel(Steps::WAPEquipmentMaterialCostReduction.Percent(), 0, "%"),
       .lock = Ascended(20)});
  // 1e325 can't be written as a double literal, so the price is given as mantissa and exponent.
  Add({.icon = "icon/event",
       .mark = "icon/fast",
       .title = "WhackAPotatoShop.PotatoBossWalkSpeedTitle",
       .description = {"WhackAPotatoShop.PotatoBossWalkSpeed", Steps::WAPPotatoBossWalkSpeed.Text()},
       .level = PD.WAPPotatoBossWalkSpeed,
       .cap = 10,
       .price = Soaring({1, 325}, 1e20, 1e4),
       .bonus = PerLevel(Steps::WAPPotatoBossWalkSpeed.Percent(), 0, "%"),
       .lock = Ascended(20)});
  Add({.icon = "icon/drop",
       .mark = "icon/star",
       .title = "WhackAPotatoShop.MinRarityTitle",
       .description = "WhackAPotatoShop.MinRarity",
       .level = PD.WAPMinRarity,
       .cap = 1,
       .price = LargeNumber(1, 350),
       .lock = Ascended(20)});
}

// Upgrades for pets, expeditions, cards, the town and its trade. The locks never fall from one
// entry to the next: first an area, then ascensions from 1 up to 30.
void WhackAPotatoShop::PetPage() {
  Page({"WhackAPotatoShop.PetPage", "icon/pet"});
  // `OpenNext` is handed the loadouts and not the level, so nothing here says which of them a
  // purchase opens. The expedition loadouts below use the same helper on their own list.
  Add({.icon = "icon/pet",
       .mark = "icon/loadout",
       .title = "WhackAPotatoShop.PetLoadoutTitle",
       .description = "TranslationOneTime.PetLoadoutSlot",
       .level = PD.WAPPetLoadout,
       .cap = 2,
       .price = Growing(1e9, 1e7),
       .lock = Reached(20),
       .bought = [this] { Pet::OpenNext(PD.PetsLoadout); },
       .kept = true});
  // The slots themselves are counted in `SlotGround`, which this raises by one; the level only
  // records that the purchase was made.
  Add({.icon = "icon/pet",
       .mark = "icon/plus",
       .title = "WhackAPotatoShop.SlotGroundTitle",
       .description = "WhackAPotatoShop.SlotGround",
       .level = PD.WAPSlotGround,
       .cap = 1,
       .price = 2.5e11,
       .lock = Ascended(1),
       .bought = [this] { PD.SlotGround += 1; },
       .kept = true});
  Add({.icon = "icon/expedition",
       .mark = "icon/loadout",
       .title = "WhackAPotatoShop.ExpeditionLoadoutTitle",
       .description = "TranslationOneTime.ExpeditionLoadoutSlot",
       .level = PD.WAPExpeditionLoadout,
       .cap = 3,
       .price = Growing(1e19, 1000),
       .lock = Ascended(3),
       .bought = [this] { Pet::OpenNext(PD.PetsExpeditionLoadout); },
       .kept = true});
  Add({.icon = "icon/pet-capture",
       .title = "WhackAPotatoShop.PetDropChanceTitle",
       .description = {"ExpeditionShop.PetDropChanceDesc", Steps::WAPPetDropChance.Percent()},
       .level = PD.WAPPetDropChance,
       .cap = 20,
       .price = Growing(1e25, 100),
       .bonus = PerLevel(Steps::WAPPetDropChance.Percent(), 2, "%"),
       .lock = Ascended(7),
       .bought = [this] { GM.BOF->PetCaptureChanceCalc(); }});
  Add({.icon = "icon/card-power",
       .title = "WhackAPotatoShop.ChargeTransfertPowerTitle",
       .description = "TranslationOneTime.ChargeTransfertPowerDesc",
       .level = PD.WAPChargeTransfertPower,
       .cap = 10,
       .price = Growing(1e50, 1e5),
       .bonus = PerLevel(100 * Steps::chargePower, 2, "%"),
       .lock = Ascended(10),
       .bought = [this] { GM.BOF->ChargeTransfertPowerCalc(); }});
  Add({.icon = "icon/expedition-token",
       .title = "WhackAPotatoShop.ExpeditionTokenTitle",
       .description = {"TranslationOneTime.ExpeditionTokenBonusDesc", Steps::WAPExpeditionToken.Percent()},
       .level = PD.WAPExpeditionToken,
       .cap = 25,
       .price = Soaring(1e85, 1e10, 30),
       .bonus = PerLevel(Steps::WAPExpeditionToken.Percent(), 0, "%"),
       .lock = Ascended(12),
       .bought = [this] { GM.BOF->ExpeditionTokenBonusesCalc(); }});
  // A purchase also shortens the charge that is already under way: 1000 left become 990, and a
  // second level makes them 980.1. The 0.99 is written out here and doesn't follow the step that
  // the description quotes.
  Add({.icon = "icon/card",
       .mark = "icon/clock",
       .title = "WhackAPotatoShop.CardChargeTimerTitle",
       .description = {"WhackAPotatoShop.CardChargeTimer", Steps::WAPCardChargeTimer.Text()},
       .level = PD.WAPCardChargeTimer,
       .cap = 25,
       .price = Growing(1e90, 1e5),
       .lock = Ascended(12),
       .bought = [this] { PD.CardChargeTimeleft *= 0.99; }});
  Add({.icon = "icon/ore",
       .mark = "icon/luck",
       .title = "WhackAPotatoShop.OutpostMineralChanceTitle",
       .description = {"TranslationOneTime.OutpostMineralChanceDesc", Steps::WAPOutpostMineralChance.Text()},
       .level = PD.WAPOutpostMineralChance,
       .cap = 25,
       .price = Soaring(1e95, 1e5, 10),
       .bonus = PerLevel(Steps::WAPOutpostMineralChance.Percent(), 0, "%"),
       .lock = Ascended(12),
       .bought = [this] { GM.BOF->MineralTypeChanceCalc(); }});
  // The action has the expeditions lower their hit points right away, so that the purchase isn't
  // felt only by later ones.
  Add({.icon = "icon/expedition-damage",
       .mark = "icon/minus",
       .title = "WhackAPotatoShop.ExpeditionScalingReducedTitle",
       .description = {"TranslationOneTime.ExpeditionScalingReducedDesc",
                       Fill("~{0}%", {100 * Steps::expeditionScaling})},
       .level = PD.WAPExpeditionScalingReduced,
       .cap = 80,
       .price = Growing(1e75, 1e4),
       .bonus = PerLevel(100 * Steps::expeditionScaling, 2, "%"),
       .lock = Ascended(14),
       .bought = [this] { GM.EXPM->LowerHPToBase(); }});
  Add({.icon = "icon/pet-level",
       .title = "WhackAPotatoShop.PetLevelExpScalingTitle",
       .description = "TranslationOneTime.PetLevelExpEqualizeDesc",
       .level = PD.WAPPetLevelExpScaling,
       .cap = 3,
       .price = Growing(1e100, 1e75),
       .lock = Ascended(14)});
  Add({.icon = "icon/builder",
       .mark = "icon/plus",
       .title = "WhackAPotatoShop.TownBuilderTitle",
       .description = "TranslationOneTime.TownBuilderDesc",
       .level = PD.WAPTownBuilder,
       .cap = 1,
       .price = 1e125,
       .lock = Ascended(14),
       .bought = [this] { GM.TOMA->AddBuilder(); },
       .kept = true});
  Add({.icon = "icon/trade",
       .mark = "icon/luck",
       .title = "WhackAPotatoShop.TradeCenterBetterDealTitle",
       .description = {"TranslationOneTime.TradeCenterBetterDealDesc",
                       Steps::WAPTradeCenterBetterDeal.Text()},
       .level = PD.WAPTradeCenterBetterDeal,
       .cap = 15,
       .price = Soaring(1e145, 1e15, 500),
       .bonus = PerLevel(Steps::WAPTradeCenterBetterDeal.Percent(), 0, "%"),
       .lock = Ascended(16)});
  // The limit is a counter apart from the level, and each of the three levels adds one to it. The
  // growth of 1e90 sets the levels very far apart.
  Add({.icon = "icon/outpost",
       .mark = "icon/plus",
       .title = "WhackAPotatoShop.OutpostLimitTitle",
       .description = "TranslationOneTime.OutpostLimitDesc",
       .level = PD.WAPOutpostLimit,
       .cap = 3,
       .price = Growing(1e160, 1e90),
       .lock = Ascended(16),
       .bought = [this] { PD.OutpostLimit += 1; },
       .kept = true});
  // The trade center raises its own maximum, so this entry touches no field but its level.
  Add({.icon = "icon/trade",
       .mark = "icon/plus",
       .title = "WhackAPotatoShop.TradeCenterMoreChargesTitle",
       .description = {"TranslationOneTime.TradeCenterMoreChargeDesc", "1"},
       .level = PD.WAPTradeCenterMoreCharges,
       .cap = 2,
       .price = Growing(1e175, 1e175),
       .lock = Ascended(16),
       .bought = [this] { GM.TRC->RaiseMaxCharge(); },
       .kept = true});
  Add({.icon = "icon/building-speed",
       .title = "WhackAPotatoShop.BuildingTimeReductionTitle",
       .description = {"TranslationOneTime.BuildingTimeReductionDesc",
                       Steps::WAPBuildingTimeReduction.Text()},
       .level = PD.WAPBuildingTimeReduction,
       .cap = 25,
       .price = Soaring(1e220, 1e15, 500),
       .bonus = PerLevel(Steps::WAPBuildingTimeReduction.Percent(), 0, "%"),
       .lock = Ascended(18),
       .bought = [this] { GM.BOF->TownBuildFasterCalc(); }});
  Add({.icon = "icon/renown",
       .title = "WhackAPotatoShop.TownRenownBonusTitle",
       .description = {"TranslationOneTime.TownRenownDesc", Steps::WAPTownRenownBonus.Text()},
       .level = PD.WAPTownRenownBonus,
       .cap = 10,
       .price = Soaring(1e235, 1e25, 750),
       .bonus = PerLevel(Steps::WAPTownRenownBonus.Percent(), 0, "%"),
       .lock = Ascended(18),
       .bought = [this] { GM.BOF->TownRenownBonusCalc(); }});
  Add({.icon = "icon/expedition",
       .mark = "icon/plus",
       .title = "WhackAPotatoShop.ExpeditionSlotTitle",
       .description = "ExpeditionShop.ExpeSlotDesc",
       .level = PD.WAPExpeditionSlot,
       .cap = 1,
       .price = 1e250,
       .lock = Ascended(18),
       .bought = [this] { PD.ExpeditionLimit += 1; },
       .kept = true});
  // As with the green potatoes, the step is already in percent and is shown unscaled, whereas most
  // neighbours go through `Percent()`.
  Add({.icon = "icon/outpost",
       .mark = "icon/luck",
       .title = "WhackAPotatoShop.OutpostChanceTitle",
       .description = {"TranslationOneTime.OutpostChanceDesc", Steps::WAPOutpostChance.Text(1)},
       .level = PD.WAPOutpostChance,
       .cap = 10,
       .price = Soaring({1, 1000}, 1e50, 1e10),
       .bonus = PerLevel(Steps::WAPOutpostChance.each, 2, "%"),
       .lock = Ascended(25),
       .bought = [this] { GM.BOF->OutpostDropChance(); },
       .kept = true});
  // There is no action here: a purchase changes the level and nothing else. The starting price is
  // again far outside the range of a double and needs its exponent apart.
  Add({.icon = "icon/mining",
       .mark = "icon/minus",
       .title = "WhackAPotatoShop.HardnessScalingTitle",
       .description = {"TranslationOneTime.HardnessScalingDesc", Steps::WAPHardnessScaling.Text()},
       .level = PD.WAPHardnessScaling,
       .cap = 30,
       .price = Soaring({1, 2500}, 1e100, 1e15),
       .bonus = PerLevel(Steps::WAPHardnessScaling.Percent(), 0, "%"),
       .lock = Ascended(30)});
}
