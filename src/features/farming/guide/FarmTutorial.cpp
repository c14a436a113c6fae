#include "FarmTutorial.h"

#include "FarmingMain.h"
#include "FarmingShop.h"
#include "Text.h"

FarmTutorial::FarmTutorial(FarmingMain& farm, GameManager& gm)
    : Shown(&farm), farm(farm), GM(gm), PD(gm.PD) {}

bool FarmTutorial::IsDone(int step) const {
  return PD.FirstTimeFarming[step] != 0;
}

bool FarmTutorial::PointsAt(int step) const {
  const bool isNext = !IsDone(step) && (step == ChoosePlant || IsDone(step - 1));
  switch (step) {
    case ChoosePlant:
      return guiding && (isNext || (!IsDone(SowPlant) && farm.PlantID < 1));
    case SowPlant:
      return guiding && isNext && farm.PlantID >= 1;
    case OpenPrestige:
      return isNext && PD.FriesUnlocked;
    case OpenLab:
      return isNext && PD.GrasshopperUnlocked;
    case OpenAssembly:
      return isNext && PD.ProteinUnlocked;
    default:
      return guiding && isNext;
  }
}

int FarmTutorial::Arrow() const {
  for (int step = ChoosePlant; step <= OpenAssembly; ++step)
    if (PointsAt(step)) return step;
  return NoStep;
}

QString FarmTutorial::Hint() const {
  static const QHash<int, QList<int>> labels = {
      {ReadPlant, {0, 1, 2}}, {Harvest, {6}},       {ReadProduction, {7, 8}}, {ReadChain, {9}},
      {ReadTools, {3, 4, 5}}, {ReadPrestige, {10}}, {BuyAutoPlot, {11}}};
  // What a label speaks of is told by its icon.
  static const char* const icons[] = {"clock", "plant-harvest", "plant-rank",     "seed-bag", "shovel",
                                      "rake",  "plant-harvest", "healthy-potato", "farming"};
  QStringList lines;
  for (const int label : labels.value(Arrow())) {
    const QString icon =
        label < std::ssize(icons) ? QStringLiteral("<sprite=%1> ").arg(icons[label]) : QString();
    lines << icon + Text(Indexed("FarmingMain.FirstTimeText", label));
  }
  return lines.join('\n');
}

bool FarmTutorial::Explains() const {
  const int step = Arrow();
  return step == ReadPlant || (step >= ReadProduction && step <= ReadTools);
}

bool FarmTutorial::ToolsKnown() const {
  return IsDone(ReadTools);
}

void FarmTutorial::RefreshFirstTimeArrow() {
  guiding = true;
  if (PointsAt(ReadPrestige)) farm.popup = FarmingMain::PrestigePopup;
  const bool needsTile = PointsAt(ChooseAutoPlot) || PointsAt(BuyAutoPlot);
  if ((needsTile || PointsAt(OpenFriesPage)) && farm.page != FarmingMain::ShopPage) {
    farm.ShowShop();
    farm.PlantID = 0;
    if (needsTile) GM.FAMS->OpenPage(FarmingShop::FriesPage);
    if (PointsAt(BuyAutoPlot)) GM.FAMS->Select(GM.FAMS->autoPlot);
  }
  farm.RefreshUnlockStates();
}

void FarmTutorial::Finish(Step step) {
  if (IsDone(step)) return;
  PD.FirstTimeFarming[step] = 1;
  RefreshFirstTimeArrow();
}

bool FarmTutorial::Followed(Step step) {
  if (!PointsAt(step)) return false;
  Finish(step);
  return true;
}

void FarmTutorial::FinishReading() {
  if (Explains()) Finish(Step(Arrow()));
}

void FarmTutorial::SkipTutorial() {
  PD.FirstTimeFarming.fill(1);
}

void FarmTutorial::ResetTutorial() {
  const int firstPlot = PD.PlotSetup[0].ID;
  const struct {
    Step last;
    bool shows;
  } traces[] = {
      {ChoosePlant, PD.HealthyPotatoTotal != 0 || firstPlot != 0},
      {ReadTools, PD.PlantCollection[0].TotalCreated != 0 || firstPlot != 1},
      {ReadPrestige, PD.HealthyPotatoTotal >= FarmingMain::potatoesForFries && PD.FrenchFriesTotal != 0},
      {BuyAutoPlot, PD.FarmingShopAutoPlotBought != 0},
      {OpenLab, PD.FrenchFriesTotal >= FarmingMain::friesForGrasshoppers},
      {OpenAssembly, PD.FrenchFriesTotal >= FarmingMain::friesForProtein},
  };
  PD.FirstTimeFarming.fill(0);
  for (const auto& trace : traces) {
    if (!trace.shows) break;
    std::fill_n(PD.FirstTimeFarming.begin(), trace.last + 1, 1);
  }
  RefreshFirstTimeArrow();
}
