#include "NewGameScript.h"

void NewGameScript::Ascension() {
  Keep(&PlayerData::AscensionCountTotal, &PlayerData::RefundUpgradeOnAscension,
       &PlayerData::AscensionReincLevelMinusOne);
}
