// Every bonus and combat value is as in tests/bonuses.txt: a line a value, a column a game.
// `PIN_BONUSES=1 build/tests/BonusesTest` writes that file anew.
#include <gmock/gmock.h>

#include <QCryptographicHash>
#include <QRegularExpression>
#include <QtEndian>

#include "BonusID.h"
#include "EquipmentBonus.h"
#include "NewGame.h"
#include "PlayedGames.h"
#include "SaveFile.h"
#include "StoredBonuses.h"
#include "Typed.h"

namespace {

// What the formulas read, by its path in the record. The first row that fits gives the range.
const struct {
  // A regular expression that has to fit the whole path, not a part of it. Rows overlap, so a
  // special row must stand above a general one: `ReinPtsUp...Level` would fit the later `\w+Level`
  // row too.
  const char* paths;
  // Both ends can come out. With the default step of 1 the levels are whole numbers above `least`.
  double least, most, step = 1;
} sources[] = {
    {R"(Class\dTalent1|Challenge\d+Done|ASC\w+Timer|ReinPtsUp\w+Level|PetsSpecial\S+\.Active)", 0, 1},
    {R"((Big|Giant)?Node\[\d+\]|FarmingShopUniqueMainGame\S+|portalShopLevels\S+)", 0, 2},
    {R"(EquipmentBonusMin\w+|ASCHead\w+|ASCFreeEnhancingLevel|ExpeShopMinRarity\w+|WormDropIn\w+)", 0, 2},
    {R"(ReincarnationLevel)", 17'000, 30'000},
    {R"(ReincarnationPointTotalBD|CurrentReincarnationTimer|TimePassedFarming|TimeInTranscendence)", 3000,
     200'000},
    {R"(SubClassLevel\S+|Artifacts\S+Amount|AssemblerCollection\S+\.Level)", 800, 1400},
    {R"(Boost\w+(Milk|Calcium)BD)", 1e70, 1e72},
    {R"(Area(Crit|Evade|Drop)Modifier)", 1e7, 1e9},
    {R"(SoulPotion\w+Bonus)", 0.1, 0.9, 0.01},
    {R"(PetsCollection\[1\]\.BonusList\S+(Power|Gain))", 0.01, 0.5, 0.001},
    {R"(Soul[A-Z]\w+|Path\w+Bonus|\w+Talents\S+assigned|ArtifactTier|Transcendence|IncreasedMP)", 1, 7},
    {R"(\w+Level(\d|BD)?|(CowShop|WAP|SP|SKPO|FarmingShop)\w+|\w+UniqueShop|ClassLevel\w+)", 2, 40},
    {R"(Current(Special)?EventPoint|ACUTotalToken|ACUPetCaptured|ChallengeWormsBonus|FrenchFriesTotal)", 2,
     90},
    {R"(PerkZoneModifier|GlobalMinerUpgradeLevel\S+|EquippedItems\S+PowerBD|AscensionBestItemRatingBD)", 2,
     90},
    {R"((Pets|Cards|Town|Grasshopper)Collection\S+\.(Level|Rank|Power(Temp|Perma)BD)|Expeditions\S+Room)", 2,
     90},
    {R"(AssemblerCollection\S+Locked)", 1, 1},
};

// A level hangs on the path and the game alone, so a new field changes no other.
void GiveLevels(PlayerData& PD, const QString& game) {
  // The rows become one expression with one capturing group a row. Their own brackets are made
  // non-capturing, as otherwise the group's number would no longer be the row's.
  QStringList rows;
  for (const auto& source : sources) rows << QString(source.paths).replace("(", "(?:");
  const QRegularExpression row("^(?:(" + rows.join(")|(") + "))$");
  ForEachValue(PD, [&](std::string_view path, RecordValue value) {
    const QString name = QString::fromLatin1(path.data(), path.size());
    const QRegularExpressionMatch match = row.match(name);
    if (!match.hasMatch()) return;
    // Groups count from 1 and rows from 0. Only one alternative captures, so the last captured
    // group is the row that fitted.
    const auto& [paths, least, most, step] = sources[match.lastCapturedIndex() - 1];
    const QByteArray hash = QCryptographicHash::hash((game + name).toUtf8(), QCryptographicHash::Md5);
    // The first four bytes of the hash make a fraction from 0 to just under 1. Read big-endian,
    // they give the same number on every machine.
    const double share = qFromBigEndian<quint32>(hash.data()) / 0x1p32;
    // The range is cut into equal parts, one for each possible value. From 2 to 40 there are 39,
    // so a share of 0.5 gives floor(19.5) = 19 and the level 21.
    SetNumber(value, least + step * std::floor(share * ((most - least) / step + 1)));
  });
}

// Classes, gems and evolutions shut each other out, so it takes several records to use every factor.
struct MadeUp {
  int farmerClass, ascensions, firstGem, challenge = 0;
};
// The ascensions fall below 30, between 30 and 39, and from 40 up, so there are records with no
// evolution, with one and with both.
const MadeUp madeUpGames[] = {{1, 27, 0, 105}, {2, 25, 0},  {3, 26, 6},  {4, 29, 12},
                              {5, 28, 18},     {6, 35, 21}, {1, 45, 24}, {2, 62, 26}};

// The bonus lists have to be filled before the levels are given, since `GiveLevels` sets numbers
// in entries that exist and adds none.
void MakeUp(GameManager& GM, const MadeUp& game, const QString& name) {
  PlayerData& PD = GM.PD;
  PD.CurrentClass = game.farmerClass;
  PD.AscensionCount = game.ascensions;
  PD.CurrentChallenge = game.challenge;
  PD.CurrentDifficulty = 1 + game.farmerClass % 3;
  if (game.ascensions >= 30) GM.ASMA->PotatoEvolution();
  if (game.ascensions >= 40) GM.ASMA->SkullEvolution();

  // One item and one pet have a bonus of every kind.
  PD.EquippedItems[0].BonusList.clear();
  for (int kind = 1; kind < EquipmentBonus::NUM; ++kind)
    PD.EquippedItems[0].BonusList.push_back({.BonusID = kind});
  PD.PetsCollection[1].BonusList.clear();
  for (int id = 1; id <= BonusIDEnum::FREELOADERSPECIAL; ++id)
    PD.PetsCollection[1].BonusList.push_back({.ID = id});
  PD.EquipedPetID[1] = 1;
  std::iota(PD.EquipedArtifacts.begin(), PD.EquipedArtifacts.end(), game.firstGem);

  GiveLevels(PD, name);
  GM.ReplaceRecord(PD);
  GiveLevels(PD, name);  // again, for the combos and the points: no team and no past life has earned them
  GM.BAMA->HarvesterSkillOn = GM.BAMA->RancherSkillOn = GM.BAMA->FreeloaderSkillOn = 1;
}

// A double ends near 1.8e308, so from an exponent of 300 the two parts are written apart: 1.5 and
// 400 give "1.5e+400".
QString Digits(LargeNumber value) {
  if (std::abs(value.exponent) < 300) return QString::number(ToDouble(value), 'g', 11);
  return QString::number(value.mantissa, 'g', 11) + "e+" + QString::number(value.exponent);
}

// The last digit may be rounded the other way by another machine's mathematics.
bool Same(const QString& one, const QString& other) {
  // This also settles two zeros, whose ratio would be no number.
  if (one == other) return true;
  const LargeNumber ratio = ParseLargeNumber(one).value_or(0) / ParseLargeNumber(other).value_or(0);
  // With 11 digits, one step in the last is at most 1e-10 of the value, as from 1.0000000000 to
  // 1.0000000001.
  return std::abs(ToDouble(ratio) - 1) < 1.1e-10;
}

using Table = QMap<QString, QStringList>;
const QString file = "tests/bonuses.txt";
const QString heading = "#";

void Write(const Table& table) {
  QString text;
  // A QMap runs in the order of its keys, so the lines keep their places from one writing to the
  // next.
  for (const auto& [name, cells] : table.asKeyValueRange()) text += name + ' ' + cells.join(' ') + '\n';
  ASSERT_TRUE(ReplaceFile(file, text.toUtf8()));
}

Table Read() {
  QFile pinned(file);
  EXPECT_TRUE(pinned.open(QIODevice::ReadOnly | QIODevice::Text));
  Table table;
  // The first space ends the name and the others part the cells, so neither may hold a space
  // itself.
  for (const QString& line : QString(pinned.readAll()).split('\n', Qt::SkipEmptyParts))
    table[line.section(' ', 0, 0)] = line.split(' ').mid(1);
  return table;
}

// Each game adds one cell to every row, and a cell's index is the game's index in the heading.
TEST(Bonuses, AreAsPinned) {
  Table table;
  const auto add = [&](const QString& game, GameManager& GM) {
    GM.RecomputeNow();
    table[heading] << game;
    for (const auto& [name, value] : StoredBonuses(GM)) table[name] << Digits(value);
  };
  for (const Age age : {Age::Late, Age::Evolved}) {
    GameManager GM{StillMachine()};
    LoadPlayedRecord(GM, age);
    add(ageNames[int(age)], GM);
  }
  for (const MadeUp& madeUp : madeUpGames) {
    // The name is also the seed of the levels, so changing its form changes every pinned value of
    // these games.
    const QString name = QString("class%1/%2").arg(madeUp.farmerClass).arg(madeUp.ascensions);
    NewGame game;
    MakeUp(game.GM, madeUp, name);
    add(name, game.GM);
  }

  // Writing comes before reading, so a pinning run compares the new file with the table it came
  // from.
  if (qEnvironmentVariableIsSet("PIN_BONUSES")) Write(table);
  const Table pinned = Read();
  // The loop below looks rows up by name, so a bonus added or gone has to stop the test here.
  ASSERT_EQ(table.keys().join(' ').toStdString(), pinned.keys().join(' ').toStdString());
  for (const QString& name : table.keys())
    for (int game = 0; game < table[heading].size(); ++game)
      EXPECT_TRUE(Same(table[name][game], pinned[name].value(game)))
          << qPrintable(QString("%1 of %2 is %3, not %4")
                            .arg(name, table[heading][game], table[name][game], pinned[name].value(game)));
}

}  // namespace
