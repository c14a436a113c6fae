#pragma once

#include "CardShop.h"

// The skull shop: 28 death perks. Skulls buy them until the fortieth ascension, when they turn to powder.
class BattleDeathUpgrade : public CardShop {
  Q_OBJECT
  QML_ANONYMOUS

 public:
  // In the order of the pages.
  // clang-format off
  enum Perk : int {
    Attack, HP, AttackSpeed, Critical, Evade, Drop,
    BoostAttack, BoostHP, BoostPotato, BoostClassExp, BoostEfficiency, BoostSkulls, BoostConfection,
    BoostMilk, BoostCalcium, BoostFermenting,
    SpawnSpeed, SpawnMore, FewerPerWave, MostAlive, PotatoAttack, PotatoHP,
    ConfectionExp, ReincarnationExp, BrewExp, WhackScore, ItemRating, WormQty,
  };
  // clang-format on

  explicit BattleDeathUpgrade(GameManager& gm);

  LargeNumber GetCost(int perk, double level) const override;

  void AutoBuyCheapestPerk(int units) { AutoBuyCheapest(units); }

  // Skulls and perks end with the life, but for those that the player has earned to keep.
  void Reincarnate();
  void Ascend();
  // Brings back the perks that were put aside for the challenge that is ending.
  void SkullPage3();

 private:
  const Card& CardAt(int perk) const override;
  QString Requirement(int perk) const override;
  bool PageInSight(int page) const override;
  QString PageTitle(int page) const override;
  QString Refusal(int perk) const override;
  bool BoughtByItself(int perk) const override;
  double ShownLevel(int perk) const override;
  QString Effect(int perk, double level, int count) const override;
  void Feed(int perk, bool important) override;
  void CountForQuest(double levels) override;
  bool Sweep() override;
};
