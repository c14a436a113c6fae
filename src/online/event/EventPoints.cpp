#include "BonusesFunction.h"
#include "EventDisplay.h"
#include "Evolution.h"
#include "Form.h"
#include "PlayerStats.h"
#include "Text.h"

namespace {

struct PointBonus {
  const char *icon, *description;
  int ascensions;
  double base;
  const char* sign;  // where the description has none
  const PointBonus* evolved = nullptr;
};

constexpr double farmersOwn = 0;  // in place of a base: attack and health have another curve

const PointBonus sweetPotato{"icon/sweet-potato", "TranslationOneTime.ISweetPotatoDesc",
                             Evolution::sweetPotatoesAt, 1.001, ""};
const PointBonus skullPowder{"icon/skull-powder", "TranslationOneTime.ISkullPowderDesc",
                             Evolution::skullPowderAt, 1.001, ""};

const PointBonus bonuses[] = {
    {"icon/attack-health", "TranslationOneTime.IAttackHPBonusDesc", 0, farmersOwn, "%"},
    {"icon/potato", "TranslationOneTime.IPotatoBonusDesc", 0, 1.01, "%", &sweetPotato},
    {"icon/experience", "TranslationOneTime.IClassExpBonusDesc", 0, 1.01, "%"},
    {"icon/skull", "TranslationOneTime.IPerkBonusDesc", 0, 1.01, "%", &skullPowder},
    {"icon/healthy-potato", "TranslationOneTime.IHealthyPotatoDesc", 0, 1.01, ""},
    {"icon/plant-rank", "TranslationOneTime.IPlantRankExpDesc", 0, 1.01, ""},
    {"icon/poop", "TranslationOneTime.IPoopBonusDesc", 5, 1.01, "%"},
    {"icon/milk", "TranslationOneTime.IMilkBonusDesc", 5, 1.01, "%"},
    {"icon/grasshopper", "TranslationOneTime.IGrasshopperDamageDesc", 5, 1.005, ""},
    {"icon/item-rating", "TranslationOneTime.IItemRatingBonusDesc", 5, 1.002, "%"},
    {"icon/fermenting", "TranslationOneTime.IFermentingBonusDesc", 10, 1.01, "%"},
    {"icon/pet-level", "TranslationOneTime.IPetLevelExpBonusDesc", 10, 1.01, "%"},
    {"icon/fries", "TranslationOneTime.IFriesEarningDesc", 10, 1.001, ""},
    {"icon/reincarnation-exp", "TranslationOneTime.IReincarnationExpBonusDesc", 10, 1.001, "%"},
    {"icon/calcium", "TranslationOneTime.ICalciumBonusDesc", 15, 1.01, ""},
    {"icon/pet-rank", "TranslationOneTime.IPetRankExpBonusDesc", 15, 1.01, "%"},
    {"icon/card-exp", "TranslationOneTime.ICardExpBonusDesc", 15, 1.005, "%"},
    {"icon/protein", "TranslationOneTime.IProteinEarningDesc", 15, 1.002, ""},
    {"icon/plant-harvest", "TranslationOneTime.IManualHarvestDesc", 20, 1.002, ""},
    {"icon/residue", "TranslationOneTime.IResidueBonusDesc", 20, 1.01, "%"},
    {"icon/card-power", "TranslationOneTime.ICardPowerBonusDesc", 20, 1.0005, "%"},
    {"icon/plant-production", "TranslationOneTime.IFinalProductionDesc", 20, 1.001, ""},
    {"icon/reincarnation-point", "TranslationOneTime.IReincPtsBonusDesc", 25, 1.005, "%"},
    {"icon/pet-damage", "TranslationOneTime.IPetDmgBonusDesc", 25, 1.002, "%"},
};

// The two kinds of points follow the bonuses on the shelf.
constexpr int normalPoints = std::size(bonuses), specialPoints = normalPoints + 1;

const PointBonus& InForce(const PointBonus& bonus, const PlayerData& PD) {
  return bonus.evolved && PD.AscensionCount >= bonus.evolved->ascensions ? *bonus.evolved : bonus;
}

QString ValueText(const PointBonus& bonus, const GameManager& GM) {
  const double factor =
      bonus.base == farmersOwn ? GM.PS->EventFactor() : GM.BOF->EventMulti(bonus.ascensions, bonus.base);
  return Form::Numb(factor * 100, Form::fine);
}

}  // namespace

QList<EventShelf::Tile> EventPoints::Stock() const {
  QList<Tile> tiles;
  for (const PointBonus& row : bonuses) {
    const PointBonus& bonus = InForce(row, GM.PD);
    const bool locked = GM.PD.AscensionCount < bonus.ascensions;
    tiles << Tile{bonus.icon,
                  locked ? Text("TranslationOneTime.Locked")
                         : Text(bonus.description, ValueText(bonus, GM) + bonus.sign),
                  locked ? QString("A%1").arg(bonus.ascensions) : ValueText(bonus, GM) + '%', locked};
  }
  const QString cap = event.Heard ? QString("/%1").arg(overview.eventPointCap) : QString();
  const QString name = Text("EventDisplay.EventPointTitle");
  return tiles << Tile{"icon/event-point", name, Form::Full(GM.PD.CurrentEventPoint) + cap}
               << Tile{"icon/special-point", name, Form::Full(GM.PD.CurrentSpecialEventPoint)};
}

EventShelf::Offer EventPoints::OnCounter() const {
  const QString title = Text("EventDisplay.EventPointTitle");
  if (selected == normalPoints) return {title, Text("EventDisplay.NormalEventPoint")};
  if (selected == specialPoints) return {title, Text("EventDisplay.SpecialEventPoint")};
  if (selected < 0 || GM.PD.AscensionCount < bonuses[selected].ascensions)
    return {title, Text("EventDisplay.EventPointInfo")};
  const PointBonus& bonus = InForce(bonuses[selected], GM.PD);
  return {title, Text(bonus.description, ValueText(bonus, GM) + bonus.sign)};
}
