#pragma once

#include "Manager.h"

class CardScreen;
Q_MOC_INCLUDE("CardScreen.h")

// Expeditions give cards power and levels, and each card multiplies one bonus. An ascension takes the
// temporary power away; a charge makes some of it permanent. A card's slot is its place in `CardsCollection`,
// its ID is that of its bonus.
class CardMain : public Manager {
  Q_OBJECT
  QML_ANONYMOUS
  Q_PROPERTY(CardScreen* Screen MEMBER Screen CONSTANT)

 public:
  explicit CardMain(GameManager& gm);
  CardScreen* Screen;

  static constexpr int count = 30;
  static int SlotOf(int32_t ID);
  static QString Picture(int32_t ID) { return "card/" + QString::number(ID); }

  void Start() override { CreateCard(); }
  void Prepare() override;
  // Adds the cards that the record lacks.
  void CreateCard();
  // Once the ascension has been counted.
  void Ascend();
  void Transcend();

  // The factors of a card's two powers, what its level adds to their effect, and all that as a share to add
  // to 1.
  static LargeNumber TempBonus(int slot, const CardData& card);
  static LargeNumber PermaBonus(int slot, const CardData& card);
  static double LevelBonus(int slot, const CardData& card);
  static LargeNumber FinalBonus(int slot, const CardData& card);
  LargeNumber GetCardBonus(int slot) const;

  void ExpGained(CardData& card, LargeNumber exp);

  void ChargeTimerPass(float seconds);
  double UntilNextCharge() const { return PD.CardChargeTimeleft / ChargeSpeed(); }
  bool ChargesFull() const { return PD.CurrentCardCharge >= PD.MaxCardCharge; }
  // No more charges come, and there is a card to spend them on.
  bool ChargesWait() const;
  CardData AfterCharge(CardData card) const;
  bool SpendCharge(int slot);

 private:
  double ChargePeriod() const;
  double ChargeSpeed() const;
};
