/*
 * Builds a bonus by multiplying factors into one running value. Each call reads levels from PD or
 * a bonus from a manager, changes the value at once and returns the same object, so calls chain
 * and the result converts to a number at the end. The order of plain factors is free, but the
 * ToThe calls raise everything gathered so far and the Show calls measure at the place where they
 * stand. Product<double> suits small products; the default carries LargeNumber.
 */
#pragma once

#include <type_traits>

#include "ArtifactHandler.h"
#include "AscensionMilestones.h"
#include "AssemblerMain.h"
#include "BonusID.h"
#include "BonusesFunction.h"
#include "CardMain.h"
#include "EquipmentBonus.h"
#include "ExpeditionMain.h"
#include "GrasshopperMain.h"
#include "Inventory2Main.h"
#include "LevelBonuses.h"
#include "MilkBoosts.h"
#include "PetMain.h"
#include "PortalMain.h"
#include "PortalShop.h"
#include "PotionBuff.h"
#include "SoulMain.h"
#include "Steps.h"
#include "TalentHandler.h"
#include "TalentSteps.h"
#include "TownMain.h"
#include "Transcendence.h"

// A formula, written as the list of its factors: one call for each, in the order in which they apply. Every
// form of factor that the formulas share has its name here.
template <class Number = LargeNumber>
class Product {
 public:
  // type_identity_t keeps start out of type deduction, so Product(GM, someDouble) is still a
  // LargeNumber product; a double one has to be asked for by name.
  explicit Product(GameManager& gm, std::type_identity_t<Number> start = 1)
      : GM(gm), PD(gm.PD), value(start) {}
  // Goes on from a product of plain numbers.
  Product(GameManager& gm, const Product<double>& start) : Product(gm, Number(double(start))) {}
  // Implicit on purpose: it lets a chain be assigned or passed where a number is expected.
  operator Number() const { return value; }

  Product& Times(double factor) {
    value *= factor;
    return *this;
  }
  Product& Times(LargeNumber factor) {
    if constexpr (std::is_same_v<Number, double>) {
      // A product of doubles narrows the factor first, so a source that outgrows a double belongs
      // in a LargeNumber product.
      value *= ToDouble(factor);
    } else {
      value *= factor;
    }
    return *this;
  }
  // Levels add up within their factor: 4 levels of 0.25 give 2, where Power with 1.25 would give
  // about 2.44.
  Product& Levels(double step, double levels) { return Times(1 + step * levels); }
  Product& Levels(LevelStep<double> step) { return Times(1 + step(PD)); }
  Product& Power(LevelStep<double> step) { return Power(step.Factor(), step.level(PD)); }
  Product& Power(double base, double levels) {
    if constexpr (std::is_same_v<Number, double>) {
      return Times(Pow(base, levels));
    } else {
      // The base is made large before it is raised, as the power may not fit a double.
      return Times(Pow(BD(base), levels));
    }
  }

  // Bought with potatoes and with skulls; each gives a constant once its currency is gone.
  Product& Upgrade(double PlayerData::*level, double evolved = 1) {
    // Returns before any level is read. By default the evolved factor is 1, so the upgrade simply
    // drops out.
    if (Evolution::SweetPotatoes(PD)) return Times(evolved);
    // SkullsUpgradeBonusesBD strengthens the boost here, not the upgrade directly. With a step of
    // 0.1, level 10, a boost of 2 and no other bonus the factor is 3; at level 0 it is 1.
    const LargeNumber boost = 1 + UpgradeBoost(PD, level) * PD.SkullsUpgradeBonusesBD;
    return Times(1 + UpgradeStep(level) * PD.*level * boost * PD.DediradiUpgradeBonusesBD);
  }
  Product& Perk(double PlayerData::*level, double evolved) {
    if (Evolution::SkullPowder(PD)) return Times(evolved);
    return Times(1 + PerkStep(level) * PD.*level * PD.SkullsUpgradeBonusesBD);
  }

  Product& PerkPower(double level, double base, double evolved) {
    // Unlike Perk, the level is an exponent here, so each one multiplies by the base.
    return Evolution::SkullPowder(PD) ? Times(evolved) : Power(base, level);
  }

  // The skill of a class, while it runs.
  Product& ClassSkill(int job, int skillOn) { return Times(skillOn ? 1 + Talents::SkillBonus(PD, job) : 1); }

  // Of the talent tree.
  Product& Nodes(Talents::Stat stat) {
    return Levels(Talents::Step(stat), Talents::Strengthened(PD, stat, Talents::Levels(PD, stat)));
  }

  Product& Reincarnation(const LevelBonus& bonus) {
    return Times(1 + bonus.Share(PD, PD.ReincarnationLevel));
  }
  Product& ReincarnationPoints(int level, const PointsBonus& bonus) {
    // The level is only a switch: above 0 its height makes no difference.
    if (level == 0) return *this;
    const LargeNumber points = PD.ReincarnationPointTotalBD - bonus.threshold;
    // Points below the threshold would give a negative percentage, which Max turns into none. 100
    // points above it give 1.01^100 - 1, about 170 percent. Min stops the exponent at 2000.
    const LargeNumber percent = Max(0, Pow(BD(1.01), Min(2000, points)) - 1) * 100;
    Times(1 + Min(bonus.cap, percent) / 100);
    // A second factor without a cap. Since 1.01^log1.02(points) is about the square root of the
    // points, a hundredfold of them gives about tenfold. The inner Max keeps the logarithm
    // defined, the outer one keeps shift from making this a penalty.
    return Times(Max(1, Pow(BD(1.01), Log(Max(1, points), 1.02) - bonus.shift)));
  }
  // The third page of the reincarnation shop.
  Product& Page3(int level) { return Times(1 + Page3Share(PD, level)); }
  // The sweet-potato shop, strengthened by the skull-powder shop.
  Product& Evolution(int32_t PlayerData::*level) { return Power(1 + EvolutionStep(PD, level), PD.*level); }

  // What the ascensions from this milestone on give.
  Product& Ascension(int milestone) { return AscensionPower(milestone).AscensionLevels(milestone); }
  Product& AscensionPower(int milestone) { return Power(EachFrom(milestone).factor, CountFrom(milestone)); }
  Product& AscensionLevels(int milestone) { return Levels(EachFrom(milestone).share, CountFrom(milestone)); }

  Product& ResidueShop(double level) { return Power(1 + Steps::residueEndless, level); }
  Product& Milk(BoostID boost) { return Times(BoostFactor(PD, boost)); }
  Product& Worm(LargeNumber PlayerData::*level) {
    // Narrowed to a double because Levels takes plain numbers.
    return Levels(ConfectionStep(PD, level), ToDouble(PD.*level));
  }
  Product& WhackBuff(float bonus) { return Times(1 + bonus); }
  Product& Potion(double bonus) { return Times(1 + bonus); }
  Product& SoulItem(int32_t PlayerData::*level) {
    const auto [step, linear] = SoulStepOf(PD, level);
    // A linear item counts its full level, while a compounding one is held to what SoulLevel
    // allows.
    return linear ? Levels(step, PD.*level) : Power(1 + step, SoulLevel(PD.*level));
  }
  Product& Event(int bonusID) { return Times(EventPointFactor(GM, bonusID)); }

  // This, Pets and Combos receive a share, where 0 means nothing, and add the 1 themselves. The
  // calls from Card to Gem multiply by what they get, so nothing has to be expressed there as 1; a
  // 0 would wipe out the product.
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
    // Factors added later escape the exponent: 100 raised to 1.1 and then doubled is 317, but 200
    // raised to 1.1 is 340.
    value = Pow(value, power);
    return *this;
  }
  Product& ToTheSubClass(int number) { return ToThe(GM.POMA->TotalBoni[number]); }
  Product& ToTheBuilding(Building::Kind building) { return ToThe(1 + GM.TOMA->GetBuildingBonus(building)); }
  // A bonus of 0 leaves the exponent at 1 and the value as it was.
  Product& ToThePotion(double bonus, double step = Steps::potionExponent) { return ToThe(1 + step * bonus); }
  Product& ToTheSoulItem(int level) { return ToThe(1 + Steps::soulExponent * SoulLevel(level)); }

  // What such an exponent adds, or would add, at this place.
  Product& ShowPotion(LargeNumber& gain, double step = Steps::potionExponent) {
    // Uses the potion's full strength, not the player's current bonus, so a gain is shown even
    // while no potion works.
    return Show(gain, 1 + step * PotionBuff::strength);
  }
  Product& ShowSoulItem(LargeNumber& gain, int level) {
    // Counts at least one level, so that an item not yet owned shows what its first level would
    // give.
    return Show(gain, 1 + Steps::soulExponent * Max(1, SoulLevel(level)));
  }

 private:
  Product& Show(LargeNumber& gain, double power) {
    // The gain is a ratio: a value of 1e10 with a power of 1.1 gives 1e11 / 1e10 = 10. The running
    // value is not changed, and Max avoids dividing by 0.
    gain = Pow(value, power) / Max(1, value);
    return *this;
  }
  static const AscensionMilestone::Each& EachFrom(int milestone) {
    return RowWith(ascensionMilestones, milestone, &AscensionMilestone::count).each;
  }
  // The milestone itself counts: from milestone 9, 11 ascensions make 3 and 8 make 0.
  double CountFrom(int milestone) const { return Max(0, PD.AscensionCount - milestone + 1); }
  double SoulLevel(int level) const { return Min(level, GM.SOM->howManyLevel()); }

  GameManager& GM;
  const PlayerData& PD;
  Number value;
};
