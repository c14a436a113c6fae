#pragma once

#include "FarmRows.h"
#include "FarmTutorial.h"
#include "Manager.h"

// The farm: plants grow on plots and make healthy potatoes, which a prestige turns into fries. All the fries
// ever earned bring grasshoppers and protein.
class FarmingMain : public Manager {
  Q_OBJECT
  MADE_BY_GAME
  ROWS(Plots, PlotRow)
  ROWS(Plants, PlantRow)
  Q_PROPERTY(FarmTutorial* Guide MEMBER guide CONSTANT)
  SHOWN_MEMBER(PrestigePopup, bool, prestigePopup)  // the guide raises it too
  Q_PROPERTY(bool DeleteSingle MEMBER DeleteSingle NOTIFY changed)
  SHOWN(HealthyPotatoText, QString)
  SHOWN(FriesText, QString)  // in hand while the shop is open, else what a prestige would bring
  SHOWN(ProteinText, QString)
  SHOWN(ProteinRateText, QString)
  // What opens each of them; nothing once it is open.
  SHOWN(FriesLock, QString)
  SHOWN(GrasshopperLock, QString)
  SHOWN(AssemblyLock, QString)
  SHOWN(FriesPrestigePopupText, QStringList)  // its paragraphs
  SHOWN(CanPrestige, bool)
  SHOWN(RunTooShort, bool)

 public:
  enum Page { FieldPage, ShopPage, LabPage, AssemblyPage };
  Q_ENUM(Page)
  SHOWN_MEMBER(CurrentPage, FarmingMain::Page, page)

  // What must have been earned: healthy potatoes in one run, fries in all.
  static constexpr double potatoesForFries = 1e16;
  static constexpr double friesForUniques = 1000;
  static constexpr double friesForGrasshoppers = 2500;
  static constexpr double friesForProtein = 1e10;

  explicit FarmingMain(GameManager& gm);
  void Prepare() override;
  void CreatePlant();
  // The whole farm starts anew, with its shop, contagions and lines. `before`: the transcendences before this
  // one.
  void Transcend(int before);

  void TickPlantProduction(double seconds);
  void RefreshPlotTimeNeeded();
  // The healthy potatoes that the first plant makes in this time.
  LargeNumber HealthyPotatoes(double seconds) const;
  LargeNumber CalcProteinPerSec() const;
  int RipePlots() const;

  void Opened();
  void Closed();
  void RefreshUnlockStates();
  // The open page leads back to the field.
  Q_INVOKABLE void OpenPage(int wanted);
  void ShowShop();
  Q_INVOKABLE void ClosePrestigePopup();

  // Both count from 1.
  void ClickPlant(int plant);
  void ClickPlot(int plot);
  Q_INVOKABLE void ClickPlantAll();
  Q_INVOKABLE void ClickDeleteSingle();
  Q_INVOKABLE void ClickDeleteAll();

  LargeNumber FriesOnReset() const;
  Q_INVOKABLE void ClickFriesPrestigeButton();
  Q_INVOKABLE void PrestigeToGetFries();

  FarmTutorial* guide;
  Page page = FieldPage;
  bool prestigePopup = false;
  int PlantID = 0;  // the plant chosen for sowing, 0 for none
  bool DeleteSingle = false;
  LargeNumber FriesPerSecond;  // how fast a prestige's fries grew in the last seconds

 private:
  void ShowField();
  void Sow(PlotData& plot);
  void TellOfLock(LargeNumber potatoes);
  void GrowPlots(double seconds);
  Routine ReleaseFarming();

  LargeNumber FriesBeforeSoftCap() const;
  void StartFriesPerSecond();
  Routine CalcFriesPerSecond();
  void BuyImprovements(int plant);

  bool transcendenceRunning = false;
  RoutineID sampler{};
};
