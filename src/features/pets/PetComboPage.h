#pragma once

#include <QStringList>
#include <QVariantList>

#include "Shown.h"

class GameManager;
class PetScreen;
struct PlayerData;

// The combos, one kind at a time.
class PetComboPage : public Shown {
  Q_OBJECT
  MADE_BY_GAME

 public:
  PetComboPage(PetScreen& screen, GameManager& gm);

  void Forget() { comboKind = 0; }
  SHOWN(ComboKinds, QStringList)
  SHOWN(ComboKind, int)
  SHOWN(Combos, QVariantList)  // {pets, power, active}
  Q_INVOKABLE void ChooseComboKind(int index);

 private:
  PetScreen& screen;
  PlayerData& PD;
  int comboKind = 0;
};
