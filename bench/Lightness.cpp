// What the whole game costs on a late save with every feature at work: `lightness [measurement]`.
#include <malloc.h>
#include <QFile>
#include <QGuiApplication>
#include <QPointer>
#include <QProcess>
#include <QQuickItem>
#include <QQuickWindow>
#include <QTemporaryDir>
#include <cstdio>
#include <ctime>
#include <numeric>
#include <thread>

#include "../tests/StillMachine.h"
#include "AudioManager.h"
#include "Frames.h"
#include "Instrument.h"
#include "OpenCloseFeature.h"
#include "OpeningMain.h"
#include "PlayedGames.h"
#include "Screens.h"
#include "StartingScreen.h"
#include "WindowTour.h"
#include "Windows.h"

namespace {

// Of processor time.
double Milliseconds(clockid_t clock) {
  timespec used;
  clock_gettime(clock, &used);
  return used.tv_sec * 1e3 + used.tv_nsec / 1e6;
}

// How long the work keeps the window's own thread from the next frame.
double MillisecondsOf(const auto& work) {
  const double begun = Milliseconds(CLOCK_THREAD_CPUTIME_ID);
  work();
  return Milliseconds(CLOCK_THREAD_CPUTIME_ID) - begun;
}

int Megabytes(const char* row = "VmRSS:") {
  QFile status("/proc/self/status");
  if (!status.open(QIODevice::ReadOnly)) return 0;
  return QString(status.readAll()).section(row, 1).simplified().section(' ', 0, 0).toInt() / 1024;
}

// It saves by itself, as a player's game does.
struct BusyGame {
  explicit BusyGame(Machine machine = ThisMachine()) : GM(InFolder(machine)) {
    ResumeGame(GM, Age::Evolved);
    SetAllToWork(PD);
    PD.AutoSave = 1;
  }

  Machine InFolder(Machine machine) const {
    machine.folder = folder.path();
    return machine;
  }

  QTemporaryDir folder;
  GameManager GM;
  PlayerData& PD = GM.PD;
};

// The same as the app shows it, with its sound mixed for a speaker that isn't there.
struct ShownGame : BusyGame {
  ShownGame() {
    screens.load(QUrl("qrc:/Grelwick/Main.qml"));
    view = qobject_cast<QQuickWindow*>(screens.rootObjects().at(0));
    view->resize(1280, 720);
    QObject::connect(view, &QQuickWindow::frameSwapped, [this] { ++drawn; });
    Play(3);
  }

  struct Load {
    double framesASecond, percent;
  };
  // In real time; all threads count.
  Load Play(double seconds) {
    constexpr int readsASecond = 50;
    std::vector<float> samples(2 * samplesPerSecond / readsASecond);
    QTimer speaker;
    speaker.callOnTimeout([&] { GM.ADM->Output.Read(samples.data(), samples.size() / 2); });
    speaker.start(1000 / readsASecond);

    const Frames frames(GM);
    const double begun = Milliseconds(CLOCK_PROCESS_CPUTIME_ID);
    drawn = 0;
    QEventLoop loop;
    QTimer::singleShot(int(1000 * seconds), Qt::PreciseTimer, &loop, &QEventLoop::quit);
    loop.exec();
    return {drawn / seconds, (Milliseconds(CLOCK_PROCESS_CPUTIME_ID) - begun) / seconds / 10};
  }

  void Draw() {
    QEvent update(QEvent::UpdateRequest);
    QCoreApplication::sendEvent(view, &update);
  }

  // Milliseconds from an action to the end of the frame that shows it.
  double Answer(const auto& action) {
    return MillisecondsOf([&] {
      action();
      emit GM.changed();
      Draw();
    });
  }

  QStringList Windows() const {
    QStringList names;
    for (const WindowButton* button : GM.OCF->Buttons) names << button->Name();
    return names;
  }

  Screens screens{GM};
  QQuickWindow* view = nullptr;
  int drawn = 0;
};

void Report(const QString& what, ShownGame::Load load) {
  std::printf("%s: %.1f %% of a core, %.0f frames a second\n", qPrintable(what), load.percent,
              load.framesASecond);
}

// The milliseconds of each frame, from the shortest to the longest. The same game is played twice and a frame
// counts with its better time, for now and then the machine charges a thread with milliseconds of its own.
std::vector<double> FramesOf(const auto& begin, const auto& goesOn) {
  constexpr size_t betweenSaves = 30 * 60;
  std::vector<double> frames;
  for (int run = 0; run < 2; ++run) {
    BusyGame game(StillMachine());
    begin(game.GM);
    for (size_t frame = 0; goesOn(game.GM, frame); ++frame) {
      const double took = MillisecondsOf([&] { game.GM.Advance(1 / 60.f); });
      if (frame == frames.size()) frames.push_back(took);
      frames[frame] = std::min(frames[frame], took);
      // As in play, a save is written before the next is made.
      if (frame % betweenSaves == 0) std::this_thread::sleep_for(std::chrono::milliseconds(50));
    }
  }
  std::ranges::sort(frames);
  return frames;
}

void Rules() {
  auto frames = FramesOf([](GameManager&) {}, [](GameManager&, size_t frame) { return frame < 60 * 3600; });
  for (double& frame : frames) frame *= 1000;
  std::printf(
      "a frame of rules: %.1f µs on average, one in a thousand %.0f, the longest %.0f; %td of %zu above "
      "100\n",
      std::reduce(frames.begin(), frames.end()) / frames.size(), frames[frames.size() * 999 / 1000],
      frames.back(), frames.end() - std::ranges::upper_bound(frames, 100.0), frames.size());
}

void Away() {
  const auto frames = FramesOf([](GameManager& GM) { GM.OPM->OfflineTimeCalc(864'000, false); },
                               [](GameManager& GM, size_t) { return GM.OPM->Current() == "Loading"; });
  std::printf("ten days away: %.0f ms in %zu frames, the longest %.1f\n",
              std::reduce(frames.begin(), frames.end()), frames.size(), frames.back());
}

void Fight() {
  ShownGame game;
  Report("the fight", game.Play(15));
  game.PD.CurrentFPS = 0;
  Report("the fight, set to 60 frames", game.Play(15));
  game.view->showMinimized();
  game.view->hide();  // as a desktop would
  game.Play(1);
  Report("minimised", game.Play(5));
}

QQuickItem* NextTab(QQuickItem* item, const QList<QPointer<QQuickItem>>& visited) {
  if (!item->isVisible()) return nullptr;
  if (IsA(item, "Tab")) return visited.contains(item) || item->property("locked").toBool() ? nullptr : item;
  // The tabs inside a page come before the next page.
  const QList<QQuickItem*> children = item->childItems();
  for (auto child = children.rbegin(); child != children.rend(); ++child)
    if (QQuickItem* tab = NextTab(*child, visited)) return tab;
  return nullptr;
}

double SlowestTab(ShownGame& game) {
  constexpr int mostTabs = 40;  // some are made anew with each page
  double slowest = 0;
  QList<QPointer<QQuickItem>> visited;
  while (QQuickItem* tab = NextTab(game.view->contentItem(), visited)) {
    visited << tab;
    slowest = std::max(slowest, game.Answer([=] { QMetaObject::invokeMethod(tab, "clicked"); }));
    game.Play(0.15);
    if (visited.size() == mostTabs) break;
  }
  return slowest;
}

void EveryWindow() {
  ShownGame game;
  game.GM.STS->League->local.emplace(game.PD);  // as if he had joined
  const auto ascensions = game.PD.AscensionCount;
  for (const QString& name : game.Windows()) {
    // The two first shops make way for the evolutions.
    if (!WindowNamed(name)->present(game.GM)) game.PD.AscensionCount = 24;
    const double opening = game.Answer([&] { game.GM.OCF->Open(name); });
    if (game.GM.OCF->Current() != name) qFatal("%s doesn't open", qPrintable(name));
    game.Play(0.7);
    const double percent = game.Play(2).percent;
    std::printf("%-18s opens in %3.0f ms and takes %2.0f %% of a core; its slowest tab: %3.0f ms\n",
                qPrintable(name), opening, percent, SlowestTab(game));
    game.GM.OCF->CloseAll();
    game.PD.AscensionCount = ascensions;
    game.Play(0.1);
  }
  std::printf("memory after every window: %d MB, at most %d\n", Megabytes(), Megabytes("VmHWM:"));
}

// A frame is drawn for every second of the game, and another window opened for every twenty.
void Hours() {
  ShownGame game;
  game.PD.AreaAuto = 1;
  const QStringList windows = game.Windows();
  for (int second = 1; second <= 2 * 3600; ++second) {
    for (int frame = 0; frame < 4; ++frame) game.GM.Advance(0.25f);
    if (second % 20 == 0) game.GM.OCF->Open(windows[second / 20 % windows.size()]);
    QCoreApplication::processEvents();
    QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
    game.Draw();
    if (second % 1200 == 0)
      std::printf("memory after %d minutes: %d MB, %zu of them in use on the heap\n", second / 60,
                  Megabytes(), (mallinfo2().uordblks + mallinfo2().hblkhd) >> 20);
  }
}

}  // namespace

int main(int argc, char** argv) {
  if (!qEnvironmentVariableIsSet("QT_QPA_PLATFORM")) qputenv("QT_QPA_PLATFORM", "offscreen");
  qputenv("QML_DISABLE_DISK_CACHE", "1");  // as at the very first start
  std::setvbuf(stdout, nullptr, _IOLBF, 0);
  QGuiApplication app(argc, argv);
  QQuickWindow::setGraphicsApi(QSGRendererInterface::Software);
  Language english;
  app.installTranslator(&english);
  const std::pair<QString, void (*)()> measurements[] = {
      {"rules", Rules}, {"away", Away}, {"fight", Fight}, {"windows", EveryWindow}, {"hours", Hours}};
  for (const auto& [name, measure] : measurements) {
    // Each in a process of its own, which has nothing painted or compiled yet.
    if (argc == 1 && QProcess::execute(app.applicationFilePath(), {name}) != 0) return 1;
    if (name != app.arguments().value(1)) continue;
    measure();
    return 0;
  }
  return argc == 1 ? 0 : 2;
}
