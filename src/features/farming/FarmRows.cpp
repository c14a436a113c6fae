/*
 * Turns single plots and plants into the texts, pictures and numbers on display. Rows keep no copy
 * of plot or plant data: getters read it afresh by an index from 0. Clicks go to FarmingMain with
 * that index plus 1, and changed() is emitted after them.
 */
#include "FarmRows.h"

#include "FarmTexts.h"
#include "FarmingMain.h"
#include "Form.h"
#include "Text.h"

QString PlantTier(int plant) {
  return plant ? 'P' + QString::number(plant) : QString();
}
// Plant 3 at stage 1 gives "plant/3-1"; ID 0, an empty plot, has no picture.
QString PlantPicture(int plant, int stage) {
  return plant ? QStringLiteral("plant/%1-%2").arg(plant).arg(stage) : QString();
}

PlotRow::PlotRow(int index, FarmingMain& farm, GameManager& gm)
    : Shown(&farm), index(index), farm(farm), PD(gm.PD) {}

void PlotRow::Click() {
  farm.ClickPlot(index + 1);
  emit farm.changed();
}

QString PlotRow::Requirement() const {
  return IsOpen(Plot()) ? QString() : Farm::PotatoesNeeded(PlotUnlockCost[index]);
}
// Growth from 0 to 1 is spread over stages 0 to 3, so full growth gives the ripe picture.
QString PlotRow::Picture() const {
  return PlantPicture(Plot().ID, ToInt(3 * Growth()));
}
QString PlotRow::Crop() const {
  return PlantPicture(Plot().ID);
}
QString PlotRow::Tier() const {
  return PlantTier(Plot().ID);
}
QString PlotRow::TimeLeft() const {
  return Farm::PlotTimeleft(Plot().TimeNeeded - Plot().CurrentTime);
}
// 15 of 60 seconds give 0.25. The empty plot returns before the division, and a ripe one counts as
// 1 however far its time has run on.
double PlotRow::Growth() const {
  if (Plot().ID == 0) return 0;
  return HarvestReady(Plot()) ? 1 : Max(0.0, ToDouble(Plot().CurrentTime) / ToDouble(Plot().TimeNeeded));
}
bool PlotRow::Ripe() const {
  return IsOpen(Plot()) && Plot().ID > 0 && HarvestReady(Plot());
}
bool PlotRow::Automatic() const {
  return IsOpen(Plot()) && PD.FarmingShopFriesAutoPlot[index] > 0;
}
// The same conditions under which FarmingMain::Sow() accepts a plot.
bool PlotRow::Sowable() const {
  return IsOpen(Plot()) && Plot().ID == 0 && farm.PlantID > 0;
}

PlantRow::PlantRow(int index, FarmingMain& farm, GameManager& gm)
    : Shown(&farm), index(index), farm(farm), GM(gm) {}

const PlantData& PlantRow::Data() const {
  return GM.PD.PlantCollection[index];
}

void PlantRow::Click() {
  farm.ClickPlant(index + 1);
  emit farm.changed();
}

QString PlantRow::Requirement() const {
  return IsOpen(Data()) ? QString() : Farm::PotatoesNeeded(Data().UnlockCost);
}
QString PlantRow::Picture() const {
  return PlantPicture(index + 1);
}
// Each plant makes the one before it, whose ID equals this index: index 2 is plant 3 and shows
// plant 2. The first makes healthy potatoes.
QString PlantRow::Makes() const {
  return index == 0 ? QStringLiteral("icon/healthy-potato") : PlantPicture(index);
}
QString PlantRow::Tier() const {
  return PlantTier(index + 1);
}
bool PlantRow::Selected() const {
  return farm.PlantID == index + 1;
}
QString PlantRow::GrowingTime() const {
  return Farm::ShortTimeWithUnit(Plant(GM, index).GrowingTime());
}
QString PlantRow::Harvest() const {
  return Form::Numb(Plant(GM, index).ManuallyCreatedOutput(), Form::tight.Decimals(1, 2));
}
int PlantRow::Rank() const {
  return Data().Rank;
}
double PlantRow::RankProgress() const {
  return Data().ExpNeeded > 0 ? ToDouble(Data().CurrentExp / Data().ExpNeeded) : 0;
}
// Past 1e10 needed, the share in percent replaces the pair of amounts.
QString PlantRow::RankText() const {
  if (Data().ExpNeeded > 1e10) return Form::Percent(BD(100 * RankProgress()), Form::fine);
  return Form::Numb(Data().CurrentExp, {.limit = 3, .dec = 1}) + '/' +
         Form::Numb(Data().ExpNeeded, {.limit = 3, .dec = 1});
}

// The first plant's figure is in healthy potatoes, with their bonus and exponent applied; the
// others show the plain output that the tick hands to the plant below.
QString PlantRow::Production() const {
  const LargeNumber output = index == 0 ? farm.HealthyPotatoes(1) : Plant(GM, index).TotalCreatedOutput();
  return Text("TranslationOneTime.PerSecond", Form::Numb(output, Form::tight.Decimals(2)));
}
QString PlantRow::Multiplier() const {
  return Farm::Factor(Plant(GM, index).ManuallyCreatedBonus());
}
// Includes what the plant above has produced, which Harvested() leaves out.
QString PlantRow::Held() const {
  return Form::Numb(Data().TotalCreated, Form::tight);
}
QString PlantRow::Harvested() const {
  return Form::Numb(Data().ManuallyCreated, Form::tight.Decimals(1));
}
