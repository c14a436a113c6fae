#pragma once

#include <type_traits>

#include "ArtifactHandler.h"
#include "AssemblerMain.h"
#include "BonusID.h"
#include "BonusesFunction.h"
#include "CardMain.h"
#include "EquipmentBonus.h"
#include "Evolution.h"
#include "ExpeditionMain.h"
#include "GrasshopperMain.h"
#include "Inventory2Main.h"
#include "MilkBoosts.h"
#include "PetMain.h"
#include "PortalMain.h"
#include "PortalShop.h"
#include "SoulMain.h"
#include "TalentHandler.h"
#include "TalentTree.h"
#include "TownMain.h"
#include "Transcendence.h"
#include "UniqueUpgrades.h"

// A formula, written as the list of its factors: one call for each, in the order in which they apply. Every
// form of factor that the formulas share has its name here.
template <class Number = LargeNumber>
class Product {
 public:
  explicit Product(GameManager& gm, std::type_identity_t<Number> start = 1)
      : GM(gm), PD(gm.PD), value(start) {}
  // Goes on from a product of plain numbers.
  Product(GameManager& gm, const Product<double>& start) : Product(gm, Number(double(start))) {}
  operator Number() const { return value; }

  Product& Times(double factor) {
    value *= factor;
    return *this;
  }
  Product& Times(LargeNumber factor) {
    if constexpr (std::is_same_v<Number, double>) {
      value *= ToDouble(factor);
    } else {
      value *= factor;
    }
    return *this;
  }
  Product& Levels(double step, double levels) { return Times(1 + step * levels); }
  Product& Power(double base, double levels) {
    if constexpr (std::is_same_v<Number, double>) {
      return Times(Pow(base, levels));
    } else {
      return Times(Pow(BD(base), levels));
    }
  }

  // Bought with potatoes and with skulls; each gives a constant once its currency is gone.
  Product& Upgrade(double level, double step, double perk, double perkStep, double evolved = 1) {
    if (Evolution::SweetPotatoes(PD)) return Times(evolved);
    const LargeNumber boost = 1 + perkStep * perk * PD.SkullsUpgradeBonusesBD;
    return Times(1 + step * level * boost * PD.DediradiUpgradeBonusesBD);
  }
  Product& Upgrade(double level, double step, double evolved) { return Upgrade(level, step, 0, 0, evolved); }
  Product& Perk(double level, double step, double evolved) {
    if (Evolution::SkullPowder(PD)) return Times(evolved);
    return Times(1 + step * level * PD.SkullsUpgradeBonusesBD);
  }

  Product& PerkPower(double level, double base, double evolved) {
    return Evolution::SkullPowder(PD) ? Times(evolved) : Power(base, level);
  }

  // The skill of a class, while it runs.
  Product& ClassSkill(double step, int nodes, int skillOn) {
    return Times(Max(1, (1 + step * nodes) * skillOn));
  }

  // Of the talent tree.
  Product& Nodes(double step, Talents::Stat stat) {
    return Levels(step, Talents::Strengthened(PD, stat, Talents::Levels(PD, stat)));
  }

  Product& Reincarnation(double start, double step, double ascensionStep, double growth) {
    const double levels = Max(0, PD.ReincarnationLevel - start);
    return Levels(levels * (step + ascensionStep * PD.AscensionCount),
                  Pow(growth, Min(Max(PD.ReincarnationLevel - (start + 1), 0), 3000)));
  }
  Product& ReincarnationPoints(int level, double cap, double offset, double shift) {
    if (level == 0) return *this;
    const LargeNumber points = PD.ReincarnationPointTotalBD - offset;
    const LargeNumber percent = Max(0, Pow(BD(1.01), Min(2000, points)) - 1) * 100;
    Times(1 + Min(cap, percent) / 100);
    return Times(Max(1, Pow(BD(1.01), Log(Max(1, points), 1.02) - shift)));
  }
  // The third page of the reincarnation shop.
  Product& Page3(int level) {
    const int all = PD.REP3UpgradeAllLevel;
    return Times(1 + 0.02 * level * (1 + 0.01 * all) * Pow(BD(1.01 + 0.0001 * all), level));
  }
  // The sweet-potato shop, strengthened by the skull-powder shop.
  Product& Evolution(double step, int sweetPotato, int skullPowder) {
    return Power(1 + step * (1 + 0.02 * skullPowder), sweetPotato);
  }

  Product& Ascension(int after, double step) {
    return AscensionPower(after, 1.05).AscensionLevels(after, step);
  }
  Product& AscensionPower(int after, double base) { return Power(base, Max(0, PD.AscensionCount - after)); }
  Product& AscensionLevels(int after, double step) { return Levels(step, Max(0, PD.AscensionCount - after)); }

  Product& Milk(BoostID boost) { return Times(BoostFactor(PD, boost)); }
  Product& Worm(LargeNumber level, double step) { return Levels(step, ToDouble(level)); }
  Product& WhackBuff(float bonus) { return Times(1 + bonus); }
  Product& Potion(double bonus) { return Times(1 + bonus); }
  Product& SoulItem(int level, double base = 1.25) { return Power(base, SoulLevel(level)); }
  Product& Event(int asc, double baseExp) { return Times(GM.BOF->EventMulti(asc, baseExp)); }

  Product& Equipment(int kind) { return Times(1 + GM.E2M->GetEquipmentBonus(kind)); }
  Product& Pets(int bonusID) { return Times(1 + GM.PETM->GetPetBonus(bonusID)); }
  Product& Combos(Pet::Combo kind) { return Times(1 + Pet::ComboBonus(PD, kind)); }
  Product& Card(int bonusID) { return Times(GM.CAMA->GetCardBonus(CardMain::SlotOf(bonusID))); }
  Product& Expedition(Expedition::Number number) { return Times(GM.EXPM->GetExpeditionBonus(number)); }
  Product& Assembler(int bonusID) { return Times(GM.ASMA->GetAssemblerBonus(bonusID)); }
  Product& Contagion(Contagion::Kind contagion) { return Times(GM.GHLM->GetBonus(contagion)); }
  Product& Building(Building::Kind building) { return Times(GM.TOMA->GetBuildingBonus(building)); }
  Product& SubClassTalent(int bonusID) { return Times(GM.PTH->bonusList[bonusID]); }
  Product& SubClass(int number) { return Times(GM.POMA->FlatBoni[number]); }
  Product& PortalShopLine(int line) { return Times(GM.POSH->boniList[line]); }
  Product& Generator(Transcendence::Bonus bonus) { return Times(GM.TR->BonusList[bonus]); }
  Product& Gem(int bonusID) { return Times(GM.ARH->BonusList[bonusID]); }

  // The last steps of a formula: exponents on all that stands before them.
  Product& ToThe(LargeNumber power) {
    value = Pow(value, power);
    return *this;
  }
  Product& ToTheSubClass(int number) { return ToThe(GM.POMA->TotalBoni[number]); }
  Product& ToTheBuilding(Building::Kind building) { return ToThe(1 + GM.TOMA->GetBuildingBonus(building)); }
  Product& ToThePotion(double bonus, double strength) { return ToThe(1 + strength * bonus); }
  Product& ToTheSoulItem(int level) { return ToThe(1 + 0.01 * SoulLevel(level)); }

  // What such an exponent adds, or would add, at this place.
  Product& Show(LargeNumber& gain, double power) {
    gain = Pow(value, power) / Max(1, value);
    return *this;
  }
  Product& ShowSoulItem(LargeNumber& gain, int level) {
    return Show(gain, 1 + 0.01 * Max(1, SoulLevel(level)));
  }

 private:
  double SoulLevel(int level) const { return Min(level, GM.SOM->howManyLevel()); }

  GameManager& GM;
  const PlayerData& PD;
  Number value;
};
