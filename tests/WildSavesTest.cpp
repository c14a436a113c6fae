// Saves with a valid tag and wild values, each loaded, played and shown.
// `WILD_SAVES=1000 build/tests/WildSavesTest` tries more of them, `WILD_FIRST=417` begins with that one.
#include <gmock/gmock.h>

#include <QDir>
#include <QJsonArray>
#include <QJsonDocument>
#include <QJsonObject>
#include <QLoggingCategory>
#include <QTemporaryDir>

#include "LateGame.h"
#include "Monkey.h"
#include "OpenCloseFeature.h"
#include "OpeningMain.h"
#include "SaveFile.h"
#include "SaveManager.h"
#include "SaveTest.h"
#include "SaveText.h"
#include "StillMachine.h"
#include "Watchdog.h"
#include "WindowTour.h"

namespace {

using testing::Contains, testing::ResultOf;

// Kept as text, since NaN and Infinity have no place in JSON and QJsonDocument wouldn't write
// them.
const QByteArrayList wildNumbers = QByteArray(
                                       "0 1 2 3 7 30 40 100 1000 0.5 1e-300 1e6 2147483647 1e18 3e38 1e308 "
                                       "-1 -2 -1000 -2147483648 -1e308 NaN Infinity -Infinity")
                                       .split(' ');
const QByteArrayList wildExponents =
    QByteArray("0 1 9 18 308 309 100000 9000000000000000000 -1 -400 -9000000000000000000").split(' ');
const QByteArrayList wildTexts = {R"("")", R"("<b>{0}%1</color><img src=x>")", R"("\u0000\ud800\n")",
                                  '"' + QByteArray(5000, 'W') + '"'};
const QByteArrayList wrongTypes = {"null", "true", "\"7\"", "[]", "{}"};

// Writes a sound save anew, with one value in every so many replaced.
class Spoiler {
 public:
  explicit Spoiler(int seed) : dice(seed), rarity(Any(QList{4, 20, 100, 500})) {}

  QByteArray Spoil(QJsonObject save) {
    // Both fields are set before the walk, so they can still be spoiled like any other.
    save["TimeSaved"] = StillMachine().UtcNow() - Any(QList{0, 0, 100, 100, 5000, 300'000});
    if (OneIn(3)) save["GameVersion"] = Any(QList{0, 2600 + Below(3700), 10'000 + Below(530)});
    Put(save);
    return text;
  }

 private:
  void Put(const QJsonValue& value) {
    // Goes first, or a number made of two parts would be walked as a record, with its mantissa and
    // exponent drawing from the same wild values. So a large number is never swapped for a wrong
    // type.
    if (value.isObject() && value["mantissa"].isDouble()) return PutLargeNumber(value);
    // Much rarer than a wild value, for a wrong type in place of a record or list takes away all
    // beneath it: with rarity 4 it is one in 200, with rarity 500 one in 25,000. The whole save
    // passes here too and can become null.
    if (OneIn(50 * rarity)) {
      text += Any(wrongTypes);
    } else if (value.isObject()) {
      PutRecord(value.toObject());
    } else if (value.isArray()) {
      PutList(value.toArray());
    } else if (value.isString()) {
      text += OneIn(rarity) ? Any(wildTexts) : '"' + value.toString().toUtf8() + '"';
    } else if (value.isBool()) {
      text += value.toBool() != OneIn(rarity) ? "true" : "false";
    } else {
      text += OneIn(rarity) ? Any(wildNumbers) : Digits(value);
    }
  }

  void PutLargeNumber(const QJsonValue& value) {
    // One throw decides for both halves, so NaN can meet an exponent of nine quintillion.
    const bool wild = OneIn(rarity);
    text += "{\"mantissa\":" + (wild ? Any(wildNumbers) : Digits(value["mantissa"]));
    text += ",\"exponent\":" + (wild ? Any(wildExponents) : Digits(value["exponent"])) + '}';
  }

  void PutRecord(const QJsonObject& record) {
    text += '{';
    for (auto field = record.begin(); field != record.end(); ++field) {
      if (field != record.begin()) text += ',';
      text += '"' + field.key().toLatin1() + "\":";
      Put(field.value());
    }
    text += '}';
  }

  // A list that grows repeats itself. An empty one gets wild numbers, which read as blank records too.
  void PutList(const QJsonArray& list) {
    const int size = list.size();
    // A list of 3 becomes 0, 1, 1, 4 or 46 long, and an empty one 0, 1, 0, 1 or 40.
    const int length = OneIn(rarity) ? Any(QList{0, 1, size / 2, size + 1, 2 * size + 40}) : size;
    text += '[';
    for (int i = 0; i < length; ++i) {
      if (i > 0) text += ',';
      if (size > 0) {
        Put(list[i % size]);
      } else {
        text += Any(wildNumbers);
      }
    }
    text += ']';
  }

  // 17 significant digits bring a double back exactly, so what isn't spoiled keeps its value.
  static QByteArray Digits(const QJsonValue& value) { return QByteArray::number(value.toDouble(), 'g', 17); }
  // A plain remainder gives the same throws for a seed with every standard library, which
  // std::uniform_int_distribution doesn't promise. `end` must be above zero.
  int Below(int end) { return dice() % end; }
  bool OneIn(int count) { return Below(count) == 0; }
  template <class Element>
  Element Any(const QList<Element>& list) {
    return list[Below(list.size())];
  }

  // Must stand before rarity: members are made in this order, and rarity is drawn with the dice.
  std::mt19937 dice;
  const int rarity;
  QByteArray text;
};

QJsonObject SoundSave(Age age) {
  GameManager GM{StillMachine()};
  BeginGame(GM, age);
  if (age != Age::New) SetAllToWork(GM.PD);
  GM.PD.GameVersion = SaveManager::gameVersion;
  return QJsonDocument::fromJson(ToText(GM.PD)).object();
}

QByteArray BytesOf(const QFileInfo& info) {
  QFile file(info.filePath());
  return file.open(QIODevice::ReadOnly) ? file.readAll() : QByteArray();
}

class WildSavesTest : public testing::Test {
 protected:
  WildSavesTest() {
    QLoggingCategory::setFilterRules(
        "*=false");  // the game complains of senseless values, on several threads
    PaintNoDrawings(play);
  }

  // An exception ends the game as a crash does.
  void Try(const QString& what, const QByteArray& text, SaveManager::Slot slot, int seed) noexcept {
    SCOPED_TRACE(what.toStdString());
    // The name is kept, because LetTheMonkeyPlay begins the watch anew with it for each toy.
    Watchdog::Begin(name = what);
    const QByteArray wildSave = Pack(text);
    ASSERT_TRUE(ReplaceFile(paths[slot], wildSave));
    // The slots are numbered 0 and 1, so 1 - slot is the other one; its file must come through
    // unchanged.
    ASSERT_TRUE(ReplaceFile(paths[1 - slot], goodSave));

    ShowTheTitle();
    Watchdog::Note("loading");
    // An unreadable save must survive byte for byte in some file of the folder, whatever it is
    // called there.
    if (!GM.SVM->readFile(slot)) {
      EXPECT_THAT(QDir(folder.path()).entryInfoList(QDir::Files), Contains(ResultOf(BytesOf, wildSave)))
          << "A save that can't be read isn't put aside";
      return;
    }
    // A failed ASSERT only leaves ComeBack, so this is what ends Try as well.
    ASSERT_NO_FATAL_FAILURE(ComeBack());
    Play();
    ASSERT_TRUE(GM.SVM->WriteNow());
    EXPECT_TRUE(BytesOf(QFileInfo(paths[1 - slot])) == goodSave) << "The other slot is replaced";

    Show(seed);
    LetTheMonkeyPlay(seed);
    ASSERT_TRUE(GM.SVM->SaveBeforeLeaving());
    // The slot is asked of the record as it is now, not taken from the argument.
    EXPECT_TRUE(GM.SVM->Read(SaveManager::SlotOf(GM.PD)).record) << "What it has saved can't be read";
  }

  void ShowTheTitle() {
    Watchdog::Note("the title screen");
    GM.phase = Phase::Title;
    GM.OPM->BackToTitle();
    Look();
  }

  // Gives the time away 3000 frames of 0.02 s, one minute of the game, to be paid.
  void ComeBack() {
    GM.ST->LoadDataFound();
    for (int frame = 0; GM.OPM->Current() == "Loading"; ++frame) {
      ASSERT_LT(frame, 3000) << "The time away is never paid";
      GM.Advance(0.02f);
    }
    Look();
    GM.OPM->OfflineResultContinueButton();
  }

  void Play() {
    Watchdog::Note("playing");
    for (int frame = 0; frame < 40; ++frame) GM.Advance(0.25f);
    play.Wait(0.1);
  }

  // The windows take turns; of all the others, only the values are read.
  void Show(int seed) {
    Watchdog::Note("reading what is shown");
    for (QObject* toy : Monkey::Toys(GM)) Monkey(GM, toy, seed).Look();
    // Three seeds in a row, one for each sound save, share a window: seeds 0 to 2 show the first,
    // 3 to 5 the second.
    const QString window = GM.OCF->Buttons[seed / sound.size() % GM.OCF->Buttons.size()]->Name();
    Watchdog::Note("the window " + window);
    VisitEveryTab(play, window, [this](const QString&) { Look(); });
  }

  void Look() {
    play.Wait(0);
    for (const QQuickItem* item : play.Items()) PictureExists(item);
  }

  void LetTheMonkeyPlay(int seed) {
    // The game sends no signals until this goes out of scope, so the windows don't follow the
    // monkey's calls.
    const QSignalBlocker unseen(GM);
    for (QObject* toy : Monkey::Toys(GM)) {
      Watchdog::Begin(name);
      Monkey monkey(GM, toy, seed);
      for (int call = 0; call < monkey.Operations(); ++call) monkey.Step();
    }
  }

  // The order matters: the folder is there before its paths and the game, the game before the
  // Playtest that is given it, and the watchdog outlives them all.
  const Watchdog watchdog;
  const QList<QJsonObject> sound = {SoundSave(Age::New), SoundSave(Age::Late), SoundSave(Age::Evolved)};
  const QByteArray goodSave = Pack(ToText(PlayerData()));
  const QTemporaryDir folder;
  const QString paths[2] = {folder.filePath("grlw-save.txt"), folder.filePath("grlw-save-ng-plus.txt")};
  GameManager GM{StillMachine(folder.path())};
  Playtest play{GM};
  QString name;
};

TEST_F(WildSavesTest, AreLoadedPlayedAndShown) {
  const int first = qEnvironmentVariableIntValue("WILD_FIRST");
  const int count = qEnvironmentVariableIsSet("WILD_SAVES") ? qEnvironmentVariableIntValue("WILD_SAVES") : 6;
  for (int seed = first; seed < first + count; ++seed) {
    // Five and three share no factor, so within 15 seeds each sound save goes to both slots.
    const auto slot = seed % 5 == 0 ? SaveManager::LeagueSlot : SaveManager::MainSlot;
    QJsonObject save = sound[seed % sound.size()];
    save["GameMode"] = slot;
    Try(QString("wild save %1").arg(seed), Spoiler(seed).Spoil(save), slot, seed);
  }
}

// What only one in hundreds of the others holds.
TEST_F(WildSavesTest, ThatOnceBrokeTheGameDoNoHarm) {
  // Fields and values of one save, parted by spaces; each row starts from a fresh copy of the
  // evolved save.
  for (const QString values : {
           "GameMode=1",
           "portalActive=1 CurrentArea=1000 AreaSelected=1000 SubClassCurrentExp[*]=1e1000000000000",
           "ExpeditionTeam[*].ExpeditionLenght=1e18 ExpeditionTeam[*].TimePassed=1e18",
           "AscensionCount=2147483647",
       }) {
    PlayerData record = *FromText(QJsonDocument(sound.last()).toJson());
    record.TimeSaved = StillMachine().UtcNow() - 5000;
    for (const QString& value : values.split(' '))
      SetField(record, value.section('=', 0, 0), value.section('=', 1));
    Try(values, ToText(record), SaveManager::MainSlot, 0);
  }
}

}  // namespace
