#pragma once

#include "ArtifactHandler.h"

// One kind of gem in the window's tray.
class Artifact : public Shown {
  Q_OBJECT
  MADE_BY_GAME
  SHOWN(Name, QString)
  SHOWN(Picture, QString)
  SHOWN(Icon, QString)
  SHOWN(Amount, QString)
  SHOWN(Owned, bool)
  SHOWN(Locked, bool)
  SHOWN(Socketed, bool)
  SHOWN(Selected, bool)

 public:
  Artifact(int kind, Jewel& jewel, GameManager& gm);

  Q_INVOKABLE void SelectGem();

 private:
  const int kind;
  Jewel& jewel;
  GameManager& GM;
};

class JewelSocket : public Shown {
  Q_OBJECT
  MADE_BY_GAME
  SHOWN(Open, bool)
  SHOWN(Selected, bool)
  SHOWN(Inviting, bool)  // it is empty, and a click puts the selected gem in
  SHOWN(Gem, Artifact*)

 public:
  JewelSocket(int socket, Jewel& jewel, GameManager& gm);

  Q_INVOKABLE void SelectGemSlot();

 private:
  const int socket;
  Jewel& jewel;
  GameManager& GM;
};

// What the player does in the jewel's window.
class Jewel : public Shown {
  Q_OBJECT
  MADE_BY_GAME
  ROWS(Gems, Artifact)
  ROWS(Sockets, JewelSocket)
  SHOWN(Picture, QString)
  // The panel tells of the selected gem, of the next upgrade, or of all that the jewel gives.
  SHOWN(Title, QString)
  SHOWN(Name, QString)
  SHOWN(Description, QString)
  SHOWN(CanEquip, bool)
  SHOWN(CanUnequip, bool)
  SHOWN(CanUpgrade, bool)
  SHOWN(InvitesUpgrade, bool)  // the panel asks for a click on the jewel
  SHOWN(LoadoutNames, QStringList)
  SHOWN_MEMBER(Loadout, int, loadout)
  SHOWN(LoadRefusal, QString)

 public:
  Jewel(ArtifactHandler& handler, GameManager& gm);

  // Nothing is selected any more.
  void Unselect();

  // Turns the panel between the next upgrade and the totals.
  Q_INVOKABLE void SelectJewel();
  Q_INVOKABLE void EquipGem();
  Q_INVOKABLE void UnequipGem();
  Q_INVOKABLE void UpgradeJewel();

  Q_INVOKABLE void SelectLoadout(int index);
  Q_INVOKABLE void SaveLoadout(const QString& name);
  Q_INVOKABLE void LoadLoadout();

  int selectedKind = ArtifactHandler::None;
  int selectedSocket = ArtifactHandler::None;

 private:
  QString GemText() const;
  QString UpgradeText() const;
  QString TotalsText() const;

  ArtifactHandler& handler;
  GameManager& GM;
  PlayerData& PD;
  bool showsUpgrade = false;
  int loadout = 0;
};
