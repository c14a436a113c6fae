#include <benchmark/benchmark.h>

#include <QGuiApplication>

#include "../tests/StillMachine.h"
#include "LateGame.h"
#include "Playtest.h"
#include "TranslationOneTime.h"

namespace {

// From English to another language: its files, its letters and every label on the stage.
void ChangeOfLanguage(benchmark::State& state) {
  static int argc = 0;
  qputenv("QT_QPA_PLATFORM", "offscreen");
  if (!qApp) new QGuiApplication(argc, nullptr);
  QQuickWindow::setGraphicsApi(QSGRendererInterface::Software);
  GameManager gm{StillMachine()};
  BeginGame(gm, Age::Late);
  Playtest play(gm);
  play.Open("Language");
  for (auto _ : state) {
    state.PauseTiming();
    gm.TOT->Choose(0);
    state.ResumeTiming();
    gm.TOT->Choose(int(state.range(0)));
    QCoreApplication::sendPostedEvents();
  }
}
constexpr int german = 1, japanese = 6;
BENCHMARK(ChangeOfLanguage)->Arg(german)->Arg(japanese)->Iterations(20)->Unit(benchmark::kMillisecond);

}  // namespace
