/*
 * Paints the sheets listed in the table at the end, each entry pairing a name with a paint
 * function and its settings. PaintWindows resumes a game, runs it for a while, then opens one
 * window after another and draws the pictures into a grid, if asked with a translator that changes
 * the length and letters of the English texts. PaintControls and PaintShop show a Qt Quick window
 * and grab it after a wait.
 */
#pragma once

#include <QPainter>
#include <QQuickView>
#include <QRegularExpression>
#include <QTest>
#include <cmath>

#include "NewGameScript.h"
#include "OpenCloseFeature.h"
#include "PlayedGames.h"
#include "Playtest.h"
#include "SampleShop.h"
#include "Screens.h"
#include "StillMachine.h"

// Advances in frames of 0.05 seconds, not in one leap: 15 seconds make 300 calls. Zero seconds
// make none.
inline void Play(GameManager& gm, double seconds) {
  constexpr float frame = 0.05f;
  for (double played = 0; played < seconds; played += frame) gm.Advance(frame);
}

// Stands in for the translations: texts as long as in any language, and in other letters.
class OtherLetters : public QTranslator {
 public:
  // Without `letters`, the words grow by their own.
  OtherLetters(double length, const QString& letters) : length(length), letters(letters) {}

  // A QTranslator without a loaded file calls itself empty, and installing an empty one reports
  // failure.
  bool isEmpty() const override { return false; }
  QString translate(const char* context, const char* id, const char*, int) const override {
    // Tags and placeholders such as {0} are matched before letters, so they pass unchanged. The
    // last alternative takes any other character, line breaks too; what matched nothing would be
    // lost from the text.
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
  // Equal words give equal results. At length 1.6 "Potato" needs 10 characters, so "Potatopotato"
  // is cut to "Potatopota". With letters, the first character sets the start: P is 80, and 80 % 7
  // = 3 skips three letters.
  QString Other(const QString& word) const {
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
  // At exactly 1 no translator is installed, so letters have an effect only with another length.
  double length = 1;
  QString letters = {};
};

inline QImage PaintWindows(const Sheet& sheet) {
  constexpr QSize size(1280, 720);
  constexpr int columns = 2;
  GameManager gm{StillMachine()};
  ResumeGame(gm, sheet.late ? Age::Late : Age::New);
  gm.PD.Language = sheet.language;
  Play(gm, 15);

  Playtest screen(gm, size);
  OtherLetters other(sheet.length, sheet.letters);
  // Qt asks the translator installed last first, so this one overrides the English one. It must be
  // in place before retranslate() makes the screens fetch their texts again.
  if (sheet.length != 1) QCoreApplication::installTranslator(&other);
  screen.screens.retranslate();

  // The empty name stands for the view with no window opened.
  QStringList windows{QString()};
  for (const WindowButton* button : gm.OCF->findChildren<WindowButton*>())
    if (button->InSight() && !button->Locked()) windows << button->Name();
  // Rounds up: 7 pictures need 4 rows, and the cell left over stays white.
  const int rows = (windows.size() + columns - 1) / columns;
  QImage image(size.width() * columns, size.height() * rows, QImage::Format_RGB32);
  image.fill(Qt::white);
  QPainter painter(&image);
  for (int i = 0; i < windows.size(); ++i) {
    screen.Open(windows[i]);
    // Picture 5 lands in column 1 of row 2, at 1280, 1440.
    painter.drawImage(i % columns * size.width(), i / columns * size.height(), screen.Picture());
  }
  return image;
}

inline QImage PaintControls(const Sheet&) {
  GameManager gm{StillMachine()};
  gm.NGS->Step1();
  // Declared before the view, which uses it as its engine and so must be destroyed first.
  Screens screens(gm);
  QQuickView view(&screens, nullptr);
  view.setSource(QUrl("qrc:/tests/workbench/Controls.qml"));
  view.show();
  QTest::qWait(1000);  // pictures are painted beside the window
  return view.grabWindow();
}

// A shop with an item selected on a desktop, and at rest on a phone.
inline QImage PaintShop(const Sheet&) {
  GameManager gm{StillMachine()};
  gm.PD.CurrentMilkBD = 1234;
  // Both shops belong to one game, so they share the amount set above.
  SampleShop first(gm), second(gm);
  first.Tiles[SampleShop::Once]->Raise();
  first.Select(first.Tiles[SampleShop::Capped]);
  second.OpenPage(1);
  Screens screens(gm);
  QQuickWindow view;
  view.resize(1200, 950);
  view.setColor("#fff4dc");
  first.Show(screens, view.contentItem(), {24, 24, 1100, 490});
  second.Show(screens, view.contentItem(), {24, 550, 1150, 376});
  view.show();
  // Runs the event loop, as in PaintControls, so that the pictures are there before the grab.
  QTest::qWait(1000);
  return view.grabWindow();
}

// What the gallery shows besides the drawings.
inline const Sheet sheets[] = {
    {"controls", PaintControls},
    {"shop", PaintShop},
    {"windows", PaintWindows},
    {"windows-late", PaintWindows, true},
    {"windows-long", PaintWindows, true, 0, 1.6},
    {"windows-russian", PaintWindows, true, 8, 1.3, "урожайкартофельфермерсила"},
    {"windows-chinese", PaintWindows, true, 5, 0.5, "直马铃薯骨战斗农夫角力量今"},
    {"windows-japanese", PaintWindows, true, 6, 0.7, "直じゃがいも骨農夫のアップグレード角"},
    {"windows-korean", PaintWindows, true, 7, 0.6, "감자농부전투업그레이드설정"},
};
