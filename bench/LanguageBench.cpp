#include <benchmark/benchmark.h>

#include <QGuiApplication>

#include "../tests/StillMachine.h"
#include "PlayedGames.h"
#include "Playtest.h"
#include "TranslationOneTime.h"

namespace {

// From English to another language: its files, its letters and the first frame that shows it.
void ChangeOfLanguage(benchmark::State& state) {
  static int argc = 0;
  qputenv("QT_QPA_PLATFORM", "offscreen");
  if (!qApp) new QGuiApplication(argc, nullptr);
  QQuickWindow::setGraphicsApi(QSGRendererInterface::Software);
  GameManager gm{StillMachine()};
  ResumeGame(gm, Age::Late);
  Playtest play(gm);
  play.Open("Language");
  play.Picture();
  play.view->contentItem()->setOpacity(1);
  const auto choose = [&](int language) {
    gm.TOT->Choose(language);
    gm.Advance(0.06f);  // until the windows have read their values again
    QCoreApplication::sendPostedEvents();
    QEvent update(QEvent::UpdateRequest);
    QCoreApplication::sendEvent(play.view, &update);
  };
  for (auto _ : state) {
    state.PauseTiming();
    choose(0);
    state.ResumeTiming();
    choose(int(state.range(0)));
  }
}
constexpr int german = 1, japanese = 6;
BENCHMARK(ChangeOfLanguage)->Arg(german)->Arg(japanese)->Iterations(20)->Unit(benchmark::kMillisecond);

}  // namespace
