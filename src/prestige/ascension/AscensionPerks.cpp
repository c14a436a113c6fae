/*
 * Lists the perks in one table and turns each row into goods of the shop. A row names the flag in
 * the player's data that serves as the level of the goods, and a function for what has to happen
 * when the perk is gained. The points are not counted up and down but worked out anew by
 * CalculateAscPoint from the ascensions and the flags, so it has to run after either changes. A
 * reset takes back the flags that aren't free, grants the free ones and then counts the points.
 */
#include "AscendMain.h"
#include "BattleDeathUpgrade.h"
#include "BattleUpgradeMain.h"
#include "BonusesFunction.h"
#include "CowFactoryMain.h"
#include "CowFactoryShop.h"
#include "Form.h"
#include "PortalShop.h"
#include "ReincarnationShop.h"
#include "UniqueUpgrades.h"
#include "WormsBreedingMain.h"

// The perks and their points. A perk is a flag that its feature reads.

namespace {

using P = PlayerData;

struct AscensionPerk {
  int32_t P::*flag;
  int text;
  const char *icon, *mark;
  int cost;
  int from = 0;  // ascensions
  // The default does nothing, so that the callers needn't test for a missing function.
  void (*bought)(GameManager&) = [](GameManager&) {};
  int freeFrom = 0;                   // the ascension that gives it for good …
  int until = 0;                      // … and the one with which its shop is gone
  std::array<double, 3> levels = {};  // that its description names

  // Zero means that the perk is free at no count.
  bool Free(const PlayerData& PD) const { return freeFrom > 0 && PD.AscensionCount >= freeFrom; }
  bool Over(const PlayerData& PD) const { return until > 0 && PD.AscensionCount >= until; }
};

void PourMilkIntoAll(GameManager& GM) {
  GM.COFM->ReclaimAllMilk();
  GM.COFM->MilkInBoost();
}

// clang-format off
const AscensionPerk perks[] = {
    {&P::ASCPotatoUp, 0, "icon/upgrades", "icon/auto", 1, 0, [](auto& GM) { GM.BUM->ClickQuantity(0); },
     9, Evolution::sweetPotatoesAt},
    {&P::ASCSkullUp, 1, "icon/death-perks", "icon/auto", 2, 0, [](auto& GM) { GM.BDU->ClickQuantity(0); },
     6, Evolution::skullPowderAt},
    {.flag = &P::ASCBreedingTimer, .text = 2, .icon = "icon/worms", .mark = "icon/clock", .cost = 1,
     .bought = [](auto& GM) { GM.BOF->BreedingTimer(); }, .levels = {1000, 5000, 1e6}},
    {.flag = &P::ASCMilkingTimer, .text = 3, .icon = "icon/milk", .mark = "icon/clock", .cost = 3,
     .bought = [](auto& GM) { GM.BOF->MilkingTimer(); }, .levels = {5000, 25'000, 5e6}},
    {&P::ASCWormNoReset, 4, "icon/worm", "icon/permanent", 3},
    {&P::ASCPoopInConfection, 5, "icon/poop", "icon/permanent", 2},
    {&P::ASCBuyCowNoWorms, 6, "icon/cow", "icon/auto", 2, 0, [](auto& GM) { GM.COFM->ReincarnationBuyACow(false); }},
    {&P::ASCPoopActiveInAll, 7, "icon/poop", "icon/confection", 2, 0, [](auto& GM) { GM.WBM->ReclaimAllPoop(); }},
    {&P::ASCHeadScratcher, 8, "icon/drop", "icon/star", 1},
    {&P::ASCFarmingShopAutoPage1, 11, "icon/farming", "icon/auto", 2},
    {&P::ASCExpeditionSplashDamage, 12, "icon/expedition-damage", "", 3, 10},
    {&P::ASCFreeEnhancingLevel, 9, "icon/material", "icon/plus", 2, 15},
    {&P::ASCCardResExpedition, 10, "icon/expedition", "icon/card", 4, 15},
    {&P::ASCHeadScratcher2, 8, "icon/drop", "icon/star", 3, 15},
    {&P::ASCLarvaActiveInAll, 13, "icon/larva", "icon/confection", 2, 20},
    {&P::ASCOutpostPity, 19, "icon/outpost", "icon/luck", 2, 20},
    {&P::ASCMilkActiveInAll, 14, "icon/milk", "icon/cow-factory", 3, 25, PourMilkIntoAll},
    {&P::ASCMinerUpgradeTakeAway, 17, "icon/mining", "icon/auto", 2, 25},
    {&P::ASCResidueTakeAway, 15, "icon/residue", "icon/auto", 3, 30, [](auto& GM) { GM.COFS->TryToBuyMaxUpgradeFree(); }},
    {&P::ASCReincarnationTakeAway, 16, "icon/reincarnation-shop", "icon/auto", 3, 30,
     [](auto& GM) { GM.RCS->TryToBuyReincarnationPage3(); }},
    {&P::ASCMineralInOutpost, 18, "icon/ore", "icon/plus", 3, 35},
    {&P::ASCTradeMaxMaterialTier, 20, "icon/trade", "icon/material", 2, 35},
    {&P::ASCHeadScratcher3, 8, "icon/drop", "icon/star", 3, 40},
};
// clang-format on

QString Describe(const AscensionPerk& perk) {
  const auto level = [&](int which) { return Form::Numb(perk.levels[which], Form::wide); };
  return Text(Indexed("AscendMain.AscensionUpDesc", perk.text), level(0), level(1), level(2));
}

}  // namespace

void AscendMain::AddPerks() {
  for (const AscensionPerk& perk : perks) {
    // A perk that can run out has this in place of a lock by count, so a row with an until has no
    // use for its from.
    const ShopLock expiry = {[this, &perk] { return !perk.Over(PD); }, "TranslationOneTime.Expired"};
    // The flag itself serves as the level, with 1 as its cap, so a perk can be bought once until a
    // reset clears it. Once free, its price is 0.
    Add({.icon = perk.icon,
         .mark = perk.mark,
         .title = [&perk] { return Text(Indexed("AscendMain.AscensionUpTitle", perk.text)); },
         .description = [&perk] { return Describe(perk); },
         .level = PD.*perk.flag,
         .cap = 1,
         .price = [this, &perk]() -> LargeNumber { return perk.Free(PD) ? 0 : perk.cost; },
         .lock = perk.until > 0 ? expiry : Ascended(perk.from),
         .bought = [this, &perk] { perk.bought(GM); },
         .ended = [this, &perk] { return perk.Over(PD); }});
  }
}

void AscendMain::CalculateAscPoint() {
  PD.AscensionPointSpent = 0;
  // A flag is 0 or 1, so a perk costs its price or nothing. With 12 ascensions and ASCMilkingTimer
  // and ASCSkullUp held, 3 points are spent: the second is free from 6 on. That leaves 9, besides
  // what the other two sources add.
  for (const AscensionPerk& perk : perks)
    if (!perk.Free(PD)) PD.AscensionPointSpent += perk.cost * PD.*perk.flag;
  PD.AscensionPoint = PD.AscensionCount + Bought(PD, Unique::AscensionPoint) +
                      ToInt(GM.POSH->boniList[PortalShop::AscensionPoint]) - PD.AscensionPointSpent;
}

void AscendMain::RefundPerks() {
  // Free perks keep their flags, as no points are held in them.
  for (const AscensionPerk& perk : perks)
    if (!perk.Free(PD)) PD.*perk.flag = 0;
  GM.WBM->ReclaimAllPoop();
  GM.COFM->ReclaimAllMilk();
}

void AscendMain::GrantFreePerks() {
  for (const AscensionPerk& perk : perks) {
    // A flag that is already set is passed over, so the function isn't run again for a perk that
    // is held.
    if (!perk.Free(PD) || PD.*perk.flag != 0) continue;
    PD.*perk.flag = 1;
    perk.bought(GM);
  }
}

void AscendMain::ResetPerkNoReset() {
  // Refunding and granting come first so that the count of points sees the final flags; the clock
  // then starts again, and Offered waits for another perkResetTime.
  RefundPerks();
  GrantFreePerks();
  CalculateAscPoint();
  PD.ASCResetTime = 0;
  GM.UpdateEveryStatsBonuses();
}
