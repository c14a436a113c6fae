/*
 * Turns what a player types or picks into the amount that three features move at a time, and keeps
 * it in the record with four presets per feature. One set of methods serves the three, since a
 * field reaches the record through a table of member pointers. Enter remembers whether the entry
 * was a percentage, and SavePreset goes by that memory to store a share or a fixed amount.
 * LoadPreset turns a stored share back into an amount, using the stock of that moment.
 */
#include "InputValue.h"

#include "Form.h"
#include "NotificationManager.h"
#include "Typed.h"

namespace {

// The record names the fields of the three features alike.
#define SLOTS(feature, stock)                                                           \
  {                                                                                     \
    &PlayerData::feature##InputBD,                                                      \
        {{&PlayerData::feature##CustomInput1BD, &PlayerData::feature##CustomInput2BD,   \
          &PlayerData::feature##CustomInput3BD, &PlayerData::feature##CustomInput4BD}}, \
        {{&PlayerData::feature##CustomInputID1, &PlayerData::feature##CustomInputID2,   \
          &PlayerData::feature##CustomInputID3, &PlayerData::feature##CustomInputID4}}, \
        &PlayerData::feature##CustomUnlocked, stock                                     \
  }

const AmountField::Slots wormSlots = SLOTS(Worm, [](const PlayerData& PD) { return PD.CurrentWormPoopBD; });
const AmountField::Slots cowSlots = SLOTS(Cow, [](const PlayerData& PD) { return PD.CurrentMilkBD; });
// Percentages are taken of the grasshoppers still free: with 100 in total and 30 assigned, "50%"
// gives 35.
const AmountField::Slots grasshopperSlots =
    SLOTS(Grasshopper, [](const PlayerData& PD) { return PD.GrasshopperTotal - PD.GrasshopperAssigned; });

}  // namespace

// The slots are held by reference and must outlive the field, as the constant tables above do.
AmountField::AmountField(const Slots& record, Manager& owner, GameManager& gm)
    : Shown(&owner), record(record), GM(gm), PD(gm.PD) {}

QString AmountField::Text() const {
  return Form::Numb(PD.*record.amount, Form::rough);
}

// Leaving the field with its text unchanged keeps the remembered percentage too, so a share typed
// before can still be saved as one.
void AmountField::Enter(const QString& text) {
  // The game's own text is shortened: reading it back would change the amount.
  if (text == Text()) return;

  const QString entry = Tidy(text);
  LargeNumber amount;
  percentage = 0;
  if (entry.endsWith(u'%')) {
    percentage = ParseLargeNumber(entry.chopped(1)).value_or(0);
    // The share becomes a plain amount at once: "50%" of a stock of 300 stores 150, and later
    // changes of the stock do not move it.
    amount = record.stock(PD) * (percentage * 0.01);
  } else {
    amount = ReadNumber(entry).value_or(0);
  }
  // Zero, negative, unreadable and infinite entries become 1, as does a share of an empty stock.
  // The percentage is dropped with them, so that a later save stores the plain 1.
  if (!(amount > 0) || !IsFinite(amount)) amount = 1, percentage = 0;
  PD.*record.amount = amount;
  emit changed();
}

void AmountField::LoadPreset(int number) {
  if (!IsPreset(number)) return;
  const LargeNumber value = PD.*record.presets[number];
  const bool isShare = PD.*record.percentages[number] != 0;
  // A share gives at least 1: a saved 25 means 50 with a stock of 200, and 1 with a stock of 2.
  PD.*record.amount = isShare ? Max(1, record.stock(PD) * 0.01 * value) : value;
  GM.NTM->SaveLoadCustomInput(NotificationManager::Loaded);
  emit changed();
}

void AmountField::SavePreset(int number) {
  if (!IsPreset(number)) return;
  const bool isShare = percentage > 0;
  // Flag and value belong together, as the flag decides how LoadPreset and PresetTexts read the
  // number.
  PD.*record.percentages[number] = isShare;
  PD.*record.presets[number] = isShare ? percentage : PD.*record.amount;
  GM.NTM->SaveLoadCustomInput(NotificationManager::Saved);
  emit changed();
}

QStringList AmountField::PresetTexts() const {
  QStringList texts;
  for (int number = 0; IsPreset(number); ++number)
    texts << Form::Numb(PD.*record.presets[number], Form::rough) +
                 (PD.*record.percentages[number] != 0 ? "%" : "");
  return texts;
}

int AmountField::PresetsUnlocked() const {
  // The first preset counts as unlocked even while the record holds 0.
  return std::max(1, PD.*record.unlocked);
}

InputValue::InputValue(GameManager& gm)
    : Manager(gm),
      worms(new AmountField(wormSlots, *this, gm)),
      cows(new AmountField(cowSlots, *this, gm)),
      grasshoppers(new AmountField(grasshopperSlots, *this, gm)) {}

// Forgets the typed percentages, so a preset saved before the next entry stores the plain amount
// from the record.
void InputValue::Prepare() {
  for (AmountField* field : {worms, cows, grasshoppers}) field->Prepare();
}
