/*
 * Brings the indexes that a record holds into range, changing it in place. CheckIndexes goes
 * through the record once: single fields and fixed slots get a fallback value, whereas free lists
 * lose the entries that fit nothing. It reaches items through ForEachItem and talent lists through
 * SubclassTalentOrders. The difficulty is checked first and then overridden if the portal is
 * active.
 */
#include "SavedIndexes.h"

#include "Areas.h"
#include "Carts.h"
#include "Classes.h"
#include "ExpeditionCatalogue.h"
#include "FarmerGear.h"
#include "Item.h"
#include "Language.h"
#include "MinerMain.h"
#include "Minerals.h"
#include "PetCatalogue.h"
#include "Plant.h"
#include "SubclassTrees.h"
#include "TradeCenter.h"
#include "Walk.h"

namespace {

struct Places {
  int32_t first, last;
  bool Has(int32_t index) const { return index >= first && index <= last; }
};

// Both ends belong to a range. Minerals count from 1 in outposts but from 0 in town buildings, and
// miners, plants and outfits run up to the count itself, which allows one value more than the
// count.
constexpr Places areas{1, lastArea}, worlds{1, WorldOf(lastArea)}, classes{1, classCount}, notations{0, 2};
constexpr Places pets{0, Pet::count - 1}, expeditions{0, Expedition::count - 1}, miners{0, MinerMain::miners},
    minerals{1, Mineral::kinds}, mineralStocks{0, Mineral::kinds - 1}, plants{0, plantCount};
constexpr Places gearSlots{0, ItemTypes - 1}, rarities{0, topRarity}, looks{0, 199},
    bonusKinds{1, EquipmentBonus::NUM - 1}, resources{0, TradeCenter::Tokens},
    talents{0, SubclassTrees::nodeCount - 1}, outfits{0, farmerLooks};

// The fallback isn't checked, so a range that starts at 1 needs a caller that passes 1.
void Keep(int32_t& index, Places places, int32_t otherwise = 0) {
  if (!places.Has(index)) index = otherwise;
}
void KeepAll(auto& indexes, Places places, int32_t otherwise = 0) {
  for (int32_t& index : indexes) Keep(index, places, otherwise);
}
// Shortens the list and keeps the order of the rest: with places 0 to 9, {4, 12, 7} becomes {4,
// 7}.
void Drop(std::vector<int32_t>& indexes, Places places) {
  std::erase_if(indexes, [=](int32_t index) { return !places.Has(index); });
}

void CheckItem(ItemData& item) {
  Keep(item.ItemType, gearSlots);
  item.ItemRarity = std::clamp(item.ItemRarity, rarities.first, rarities.last);
  Keep(item.ItemImage, looks);
  std::erase_if(item.BonusList, [](const ItemBonusData& bonus) { return !bonusKinds.Has(bonus.BonusID); });
}

void CheckTrade(TradeData& deal) {
  Keep(deal.CostResourceID, resources);
  Keep(deal.BoughtResourceID, resources);
  Keep(deal.CostResourceIDSub, rarities);
  Keep(deal.BoughtResourceIDSub, rarities);
}

}  // namespace

void CheckIndexes(PlayerData& record) {
  Keep(record.Language, {0, int32_t(Language::Codes().size()) - 1});
  Keep(record.NumberFormatting, notations);
  Keep(record.CurrentClass, classes, 1);
  // The portal's own area number stays while the portal is active. Otherwise it is checked like
  // the others, and what lies outside 1 to lastArea becomes 1.
  for (int32_t* area : {&record.CurrentArea, &record.AreaSelected, &record.AreaPreSelected})
    if (*area != Pet::portal || !record.portalActive) Keep(*area, areas, 1);
  for (int32_t* world : {&record.CurrentWorld, &record.WorldSelected, &record.WorldPreSelected})
    Keep(*world, worlds, 1);
  for (int32_t* difficulty :
       {&record.CurrentDifficulty, &record.DifficultySelected, &record.DifficultyPreSelected})
    Keep(*difficulty, {1, std::size(difficulties)}, 1);
  if (record.portalActive) record.CurrentDifficulty = record.DifficultySelected = 1;
  Keep(record.CosmeticEquipped, outfits);
  Keep(record.CartCosmeticEquipped, {0, int32_t(CartIds().size()) - 1});

  ForEachItem(record, CheckItem);

  // -1 points to no artifact and is the fallback too: with five artifacts -1 to 4 pass, with none
  // only -1.
  const Places gems{-1, static_cast<int32_t>(record.Artifacts.size()) - 1};
  KeepAll(record.EquipedArtifacts, gems, -1);
  for (ArtifactLoadout& loadout : record.ArtifactLoadouts) KeepAll(loadout.Loadout, gems, -1);

  // A fallback could list pet 0 a second time, so unknown pets are removed instead.
  Drop(record.SortOrder, pets);
  KeepAll(record.EquipedPetID, pets);
  KeepAll(record.PetToCapture, pets);
  for (PetLoadout& loadout : record.PetsLoadout) KeepAll(loadout.IDs, pets);
  for (PetExpeditionLoadout& loadout : record.PetsExpeditionLoadout) KeepAll(loadout.IDs, pets);
  for (PetSpecialBonus& combo : record.PetsSpecial) KeepAll(combo.PetID, pets);
  for (ExpeditionTeamData& team : record.ExpeditionTeam) {
    KeepAll(team.ExpeditionTeamID, pets);
    Keep(team.WhichExpedition, expeditions);
  }

  for (OutpostData& outpost : record.OutpostsCollection) {
    KeepAll(outpost.MineralsID, minerals, 1);
    Keep(outpost.MinerAssignedID, miners);
  }
  for (TownData& building : record.TownCollection) KeepAll(building.MineralID, mineralStocks);
  for (TradeData& deal : record.Deal) CheckTrade(deal);
  for (TradeData& deal : record.DealQueue) CheckTrade(deal);
  for (PlotData& plot : record.PlotSetup) Keep(plot.ID, plants);

  for (std::vector<int32_t>* order : SubclassTalentOrders(record)) Drop(*order, talents);
}

// The visitor gets references, so its changes land in the record, but it must not resize the lists
// while they are walked.
void ForEachItem(PlayerData& record, const std::function<void(ItemData&)>& visit) {
  for (ItemData& item : record.EquippedItems) visit(item);
  for (ItemData& item : record.InventoryItems) visit(item);
  visit(record.EnhancingItem);
}

// The pointers lead into the record itself, so they hold only while it stays alive and its fields
// stay in place.
std::vector<std::vector<int32_t>*> SubclassTalentOrders(PlayerData& record) {
  std::vector<std::vector<int32_t>*> orders;
  Walk(record, [&](const char* name, auto& field) {
    // The type is tested at compile time, since push_back wouldn't compile for other fields. The
    // name then rules out lists such as SortOrder, which doesn't begin with "Order".
    if constexpr (std::is_same_v<decltype(field), std::vector<int32_t>&>)
      if (QByteArrayView(name).startsWith("Order")) orders.push_back(&field);
  });
  return orders;
}
