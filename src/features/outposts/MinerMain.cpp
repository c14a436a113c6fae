/*
 * Keeps the five miners: opens them by building level, sells their upgrades, has them work their
 * outposts and turns their time into experience. The constructor builds six shop pages, one for
 * all miners and then one for each, so page n belongs to the miner at place n - 1. MineOutpost is
 * the working path: it leaves the digging to Outpost::MiningGain, gives experience and removes
 * what is emptied. The stocks in PD.CurrentMinerals tie the two halves together, since mining
 * fills them and the miners' pages spend them. FinalPower is a stored result, so whatever changes
 * its inputs has to be followed by currentFinalPower.
 */
#include "MinerMain.h"

#include "Algorithm.h"
#include "BonusesFunction.h"
#include "Form.h"
#include "Minerals.h"
#include "Outpost.h"
#include "OutpostMain.h"
#include "ShowUnlock.h"
#include "Steps.h"

namespace {

// By miner ID. The values must rise, because AutoBuyMinerUpgrade stops at the first locked miner.
constexpr int buildingLevelsNeeded[MinerMain::miners] = {0, 25, 75, 170, 320};

using enum MinerMain::Upgrade;
constexpr struct {
  const char* icon;
  double base, growth;  // of the price
  double step;          // what a level gives, before mastery
} minerUpgrades[upgrades] = {{"icon/strength", 100, 1.15, 2},
                             {"icon/mining", 50, 1.2, 1},
                             {"icon/mining-exp", 25, 1.35, 2},
                             {"icon/star", 10, 1.5, 100 * Steps::minerSpecial},
                             {"icon/upgrades", 5, 1.75, 0.2}};

// Mastery raises the first three upgrades and leaves Special and itself alone, which relies on the
// order of the enum. At Mastery level 50 the factor is 1 + 0.002 * 50 = 1.1, so a level of
// BasePower gives 2.2 instead of 2.
double Step(const MinerData& miner, int upgrade) {
  const double mastery = minerUpgrades[Mastery].step / 100 * miner.UpgradeLevel[Mastery];
  return minerUpgrades[upgrade].step * (upgrade <= Exp ? 1 + mastery : 1);
}

// Mastery's words speak of "the first 3 Upgrades above", so they are listed there.
QString Description(int upgrade) {
  QStringList lines;
  if (upgrade == Mastery)
    for (const int raised : {BasePower, Power, Exp})
      lines << "• " + Text(Indexed("MinerMain.MinerUpgradeTitle", raised));
  // The step named here is the bare one; what Mastery adds shows in the tile's bonus, which goes
  // through Step.
  lines << Text(Indexed("MinerMain.MinerUpgradeDesc", upgrade), minerUpgrades[upgrade].step);
  return lines.join('\n');
}

// Levels compound: 2 percent at level 3 gives 1.02^3, about 1.061, and level 0 gives 1.
LargeNumber Multiplier(double percent, int level) {
  return Pow(BD(1 + 0.01 * percent), level);
}

// The base grows along with the exponent, so the need climbs faster than a plain power: 100 at
// level 0, and 100 * 1.06^10, about 179, at level 10.
LargeNumber ExpRequired(int level) {
  return 100 * Pow(BD(1.05 + 0.001 * level), level);
}

// Three curves joined end to end. Each factor in front is close to where the curve before it
// stops: 1.025^500 is about 230,000, and the middle curve reaches about 993,000 at level 2000.
// Change a growth rate and the next factor has to follow, or the price jumps.
LargeNumber SweetPotatoCost(double level) {
  if (level < 500) return Pow(BD(1.025), ToInt(level));
  return level < 2000 ? 232'000 * Pow(BD(1.00097), ToInt(level - 500))
                      : 1e6 * Pow(BD(1.05), ToInt(level - 2000));
}

// Joined like the sweet potato price: 1.005^2000 is about 21,500, and the steeper curve goes on
// from 22,500.
LargeNumber SkullPowderCost(double level) {
  return level < 2000 ? Pow(BD(1.005), ToInt(level)) : 22'500 * Pow(BD(1.03), ToInt(level - 2000));
}

// Turns a factor into what it adds: 1.5 becomes 50 percent.
QString Gain(LargeNumber factor) {
  return Form::Percent((factor - 1) * 100, Form::fine);
}

// The text is looked up at each call, not when the shop is built. The closure keeps the bare
// pointer `list`, so pass string literals.
Phrase OfList(const char* list, int entry, double value = 0) {
  return [=] { return Text(Indexed(list, entry), value); };
}

}  // namespace

// The order of the pages matters: MinerStats and OpenPage take page 0 as the common one and
// subtract 1 from the others to find the miner.
MinerMain::MinerMain(GameManager& gm)
    : Shop(gm, {.greeting = [this] { return MinerStats(); },
                .amount = [](LargeNumber amount) { return Form::Numb(amount, Form::precise.Decimals(2)); },
                .silent = true}) {
  GlobalPage();
  for (int id = 0; id < miners; ++id) MinerPage(id);
}

void MinerMain::GlobalPage() {
  // Both serve as `hidden`: `from` hides an offer once that many ascensions are reached, `before`
  // hides it until then. Given the same number, exactly one of two offers is in sight.
  const auto from = [this](int ascensions) { return [=, this] { return PD.AscensionCount >= ascensions; }; };
  const auto before = [this](int ascensions) { return [=, this] { return PD.AscensionCount < ascensions; }; };
  constexpr double percent = 100 * Steps::allMiners;
  const Phrase gain = [](double level) { return Gain(Multiplier(percent, ToInt(level))); };
  const struct {
    const char* icon;
    double step;
    Phrase bonus;
    void (BonusesFunction::*recompute)();
  } effects[] = {{"icon/mining", percent, gain, &BonusesFunction::MiningPowerCalc},
                 {"icon/mining-exp", percent, gain, &BonusesFunction::MiningExpCalc},
                 {"icon/ore", percent, gain, &BonusesFunction::OutpostMineralQuantityCalc},
                 {"icon/upgrades", percent,
                  [](double level) -> QString {
                    // This bonus lowers prices, so it is shown as a divisor.
                    return u'/' + Form::Numb(Multiplier(percent, ToInt(level)), Form::fine);
                  },
                  &BonusesFunction::MinerUpgradePriceReductionCalc},
                 {"icon/outpost", 1, PerLevel(1), nullptr}};
  const auto offer = [&](int upgrade, Currency currency, Cell<LargeNumber> price, Cell<bool> hidden = false) {
    // Copied out of the table, because `effects` is gone when the purchase calls back.
    const auto recompute = effects[upgrade].recompute;
    Add({.icon = effects[upgrade].icon,
         .mark = currency.icon,
         .title = OfList("MinerMain.MinerGlobalUpgradeTitle", upgrade),
         .description = OfList("MinerMain.MinerGlobalUpgradeDesc", upgrade, effects[upgrade].step),
         .level = PD.GlobalMinerUpgradeLevel[upgrade],
         .price = price,
         .bonus = effects[upgrade].bonus,
         .bought =
             [this, recompute] {
               // OutpostLevel has nothing to recompute at once; its bonus is worked out when an
               // outpost is drawn.
               if (recompute) (GM.BOF->*recompute)();
             },
         .currency = currency,
         .hidden = hidden});
  };
  Page({"MinerMain.AllMiners"});
  // The potato and sweet potato offers share one level, so levels bought with the first currency
  // still count when the second takes over. The two AllExp offers do the same.
  offer(AllPower, {"icon/potato", PD.PotatoCurrentBD}, Soaring(1e70, 1e6, 1.25),
        from(Evolution::sweetPotatoesAt));
  offer(AllPower, {"icon/sweet-potato", PD.SweetDediradi}, SweetPotatoCost,
        before(Evolution::sweetPotatoesAt));
  offer(AllExp, {"icon/skull", PD.PerkCurrentBD}, Soaring(1e50, 1e5, 1.25), from(Evolution::skullPowderAt));
  offer(AllExp, {"icon/skull-powder", PD.SkullPowder}, SkullPowderCost, before(Evolution::skullPowderAt));
  offer(Quantity, {"icon/whack-point", PD.WreckCurrentPointBD}, Soaring(1e50, 1e5, 1.45));
  offer(Prices, {"icon/poop", PD.CurrentWormPoopBD}, Soaring(1e60, 1e6, 1.95));
  offer(OutpostLevel, {"icon/milk", PD.CurrentMilkBD}, Soaring(1e40, 1e5, 1.7));
}

void MinerMain::MinerPage(int id) {
  // Looked up by place at each use. A kept reference would dangle after CreateMiner, which empties
  // and refills the collection.
  const auto miner = [this, id]() -> MinerData& { return PD.MinersCollection[id]; };
  const auto condition = [this, id] {
    return Text("MinerMain.MinerUnlockCondition[0]", buildingLevelsNeeded[id], PD.ACUBuildingLevel);
  };
  Page(
      {.title = OfList("MinerMain.MinerName", id + 1), .lock = {[=] { return IsOpen(miner()); }, condition}});
  for (int upgrade = 0; upgrade < upgrades; ++upgrade) {
    // The closures below hold on to this very stock, so the stocks may change their values but not
    // their place in memory.
    LargeNumber& stock = PD.CurrentMinerals[upgrade];
    Add({.icon = minerUpgrades[upgrade].icon,
         .mark = Mineral::Icon(upgrade),
         .title = OfList("MinerMain.MinerUpgradeTitle", upgrade),
         .description = [upgrade] { return Description(upgrade); },
         .level = {[=] { return miner().UpgradeLevel[upgrade]; },
                   [=](double level) { miner().UpgradeLevel[upgrade] = ToInt(level); }},
         .price = [this, upgrade](double level) { return GetMinerUpgradeCost(upgrade, ToInt(level)); },
         .bonus = [=](double level) -> QString {
           // Power and Exp compound, so at step 1 ten levels show 1.01^10 - 1, about 10.5 percent.
           // The others add up: ten levels of BasePower at step 2 show 20, without a percent sign
           // because it is an amount of power.
           const double step = Step(miner(), upgrade);
           if (upgrade == Power || upgrade == Exp) return Gain(Multiplier(step, ToInt(level)));
           return Form::Numb(BD(step * level), Form::fine) + (upgrade == BasePower ? "" : "%");
         },
         .bought = [=, this] { currentFinalPower(miner()); },
         .currency = {Mineral::Icon(upgrade), [&stock] { return stock; },
                      [this, &stock](LargeNumber price) {
                        // With the ascension's perk the purchase leaves the stock untouched.
                        if (PD.ASCMinerUpgradeTakeAway == 0) stock -= price;
                      }}});
  }
}

void MinerMain::Prepare() {
  AddMissingMiners();
  time = 0;
  Shop::Prepare();
}

void MinerMain::AddMissingMiners() {
  // Miners already there keep their progress; the new ones get 100, which is what
  // currentFinalPower yields without levels and bonuses. The IDs are then set again from the
  // places, as other code finds texts and thresholds by them.
  PD.MinersCollection.resize(miners, {.FinalPower = 100});
  for (int id = 0; id < miners; ++id) PD.MinersCollection[id].ID = id;
  UnlockMiners();
}

// Emptied first, since AddMissingMiners would otherwise keep the old miners. Outposts are not
// told, so their assignments must be cleared along with this, as OutpostMain::Transcend does.
void MinerMain::CreateMiner() {
  PD.MinersCollection.clear();
  AddMissingMiners();
}

// This opens miners and shuts none: one who is open stays so even if the building level falls.
void MinerMain::UnlockMiners() {
  for (MinerData& miner : PD.MinersCollection)
    if (PD.ACUBuildingLevel >= buildingLevelsNeeded[miner.ID]) SetOpen(miner);
}

void MinerMain::Transcend(double stockFactor) {
  constexpr double supply[Mineral::kinds] = {10'000, 10'000, 5000, 2500, 1000};
  CreateMiner();
  for (MinerData& miner : PD.MinersCollection) currentFinalPower(miner);
  for (int kind = 0; kind < Mineral::kinds; ++kind)
    PD.CurrentMinerals[kind] = Round(stockFactor * supply[kind]);
  // The supply counts as mined, so the totals start level with the stocks. A factor of 2 starts
  // both at 20,000 stone and 2000 platinum.
  PD.TotalMinerals = PD.CurrentMinerals;
  PD.GlobalMinerUpgradeLevel.fill(0);
}

void MinerMain::MineOutpost(int seconds) {
  if (!GM.SHU->Unlocked(ShowUnlock::Outposts)) return;
  for (int index = 0; index < std::ssize(PD.OutpostsCollection); ++index) {
    OutpostData& outpost = PD.OutpostsCollection[index];
    if (outpost.MinerAssignedID == 0) continue;
    // Assigned IDs count from 1, as 0 means that nobody works there.
    MinerData& miner = PD.MinersCollection[outpost.MinerAssignedID - 1];
    Outpost::MiningGain(GM, outpost, miner, seconds);
    GainExp(miner, seconds);
    // Each vein loses the same share of its first amount, so the first one tells when the outpost
    // is empty.
    if (outpost.MineralsQty[0] > 0) continue;
    // Remove also frees the miner. It closes the gap in the list, so the index steps back to avoid
    // skipping the next outpost, and `outpost` must not be used after it.
    GM.OTPM->Remove(index--);
    PD.TotalEmptiedOutpost += 1;
  }
}

// A second of work is worth 1 before bonuses. The level is worked out only once the experience
// suffices for the next one.
void MinerMain::GainExp(MinerData& miner, LargeNumber amount) const {
  miner.CurrentExp += amount * Multiplier(Step(miner, Exp), miner.UpgradeLevel[Exp]) * PD.MiningExpBonuses;
  if (miner.CurrentExp >= ExpRequired(miner.Level))
    Algorithm::DoApproxBuyLevels(miner.Level, miner.CurrentExp, ExpRequired);
}

// For example, BasePower 10, Power 5 and miner level 20, without Mastery or bonuses, give (100 +
// 20) * 1.01^5 * 1.2, about 151.
void MinerMain::currentFinalPower(MinerData& miner) const {
  miner.FinalPower = (100 + Step(miner, BasePower) * miner.UpgradeLevel[BasePower]) *
                     Multiplier(Step(miner, Power), miner.UpgradeLevel[Power]) * PD.MiningPowerBonuses *
                     (1 + 0.01 * miner.Level);
}

void MinerMain::RefreshPowers() {
  for (MinerData& miner : PD.MinersCollection)
    if (IsOpen(miner)) currentFinalPower(miner);
}

// The reduction is a factor, so it has to be up to date before prices are compared; ClickBuy and
// AutoBuyMinerUpgrade both refresh it first. BasePower at level 10 costs 100 * 1.15^10, about 405,
// times that factor.
LargeNumber MinerMain::GetMinerUpgradeCost(int type, int level) const {
  return minerUpgrades[type].base * Pow(BD(minerUpgrades[type].growth), level) *
         PD.MinerUpgradePriceReductionBonuses;
}

void MinerMain::AutoBuyMinerUpgrade(float seconds) {
  constexpr float pause = 120;
  time += seconds;
  if (time < pause) return;
  // Subtracting keeps the remainder. A call with 300 seconds buys once and leaves 180, so the next
  // call buys again. The clock runs without the perk too.
  time -= pause;
  if (PD.ASCMinerUpgradeTakeAway == 0) return;
  GM.BOF->MinerUpgradePriceReductionCalc();
  for (MinerData& miner : PD.MinersCollection) {
    if (!IsOpen(miner)) break;
    for (int type = 0; type < upgrades; ++type) {
      const int levels =
          Algorithm::CalcMaxBuyLevels(miner.UpgradeLevel[type], PD.CurrentMinerals[type],
                                      [&](int level) { return GetMinerUpgradeCost(type, level); });
      if (levels < 1) continue;
      // Nothing is paid here, in line with the perk, so the same stock can serve all open miners.
      miner.UpgradeLevel[type] += levels;
      currentFinalPower(miner);
    }
  }
}

void MinerMain::OpenPage(int page) {
  // Looking at any miner's page completes this step of the outposts' tour; the common page does
  // not.
  if (page >= 1 && page <= miners) PD.FirstTimeOutpost[OutpostMain::ShowMiner] = 1;
  Shop::OpenPage(page);
}

bool MinerMain::ClickBuy() {
  GM.BOF->MinerUpgradePriceReductionCalc();
  return Shop::ClickBuy();
}

bool MinerMain::MinerFree() const {
  const auto idle = [](const MinerData& miner) { return IsOpen(miner) && miner.InOutpost == 0; };
  return GM.SHU->Unlocked(ShowUnlock::Outposts) && std::ranges::any_of(PD.MinersCollection, idle) &&
         std::ranges::count(PD.OutpostsCollection, 0, &OutpostData::MinerAssignedID) > 0;
}

// The same sum that Outpost::Yield applies, but in percent. Texts are numbered from 1, miners from
// 0.
QString MinerMain::SpecialText(const MinerData& miner) {
  return Text(Indexed("MinerMain.MinerSpecialInfo", miner.ID + 1),
              ToInt(Step(miner, Special) * miner.UpgradeLevel[Special] + 100 * Steps::minerSpecialBase));
}

QString MinerMain::MinerStats() const {
  if (CurrentPage() == 0) return Text("MinerMain.MinerStats");
  const ShopSection* page = Pages[CurrentPage()];
  // A locked page shows what it takes to open it instead of the miner's figures.
  if (page->Locked()) return page->Requirement();
  const MinerData& miner = PD.MinersCollection[CurrentPage() - 1];
  return Text("MinerMain.Summary", Form::Numb(miner.Level, Form::precise),
              Form::Numb(miner.CurrentExp, Form::precise),
              Form::Numb(ExpRequired(miner.Level), Form::precise), SpecialText(miner));
}

QList<MinerSight> MinerMain::Crew() const {
  QList<MinerSight> crew;
  for (const MinerData& miner : PD.MinersCollection)
    crew << MinerSight{.locked = !IsOpen(miner),
                       .working = miner.InOutpost != 0,
                       .level = Form::Numb(miner.Level, Form::precise),
                       .exp = ToDouble(miner.CurrentExp / ExpRequired(miner.Level)),
                       .power = Form::Numb(miner.FinalPower, Form::tight)};
  return crew;
}

QList<FactRow> MinerMain::Stocks() const {
  QList<FactRow> stocks;
  // Tiles out of sight are passed over, so a hidden offer's currency is not listed.
  for (const ShopTile* tile : Pages[CurrentPage()]->Tiles)
    if (tile->InSight())
      stocks << FactRow{.icon = tile->CurrencyIcon(), .value = terms.amount(tile->PaidWith().stock())};
  return stocks;
}
