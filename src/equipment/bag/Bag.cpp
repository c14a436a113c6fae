/*
 * Drives the bag screen. Bag holds the page, the selected place and the dragged place, while each
 * slot controller translates its fixed position into an inventory place and reads the item there
 * afresh. Clicks and drops on a slot come back to Bag, which changes the inventory and emits
 * `changed`. Places below FirstInBag are the worn slots, numbered by item type, and Nowhere means
 * no place. Selection, drag and anvil all remember places rather than items, so whatever moves
 * items has to reset them.
 */
#include "Bag.h"

#include "AudioManager.h"
#include "ChallengeRules.h"
#include "EnhancingItemController.h"
#include "Form.h"
#include "Gear.h"
#include "ItemTexts.h"
#include "Text.h"
#include "Treasures.h"
#include "Typed.h"

namespace {
constexpr int Nowhere = Inventory2Main::Nowhere, FirstInBag = Inventory2Main::FirstInBag;
}

InventoryItemController::InventoryItemController(int position, Bag& bag, GameManager& gm)
    : Shown(&bag), position(position), bag(bag), GM(gm) {}

// Worn slots are the same on every page; a bag slot moves on by a full page of places for each
// page turned.
int InventoryItemController::Place() const {
  return position < FirstInBag ? position : position + bag.Page() * Bag::MAX_ITEMS_PER_PAGE;
}
const ItemData& InventoryItemController::Item() const {
  return GM.E2M->At(Place());
}

bool InventoryItemController::Exists() const {
  return GM.E2M->IsPlace(Place());
}
bool InventoryItemController::Filled() const {
  return IsItem(Item());
}
bool InventoryItemController::Locked() const {
  return Filled() && Item().Locked;
}
bool InventoryItemController::Selected() const {
  return bag.selected == Place();
}
bool InventoryItemController::OnAnvil() const {
  return GM.E2M->anvil->source == Place();
}
bool InventoryItemController::Dragged() const {
  return bag.dragged == Place();
}

// The selected item is offered only to an empty slot while nothing is dragged. In all other cases
// it is the dragged item that counts.
bool InventoryItemController::Inviting() const {
  const int offered = bag.Dragging() || Filled() ? bag.dragged : bag.selected;
  return position < FirstInBag && GM.E2M->CanSwap(offered, position);
}

// An empty slot of the farmer's shows what belongs there.
QString InventoryItemController::Picture() const {
  if (Filled()) return GearPicture(Item().ItemType, Item().ItemImage);
  return position < FirstInBag ? GearPicture(position, 1) : QString();
}

QString InventoryItemController::Frame() const {
  return Filled() ? RarityFrame(Item().ItemRarity) : QString();
}

// Falling short of either threshold is enough to be filtered out, but worn items are exempt.
bool InventoryItemController::Filtered() const {
  return Filled() && position >= FirstInBag &&
         (Item().ItemRarity < GM.PD.FilterBonusesQty || Rated() < GM.PD.FilterTotalRating);
}

QString InventoryItemController::Rating() const {
  return Filled() && bag.BandOn() ? Form::Numb(Rated(), {.limit = 5, .dec = 1, .shorten = 2}) : QString();
}

// What is worn, too, is rated as the others are compared with it.
LargeNumber InventoryItemController::Rated() const {
  return ShownRating(Item(), IsItem(GM.E2M->At(Item().ItemType)), GM.PD);
}

int InventoryItemController::Better() const {
  return bag.Better(Item());
}

QString InventoryItemController::Level() const {
  return bag.BandOn() && EnhancingLevel(Item()) > 0 ? QString::number(EnhancingLevel(Item())) : QString();
}

// An inviting slot comes first, as it receives the item selected elsewhere. Otherwise the first
// click selects, and a second one on the same slot wears the item if DoubleClickEquip is 0.
void InventoryItemController::Click() {
  if (Inviting())
    bag.WearSelected();
  else if (!Selected())
    bag.Select(Place());
  else if (GM.PD.DoubleClickEquip == 0)
    bag.WearSelected();
}

void InventoryItemController::LongPress() {
  // LockSelected acts on the selection, so this slot has to become the selection first.
  bag.Select(Place());
  bag.LockSelected();
}

void InventoryItemController::BeginDrag() {
  if (!Filled()) return;
  bag.dragged = Place();
  bag.selected = Nowhere;
  emit bag.changed();
}

void InventoryItemController::Drop() {
  // The drag is cleared before Move runs, so whoever hears its signal no longer sees a drag under
  // way.
  bag.Move(std::exchange(bag.dragged, Nowhere), Place());
}

Bag::Bag(Inventory2Main& inventory, GameManager& gm)
    : Shown(&inventory), inventory(inventory), GM(gm), PD(gm.PD) {
  // The controllers are made once, for the worn slots and a single page. Turning the page changes
  // the places they stand for, not the objects.
  for (int position = 0; position < FirstInBag + MAX_ITEMS_PER_PAGE; ++position)
    (position < FirstInBag ? Worn : Slots) << new InventoryItemController(position, *this, gm);
}

void Bag::Opened() {
  // Sorting can put other items at the remembered places, so these are forgotten beforehand.
  Unselect();
  inventory.UpdateTotals();
  inventory.SortInventory();
  GM.ADM->PlaySound("AudioEffectOpenBackpack");
}

void Bag::Unselect() {
  // No signal is emitted here; Trash and TrashAll emit `changed` themselves afterwards.
  selected = dragged = inventory.anvil->source = Nowhere;
}

// Pages

int Bag::Pages() const {
  // Rounds up, so at 10 items a page 21 places would need 3 pages. Even an empty capacity has one
  // page.
  return std::max(1, (PD.MaxInventory + MAX_ITEMS_PER_PAGE - 1) / MAX_ITEMS_PER_PAGE);
}
int Bag::Page() const {
  // Limited on reading too, because MaxInventory may have changed since `page` was set.
  return std::min(page, Pages() - 1);
}

void Bag::OpenPage(int wanted) {
  page = std::clamp(wanted, 0, Pages() - 1);
  emit changed();
}

QString Bag::Counter() const {
  return Fill("{0:N0}/{1:N0}", {inventory.InvSlotFilled(), PD.MaxInventory});
}
double Bag::Fullness() const {
  // The lower bound of 1 avoids dividing by a capacity of zero.
  return double(inventory.InvSlotFilled()) / std::max(1, PD.MaxInventory);
}

// Selecting and moving

void Bag::Select(int place) {
  // Choosing an empty place clears the selection.
  selected = IsItem(inventory.At(place)) ? place : Nowhere;
  // A new selection takes the item off the anvil, so that only one of them is described.
  if (HasSelection()) inventory.anvil->source = Nowhere;
  emit changed();
}

bool Bag::HasSelection() const {
  return selected != Nowhere;
}
bool Bag::CanWear() const {
  return selected >= FirstInBag;
}
bool Bag::SelectionLocked() const {
  return inventory.At(selected).Locked;
}
bool Bag::Dragging() const {
  return dragged != Nowhere;
}

void Bag::EndDrag() {
  dragged = Nowhere;
  emit changed();
}

void Bag::Move(int from, int to) {
  if (!IsItem(inventory.At(from))) return;
  int& onAnvil = inventory.anvil->source;
  // The anvil knows its item by place. After a swap at either end that place would hold a
  // different item.
  if (onAnvil == from || onAnvil == to) onAnvil = Nowhere;
  inventory.Swap(from, to);
  Select(Nowhere);
}

void Bag::WearSelected() {
  // The item's type is also the number of the worn slot it belongs in.
  Move(selected, inventory.At(selected).ItemType);
}

void Bag::LockSelected() {
  inventory.ToggleLock(selected);
  emit changed();
}

// The description

const ItemData& Bag::Described() const {
  // Title, Colour and Description all start from this item. The selection goes before the anvil,
  // and where there is no item they turn to the totals.
  return inventory.At(HasSelection() ? selected : inventory.anvil->source);
}

QString Bag::Title() const {
  if (!IsItem(Described())) return Text("Inventory2Main.Totals");
  const QString title = ItemTitle(Described(), PD);
  return HasSelection() ? title : Text("TranslationOneTime.Enhancing", title);
}

QString Bag::Colour() const {
  return IsItem(Described()) ? RarityColour(Described().ItemRarity) : QString();
}

QList<FactRow> Bag::Description() const {
  const ItemData& item = Described();
  if (!IsItem(item)) {
    if (!Challenge::EquipmentCounts(PD))
      return {{.icon = "icon/lock", .name = Text("BattleDeathUI.NotInChallenge")}};
    BonusValues totals;
    for (int kind = 0; kind < EquipmentBonus::NUM; ++kind) totals[kind] = inventory.GetEquipmentBonus(kind);
    return TotalsDescription(totals, PD);
  }
  if (!HasSelection()) return EnhancingPreview(item, inventory.anvil->LevelsToBuy(), PD);
  const ItemData& worn = inventory.At(item.ItemType);
  // Comparing addresses tells whether the described item is the worn one itself, which is not
  // compared with itself. An identical copy in the bag still is.
  return GetItemDescription(item, IsItem(worn) && &worn != &item ? &worn : nullptr, PD);
}

int Bag::Better(const ItemData& item) const {
  const ItemData& worn = inventory.At(item.ItemType);
  const LargeNumber own = ShownRating(item, true, PD), other = IsItem(worn) ? ShownRating(worn, true, PD) : 0;
  // Gives 1, 0 or -1: ratings of 8 against 5 make 1 - 0. An empty worn slot counts as 0.
  return (own > other) - (own < other);
}

// The tools

bool Bag::CompareBase() const {
  return PD.CompareBase != 0;
}
bool Bag::CompareHint() const {
  return PD.FirstTimeCompareArrow == 0;
}
bool Bag::SortingOwned() const {
  return PD.SoulEquipmentSorting != 0;
}
bool Bag::BandOwned() const {
  return PD.SoulEquipmentRatingBand >= 1;
}
bool Bag::BandOn() const {
  return PD.EquipmentRatingBand == 1;
}
// Not while the bag holds anything that is there to be worn.
bool Bag::TrashAllHint() const {
  const auto wearable = [this](const ItemData& item) { return IsItem(item) && Better(item) > 0; };
  return PD.FirstTimeRecycleAllArrow == 0 && Fullness() >= 0.5 &&
         std::ranges::none_of(PD.InventoryItems, wearable);
}

void Bag::SortInventory() {
  inventory.SortInventory();
}
void Bag::TurnEquipmentBandOnOff() {
  // Switching off works in any case, switching on only when the band is owned.
  PD.EquipmentRatingBand = !BandOn() && BandOwned();
}

void Bag::ClickCompareBase() {
  PD.FirstTimeCompareArrow = 1;
  PD.CompareBase = !CompareBase();
}

QString Bag::RatingFilter() const {
  return Form::Numb(PD.FilterTotalRating, Form::wide);
}
QString Bag::BonusesFilter() const {
  return Form::Full(PD.FilterBonusesQty);
}

void Bag::TotalRatingFilteringUpdate(const QString& text) {
  const std::optional<LargeNumber> rating = ReadNumber(text);
  // Text that is no number leaves the filter as it was, and so does a value that isn't finite as a
  // double.
  if (rating && std::isfinite(ToDouble(*rating))) PD.FilterTotalRating = ToDouble(*rating);
}

void Bag::TotalBonusesFilteringUpdate(const QString& text) {
  if (const auto bonuses = ReadWholeNumber(text)) PD.FilterBonusesQty = ToInt(*bonuses);
}

// Scrapping

QString Bag::ScrapRefusal() const {
  // A dragged item goes before the selected one. An empty answer means there is no objection.
  const int place = Dragging() ? dragged : selected;
  if (place == Nowhere) return Text("Inventory2Main.ChooseFirst");
  if (place < FirstInBag) return Text("Inventory2Main.WornNoScrap");
  return inventory.At(place).Locked ? Text("Inventory2Main.LockedNoScrap") : QString();
}

void Bag::Trash(int place) {
  // If nothing was scrapped, the selection and the drag stay as they are.
  if (!inventory.Scrap(place)) return;
  GM.ADM->PlaySound("AudioEffectTrash");
  Unselect();
  emit changed();
}

void Bag::TrashSelectedItem() {
  if (inventory.At(selected).CanScrap) Trash(selected);
}

void Bag::DropToTrash() {
  Trash(dragged);
}

bool Bag::AsksBeforeTrashAll() const {
  return PD.TrashAllConfirmation == 0;
}

void Bag::ReachForTrashAll() {
  // Reaching for the button is enough to end TrashAllHint for good, even if nothing gets scrapped.
  PD.FirstTimeRecycleAllArrow = 1;
  Unselect();
}

void Bag::TrashAll() {
  ReachForTrashAll();
  bool scrapped = false;
  // Runs through the bag on all pages and passes over the worn slots. Unlike ||, |= evaluates its
  // right side every time, so scrapping goes on after the first success.
  for (int place = FirstInBag; inventory.IsPlace(place); ++place)
    scrapped |= inventory.At(place).CanScrap && inventory.Scrap(place);
  // One sound stands for the whole sweep, and none is played if nothing went.
  if (scrapped) GM.ADM->PlaySound("AudioEffectTrashAll");
  emit changed();
}
