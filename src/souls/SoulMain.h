#pragma once

#include "Shop.h"

struct Potion;
struct SoulGood;

// Souls and their shop. What it sells outlives every reset.
class SoulMain : public Shop {
  Q_OBJECT
  QML_ANONYMOUS
  SHOWN_MEMBER(Quantity, int, quantity)  // of potions, to buy or to use
  SHOWN(UseRefusal, QString)
  SHOWN(BuyPotsConfirmation, QString)  // empty for what is bought without a question

 public:
  explicit SoulMain(GameManager& gm);

  void Prepare() override;

  void SoulCalc();
  // Returns how many were added: no more than the record can hold.
  int Grant(int souls, int32_t PlayerData::*source = &PlayerData::FreeSoul);
  void Spend(int souls);
  // Most rewards grow by a hundredth with each ascension.
  int WithAscensions(int souls) const;
  // The highest level of an item.
  int howManyLevel() const;
  // Progress has brought new goods into the shop.
  void NewGoods(int32_t PlayerData::*unlocked);

  void Opened();
  void OpenPage(int page) override;
  void Select(ShopTile* tile) override;
  Q_INVOKABLE void ChooseQuantity(int potions);
  Q_INVOKABLE void ClickUse();

 private:
  bool HasNews(int page) const { return PD.LightActivated >> page & 1; }
  void AddPotions();
  void AddItems();
  QString CapNote(double capped) const;
  void AddIdlers();
  void Sell(const SoulGood& good);
  QString Describe(const Potion& potion) const;
  const Potion* SelectedPotion() const;

  int quantity = 1;
};
