/*
 * Holds the chosen combo kind and offers its combos as rows of pets, power and an active mark.
 */
#pragma once

#include <QStringList>

#include "Cells.h"
#include "Shown.h"

class GameManager;
class PetScreen;
struct PlayerData;

struct ComboSight {
  CELLS(ComboSight, comboSight)
  CELL(pets, QList<int>)
  CELL(power, QString)
  CELL(active, bool)
};

// The combos, one kind at a time.
class PetComboPage : public Shown {
  Q_OBJECT
  MADE_BY_GAME

 public:
  PetComboPage(PetScreen& screen, GameManager& gm);

  void Forget() { comboKind = 0; }
  SHOWN(ComboKinds, QStringList)
  SHOWN_MEMBER(ComboKind, int, comboKind)
  SHOWN(Combos, QList<ComboSight>)
  Q_INVOKABLE void ChooseComboKind(int index);

 private:
  PetScreen& screen;
  PlayerData& PD;
  // Runs from 0 to Pet::comboKinds - 1, as ChooseComboKind refuses other values.
  int comboKind = 0;
};
