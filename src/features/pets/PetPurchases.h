#pragma once

#include "Shown.h"

class GameManager;
class PetScreen;
struct PetData;
struct PlayerData;

// What can be bought for the selected pet, and with what.
class PetPurchases : public Shown {
  Q_OBJECT
  MADE_BY_GAME

 public:
  PetPurchases(PetScreen& screen, GameManager& gm);

  SHOWN(Tokens, QString)
  SHOWN(Stock, QString)  // of this side's currency
  SHOWN(TokenOffered, bool)
  SHOWN(TokenAffordable, bool)
  SHOWN(TokenQuestion, QString)
  Q_INVOKABLE void ClickPetTokenBuyYes();
  SHOWN(PromotionOffered, bool)
  SHOWN(PromotionAffordable, bool)
  SHOWN(PromotionPrice, QString)
  SHOWN(PromotionCurrency, QString)
  SHOWN(PromotionQuestion, QString)
  Q_INVOKABLE void ConfirmPromotionBuy();

 private:
  bool PaysCandy() const;
  const PetData& SelectedPet() const;

  PetScreen& screen;
  GameManager& GM;
  PlayerData& PD;
};
