/*
 * Turns the card record into the texts and numbers of the card window. A CardEntry stores only its
 * slot and reads the record through Data() on each request, while the arithmetic is left to
 * CardMain. CardScreen keeps the selection and a short-lived message, and entries report clicks
 * back to it. PreviewCharge has to run before AfterCharge is read, or the preview rests on an old
 * transfer power.
 */
#include "CardScreen.h"

#include "BonusesFunction.h"
#include "CardMain.h"
#include "Durations.h"
#include "ExpeditionCatalogue.h"
#include "Form.h"
#include "PetDescriptions.h"
#include "Text.h"

namespace {

// The display order of the slots. It has to name each slot once: a missing number would be filled
// with 0 and show slot 0 twice.
constexpr int album[CardMain::count] = {0,  26, 27, 1,  2,  3,  4, 18, 17, 7,  8,  9,  10, 23, 22,
                                        21, 20, 11, 12, 13, 14, 5, 6,  15, 16, 19, 24, 25, 28, 29};

}  // namespace

CardScreen::CardScreen(CardMain& cards, GameManager& gm) : Shown(&cards), GM(gm) {
  // Created in slot order because Album() uses a slot as the index into Cards.
  for (int slot = 0; slot < CardMain::count; ++slot) Cards << new CardEntry(slot, *this, gm);
}

void CardScreen::Select(CardEntry* card) {
  selected = card;
}

void CardScreen::PreviewCharge() {
  GM.BOF->ChargeTransfertPowerCalc();
  message.clear();
}

void CardScreen::SpendCharge() {
  if (!selected) return;
  message = GM.CAMA->SpendCharge(selected->slot) ? "<color=green>" + Text("CardMain.ChargeSpent")
                                                 : "<color=red>" + Text("CardMain.NoCharge");
  message += "</color>";
  // An earlier message may still be waiting for its removal; without the cancel, that call would
  // wipe the new message too soon.
  GM.Delayed.Cancel(this, &CardScreen::ClickNoChargePopup);
  GM.Delayed.Invoke(this, &CardScreen::ClickNoChargePopup, 5, 0);
}

QVariantList CardScreen::Album() const {
  QVariantList found;
  for (const int slot : album)
    if (Cards[slot]->InSight()) found << slot;
  return found;
}
QString CardScreen::Charges() const {
  return QString("%1/%2").arg(GM.PD.CurrentCardCharge).arg(GM.PD.MaxCardCharge);
}
QString CardScreen::NextCharge() const {
  return Form::Clock(GM.CAMA->UntilNextCharge());
}

CardEntry::CardEntry(int slot, CardScreen& screen, GameManager& gm)
    : Shown(&screen), slot(slot), screen(screen), GM(gm) {}

const CardData& CardEntry::Data() const {
  return GM.PD.CardsCollection[slot];
}

// Clicking a card that is out of sight clears the selection.
void CardEntry::SelectCard() {
  screen.Select(InSight() ? this : nullptr);
}

bool CardEntry::InSight() const {
  return Data().Found > 0 && Expedition::EvolvedCard(Data().ID, GM.PD.AscensionCount) == Data().ID;
}
QString CardEntry::Picture() const {
  return CardMain::Picture(Data().ID);
}
QString CardEntry::Name() const {
  return PetDescriptions::BonusName(Data().ID);
}
QString CardEntry::Exp() const {
  return Form::Numb(Data().CurrentExpBD, {.limit = 5, .shorten = 1}) + '/' +
         Form::Numb(Data().ExpNeededBD, Form::narrow);
}
double CardEntry::ExpShare() const {
  return Data().ExpNeededBD > 0 ? ToDouble(Data().CurrentExpBD / Data().ExpNeededBD) : 0;
}
QString CardEntry::Level() const {
  return Form::Numb(Data().Level, Form::narrow);
}
QString CardEntry::TemporaryPower() const {
  return Form::Numb(Data().PowerTempBD, Form::narrow);
}
QString CardEntry::PermanentPower() const {
  return Form::Numb(Data().PowerPermaBD, Form::narrow);
}
QString CardEntry::LevelBonus() const {
  return Form::Percent(BD(CardMain::LevelBonus(slot, Data())) * 100, Form::narrow.Decimals(2));
}
// The bonus is a factor, so 1 comes off before the percentage: 1.25 shows as 25%. LevelBonus and
// FinalBonus are shares already.
QString CardEntry::TemporaryBonus() const {
  return Form::Percent((CardMain::TempBonus(slot, Data()) - 1) * 100, Form::narrow.Decimals(2));
}
QString CardEntry::PermanentBonus() const {
  return Form::Percent((CardMain::PermaBonus(slot, Data()) - 1) * 100, Form::narrow.Decimals(2));
}
QString CardEntry::FinalBonus() const {
  return Form::Percent(CardMain::FinalBonus(slot, Data()) * 100, Form::narrow.Decimals(2));
}
bool CardEntry::Chargeable() const {
  return Data().PowerTempBD > 0;
}

// Works on a copy, so no charge is spent. An equal bonus doesn't count as better.
ChargePreview CardEntry::AfterCharge() const {
  const CardData after = GM.CAMA->AfterCharge(Data());
  const LargeNumber bonus = CardMain::FinalBonus(slot, after);
  return {.temporary = Form::Numb(after.PowerTempBD, Form::narrow),
          .permanent = Form::Numb(after.PowerPermaBD, Form::narrow),
          .bonus = Form::Percent(bonus * 100, Form::narrow.Decimals(2)),
          .better = bonus > CardMain::FinalBonus(slot, Data())};
}
