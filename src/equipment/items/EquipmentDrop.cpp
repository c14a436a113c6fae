/*
 * Makes the items that the player finds and decides whether each goes into the bag, becomes
 * material or is lost. ItemDrop builds one with GenerateItem and hands it to AddOrFilterItem; for
 * time away QuantityDropped splits the number into at most ten batches, drops items until the bag
 * is full and estimates the rest. GenerateItem also updates the best ratings and the counts of
 * looks, which PassOver relies on for items that nobody keeps. Two random sources are in use:
 * rand, which Prepare seeds from the clock, and GM.Dice.
 */
#include "EquipmentDrop.h"

#include "Achievements.h"
#include "Areas.h"
#include "BonusesFunction.h"
#include "DropTable.h"
#include "Gear.h"
#include "Inventory2Main.h"
#include "ItemTexts.h"
#include "Steps.h"
#include "Treasures.h"

namespace {

using E = EquipmentBonus;

// What every item of a type has.
const std::vector<int32_t> typeBonuses[ItemTypes] = {{E::STR}, {E::DEX},           {E::CON},
                                                     {E::LCK}, {E::STR2, E::CON2}, {E::AGI}};

bool IsArea(int area) {
  return area >= 1 && area <= lastArea;
}

}  // namespace

void EquipmentDrop::Prepare() {
  rand.Seed(ToInt<int64_t>(GM.device.UtcNow() * 1000));
}

bool EquipmentDrop::ItemDrop() {
  if ((PD.GameOver >= 1 && !GM.DoingOfflineMath()) || !IsArea(PD.CurrentArea)) return false;
  AddOrFilterItem(GenerateItem());
  return true;
}

ItemData EquipmentDrop::GenerateItem() {
  const int area = PD.CurrentArea;
  const double least = GM.BOF->MinRating();
  const LargeNumber base = PD.ItemRatingBonusesBD * Pow(2, DifficultyStep());
  // least is a fraction: in area 5, with a base of 2 and a least of 0.6, powers lie between 150
  // and 250.
  const LargeNumber highest = AreaRating(area) * base, lowest = highest * least;
  const auto roll = [&] { return lowest + rand.Range(0.0, 1.0) * (highest - lowest); };

  ItemData item{.ItemType = GM.Dice.Range(0, ItemTypes),
                .RefineMulti = WorldOf(area),
                .FreeRefineLevel = double(GM.BOF->EnhancingBonus()),
                .ItemImage = AreaLook(area)};
  const bool samePower = PD.Challenge10Done > 0 || InLeague(PD);
  const LargeNumber power = roll();
  LargeNumber rating;
  const auto add = [&](int kind) {
    item.BonusList.push_back({.BonusID = kind, .PowerBD = samePower ? power : roll()});
    rating = samePower ? double(item.BonusList.size()) * power : rating + item.BonusList.back().PowerBD;
  };

  const int certain = GM.BOF->MinRarity();
  std::vector<int32_t> pool = BonusPool(area, PD.AscensionCount);
  // The guaranteed bonuses come without a roll, after which each success allows another try.
  // Picked kinds leave the pool, so none is picked twice, and an empty pool ends the loop whatever
  // the luck.
  for (; !pool.empty() && (item.ItemRarity < certain || RollsAnotherBonus()); ++item.ItemRarity) {
    const auto pick = pool.begin() + GM.Dice.Range(0, int(pool.size()));
    add(*pick);
    pool.erase(pick);
  }
  for (const int kind : typeBonuses[item.ItemType]) add(kind);
  item.PrimaryPower = PrimaryPower(item);

  // Has to follow the last add, which with samePower sets the rating afresh from the number of
  // bonuses. The special bonus below is pushed without add, since its power is fixed at the lowest
  // and already counted here.
  if (area % areasOfWorld == 0) rating += lowest;
  if (const int special = SpecialBonus(area)) {
    item.BonusList.push_back({.BonusID = special, .PowerBD = lowest});
    item.ItemRarity += 1;
  }
  NoteRating(rating);
  CountLooks(1);
  return item;
}

int EquipmentDrop::DifficultyStep() const {
  return TierOf(PD, PD.CurrentDifficulty, PD.CurrentArea);
}

bool EquipmentDrop::RollsAnotherBonus() {
  // The chance is in percent: 40 with a WAPDropBonus of 0.5 gives 40 * 1.5 * 0.01 = 0.6.
  return rand.Range(0.0, 1.0) < PD.PlayerFinalBonusesChanceBD * (1 + PD.WAPDropBonus) * 0.01;
}

void EquipmentDrop::NoteRating(LargeNumber rating) {
  if (rating > PD.AscensionBestItemRatingBD) {
    PD.AscensionBestItemRatingBD = rating;
    GM.E2M->UpdateEquippedBonuses();
  }
  if (rating > PD.BestItemRatingBD) {
    PD.BestItemRatingBD = rating;
    GM.ACM->BestItemRating(rating);
  }
}

void EquipmentDrop::CountLooks(double items) {
  if (!IsArea(PD.CurrentArea)) return;
  int32_t& count = PD.AdvCosmeticDropRequired[AreaLook(PD.CurrentArea)];
  count = ToInt(count + items);
}

void EquipmentDrop::AddOrFilterItem(ItemData item) {
  const int tier = item.ItemRarity;
  // Only an item of an area that has no more to give stays below the minimum.
  const bool poor = tier < GM.BOF->MinRarity();
  if (GM.E2M->HasRoom() && (!poor || PD.GiveEquipmentMaxRarity == 0)) {
    // Must come before the move below, after which the item can't be read any more.
    Announce(
        {ItemName(item), GearPicture(item.ItemType, item.ItemImage), RarityFrame(tier), RarityColour(tier)});
    GM.E2M->AddItem(std::move(item));
  } else if (poor) {
    GM.E2M->EarnMaterial(tier, PD.EnhancingMaterialQtyD);
  } else if (PD.SoulAutoRecycleEquipmentFull >= 1) {
    GM.E2M->EarnMaterial(tier, RecycleRate());
  }
}

double EquipmentDrop::RecycleRate() const {
  return PD.EnhancingMaterialQtyD * (0.25 + 0.25 * PD.SoulReclaimer + Steps::WAPAutoScrapperMaterial(PD));
}

void EquipmentDrop::Announce(const FoundThing& thing) {
  if (GM.DoingOfflineMath()) return;
  found = thing;
  finds += 1;
}

// While the player was away

void EquipmentDrop::QuantityDropped(double qty) {
  if (!IsArea(PD.CurrentArea)) return;
  // 250 items become ten batches of 25; seven become seven batches of one.
  if (qty > 10)
    WhichRarity(10, qty * 0.1);
  else
    WhichRarity(ToInt(qty), 1);
}

void EquipmentDrop::WhichRarity(int batches, double each) {
  const int least = GM.BOF->MinRarity(), most = MaxRarity(PD.CurrentArea);
  // Where no item can reach the minimum the bag would never fill.
  if (most < least && PD.GiveEquipmentMaxRarity != 0) {
    GM.E2M->EarnMaterial(most, RecycleRate() * each * batches * 0.25);
    return PassOver(batches, each);
  }

  // A batch that the full bag cuts short counts as done; only untouched batches remain for the
  // estimate below.
  while (batches > 0 && GM.E2M->HasRoom()) {
    batches -= 1;
    for (double made = 0; made < each && GM.E2M->HasRoom(); ++made)
      if (!ItemDrop()) return;
  }
  PassOver(batches, each);

  if (PD.SoulAutoRecycleEquipmentFull < 1) return;
  for (; batches > 0; --batches) {
    // Follows the rarity rules of GenerateItem without making an item, and one result stands for
    // the whole batch.
    int tier = least + (PD.CurrentArea % areasOfWorld == 0);
    while (tier < most && RollsAnotherBonus()) tier += 1;
    GM.E2M->EarnMaterial(std::min(tier, most), RecycleRate() * each * 0.5);
  }
}

// What isn't kept may still be the best find, by which the worn items are measured.
void EquipmentDrop::PassOver(int batches, double each) {
  for (int batch = 0; batch < batches; ++batch) GenerateItem();
  // GenerateItem has counted one look per batch, so four batches of 25 add 96 here to make 100.
  CountLooks(batches * (each - 1));
}

int EquipmentDrop::MaxRarity(int area) const {
  return std::min(MostBonuses(area, PD.AscensionCount), topRarity);
}

// The town's traders

int EquipmentDrop::MaterialTierTrade(bool top) {
  // A player who hasn't reached area 44 trades as if he had. The dice leave out their upper bound,
  // so a random trade gives one of the three highest tiers.
  const int most = MaxRarity(std::clamp(PD.BestArea, 44, lastArea));
  return top ? most : GM.Dice.Range(most - 2, most + 1);
}

void EquipmentDrop::TradeCenterGiveMaterial(int tier, double gain) {
  GM.E2M->EarnMaterial(tier, gain);
}
