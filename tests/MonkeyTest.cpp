// A monkey plays with every manager of a new and of two late games.
// `MONKEY_STEPS=100000 build/tests/MonkeyTest` lets it play longer.
#include <gmock/gmock.h>

#include <QRegularExpression>

#include "AscendMain.h"
#include "Item.h"
#include "Logged.h"
#include "Monkey.h"
#include "PlayedGames.h"
#include "RecordValues.h"
#include "SaveText.h"
#include "Shop.h"
#include "StillMachine.h"
#include "StoredBonuses.h"
#include "Watchdog.h"

namespace {

// What is wrong with the record's numbers.
QString FaultOf(PlayerData& PD) {
  QString fault;
  ForEachValue(PD, [&](std::string_view path, RecordValue value) {
    if (!std::holds_alternative<int32_t*>(value) && IsNaN(NumberOf(value).value_or(0)))
      fault = QString::fromLatin1(path.data(), path.size()) + " is not a number";
  });
  for (const Stock& stock : StocksOf(PD))
    if (NumberOf(stock.value) < LargeNumber(0)) fault = QString(stock.name) + " is below 0";
  return fault;
}

QString SaveFault(const PlayerData& PD) {
  const QByteArray saved = ToText(PD);
  const std::optional<PlayerData> read = FromText(saved);
  if (!read) return "it can't be read";
  const QByteArray again = ToText(*read);
  if (again == saved) return {};
  const qsizetype from = std::max<qsizetype>(0, std::ranges::mismatch(saved, again).in1 - saved.begin() - 80);
  return saved.mid(from, 120) + " comes back as " + again.mid(from, 120);
}

// What is meant to wait for the next recompute, after an operation of these managers.
bool MayWait(const QObject* manager, const QString& bonus) {
  static const QRegularExpression waits(QStringList{
      ".* (Timer|soul).*",  // the first follow the clock, the others are only shown
      "(CowFactoryShop|ExpeditionShop) ChargeTransfertPower.*",
      "(CowFactoryShop|FarmingShop) (SweetDediradi|SkullPowder)BonusesBD", "MinerMain OutpostLevelBonuses",
      "PortalMain (DeathPerkBonusesBD|PlayerFinal.*)",
      "ReincarnationShop (Current...BD|Player.*|RuzozaBaseAtk|(ItemRating|Reincarnation)BonusesBD)",
      "AscendMain .*",  // the perks that hand out levels and milk
  }
                                            .join('|'));
  return waits.match(manager->metaObject()->className() + (' ' + bonus)).hasMatch();
}

// The managers get no frames, or growing worms and flowing milk would change the bonuses too.
void LetRequestsBeAnswered(GameManager& GM) {
  GM.PD.ASCReincarnationTakeAway = GM.PD.ASCResidueTakeAway = 0;  // they buy a level in every recompute
  const Phase phase = std::exchange(GM.phase, Phase::Title);
  for (int frame = 0; frame < 10; ++frame) GM.Advance(0.1f);
  if (GM.phase == Phase::Title) GM.phase = phase;
}

// A second after an operation, the stored bonuses are those of a fresh recompute.
void ExpectNoBonusBehind(GameManager& GM, const QObject* manager, const std::function<void()>& operate) {
  // These count from the next recompute on, whatever has brought them.
  const auto earned = [&] { return std::pair(GM.PD.ReincarnationPointTotalBD, GM.PD.ACUTotalToken); };
  const auto before = earned();
  operate();
  LetRequestsBeAnswered(GM);
  const auto stored = StoredBonuses(GM);
  GM.RecomputeNow();
  if (earned() != before) return GM.RecomputeNow();
  for (const auto& [name, value] : StoredBonuses(GM))
    EXPECT_TRUE(value == stored.at(name) || MayWait(manager, name))
        << qPrintable(name) << " isn't computed anew after " << Watchdog::Doing();
}

class MonkeyTest : public testing::TestWithParam<Age> {
 protected:
  // What went wrong first. A careful game looks at the record after each operation, which is slow.
  QString Play(int seed, bool careful) {
    const Age age = GetParam();
    GameManager GM{StillMachine()};
    ResumeGame(GM, age);
    GM.PD.AutoSave = 0;
    for (QObject* manager : Monkey::Toys(GM)) {
      Watchdog::Begin(QString("%1 game, seed %2").arg(ageNames[int(age)]).arg(seed));
      Monkey monkey(GM, manager, seed);
      if (monkey.Operations() > 0) {
        if (age != Age::New) FillStocks(GM.PD);
        GM.ASM->CalculateAscPoint();  // these are counted from the perks, and a gift would end as a debt
        for (int call = 0; call < 6 * monkey.Operations(); ++call, ++steps) {
          monkey.Step();
          if (const QString fault = careful ? FaultOf(GM.PD) : QString(); !fault.isEmpty()) return fault;
        }
        monkey.Pass(0.5f);
        if (const QString fault = FaultOf(GM.PD); !fault.isEmpty()) return fault;
      }
      if (!monkey.Look()) return "it is not a number";
    }
    Watchdog::Begin("writing the save and reading it back");
    return SaveFault(GM.PD);
  }

  const Watchdog watchdog;
  const Logged refusals;  // of senseless arguments
  int steps = 0;
};

TEST_P(MonkeyTest, BreaksNothing) {
  const int wanted = std::max(1, qEnvironmentVariableIntValue("MONKEY_STEPS"));
  for (int seed = 3 + int(GetParam()); steps * ageNames.size() < wanted; seed += 3) {
    if (Play(seed, false).isEmpty()) continue;
    const QString fault = Play(seed, true);
    FAIL() << Watchdog::Doing() << "\n" << qUtf8Printable(fault);
  }
  std::printf("%d steps\n", steps);
}

TEST_P(MonkeyTest, LeavesNoBonusBehind) {
  const int wanted = std::max(1, qEnvironmentVariableIntValue("MONKEY_STEPS") / 10);  // its steps are slow
  for (int seed = 0; seed < 2 || steps * ageNames.size() < wanted; ++seed) {
    GameManager GM{StillMachine()};
    (seed % 2 ? ResumeGame : BeginGame)(GM, GetParam());
    GM.PD.AutoSave = 0;
    for (QObject* manager : Monkey::Toys(GM)) {
      Monkey monkey(GM, manager, seed);
      if (monkey.Operations() == 0) continue;
      if (GetParam() != Age::New) FillStocks(GM.PD);
      LetRequestsBeAnswered(GM);
      GM.RecomputeNow();
      for (int call = 0; call < 4 * monkey.Operations(); ++call, ++steps) {
        Watchdog::Begin(QString("seed %1").arg(seed));
        ExpectNoBonusBehind(GM, manager, [&] { monkey.Operate(); });
      }
    }
  }
}

// It finds the rows below their manager.
TEST(Monkey, ReachesEveryRow) {
  GameManager GM{StillMachine()};
  for (Shown* child : GM.findChildren<Shown*>(Qt::FindDirectChildrenOnly))
    EXPECT_TRUE(Monkey::Toys(GM).contains(child)) << child->metaObject()->className();
}

// Chance alone buys too few of them in a short run.
TEST(Monkey, WhatEveryTileSellsCounts) {
  GameManager GM{StillMachine()};
  BeginGame(GM, Age::Evolved);
  GM.PD.AutoSave = 0;
  // Some upgrades raise only rare items.
  GM.PD.EquippedItems[IT_HAT] = {.ItemType = IT_HAT,
                                 .ItemRarity = topRarity,
                                 .BonusList = {{.BonusID = EquipmentBonus::EXP, .PowerBD = 1e9}}};
  for (QObject* manager : Monkey::Toys(GM)) {
    Shop* shop = qobject_cast<Shop*>(manager);
    if (!shop) continue;
    LetRequestsBeAnswered(GM);
    GM.RecomputeNow();
    for (ShopTile* tile : shop->Tiles) {
      if (tile->Maxed()) continue;
      Watchdog::Begin("buying " + tile->Title());
      ExpectNoBonusBehind(GM, shop, [=] { tile->Raise(); });
    }
  }
}

INSTANTIATE_TEST_SUITE_P(, MonkeyTest, testing::Values(Age::New, Age::Late, Age::Evolved),
                         [](const auto& info) { return ageNames[int(info.param)].toStdString(); });

}  // namespace
