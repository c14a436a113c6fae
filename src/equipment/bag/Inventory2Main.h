#pragma once

#include "Manager.h"

class Bag;
class EnhancingItemController;

// What the farmer owns: the gear he wears, the items in his bag and the material that enhances them.
class Inventory2Main : public Manager {
  Q_OBJECT
  QML_ANONYMOUS
  Q_MOC_INCLUDE("Bag.h")
  Q_MOC_INCLUDE("EnhancingItemController.h")
  Q_PROPERTY(Bag* Bag MEMBER bag CONSTANT)
  Q_PROPERTY(EnhancingItemController* Anvil MEMBER anvil CONSTANT)

 public:
  explicit Inventory2Main(GameManager& gm);

  void Prepare() override;
  void Frame(float seconds) override;
  void Ascend();

  LargeNumber GetEquipmentBonus(int kind) const;
  // After a change to the worn items or to what they depend on.
  void UpdateEquippedBonuses();
  // The same, and all that depends on them.
  void UpdateTotals();

  // Places: first the six worn items by their type, then the bag.
  static constexpr int Nowhere = -1, FirstInBag = 6;
  bool IsPlace(int place) const;
  // An empty item where there is none.
  const ItemData& At(int place) const;
  bool CanSwap(int place, int other) const;
  void Swap(int place, int other);
  void ToggleLock(int place);
  // Whether there was an item that may be scrapped.
  bool Scrap(int place);
  void SortInventory();

  int InvSlotFilled() const;
  bool HasRoom() const { return InvSlotFilled() < PD.MaxInventory; }
  bool FullFlashing() const { return !HasRoom() && PD.InventoryFullFlashing == 0; }
  void AddItem(ItemData item);
  // What was worn in its place is gone.
  void PutOn(ItemData item);
  void UpdateInventorySize(int size);

  double RefineCost(const ItemData& item, double levels) const;
  bool CanRefine(const ItemData& item, double levels) const;
  void RefineItem(int place, double levels);

  double GetRefineMaterial(int tier) const;
  void AddRefineMaterial(int tier, double amount);
  // The same, counted for the achievement.
  void EarnMaterial(int tier, double amount);
  // What converting into a tier would bring, and doing it.
  double ConvertRefineMaterialsGain(int tier) const;
  void ConfirmConvertRefineMaterials(int tier);

  Bag* bag;
  EnhancingItemController* anvil;

 private:
  ItemData& Stored(int place);
  void InitEquipment();
  std::vector<int> UnlockedPlaces() const;  // of the bag, the empty ones too
  bool Worse(int place, int other) const;
  int FirstConverted(int tier) const;

  std::vector<float> scrapWait;  // by place: the seconds until a new item may be scrapped
};
