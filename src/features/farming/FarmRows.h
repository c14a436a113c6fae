#pragma once

#include "Plant.h"
#include "Shown.h"

class FarmingMain;

// A plot as the field shows it.
class PlotRow : public Shown {
  Q_OBJECT
  MADE_BY_GAME
  SHOWN(Requirement, QString)  // nothing once it is open
  SHOWN(Picture, QString)      // of what grows there
  SHOWN(Crop, QString)         // the same, ripe
  SHOWN(Tier, QString)
  SHOWN(TimeLeft, QString)
  SHOWN(Growth, double)  // 0 to 1
  SHOWN(Ripe, bool)
  SHOWN(Automatic, bool)
  SHOWN(Sowable, bool)
  SHOWN_MEMBER(Harvests, int, harvests)

 public:
  PlotRow(int index, FarmingMain& farm, GameManager& gm);

  Q_INVOKABLE void Click();

  int harvests = 0;  // counts up, so that the field can show each

 private:
  const PlotData& Plot() const { return PD.PlotSetup[index]; }

  int index;
  FarmingMain& farm;
  PlayerData& PD;
};

// A plant in the list of seeds, with its rank and production.
class PlantRow : public Shown {
  Q_OBJECT
  MADE_BY_GAME
  SHOWN(Requirement, QString)  // nothing once it is open
  SHOWN(Picture, QString)
  SHOWN(Makes, QString)  // the picture of what it produces
  SHOWN(Tier, QString)
  SHOWN(Selected, bool)
  SHOWN(GrowingTime, QString)
  SHOWN(Harvest, QString)
  SHOWN(Rank, int)
  SHOWN(RankProgress, double)
  SHOWN(RankText, QString)
  SHOWN(Production, QString)  // a second
  SHOWN(Multiplier, QString)  // of the production, from its harvests
  SHOWN(Held, QString)
  SHOWN(Harvested, QString)

 public:
  PlantRow(int index, FarmingMain& farm, GameManager& gm);

  Q_INVOKABLE void Click();

 private:
  const PlantData& Data() const;

  int index;
  FarmingMain& farm;
  GameManager& GM;
};

// Of a plant by its id: "P3", and its picture from stage 0, a sprout, to 3, ripe.
QString PlantTier(int plant);
QString PlantPicture(int plant, int stage = 3);
