/*
 * Sells permanent upgrades for reincarnation points, on two pages of nodes and a third of endless
 * boosts. The constructor turns the tables of rows and boosts into shop items whose levels live in
 * PlayerData, reached through member pointers. A purchase goes through the currency from Points
 * and then calls the item's own function, which refreshes what the level feeds. The third page can
 * also raise itself, started by TryToBuyReincarnationPage3 whenever the points are worked out
 * anew. Ascend and Transcend write the levels directly, without those calls.
 */
#include "ReincarnationShop.h"

#include <span>

#include "Achievements.h"
#include "BattleDeathUpgrade.h"
#include "BattleUpgradeMain.h"
#include "Feeds.h"
#include "Form.h"
#include "MaterialConversion.h"
#include "PlayerStats.h"
#include "Product.h"
#include "ReincarnationMain.h"
#include "Steps.h"
#include "WreckAPotatoMain.h"

namespace {

using P = PlayerData;
using Bonuses = BonusesFunction;

constexpr int mostInventorySlots = 20;

// An upgrade of the third page. A level costs base times growth to the power of the level,
// rounded, so base 1 and growth 1.05 give 2.65, thus 3, at level 20. It unlocks at the given count
// of ascensions, and feeds runs after each purchase. Entries that leave raises out have 0 there.
struct Boost {
  const char* icon;
  const char* title;
  const char* description;
  int32_t PlayerData::*level;
  int ascensions;
  double base, growth;
  void (*feeds)(GameManager&);
  int raises = 0;  // by `BonusID`, where an evolution may end it
};

// clang-format off
const Boost boosts[] = {
    {"icon/attack", "TranslationOneTime.MAttackBonusTitle", "TranslationOneTime.IMAttackBonusDesc",
     &P::REP3AttackLevel, 1, 1, 1.05, [](GameManager& GM) { GM.PS->PlayerAttack(true); }},
    {"icon/health", "TranslationOneTime.MHPBonusTitle", "TranslationOneTime.IMHPBonusDesc",
     &P::REP3HPLevel, 1, 1, 1.05, [](GameManager& GM) { GM.PS->PlayerHealth(true); }},
    {"icon/potato", "TranslationOneTime.MPotatoBonusTitle", "TranslationOneTime.IMPotatoBonusDesc",
     &P::REP3PotatoLevel, 2, 2, 1.05, Feeds<&Bonuses::DediradiBonusesCalc>, SharedBonusID::POTATO},
    {"icon/experience", "TranslationOneTime.MClassExpBonusTitle", "TranslationOneTime.IMClassExpBonusDesc",
     &P::REP3ClassExpLevel, 2, 2, 1.05, Feeds<&Bonuses::PlayerExpBonusesCalc>},
    {"icon/skull", "TranslationOneTime.MPerkBonusTitle", "TranslationOneTime.IMPerkBonusDesc",
     &P::REP3SkullLevel, 3, 3, 1.1, Feeds<&Bonuses::DeathPerkBonusCalc>, SharedBonusID::SKULL},
    {"icon/confection", "TranslationOneTime.MConfExpBonusTitle", "TranslationOneTime.IMConfExpBonusDesc",
     &P::REP3ConfectionLevel, 3, 3, 1.1, Feeds<&Bonuses::ConfeptionExpBonusCalc>},
    {"icon/poop", "TranslationOneTime.MPoopBonusTitle", "TranslationOneTime.IMPoopBonusDesc",
     &P::REP3PoopLevel, 4, 4, 1.1, Feeds<&Bonuses::PoopBonusCalc>},
    {"icon/whack", "TranslationOneTime.MWhackScoreBonusTitle", "TranslationOneTime.IMWhackScoreBonusDesc",
     &P::REP3WhackScoreLevel, 4, 4, 1.1, Feeds<&Bonuses::WhackScoreCalc>},
    {"icon/item-rating", "TranslationOneTime.MItemRatingBonusTitle", "TranslationOneTime.IMItemRatingBonusDesc",
     &P::REP3ItemRatingLevel, 5, 5, 1.15, Feeds<&Bonuses::ItemRatingBonusCalc>},
    {"icon/milk", "TranslationOneTime.MMilkBonusTitle", "TranslationOneTime.IMMilkBonusDesc",
     &P::REP3MilkLevel, 5, 5, 1.15, Feeds<&Bonuses::MilkBonusCalc>},
    {"icon/brewing", "TranslationOneTime.MBrewExpBonusTitle", "TranslationOneTime.IMBrewExpBonusDesc",
     &P::REP3BrewLevel, 6, 25, 1.2, Feeds<&Bonuses::BrewExpCalc>},
    {"icon/larva-efficiency", "TranslationOneTime.MLarvaEffTitle", "TranslationOneTime.IMLarvaEffBonusDesc",
     &P::REP3LarvaEffLevel, 6, 25, 1.2, Feeds<&Bonuses::LarvaEfficiencyCalc>},
    {"icon/calcium", "TranslationOneTime.MCalciumBonusTitle", "TranslationOneTime.IMCalciumBonusDesc",
     &P::REP3CalciumLevel, 8, 50, 1.25, Feeds<&Bonuses::CalciumBonusCalc>},
    {"icon/fermenting", "TranslationOneTime.MFermentingBonusTitle", "TranslationOneTime.IMFermentingBonusDesc",
     &P::REP3FermentingLevel, 8, 50, 1.25, Feeds<&Bonuses::FermentingBonusCalc>},
    {"icon/pet-damage", "TranslationOneTime.MPetDmgBonusTitle", "TranslationOneTime.IMPetDmgBonusDesc",
     &P::REP3PetDmgLevel, 10, 1000, 1.4, Feeds<&Bonuses::PetDamageCalc>},
    {"icon/pet-level", "TranslationOneTime.MPetLevelExpBonusTitle", "TranslationOneTime.IMPetLevelExpBonusDesc",
     &P::REP3PetLevelExpLevel, 10, 1000, 1.4, Feeds<&Bonuses::PetLevelExpCalc>},
    {"icon/card-power", "TranslationOneTime.MCardPowerBonusTitle", "TranslationOneTime.IMCardPowerBonusDesc",
     &P::REP3CardPowerLevel, 12, 5000, 1.5, Feeds<&Bonuses::CardPowerCalc>},
    {"icon/residue", "TranslationOneTime.MResidueBonusTitle", "TranslationOneTime.IMResidueBonusDesc",
     &P::REP3ResidueBonusLevel, 12, 5000, 1.5, Feeds<&Bonuses::ResidueBonusCalc>},
};
// clang-format on

QString Own(const QByteArray& slot) {
  return Text(QByteArray("ReincarnationShop." + slot));
}

// What a node's levels amount to, and what one of them gives, where its description tells that as {0}.
struct Gain {
  Phrase bonus = {};
  double step = 0;
};
const Gain oneEach = {PerLevel(1)};

// Takes whatever step type has Percent(), and uses that one figure both for the running bonus and
// for the description, so the two cannot drift apart.
Gain Adding(const auto& step, const char* unit = "%") {
  return {PerLevel(step.Percent(), 0, unit), step.Percent()};
}

// (growth^level - 1) in percent, as a gain or as a saving.
Gain Compounding(const auto& step, int decimals) {
  // The absolute value lets one formula serve both directions: a factor of 1.1 at level 2 shows
  // 21%, and a factor of 0.9 shows 19%, since 0.81 - 1 is negative. The step is captured by value,
  // because the function outlives this call.
  return {[=](double level) -> QString {
            return Form::Percent(std::fabs(Pow(step.Factor(), level) - 1) * 100,
                                 Form::brief.Decimals(decimals));
          },
          step.Percent()};
}

// The price from the level already reached: Rising(5, 10) asks 5, 15 and 25 for the first three
// levels.
Cell<LargeNumber> Rising(double first, double step) {
  return [=](double level) -> LargeNumber { return first + step * level; };
}

// 1, 1, 2, 2, 3 …
LargeNumber Gentle(double level) {
  // At level 2 this is 0.499 * 3 = 1.497, rounded up to 2; at level 4 it is 2.495, so 3.
  return std::ceil(0.499 * (level + 1));
}

// Its texts are "ReincarnationShop.<name>Title" and "…<name>".
struct Node {
  // The level is a pointer to a member of PlayerData, so the table is free of any one player, and
  // the shop binds it to PD later. Ascend writes cap as the level of a full node.
  const char *name, *icon, *mark;
  int32_t P::*level;
  int cap;
  Cell<LargeNumber> price;
  Gain gain = {};
  void (*bought)(GameManager&) = Feeds<>;
  std::function<void(GameManager&, ShopItem&)> tellsOfGame = {};  // for texts that read more than its level
};

// The flag is a template argument, so each use is a plain function that fits Node::bought, which
// cannot hold captures.
template <int32_t P::*automation>
void SwitchOn(GameManager& GM) {
  GM.PD.*automation = 1;
}

Node Equipment(int row, int32_t P::*level) {
  const auto addSlots = [](GameManager& GM) {
    // Slots are added to a count of their own and not derived from the node's level. Ascend
    // empties the node but leaves this count, so buying the node again adds slots until the limit
    // is reached.
    if (GM.PD.ReincMaxInvSlot < mostInventorySlots) GM.PD.ReincMaxInvSlot += 2;
    GM.BOF->InventorySlotCount();
  };
  // These texts depend on other fields of PD than the node's level, so they are functions that
  // read PD each time they are asked.
  const auto tell = [row](GameManager& GM, ShopItem& item) {
    item.description = [&GM] {
      return Text("ReincarnationShop.EquipmentBonusMin",
                  Fill("{0}/{1}", {GM.PD.ReincMaxInvSlot, mostInventorySlots}));
    };
    item.bonus = [&GM, row](double at) {
      // With ExpeShopMinRarityLevel at 3, the nodes of rows 1 to 3 show double their level and
      // those of rows 4 to 6 show it as it is.
      return Form::Numb(GM.PD.ExpeShopMinRarityLevel >= row ? 2 * at : at, Form::brief);
    };
  };
  return {"EquipmentBonusMin", "icon/bonus-chance", "", level, 1, 5 * row, {}, addSlots, tell};
}

Node Talents(int32_t P::*level, int price) {
  const Gain doubled = {PerLevel(100, 0, "%")};
  return {"BaseStatsNode", "icon/talents", "", level, 1, price, doubled, Feeds<&Bonuses::NodeBaseStatsCalc>};
}

// These grow with the points above a threshold. They show what they give, or would give.
Node PointsAbove(const char* name, const char* icon, int32_t P::*level, int price, PointsBonus bonus,
                 void (*bought)(GameManager&) = Feeds<>) {
  const auto tell = [=](GameManager& GM, ShopItem& item) {
    item.description = [=]() -> QString {
      return Fill(Own(name), {bonus.threshold}) + Text("ReincarnationShop.DRabove", Form::Full(bonus.cap));
    };
    item.bonus = [=, &GM]() -> QString {
      // The fixed 1 takes the place of the node's own level, so that a figure can be shown before
      // the node is bought. A factor of 1.25 becomes 25%.
      const LargeNumber factor = Product(GM).ReincarnationPoints(1, bonus);
      return Form::Percent(factor * 100 - 100, {.limit = 9, .smalldec = 1});
    };
  };
  return {name, icon, "icon/reincarnation-point", level, 1, price, {}, bought, tell};
}

void TellOfConversion(GameManager& GM, ShopItem& item) {
  item.description = [&GM] { return MaterialConversionText(GM); };
}

void TellOfAutoWhack(GameManager& GM, ShopItem& item) {
  // Calculated whenever the text is asked for, as the share can change without a purchase here.
  item.description = [&GM] { return Text("ReincarnationShop.AutoWhack", 100 * GM.WAP->AutoWhackShare()); };
}

// A row of nodes opens with a reincarnation level. From an ascension on it is open, and full, for good.
struct Row {
  const char* title;
  int level, ascensions;
  Node nodes[6];
};
// AddNodes begins a page at each multiple of this, so the six rows below fill two pages. More rows
// would open a third page of nodes, under the title of the second.
constexpr int rowsOfPage = 3;

// clang-format off
const Row rows[] = {
  {"ReincarnationShop.Row1Title", 0, 0, {
    {"AutoUpgrade", "icon/upgrades", "icon/auto", &P::AutoUpgradeLevel, 1, 5, {}, SwitchOn<&P::BAUAttackAuto>},
    {"AutoDeathPerk", "icon/death-perks", "icon/auto", &P::AutoDeathPerkLevel, 1, 5, {}, SwitchOn<&P::BADUAttackAuto>},
    {"AutoArea", "icon/map", "icon/auto", &P::AutoAreaLevel, 1, 5, {}, SwitchOn<&P::AreaAuto>},
    {"AutoWhack", "icon/whack", "icon/auto", &P::AutoWhackLevel, 1, 5, {}, Feeds<>, TellOfAutoWhack},
    Equipment(1, &P::EquipmentBonusMinLevel1),
    Talents(&P::BaseStatsNodeLevel1, 5)}},

  {"ReincarnationShop.Row2Title", 100, 3, {
    {"UpgradePriceReduction", "icon/wrench", "icon/minus", &P::UpgradePriceReductionLevel, 3, Rising(1, 1),
     Compounding(Steps::UpgradePriceReduction, 3), [](GameManager& GM) { GM.BUM->ResetAllCost(); }},
    {"DeathPerkPriceReduction", "icon/skull", "icon/minus", &P::DeathPerkPriceReductionLevel, 3, Rising(1, 1),
     Compounding(Steps::DeathPerkPriceReduction, 3), [](GameManager& GM) { GM.BDU->ResetAllCost(); }},
    {"WormPoopQty", "icon/poop", "", &P::WormPoopQtyLevel, 1, 10, oneEach, Feeds<&Bonuses::PoopBonusCalc>},
    {"ClassBaseAttribute", "icon/strength", "", &P::ClassBaseAttributeLevel, 1, 10,
     oneEach, [](GameManager& GM) { GM.BOF->AddClassAttributeInstant(); GM.PS->PlayerAttributes(true); }},
    Equipment(2, &P::EquipmentBonusMinLevel2),
    {"EnhancingMatsQty", "icon/material", "", &P::EnhancingMatsQtyLevel, 4, 1,
     oneEach, Feeds<&Bonuses::EnhancingMaterialQuantityCalc>}}},

  {"ReincarnationShop.Row3Title", 300, 5, {
    {"BuffDuration", "icon/whack", "icon/clock", &P::BuffDurationLevel, 5, 2,
     Adding(Steps::BuffDuration), Feeds<&Bonuses::WhackDurationCalc>},
    {"MinDropRating", "icon/drop", "", &P::MinDropRatingLevel, 10, 1, Adding(Steps::MinDropRating, "")},
    {"MoreLarvaChance", "icon/larva", "", &P::MoreLarvaChanceLevel, 9, 3,
     {PerLevel(Steps::MoreLarvaChance.each, 1, "%")}, Feeds<&Bonuses::LarvaChanceCalc>},
    Talents(&P::BaseStatsNodeLevel2, 10),
    Equipment(3, &P::EquipmentBonusMinLevel3),
    {"MaterialConversion", "icon/material", "icon/minus", &P::MaterialConversionLevel, 5, 2,
     oneEach, Feeds<>, TellOfConversion}}},

  {"ReincarnationShop.Row4Title", 750, 6, {
    {"Residue", "icon/residue", "", &P::ResidueLevel, 3, Rising(5, 10),
     {[](double level) -> QString { return 'x' + Form::Numb(level + 1, Form::brief); }},
     Feeds<&Bonuses::ResidueBonusCalc>},
    {"ReduceCowPrice", "icon/cow", "icon/minus", &P::ReduceCowPriceLevel, 15, 2, Compounding(Steps::ReduceCowPrice, 1)},
    PointsAbove("ReinPtsUpAtkHP", "icon/attack-health", &P::ReinPtsUpAtkHPLevel, 5, pointsToStrength),
    {"ClassExp", "icon/experience", "", &P::ClassExpLevel, 10, 1, Compounding(Steps::ClassExp, 1)},
    Equipment(4, &P::EquipmentBonusMinLevel4),
    {"ItemRating", "icon/item-rating", "", &P::ItemRatingLevel, 5, 3, Adding(Steps::ItemRating)}}},

  {"ReincarnationShop.Row5Title", 1250, 8, {
    {"MilkBonus", "icon/milk", "", &P::REMilkBonusLevel, 15, Gentle,
     Compounding(Steps::REMilkBonus, 1), Feeds<&Bonuses::MilkBonusCalc>},
    {"BrewBonus", "icon/brewing", "", &P::REBrewExpBonusLevel, 10, Gentle,
     Compounding(Steps::REBrewExpBonus, 1), Feeds<&Bonuses::BrewExpCalc>},
    PointsAbove("ReinPtsUpPotatoExp", "icon/potato", &P::ReinPtsUpPotatoExpLevel, 20, pointsToPotatoes,
                Feeds<&Bonuses::DediradiBonusesCalc, &Bonuses::PlayerExpBonusesCalc>),
    {"ReduceLevelFormula", "icon/class-level", "icon/minus", &P::ReduceLevelFormulaLevel, 10, Gentle,
     {}, [](GameManager& GM) { GM.PD.ExpToLevelBD = GM.PS->ClassExpRequired(GM.PD.CurrentLevel); }},
    Equipment(5, &P::EquipmentBonusMinLevel5),
    {"WormDropInMedium", "icon/worm", "icon/medium", &P::WormDropInMediumLevel, 1, 10,
     oneEach, Feeds<&Bonuses::WormQtyCalc>}}},

  {"ReincarnationShop.Row6Title", 2000, 9, {
    {"CalciumBonus", "icon/calcium", "", &P::RECalciumBonusLevel, 15, Gentle,
     Compounding(Steps::RECalciumBonus, 2), Feeds<&Bonuses::CalciumBonusCalc>},
    {"DediradiAtkHPBonus", "icon/weaker-health", "", &P::REDediradiAtkHPLevel, 5, Rising(10, 10),
     {[](double level) -> QString {
       // Each level takes the same amount off an exponent that starts at 1, so the text shows a
       // power and not a percentage.
       return '^' + Form::Numb(1 - Steps::potatoExponent * level, Form::brief.Decimals(2));
     }}},
    PointsAbove("ReinPtsUpSkullConfExp", "icon/skull", &P::ReinPtsUpSkullConfExpLevel, 50, pointsToSkulls,
                Feeds<&Bonuses::DeathPerkBonusCalc, &Bonuses::ConfeptionExpBonusCalc>),
    {"ReincNodeBonus", "icon/reincarnation-exp", "", &P::ReincNodeBonusLevel, 10, Rising(2, 2),
     Adding(Steps::ReincNodeBonus)},
    Equipment(6, &P::EquipmentBonusMinLevel6),
    {"BaseStatsLevel", "icon/strength", "", &P::BaseStatsOnLevel, 2, 15,
     oneEach, Feeds<&Bonuses::AddClassAttributeInstant>}}},
};
// clang-format on

}  // namespace

// The boosts have to be added last: RaiseForFree and Transcend find their page as Pages.last().
ReincarnationShop::ReincarnationShop(GameManager& gm)
    : Shop(gm, {.greeting = [this] { return Summary(); }, .silent = true}) {
  AddNodes();
  AddBoosts();
}

Currency ReincarnationShop::Points(bool forBoosts) const {
  return {"icon/reincarnation-point", [this] { return PD.ReincarnationPointCurrentBD; },
          [this, forBoosts](LargeNumber price) {
            // Both amounts must move together. CalculateCurrentReincarnationPoint sets the current
            // points to the total less the invested ones, so lowering only the current ones would
            // hold just until its next call. Purchases on the boosts' page are also counted
            // separately in TotalREP3RPSpentBD.
            PD.ReincarnationPointCurrentBD -= price;
            PD.ReincarnationPointInvestedBD += price;
            if (forBoosts) PD.TotalREP3RPSpentBD += price;
          }};
}

void ReincarnationShop::AddNodes() {
  for (int index = 0; const Row& row : rows) {
    // Rows 0 and 3 begin a page, and the groups that follow belong to it until the next one.
    if (index % rowsOfPage == 0)
      Page({.title = index == 0 ? "ReincarnationShop.Page1Title" : "ReincarnationShop.Page2Title",
            .currency = Points(false)});
    ++index;
    const auto open = [this, &row] {
      // Either condition is enough. With 5 ascensions the third row is open even at level 0, while
      // with fewer it waits for level 300. The first row asks 0 of both, so it is open from the
      // start.
      return PD.ReincarnationLevel >= row.level || PD.AscensionCount >= row.ascensions;
    };
    Group({.title = row.title, .lock = {open, {"ReincarnationShop.RowLocks", Form::Full(row.level)}}});
    for (const Node& node : row.nodes) {
      // The functions keep references to the node, which is sound because the table is static and
      // lasts as long as the program. A local copy of the row would leave them dangling.
      ShopItem item = {.icon = node.icon,
                       .mark = node.mark,
                       .title = [&node] { return Own(node.name + QByteArray("Title")); },
                       .description = [&node] { return Fill(Own(node.name), {node.gain.step}); },
                       .level = PD.*node.level,
                       .cap = node.cap,
                       .price = node.price,
                       .bonus = node.gain.bonus,
                       .bought = [this, &node] { node.bought(GM); }};
      // Comes after the general texts are set, so that a node with its own description or bonus
      // replaces them, and before the item is moved into the shop.
      if (node.tellsOfGame) node.tellsOfGame(GM, item);
      Add(std::move(item));
    }
  }
}

void ReincarnationShop::AddBoosts() {
  Page({.title = "ReincarnationShop.Page3Title",
        .lock = {Ascended(1).open, "ReincarnationShop.Page3Locks"},
        .currency = Points(true)});
  // Adds what the boosts have in common: the lock by ascensions, the automatic state and the call
  // after a purchase. An item passed in with its own values for these three would lose them.
  const auto boost = [this](int ascensions, void (*feeds)(GameManager&), ShopItem item) {
    item.lock = Ascended(ascensions);
    item.automatic = [this] { return PD.ASCReincarnationTakeAway != 0; };
    item.bought = [this, feeds] {
      GM.ACM->ReincP3Level(1);
      feeds(GM);
    };
    Add(std::move(item));
  };

  // Shows a figure with the level of the upgrade for all worked in, at 1% a level: with level 5, a
  // step of 1 reads as 1.05. Without such levels the plain number is enough.
  const auto strengthened = [this](double percent) {
    const int all = PD.REP3UpgradeAllLevel;
    return all > 0 ? Form::Numb((1 + 0.01 * all) * percent, Form::fine) : QString::number(percent);
  };
  const auto bonus = [this](double level) -> QString {
    // Page3Share is asked for only above level 0; an unbought boost shows a plain zero.
    if (level <= 0) return "0%";
    return Form::Percent(100 * Page3Share(PD, level), Form::precise.Decimals(2));
  };
  // Row is a reference into the static table, so the price and the end test may hold on to it
  // after the loop.
  for (const Boost& row : boosts)
    boost(
        row.ascensions, row.feeds,
        {.icon = row.icon,
         .title = row.title,
         .description = [=] { return Text(row.description, strengthened(100 * page3Step), strengthened(1)); },
         .level = PD.*row.level,
         .price = [&row](double level) { return Round(row.base * Pow(BD(row.growth), ToInt(level))); },
         .bonus = bonus,
         .ended = [this, &row] { return Evolution::Ended(PD, row.raises); }});

  // This one strengthens the other boosts, so its purchase refreshes every stat instead of a
  // single bonus. It is on the same page, so automatic raising and Transcend reach it too.
  boost(3, [](GameManager& GM) { GM.UpdateEveryStatsBonuses(); },
        {.icon = "icon/star",
         .title = "ReincarnationShop.UpgradeAllTitle",
         .description = {"ReincarnationShop.UpgradeAll", 1},
         .level = PD.REP3UpgradeAllLevel,
         .price =
             [](double level) {
               // Level 0 costs 5, level 1 costs 10 * 1.2 = 12, and level 10 costs 55 * 1.2^10 =
               // 340.5, so 341. Up to level 40 the last factor is 1; from there each level
               // multiplies the price by a further 1.5.
               return Round((5 * level + 5) * Pow(BD(1.2), level) * Max(1, Pow(BD(1.5), level - 40)));
             },
         .bonus = [](double level) -> QString { return Form::Percent(BD(level)); }});
}

// Goes on while a round still raises something. In normal play one round runs at once and the next
// follows 0.05 seconds later, so the buying is spread over time; offline, up to 100 rounds run in
// a row before it waits.
void ReincarnationShop::TryToBuyReincarnationPage3() {
  if (PD.ASCReincarnationTakeAway == 0) return;
  int rounds = GM.DoingOfflineMath() ? 100 : 1;  // an absence has few frames
  while (RaiseForFree()) {
    if (--rounds > 0) continue;
    // Cancelling first leaves a single call pending, however often the points are recalculated in
    // the meantime. Otherwise each of those calls would start a chain of its own.
    CancelInvoke(&ReincarnationShop::TryToBuyReincarnationPage3);
    return Invoke(&ReincarnationShop::TryToBuyReincarnationPage3, 0.05);
  }
}

// One pass raises a tile at most once, so levels spread over the page instead of going to the
// first tile. The price is checked just before each raise, and a pass that raised nothing returns
// false, which ends the caller's loop.
bool ReincarnationShop::RaiseForFree() {
  bool raised = false;
  for (ShopTile* tile : Pages.last()->Tiles) {
    if (tile->Locked() || !tile->Affordable()) continue;
    tile->Raise();
    raised = true;
  }
  return raised;
}

const char* ReincarnationShop::RowKeptFrom(int ascensions) {
  // Looks for an exact match: 5 finds the third row, while 4 finds none and gives a null pointer,
  // which callers must expect.
  const Row* row = std::ranges::find(rows, ascensions, &Row::ascensions);
  return row != std::end(rows) ? row->title : nullptr;
}

// Relies on AscensionCount being up to date. At 5 ascensions the second and third rows are filled
// to their caps and the later ones emptied. The nodes' bought functions do not run, so bonuses
// that depend on these levels are not refreshed here.
void ReincarnationShop::Ascend() {
  for (const Row& row : std::span(rows).subspan(1))  // the first stays as it is
    for (const Node& node : row.nodes) PD.*node.level = PD.AscensionCount >= row.ascensions ? node.cap : 0;
}

void ReincarnationShop::Transcend() {
  // Clears the levels through the tiles, which covers each boost and the upgrade for all without
  // naming them. The nodes of the first two pages are left alone.
  for (const ShopTile* tile : Pages.last()->Tiles) tile->item.level.write(0);
  // These levels have no tile on the page, so the loop above misses them and they are cleared by
  // name.
  PD.REP3DungeonDmgLevel = PD.REP3ReincarnationExpLevel = PD.REP3PetRankExpLevel = 0;
  PD.REP3ExpeditionResourceLevel = PD.TotalREP3RPSpent = 0;
  PD.TotalREP3RPSpentBD = 0;
}

void ReincarnationShop::Opened() {
  Unselect();
  GM.RCM->CalcNextReinc();
  // Besides refreshing the figures for the summary, this ends in TryToBuyReincarnationPage3, so
  // opening the shop can raise boosts as well.
  GM.RCM->CalculateCurrentReincarnationPoint();
}

bool ReincarnationShop::Untried() const {
  // Boosts count as invested points too, so a purchase on any page makes this false.
  return PD.ReincarnationPointInvestedBD == 0 && std::ranges::any_of(Tiles, [](const ShopTile* node) {
           return node->ForSale() && node->Affordable();
         });
}

QString ReincarnationShop::Summary() const {
  if (PD.AscensionCount < 1) return Text("ReincarnationShop.MoreInformation");
  // The third figure is the base plus the present bonus and may fall; the fourth keeps the best
  // bonus and does not fall until the points are cleared.
  return Text("ReincarnationShop.ReincPtsInfo", Form::Numb(PD.ReincarnationPointCurrentBD),
              Form::Numb(PD.ReincarnationPointBaseTotalBD), Form::Numb(PD.ReincarnationPointHighestBD),
              Form::Numb(PD.ReincarnationPointTotalBD));
}
