/*
 * Works out which step of the farm's tutorial the arrow shows, what it aims at and what it says.
 * Progress is one flag per step in PD.FirstTimeFarming; PointsAt derives the arrow from those
 * flags and the farm's state at each call, so no current step is stored. The farm and the shop
 * report actions through Followed, which passes a step that is being pointed at to Finish, and
 * that refreshes the view for the next one. Most arrows stay hidden until RefreshFirstTimeArrow
 * has set `guiding`.
 */
#include "FarmTutorial.h"

#include "FarmingMain.h"
#include "FarmingShop.h"
#include "Text.h"

namespace {

using enum FarmTutorial::Step;

struct Lesson {
  struct Label {
    int text;                    // of "FarmingMain.FirstTimeText"
    const char* icon = nullptr;  // what it speaks of
  };
  FarmTutorial::Step step;
  QStringList aims = {};
  std::vector<Label> labels = {};
};

const Lesson lessons[] = {
    {ChoosePlant, {"plant0", "field"}},
    {SowPlant, {"plot0", "field"}},
    {ReadPlant, {"plant0", "field"}, {{0, "clock"}, {1, "plant-harvest"}, {2, "plant-rank"}}},
    {Harvest, {"plot0", "field"}, {{6, "plant-harvest"}}},
    {ReadProduction, {"production0", "field"}, {{7, "healthy-potato"}, {8, "farming"}}},
    {ReadChain, {"plant1", "field"}, {{9}}},
    {ReadTools, {"tools", "field"}, {{3, "seed-bag"}, {4, "shovel"}, {5, "rake"}}},
    {OpenPrestige, {"prestige"}},
    {ReadPrestige, {}, {{10}}},
    {OpenShop, {"shop"}},
    {OpenFriesPage, {"page2", "shop"}},
    {ChooseAutoPlot, {"tile0", "shop"}},
    {BuyAutoPlot, {"tile0", "shop"}, {{11}}},
    {OpenLab, {"lab"}},
    {OpenAssembly, {"assembly"}},
};

// An unlisted step, NoStep among them, gives an empty lesson, so Aims and Hint come out empty
// without checks of their own.
Lesson LessonOf(int step) {
  const auto found = std::ranges::find(lessons, step, &Lesson::step);
  return found == std::end(lessons) ? Lesson{NoStep} : *found;
}

}  // namespace

FarmTutorial::FarmTutorial(FarmingMain& farm, GameManager& gm)
    : Shown(&farm), farm(farm), GM(gm), PD(gm.PD) {}

bool FarmTutorial::IsDone(int step) const {
  return PD.FirstTimeFarming[step] != 0;
}

bool FarmTutorial::PointsAt(int step) const {
  // The first step has no predecessor; testing step - 1 there would read before the start of the
  // record.
  const bool isNext = !IsDone(step) && (step == ChoosePlant || IsDone(step - 1));
  switch (step) {
    case ChoosePlant:
      // Comes back after it is done if the player drops the seed before sowing, since SowPlant
      // can't be followed without one.
      return guiding && (isNext || (!IsDone(SowPlant) && farm.PlantID < 1));
    case SowPlant:
      return guiding && isNext && farm.PlantID >= 1;
    case OpenPrestige:
      // This arrow, like those for the lab and the assembly, doesn't depend on `guiding`.
      return isNext && PD.FriesUnlocked;
    case OpenLab:
      return isNext && PD.GrasshopperUnlocked;
    case OpenAssembly:
      return isNext && PD.ProteinUnlocked;
    default:
      // A new game keeps the steps, but locks the fries again.
      return guiding && isNext && (step < OpenPrestige || PD.FriesUnlocked);
  }
}

int FarmTutorial::Arrow() const {
  for (int step = ChoosePlant; step <= OpenAssembly; ++step)
    if (PointsAt(step)) return step;
  return NoStep;
}

QStringList FarmTutorial::Aims() const {
  const Lesson lesson = LessonOf(Arrow());
  if (lesson.step != ChooseAutoPlot && lesson.step != BuyAutoPlot) return lesson.aims;
  // The player may have turned the shop's page, or chosen another tile.
  if (lesson.step == BuyAutoPlot && GM.FAMS->Selected() == GM.FAMS->autoPlot) return {"buy", "shop"};
  // On any other page the arrow falls back to the tab of the fries page, where the tile is.
  return GM.FAMS->CurrentPage() == FarmingShop::FriesPage ? lesson.aims : LessonOf(OpenFriesPage).aims;
}

QString FarmTutorial::Hint() const {
  QStringList lines;
  for (const auto& [text, icon] : LessonOf(Arrow()).labels)
    lines << (icon ? QStringLiteral("<sprite=%1> ").arg(icon) : QString()) +
                 Text(Indexed("FarmingMain.FirstTimeText", text));
  return lines.join('\n');
}

// ReadPrestige isn't included, so FinishReading doesn't finish it.
bool FarmTutorial::Explains() const {
  const int step = Arrow();
  return step == ReadPlant || (step >= ReadProduction && step <= ReadTools);
}

bool FarmTutorial::ToolsKnown() const {
  return IsDone(ReadTools);
}

void FarmTutorial::RefreshFirstTimeArrow() {
  guiding = true;
  // Only the first automatic plot is free. Who has it would have to pay for another before he could sow.
  if (IsDone(OpenShop) && PD.FarmingShopAutoPlotBought > 0)
    for (const Step step : {OpenFriesPage, ChooseAutoPlot, BuyAutoPlot}) PD.FirstTimeFarming[step] = 1;
  if (PointsAt(ReadPrestige)) farm.prestigePopup = true;
  const bool needsTile = PointsAt(ChooseAutoPlot) || PointsAt(BuyAutoPlot);
  // Opens the shop only from elsewhere, so a player already in it keeps the page he is on. For
  // OpenFriesPage the page isn't turned for him, as turning it is the step itself.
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

// Use this for player actions: an action done ahead of its arrow leaves the record alone, whereas
// Finish would mark the step regardless of order.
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

// Rebuilds the record from what the farm shows. With plants created but no fries ever earned, the
// first two traces hold, steps 0 to 6 are marked, and OpenPrestige is next.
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
    // Stops at the first gap, so a later trace can't mark the steps before it as done.
    if (!trace.shows) break;
    std::fill_n(PD.FirstTimeFarming.begin(), trace.last + 1, 1);
  }
  RefreshFirstTimeArrow();
}
