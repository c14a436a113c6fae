/*
 * Puts the anvil and its piles of material on show and turns the player's clicks into calls on the
 * inventory. The anvil keeps no item, only its place in source, so what it shows is read anew from
 * the inventory. Clicking or dropping leads to Take, which sets that place. The price, the check
 * whether it can be paid and the purchase share LevelsToBuy, so they can't disagree about the
 * amount.
 */
#include "EnhancingItemController.h"

#include "Bag.h"
#include "BonusesFunction.h"
#include "Form.h"
#include "Gear.h"
#include "ItemTexts.h"
#include "NotificationManager.h"
#include "ShowUnlock.h"
#include "Text.h"
#include "Treasures.h"
#include "Typed.h"

MaterialPile::MaterialPile(int tier, EnhancingItemController& anvil, GameManager& gm)
    : Shown(&anvil), tier(tier), anvil(anvil), GM(gm) {}

bool MaterialPile::Present() const {
  return GM.E2M->GetRefineMaterial(tier) > 0 || AutoTarget();
}
QString MaterialPile::Name() const {
  return TierName(tier);
}
QString MaterialPile::Amount() const {
  return Form::Numb(GM.E2M->GetRefineMaterial(tier), Form::fine);
}
QString MaterialPile::Picture() const {
  return MaterialPicture(tier);
}
bool MaterialPile::AutoTarget() const {
  return tier > 0 && GM.PD.AutoConversionLevel == tier;
}

bool MaterialPile::Convertible() const {
  return anvil.Unlocked() && Present() && GM.E2M->ConvertRefineMaterialsGain(tier) > 0;
}

QString MaterialPile::ConversionQuestion() const {
  // Past this check tier is at least 1, since converting into tier 0 gains nothing; so tier - 1
  // below is a real tier.
  if (!Convertible()) return {};
  const QString gain = Form::Numb(GM.E2M->ConvertRefineMaterialsGain(tier), Form::usual.Decimals(1));
  // With this bonus all lower tiers are used up, so the question can't name a single source as the
  // other one does.
  if (GM.PD.SoulAutoMaterialConversion >= 1)
    return Text("TranslationOneTime.ConfirmUpgradeRefining", gain, TierName(tier));
  return Text("TranslationOneTime.ConfirmUpgradeWithoutAuto",
              Form::Numb(GM.E2M->GetRefineMaterial(tier - 1), Form::usual.Decimals(1)), tier - 1,
              RarityName(tier - 1), gain, tier, RarityName(tier));
}

void MaterialPile::ConvertRefineMaterials() {
  if (Convertible()) GM.E2M->ConfirmConvertRefineMaterials(tier);
}

void MaterialPile::SetMaterialConversionLevel() {
  if (!anvil.Unlocked() || !Present()) return;
  // The condition covers both tests: without the bonus, or on a second click on the same pile, the
  // target becomes 0, which means none.
  GM.PD.AutoConversionLevel = GM.PD.SoulAutoMaterialConversion < 1 || AutoTarget() ? 0 : tier;
  // Converts what is already there at once; a target of 0 is ignored by the call.
  GM.E2M->ConfirmConvertRefineMaterials(GM.PD.AutoConversionLevel);
}

EnhancingItemController::EnhancingItemController(Inventory2Main& inventory, GameManager& gm)
    : Shown(&inventory), inventory(inventory), GM(gm), PD(gm.PD) {
  for (int tier = 0; tier <= topRarity; ++tier) Piles << new MaterialPile(tier, *this, gm);
}

bool EnhancingItemController::Unlocked() const {
  return GM.SHU->Unlocked(ShowUnlock::ReincarnationShop);
}

bool EnhancingItemController::Untried() const {
  const auto enhanced = [](const ItemData& item) { return item.RefineLevel > 0; };
  // CanRefine turns down empty slots, so only a worn item whose next level can be paid counts.
  return PD.AscensionCount == 0 && Unlocked() && std::ranges::none_of(PD.EquippedItems, enhanced) &&
         std::ranges::none_of(PD.InventoryItems, enhanced) &&
         std::ranges::any_of(PD.EquippedItems, [this](auto& item) { return inventory.CanRefine(item, 1); });
}

bool EnhancingItemController::CheckUnlock() {
  if (!Unlocked()) GM.SHU->CheckUnlock(ShowUnlock::ReincarnationShop);
  return Unlocked();
}

// The item

bool EnhancingItemController::Busy() const {
  return IsItem(Item());
}
QString EnhancingItemController::Picture() const {
  return GearPicture(Item().ItemType, Item().ItemImage);
}
QString EnhancingItemController::Frame() const {
  return Busy() ? RarityFrame(Item().ItemRarity) : QString();
}
QString EnhancingItemController::Material() const {
  return MaterialPicture(Item().ItemRarity);
}

QString EnhancingItemController::Level() const {
  return Item().RefineLevel > 0 ? '+' + QString::number(EnhancingLevel(Item())) : QString();
}

void EnhancingItemController::Take(int place) {
  if (!CheckUnlock()) return;
  // Nowhere is welcome here and empties the anvil. The place came by value, so clearing the
  // selection afterwards can't change it.
  source = place;
  inventory.bag->Select(Inventory2Main::Nowhere);
  emit changed();
}

void EnhancingItemController::Click() {
  // The notice doesn't end the click: Take still runs, and with nothing selected it gives back
  // what lies on the anvil, or tells a newcomer what opens it.
  if (Unlocked() && !Busy() && !inventory.bag->HasSelection())
    GM.NTM->ShowNotice(Text("Inventory2Main.ChooseFirst"));
  Take(inventory.bag->selected);
}

void EnhancingItemController::Drop() {
  if (inventory.bag->Dragging()) Take(inventory.bag->dragged);
}

// Enhancing

double EnhancingItemController::LevelsToBuy() const {
  // A stored 2.7 buys 2 levels, and 0 still buys 1.
  return std::max(1.0, Floor(PD.RefiningLevels));
}
QString EnhancingItemController::Levels() const {
  return QString::number(LevelsToBuy(), 'g', 9);
}
bool EnhancingItemController::Affordable() const {
  return Busy() && inventory.CanRefine(Item(), LevelsToBuy());
}

void EnhancingItemController::RefineValueChanged(const QString& text) {
  // Text that can't be read counts as 1, and so does a number that is infinite or below 1.
  const double levels = Floor(ToDouble(ReadWholeNumber(text).value_or(1)));
  PD.RefiningLevels = std::isfinite(levels) && levels >= 1 ? levels : 1;
  emit changed();
}

QString EnhancingItemController::Cost() const {
  return Busy() ? Form::Numb(inventory.RefineCost(Item(), LevelsToBuy())) : QString();
}
QString EnhancingItemController::Stock() const {
  if (!Busy()) return {};
  const int tier = Item().ItemRarity;
  // Converting leaves fractions, so a stock of 3.9 is shown as 3.
  return Form::Numb(Floor(inventory.GetRefineMaterial(tier))) + " × " + TierName(tier);
}

void EnhancingItemController::RefineSelectedItem() {
  // Needs no check of its own: RefineItem refuses an empty anvil and a price that can't be paid.
  inventory.RefineItem(source, LevelsToBuy());
}

// Converting

QString EnhancingItemController::ConversionHint() const {
  const QString hint = Fill(Text("Inventory2Main.ConversionHint"), {GM.BOF->MaterialConvertRatio()});
  return PD.SoulAutoMaterialConversion >= 1 ? hint + ' ' + Text("Inventory2Main.AutoConversionHint") : hint;
}
