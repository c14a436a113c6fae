// Opens every window and each of its tabs, early and late in the game, on a desktop and on a phone, and in
// every language.
#include <gmock/gmock.h>

#include <QMutex>
#include <QRegularExpression>

#include "LateGame.h"
#include "Logged.h"
#include "OnlineGame.h"
#include "OpenCloseFeature.h"
#include "Playtest.h"
#include "WindowTour.h"
#include "WsClient.h"

namespace {

// Notes the texts that are asked for and don't exist.
class MissingTexts : public QTranslator {
 public:
  bool isEmpty() const override { return false; }
  QString translate(const char* context, const char* id, const char*, int) const override {
    if (!context && english.translate(context, id).isNull()) keys << id;
    return {};
  }

  mutable QStringList keys;

 private:
  const Language english;
};

// Where the letters of a label are, in its own measures.
QRectF LettersOf(const QQuickItem* label) {
  const QSizeF size(label->property("contentWidth").toDouble(), label->property("contentHeight").toDouble());
  const int alignment =
      label->property("horizontalAlignment").toInt() | label->property("verticalAlignment").toInt();
  const auto start = [=](double spare, int middle, int end) {
    return alignment & middle ? spare / 2 : alignment & end ? spare : 0;
  };
  const QRectF lines({start(label->width() - size.width(), Qt::AlignHCenter, Qt::AlignRight),
                      start(label->height() - size.height(), Qt::AlignVCenter, Qt::AlignBottom)},
                     size);
  // A line is higher than its letters.
  const double air = 0.3 * label->property("font").value<QFont>().pixelSize();
  return lines.adjusted(2, air, -2, -air);
}

// How a label is cut, if it is.
QString CutOf(const QQuickItem* label) {
  if (label->property("truncated").toBool()) return "is shortened";
  constexpr int readable = 12;
  const int size =
      label->property("rich").toString().isEmpty()
          ? label->property("fontInfo").value<QJSValue>().property("pixelSize").toInt()
          : label->property("font").value<QFont>().pixelSize() - label->property("shrunk").toInt();
  if (size < readable) return QString("has shrunk to %1 units").arg(size);
  const QRectF letters = LettersOf(label);
  if (!letters.isValid()) return {};
  for (const QQuickItem* frame = label; frame; frame = frame->parentItem()) {
    if (frame->inherits("QQuickFlickable")) break;
    if (frame != label && frame->parentItem() && !frame->clip()) continue;
    if (QRectF({}, frame->size()).contains(label->mapRectToItem(frame, letters))) continue;
    if (frame != label) return frame->clip() ? "is clipped" : "leaves the screen";
    return QString::asprintf("needs %.0f x %.0f units and has %.0f x %.0f",
                             label->property("contentWidth").toDouble(),
                             label->property("contentHeight").toDouble(), label->width(), label->height());
  }
  return {};
}

// Only the late game keeps its server, so that the online windows are seen with one and without.
GameManager& Begun(OnlineGame& game, Age age, int language) {
  GameManager& gm = game.GM;
  if (age != Age::Late) {
    gm.wsClient->serverUrl.clear();
    gm.wsClient->CloseConnection();
    game.Wait();
  }
  gm.PD.Language = language;
  gm.PD.BattlefieldDisplay = 1;  // hidden, for the fight's figures take long to paint
  return gm;
}

class EveryWindowTest : public testing::TestWithParam<std::tuple<Age, int>> {
 protected:
  EveryWindowTest() {
    PaintNoDrawings(play);
    QCoreApplication::installTranslator(&missing);
    play.screens.retranslate();
  }

  void Visit(const QString& window) {
    VisitEveryTab(play, window, [this](const QString& place) { Inspect(place); });
    ReportLog(window + ", closing");
  }

  void Inspect(const QString& place) {
    static const QRegularExpression raw(R"(\{\d[^}]*\}|</?(color|size|sprite|align)\b|\b(NaN|undefined)\b)");
    for (const QQuickItem* item : play.Items()) {
      if (!PictureExists(item)) Report(place, "there is no picture " + item->property("source").toString());
      const QString text = Playtest::TextOf(item);
      if (text.isEmpty() || !item->inherits("QQuickText")) continue;
      if (text.contains(raw)) Report(place, '"' + text + "\" isn't filled in");
      if (const QString cut = CutOf(item); !cut.isEmpty()) Report(place, '"' + text + "\" " + cut);
    }
    ReportLog(place);
  }

  void ReportLog(const QString& place) {
    for (const QString& key : std::exchange(missing.keys, {})) Report(place, "there is no text " + key);
    for (const QString& line : std::exchange(Logged::lines, {})) Report(place, line);
  }

  void Report(const QString& place, const QString& fault) {
    if (reported.contains(fault)) return;
    reported << fault;
    ADD_FAILURE() << qUtf8Printable(QString("%1 (%2 game, %3x%4): %5")
                                        .arg(place, ageNames[int(age)])
                                        .arg(play.view->width())
                                        .arg(play.view->height())
                                        .arg(fault));
  }

  const Age age = get<Age>(GetParam());
  const Logged logged;
  OnlineGame game{age};
  GameManager& gm = game.GM;
  // The late game is the fullest, and gets the lowest screen.
  Playtest play{Begun(game, age, get<int>(GetParam())),
                age == Age::Late ? QSize(1600, 720) : QSize(1280, 720)};
  MissingTexts missing;
  QSet<QString> reported;
};

TEST_P(EveryWindowTest, OpensWholeAndWithoutAComplaint) {
  play.Wait(0.25);
  Inspect("The stage");
  for (const WindowButton* button : gm.OCF->findChildren<WindowButton*>())
    if (!button->Locked()) Visit(button->Name());
}

std::string NameOf(const testing::TestParamInfo<EveryWindowTest::ParamType>& info) {
  return (Language::Codes()[get<int>(info.param)] + '_' + ageNames[int(get<Age>(info.param))]).toStdString();
}

using testing::Combine, testing::Range, testing::Values;
INSTANTIATE_TEST_SUITE_P(English, EveryWindowTest,
                         Combine(Values(Age::New, Age::Late, Age::Evolved), Values(0)), NameOf);
INSTANTIATE_TEST_SUITE_P(Translated, EveryWindowTest,
                         Combine(Values(Age::New, Age::Late, Age::Evolved), Range(1, 11)), NameOf);

}  // namespace
