#pragma once

#include "Shop.h"

// What reincarnation points buy: six rows of nodes that last until an ascension, and a page of boosts without
// a cap that only a transcendence takes away.
class ReincarnationShop : public Shop {
  Q_OBJECT
  QML_ANONYMOUS

 public:
  explicit ReincarnationShop(GameManager& gm);

  void Opened();
  // None of the points is spent yet, and there is something to buy with them.
  bool Untried() const;
  // With the ascension's perk, every boost whose price the points reach gains a level, again and again.
  void TryToBuyReincarnationPage3();

  // After the count has risen. A restart leaves the shop alone.
  void Ascend();
  void Transcend();
  // The id of the row's title that stays from this ascension on, if there is one.
  static const char* RowKeptFrom(int ascensions);

 private:
  void AddNodes();
  void AddBoosts();
  bool RaiseForFree();
  Currency Points(bool forBoosts) const;
  QString Summary() const;
};
