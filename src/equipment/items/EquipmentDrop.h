#pragma once

#include "Cells.h"
#include "Manager.h"

struct FoundThing {
  CELLS(FoundThing, foundThing)
  CELL(name, QString)
  CELL(picture, QString)
  CELL(frame, QString)
  CELL(colour, QString)
};

// The items that enemies leave behind, and where they go.
class EquipmentDrop : public Manager {
  Q_OBJECT
  QML_ANONYMOUS
  // The latest find, for the battle to show. The count tells that there is a new one.
  SHOWN_MEMBER(Finds, int, finds)
  SHOWN_MEMBER(Find, FoundThing, found)

 public:
  using Manager::Manager;

  void Prepare() override;

  // Whether an item was made, even if it found no room.
  bool ItemDrop();
  // An item of the current area.
  ItemData GenerateItem();
  // Into the bag, or into material.
  void AddOrFilterItem(ItemData item);
  // What was found while the player was away: items while there is room, then material.
  void QuantityDropped(double qty);

  // The tier that the town's traders deal in: the top one, or one of the top three.
  int MaterialTierTrade(bool top);
  void TradeCenterGiveMaterial(int tier, double gain);

  void Announce(const FoundThing& thing);
  double RecycleRate() const;  // the material that a recycled item gives

 private:
  // How far the difficulty doubles the power of items.
  int DifficultyStep() const;
  int MaxRarity(int area) const;
  bool RollsAnotherBonus();
  void NoteRating(LargeNumber rating);
  void WhichRarity(int batches, double each);
  void PassOver(int batches, double each);
  void CountLooks(double items);

  // Apart from the hub's dice, which a save restores: loading doesn't bring the same items again.
  Random rand;
  int finds = 0;
  FoundThing found;
};
