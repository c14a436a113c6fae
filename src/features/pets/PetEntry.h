#pragma once

#include "Shown.h"

class GameManager;
struct PetData;

// A pet as its tile shows it, in any window.
class PetEntry : public Shown {
  Q_OBJECT
  MADE_BY_GAME
  SHOWN(Name, QString)
  SHOWN(Picture, QString)
  SHOWN(Rarity, int)
  SHOWN(Flies, bool)
  SHOWN(Owned, bool)
  SHOWN(Available, bool)
  SHOWN(Whereabouts, QString)
  SHOWN(Equipped, bool)  // in the team that the window shows
  SHOWN(InExpedition, bool)
  SHOWN(PromotionMax, bool)
  SHOWN(Level, QString)
  SHOWN(LevelShare, double)
  SHOWN(LevelExp, QString)
  SHOWN(LevelLine, QString)  // "Level 12 (40.00%)"
  SHOWN(Rank, QString)
  SHOWN(RankShare, double)
  SHOWN(RankExp, QString)
  SHOWN(RankLine, QString)

 public:
  PetEntry(int ID, Shown& screen, const GameManager& gm) : Shown(&screen), ID(ID), GM(gm) {}

 private:
  const PetData& Data() const;

  const int ID;
  const GameManager& GM;
};
