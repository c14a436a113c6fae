#pragma once

#include "Cells.h"
#include "Inventory2Main.h"

// One slot of the window: a worn item's, or one of the page that is shown.
class InventoryItemController : public Shown {
  Q_OBJECT
  MADE_BY_GAME
  SHOWN(Exists, bool)  // the last page isn't whole
  SHOWN(Filled, bool)
  SHOWN(Picture, QString)
  SHOWN(Frame, QString)
  SHOWN(Locked, bool)
  SHOWN(Selected, bool)
  SHOWN(OnAnvil, bool)
  SHOWN(Dragged, bool)
  SHOWN(Inviting, bool)  // the dragged item can be worn here, or a click wears the selected one
  SHOWN(Filtered, bool)
  // The rating band: nothing while it is off.
  SHOWN(Rating, QString)
  SHOWN(Better, int)
  SHOWN(Level, QString)

 public:
  InventoryItemController(int position, Bag& bag, GameManager& gm);

  // The first selects; the second puts the item on, and so does one on its empty slot.
  Q_INVOKABLE void Click();
  Q_INVOKABLE void LongPress();
  Q_INVOKABLE void BeginDrag();
  // The dragged item is let go over this slot.
  Q_INVOKABLE void Drop();

 private:
  int Place() const;
  const ItemData& Item() const;
  LargeNumber Rated() const;

  const int position;  // its place while the first page is shown
  Bag& bag;
  GameManager& GM;
};

// What the player does in the inventory's window. An item that is selected, dragged or on the anvil stays in
// its place all the while, so nothing that happens meanwhile can lose or double it.
class Bag : public Shown {
  Q_OBJECT
  MADE_BY_GAME
  ROWS(Worn, InventoryItemController)
  ROWS(Slots, InventoryItemController)
  SHOWN(Page, int)
  SHOWN(Pages, int)
  SHOWN(Counter, QString)
  SHOWN(Fullness, double)
  SHOWN(Dragging, bool)

  // The item that is selected or on the anvil; without one, the sum of what is worn.
  SHOWN(Title, QString)
  SHOWN(Colour, QString)
  SHOWN(Description, QList<FactRow>)
  SHOWN(HasSelection, bool)
  SHOWN(CanWear, bool)
  SHOWN(SelectionLocked, bool)
  SHOWN(ScrapRefusal, QString)  // of the dragged item, or else the selected one

  SHOWN(CompareBase, bool)
  SHOWN(CompareHint, bool)
  SHOWN(SortingOwned, bool)
  SHOWN(BandOwned, bool)
  SHOWN(BandOn, bool)
  SHOWN(TrashAllHint, bool)
  SHOWN(AsksBeforeTrashAll, bool)
  SHOWN(RatingFilter, QString)
  SHOWN(BonusesFilter, QString)

 public:
  static constexpr int MAX_ITEMS_PER_PAGE = 30;

  Bag(Inventory2Main& inventory, GameManager& gm);

  void Opened();
  // Nothing is selected, dragged or on the anvil any more.
  void Unselect();

  Q_INVOKABLE void OpenPage(int page);
  Q_INVOKABLE void EndDrag();
  Q_INVOKABLE void WearSelected();
  Q_INVOKABLE void LockSelected();
  Q_INVOKABLE void SortInventory();
  Q_INVOKABLE void ClickCompareBase();
  Q_INVOKABLE void TurnEquipmentBandOnOff();

  Q_INVOKABLE void TrashSelectedItem();
  Q_INVOKABLE void DropToTrash();
  // The player has found the button, whatever he answers.
  Q_INVOKABLE void ReachForTrashAll();
  Q_INVOKABLE void TrashAll();

  // Items below the two filters are drawn pale.
  Q_INVOKABLE void TotalRatingFilteringUpdate(const QString& text);
  Q_INVOKABLE void TotalBonusesFilteringUpdate(const QString& text);

  // The sign of the difference to what is worn.
  int Better(const ItemData& item) const;
  void Select(int place);
  void Move(int from, int to);

  int selected = Inventory2Main::Nowhere;
  int dragged = Inventory2Main::Nowhere;

 private:
  const ItemData& Described() const;
  void Trash(int place);

  Inventory2Main& inventory;
  GameManager& GM;
  PlayerData& PD;
  int page = 0;
};
