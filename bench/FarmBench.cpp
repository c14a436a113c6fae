/*
 * Times the farm twice over: its rules alone, in steps on a late farm, and its shop as painted on
 * a window without a screen. The shop's benchmarks call StartQt before they make a ShopOnScreen,
 * since its window needs the application. Each iteration then ends with Frame, which lets the game
 * and the window go on for 1/60 s.
 */
#include <benchmark/benchmark.h>

#include <QGuiApplication>

#include "../tests/StillMachine.h"
#include "FarmingMain.h"
#include "FarmingShop.h"
#include "NewGameScript.h"
#include "PlayedGames.h"
#include "Playtest.h"

namespace {

// Twelve automatic plots, all nine plants, automatic buying and twelve contagions under attack.
void LateFarmStep(benchmark::State& state) {
  GameManager GM{StillMachine()};
  PlayerData& PD = GM.PD;
  GM.NGS->Step1();
  PD.HealthyPotatoTotal = {1, 3000};
  PD.FrenchFriesTotal = 1e300;
  PD.ASCFarmingShopAutoPage1 = 1;
  PD.FarmingShopFriesAutoPlot.assign(plotCount, 1);
  PD.FarmingShopPlantImprovement.assign(plantCount, 250);
  for (GrasshopperData& contagion : PD.GrasshopperCollection) contagion.CurrentGrasshopper = 1000;
  PD.FarmingShopFriesGrasshopperDamage = 1000;
  // Plots 0 to 8 get plants 1 to 9, and plots 9 to 11 begin again with 1 to 3.
  for (int plot = 0; plot < plotCount; ++plot) PD.PlotSetup[plot].ID = 1 + plot % plantCount;
  GM.RecomputeNow();
  GM.FAMA->Opened();
  for (auto _ : state) GM.FAMA->TickPlantProduction(100);
}
BENCHMARK(LateFarmStep)->Iterations(5000);

void StartQt() {
  // Several benchmarks run in one process, which can have only one application.
  if (qApp) return;
  qputenv("QT_QPA_PLATFORM", "offscreen");
  static int count = 1;
  // Static because the application keeps referring to the count and the arguments for as long as
  // it lives.
  static char name[] = "benchmarks", *arguments = name;
  new QGuiApplication(count, &arguments);
  QQuickWindow::setGraphicsApi(QSGRendererInterface::Software);
}

// The whole stage with the shop's 251 one-time upgrades, painted by the software renderer at 1280 × 720.
struct ShopOnScreen {
  ShopOnScreen() {
    ResumeGame(GM, Age::Late);
    GM.PD.FrenchFriesCurrent = {1, 3000};
    play.view->contentItem()->setOpacity(1);
    play.Open("Farming");
    GM.FAMS->OpenPage(FarmingShop::UniquePage);
    play.Click("shop");
  }
  void Frame() { play.Wait(1 / 60.0); }

  // Declared before `play`, which is built on it and so must also be destroyed first.
  GameManager GM{StillMachine()};
  Playtest play{GM};
};

void FarmShopOpens(benchmark::State& state) {
  StartQt();
  ShopOnScreen screen;
  for (auto _ : state) {
    state.PauseTiming();
    // Back to the field off the clock, so that each iteration really opens the shop.
    screen.play.Click("field");
    state.ResumeTiming();
    screen.GM.FAMA->OpenPage(FarmingMain::ShopPage);
    screen.Frame();
  }
}
BENCHMARK(FarmShopOpens)->Iterations(20)->Unit(benchmark::kMillisecond);

void FarmShopScrolls(benchmark::State& state) {
  StartQt();
  ShopOnScreen screen;
  QQuickItem* shelves = screen.play.Find("shelves");
  int top = 0;
  for (auto _ : state) {
    shelves->setProperty("contentY", top += 20);
    screen.Frame();
  }
}
BENCHMARK(FarmShopScrolls)->Iterations(200)->Unit(benchmark::kMillisecond);

void FarmShopHeldButton(benchmark::State& state) {
  StartQt();
  ShopOnScreen screen;
  for (const char* name : {"page2", "tile3"}) screen.play.Click(name);
  // It isn't released, so every timed frame has the button held down.
  screen.play.Press("buy");
  for (auto _ : state) screen.Frame();
}
BENCHMARK(FarmShopHeldButton)->Iterations(300)->Unit(benchmark::kMillisecond);

}  // namespace
