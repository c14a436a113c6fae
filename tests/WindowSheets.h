/*
 * Paints the game's windows and controls into images without a visible screen. A Sheet names a
 * picture and the function that paints it; PaintWindows plays a new game a little, ages it if
 * asked, swaps the translations, and lays one picture of each window into a grid. HiddenScreen
 * opens the windows one after another and lets each come to rest. The game must be aged and the
 * translator installed before the pictures are taken.
 */
#pragma once

#include <QPainter>
#include <QQuickView>
#include <QRegularExpression>
#include <QThread>
#include <cmath>

#include "NewGameScript.h"
#include "OpenCloseFeature.h"
#include "Screens.h"
#include "StillMachine.h"

// The game on a screen that nobody sees.
class HiddenScreen {
 public:
  HiddenScreen(GameManager& gm, QSize size) : GM(gm), screens(gm) {
    screens.load(QUrl("qrc:/Grelwick/Main.qml"));
    view = qobject_cast<QQuickWindow*>(screens.rootObjects().value(0));
    view->resize(size);
  }

  // One of the windows, or the battle.
  QImage Picture(const QString& window = {}) {
    GM.OCF->CloseAll();
    GM.OCF->Open(window);
    return Settled(GM, *view);
  }

  // Pictures are painted beside the window, and windows glide in.
  static QImage Settled(GameManager& gm, QQuickWindow& view) {
    // Sixty frames make one second of the game and at least 0.6 s of real time, in which other
    // threads can work; processEvents then takes in what they have sent. Each grab draws the
    // scene, and only the last one is kept.
    for (int frame = 0; frame < 60; ++frame) {
      gm.Advance(1 / 60.f);
      view.grabWindow();
      QThread::msleep(10);
      QCoreApplication::processEvents();
    }
    return view.grabWindow();
  }

  GameManager& GM;
  Screens screens;
  QQuickWindow* view = nullptr;
};

inline void Play(GameManager& gm, double seconds) {
  constexpr float frame = 0.05f;
  for (double played = 0; played < seconds; played += frame) gm.Advance(frame);
}

// As if somebody had played for months: all areas are open, and the numbers have grown long.
inline void PlayedForMonths(GameManager& GM) {
  PlayerData& PD = GM.PD;
  for (auto progress : {&PlayerData::AreaEasyProgress, &PlayerData::AreaMediumProgress})
    (PD.*progress).fill(100);
  PD.BestArea = 81;
  PD.BestProgress = 100;
  PD.MediumUnlocked = PD.HardUnlocked = 1;
  PD.AutoUpgradeLevel = PD.AutoAreaLevel = 1;
  PD.ReincarnationCount = 187;
  PD.AscensionCount = 24;
  PD.CurrentLevel = 12'345;
  PD.DayPassed = 4321;
  PD.TimePlayed = 1.2345e7;
  PD.PotatoCurrentBD = LargeNumber(1.23456, 58);
  PD.PerkCurrentBD = LargeNumber(9.87654, 31);
  for (auto level : {&PlayerData::BattleUpgradeAttackLevel, &PlayerData::BattleUpgradeHPLevel})
    PD.*level = 1234;
  for (int run = 0; run < 15; ++run) {
    PD.AverageRunGain.push_back({.Area = 66 + run, .Dif = 1 + run % 4, .Timer = 3599});
    PD.ReincarnationTime.push_back({.ReincarnationCount = 172.0 + run, .Class = 1 + run % 6, .Timer = 1e5});
  }
  // The fields above are written directly, so the bonuses must be worked out after the last of
  // them.
  GM.UpdateEveryStatsBonuses();
}

// Stands in for the translations: texts as long as in any language, and in other letters.
class OtherLetters : public QTranslator {
 public:
  // Without `letters`, the words grow by their own.
  OtherLetters(double length, const QString& letters) : length(length), letters(letters) {}

  bool isEmpty() const override { return false; }
  QString translate(const char* context, const char* id, const char*, int) const override {
    // Tags and placeholders are tried before words, or the letters inside a tag would be changed
    // too and the text would lose its form. Of a tag, {0}, a space and Gold, only Gold goes to
    // Other.
    static const QRegularExpression parts("<[^>]*>|\\{\\d+\\}|[a-zA-Z]+|.",
                                          QRegularExpression::DotMatchesEverythingOption);
    QString text;
    for (auto part = parts.globalMatch(english.translate(context, id)); part.hasNext();) {
      const QString word = part.next().captured();
      text += word[0].isLetter() ? Other(word) : word;
    }
    return text;
  }

 private:
  QString Other(const QString& word) const {
    // With length 1.6 and no letters, Gold grows to ceil(6.4) = 7 characters, Goldgol. With
    // letters, G (71) starts at 71 % 7 = 1, so that words can begin differently. Doubling the word
    // carries lengths up to 2.
    const QString source =
        letters.isEmpty() ? word + word.toLower() : letters.mid(word[0].unicode() % 7) + letters;
    return source.left(std::ceil(word.size() * length));
  }

  const Language english;
  const double length;
  const QString letters;
};

struct Sheet {
  const char* name;
  QImage (*paint)(const Sheet& sheet);
  bool late = false;
  int language = 0;
  double length = 1;
  QString letters = {};
};

inline QImage PaintWindows(const Sheet& sheet) {
  constexpr QSize size(1280, 720);
  constexpr int columns = 2;
  GameManager gm{StillMachine()};
  gm.NGS->Step1();
  gm.PD.Language = sheet.language;
  Play(gm, 15);
  if (sheet.late) PlayedForMonths(gm);

  HiddenScreen screen(gm, size);
  // Its destructor takes it out of the application again, so the next sheet starts without it.
  OtherLetters other(sheet.length, sheet.letters);
  if (sheet.length != 1) QCoreApplication::installTranslator(&other);
  // The texts were made before the translator came, so they are asked for again.
  screen.screens.retranslate();

  QStringList windows{{}, "SubMenu"};
  for (const WindowButton* button : gm.OCF->Buttons + gm.OCF->MenuButtons) windows << button->Name();
  // Rounded up: 21 windows in 2 columns need 11 rows.
  const int rows = (windows.size() + columns - 1) / columns;
  QImage image(size.width() * columns, size.height() * rows, QImage::Format_RGB32);
  image.fill(Qt::white);
  QPainter painter(&image);
  for (int i = 0; i < windows.size(); ++i)
    painter.drawImage(i % columns * size.width(), i / columns * size.height(), screen.Picture(windows[i]));
  return image;
}

inline QImage PaintControls(const Sheet&) {
  GameManager gm{StillMachine()};
  gm.NGS->Step1();
  Screens screens(gm);
  // Declared after the engine it borrows, so that it is gone before the engine is.
  QQuickView view(&screens, nullptr);
  view.setSource(QUrl("qrc:/tests/Controls.qml"));
  view.show();
  return HiddenScreen::Settled(gm, view);
}

// What the gallery shows besides the drawings.
inline const Sheet sheets[] = {
    {"controls", PaintControls},
    {"windows", PaintWindows},
    {"windows-late", PaintWindows, true},
    {"windows-long", PaintWindows, true, 0, 1.6},
    {"windows-russian", PaintWindows, true, 8, 1.3, "урожайкартофельфермерсила"},
    {"windows-chinese", PaintWindows, true, 5, 0.5, "直马铃薯骨战斗农夫角力量今"},
    {"windows-japanese", PaintWindows, true, 6, 0.7, "直じゃがいも骨農夫のアップグレード角"},
    {"windows-korean", PaintWindows, true, 7, 0.6, "감자농부전투업그레이드설정"},
};
