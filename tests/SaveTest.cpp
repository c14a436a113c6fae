#include <gmock/gmock.h>
#include <signal.h>
#include <sys/resource.h>
#include <sys/wait.h>
#include <unistd.h>

#include <QClipboard>
#include <QCryptographicHash>
#include <QDir>
#include <QFile>
#include <QGuiApplication>
#include <QTemporaryDir>
#include <limits>

#include "CloudSaves.h"
#include "ExitMain.h"
#include "Filler.h"
#include "GameManager.h"
#include "SaveFile.h"
#include "SaveManager.h"
#include "SaveText.h"
#include "StillMachine.h"
#include "Text.h"

namespace {

void WriteAll(const QString& path, const QByteArray& bytes) {
  QFile file(path);
  ASSERT_TRUE(file.open(QIODevice::WriteOnly) && file.write(bytes) == bytes.size());
}

TEST(SaveText, KeepsEveryField) {
  PlayerData record;
  Filler filler;
  filler.Fill(record);
  const QByteArray text = ToText(record);
  const auto read = FromText(text);
  ASSERT_TRUE(read);
  EXPECT_EQ(ToText(*read), text);
  EXPECT_EQ(read->uuid, record.uuid);
  EXPECT_EQ(read->PetsCollection[1].BonusList[1].gainBase, record.PetsCollection[1].BonusList[1].gainBase);
}

// A key that changes is a field that every old save loses.
TEST(SaveText, KeysNeverChange) {
  PlayerData record;
  int fields = 0;
  Walk(record, [&](const char*, auto&) { ++fields; });
  EXPECT_EQ(fields, 1982);

  Filler filler;
  filler.Fill(record);
  const QByteArray hash = QCryptographicHash::hash(filler.names, QCryptographicHash::Md5);
  EXPECT_EQ(hash.toHex().toStdString(), "fe9f0a6918eff00bd6a695a3900d7dc0");
}

TEST(SaveText, ReadsTheSavesOfOtherVersions) {
  const auto read = FromText(R"({"FutureField":{"a":[1]},"CurrentLevel":7,"EquipedPetsID":[4,5],
                                 "PotatoCurrentBD":{"exponent":3,"mantissa":250}})");
  ASSERT_TRUE(read);
  EXPECT_EQ(read->CurrentLevel, 7);
  EXPECT_EQ(read->PotatoCurrentBD, LargeNumber(2.5, 5));
  EXPECT_EQ(read->EquipedPetsID[1], 5);
  EXPECT_EQ(read->EquipedPetsID[12], 0);
  EXPECT_EQ(read->CurrentClass, 1);
  EXPECT_EQ(read->EnhancingPower, 0.05);
}

TEST(SaveText, RefusesBrokenTexts) {
  for (const char* text :
       {"", "[]", "{", R"({"PotatoCurrentBD":5})", R"({"PotatoCurrentBD":{"mantissa":5}})"})
    EXPECT_FALSE(FromText(text)) << text;
}

TEST(SaveText, RefusesMoreThanAnyGameHolds) {
  const auto list = [](const char* name, int elements) {
    return '"' + QByteArray(name) + "\":[" + QByteArray("0,").repeated(elements - 1) + "0]";
  };
  const QByteArray many = list("SortOrder", 100'000);
  EXPECT_TRUE(FromText('{' + many + '}'));
  EXPECT_FALSE(FromText('{' + many + R"(,"InventoryItems":[{)" + list("BonusList", 100'000) + "}]}"));
  EXPECT_FALSE(FromText('{' + list("FutureField", 2'000'000) + '}'));
}

TEST(SaveText, NeverLosesASaveToOneBadNumber) {
  constexpr double infinity = std::numeric_limits<double>::infinity();
  PlayerData record;
  record.TimePlayed = std::nan("");
  record.PlayerHP = -infinity;
  record.TutoSpeed = infinity;
  record.PotatoCurrentBD.mantissa = infinity;
  const auto read = FromText(ToText(record));
  ASSERT_TRUE(read);
  EXPECT_EQ(read->TimePlayed, 0);
  EXPECT_EQ(read->PlayerHP, std::numeric_limits<double>::lowest());
  EXPECT_EQ(read->TutoSpeed, std::numeric_limits<float>::max());
  EXPECT_EQ(read->PotatoCurrentBD, LargeNumber(std::numeric_limits<double>::max()));

  const auto early = FromText(
      R"({"TutoSpeed":Infinity,"DeathCounter":-1e30,"TimePlayed":NaN,"PlayerHP":-Infinity,"uuid":"a\"NaN","CurrentLevel":3})");
  ASSERT_TRUE(early);
  EXPECT_EQ(early->PlayerHP, std::numeric_limits<double>::lowest());
  EXPECT_EQ(early->uuid, "a\"NaN");
  EXPECT_EQ(early->CurrentLevel, 3);
  EXPECT_EQ(early->TutoSpeed, std::numeric_limits<float>::max());
  EXPECT_EQ(early->DeathCounter, std::numeric_limits<int32_t>::min());
}

TEST(SaveFile, RefusesEveryDamage) {
  const QByteArray bytes = Pack("{\"a\":1}");
  EXPECT_EQ(Unpack(bytes), "{\"a\":1}");
  EXPECT_FALSE(Unpack(""));
  for (int i = 10; i < bytes.size(); ++i) {  // the first ten bytes are gzip's own header
    EXPECT_FALSE(Unpack(bytes.first(i)));
    QByteArray damaged = bytes;
    damaged[i] = damaged[i] ^ 1;
    EXPECT_FALSE(Unpack(damaged)) << i;
  }
}

TEST(SaveFile, RefusesATextLongerThanAnySave) {
  EXPECT_FALSE(Unpack(Pack(QByteArray(17 << 20, ' '))));
}

TEST(SaveFile, AFullDiskLeavesTheOldSave) {
  const QTemporaryDir folder;
  const QString path = folder.filePath("save.txt");
  ASSERT_TRUE(ReplaceFile(path, "old"));
  const auto writeToAFullDisk = [&] {
    signal(SIGXFSZ, SIG_IGN);
    const rlimit room{8192, 8192};
    setrlimit(RLIMIT_FSIZE, &room);
    _exit(ReplaceFile(path, QByteArray(79'000, 'a')));
  };
  EXPECT_EXIT(writeToAFullDisk(), testing::ExitedWithCode(false), "");
  EXPECT_EQ(ReadFile(path), "old");
  EXPECT_THAT(QDir(folder.path()).entryList(QDir::Files), testing::ElementsAre("save.txt"));
}

TEST(SaveFile, SurvivesBeingKilled) {
  QTemporaryDir folder;
  const QString path = folder.filePath("deep/save.txt");
  const QByteArray saves[] = {Pack(QByteArray(200'000, 'a')), Pack(QByteArray(300'000, 'b'))};
  ASSERT_TRUE(ReplaceFile(path, saves[0]));
  for (int round = 0; round < 20; ++round) {
    const pid_t child = fork();
    if (child == 0)
      for (int i = 0;; ++i) ReplaceFile(path, saves[i % 2]);
    usleep(2000 + 300 * round);
    kill(child, SIGKILL);
    waitpid(child, nullptr, 0);
    EXPECT_TRUE(Unpack(ReadFile(path).value()));
  }
}

TEST(SaveFile, OnlyOneGameHasAFolder) {
  const QTemporaryDir folder;
  EXPECT_TRUE(ReserveFolder(folder.path()));
  EXPECT_FALSE(ReserveFolder(folder.path()));
}

class SaveManagerTest : public testing::Test {
 protected:
  QTemporaryDir folder;
  const QString main = folder.filePath("grlw-save.txt");
  const QString league = folder.filePath("grlw-save-ng-plus.txt");

  std::unique_ptr<GameManager> Game() {
    auto game = std::make_unique<GameManager>(StillMachine(folder.path()));
    game->SVM->GoOn();
    return game;
  }

  static void WaitForText(GameManager& game) {
    for (int i = 0; i < 1000 && game.SVM->GameSavedText().isEmpty(); ++i) {
      usleep(1000);
      game.Advance(0);
    }
  }
};

TEST_F(SaveManagerTest, GoesOnWhereTheSaveEnded) {
  {
    const auto game = Game();
    game->PD.CurrentLevel = 42;
    game->PD.PotatoCurrentBD = {3, 500};
    game->SVM->writeFile(SaveManager::Silent);
    game->PD.CurrentLevel = 43;
  }
  auto game = Game();
  EXPECT_EQ(game->PD.CurrentLevel, 42);
  EXPECT_EQ(game->PD.PotatoCurrentBD, LargeNumber(3, 500));

  game->PD.GameMode = 1;
  game->PD.CurrentLevel = 5;
  ASSERT_TRUE(game->SVM->WriteNow());
  ASSERT_TRUE(game->SVM->readFile(SaveManager::MainSlot));
  EXPECT_EQ(game->PD.CurrentLevel, 42);
  ASSERT_TRUE(game->SVM->readFile(SaveManager::LeagueSlot));
  EXPECT_EQ(game->PD.CurrentLevel, 5);
}

TEST_F(SaveManagerTest, KeepsAFileThatItCannotRead) {
  WriteAll(main, "not a save");
  const auto game = Game();
  EXPECT_EQ(game->SVM->GameSavedText(), Text("SaveManager.SaveUnreadable"));
  ASSERT_TRUE(game->SVM->WriteNow());
  EXPECT_EQ(ReadFile(main + ".unreadable"), "not a save");
  EXPECT_TRUE(Unpack(ReadFile(main).value()));
}

TEST_F(SaveManagerTest, NeverReplacesAFileThatItCannotOpen) {
  ASSERT_TRUE(QFile::link(folder.filePath("unplugged/save.txt"), main));
  WriteAll(main + ".writing", "of a run that was killed");
  const auto game = Game();
  EXPECT_EQ(game->SVM->GameSavedText(), Text("SaveManager.SaveOutOfReach"));
  EXPECT_FALSE(game->SVM->WriteNow());
  EXPECT_TRUE(QFileInfo(main).isSymLink());
  EXPECT_FALSE(QFile::exists(main + ".writing"));
}

TEST_F(SaveManagerTest, KeepsWhatIsPutThereWhileTheGameIsOpen) {
  const auto game = Game();
  PlayerData other;
  const auto save = [&](int level, double begun) {
    other.CurrentLevel = other.TimePlayed = other.TimePlayedGameOpen = level;
    other.TimeSaved = begun + level;
    WriteAll(main, Pack(ToText(other)));
    EXPECT_TRUE(game->SVM->WriteNow());
    QCoreApplication::processEvents();
  };
  const auto kept = [&](const char* name) {
    const auto bytes = ReadFile(main + name);
    return bytes ? SaveManager::getPlayerDataFromCompressedSave(*bytes)->CurrentLevel : 0;
  };
  save(5, 1000);
  EXPECT_EQ(game->CLD->DisplacedText(), Text("SaveManager.AnotherSaveFound", "grlw-save.txt.replaced"));
  save(6, 1000);  // the same farm went on elsewhere
  EXPECT_EQ(kept(".replaced"), 6);
  EXPECT_EQ(kept(".replaced2"), 0);
  save(3, 2000);
  save(4, 1000);  // as it was before
  EXPECT_EQ(kept(".replaced"), 6);
  EXPECT_EQ(kept(".replaced2"), 3);
  EXPECT_EQ(kept(".replaced3"), 4);

  ASSERT_TRUE(QFile::remove(main + ".replaced"));
  other.CurrentLevel = 9;
  other.TimeSaved = 3000;
  ASSERT_TRUE(game->SVM->KeepCopy(SaveManager::MainSlot, Pack(ToText(other))));
  save(7, 1000);
  EXPECT_EQ(kept(".replaced"), 9) << "another farm has the name now";
}

TEST_F(SaveManagerTest, WhatThePlayerHasSwappedOutIsMarkedAndNotKeptTwice) {
  const QByteArray farm = Pack(ToText(PlayerData()));
  WriteAll(main + ".replaced", farm);
  const auto game = Game();
  ASSERT_TRUE(game->SVM->KeepCopy(SaveManager::MainSlot, farm));
  EXPECT_TRUE(IsPutBack(ReadFile(main + ".replaced").value()));
  EXPECT_FALSE(QFile::exists(main + ".replaced2"));
}

TEST_F(SaveManagerTest, KeepsBothOfTwoGamesThatWentOnFromOneFile) {
  const auto open = [&](double away) {
    auto game = Game();
    game->PD.TimePlayed += away;
    return game;
  };
  const auto play = [](GameManager& game, int level) {
    game.PD.CurrentLevel = level;
    EXPECT_TRUE(game.SVM->WriteNow());
  };
  auto desktop = open(0);
  play(*desktop, 10);
  const auto laptop = open(20);
  play(*laptop, 11);
  play(*desktop, 30);
  play(*laptop, 12);
  desktop = open(10);  // on the next day, with the laptop's
  play(*desktop, 13);
  play(*laptop, 14);
  std::vector<int> kept;
  for (const QString& name : QDir(folder.path()).entryList(QDir::Files))
    kept.push_back(
        SaveManager::getPlayerDataFromCompressedSave(*ReadFile(folder.filePath(name)))->CurrentLevel);
  EXPECT_THAT(kept, testing::ElementsAre(14, 11, 30, 13));
}

TEST_F(SaveManagerTest, ALinkStaysOne) {
  const QTemporaryDir shared;
  const QString target = shared.filePath("save.txt");
  WriteAll(target, Pack(ToText(PlayerData())));
  ASSERT_TRUE(QFile::link(target, main));
  const auto game = Game();
  game->PD.CurrentLevel = 42;
  ASSERT_TRUE(game->SVM->WriteNow());
  EXPECT_TRUE(QFileInfo(main).isSymLink());
  EXPECT_EQ(SaveManager::getPlayerDataFromCompressedSave(ReadFile(target).value())->CurrentLevel, 42);
}

TEST_F(SaveManagerTest, SavesLandInTheirOrder) {
  auto game = Game();
  game->PD.InventoryItems.resize(3000);  // takes longer than the next
  game->SVM->writeFile(SaveManager::Automatic);
  game->PD.InventoryItems.clear();
  game->PD.CurrentLevel = 7;
  ASSERT_TRUE(game->SVM->WriteNow());
  game.reset();
  EXPECT_EQ(Game()->PD.CurrentLevel, 7);
}

TEST_F(SaveManagerTest, NoSaveHoldsHalfDoneWork) {
  const auto game = Game();
  const auto reset = [](PlayerData& PD, SavePause) -> Routine {
    PD.CurrentLevel = 0;
    co_await Seconds{40};
    PD.CurrentLevel = 9;
  };
  game->PD.TutorialPart1 = 1;
  game->Run(reset(game->PD, game->SVM->PauseSaving()));
  game->SVM->ManualSaveOffline();
  for (int second = 0; second < 35; ++second) game->Advance(1);
  EXPECT_FALSE(game->SVM->readFile(SaveManager::MainSlot));

  for (int second = 0; second < 7; ++second) game->Advance(1);
  WaitForText(*game);
  EXPECT_TRUE(game->SVM->GameSavedPopupBox()) << "the player asked for it";
  EXPECT_GE(Game()->PD.CurrentLevel, 9);

  game->Run(reset(game->PD, game->SVM->PauseSaving()));
  game->Advance(0);
  EXPECT_TRUE(game->EXM->SaveBeforeExit());
  EXPECT_GE(Game()->PD.CurrentLevel, 9);
}

TEST_F(SaveManagerTest, ALoadedGameHasItsOwnDiceAndItsBag) {
  auto game = Game();
  game->PD.MaxInventory = 0;
  ASSERT_TRUE(game->SVM->WriteNow());
  const uint32_t seed = game->PD.RandomSeed;
  game = Game();
  EXPECT_EQ(game->Dice.Range(0, 1'000'000), Random(seed).Range(0, 1'000'000));
  EXPECT_EQ(game->PD.MaxInventory, 10);
}

TEST_F(SaveManagerTest, TellsWhetherTheGameWasSaved) {
  const auto game = Game();
  game->SVM->writeFile(SaveManager::Manual);
  WaitForText(*game);
  EXPECT_EQ(game->SVM->GameSavedText(), Text("SaveManager.GameSavedSuccesfully"));
  EXPECT_TRUE(game->SVM->GameSavedPopupBox());
  game->Advance(5.1f);
  EXPECT_EQ(game->SVM->GameSavedText(), "");

  QFile::remove(main);
  ASSERT_TRUE(QDir(folder.path()).mkdir("grlw-save.txt"));  // no file can take this place
  game->SVM->writeFile(SaveManager::Silent);
  WaitForText(*game);
  EXPECT_EQ(game->SVM->GameSavedText(), Text("SaveManager.GameSaveFailed"));
  EXPECT_TRUE(game->SVM->GameSavedPopupBox());
  EXPECT_FALSE(game->SVM->WriteNow());
}

TEST_F(SaveManagerTest, RepairsPlacesThatDoNotExist) {
  auto game = Game();
  game->PD.CurrentClass = 9;
  game->PD.AreaSelected = 1000;
  game->PD.CurrentArea = 82;
  game->PD.CurrentDifficulty = 0;
  game->PD.EquipedPetID = {3, 999};
  game->PD.OrderAgroTalents = {2, 16, 4};
  game->PD.InventoryItems.resize(1);
  game->PD.InventoryItems[0].BonusList = {{.BonusID = 12}, {.BonusID = 36}};
  game->PD.InventoryItems[0].ItemRarity = 27;
  ASSERT_TRUE(game->SVM->WriteNow());
  game = Game();
  EXPECT_EQ(game->PD.CurrentClass, 1);
  EXPECT_EQ(game->PD.AreaSelected, 1) << "outside the portal";
  EXPECT_EQ(game->PD.CurrentDifficulty, 1);
  EXPECT_EQ(game->PD.CurrentArea, 1);
  EXPECT_EQ(game->PD.EquipedPetID[0], 3);
  EXPECT_EQ(game->PD.EquipedPetID[1], 0);
  EXPECT_THAT(game->PD.OrderAgroTalents, testing::ElementsAre(2, 4));
  EXPECT_EQ(game->PD.InventoryItems[0].BonusList.size(), 1u);
  EXPECT_EQ(game->PD.InventoryItems[0].ItemRarity, 26) << "the finest item doesn't become trash";
}

TEST_F(SaveManagerTest, ExportsTheSaveInParts) {
  const auto game = Game();
  SaveManager& saves = *game->SVM;
  saves.CopySaveToClipboard();
  const QString whole = QGuiApplication::clipboard()->text();
  EXPECT_EQ(QByteArray::fromBase64(whole.toLatin1()), ToText(game->PD));

  EXPECT_FALSE(saves.SplitSave(1));
  EXPECT_FALSE(saves.SplitSave(1001));
  ASSERT_TRUE(saves.SplitSave(7));
  game->PD.CurrentLevel = 99;  // the parts are all of one moment
  QString joined;
  for (int part = 1; part <= 7; ++part) {
    ASSERT_TRUE(saves.CopySaveToClipboardSplit(part));
    joined += QGuiApplication::clipboard()->text();
  }
  EXPECT_EQ(joined, whole);
  EXPECT_FALSE(saves.CopySaveToClipboardSplit(8));
}

}  // namespace
