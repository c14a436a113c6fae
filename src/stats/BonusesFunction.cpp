/*
 * Turns levels and unlocks held in PD into small gains by short sums and products. The const
 * methods hand their value to the caller and store nothing; the others write it back to PD, where
 * it stays as it was until the method runs again, so whatever changes a level must also call the
 * method that reads it.
 */
#include "BonusesFunction.h"

#include "Product.h"

// Small values; the long formulas stand beside this file, by feature.

double BonusesFunction::EventMulti(int asc, double baseExp) const {
  // The ascension that opens the bonus counts as 1: with asc 10, 10 ascensions give 1, while 9
  // give 0 and so the neutral factor.
  const int since = PD.AscensionCount - asc + 1;
  if (since < 1) return 1;
  // Rises towards 1, the faster the longer the bonus has been open.
  const auto share = [since](double pace, double points) {
    return 1 - std::exp(-(1 - std::exp(-since / pace)) * points);
  };
  const double points = PD.CurrentEventPoint * (1 + 0.1 * PD.IncreasedMP) / 450;
  // Without points both shares are 0 and the result is 1. With since 11 and points 1, the inner
  // term is 1 - e^-1 = 0.632, the share 0.469 and the exponent about 234; it cannot pass 500.
  return Pow(baseExp, 500 * share(11, points)) *
         (1 + (0.5 + 0.075 * PD.IncreasedMP) * share(14, PD.CurrentSpecialEventPoint / 150.0));
}

void BonusesFunction::DediradiUpgradeBonus() {
  PD.DediradiUpgradeBonusesBD = 1 + Steps::PathDediradiUpgradeBonus(PD);
}
void BonusesFunction::SkullsUpgradeBonus() {
  PD.SkullsUpgradeBonusesBD = 1 + Steps::PathSkullsUpgradeBonus(PD);
}

// The waves of enemies

void BonusesFunction::SpawnMoreDediradiCalc() {
  PD.SpawnMoreDediradiBonuses = FromAscensions(PD, &AscensionMilestone::Waves::more) + PD.Challenge4Done +
                                PD.CowShopPotatoSpawnQty +
                                ToInt(Pet::ComboBonus(PD, Pet::Combo::MorePotatoes));
}
void BonusesFunction::FewerDediradiCalc() {
  PD.FewerDediradiBonuses = FromAscensions(PD, &AscensionMilestone::Waves::fewer) +
                            ToInt(Pet::ComboBonus(PD, Pet::Combo::FewerPotatoes));
}
void BonusesFunction::DediradiSpawnSpeedCalc() {
  PD.DediradiSpawnSpeedBonuses = FromAscensions(PD, &AscensionMilestone::Waves::speed) +
                                 ToInt(Pet::ComboBonus(PD, Pet::Combo::SpawnSpeed));
}

// Items

void BonusesFunction::EnhancingMaterialQuantityCalc() {
  PD.EnhancingMaterialQtyD = (PD.EnhancingMatsQtyLevel + 1) * (PD.CowShopEnhancingMatQty + 1);
}

void BonusesFunction::InventorySlotCount() {
  PD.MaxInventory = 10 + 5 * PD.Challenge1PermaDone + PD.WAPInventorySlot + PD.ReincMaxInvSlot +
                    PD.SoulInventorySlot + PD.CowShopInventorySlot;
  // Handed on in the same call, so that the inventory and PD.MaxInventory do not drift apart.
  GM.E2M->UpdateInventorySize(PD.MaxInventory);
}

float BonusesFunction::MinRating() const {
  return 0.5f + Steps::MinDropRating(PD) + 0.01f * PD.ExpeShopMinRatingLevel + Steps::UniqueMinimumRating(PD);
}

int BonusesFunction::MinRarity() const {
  const int levels[] = {PD.EquipmentBonusMinLevel1, PD.EquipmentBonusMinLevel2, PD.EquipmentBonusMinLevel3,
                        PD.EquipmentBonusMinLevel4, PD.EquipmentBonusMinLevel5, PD.EquipmentBonusMinLevel6};
  int rarity = 0;
  // Each shop level doubles one more of the six, from the first on: at shop level 2, six levels of
  // 3 give 6 + 6 + 4 * 3 = 24.
  for (int i = 0; i < 6; ++i) rarity += levels[i] * (PD.ExpeShopMinRarityLevel > i ? 2 : 1);
  rarity += PD.Challenge1Done + PD.Challenge9Done + ToInt(Pet::ComboBonus(PD, Pet::Combo::MinRarity)) +
            PD.ASCHeadScratcher + PD.ASCHeadScratcher2 + PD.ASCHeadScratcher3 +
            Bought(PD, Unique::MinimumRarity) + PD.WAPMinRarity + PD.ExpeShopMinRarity2Level +
            ToInt(GM.POSH->boniList[PortalShop::ItemMinRarity]);
  return std::clamp(rarity, 0, 100);  // far more than can be bought
}

int BonusesFunction::EnhancingBonus() const {
  return 10 * PD.ASCFreeEnhancingLevel + Steps::UniqueFreeEnhancing(PD);
}

double BonusesFunction::MaterialConvertRatio() const {
  const int levels = PD.MaterialConversionLevel + PD.CowShopMaterialConversion + PD.WAPMaterialConversion +
                     5 * PD.SoulAutoMaterialConversion;
  // A higher level lowers the ratio: one ascension, three plain levels and one soul level give 20
  // - (0.5 + 3 + 5) = 11.5 before the unique item.
  return 20 - ((PD.AscensionCount >= 1 ? 0.5 : 0) + levels + Steps::UniqueMaterialConversion(PD));
}

void BonusesFunction::DropLimitsCalc() {
  const double base = 1 + 0.1 * PD.Class1Talent1, combos = Pet::ComboBonus(PD, Pet::Combo::DropLimits);
  PD.AreaDropLimit = base + PD.Class6Talent1 + combos / 10;
  // The class 6 talent and the combos count half as much here as for the drops, but the base
  // counts in full.
  PD.AreaBonusesLimit = base + 0.5 * PD.Class6Talent1 + combos / 20;
}

// The classes

void BonusesFunction::AddClassAttributeInstant() {
  // Has to be set before the lambda below runs, which reads it for all five attributes.
  PD.ClassAttributeBonuses =
      ToInt(Talents::Given(PD, Talents::ClassAttribute)) + PD.ClassBaseAttributeLevel + PD.BaseStatsOnLevel;
  const auto base = [this](double gain) {
    // Counted anew over all levels gained, so a higher gain also pays for past levels. Level 1
    // gives 5; level 11 with gain 2 and bonus 3 gives 5 * 10 + 5 = 55.
    return (gain + PD.ClassAttributeBonuses) * (PD.CurrentLevel - 1) + 5;
  };
  PD.BaseSTR = base(PD.ClassLevelSTR);
  PD.BaseCON = base(PD.ClassLevelCON);
  PD.BaseDEX = base(PD.ClassLevelDEX);
  PD.BaseAGI = base(PD.ClassLevelAGI);
  PD.BaseLCK = base(PD.ClassLevelLCK);
}

void BonusesFunction::NodeBaseStatsCalc() {
  PD.NodeBaseStatsBonuses =
      (PD.BaseStatsNodeLevel1 + 1) * (PD.BaseStatsNodeLevel2 + 1) * (PD.Challenge8Done + 1);
}
