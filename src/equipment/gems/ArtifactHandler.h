#pragma once

#include <map>

#include "BonusID.h"
#include "Manager.h"

class Jewel;

// The gems that the player has found, and the jewel whose sockets put them to work.
class ArtifactHandler : public Manager {
  Q_OBJECT
  QML_ANONYMOUS
  Q_MOC_INCLUDE("Jewel.h")
  Q_PROPERTY(Jewel* Jewel MEMBER jewel CONSTANT)

 public:
  static constexpr int None = -1, Sockets = 6, Loadouts = 5;

  explicit ArtifactHandler(GameManager& gm);

  void Prepare() override;
  // Before the count of transcendences is raised.
  void Transcend();

  // One roll each: after a kill in this area or on this floor of the portal, and after harvests, which raise
  // its chance.
  void DropWorldGem(int area);
  void DropPortalGem(int floor);
  void DropPlantGem(int plantID, double harvests);
  // One roll for each whole hour.
  void DropExpeditionGems(double hours);
  // What so many kills, by area or floor, bring on average.
  void DropGems(const std::map<int, double>& kills, bool portal);

  double Amount(int kind) const;
  int Dropchance(int kind) const;
  // Of a gem from one kill, from one harvest of the first plant that has it, or from an hour of an
  // expedition.
  double Chance(int kind) const;
  // The kind's factor as it works in the jewel.
  LargeNumber SocketedBonus(int kind) const;

  int OpenSockets() const { return std::min(PD.ArtifactTier + 2, Sockets); }
  int SocketOf(int kind) const;
  // A kind that the player owns, or none. It leaves the socket that it was in.
  void SetSocket(int socket, int kind);
  bool UpgradeUnlocked() const;
  bool CanUpgradeJewel() const;
  void UpgradeJewel();
  void SaveLoadout(int index, const QString& name);
  bool HasLoadout(int index) const;  // with a gem in it
  void LoadLoadout(int index);

  std::array<LargeNumber, BonusIDEnum::FREELOADERSPECIAL + 1> BonusList;  // factors by bonus id
  Jewel* jewel;

 private:
  // The kinds that can drop there, the rarest first.
  std::vector<int> DropList(int source, int place) const;
  int Pick(const std::vector<int>& kinds, double roll) const;
  // An hour's roll lies below this; some of it brings no gem.
  double ExpeditionRange(const std::vector<int>& kinds) const;
  void ProcessArtifactDrop(int kind, double gems);
  // Makes the factors anew from the record; the second also recomputes what a changed one feeds.
  void FillBonusList();
  void UpdateBonuses();
};
