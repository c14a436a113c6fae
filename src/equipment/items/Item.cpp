/*
 * Turns the raw power of an item's bonuses into the values that take effect. FinishInit sorts the
 * bonuses, adds up the ratings and fills in Bonuses through GetBonusesForLevel, which raises each
 * power by the level, scales it by AscensionCap and puts it on the curve of its kind in PowerMod.
 * AscensionCap reads the total rating, so the ratings have to be there before the values are
 * worked out.
 */
#include "Item.h"

#include <algorithm>

#include "AscensionMilestones.h"

namespace {

using E = EquipmentBonus;

// Grows by `growth` whenever the power grows by `step`.
LargeNumber Slow(LargeNumber power, double growth, double step, double factor) {
  return Pow(LargeNumber(growth), Log(power, step)) * factor;
}

// Stands still until the power has grown `from` times by `step`.
LargeNumber Late(LargeNumber power, double least, double growth, double step, double from) {
  // The exponent is held at 1 or more, so the least value is really least + growth - 1. With 0.01,
  // 1.00075, 10 and 200 that is 0.01075 up to a power of 10^201; at 10^202 the exponent is 2 and
  // the value about 0.0115.
  return least + Pow(LargeNumber(growth), Max(1, LargeNumber(Log(power, step)) - from)) - 1;
}

}  // namespace

LargeNumber PowerMod(int kind, LargeNumber power) {
  // Without this, zero would reach the logarithms below, and the kinds with a fixed part would
  // give something for nothing.
  if (power == 0) return 0;
  // The two pieces meet at a power of 100: the line gives 0.5 there and the logarithm about
  // 0.5007. From then on, five times the power adds 0.5.
  if (IsFlat(kind)) return power < 100 ? power * 0.005 : LargeNumber(0.5 * Log(power, 5.0) - 0.93);
  // clang-format off
  switch (kind) {
    case E::POTATO:
    case E::EXP:                 return power * 0.001;
    case E::DEATHPERK:
    case E::CONFECTION_EXP:      return power * 0.0005;
    case E::REINCARNATION_EXP:   return Slow(power, 1.1, 1.5, 0.02);
    case E::POOP_BONUS:          return power * 0.0001;
    case E::MILK_BONUS:          return Slow(power, 1.2, 1.5, 0.003);
    case E::WHACK_SCORE:         return power * 0.00005;
    case E::COW_BREWING_EXP:     return power * 0.000025;
    case E::CALCIUM_EXP:         return Slow(power, 1.19, 1.52, 0.002);
    case E::WORMDROP_BONUS:      return Slow(power, 1.16, 1.57, 0.00075);
    case E::FERMENTING_EXP:      return Slow(power, 1.15, 1.58, 0.001);
    case E::LARVA_EFF:           return Slow(power, 7, 10, 0.0000005);
    case E::RESIDUE_BONUS:       return Slow(power, 1.1, 1.75, 0.005);
    case E::LARVA_QTY:           return Slow(power, 1.14, 1.61, 0.0025);
    case E::PET_LEVEL_EXP:       return Slow(power, 1.08, 1.8, 0.001);
    case E::PET_DMG:             return Slow(power, 1.13, 1.65, 0.00005);
    case E::PET_RANK_EXP:        return Slow(power, 1.11, 1.71, 0.0001);
    case E::CARD_POWER:          return Slow(power, 1.04, 2.51, 0.0035);
    case E::CARD_EXP:            return Slow(power, 1.045, 2.45, 0.005);
    case E::PROTEIN:             return 0.05 + Slow(power, 1.035, 2.58, 0.00025);
    case E::MINING_POWER:        return 0.025 + Slow(power, 1.03, 2.65, 0.000025);
    case E::MINING_EXP:          return 0.05 + Slow(power, 1.034, 2.6, 0.00015);
    case E::OUTPOST_MINERAL_QTY: return 0.025 + Slow(power, 1.028, 2.69, 0.00005);
    case E::RENOWN_BONUS:        return Late(power, 0.01, 1.00075, 10, 200);
    case E::SWEETPOTATO:         return Late(power, 0.04, 1.002, 100, 200);
    case E::SKULLPOWDER:         return Late(power, 0.03, 1.0015, 100, 600);
    case E::SUBCLASSEXP:         return Late(power, 0.0025, 1.000175, 100, 1000);
    default:                     return 0;
  }
  // clang-format on
}

int PrimaryPower(const ItemData& item) {
  // For an empty list this is the end of the list, so IsItem has to be asked before it is read.
  // Among equals the first one wins, which after FinishInit is the lowest kind.
  const auto strongest = std::ranges::max_element(item.BonusList, std::less(), &ItemBonusData::PowerBD);
  return IsItem(item) && strongest->PowerBD > 0 ? strongest->BonusID : E::NONE;
}

LargeNumber AscensionCap(const ItemData& item, const PlayerData& PD) {
  // A total rating of 0 has to leave here, as it is the divisor below.
  if (!EquipmentStays(PD, PD.AscensionCount) || item.BrokenAsc || item.TotalItemRating == 0) return 1;
  // With a best rating of 1000, a ratio of 0.5 and an item of 3000, the share is 1500 / 3000 =
  // 0.5.
  return Min(1, PD.AscensionBestItemRatingBD * (1 + item.MultiplayerRatio) / item.TotalItemRating);
}

BonusValues GetBonusesForLevel(const ItemData& item, double level, const PlayerData& PD) {
  const LargeNumber cap = AscensionCap(item, PD);
  const int shopLevel = PD.ExpeShopEquipmentBonusOnRarityLevel;
  // Counts the tiers above 15: shop level 10 and rarity 18 give 1.1^3 = 1.331.
  const LargeNumber forRarity = shopLevel < 1 || item.ItemRarity < 16
                                    ? 1
                                    : Pow(LargeNumber(1 + 0.01 * shopLevel), item.ItemRarity - 15);
  BonusValues values{};
  for (const ItemBonusData& bonus : item.BonusList) {
    // The cap lowers the power and not the finished value, so on a logarithmic curve half the
    // power costs less than half the value.
    const LargeNumber value = PowerMod(bonus.BonusID, Enhanced(bonus.PowerBD, level, PD) * cap);
    // A kind has one place, which is written and not added to. That is why armor's second
    // attribute needs a kind of its own. Attributes get nothing from the rarity bonus.
    values[bonus.BonusID] = IsFlat(bonus.BonusID) ? value : value * forRarity;
  }
  return values;
}

void FinishInit(ItemData& item, const PlayerData& PD) {
  std::ranges::stable_sort(item.BonusList, {}, &ItemBonusData::BonusID);
  // Starts from zero, so that calling this again for a changed item doesn't count the old bonuses
  // twice.
  item.TotalItemRating = item.BaseItemRating = 0;
  for (const ItemBonusData& bonus : item.BonusList) {
    item.TotalItemRating += bonus.PowerBD;
    // Armor has two attributes; only one counts, so that it can be compared with the other pieces.
    if (bonus.BonusID != E::CON2) item.BaseItemRating += bonus.PowerBD;
  }
  item.Bonuses = GetBonusesForLevel(item, EnhancingLevel(item), PD);
}

// Leaves the ratings and Bonuses for FinishInit to fill in. As an attribute, a power of 5 is worth
// 0.025.
ItemData StarterItem(ItemType type, int kind) {
  return {.ItemType = type, .BonusList = {{.BonusID = kind, .PowerBD = 5}}, .ItemImage = 1};
}
