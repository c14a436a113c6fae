#include "ReincarnationShop.h"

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

namespace {

using P = PlayerData;
using Bonuses = BonusesFunction;

constexpr int nodesOfRow = 6;
constexpr int mostInventorySlots = 20;

// A row of nodes opens with a reincarnation level. From an ascension on it is open, and full, for good.
struct Row {
  const char* title;
  const char* lock = "";
  int level = 0, ascensions = 0;
};
const Row rows[] = {
    {"ReincarnationShop.Row1Title"},
    {"ReincarnationShop.Row2Title", "ReincarnationShop.Row2Locks", 100, 3},
    {"ReincarnationShop.Row3Title", "ReincarnationShop.Row3Locks", 300, 5},
    {"ReincarnationShop.Row4Title", "ReincarnationShop.Row4Locks", 750, 6},
    {"ReincarnationShop.Row5Title", "ReincarnationShop.Row5Locks", 1250, 8},
    {"ReincarnationShop.Row6Title", "ReincarnationShop.Row6Locks", 2000, 9},
};

struct Boost {
  const char* icon;
  const char* title;
  const char* description;
  int32_t PlayerData::*level;
  int ascensions;
  double base, growth;
  void (*feeds)(GameManager&);
};

// clang-format off
const Boost boosts[] = {
    {"icon/attack", "TranslationOneTime.MAttackBonusTitle", "TranslationOneTime.IMAttackBonusDesc",
     &P::REP3AttackLevel, 1, 1, 1.05, [](GameManager& GM) { GM.PS->PlayerAttack(true); }},
    {"icon/health", "TranslationOneTime.MHPBonusTitle", "TranslationOneTime.IMHPBonusDesc",
     &P::REP3HPLevel, 1, 1, 1.05, [](GameManager& GM) { GM.PS->PlayerHealth(true); }},
    {"icon/potato", "TranslationOneTime.MPotatoBonusTitle", "TranslationOneTime.IMPotatoBonusDesc",
     &P::REP3PotatoLevel, 2, 2, 1.05, Feeds<&Bonuses::DediradiBonusesCalc>},
    {"icon/experience", "TranslationOneTime.MClassExpBonusTitle", "TranslationOneTime.IMClassExpBonusDesc",
     &P::REP3ClassExpLevel, 2, 2, 1.05, Feeds<&Bonuses::PlayerExpBonusesCalc>},
    {"icon/skull", "TranslationOneTime.MPerkBonusTitle", "TranslationOneTime.IMPerkBonusDesc",
     &P::REP3SkullLevel, 3, 3, 1.1, Feeds<&Bonuses::DeathPerkBonusCalc>},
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

// (growth^level - 1) in percent, as a gain or as a saving.
Phrase Compounding(double growth, int decimals) {
  return [=](double level) -> QString {
    return Form::Percent(std::fabs(Pow(growth, level) - 1) * 100, Form::brief.Decimals(decimals));
  };
}

Cell<LargeNumber> Rising(double first, double step) {
  return [=](double level) -> LargeNumber { return first + step * level; };
}

// 1, 1, 2, 2, 3 …
LargeNumber Gentle(double level) {
  return std::ceil(0.499 * (level + 1));
}

}  // namespace

ReincarnationShop::ReincarnationShop(GameManager& gm)
    : Shop(gm, {.greeting = [this] { return Summary(); }, .silent = true}) {
  AddNodes();
  AddBoosts();
}

Currency ReincarnationShop::Points(bool forBoosts) const {
  return {"icon/reincarnation-point", [this] { return PD.ReincarnationPointCurrentBD; },
          [this, forBoosts](LargeNumber price) {
            PD.ReincarnationPointCurrentBD -= price;
            PD.ReincarnationPointInvestedBD += price;
            if (forBoosts) PD.TotalREP3RPSpentBD += price;
          }};
}

void ReincarnationShop::AddNodes() {
  // The texts of a node are "ReincarnationShop.<name>Title" and, unless it describes itself, "…<name>".
  const auto described = [this](const char* name, ShopItem item) {
    item.title = [=] { return Own(name + QByteArray("Title")); };
    Add(std::move(item));
  };
  const auto node = [&](const char* name, ShopItem item, double step = 0) {
    item.description = [=] { return Fill(Own(name), {step}); };
    described(name, std::move(item));
  };
  const auto row = [this](int number) {
    const Row& one = rows[number - 1];
    if (number % 3 == 1)
      Page({.title = number == 1 ? "ReincarnationShop.Page1Title" : "ReincarnationShop.Page2Title",
            .currency = Points(false)});
    Group({.title = one.title,
           .lock = {[this, one] {
                      return PD.ReincarnationLevel >= one.level || PD.AscensionCount >= one.ascensions;
                    },
                    {one.lock, QString::number(one.level)}}});
  };
  const auto feeding = [this](auto... calcs) { return [=, this] { ((GM.BOF->*calcs)(), ...); }; };
  const auto switchingOn = [](int32_t& flag) { return [&flag] { flag = 1; }; };

  const auto equipment = [&](int number, int32_t& level) {
    described("EquipmentBonusMin",
              {.icon = "icon/bonus-chance",
               .description =
                   [this] {
                     return Text("ReincarnationShop.EquipmentBonusMin",
                                 Fill("{0}/{1}", {PD.ReincMaxInvSlot, mostInventorySlots}));
                   },
               .level = level,
               .cap = 1,
               .price = 5 * number,
               .bonus =
                   [this, number](double at) {
                     return Form::Numb(PD.ExpeShopMinRarityLevel >= number ? 2 * at : at, Form::brief);
                   },
               .bought =
                   [this] {
                     if (PD.ReincMaxInvSlot < mostInventorySlots) PD.ReincMaxInvSlot += 2;
                     GM.BOF->InventorySlotCount();
                   }});
  };
  const auto talents = [&](int32_t& level, int price) {
    node("BaseStatsNode", {.icon = "icon/talents",
                           .level = level,
                           .cap = 1,
                           .price = price,
                           .bonus = PerLevel(100, 0, "%"),
                           .bought = feeding(&Bonuses::NodeBaseStatsCalc)});
  };
  // These three grow with the points above a threshold. They show what they give, or would give.
  const auto pointsAbove = [&](const char* name, PointsBonus bonus, ShopItem item) {
    item.mark = "icon/reincarnation-point";
    item.cap = 1;
    item.description = [=]() -> QString {
      return Fill(Own(name), {bonus.threshold}) + Text("ReincarnationShop.DRabove", Form::Full(bonus.cap));
    };
    item.bonus = [=, this]() -> QString {
      const LargeNumber factor = Product(GM).ReincarnationPoints(1, bonus);
      return Form::Percent(factor * 100 - 100, {.limit = 9, .smalldec = 1});
    };
    described(name, std::move(item));
  };

  // clang-format off
  row(1);
  node("AutoUpgrade", {.icon = "icon/upgrades", .mark = "icon/auto", .level = PD.AutoUpgradeLevel, .cap = 1,
                       .price = 5, .bought = switchingOn(PD.BAUAttackAuto)});
  node("AutoDeathPerk", {.icon = "icon/death-perks", .mark = "icon/auto", .level = PD.AutoDeathPerkLevel,
                         .cap = 1, .price = 5, .bought = switchingOn(PD.BADUAttackAuto)});
  node("AutoArea", {.icon = "icon/map", .mark = "icon/auto", .level = PD.AutoAreaLevel, .cap = 1, .price = 5,
                    .bought = switchingOn(PD.AreaAuto)});
  node("AutoWhack", {.icon = "icon/whack", .mark = "icon/auto", .level = PD.AutoWhackLevel, .cap = 1, .price = 5});
  equipment(1, PD.EquipmentBonusMinLevel1);
  talents(PD.BaseStatsNodeLevel1, 5);

  row(2);
  node("UpgradePriceReduction",
       {.icon = "icon/wrench", .mark = "icon/minus", .level = PD.UpgradePriceReductionLevel, .cap = 3,
        .price = Rising(1, 1), .bonus = Compounding(Steps::UpgradePriceReduction.Factor(), 3),
        .bought = [this] { GM.BUM->ResetAllCost(); }}, Steps::UpgradePriceReduction.Percent());
  node("DeathPerkPriceReduction",
       {.icon = "icon/skull", .mark = "icon/minus", .level = PD.DeathPerkPriceReductionLevel, .cap = 3,
        .price = Rising(1, 1), .bonus = Compounding(Steps::DeathPerkPriceReduction.Factor(), 3),
        .bought = [this] { GM.BDU->ResetAllCost(); }}, Steps::DeathPerkPriceReduction.Percent());
  node("WormPoopQty", {.icon = "icon/poop", .level = PD.WormPoopQtyLevel, .cap = 1, .price = 10,
                       .bonus = PerLevel(1), .bought = feeding(&Bonuses::PoopBonusCalc)});
  node("ClassBaseAttribute",
       {.icon = "icon/strength", .level = PD.ClassBaseAttributeLevel, .cap = 1, .price = 10, .bonus = PerLevel(1),
        .bought = [this] { GM.BOF->AddClassAttributeInstant(); GM.PS->PlayerAttributes(true); }});
  equipment(2, PD.EquipmentBonusMinLevel2);
  node("EnhancingMatsQty", {.icon = "icon/material", .level = PD.EnhancingMatsQtyLevel, .cap = 4, .price = 1,
                            .bonus = PerLevel(1), .bought = feeding(&Bonuses::EnhancingMaterialQuantityCalc)});

  row(3);
  node("BuffDuration",
       {.icon = "icon/whack", .mark = "icon/clock", .level = PD.BuffDurationLevel, .cap = 5, .price = 2,
        .bonus = PerLevel(Steps::BuffDuration.Percent(), 0, "%"),
        .bought = feeding(&Bonuses::WhackDurationCalc)}, Steps::BuffDuration.Percent());
  node("MinDropRating",
       {.icon = "icon/drop", .level = PD.MinDropRatingLevel, .cap = 10, .price = 1,
        .bonus = PerLevel(Steps::MinDropRating.Percent())}, Steps::MinDropRating.Percent());
  node("MoreLarvaChance",
       {.icon = "icon/larva", .level = PD.MoreLarvaChanceLevel, .cap = 9, .price = 3,
        .bonus = PerLevel(Steps::MoreLarvaChance.each, 1, "%"),
        .bought = feeding(&Bonuses::LarvaChanceCalc)});
  talents(PD.BaseStatsNodeLevel2, 10);
  equipment(3, PD.EquipmentBonusMinLevel3);
  described("MaterialConversion",
       {.icon = "icon/material", .mark = "icon/minus",
        .description = [this] { return MaterialConversionText(GM); },
        .level = PD.MaterialConversionLevel, .cap = 5, .price = 2, .bonus = PerLevel(1)});

  row(4);
  node("Residue", {.icon = "icon/residue", .level = PD.ResidueLevel, .cap = 3, .price = Rising(5, 10),
                   .bonus = [](double level) -> QString { return 'x' + Form::Numb(level + 1, Form::brief); },
                   .bought = feeding(&Bonuses::ResidueBonusCalc)});
  node("ReduceCowPrice",
       {.icon = "icon/cow", .mark = "icon/minus", .level = PD.ReduceCowPriceLevel, .cap = 15, .price = 2,
        .bonus = Compounding(Steps::ReduceCowPrice.Factor(), 1)}, Steps::ReduceCowPrice.Percent());
  pointsAbove("ReinPtsUpAtkHP", pointsToStrength,
              {.icon = "icon/attack-health", .level = PD.ReinPtsUpAtkHPLevel, .price = 5});
  node("ClassExp",
       {.icon = "icon/experience", .level = PD.ClassExpLevel, .cap = 10, .price = 1,
        .bonus = Compounding(Steps::ClassExp.Factor(), 1)}, Steps::ClassExp.Percent());
  equipment(4, PD.EquipmentBonusMinLevel4);
  node("ItemRating",
       {.icon = "icon/item-rating", .level = PD.ItemRatingLevel, .cap = 5, .price = 3,
        .bonus = PerLevel(Steps::ItemRating.Percent(), 0, "%")}, Steps::ItemRating.Percent());

  row(5);
  node("MilkBonus",
       {.icon = "icon/milk", .level = PD.REMilkBonusLevel, .cap = 15, .price = Gentle,
        .bonus = Compounding(Steps::REMilkBonus.Factor(), 1), .bought = feeding(&Bonuses::MilkBonusCalc)},
        Steps::REMilkBonus.Percent());
  node("BrewBonus",
       {.icon = "icon/brewing", .level = PD.REBrewExpBonusLevel, .cap = 10, .price = Gentle,
        .bonus = Compounding(Steps::REBrewExpBonus.Factor(), 1), .bought = feeding(&Bonuses::BrewExpCalc)},
        Steps::REBrewExpBonus.Percent());
  pointsAbove("ReinPtsUpPotatoExp", pointsToPotatoes,
              {.icon = "icon/potato", .level = PD.ReinPtsUpPotatoExpLevel, .price = 20,
               .bought = feeding(&Bonuses::DediradiBonusesCalc, &Bonuses::PlayerExpBonusesCalc)});
  node("ReduceLevelFormula",
       {.icon = "icon/class-level", .mark = "icon/minus", .level = PD.ReduceLevelFormulaLevel, .cap = 10,
        .price = Gentle, .bought = [this] { PD.ExpToLevelBD = GM.PS->ClassExpRequired(PD.CurrentLevel); }});
  equipment(5, PD.EquipmentBonusMinLevel5);
  node("WormDropInMedium", {.icon = "icon/worm", .mark = "icon/medium", .level = PD.WormDropInMediumLevel,
                            .cap = 1, .price = 10, .bonus = PerLevel(1), .bought = feeding(&Bonuses::WormQtyCalc)});

  row(6);
  node("CalciumBonus",
       {.icon = "icon/calcium", .level = PD.RECalciumBonusLevel, .cap = 15, .price = Gentle,
        .bonus = Compounding(Steps::RECalciumBonus.Factor(), 2),
        .bought = feeding(&Bonuses::CalciumBonusCalc)}, Steps::RECalciumBonus.Percent());
  node("DediradiAtkHPBonus",
       {.icon = "icon/weaker-health", .level = PD.REDediradiAtkHPLevel, .cap = 5, .price = Rising(10, 10),
        .bonus = [](double level) -> QString { return '^' + Form::Numb(1 - 0.01 * level, Form::brief.Decimals(2)); }});
  pointsAbove("ReinPtsUpSkullConfExp", pointsToSkulls,
              {.icon = "icon/skull", .level = PD.ReinPtsUpSkullConfExpLevel, .price = 50,
               .bought = feeding(&Bonuses::DeathPerkBonusCalc, &Bonuses::ConfeptionExpBonusCalc)});
  node("ReincNodeBonus",
       {.icon = "icon/reincarnation-exp", .level = PD.ReincNodeBonusLevel, .cap = 10, .price = Rising(2, 2),
        .bonus = PerLevel(Steps::ReincNodeBonus.Percent(), 0, "%")}, Steps::ReincNodeBonus.Percent());
  equipment(6, PD.EquipmentBonusMinLevel6);
  node("BaseStatsLevel", {.icon = "icon/strength", .level = PD.BaseStatsOnLevel, .cap = 2, .price = 15,
                          .bonus = PerLevel(1), .bought = feeding(&Bonuses::AddClassAttributeInstant)});
  // clang-format on
}

void ReincarnationShop::AddBoosts() {
  Page({.title = "ReincarnationShop.Page3Title",
        .lock = {Ascended(1).open, "ReincarnationShop.Page3Locks"},
        .currency = Points(true)});
  const auto boost = [this](int ascensions, void (*feeds)(GameManager&), ShopItem item) {
    item.lock = Ascended(ascensions);
    item.automatic = [this] { return PD.ASCReincarnationTakeAway != 0; };
    item.bought = [this, feeds] {
      GM.ACM->ReincP3Level(1);
      feeds(GM);
    };
    Add(std::move(item));
  };

  const auto strengthened = [this](double percent) {
    const int all = PD.REP3UpgradeAllLevel;
    return all > 0 ? Form::Numb((1 + 0.01 * all) * percent, Form::fine) : QString::number(percent);
  };
  const auto bonus = [this](double level) -> QString {
    if (level <= 0) return "0%";
    return Form::Percent(100 * Page3Share(PD, level), Form::precise.Decimals(2));
  };
  for (const Boost& row : boosts)
    boost(
        row.ascensions, row.feeds,
        {.icon = row.icon,
         .title = row.title,
         .description = [=] { return Text(row.description, strengthened(100 * page3Step), strengthened(1)); },
         .level = PD.*row.level,
         .price = [&row](double level) { return Round(row.base * Pow(BD(row.growth), ToInt(level))); },
         .bonus = bonus});

  boost(3, [](GameManager& GM) { GM.UpdateEveryStatsBonuses(); },
        {.icon = "icon/star",
         .title = "ReincarnationShop.UpgradeAllTitle",
         .description = {"ReincarnationShop.UpgradeAll", 1},
         .level = PD.REP3UpgradeAllLevel,
         .price =
             [](double level) {
               return Round((5 * level + 5) * Pow(BD(1.2), level) * Max(1, Pow(BD(1.5), level - 40)));
             },
         .bonus = [](double level) -> QString { return Form::Percent(BD(level)); }});
}

void ReincarnationShop::TryToBuyReincarnationPage3() {
  if (PD.ASCReincarnationTakeAway == 0) return;
  bool gained = false;
  for (ShopTile* tile : Pages.last()->Tiles) {
    if (tile->Locked() || !tile->Affordable()) continue;
    tile->Raise();
    gained = true;
  }
  if (!gained || GM.DoingOfflineMath()) return;
  CancelInvoke(&ReincarnationShop::TryToBuyReincarnationPage3);
  Invoke(&ReincarnationShop::TryToBuyReincarnationPage3, 0.05);
}

void ReincarnationShop::Ascend() {
  for (size_t node = nodesOfRow; node < nodesOfRow * std::size(rows); ++node) {
    const ShopItem& item = Tiles[node]->item;
    item.level.write(PD.AscensionCount >= rows[node / nodesOfRow].ascensions ? item.cap(0) : 0);
  }
}

void ReincarnationShop::Transcend() {
  for (const ShopTile* tile : Pages.last()->Tiles) tile->item.level.write(0);
  PD.REP3DungeonDmgLevel = PD.REP3ReincarnationExpLevel = PD.REP3PetRankExpLevel = 0;
  PD.REP3ExpeditionResourceLevel = PD.TotalREP3RPSpent = 0;
  PD.TotalREP3RPSpentBD = 0;
}

void ReincarnationShop::Opened() {
  Unselect();
  GM.RCM->CalcNextReinc();
  GM.RCM->CalculateCurrentReincarnationPoint();
}

bool ReincarnationShop::Untried() const {
  return PD.AscensionCount == 0 && PD.ReincarnationPointInvestedBD == 0 &&
         std::ranges::any_of(Tiles,
                             [](const ShopTile* node) { return node->ForSale() && node->Affordable(); });
}

QString ReincarnationShop::Summary() const {
  if (PD.AscensionCount < 1) return Text("ReincarnationShop.MoreInformation");
  return Text("ReincarnationShop.ReincPtsInfo", Form::Numb(PD.ReincarnationPointCurrentBD),
              Form::Numb(PD.ReincarnationPointBaseTotalBD), Form::Numb(PD.ReincarnationPointHighestBD),
              Form::Numb(PD.ReincarnationPointTotalBD));
}
