#pragma once

#include "Manager.h"

// The feature gate: what is open follows from the record alone, each time it is asked.
class ShowUnlock : public Manager {
  Q_OBJECT
  QML_ANONYMOUS
  SHOWN(CheckUnlockText, QString)

 public:
  using Manager::Manager;

  enum Feature {
    Always,
    Quests,
    DeathPerks,
    Talents,
    Map,
    WormBreeding,
    Reincarnation,
    ReincarnationShop,
    Whack,
    Challenges,
    CowFactory,
    Ascension,
    Pets,
    Expeditions,
    Cards,
    Farming,
    Grasshoppers,
    AssemblyLine,
    Outposts,
    Portal,
    SubclassTalents,
    Transcendence,
    League,
  };

  bool Unlocked(Feature feature) const;
  QString Requirement(Feature feature) const;

  // What happens once when a feature opens: its first hint and its mark in the record. Called after progress.
  void CurrentUnlock();

  // Shows what opens a locked feature.
  void CheckUnlock(Feature feature) { checked = feature; }
  Q_INVOKABLE void CloseCheckUnlockBox() { checked = Always; }

 private:
  Feature checked = Always;
};
