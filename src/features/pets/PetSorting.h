#pragma once

#include <QStringList>
#include <QVariantList>

#include "Shown.h"

class GameManager;
class PetScreen;
struct PlayerData;

// Which pets the collection shows, and in what order.
class PetSorting : public Shown {
  Q_OBJECT
  MADE_BY_GAME

 public:
  PetSorting(PetScreen& screen, GameManager& gm);

  void Reorder();
  SHOWN(Order, QVariantList)
  SHOWN(Sorts, QStringList)
  SHOWN(Sort, int)
  SHOWN(Filters, QStringList)
  SHOWN(Filter, int)
  Q_INVOKABLE void SetSecondSort(int index);
  Q_INVOKABLE void SortBy(int filter);

 private:
  PetScreen& screen;
  GameManager& GM;
  PlayerData& PD;
  std::vector<int32_t> order;  // kept, so that no tile moves away under a finger
};
