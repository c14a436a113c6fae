// Opens every window and each of its tabs and pages, early and late in the game, on a desktop, a phone and a
// tablet, and in every language.
#include <gmock/gmock.h>

#include <QFontMetrics>
#include <QQmlContext>
#include <QRegularExpression>
#include <QSignalSpy>
#include <QTest>
#include <ranges>

#include "BattleGameOver.h"
#include "LateGame.h"
#include "Logged.h"
#include "NotificationManager.h"
#include "OnlineGame.h"
#include "OpenCloseFeature.h"
#include "PlayedGames.h"
#include "Playtest.h"
#include "SaveManager.h"
#include "Shop.h"
#include "ShowUnlock.h"
#include "TranslationOneTime.h"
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

// One language after another, each with its own last letter in every text.
class MadeUpLanguages : public QTranslator {
 public:
  bool isEmpty() const override { return false; }
  QString translate(const char* context, const char* id, const char*, int) const override {
    const QString text = context ? QString() : english.translate(context, id);
    return text.isNull() ? text : text + QChar(letter);
  }
  bool IsOutdated(const QString& text) const {
    return std::ranges::any_of(text, [this](QChar c) { return c >= QChar(first) && c < QChar(letter); });
  }

  static constexpr char16_t first = 0xE000;  // these mean nothing
  char16_t letter = first;

 private:
  const Language english;
};

// The QML file in which an item stands.
QString FileOf(const QQuickItem* item) {
  const QQmlContext* context = qmlContext(item);
  return context ? context->baseUrl().fileName() : QString();
}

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
  static const QRegularExpression number("^[\\d.,]+\\w*%?$");
  if (label->property("lineCount").toInt() > 1 && Playtest::TextOf(label).contains(number)) return "is torn";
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

// Where on the screen a part of an item is, as far as it isn't scrolled out of sight.
QRectF SeenOf(const QQuickItem* item, const QRectF& part) {
  QRectF seen = item->mapRectToScene(part);
  for (const QQuickItem* frame = item; frame; frame = frame->parentItem())
    if (frame->clip()) seen &= frame->mapRectToScene({{}, frame->size()});
  return seen;
}

// How far an item sticks out of the layout that it lies in.
double Overhang(const QQuickItem* item) {
  const QQuickItem* layout = item->parentItem();
  return layout && layout->inherits("QQuickLayout") ? item->x() + item->width() - layout->width() : 0;
}

// How little shines through an item. Toasts come and go softly.
double OpacityOf(const QQuickItem* item) {
  const QQuickItem* place = item->parentItem();
  return !place || IsA(item, "Toast") ? 1 : item->opacity() * OpacityOf(place);
}

// The pairs of labels whose letters run into each other, with no sheet laid between them, and the labels that
// a sheet covers in part.
QStringList Overprinted(const QList<QQuickItem*>& items) {
  QStringList faults;
  QList<std::pair<QString, QRectF>> below;
  for (const QQuickItem* item : items) {
    if (item->inherits("QQuickRectangle") && item->property("color").value<QColor>().alpha() > 0) {
      const QRectF sheet = SeenOf(item, {{}, item->size()});
      // A badge touches a corner, and a toast goes by itself.
      const bool mayCover = IsA(item, "Badge") || IsA(item, "Toast") || IsA(item->parentItem(), "Toast");
      const bool hides = OpacityOf(item) > 0.6;
      below.removeIf([&](const auto& label) {
        const bool touched = sheet.intersects(label.second);
        if (touched && !mayCover && !sheet.contains(label.second))
          faults << '"' + label.first + "\" lies partly beneath a sheet of " + FileOf(item);
        return touched && hides;
      });
    } else if (item->inherits("QQuickText") && LettersOf(item).isValid()) {
      const QString text = Playtest::TextOf(item);
      const QRectF letters = SeenOf(item, LettersOf(item));
      for (const auto& [other, place] : below)
        if (place.intersects(letters)) faults << '"' + text + "\" is printed over \"" + other + '"';
      if (!text.isEmpty()) below.emplaceBack(text, letters);
    }
  }
  return faults;
}

// The tiles that ask the most of a line of the counter.
QSet<ShopTile*> Wordiest(QList<ShopTile*> tiles) {
  using Line = QString (*)(const ShopTile*);
  static const Line lines[] = {[](const ShopTile* tile) { return tile->Title(); },
                               [](const ShopTile* tile) -> QString {
                                 return tile->Locked() ? "" : tile->LevelText() + tile->LevelNote();
                               },
                               [](const ShopTile* tile) -> QString {
                                 return tile->Locked() ? "" : tile->Bonus() + tile->NextBonus();
                               }};
  const QFontMetrics letters(QFont("Nunito", 20, QFont::Black));
  QSet<ShopTile*> wordiest;
  if (!tiles.isEmpty())
    for (const Line line : lines)
      wordiest << std::ranges::max(tiles, {},
                                   [&](auto* tile) { return letters.horizontalAdvance(line(tile)); });
  return wordiest;
}

bool Offered(const WindowButton* button) {
  return button->InSight() && !button->Locked();
}

// Saves a farm in the league's slot, which makes its window appear.
void JoinTheLeague(GameManager& gm) {
  const QScopedValueRollback mode(gm.PD.GameMode, 1), league(gm.PD.CurrentLeague, gm.PD.CurrentLeague + 1);
  gm.PD.TimePlayed += 1;
  gm.SVM->WriteNow();
}

// Whether this is a `Press` on a picture that has neither a word beside it nor a name.
bool LacksName(const Playtest& play, QQuickItem* press) {
  static const QRegularExpression word(R"(\b[A-Za-z]{2}|[^\P{L}A-Za-z])");
  if (!press->inherits("QQuickMouseArea") || !press->property("enabled").toBool() ||
      press->property("name") != QString(""))
    return false;
  const QList<QQuickItem*> face = play.Items(press->parentItem());
  return std::ranges::any_of(face, [](auto* part) { return !part->property("art").toString().isEmpty(); }) &&
         std::ranges::none_of(face, [](auto* part) { return Playtest::TextOf(part).contains(word); });
}

// Only the late game keeps its server, so that the online windows are seen with one and without.
GameManager& Begun(OnlineGame& game, Age age, int language) {
  GameManager& gm = game.GM;
  if (age != Age::Late) {
    gm.wsClient->serverUrl.clear();
    gm.OCF->PlaceButtons();
    gm.wsClient->CloseConnection();
    game.Wait();
  }
  if (age == Age::Evolved) {
    ResumeGame(gm, age);  // a game that was played has the longest numbers
    JoinTheLeague(gm);
    gm.BGO->classSwitchLockTimer = 60;  // for all who begin another life
  }
  gm.PD.Language = language;
  gm.PD.BattlefieldDisplay = 1;  // hidden, for the fight's figures take long to paint
  return gm;
}

class EveryWindowTest : public testing::TestWithParam<std::tuple<Age, QSize, int>> {
 protected:
  EveryWindowTest() {
    PaintNoDrawings(play);
    play.screens.setIncubationController(nullptr);  // so that no row of a list is found half made
    QCoreApplication::installTranslator(&missing);
    play.screens.retranslate();
  }

  void Visit(const QString& window) {
    const bool opened = VisitEveryTab(play, window, [this](const QString& place) {
      Inspect(place);
      InspectSamples(place);
      if (Shop* shop = ShopInSight(play); shop && !std::exchange(shopsSeen[shop], true))
        InspectTiles(place, *shop);
    });
    if (!opened) Report(window, window + " doesn't open, or doesn't stay open");
    ReportLog(window + ", closing");
  }

  // One of each kind of thing that tells more when it is pressed.
  void InspectSamples(const QString& place) {
    QStringList names;
    for (const QQuickItem* item : play.Items()) names << item->objectName();
    for (const QString& sample : QStringList(samples)) {
      if (!names.contains(sample)) continue;
      samples.removeOne(sample);
      play.Click(sample);
      Inspect(place + ", " + sample);
    }
  }

  // All tiles are read; to select them all would take too long.
  void InspectTiles(const QString& place, Shop& shop) {
    QList<ShopTile*> tiles = shop.Tiles;
    tiles.removeIf([](const ShopTile* tile) { return !tile->InSight(); });
    for (const ShopTile* tile : tiles)
      for (const QString& text : {tile->Title(), tile->Description(), tile->Requirement()})
        if (text.contains(unfilled)) Report(place, '"' + text + "\" isn't filled in");
    for (ShopTile* tile : Wordiest(tiles)) {
      shop.Select(tile);
      play.Wait(0);
      Inspect(place + ", " + tile->Title());
    }
    shop.Unselect();
  }

  void Inspect(const QString& place) {
    static const QRegularExpression tag(R"(</?(color|size|sprite|align)\b)");
    const QList<QQuickItem*> items = play.Items();
    for (QQuickItem* item : items) {
      if (LacksName(play, item))
        Report(place, QString("a picture in %1 has no name").arg(FileOf(item->parentItem())));
      if (const double overhang = Overhang(item); overhang > 1)
        Report(place, QString("%1 is %2 units wider than its layout in %3")
                          .arg(item->metaObject()->className())
                          .arg(overhang)
                          .arg(FileOf(item->parentItem())));
      if (!PictureExists(item)) Report(place, "there is no picture " + item->property("source").toString());
      const QString text = Playtest::TextOf(item);
      if (text.isEmpty() || !item->inherits("QQuickText")) continue;
      if (text.contains(unfilled) || text.contains(tag)) Report(place, '"' + text + "\" isn't filled in");
      if (const QString cut = CutOf(item); !cut.isEmpty()) Report(place, '"' + text + "\" " + cut);
    }
    for (const QString& fault : Overprinted(items)) Report(place, fault);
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

  const QRegularExpression unfilled{R"(\{\d[^}]*\}|\b(NaN|undefined)\b)"};
  const Age age = get<Age>(GetParam());
  const Logged logged;
  OnlineGame game{age};
  GameManager& gm = game.GM;
  Playtest play{Begun(game, age, get<int>(GetParam())), get<QSize>(GetParam())};
  MissingTexts missing;
  QSet<QString> reported;
  QStringList samples = {"slot0", "anvil", "pet1", "contagion0", "building1", "talent0", "legend", "trade"};
  QHash<Shop*, bool> shopsSeen;
};

TEST_P(EveryWindowTest, OpensWholeAndWithoutAComplaint) {
  play.Wait(0.25);
  Inspect("The stage");
  for (const WindowButton* button : gm.OCF->Buttons)
    if (Offered(button)) Visit(button->Name());
}

TEST(EveryWindow, IsOfferedInOneOfTheseGames) {
  QMap<QString, bool> offered;
  for (const Age age : {Age::Late, Age::Evolved}) {
    OnlineGame game(age);
    for (const WindowButton* button : Begun(game, age, 0).OCF->Buttons)
      offered[button->Name()] |= Offered(button);
  }
  EXPECT_EQ(offered.keys(false).join(' ').toStdString(), "");
}

// See `LayoutRepeater.qml`.
TEST(EveryWindow, KeepsItsLayoutsThroughAChangeOfLanguage) {
  OnlineGame game{Age::Evolved};
  Playtest play(game.GM);
  PaintNoDrawings(play);
  for (const WindowButton* button : game.GM.OCF->Buttons) {
    game.GM.OCF->Open(button->Name());
    play.Wait(0.25);
    std::list<QSignalSpy> changes;
    for (const QQuickItem* item : play.Items())
      if (!qstrcmp(item->metaObject()->className(), "QQuickRepeater") &&
          item->parentItem()->inherits("QQuickLayout"))
        changes.emplace_back(item, SIGNAL(modelChanged()));
    game.GM.TOT->Choose(1 - game.GM.PD.Language);
    for (const QSignalSpy& spy : changes) EXPECT_EQ(spy.count(), 0) << qPrintable(button->Name());
    game.GM.OCF->CloseAll();
  }
}

// What a window or the record keeps mustn't be a text.
TEST(EveryWindow, KeepsNoTextOfAnotherLanguage) {
  MadeUpLanguages languages;
  QCoreApplication::installTranslator(&languages);
  OnlineGame game{Age::Late};
  Playtest play(game.GM);
  PaintNoDrawings(play);
  QCoreApplication::removeTranslator(&languages);
  QCoreApplication::installTranslator(&languages);  // now before the game's own
  for (const WindowButton* button : game.GM.OCF->Buttons)
    VisitEveryTab(play, button->Name(), [&](const QString& place) {
      languages.letter += 1;
      play.screens.retranslate();
      play.Wait(0);
      for (const QQuickItem* item : play.Items())
        EXPECT_FALSE(languages.IsOutdated(Playtest::TextOf(item)))
            << qPrintable(place + ": " + Playtest::TextOf(item));
    });
}

void ExpectAllWhole(const Playtest& play) {
  for (const QQuickItem* item : play.Items()) {
    const QString text = Playtest::TextOf(item);
    if (item->inherits("QQuickTextInput"))
      EXPECT_LE(item->property("contentWidth").toDouble(), item->width()) << qPrintable(text);
    else if (item->inherits("QQuickText") && !text.isEmpty())
      EXPECT_EQ(CutOf(item).toStdString(), "") << qPrintable(text);
  }
}

TEST(EveryWindow, HasRoomForTheLongestNumbers) {
  OnlineGame game{Age::Evolved};
  ResumeGame(game.GM, Age::Evolved);
  game.PD.NumberFormatting = 2;
  game.PD.CowInputBD = LargeNumber(2.4, 28'822);
  game.PD.CowCustomInput1BD = LargeNumber(1.25, 126);
  game.PD.ASCMilkActiveInAll = 0;  // the amount is asked for
  Playtest play(game.GM);
  PaintNoDrawings(play);
  for (const char* window : {"WormsBreeding", "CowFactory"}) {
    play.Open(window);
    play.Wait(0.3);
    ExpectAllWhole(play);
  }
}

TEST(EveryWindow, GivesANumberRoomAsItGrows) {
  OnlineGame game{Age::Late};
  ResumeGame(game.GM, Age::Late);
  game.PD.Language = 1;
  Playtest play(game.GM);
  PaintNoDrawings(play);
  play.Open("Reincarnation");
  play.Click("class2");
  play.Click("reincarnate");
  play.Wait(0.1);
  play.Open("Reincarnation");
  play.Wait(8);  // the level rises from 1
  ExpectAllWhole(play);
}

// A Repeater's items are deleted a round later than the row that they lie in, and `changed` may come between.
TEST(EveryWindow, DropsTheRowsOfItsListsWithoutAComplaint) {
  OnlineGame game{Age::Evolved};
  Playtest play(game.GM);
  PaintNoDrawings(play);
  const Logged log;
  for (const WindowButton* button : game.GM.OCF->Buttons)
    VisitEveryTab(play, button->Name(), [&](const QString&) {
      for (QQuickItem* item : play.Items())
        if (item->inherits("QQuickItemView")) {
          item->setProperty("reuseItems", false);
          QMetaObject::invokeMethod(item, "positionViewAtEnd");
        }
      QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
      emit game.GM.changed();
    });
  EXPECT_EQ(log.Text(), "");
}

// The tabs that are open, and the page of a shop: some windows remember where one was.
QString PageOf(const Playtest& play) {
  QStringList page;
  for (const QQuickItem* item : play.Items())
    if (IsA(item, "Tab"))
      page << (item->property("selected").toBool() ? "open " + item->property("text").toString() : "");
  if (const Shop* shop = ShopInSight(play)) page << QString::number(shop->CurrentPage());
  return page.join('|');
}

// The window's words that are in sight, each with its place. Their figures go on changing.
std::vector<std::pair<QString, QPointF>> WordsOf(const Playtest& play) {
  static const QRegularExpression figure("[-+\\d.,:]+(e\\d+)?");
  const QList<QQuickItem*> items = play.Items();
  const auto window = std::ranges::find_if(items, [](auto* item) { return IsA(item, "WindowFrame"); });
  std::vector<std::pair<QString, QPointF>> words;
  for (const QQuickItem* item : play.Items(*window)) {
    const QString text = Playtest::TextOf(item).replace(figure, "#");
    const QRectF seen = SeenOf(item, {{}, item->size()});
    if (!text.isEmpty() && !seen.isEmpty()) words.emplace_back(text, seen.topLeft());
  }
  return words;
}

// What jumps, as news do, or is zoomed.
int Scaled(const Playtest& play) {
  return std::ranges::count_if(play.Items(), [](auto* item) { return item->scale() != 1; });
}

TEST(EveryWindow, LooksTheSameWhenItIsOpenedAgainOrReshaped) {
  OnlineGame game{Age::Evolved};
  JoinTheLeague(game.GM);
  game.PD.BattlefieldDisplay = 1;
  game.PD.CurrentClass = 1;   // a list of classes scrolls to the farmer's own
  game.PD.AreaSelected = 58;  // in the seventh world
  game.PD.DailyQuest1Completed = 1;
  game.PD.EquipedPetID[1] = 1;
  Playtest play(game.GM);
  PaintNoDrawings(play);
  play.screens.setIncubationController(nullptr);  // so that no row of a list is found half made
  play.Open("WreckAPotato");                      // which explains itself the first time
  for (const WindowButton* button : game.GM.OCF->Buttons) {
    if (!Offered(button)) continue;
    std::map<QString, std::vector<std::pair<QString, QPointF>>> looks;
    const auto compare = [&](const QString& place) {
      play.Wait(0.5);
      const auto words = WordsOf(play);
      const auto& before = looks.try_emplace(PageOf(play), words).first->second;
      EXPECT_TRUE(std::ranges::equal(words, before, [](const auto& now, const auto& then) {
        return now.first == then.first && (now.second - then.second).manhattanLength() < 3;
      })) << qPrintable(place);
    };
    VisitEveryTab(play, button->Name(), compare);
    VisitEveryTab(play, button->Name(), [&](const QString& place) {
      play.Wait(0.06);
      const int scaled = Scaled(play);
      compare(place + ", opened again");
      EXPECT_EQ(Scaled(play), scaled) << qPrintable(place) << " tells of something that isn't new";
      play.Resize({1600, 720});
      play.Wait(0);
      play.Resize({1280, 720});
      compare(place + ", reshaped");
    });
  }
}

// What a press can change at once.
size_t Sight(const Playtest& play) {
  size_t sight = 0;
  for (const QQuickItem* item : play.Items()) {
    sight = qHashMulti(sight, quintptr(item), item->x(), item->y(), item->width(), item->height(),
                       item->opacity());
    for (const char* look : {"text", "color", "source"})
      if (item->metaObject()->indexOfProperty(look) >= 0)
        sight = qHashMulti(sight, item->property(look).toString());
  }
  return sight;
}

// The parts of the window that take a press now, each with what tells it from the others. What holds already
// is left out.
QList<std::pair<QString, QQuickItem*>> Pressable(const Playtest& play) {
  static const QRegularExpression digits("\\d");
  const QList<QQuickItem*> items = play.Items();
  const auto window = std::ranges::find_if(items, [](auto* item) { return IsA(item, "WindowFrame"); });
  QList<std::pair<QString, QQuickItem*>> pressable;
  QList<QRectF> above;
  for (QQuickItem* item : items | std::views::reverse) {
    if (!item->inherits("QQuickMouseArea") || !item->property("enabled").toBool() || !item->isEnabled())
      continue;
    const QRectF area({}, item->size()), seen = SeenOf(item, area);
    const QPointF middle = item->mapToScene(area.center());
    const bool reached = seen.contains(middle) && std::ranges::none_of(above, [&](const QRectF& other) {
                           return other.contains(middle);
                         });
    above << seen;
    const QQuickItem* face = item->parentItem();
    if (!reached || !IsA(item, "Press") || IsA(item, "Named") || window == items.end() ||
        !(*window)->isAncestorOf(item) || face->property("selected").toBool())
      continue;
    QString kind = qmlContext(item)->baseUrl().fileName() + qmlContext(face)->baseUrl().fileName();
    for (const char* mark : {"objectName", "text", "icon"}) kind += ' ' + face->property(mark).toString();
    pressable.prepend({kind.remove(digits) + ' ' + item->property("refusal").toString(), item});
  }
  return pressable;
}

// Whether something that is pressed gives no sign at all.
bool StaysSilent(Playtest& play, const QQuickItem* press) {
  GameManager& gm = play.GM;
  if (!gm.NTM->Notice().isEmpty() || !gm.SHU->CheckUnlockText().isEmpty()) {
    gm.NTM->CloseInputNotif();
    gm.SHU->CloseCheckUnlockBox();
    play.Wait(0.3);
  }
  const QPointer<QQuickItem> face = press->parentItem();
  // A message fades in, and a price shakes its head.
  const auto motion = [&] {
    size_t motion = play.Items().size();
    for (const QQuickItem* part : play.Items(face)) motion = qHashMulti(motion, part->mapToScene({}).x());
    return motion;
  };
  const size_t sight = Sight(play), rest = motion();
  QTest::mouseClick(play.view, Qt::LeftButton, {},
                    press->mapToScene({press->width() / 2, press->height() / 2}).toPoint());
  play.Wait(0);
  if (!face || Sight(play) != sight) return false;
  play.Wait(0.1);
  return face && motion() == rest;
}

// Most of what can't be done needs a stock, so there is none.
TEST(EveryWindow, AnswersEveryPress) {
  // Saving is told once the file is written, and a sorted bag stays as it is.
  static const QRegularExpression excused("Save (now|Online)|icon/sort ");
  QSet<QString> pressed;
  for (const Age age : {Age::Late, Age::Evolved, Age::New}) {
    OnlineGame game(age);
    GameManager& gm = Begun(game, age, 0);
    for (const Stock& stock : StocksOf(gm.PD)) SetNumber(stock.value, 0);
    const PlayerData beggar = gm.PD;
    Playtest play(gm);
    PaintNoDrawings(play);
    const auto pressAll = [&](const QString& place) {
      const QString window = gm.OCF->Current();
      while (true) {
        const auto pressable = Pressable(play);
        const auto next = std::ranges::find_if(
            pressable, [&](const auto& entry) { return !pressed.contains(entry.first); });
        if (next == pressable.end()) return;
        const auto [kind, press] = *next;
        pressed << kind;
        EXPECT_FALSE(StaysSilent(play, press) && !kind.contains(excused))
            << qPrintable(place + ", " + ageNames[int(age)] + " game: " + kind);
        for (QQuickItem* item : play.Items())
          if (IsA(item, "Modal")) QMetaObject::invokeMethod(item, "backPressed");
        if (gm.OCF->Current() != window) play.Open(window);
      }
    };
    for (const WindowButton* button : gm.OCF->Buttons) {
      if (!Offered(button)) continue;
      gm.ReplaceRecord(beggar);
      VisitEveryTab(play, button->Name(), pressAll);
    }
  }
}

std::string NameOf(const testing::TestParamInfo<EveryWindowTest::ParamType>& info) {
  const auto [age, size, language] = info.param;
  return QString("%1_%2_%3")
      .arg(Language::Codes()[language], ageNames[int(age)])
      .arg(size.width())
      .toStdString();
}

// Each language has one screen for each age, and the fullest game gets the lowest.
std::vector<EveryWindowTest::ParamType> Games() {
  constexpr QSize tablet(1024, 768), desktop(1280, 720), phone(1600, 720);
  std::vector<EveryWindowTest::ParamType> games = {{Age::Evolved, tablet, 0}};
  for (int language = 0; language < Language::Codes().size(); ++language)
    for (const auto& [age, size] : {std::pair{Age::New, tablet}, {Age::Late, phone}, {Age::Evolved, desktop}})
      games.emplace_back(age, size, language);
  return games;
}

INSTANTIATE_TEST_SUITE_P(, EveryWindowTest, testing::ValuesIn(Games()), NameOf);

}  // namespace
