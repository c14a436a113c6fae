#include "BattleUpgradeMain.h"

#include "Algorithm.h"
#include "Areas.h"
#include "AudioManager.h"
#include "BonusesFunction.h"
#include "Form.h"
#include "NotificationManager.h"
#include "OfflineMath.h"
#include "OpenCloseFeature.h"
#include "PlayerStats.h"
#include "QuestGoal.h"
#include "Text.h"

namespace {

using P = PlayerData;
using Bonuses = BonusesFunction;

// Everything that differs between the upgrades stands in their rows.
struct BattleUpgrade {
  const char* text;
  const char* icon;
  double PlayerData::*level;
  int32_t PlayerData::*automatic;
  // A level costs (a × level + b) × (growth + level / slower)^level.
  struct {
    double a, b, growth, slower;
  } price;
  struct {
    int area, stage, ascensions = 0;
  } unlock;
  double percent;  // of a level
  void (BonusesFunction::*feeds)() = nullptr;
  double PlayerData::*perk = nullptr;  // the death perk that strengthens it …
  double perkBonus = 0;                // … by this part a level
};

struct UpgradePage {
  const char* text;
  int first, end;
  int area, stage;  // that open it
};

// clang-format off
const BattleUpgrade upgrades[] = {
    {"BattleUpgradeUI.AttackUpgradeS", "icon/attack", &P::BattleUpgradeAttackLevel, &P::BAUAttackAuto,
     {10, 100, 1.01, 10'000}, {1, 0}, 2, nullptr, &P::PerkUpgradeAttackUpgradeLevel, 0.05},
    {"BattleUpgradeUI.HPUpgradeS", "icon/health", &P::BattleUpgradeHPLevel, &P::BAUHPAuto,
     {10, 100, 1.01, 10'000}, {1, 5}, 2, nullptr, &P::PerkUpgradeHPRegenUpgradeLevel, 0.05},
    {"BattleUpgradeUI.PotatoUpgradeS", "icon/potato", &P::BattleUpgradePotatoLevel, &P::BAUPotatoAuto,
     {50, 500, 1.011, 7500}, {1, 25}, 2, &Bonuses::DediradiBonusesCalc, &P::PerkUpgradePotatoUpgradeLevel, 0.05},
    {"BattleUpgradeUI.ClassExpUpgradeS", "icon/experience", &P::BattleUpgradeExpLevel, &P::BAUExpAuto,
     {100, 1000, 1.012, 5000}, {1, 50}, 2, &Bonuses::PlayerExpBonusesCalc, &P::PerkUpgradeExpUpgradeLevel, 0.05},
    {"BattleUpgradeUI.FEUpgradeS", "icon/level", &P::BattleFightingUpgradeEfficiencyLevel,
     &P::BAUFightingEfficiencyAuto, {250, 2500, 1.012, 5000}, {2, 25}, 2, &Bonuses::FightingEfficiencyCalc,
     &P::PerkUpgradeFightingEfficiencyUpgradeLevel, 0.05},
    {"BattleUpgradeUI.DeathPerkUpgradeS", "icon/skull", &P::BattleDeathPerkBonusLevel, &P::BAUDeathPerkAuto,
     {2500, 25'000, 1.024, 2500}, {3, 50}, 2, &Bonuses::DeathPerkBonusCalc,
     &P::PerkUpgradeDeathPerkBonusUpgradeLevel, 0.05},

    {"BattleUpgradeUI.WormBreedingUpgradeS", "icon/worm", &P::BattleWormChanceLevel, &P::BAUWormChanceAuto,
     {1e6, 1e6, 1.15, 2500}, {6, 25}, 0.5, &Bonuses::WormChanceCalc},
    {"BattleUpgradeUI.ConfectionExpUpgradeS", "icon/worms", &P::BattleConfectionExpBonusLevel,
     &P::BAUConfectionExpAuto, {1e6, 1e6, 1.025, 2500}, {7, 50}, 1, &Bonuses::ConfeptionExpBonusCalc,
     &P::PerkUpgradeConfectionExpUpgradeLevel, 0.05},
    {"BattleUpgradeUI.ReincarnationExpUpgradeS", "icon/reincarnation", &P::BattleReincarnationExpBonusLevel,
     &P::BAUReincarnationExpAuto, {2e9, 2e9, 1.25, 2500}, {11, 50}, 1, &Bonuses::ReincarnationBonusCalc},
    {"BattleUpgradeUI.ItemRatingUpgradeS", "icon/inventory", &P::BattleItemRatingBonusLevel,
     &P::BAUItemRatingAuto, {2.5e11, 2.5e11, 1.4, 2500}, {14, 50}, 1, &Bonuses::ItemRatingBonusCalc},
    {"BattleUpgradeUI.PoopUpgradeS", "icon/poop", &P::BattlePoopBonusLevel, &P::BAUPoopBonusAuto,
     {1e14, 1e14, 1.2, 2500}, {17, 50}, 2, &Bonuses::PoopBonusCalc},
    {"BattleUpgradeUI.MilkUpgradeS", "icon/milk", &P::BattleMilkBonusLevel, &P::BAUMilkBonusAuto,
     {1e17, 1e17, 1.21, 2500}, {22, 50}, 1, &Bonuses::MilkBonusCalc, &P::PerkUpgradeMilkBonusUpgradeLevel, 0.02},
    {"BattleUpgradeUI.CalciumUpgradeS", "icon/cow-factory", &P::BattleCalciumBonusLevel, &P::BAUCalciumBonusAuto,
     {1e21, 1e21, 1.23, 2500}, {25, 50}, 1, &Bonuses::CalciumBonusCalc,
     &P::PerkUpgradeCalciumBonusUpgradeLevel, 0.02},
    {"BattleUpgradeUI.FermentingUpgradeS", "icon/potion", &P::BattleFermentingBonusLevel,
     &P::BAUFermentingBonusAuto, {1e40, 1e40, 1.41, 1500}, {38, 50}, 0.5, &Bonuses::FermentingBonusCalc,
     &P::PerkUpgradeFermentingExpUpgradeLevel, 0.02},

    {"BattleUpgradeUI.WormQtyUpgradeS", "icon/worms", &P::BattleWormQtyBonusLevel, &P::BAUWormQtyBonusAuto,
     {1e27, 1e27, 1.44, 1000}, {26, 50, 1}, 0.25, &Bonuses::WormQtyCalc},
    {"BattleUpgradeUI.LarvaEffUpgradeS", "icon/larva", &P::BattleLarvaEffLevel, &P::BAULarvaEffAuto,
     {1e30, 1e30, 1.24, 1000}, {28, 50, 2}, 0.75, &Bonuses::LarvaEfficiencyCalc},
    {"BattleUpgradeUI.LarvaQtyUpgradeS", "icon/larva", &P::BattleLarvaQtyLevel, &P::BAULarvaQtyAuto,
     {1e35, 1e35, 1.48, 800}, {30, 50, 4}, 0.25, &Bonuses::LarvaQtyCalc},
    {"BattleUpgradeUI.ResidueBonusUpgradeS", "icon/cow-shop", &P::BattleResidueBonusLevel,
     &P::BAUResidueBonusAuto, {1e40, 1e40, 1.51, 750}, {33, 50, 6}, 0.25, &Bonuses::ResidueBonusCalc},
    {"BattleUpgradeUI.ReincPtsBonusUpgradeS", "icon/reincarnation-point", &P::BattleReincPtsBonusLevel,
     &P::BAUReincPtsBonusAuto, {1e46, 1e46, 1.61, 500}, {37, 50, 8}, 0.1, &Bonuses::ReincarnationPtsBonusCalc},
};
// clang-format on

const UpgradePage tabs[] = {
    {"BattleUpgradeUI.Page1", 0, 6, 1, 0},
    {"BattleUpgradeUI.Page2", 6, 14, 6, 25},
    {"BattleUpgradeUI.Page3", 14, 19, 26, 50},
};

enum : int { Attack, HP, WormChance = 6 };  // these differ in their rules

// What is bought by itself comes in this order.
constexpr int autoOrder[] = {12, 11, 10, 9, 8, 7, 6, 5, 4, 3, 2, 0, 1, 13, 14, 15, 16, 17, 18};

constexpr int mostLevels = std::numeric_limits<int>::max();
constexpr int levelsPerSlice = 999;
constexpr int autoCyclesPerCall = 5;

}  // namespace

// The rules

BattleUpgradeMain::BattleUpgradeMain(GameManager& gm) : Manager(gm) {
  static_assert(std::size(upgrades) == upgradeCount);
  for (int page = 0; page < int{std::size(tabs)}; ++page) Pages << new BattleUpgradeTab(page, *this, gm);
}

bool BattleUpgradeMain::Unlocked(int upgrade) const {
  const auto& unlock = upgrades[upgrade].unlock;
  return PD.AreaEasyProgress[unlock.area] >= unlock.stage && PD.AscensionCount >= unlock.ascensions;
}

bool BattleUpgradeMain::PageUnlocked(int page) const {
  return PD.AreaEasyProgress[tabs[page].area] >= tabs[page].stage;
}

LargeNumber BattleUpgradeMain::GetCost(int upgrade, double level) const {
  const auto& [a, b, growth, slower] = upgrades[upgrade].price;
  double reduction = 1 - 0.25 * PD.Challenge3Done;
  if (upgrade <= HP) reduction *= Pow(0.5, PD.UpgradePriceReductionLevel);
  const int deposit = PD.TownCollection.empty() ? 0 : PD.TownCollection[0].Level;
  const LargeNumber price = (a * level + b) * Pow(BD(growth + level / slower), level) * reduction;
  return Round(Pow(price, Pow(BD(0.99), deposit)));
}

// Preparing the next purchase

void BattleUpgradeMain::Frame(float seconds) {
  if (freePage != none) BuyMaxOfPage();

  if (Evolved() || Free()) return;
  sinceCounted += seconds;
  if (sinceCounted <= 1 || counting < upgradeCount) return;
  // The stock may cover more levels by now.
  sinceCounted = 0;
  if (!GM.OCF->IsOpen("BattleUpgrade")) return;
  counting = 0;
  TryToGetCost();
}

void BattleUpgradeMain::ResetAllCost() {
  CancelInvoke(&BattleUpgradeMain::TryToGetCost);
  counting = 0;
  bulks.fill({});
  TryToGetCost();
}

void BattleUpgradeMain::TryToGetCost() {
  if (Evolved()) return;
  while (counting < upgradeCount && CountLevels(counting)) ++counting;
  if (counting < upgradeCount) Invoke(&BattleUpgradeMain::TryToGetCost, 0.01);
}

// Goes on with one purchase; false when there is more to count than a slice allows.
bool BattleUpgradeMain::CountLevels(int upgrade) {
  int wanted = 1;
  if (!Free()) wanted = PD.UpgradeQtySelected >= 3 ? mostLevels : ToInt(Pow(10, PD.UpgradeQtySelected));
  Bulk& bulk = bulks[upgrade];
  if (bulk.count > wanted) bulk = {};
  for (int counted = 0; counted < levelsPerSlice; ++counted) {
    if (bulk.count == wanted) return true;
    const LargeNumber price = bulk.price + GetCost(upgrade, PD.*upgrades[upgrade].level + bulk.count);
    // The first level is shown in any case.
    if (wanted == mostLevels && bulk.count > 0 && !(PD.PotatoCurrentBD >= price)) return true;
    bulk = {bulk.count + 1, price};
  }
  return false;
}

// Buying

bool BattleUpgradeMain::CanBuy(int upgrade) const {
  const LargeNumber price = bulks[upgrade].price;
  return Round(PD.PotatoCurrentBD) >= Round(price) && Floor(price) > 0;
}

void BattleUpgradeMain::Buy(int upgrade) {
  if (!CanBuy(upgrade)) return;
  const Bulk bulk = bulks[upgrade];
  RemovePotato(bulk.price);
  Raise(upgrade, bulk.count, true);
  ResetAllCost();
  GM.ADM->PlayClickBuy();
}

void BattleUpgradeMain::RemovePotato(LargeNumber cost) {
  if (!Free()) PD.PotatoCurrentBD = Max(0, PD.PotatoCurrentBD - Round(cost));
}

void BattleUpgradeMain::Raise(int upgrade, double levels, bool important) {
  PD.*upgrades[upgrade].level += levels;
  if (upgrade == Attack) {
    GM.PS->PlayerAttack(important);
  } else if (upgrade == HP) {
    GM.PS->PlayerHealth(important);
  } else {
    (GM.BOF->*upgrades[upgrade].feeds)();
  }
  GM.QUG->IncreaseAttackUpgrade(levels);
}

void BattleUpgradeMain::ClickQuantity(int quantity) {
  PD.UpgradeQtySelected = quantity < 3 ? quantity : 9;
  ResetAllCost();
}

void BattleUpgradeMain::ResetUpgrade() {
  for (const BattleUpgrade& upgrade : upgrades) PD.*upgrade.level = 0;
  page = 0;
}

// Buying by itself

void BattleUpgradeMain::ClickAuto(int upgrade) {
  if (!AutoOwned()) return;
  int32_t& automatic = PD.*upgrades[upgrade].automatic;
  automatic = automatic == 0;
}

void BattleUpgradeMain::AllAutoOnOff() {
  if (!AutoOwned()) return;
  pageAuto[page] = !pageAuto[page];
  for (int upgrade = tabs[page].first; upgrade < tabs[page].end; ++upgrade)
    PD.*upgrades[upgrade].automatic = pageAuto[page];
}

void BattleUpgradeMain::AutoBuyCheapest(int units) {
  if (!AutoOwned()) return;
  AutoUpgradeTimer += units;
  if (Evolved()) return;
  const float cycleTime = Free() ? 500 : 50;
  for (int cycle = 0; cycle < autoCyclesPerCall; ++cycle) {
    if (AutoUpgradeToBuy > 0) {
      AutoUpgradeToBuy -= 1;
    } else if (AutoUpgradeTimer >= cycleTime) {
      AutoUpgradeTimer -= cycleTime;
      AutoUpgradeToBuy = PD.CowShopAutoUpgradeQty;
    } else {
      return;
    }
    CurrentlyAutoBuying();
  }
}

void BattleUpgradeMain::CurrentlyAutoBuying() {
  if (Free()) {
    AutoUpgradeTimer = AutoUpgradeToBuy = 0;
    for (const BattleUpgrade& upgrade : upgrades) PD.*upgrade.automatic = 1;
    if (freePage != none) return;
    freePage = 0;
    boughtFree = false;
    return;
  }
  bool bought = false;
  for (const int upgrade : autoOrder) bought |= BuyOne(upgrade);
  if (bought && GM.OCF->IsOpen("BattleUpgrade")) ResetAllCost();
}

bool BattleUpgradeMain::BuyOne(int upgrade) {
  if (PD.*upgrades[upgrade].automatic < 1 || !Unlocked(upgrade)) return false;
  const LargeNumber price = GetCost(upgrade, PD.*upgrades[upgrade].level);
  if (Round(PD.PotatoCurrentBD) < price) return false;
  RemovePotato(price);
  Raise(upgrade, 1, false);
  return true;
}

// As many levels as the stock reaches, without taking anything from it. A page a frame, and then one
// recompute for all.
void BattleUpgradeMain::BuyMaxOfPage() {
  if (freePage == int{std::size(tabs)}) {
    if (boughtFree) GM.UpdateEveryStatsBonuses();
    freePage = none;
    return;
  }
  const UpgradePage& now = tabs[freePage++];
  if (Evolved()) return;
  for (int upgrade = now.first; upgrade < now.end; ++upgrade) {
    if (!Unlocked(upgrade)) continue;
    double& level = PD.*upgrades[upgrade].level;
    const double levels = Algorithm::CalcMaxBuyLevels(level, PD.PotatoCurrentBD,
                                                      [=, this](double at) { return GetCost(upgrade, at); });
    if (!(levels > 0)) continue;
    level = Round(level + levels);
    boughtFree = true;
    GM.QUG->IncreaseAttackUpgrade(levels);
  }
  if (boughtFree && GM.OFM->DoingOfflineMath == 0) ResetAllCost();
}

// What the window shows

int BattleUpgradeMain::Page() const {
  return page;
}
int BattleUpgradeMain::Quantity() const {
  return std::clamp(PD.UpgradeQtySelected, 0, 3);
}
bool BattleUpgradeMain::Free() const {
  return PD.ASCPotatoUp >= 1;
}
bool BattleUpgradeMain::AutoOwned() const {
  return PD.AutoUpgradeLevel >= 1;
}

void BattleUpgradeMain::OpenPage(int wanted) {
  if (wanted < 0 || wanted >= std::ssize(tabs)) return;
  if (PageUnlocked(wanted)) {
    page = wanted;
  } else {
    const UpgradePage& locked = tabs[wanted];
    GM.NTM->ShowNotice(Text("ShowUnlock.AreaUnlock", AreaName(locked.area, locked.stage)));
  }
}

BattleUpgradeTab::BattleUpgradeTab(int page, Manager& shop, GameManager& gm)
    : Shown(&shop), page(page), GM(gm) {
  for (int upgrade = tabs[page].first; upgrade < tabs[page].end; ++upgrade)
    Rows << new BattleUpgradeRow(upgrade, shop, gm);
}

QString BattleUpgradeTab::Title() const {
  return Text(tabs[page].text);
}
bool BattleUpgradeTab::Locked() const {
  return !GM.BUM->PageUnlocked(page);
}
bool BattleUpgradeTab::InSight() const {
  return page == 0 || GM.BUM->PageUnlocked(page - 1) || GM.PD.AscensionCount >= 1;
}

BattleUpgradeRow::BattleUpgradeRow(int upgrade, Manager& shop, GameManager& gm)
    : Shown(&shop), upgrade(upgrade), GM(gm) {}

void BattleUpgradeRow::Buy() {
  GM.BUM->Buy(upgrade);
}
void BattleUpgradeRow::ClickAuto() {
  GM.BUM->ClickAuto(upgrade);
}

QString BattleUpgradeRow::Title() const {
  return Text(upgrades[upgrade].text);
}
QString BattleUpgradeRow::Icon() const {
  return upgrades[upgrade].icon;
}

// One locked upgrade is always in sight.
bool BattleUpgradeRow::InSight() const {
  const auto isFirst = [this](const UpgradePage& page) { return page.first == upgrade; };
  return std::any_of(std::begin(tabs), std::end(tabs), isFirst) || GM.BUM->Unlocked(upgrade - 1);
}

QString BattleUpgradeRow::Requirement() const {
  if (GM.BUM->Unlocked(upgrade)) return {};
  const auto& unlock = upgrades[upgrade].unlock;
  if (GM.PD.AscensionCount < unlock.ascensions)
    return Text("TranslationOneTime.AscensionUnlock", QString::number(unlock.ascensions));
  return Text("TranslationOneTime.AreaUnlock", AreaName(unlock.area, unlock.stage));
}

namespace {

QString Percent(const PlayerData& PD, int upgrade, double level) {
  const BattleUpgrade& row = upgrades[upgrade];
  LargeNumber percent = level * row.percent;
  if (row.perk) percent *= 1 + PD.*row.perk * row.perkBonus * PD.SkullsUpgradeBonusesBD;
  if (upgrade != WormChance) percent *= PD.DediradiUpgradeBonusesBD;
  return Form::Numb(percent, 6, 2, 2, 3, 0) + '%';
}

}  // namespace

QString BattleUpgradeRow::Level() const {
  return Form::Numb(GM.PD.*upgrades[upgrade].level, 6, 2, 0, 3);
}
QString BattleUpgradeRow::Bonus() const {
  return Percent(GM.PD, upgrade, GM.PD.*upgrades[upgrade].level);
}
QString BattleUpgradeRow::Next() const {
  return Percent(GM.PD, upgrade, GM.PD.*upgrades[upgrade].level + GM.BUM->Prepared(upgrade).count);
}
QString BattleUpgradeRow::Count() const {
  return '+' + Form::Numb(GM.BUM->Prepared(upgrade).count, 9, 3, 0, 3);
}
QString BattleUpgradeRow::Price() const {
  return Form::Numb(Round(GM.BUM->Prepared(upgrade).price), 6, 1, 0, 3, 1);
}
bool BattleUpgradeRow::Affordable() const {
  return GM.BUM->CanBuy(upgrade);
}
bool BattleUpgradeRow::Auto() const {
  return GM.PD.*upgrades[upgrade].automatic > 0;
}
