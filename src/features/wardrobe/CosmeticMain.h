#pragma once

#include "Cosmetics.h"
#include "Manager.h"

struct FarmerLook;

// An outfit or a cart in its place in the wardrobe.
class WardrobeEntry : public Shown {
  Q_OBJECT
  MADE_BY_GAME
  SHOWN(Name, QString)
  SHOWN(Picture, QString)
  SHOWN(Locked, bool)
  SHOWN(LockText, QString)
  SHOWN(Selected, bool)
  SHOWN(Equipped, bool)

 public:
  WardrobeEntry(Cosmetic cosmetic, bool cart, Manager& owner, GameManager& gm)
      : Shown(&owner), cosmetic(std::move(cosmetic)), cart(cart), GM(gm) {}

  Q_INVOKABLE void ClickCosmetic();

  const Cosmetic cosmetic;
  const bool cart;

 private:
  GameManager& GM;
};

// The wardrobe: how the farmer and his cart look. What is selected is tried on; only equipping changes him.
class CosmeticMain : public Manager {
  Q_OBJECT
  QML_ANONYMOUS
  SHOWN_MEMBER(CartList, bool, cartList)
  SHOWN_MEMBER(Current, WardrobeEntry*, current)
  // The farmer as he would look with the selection, in the words of `Dress`, and his cart.
  SHOWN(TriedDress, QString)
  SHOWN(TriedCart, int)

 public:
  explicit CosmeticMain(GameManager& gm);

  void Prepare() override { current = First(); }
  void Opened();

  Q_INVOKABLE void ClickEquipmentCosmetic();
  Q_INVOKABLE void ClickCartCosmetic();
  // The entries of the open list that the player has, or knows of.
  Q_INVOKABLE QList<WardrobeEntry*> Listed() const;
  void Select(WardrobeEntry& entry);
  Q_INVOKABLE void ClickEquipCosmetic();

  // In outfit 0 he shows the items that he wears.
  FarmerLook Look(int outfit) const;
  // The same for the id of a picture: "farmer/rest-0?" + Dress(41).
  QString Dress(int outfit) const;

 private:
  WardrobeEntry* First() const { return (cartList ? carts : outfits).first(); }

  QList<WardrobeEntry*> outfits, carts;
  bool cartList = false;
  WardrobeEntry* current = nullptr;
};
