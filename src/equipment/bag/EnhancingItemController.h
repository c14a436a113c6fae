#pragma once

#include "Inventory2Main.h"

// The material of one tier.
class MaterialPile : public Shown {
  Q_OBJECT
  MADE_BY_GAME
  SHOWN(Present, bool)
  SHOWN(Name, QString)
  SHOWN(Amount, QString)
  SHOWN(Picture, QString)
  SHOWN(AutoTarget, bool)
  SHOWN(Convertible, bool)
  SHOWN(ConversionQuestion, QString)

 public:
  MaterialPile(int tier, EnhancingItemController& anvil, GameManager& gm);

  // Converts lower material into this.
  Q_INVOKABLE void ConvertRefineMaterials();
  // Lets all lower material become this from now on, or ends that.
  Q_INVOKABLE void SetMaterialConversionLevel();

 private:
  const int tier;
  EnhancingItemController& anvil;
  GameManager& GM;
};

// The anvil, on which material makes an item stronger, and the piles of material beside it.
class EnhancingItemController : public Shown {
  Q_OBJECT
  MADE_BY_GAME
  SHOWN(Unlocked, bool)
  SHOWN(Untried, bool)  // a newcomer has the material for something that he wears, and nothing enhanced
  SHOWN(Busy, bool)
  SHOWN(Picture, QString)
  SHOWN(Frame, QString)
  SHOWN(Level, QString)
  SHOWN(Levels, QString)
  SHOWN(Cost, QString)
  SHOWN(Material, QString)
  SHOWN(Stock, QString)  // of that material, with its name
  SHOWN(Affordable, bool)

  ROWS(Piles, MaterialPile)
  SHOWN(ConversionHint, QString)

 public:
  EnhancingItemController(Inventory2Main& inventory, GameManager& gm);

  // Whether the anvil is open; if not, the player is told what opens it.
  Q_INVOKABLE bool CheckUnlock();
  // Takes the selected item, or gives back the one that it has.
  Q_INVOKABLE void Click();
  Q_INVOKABLE void Drop();
  Q_INVOKABLE void RefineValueChanged(const QString& text);
  Q_INVOKABLE void RefineSelectedItem();

  double LevelsToBuy() const;

  int source = Inventory2Main::Nowhere;  // the place of the item that lies on it

 private:
  const ItemData& Item() const { return inventory.At(source); }
  void Take(int place);

  Inventory2Main& inventory;
  GameManager& GM;
  PlayerData& PD;
};
