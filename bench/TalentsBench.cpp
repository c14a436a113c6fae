#include <benchmark/benchmark.h>

#include <QGuiApplication>

#include "../tests/StillMachine.h"
#include "BattleTalentLoadout.h"
#include "LateGame.h"
#include "Playtest.h"
#include "TalentTree.h"

namespace {

// The whole game at 1280 × 720 without a graphics card, with the replay of a nearly whole tree running.
struct TalentsOnScreen {
  static GameManager& Replaying(GameManager& gm) {
    static int argc = 0;
    qputenv("QT_QPA_PLATFORM", "offscreen");
    if (!qApp) new QGuiApplication(argc, nullptr);
    QQuickWindow::setGraphicsApi(QSGRendererInterface::Software);
    BeginGame(gm, Age::Late);  // a played one has the whole tree, and nothing to replay
    gm.PD.RewardTalentPoints = 2300;
    gm.PD.RuzozaAutoSelected = 1;
    for (int id = 1; id <= Talents::B(0); ++id) gm.PD.RuzozaL1Node[id] = id;
    gm.BAT->AutoSpendOnOff();
    return gm;
  }

  TalentsOnScreen() {
    play.Picture();
    play.view->contentItem()->setOpacity(1);
    Frame();
  }

  void Frame() {
    gm.Advance(1 / 60.f);
    QCoreApplication::sendPostedEvents();
    QEvent update(QEvent::UpdateRequest);
    QCoreApplication::sendEvent(play.view, &update);
  }

  GameManager gm{StillMachine()};
  Playtest play{Replaying(gm)};
};

// Until the whole tree has appeared; the first time, its screens are compiled too.
void OpenTalents(benchmark::State& state) {
  TalentsOnScreen screen;
  for (auto _ : state) screen.play.Open("BattleTalent");
}
BENCHMARK(OpenTalents)->Iterations(1)->Unit(benchmark::kMillisecond);
BENCHMARK(OpenTalents)->Iterations(20)->Unit(benchmark::kMillisecond);

// Zoom in percent; 0 zooms in and out all the time.
void TalentsFrame(benchmark::State& state) {
  TalentsOnScreen screen;
  screen.play.Open("BattleTalent");
  QQuickItem* view = screen.play.Find("talent tree");
  double time = 0;
  for (auto _ : state) {
    time += 1 / 60.0;
    const double zoom = state.range() ? state.range() / 100.0 : 0.4 * std::pow(4, std::sin(2 * time));
    view->setProperty("wanted", zoom);
    view->setProperty("contentX", (2332 + 600 * std::sin(time)) * zoom - view->width() / 2);
    view->setProperty("contentY", (2332 - 600 * std::cos(time)) * zoom - view->height() / 2);
    screen.Frame();
  }
}
BENCHMARK(TalentsFrame)
    ->Arg(10)
    ->Arg(26)
    ->Arg(36)
    ->Arg(80)
    ->Arg(0)
    ->Iterations(300)
    ->Unit(benchmark::kMillisecond);

}  // namespace
