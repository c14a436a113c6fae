#include "NewGameScript.h"

void NewGameScript::Ascension() {
  Keep(&PlayerData::RefundUpgradeOnAscension);
  // The league's ranking begins with nobody ahead.
  if (!League()) Keep(&PlayerData::AscensionCountTotal, &PlayerData::AscensionReincLevelMinusOne);
}
