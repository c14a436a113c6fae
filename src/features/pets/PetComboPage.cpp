/*
 * Fills the combo page from the player's combos, filtered by the chosen kind. The kind is an
 * index, and adding Pet::firstComboKind gives the number stored in a combo: index 2 stands for
 * 5003.
 */
#include "PetComboPage.h"

#include "GameManager.h"
#include "PetDescriptions.h"
#include "PetScreen.h"

PetComboPage::PetComboPage(PetScreen& screen, GameManager& gm) : Shown(&screen), screen(screen), PD(gm.PD) {}

QStringList PetComboPage::ComboKinds() const {
  QStringList names;
  for (int kind = 0; kind < Pet::comboKinds; ++kind)
    names << PetDescriptions::BonusName(Pet::firstComboKind + kind);
  return names;
}

QList<ComboSight> PetComboPage::Combos() const {
  QList<ComboSight> rows;
  for (const PetSpecialBonus& combo : PD.PetsSpecial)
    if (combo.BonusID == Pet::firstComboKind + comboKind)
      rows << ComboSight{.pets = QList<int>(combo.PetID.begin(), combo.PetID.end()),
                         .power = PetDescriptions::ComboPower(combo.BonusPower, combo.Additive),
                         .active = (screen.Loadout() != 0 ? combo.LoadoutActive : combo.Active) > 0};
  return rows;
}

// An index out of range changes nothing. A valid one also sets the screen's selected pet to 0,
// which is nobody.
void PetComboPage::ChooseComboKind(int index) {
  if (index < 0 || index >= Pet::comboKinds) return;
  comboKind = index;
  screen.SelectPet(0);
}
