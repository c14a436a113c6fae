#pragma once

#include <QStringList>

#include "Shown.h"

class FarmingMain;
class GameManager;
struct PlayerData;

// The arrows that lead a new farmer from the first seed to the assembly lines, one step at a time.
class FarmTutorial : public Shown {
  Q_OBJECT
  MADE_BY_GAME
  SHOWN(Arrow, int)  // the step that the arrow points at
  // The controls that it means, by their names. Where the first isn't in sight, the next leads to it.
  SHOWN(Aims, QStringList)
  SHOWN(Hint, QString)
  SHOWN(Explains, bool)  // the step asks for nothing but to be read
  SHOWN(ToolsKnown, bool)

 public:
  // As they stand in the record.
  enum Step {
    NoStep = -1,
    ChoosePlant,
    SowPlant,
    ReadPlant,
    Harvest,
    ReadProduction,
    ReadChain,
    ReadTools,
    OpenPrestige,
    ReadPrestige,
    OpenShop,
    OpenFriesPage,
    ChooseAutoPlot,
    BuyAutoPlot,
    OpenLab,
    OpenAssembly,
  };
  Q_ENUM(Step)

  FarmTutorial(FarmingMain& farm, GameManager& gm);

  void Forget() { guiding = false; }
  // Shows the arrows from now on, and opens what the next one points at.
  void RefreshFirstTimeArrow();
  bool IsDone(int step) const;
  void Finish(Step step);
  // Finishes the step if its arrow is shown, and says so.
  bool Followed(Step step);

  Q_INVOKABLE void FinishReading();
  Q_INVOKABLE void SkipTutorial();
  // Back to the first step of which the farm shows no trace.
  Q_INVOKABLE void ResetTutorial();

 private:
  bool PointsAt(int step) const;

  FarmingMain& farm;
  GameManager& GM;
  PlayerData& PD;
  bool guiding = false;
};
