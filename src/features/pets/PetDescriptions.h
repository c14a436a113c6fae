#pragma once

#include "Cells.h"
#include "PetCatalogue.h"

class GameManager;
class PetMain;

// What the player is told about pets and teams. Lines are drawn by PetLines.qml: each is an icon, a name, a
// value and a remark, and one without an icon is a heading.
class PetDescriptions {
 public:
  explicit PetDescriptions(const GameManager& GM);

  // What a team gives to the farmer, with the combos that have this mark.
  QList<FactRow> GetTeamBonus(Pet::Team team, int32_t PetSpecialBonus::*active) const;
  // Who is missing, damage, bonuses and synergy.
  QList<FactRow> GetExpeditionLoadoutBonus(int loadout) const;
  QList<FactRow> GetPetEquippedBonus(const PetData& pet) const;
  QList<FactRow> GetPetDungeonBonus(const PetData& pet) const;

  // The few words on a tile that say where the pet is found, and the whole story.
  QString PetUnlock(const PetData& pet) const;
  QString LockInfo(const PetData& pet) const;
  // How an owned pet was caught, and how it is promoted.
  QString CaptureLine(const PetData& pet) const;
  QString GetPrestigeString(const PetData& pet) const;

  static QString BonusName(int bonus);  // of all three sorts
  static QString ComboPower(double power, bool percent);

 private:
  FactRow BonusLine(int bonus, LargeNumber share, const QString& remark = {}) const;
  QString PlaceName(const PetData& pet) const;
  QString FromAchievement(const PetData& pet) const;
  QString FirstFloor(const PetData& pet) const;

  const PlayerData& PD;
  const PetMain& PETM;
};
