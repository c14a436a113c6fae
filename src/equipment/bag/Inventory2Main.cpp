/*
 * Keeps the worn items, the bag and the enhancing material in the player's data, and changes them
 * on behalf of the bag's window and the anvil. Worn slots and bag share one numbering of places;
 * At reads any place, while Stored gives write access and needs a valid one. Changes to what is
 * worn go on to UpdateTotals, which refreshes the items' bonuses before the stats that are summed
 * from them. Material is added or spent through AddRefineMaterial, which also feeds the automatic
 * conversion.
 */
#include "Inventory2Main.h"

#include "Achievements.h"
#include "AscensionMilestones.h"
#include "AudioManager.h"
#include "Bag.h"
#include "BonusesFunction.h"
#include "ChallengeRules.h"
#include "EnhancingItemController.h"
#include "Item.h"
#include "Steps.h"
#include "Within.h"

namespace {

// An item that arrives under the player's finger isn't scrapped with the rest.
constexpr float ScrapDelay = 1;

// Indexed by item type, so the order must be that of the types.
int32_t PlayerData::*const wornLooks[ItemTypes] = {&PlayerData::equippedWeapon, &PlayerData::equippedHat,
                                                   &PlayerData::equippedShield, &PlayerData::equippedGloves,
                                                   &PlayerData::equippedChest,  &PlayerData::equippedShoes};

}  // namespace

Inventory2Main::Inventory2Main(GameManager& gm)
    : Manager(gm), bag(new Bag(*this, gm)), anvil(new EnhancingItemController(*this, gm)) {}

void Inventory2Main::Prepare() {
  GM.BOF->InventorySlotCount();
  InitEquipment();
}

void Inventory2Main::InitEquipment() {
  bag->Unselect();
  // Waiting times end here, and each item may be scrapped at once.
  std::ranges::fill(scrapWait, 0);
  for (int place = 0; IsPlace(place); ++place) {
    if (!IsItem(At(place))) continue;
    FinishInit(Stored(place), PD);
    Stored(place).CanScrap = true;
  }
  UpdateEquippedBonuses();
}

void Inventory2Main::Frame(float seconds) {
  // The list of waits grows only when items are added or swapped and may differ in length from the
  // places, hence both bounds. A wait of 0.02 seconds in a frame of 0.05 drops to -0.03, which
  // frees the item once; after that it is no longer above 0.
  for (int place = 0; place < std::ssize(scrapWait) && IsPlace(place); ++place)
    if (scrapWait[place] > 0 && (scrapWait[place] -= seconds) <= 0) Stored(place).CanScrap = true;
}

void Inventory2Main::Ascend() {
  PD.AscensionBestItemRatingBD = 5;
  if (EquipmentStays(PD, PD.AscensionCount)) {
    for (int place = 0; IsPlace(place); ++place) Stored(place).BrokenAsc = false;
  } else {
    std::ranges::fill(PD.RefineMaterials, 0);
    for (int place = 0; IsPlace(place); ++place) Stored(place) = {};
    PD.EquippedItems[IT_WEAPON] = StarterItem(IT_WEAPON, EquipmentBonus::STR);
  }
  PD.FilterBonusesQty = PD.AutoConversionLevel = 0;
  PD.FilterTotalRating = 0;
  PD.PityCounterEquipmentBD = 0;
  // Comes last, since it also finishes the starter weapon and works out the bonuses of what is
  // left.
  InitEquipment();
}

// What is worn

LargeNumber Inventory2Main::GetEquipmentBonus(int kind) const {
  LargeNumber sum;
  // While a challenge rules equipment out, no worn item is added.
  if (Challenge::EquipmentCounts(PD))
    for (const ItemData& item : PD.EquippedItems) sum += item.Bonuses[kind];
  return sum;
}

void Inventory2Main::UpdateEquippedBonuses() {
  for (int type = 0; type < ItemTypes; ++type) {
    ItemData& item = PD.EquippedItems[type];
    item.Bonuses = GetBonusesForLevel(item, EnhancingLevel(item), PD);
    // An empty slot leaves the look of the last item in place.
    if (IsItem(item)) PD.*wornLooks[type] = item.ItemImage;
  }
}

void Inventory2Main::UpdateTotals() {
  // Must come first: GetEquipmentBonus adds up the bonuses that are stored in the items.
  UpdateEquippedBonuses();
  GM.RefreshBonus = 1;
  GM.UpdateEveryStatsBonuses();
}

// Places

bool Inventory2Main::IsPlace(int place) const {
  return place >= 0 && place < FirstInBag + std::ssize(PD.InventoryItems);
}

ItemData& Inventory2Main::Stored(int place) {
  // No check here, so callers make sure of the place first. Place 7 is the bag's index 1.
  return place < FirstInBag ? PD.EquippedItems[place] : PD.InventoryItems[place - FirstInBag];
}

const ItemData& Inventory2Main::At(int place) const {
  // Static, so that the reference stays valid after the return.
  static const ItemData none;
  return IsPlace(place) ? const_cast<Inventory2Main*>(this)->Stored(place) : none;
}

bool Inventory2Main::CanSwap(int place, int other) const {
  const auto fits = [this](int from, int to) {
    // Bag places take anything, a worn slot only its own type or nothing. The test runs both ways:
    // dragging the worn item of slot 2 onto a bag item of type 3 is refused, as that one would
    // land in slot 2.
    return IsPlace(to) && (to >= FirstInBag || !IsItem(At(from)) || At(from).ItemType == to);
  };
  return place != other && fits(place, other) && fits(other, place);
}

void Inventory2Main::Swap(int place, int other) {
  if (!CanSwap(place, other)) return;
  std::swap(Stored(place), Stored(other));
  // The bag may have grown since the last resize; the new entries are 0. The wait then travels
  // with its item.
  scrapWait.resize(FirstInBag + PD.InventoryItems.size());
  std::swap(scrapWait[place], scrapWait[other]);
  // Moves within the bag don't touch what is worn, so sorting causes no sounds and no new totals.
  if (std::min(place, other) >= FirstInBag) return;
  GM.ADM->PlaySound("AudioEffectClickEquip");
  UpdateTotals();
}

void Inventory2Main::ToggleLock(int place) {
  if (IsItem(At(place))) Stored(place).Locked = !At(place).Locked;
}

bool Inventory2Main::Scrap(int place) {
  if (place < FirstInBag || !IsItem(At(place)) || At(place).Locked) return false;
  // The place is emptied before the material is booked, and the other items don't move up.
  EarnMaterial(std::exchange(Stored(place), {}).ItemRarity, PD.EnhancingMaterialQtyD);
  return true;
}

// Locked items keep their places; the others fill the places between them, the best first.
void Inventory2Main::SortInventory() {
  if (PD.SoulEquipmentSorting == 0) return;
  bag->Unselect();
  const std::vector<int> free = UnlockedPlaces();
  // Each place in turn gets the best item from there on. Rarities 1, empty, 3 become 3, empty, 1
  // and then 3, 1, empty. If the best is already there, Swap refuses the equal places and nothing
  // happens.
  for (auto place = free.begin(); place != free.end(); ++place)
    Swap(*place, *std::max_element(place, free.end(), std::bind_front(&Inventory2Main::Worse, this)));
}

void Inventory2Main::PutOn(ItemData item) {
  FinishInit(item, PD);
  // The type is used as an index unchecked, so it must be a real item's.
  PD.EquippedItems[item.ItemType] = std::move(item);
  UpdateTotals();
}

std::vector<int> Inventory2Main::UnlockedPlaces() const {
  std::vector<int> places;
  for (int place = FirstInBag; IsPlace(place); ++place)
    if (!IsItem(At(place)) || !At(place).Locked) places.push_back(place);
  return places;
}

bool Inventory2Main::Worse(int place, int other) const {
  const ItemData &a = At(place), &b = At(other);
  // An item beats an empty place, and two empty ones are equal; max_element needs such a strict
  // order.
  if (!IsItem(a) || !IsItem(b)) return IsItem(b);
  return a.ItemRarity != b.ItemRarity ? a.ItemRarity < b.ItemRarity : a.BaseItemRating < b.BaseItemRating;
}

int Inventory2Main::InvSlotFilled() const {
  return std::ranges::count_if(PD.InventoryItems, IsItem);
}

void Inventory2Main::AddItem(ItemData item) {
  const auto free = std::ranges::find_if_not(PD.InventoryItems, IsItem);
  // Without a free place the item is lost, so callers that care ask HasRoom first.
  if (free == PD.InventoryItems.end()) return;
  FinishInit(item, PD);
  item.CanScrap = false;
  *free = std::move(item);
  scrapWait.resize(FirstInBag + PD.InventoryItems.size());
  scrapWait[FirstInBag + (free - PD.InventoryItems.begin())] = ScrapDelay;
}

void Inventory2Main::UpdateInventorySize(int size) {
  constexpr int largest = 900;  // far more than can be bought
  PD.MaxInventory = size = std::clamp(size, 0, largest);
  std::vector<ItemData>& items = PD.InventoryItems;
  // Growing moves nothing, so the selection can stay.
  if (size >= std::ssize(items)) return items.resize(size);

  // What lay in the places that go moves up while there is room, locked items first.
  std::vector<ItemData> homeless(items.begin() + size, items.end());
  // Has to precede AddItem, which would otherwise find free places in the part that goes.
  items.resize(size);
  std::ranges::stable_partition(homeless, &ItemData::Locked);
  // With three free places, the first three items are kept and the rest are gone.
  for (ItemData& item : homeless)
    if (IsItem(item)) AddItem(std::move(item));
  bag->Unselect();
}

// Enhancing

double Inventory2Main::RefineCost(const ItemData& item, double levels) const {
  double sum = 0;
  for (double bought = 1; bought <= levels && std::isfinite(sum); ++bought) {
    const double level = item.RefineLevel + bought;
    // From level 8, two levels cost 9 and 2 × 10, so 29 before the multiplier and the reductions.
    // The power is infinite by level 10240 at the latest, which ends the loop for huge requests.
    sum += std::exp2(Floor(level / 10)) * level;
  }
  return Round(sum * item.RefineMulti * (1 - Steps::WAPEquipmentMaterialCostReduction(PD)) *
               (1 - Steps::ExpeShopEnhancingCostReduction(PD)));
}

bool Inventory2Main::CanRefine(const ItemData& item, double levels) const {
  const double cost = RefineCost(item, levels);
  return IsItem(item) && levels >= 1 && std::isfinite(cost) && cost <= GetRefineMaterial(item.ItemRarity);
}

void Inventory2Main::RefineItem(int place, double levels) {
  if (!CanRefine(At(place), levels)) return;
  ItemData& item = Stored(place);
  // The price depends on the present level, so it is paid before the level rises.
  AddRefineMaterial(item.ItemRarity, -RefineCost(item, levels));
  item.RefineLevel += Floor(levels);
  GM.ADM->PlayClickEnhancing();
  UpdateTotals();
}

// Material

double Inventory2Main::GetRefineMaterial(int tier) const {
  return Within(tier, PD.RefineMaterials) ? PD.RefineMaterials[tier] : 0;
}

void Inventory2Main::AddRefineMaterial(int tier, double amount) {
  if (tier < 0 || tier > topRarity) return;
  if (tier >= std::ssize(PD.RefineMaterials)) PD.RefineMaterials.resize(tier + 1);
  PD.RefineMaterials[tier] += amount;
  // Runs after spending too. The conversion writes to the list directly and so doesn't call back
  // here.
  ConfirmConvertRefineMaterials(PD.AutoConversionLevel);
}

void Inventory2Main::EarnMaterial(int tier, double amount) {
  AddRefineMaterial(tier, amount);
  GM.ACM->TotalEnhancingMaterial(amount);
}

int Inventory2Main::FirstConverted(int tier) const {
  return PD.SoulAutoMaterialConversion >= 1 ? 0 : tier - 1;
}

double Inventory2Main::ConvertRefineMaterialsGain(int tier) const {
  const double ratio = GM.BOF->MaterialConvertRatio();
  double gain = 0;
  // Tier by tier upwards, fractions included. At a ratio of 10, stocks of 100, 20 and 5 give 10,
  // then 3, then 0.8 of tier 3. Without the bonus only the 5 count, for 0.5.
  for (int lower = FirstConverted(tier); lower < tier; ++lower)
    gain = (gain + GetRefineMaterial(lower)) / ratio;
  return gain;
}

void Inventory2Main::ConfirmConvertRefineMaterials(int tier) {
  if (tier < 1 || tier > topRarity) return;
  std::vector<double>& materials = PD.RefineMaterials;
  if (tier >= std::ssize(materials)) materials.resize(tier + 1);
  // The gain is read from the stocks that the next line clears, so the order matters. The resize
  // above makes sure that they exist.
  materials[tier] += ConvertRefineMaterialsGain(tier);
  std::fill(materials.begin() + FirstConverted(tier), materials.begin() + tier, 0);
}
