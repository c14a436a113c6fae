/*
 * Runs the farm: each tick grows the plots, lets every plant produce the one below it and turns
 * the lowest one's output into healthy potatoes. Lifetime totals of potatoes and fries then open
 * plots, plants and pages. Clicks sow, harvest or clear, depending on PlantID, the chosen seed,
 * and DeleteSingle, the removal mode. Plant IDs and clicked numbers start at 1 and list indexes at
 * 0; ID 0 is an empty plot and PlantID 0 no choice. CreatePlant() must size the player's lists
 * before anything indexes them.
 */
#include "FarmingMain.h"

#include "Achievements.h"
#include "AssemblerMain.h"
#include "FarmTexts.h"
#include "FarmingShop.h"
#include "Form.h"
#include "GrasshopperMain.h"
#include "NotificationManager.h"
#include "OpenCloseFeature.h"
#include "SoulMain.h"
#include "Text.h"
#include "Tutorial.h"
#include "TutorialParts.h"

namespace {

// Growing times run from 30 seconds to 37.5 days. Costs are compared with the healthy potatoes
// ever made, not with those left. The last two are given in two parts, being beyond the range of a
// double.
const struct {
  double seconds;
  LargeNumber unlockCost;
} plants[plantCount] = {{30, 0},         {120, 5000},         {300, 1e6},
                        {900, 1e22},     {3600, 1e38},        {21'600, 1e74},
                        {86'400, 1e175}, {432'000, {1, 380}}, {3'240'000, {1, 600}}};

}  // namespace

FarmingMain::FarmingMain(GameManager& gm) : Manager(gm), guide(new FarmTutorial(*this, gm)) {
  for (int plot = 0; plot < plotCount; ++plot) Plots << new PlotRow(plot, *this, gm);
  for (int plant = 0; plant < plantCount; ++plant) Plants << new PlantRow(plant, *this, gm);
}

void FarmingMain::Prepare() {
  CreatePlant();
  guide->Forget();
  ShowField();
  PlantID = 0;
  FriesPerSecond = 0;
  transcendenceRunning = false;
}

// Serves new and existing data alike: ID 0 marks a plant not yet set up, and only that one gets
// its starting values, so a second call leaves progress alone.
void FarmingMain::CreatePlant() {
  PD.PlantCollection.resize(plantCount);
  PD.PlotSetup.resize(plotCount);
  for (int index = 0; index < plantCount; ++index) {
    PlantData& plant = PD.PlantCollection[index];
    if (plant.ID == 0) {
      plant.TimeNeeded = plants[index].seconds;
      plant.UnlockCost = plants[index].unlockCost;
      plant.ExpNeeded = Plant::ExpNeededAtRank(0);
    }
    plant.ID = index + 1;
  }
  // An ID outside 0 to plantCount would index past the plant list as soon as the plot grows.
  for (PlotData& plot : PD.PlotSetup)
    if (plot.ID < 0 || plot.ID > plantCount) ResetPlot(plot);
  SetOpen(PD.PlantCollection[0]);
  SetOpen(PD.PlotSetup[0]);
}

// The flag is raised before anything is reset, so that no tick produces until ReleaseFarming()
// lowers it in the next frame. Plots come after the shop, because FarmingShopFriesKeepPlot, as the
// shop's own Transcend() leaves it, decides which of them stay open.
void FarmingMain::Transcend(int before) {
  PD.HealthyPotatoCurrent = PD.HealthyPotatoTotal = PD.FrenchFriesCurrent = PD.FrenchFriesTotal = 0;
  PD.ProteinCurrent = 0;
  PD.FriesUnlocked = PD.FriesUniqueShopUnlocked = PD.GrasshopperUnlocked = PD.ProteinUnlocked = 0;
  PD.FrenchFriesSCBonus = 1;
  PD.TimePassedFarming = 0;
  transcendenceRunning = true;
  GM.Run(ReleaseFarming());

  for (int plant = 0; plant < plantCount; ++plant) Plant(GM, plant).Reset();
  GM.FAMS->Transcend(before);
  for (int plot = 0; plot < plotCount; ++plot) {
    ResetPlot(PD.PlotSetup[plot]);
    SetOpen(PD.PlotSetup[plot], PD.FarmingShopFriesKeepPlot[plot] >= 1);
  }
  GM.GHLM->Transcend();
  GM.ASMA->Transcend();
  PlantID = 0;
  ShowField();
}

// The farm rests until the bonuses of the life before are gone.
Routine FarmingMain::ReleaseFarming() {
  co_await NextFrame{};
  transcendenceRunning = false;
}

// Does nothing while a transcendence is settling or before CreatePlant() has filled the lists.
void FarmingMain::TickPlantProduction(double seconds) {
  if (transcendenceRunning || PD.PlantCollection.empty()) return;
  GrowPlots(seconds);

  // From the top down: what a plant is given here already works in this step.
  for (int plant = plantCount - 1; plant > 0; --plant)
    if (PD.PlantCollection[plant].TotalCreated > 0)
      PD.PlantCollection[plant - 1].TotalCreated += Plant(GM, plant).TotalCreatedOutput() * seconds;

  // Taken after the chain above, so the first plant's output includes what it was just given.
  const LargeNumber potatoes = HealthyPotatoes(seconds);
  PD.HealthyPotatoCurrent += potatoes;
  PD.HealthyPotatoTotal += potatoes;
  GM.ACM->HealthyPotatoEarned(potatoes);
  if (PD.ASCFarmingShopAutoPage1 >= 1) GM.FAMS->TryToAutoBuyPage1();

  // The totals decide here rather than the unlock flags, which the tick refreshes only while
  // Farming is open.
  if (PD.FrenchFriesTotal >= friesForGrasshoppers) {
    GM.GHLM->CalcNextGrasshopper();
    GM.GHLM->Fight(seconds);
  }
  if (PD.FrenchFriesTotal >= friesForProtein) {
    const LargeNumber protein = CalcProteinPerSec() * seconds;
    PD.ProteinCurrent += protein;
    GM.ACM->ProteinCreated(protein);
  }
  if (GM.OCF->IsOpen("Farming")) RefreshUnlockStates();
  PD.TimePassedFarming += seconds;
}

// Ripe plots stop counting time, so an overrun can come only from the step that ripened them.
// Automatic plots harvest at once and start again with the same plant; the others wait for a
// click.
void FarmingMain::GrowPlots(double seconds) {
  for (int index = 0; index < plotCount; ++index) {
    PlotData& plot = PD.PlotSetup[index];
    if (!IsOpen(plot) || plot.ID < 1) continue;
    if (!HarvestReady(plot)) plot.CurrentTime += seconds;
    if (!HarvestReady(plot) || PD.FarmingShopFriesAutoPlot[index] < 1) continue;
    // A long step pays for the growths it covers: 95 seconds on a 30-second plant harvest 95 / 30
    // = 3.17 times. An overrun of up to one second counts as a single harvest.
    const bool isOverdue = plot.CurrentTime - 1 > plot.TimeNeeded && plot.TimeNeeded > 0;
    Plant(GM, plot.ID - 1).HarvestPlant(isOverdue ? plot.CurrentTime / plot.TimeNeeded : 1);
    plot.CurrentTime = 0;
    ++Plots[index]->harvests;
  }
}

// Time already grown is kept, so a shorter growing time can make a plot ripe at once. Empty plots
// are skipped, as ID - 1 would be no index.
void FarmingMain::RefreshPlotTimeNeeded() {
  for (PlotData& plot : PD.PlotSetup)
    if (plot.ID != 0) plot.TimeNeeded = Plant(GM, plot.ID - 1).GrowingTime();
}

// The seconds are raised to the exponent along with the output: 3 a second over 2 seconds, with
// bonus 1 and exponent 2, give 36. For a rate, pass 1.
LargeNumber FarmingMain::HealthyPotatoes(double seconds) const {
  return Pow(Plant(GM, 0).TotalCreatedOutput() * seconds * PD.HealthyPotatoBonus,
             GM.FAMS->Exponent(FarmingShop::Healthy));
}

// At 1e10 fries the formula gives (14.31 - 13.48) * 1.1^2, about 1, before bonus and exponent.
// Fries only set the rate and are not spent.
LargeNumber FarmingMain::CalcProteinPerSec() const {
  const LargeNumber fries = PD.FrenchFriesTotal;
  if (fries < friesForProtein) return 0;
  return Pow((Log(fries, 5.0) - 13.48) * Pow(BD(1.1), Log10(fries) - 8) * PD.ProteinBonus,
             GM.FAMS->Exponent(FarmingShop::Protein));
}

// Counts the plots that wait for a click. Rows read PlotSetup, so an empty list has to return
// first.
int FarmingMain::RipePlots() const {
  if (PD.PlotSetup.empty()) return 0;
  return std::ranges::count_if(Plots, [](const PlotRow* plot) { return plot->Ripe() && !plot->Automatic(); });
}

void FarmingMain::Opened() {
  ShowField();
  // The arrows follow the guide's words about the farm, unless she is busy with something else.
  if (PD.TutorialDisplay == 1 || TutorialParts::Done(PD, TutorialParts::Farming) ||
      GM.TUT->Withholds(TutorialParts::Farming))
    guide->RefreshFirstTimeArrow();
  RefreshUnlockStates();
  StartFriesPerSecond();
}

void FarmingMain::Closed() {
  GM.Stop(sampler);
}

// Closing the popup also emits changed(), so callers need not.
void FarmingMain::ShowField() {
  DeleteSingle = false;
  page = FieldPage;
  ClosePrestigePopup();
}

// Emits nothing itself; OpenPage() does that once the page is set.
void FarmingMain::ShowShop() {
  DeleteSingle = false;
  page = ShopPage;
  GM.FAMS->Unselect();
}

// Only ever opens things. It goes by lifetime totals, so spending closes nothing, and plants that
// are shut for good stay out.
void FarmingMain::RefreshUnlockStates() {
  for (int index = 0; index < plotCount; ++index)
    if (PD.HealthyPotatoTotal >= PlotUnlockCost[index]) SetOpen(PD.PlotSetup[index]);
  for (PlantData& plant : PD.PlantCollection)
    if (!ShutForGood(plant) && PD.HealthyPotatoTotal >= plant.UnlockCost) SetOpen(plant);

  if (PD.HealthyPotatoTotal >= potatoesForFries) PD.FriesUnlocked = 1;
  if (PD.FrenchFriesTotal >= friesForUniques) PD.FriesUniqueShopUnlocked = 1;
  if (PD.FrenchFriesTotal >= friesForGrasshoppers) PD.GrasshopperUnlocked = 1;
  if (PD.FrenchFriesTotal >= friesForProtein) PD.ProteinUnlocked = 1;
  if (PD.GrasshopperUnlocked && !PD.GrasshopperSoulUnlock)
    GM.SOM->NewGoods(&PlayerData::GrasshopperSoulUnlock);
  if (PD.ProteinUnlocked && !PD.ProteinSoulUnlock) GM.SOM->NewGoods(&PlayerData::ProteinSoulUnlock);
}

// Asking for the page already shown leads back to the field. A locked page leaves the current one
// in place and tells how many fries it takes.
void FarmingMain::OpenPage(int wanted) {
  if (wanted == page || wanted == FieldPage) {
    page = FieldPage;
  } else if (wanted == ShopPage) {
    ShowShop();
    guide->Followed(FarmTutorial::OpenShop);
  } else if (wanted == LabPage && PD.FrenchFriesTotal >= friesForGrasshoppers) {
    page = LabPage;
    DeleteSingle = false;
    GM.GHLM->Unselect();
    guide->Followed(FarmTutorial::OpenLab);
  } else if (wanted == AssemblyPage && PD.FrenchFriesTotal >= friesForProtein) {
    page = AssemblyPage;
    DeleteSingle = false;
    GM.ASMA->RefreshAssemblyLineLock();
    guide->Followed(FarmTutorial::OpenAssembly);
  } else if (wanted == LabPage || wanted == AssemblyPage) {
    const double fries = wanted == LabPage ? friesForGrasshoppers : friesForProtein;
    GM.NTM->ShowNotice(Farm::MakeInTotal(Farm::FriesNeeded(fries), PD.FrenchFriesTotal));
  }
  emit changed();
}

void FarmingMain::ClosePrestigePopup() {
  prestigePopup = false;
  guide->Followed(FarmTutorial::ReadPrestige);
  emit changed();
}

void FarmingMain::TellOfLock(LargeNumber potatoes) {
  GM.NTM->ShowNotice(Farm::MakeInTotal(Farm::PotatoesNeeded(potatoes), PD.HealthyPotatoTotal));
}

// A second click on the chosen plant drops it, and a locked one leaves no choice at all.
void FarmingMain::ClickPlant(int plant) {
  DeleteSingle = false;
  if (plant == PlantID) {
    PlantID = 0;
    // Until something has been sown, dropping the seed also takes back the guide's step of
    // choosing one.
    if (guide->IsDone(FarmTutorial::SowPlant)) return;
    PD.FirstTimeFarming[FarmTutorial::ChoosePlant] = 0;
  } else {
    const PlantData& chosen = PD.PlantCollection[plant - 1];
    PlantID = IsOpen(chosen) ? plant : 0;
    if (!IsOpen(chosen)) TellOfLock(chosen.UnlockCost);
    if (PlantID == 1) PD.FirstTimeFarming[FarmTutorial::ChoosePlant] = 1;
  }
  guide->RefreshFirstTimeArrow();
}

// The order of the cases matters: removal comes before harvest, so in that mode even a ripe plot
// is cleared without yield.
void FarmingMain::ClickPlot(int number) {
  PlotData& plot = PD.PlotSetup[number - 1];
  if (!IsOpen(plot)) {
    TellOfLock(PlotUnlockCost[number - 1]);
  } else if (DeleteSingle) {
    ResetPlot(plot);
  } else if (plot.ID == 0) {
    if (PlantID < 1) GM.NTM->ShowNotice(Text("FarmingMain.ChooseFirst"));
    // Followed() stands first so that it is called for a ripe plot too; when it returns true, the
    // harvest goes ahead whatever the growth. A harvest by hand counts once, however long the plot
    // has waited, and empties it.
    Sow(plot);
  } else if (guide->Followed(FarmTutorial::Harvest) || HarvestReady(plot)) {
    Plant(GM, plot.ID - 1).HarvestPlant(1);
    ++Plots[number - 1]->harvests;
    ResetPlot(plot);
  }
}

// Checks every condition itself, so callers may pass any plot, even with no seed chosen.
void FarmingMain::Sow(PlotData& plot) {
  if (!IsOpen(plot) || plot.ID != 0 || PlantID < 1) return;
  plot.ID = PlantID;
  plot.TimeNeeded = Plant(GM, PlantID - 1).GrowingTime();
  guide->Finish(FarmTutorial::SowPlant);
}

void FarmingMain::ClickPlantAll() {
  if (!guide->ToolsKnown()) return;
  // Judged before sowing, which would itself fill the plots and raise the notice wrongly.
  const bool full =
      std::ranges::none_of(PD.PlotSetup, [](auto& plot) { return IsOpen(plot) && plot.ID == 0; });
  if (full || PlantID < 1)
    GM.NTM->ShowNotice(Text(full ? "FarmingMain.NoFreePlot" : "FarmingMain.ChooseFirst"));
  for (PlotData& plot : PD.PlotSetup) Sow(plot);
}

// Removal and a chosen seed exclude each other: this drops the seed, and ClickPlant() ends
// removal.
void FarmingMain::ClickDeleteSingle() {
  if (!guide->ToolsKnown()) return;
  DeleteSingle = !DeleteSingle;
  PlantID = 0;
  guide->RefreshFirstTimeArrow();
}

// Ripe plots are cleared too, without being harvested.
void FarmingMain::ClickDeleteAll() {
  if (!guide->ToolsKnown()) return;
  for (PlotData& plot : PD.PlotSetup) ResetPlot(plot);
}

QString FarmingMain::HealthyPotatoText() const {
  return Form::Numb(PD.HealthyPotatoCurrent);
}
// The shop shows the fries left to spend; other pages show what a reset would bring.
QString FarmingMain::FriesText() const {
  if (page == ShopPage) return Form::Numb(PD.FrenchFriesCurrent, Form::brief);
  return '+' + Form::Numb(FriesOnReset(), Form::brief);
}
QString FarmingMain::ProteinText() const {
  return Form::Numb(PD.ProteinCurrent);
}
QString FarmingMain::ProteinRateText() const {
  return "(+" +
         Text("TranslationOneTime.PerSecond", Form::Numb(CalcProteinPerSec(), Form::usual.Decimals(2, 2))) +
         ')';
}

// An empty text means unlocked. It follows the flag, so it changes only after
// RefreshUnlockStates() has run.
QString FarmingMain::FriesLock() const {
  return PD.FriesUnlocked ? QString() : Farm::PotatoesNeeded(potatoesForFries);
}
QString FarmingMain::GrasshopperLock() const {
  if (PD.GrasshopperUnlocked) return {};
  return Text("TranslationOneTime.FriesUnlock", Form::Numb(friesForGrasshoppers, Form::wide));
}
QString FarmingMain::AssemblyLock() const {
  if (PD.ProteinUnlocked) return {};
  return Text("TranslationOneTime.FriesUnlock", Form::Numb(friesForProtein, {.limit = 4, .dec = 1}));
}
