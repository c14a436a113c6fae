/*
 * Keeps one entry for each outfit and cart, and one selection shared by both lists. Opening the
 * wardrobe or switching lists selects the first entry again, a click on an unlocked entry moves
 * the selection, and equipping stores its ID in the player's data. `Dress` turns a look into text,
 * which serves both the try-on and the outfits' picture ids.
 */
#include "CosmeticMain.h"

#include "Farmer.h"

namespace {

int32_t& Worn(PlayerData& PD, const WardrobeEntry& entry) {
  return entry.cart ? PD.CartCosmeticEquipped : PD.CosmeticEquipped;
}

}  // namespace

CosmeticMain::CosmeticMain(GameManager& gm) : Manager(gm) {
  for (const Cosmetic& outfit : Outfits(PD)) outfits << new WardrobeEntry(outfit, false, *this, GM);
  for (const Cosmetic& cart : Carts(PD)) carts << new WardrobeEntry(cart, true, *this, GM);
  current = First();
}

// Runs on each switch of lists too: `current` must belong to the open list, as TriedDress and
// TriedCart read its ID by `cartList`.
void CosmeticMain::Opened() {
  KeepCarts(PD, PD.BestArea);
  current = First();
}

void CosmeticMain::ClickEquipmentCosmetic() {
  cartList = false;
  Opened();
}

void CosmeticMain::ClickCartCosmetic() {
  cartList = true;
  Opened();
}

// Entries are removed from a copy, so those hidden now stay in the member lists and can appear
// later.
QList<WardrobeEntry*> CosmeticMain::Listed() const {
  QList<WardrobeEntry*> listed = cartList ? carts : outfits;
  listed.removeIf([](const WardrobeEntry* entry) { return entry->Locked() && !entry->cosmetic.announced(); });
  return listed;
}

void CosmeticMain::Select(WardrobeEntry& entry) {
  if (entry.cart == cartList && !entry.Locked()) current = &entry;
}

void CosmeticMain::ClickEquipCosmetic() {
  Worn(PD, *current) = current->cosmetic.ID;
}

FarmerLook CosmeticMain::Look(int outfit) const {
  if (outfit != 0) return FarmerOutfit(outfit, PD.CurrentClass);
  const auto worn = [this](int slot) {
    const ItemData& item = PD.EquippedItems[slot];
    return item.BonusList.empty() ? 0 : item.ItemImage;
  };
  // An empty BonusList counts as an empty slot, 0. Wings and aura have no slot and follow from the
  // chest.
  FarmerLook look = {PD.CurrentClass, worn(0), worn(1), worn(2), worn(3), worn(4), worn(5)};
  look.wings = WingsOf(look.chest);
  look.aura = AuraOf(look.chest);
  return look;
}

QString CosmeticMain::Dress(int outfit) const {
  const FarmerLook look = Look(outfit);
  return QString::asprintf("job=%d&weapon=%d&hat=%d&shield=%d&gloves=%d&chest=%d&shoes=%d&wings=%d&aura=%d",
                           look.job, look.weapon, look.hat, look.shield, look.gloves, look.chest, look.shoes,
                           look.wings, look.aura);
}

// What the window shows

QString CosmeticMain::TriedDress() const {
  return Dress(cartList ? PD.CosmeticEquipped : current->cosmetic.ID);
}
int CosmeticMain::TriedCart() const {
  return cartList ? current->cosmetic.ID : PD.CartCosmeticEquipped;
}

// The entries

void WardrobeEntry::ClickCosmetic() {
  GM.COM->Select(*this);
}
QString WardrobeEntry::Name() const {
  return cosmetic.name();
}
// Outfit 0's picture id changes with the items worn.
QString WardrobeEntry::Picture() const {
  return cart ? "cart/" + QString::number(cosmetic.ID) : "farmer/rest-0?" + GM.COM->Dress(cosmetic.ID);
}
bool WardrobeEntry::Locked() const {
  return !cosmetic.owned();
}
QString WardrobeEntry::LockText() const {
  return Locked() ? cosmetic.lockText() : QString();
}
bool WardrobeEntry::Selected() const {
  return GM.COM->Current() == this;
}
bool WardrobeEntry::Equipped() const {
  return Worn(GM.PD, *this) == cosmetic.ID;
}
