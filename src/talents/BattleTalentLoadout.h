#pragma once

#include "BattleTalents.h"

class BattleTalentLoadout;

// One of the two places in which a class keeps a tree: the order of its purchases, its points and its
// summary.
class TalentLoadoutSlot : public Shown {
  Q_OBJECT
  MADE_BY_GAME
  SHOWN(ClassName, QString)
  SHOWN(Name, QString)
  SHOWN(Points, QString)
  SHOWN(Locked, bool)
  SHOWN(Chosen, bool)
  SHOWN(IsTemplate, bool)  // the replay of its class follows it

 public:
  TalentLoadoutSlot(int job, int place, BattleTalentLoadout& loadouts, PlayerData& PD);

  Q_INVOKABLE void Click();

 private:
  friend BattleTalentLoadout;

  void Write();
  bool Empty() const;
  // The tree was bought in this order, as far as it has come.
  bool HoldsTree() const;

  const int job;
  const int place;  // 0 or 1
  BattleTalentLoadout& loadouts;
  PlayerData& PD;
};

// The trees that the player has saved, to have them bought again in the next life.
class BattleTalentLoadout : public Manager {
  Q_OBJECT
  QML_ANONYMOUS
  SHOWN_MEMBER(IsOpen, bool, open)
  ROWS(Slots, TalentLoadoutSlot)
  ROWS(Sums, TalentSum)  // of the chosen slot
  SHOWN_MEMBER(AnyChosen, bool, CurrentLoadout)
  SHOWN(ChosenName, QString)
  SHOWN(SaveRefusal, QString)
  SHOWN(LoadRefusal, QString)
  SHOWN(AutoLoadoutOn, bool)
  SHOWN(AutoLoadoutLocked, bool)
  SHOWN_MEMBER(TellsOfAutoLoadout, bool, tellsOfAutoLoadout)  // in the place of the sums
  SHOWN_MEMBER(PopupText, QString, popup)

 public:
  explicit BattleTalentLoadout(GameManager& gm);

  void Prepare() override;

  Q_INVOKABLE void OpenTalentLoadoutWindow();
  void CloseLoadoutWindow();
  Q_INVOKABLE void ChangeLoadoutName(const QString& name);
  Q_INVOKABLE void LoadoutSave();
  Q_INVOKABLE void LoadoutSelect();
  Q_INVOKABLE void AutoLoadoutOnOff();

  // Before a new life empties the tree, if the player has switched that on and the first slot's is smaller.
  bool WillAutoSave() const;
  void LoadoutAutoSave();
  // The tree has an order that neither slot holds.
  bool Unsaved() const;
  // A new life as this class finds an order to replay.
  bool Guides(int job) const;
  // The order that the current class replays; null if it has none.
  const Talents::PerNode* Template() const;

 private:
  friend TalentLoadoutSlot;

  TalentLoadoutSlot* SlotOf(int job, int place) const { return Slots[2 * (job - 1) + place]; }
  void OpenPopupBox(const QString& text, double seconds);
  void ClosePopupBox() { popup.clear(); }

  bool open = false;
  TalentLoadoutSlot* CurrentLoadout = nullptr;
  bool tellsOfAutoLoadout = false;
  QString popup;
};
