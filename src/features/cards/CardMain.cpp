/*
 * Keeps the cards: their levels, their temporary and permanent power, and the charges that turn
 * one power into the other. A card's slot is its row in kinds, from which the bonus methods take
 * their curves, while the amounts stand in PD.CardsCollection. CreateCard has to fill that list
 * before the others index it. ChargeTimerPass earns charges, SpendCharge uses them, and FinalBonus
 * joins both powers and the level into what GetCardBonus hands out.
 */
#include "CardMain.h"

#include "Achievements.h"
#include "Algorithm.h"
#include "AscensionMilestones.h"
#include "BonusID.h"
#include "BonusesFunction.h"
#include "CardScreen.h"
#include "Durations.h"
#include "PetCatalogue.h"
#include "Steps.h"
#include "Transcendence.h"

namespace {

constexpr double firstLevelExp = 1000;

// What power is worth: each time it is multiplied by `base`, its worth is multiplied by `growth`. Without a
// growth, `weight` is added instead.
struct Curve {
  double growth, base, weight;

  LargeNumber Of(LargeNumber power) const {
    // With growth 1.2, base 1.5 and weight 0.015, a power of 2.25 is 2 steps and worth 0.015 *
    // 1.44 = 0.0216. Without growth, at base 10 and weight 0.0005, a power of 1000 is worth 3 *
    // 0.0005 = 0.0015.
    const double steps = Log(power, base);
    return growth > 0 ? weight * Pow(BD(growth), steps) : weight * steps;
  }
};

struct Kind {
  int32_t ID;
  double expGrowth;
  Curve temporary;
  // A row that names one curve uses it for both powers.
  Curve permanent = temporary;
  double perLevel = 0.02;
  LargeNumber firstExpShown = firstLevelExp;
};

// The order is part of the record: a row put in between would give the cards after it another
// kind's curves.
const Kind kinds[CardMain::count] = {
    {BonusID::ATTACKHP, 0.05f, {1.2, 1.5, 0.015}},
    {BonusID::POTATO, 0.05f, {1.2, 1.3, 0.018}},
    {BonusID::CLASSEXP, 0.05f, {1.2, 1.35, 0.016}},
    {BonusID::SKULL, 0.05f, {1.2, 1.325, 0.015}},
    {BonusID::WHACKSCORE, 0.05f, {1.2, 1.325, 0.02}},
    {BonusID::ITEMRATING, 0.05f, {1.2, 1.525, 0.002}},
    {BonusID::REINCARNATIONEXP, 0.05f, {1.2, 1.55, 0.001}},
    {BonusID::WORMQTY, 0.05f, {1.2, 1.4, 0.01}},
    {BonusID::LARVAQTY, 0.05f, {1.2, 1.3, 0.015}},
    {BonusID::LARVAEFF, 0.05f, {1.2, 1.3, 0.02}},
    {BonusID::MILKBONUS, 0.05f, {1.2, 1.35, 0.012}},
    {BonusID::BREWINGEXP, 0.05f, {1.2, 1.325, 0.011}},
    {BonusID::CALCIUMEXP, 0.05f, {1.2, 1.325, 0.01}},
    {BonusID::FERMENTINGEXP, 0.05f, {1.2, 1.4, 0.008}},
    {BonusID::RESIDUEBONUS, 0.05f, {1.2, 1.525, 0.002}},
    {BonusID::PETLEVELEXP, 0.05f, {1.2, 1.5, 0.002}},
    {BonusID::PETDMG, 0.05f, {1.2, 1.525, 0.003}},
    {BonusID::CONFECTIONEXP, 0.05f, {1.2, 1.3, 0.016}},
    {BonusID::POOPBONUS, 0.05f, {1.2, 1.325, 0.016}},
    {BonusID::PETRANKEXP, 0.05f, {1.2, 1.55, 0.001}},
    {BonusID::HEALTHYPOTATO, 0.75, {1.1, 7, 0.18}},
    {BonusID::GRASSHOPPERDAMAGE, 1.15f, {1.1, 7, 0.09}},
    {BonusID::PROTEINBONUS, 1.5, {1.1, 7, 0.045}},
    {BonusID::FRIESBONUS, 1.75, {1.1, 7, 0.009}},
    {BonusID::MININGEXP, 2.25, {1.09, 8, 0.018}, {1.1, 7, 0.027}},
    {BonusID::MININGPOWER, 2.55f, {1.08, 9, 0.0045}, {1.1, 7, 0.009}},
    {BonusID::SWEETPOTATO, 1e5, {0, 10, 0.0005}, {0, 10, 0.0004}, 0.0025, {1, 200}},
    {BonusID::SKULLPOWDER, 5e5, {0, 10, 0.0004}, {0, 10, 0.0003}, 0.0025, {1, 250}},
    {BonusID::SUBCLASSEXP, 1e8, {0, 15, 0.00035}, {0, 15, 0.00035}, 0.001, {1, 320}},
    {BonusID::SEEDCHUNKS, 1e10, {0, 40, 0.0002}, {0, 40, 0.0002}, 0.001, {1, 450}},
};

}  // namespace

CardMain::CardMain(GameManager& gm) : Manager(gm), Screen(new CardScreen(*this, gm)) {}

void CardMain::Prepare() {
  CreateCard();
  Screen->Unselect();
}

void CardMain::CreateCard() {
  PD.CardsCollection.resize(count);
  for (int slot = 0; slot < count; ++slot) {
    const Kind& kind = kinds[slot];
    // Only empty slots are filled, so cards already in the record keep their progress when Prepare
    // runs.
    if (PD.CardsCollection[slot].ID == 0)
      PD.CardsCollection[slot] = {
          .ID = kind.ID, .ExpNeededBD = kind.firstExpShown, .ExpExpo = kind.expGrowth};
  }
}

void CardMain::Ascend() {
  for (CardData& card : PD.CardsCollection) card.PowerTempBD = 0;
  // Temporary power is lost at each ascension, levels only until the count reaches
  // cardLevelsStayAt.
  if (PD.AscensionCount >= cardLevelsStayAt) return;
  PD.CurrentCardLevel = 0;
  for (CardData& card : PD.CardsCollection) {
    card.Level = 0;
    card.CurrentExpBD = 0;
    card.ExpNeededBD = firstLevelExp;
  }
}

void CardMain::Transcend() {
  PD.CardsCollection.clear();
  PD.CurrentCardLevel = 0;
  CreateCard();
}

LargeNumber CardMain::TempBonus(int slot, const CardData& card) {
  const Curve& curve = kinds[slot].temporary;
  // No power gives a plain 1 and keeps zero out of the logarithm. Curves without growth start from
  // 1.05: a power of 1000 in the example above gives 1.0515.
  return card.PowerTempBD > 0 ? (curve.growth > 0 ? 1 : 1.05) + curve.Of(card.PowerTempBD) : 1;
}

LargeNumber CardMain::PermaBonus(int slot, const CardData& card) {
  Curve curve = kinds[slot].permanent;
  // Halves the weight in a local copy; the table stays as it is.
  if (curve.growth > 0) curve.weight *= 0.5;
  return card.PowerPermaBD > 0 ? 1 + curve.Of(card.PowerPermaBD) : 1;
}

double CardMain::LevelBonus(int slot, const CardData& card) {
  return kinds[slot].perLevel * card.Level;
}

LargeNumber CardMain::FinalBonus(int slot, const CardData& card) {
  // Temporary 1.2 and permanent 1.5 make 1.8, a gain of 0.8; at level 10 with 0.02 a level it
  // becomes 0.8 * 1.2 = 0.96. A card without any power gains nothing from its level.
  return (TempBonus(slot, card) * PermaBonus(slot, card) - 1) * (1 + LevelBonus(slot, card));
}

int CardMain::SlotOf(int32_t ID) {
  // An unknown ID gives count, one past the last slot, for which GetCardBonus returns 1.
  return std::ranges::find(kinds, ID, &Kind::ID) - kinds;
}

LargeNumber CardMain::GetCardBonus(int slot) const {
  return size_t(slot) < PD.CardsCollection.size() ? FinalBonus(slot, PD.CardsCollection[slot]) + 1 : 1;
}

void CardMain::ExpGained(CardData& card, LargeNumber exp) {
  card.CurrentExpBD += exp;
  // At an ExpExpo of 0.05, level 0 needs 1000 and level 10 about 1629.
  const auto GetExpNeeded = [&](int level) { return firstLevelExp * Pow(BD(1 + card.ExpExpo), level); };
  const int levels =
      Algorithm::DoApproxLevelUp(card.Level, card.CurrentExpBD, card.ExpNeededBD, GetExpNeeded);
  if (levels <= 0) return;
  PD.CurrentCardLevel += levels;
  GM.ACM->TotalCardLevel(levels);
}

double CardMain::ChargePeriod() const {
  // In seconds. The hours come off after the factors and aren't shortened by them: with
  // SoulOldClock at 1 and one hour of CARDTIME alone, 43200 * 0.75 - 3600 = 28800.
  return 43'200 * (1 - 0.25 * PD.SoulOldClock) * (1 - Steps::WAPCardChargeTimer(PD)) -
         anHour * GM.TR->BonusList[Transcendence::CARDTIME];
}

double CardMain::ChargeSpeed() const {
  return 1 + Pet::ComboBonus(PD, Pet::Combo::CardCharges);
}

// One charge a call: what a long absence leaves owing comes with the next ones.
void CardMain::ChargeTimerPass(float seconds) {
  if (ChargesFull()) {
    // While charges are full the timer is held at a whole period, so the next charge takes its
    // full time once one is spent.
    PD.CardChargeTimeleft = ChargePeriod();
    return;
  }
  PD.CardChargeTimeleft -= seconds * ChargeSpeed();
  if (PD.CardChargeTimeleft >= 0) return;
  // Added, not set, so that time beyond zero counts toward the next charge.
  PD.CardChargeTimeleft += ChargePeriod();
  PD.CurrentCardCharge += 1;
}

bool CardMain::ChargesWait() const {
  return ChargesFull() && std::ranges::any_of(PD.CardsCollection, &CardData::Found);
}

CardData CardMain::AfterCharge(CardData card) const {
  // Permanent power is reckoned first, from the temporary power before it shrinks. With 100
  // temporary and shares of 0.1 and 0.25, permanent gains 10 and 75 stays temporary.
  card.PowerPermaBD += card.PowerTempBD * PD.ChargeTransfertPowerPerma;
  card.PowerTempBD *= 1 - PD.ChargeTransfertPowerTemp;
  return card;
}

bool CardMain::SpendCharge(int slot) {
  CardData& card = PD.CardsCollection[slot];
  if (PD.CurrentCardCharge <= 0 || card.PowerTempBD <= 0) return false;
  // Brings the shares up to date before AfterCharge reads them. The bonuses are renewed only after
  // the card has changed.
  GM.BOF->ChargeTransfertPowerCalc();
  PD.CurrentCardCharge -= 1;
  card = AfterCharge(card);
  GM.UpdateEveryStatsBonuses();
  GM.ACM->TotalChargeSpent(1);
  return true;
}
