/*
 * Turns the player's saved data into text for the statistics: lists of facts with a name and a
 * value, and tables as flat lists of cells. Each call reads the data afresh and changes nothing.
 * The tables share one helper, which puts the rows behind their titles, so a row must yield as
 * many cells as there are titles, in the same order. Two flags tell whether the tables of
 * ascensions and transcendences are still locked.
 */
#include "BattleStatsUI.h"

#include "Areas.h"
#include "CosmeticMain.h"
#include "Durations.h"
#include "Form.h"
#include "PlayerStats.h"
#include "Text.h"

namespace {

// The most records that a table shows; older ones stay in the data but get no row.
constexpr int rowsShown = 50;

QString Number(double number) {
  // Written in full without an exponent or decimals: 1500000 becomes "#1500000".
  return '#' + QString::number(number, 'f', 0);
}

// The newest first.
template <class Record, class Row>
QStringList Table(QStringList cells, const std::vector<Record>& records, Row row) {
  // Records are appended as they happen, so reading from the back gives the newest first. Of 60
  // records the last 50 are shown, from the 60th down to the 11th; with none, only the titles
  // remain.
  int rows = 0;
  for (auto record = records.rbegin(); record != records.rend() && rows < rowsShown; ++record, ++rows)
    cells << row(*record);
  return cells;
}

}  // namespace

QString BattleStatsUI::Farmer() const {
  // The dress goes into the picture's name behind the question mark, so the name alone says what
  // to draw.
  return "farmer/rest-0?" + GM.COM->Dress(PD.CosmeticEquipped);
}

QList<FactRow> BattleStatsUI::PlayerStats() const {
  QList<FactRow> stats;
  // The name makes two text keys: "HP" is titled by "PlayerStats.HP" and explained by
  // "PlayerStats.HPDesc". A description that is passed in replaces the second, as for FE, whose
  // explanation is put together by FEDesc.
  const auto add = [&](const char* icon, const char* name, LargeNumber value, int decimals, const char* unit,
                       const QString& description = {}) {
    const QByteArray text = QByteArray("PlayerStats.") + name;
    stats << FactRow{QString("icon/") + icon, Text(text),
                     Form::Numb(value, Form::brief.Decimals(decimals)) + unit,
                     description.isEmpty() ? Text(text + "Desc") : description};
  };
  // Multiplies just the two chances for finds below: with a bonus of 0.5, a chance of 10 is shown
  // as 15%.
  const double drops = 1 + PD.WAPDropBonus;
  add("attack", "Attack", Round(PD.PlayerDmgBD), 0, "");
  // Kept in percent but shown as a factor: 250 becomes 2.5x.
  add("level", "FE", PD.PlayerFightingEfficiencyBD / 100, 2, "x", GM.PS->FEDesc());
  add("health", "HP", Round(PD.PlayerMaxHPBD), 0, "");
  add("regeneration", "HPRegen", PD.PlayerHPRegenBD, 1, "");
  add("crit", "CritChance", PD.PlayerFinalCritChanceBD, 2, "%");
  add("crit-damage", "CritMult", PD.PlayerCritDmgBD, 2, "x");
  add("evade", "EvadeChance", PD.PlayerFinalEvadeChanceBD, 2, "%");
  add("drop", "DropChance", PD.PlayerFinalDropChanceBD * drops, 2, "%");
  add("bonus-chance", "BonusesChance", PD.PlayerFinalBonusesChanceBD * drops, 2, "%");
  add("strength", "STR", Round(PD.CurrentSTRBD), 0, "");
  add("constitution", "CON", Round(PD.CurrentCONBD), 0, "");
  add("dexterity", "DEX", Round(PD.CurrentDEXBD), 0, "");
  add("agility", "AGI", Round(PD.CurrentAGIBD), 0, "");
  add("luck", "LCK", Round(PD.CurrentLCKBD), 0, "");
  return stats;
}

QList<FactRow> BattleStatsUI::GameStats() const {
  QList<FactRow> stats;
  const auto add = [&](const char* title, const QString& value) {
    // Only the name and the value are set, so the other fields of the row keep their defaults.
    stats << FactRow{.name = Text(title), .value = value};
  };
  const auto time = [&](const char* title, double seconds) { add(title, Form::Timespan(seconds)); };
  const auto count = [&](const char* title, LargeNumber number) { add(title, Form::Numb(number)); };

  time("BattleStatsUI.TotalTimePlayed", PD.TimePlayed);
  // Until the first transcendence or ascension its timer has no row, so the list's length varies
  // and a row can't be found by a fixed place.
  if (PD.Transcendence >= 1) time("BattleStatsUI.CurrentTranscendenceTime", PD.TimeInTranscendence);
  if (PD.AscensionCount >= 1) time("BattleStatsUI.CurrentAscensionTime", PD.CurrentAscensionTimer);
  time("BattleStatsUI.CurrentReincarnationTime", PD.CurrentReincarnationTimer);
  add("BattleStatsUI.BestAreaReached", AreaName(PD.BestArea));
  count("BattleStatsUI.PetCaptured", PD.ACUPetCaptured);
  count("BattleStatsUI.TotalLife", PD.ACUReincarnationCount);
  count("BattleStatsUI.FarmingPrestige", PD.FarmingPrestigeDone);
  count("BattleStatsUI.TotalPotatoKilled", PD.ACUDediradiKilled);
  // The leading 1.0 makes the additions, which run from left to right, floating-point ones, so six
  // high levels can't overflow a whole number.
  count("BattleStatsUI.TotalLevelAllClasses", 1.0 * PD.Class1HighestLevel + PD.Class2HighestLevel +
                                                  PD.Class3HighestLevel + PD.Class4HighestLevel +
                                                  PD.Class5HighestLevel + PD.Class6HighestLevel);
  count("BattleStatsUI.TotalQuestDone", PD.ACUQuestCompleted);
  count("BattleStatsUI.TotalEquipmentFound", PD.ACUItemDrop);
  count("BattleStatsUI.TotalSoul", PD.FreeSoul);
  count("BattleStatsUI.TotalPoopCreated", PD.ACUTotalWormPoopBD);
  count("BattleStatsUI.TotalLarvaCreated", PD.ACUTotalLarvaBD);
  count("BattleStatsUI.TotalSilkCreated", PD.CurrentWormSilk);
  count("BattleStatsUI.TotalCowPurchased", PD.ACUCowQty);
  count("BattleStatsUI.TotalResidueCreated", PD.ACUResidueBD);
  count("BattleStatsUI.ExpeditionHours", PD.ACUHourSpentInExpedition);
  return stats;
}

QStringList BattleStatsUI::AverageRunStats() const {
  // Only the title follows the evolution; the amounts come from the same field either way.
  const char* potatoes = Evolution::SweetPotatoes(PD) ? "BattleStatsUI.SweetPotato" : "BattleStatsUI.Potato";
  // The first title is empty because its column holds the picture of the difficulty.
  const QStringList titles = {"",
                              Text("BattleMap.Area"),
                              Text(potatoes),
                              Text("BattleStatsUI.ClassExp"),
                              Text("BattleStatsUI.Skulls"),
                              Text("BattleStatsUI.Timers")};
  return Table(titles, PD.AverageRunGain, [](const BattleStats& run) {
    // Difficulties count from 1 and the array from 0. The clamp keeps a record with an odd value
    // inside the array: 0 gives the first entry, 3 the third and 7 the fourth.
    const Difficulty& difficulty = difficulties[std::clamp(run.Dif, 1, 4) - 1];
    // Six cells, one for each title; the prefix "art:" marks the first as a picture rather than
    // text.
    return QStringList{QString("art:") + difficulty.icon, AreaName(run.Area),
                       Form::Numb(run.PotatoEarnedBD),    Form::Numb(run.ClassExpEarnedBD),
                       Form::Numb(run.SkullEarnedBD),     Form::Countdown(run.Timer)};
  });
}

QStringList BattleStatsUI::ReincarnationTimeStats() const {
  const QStringList titles = {"", Text("BattleStatsUI.Count"), Text("BattleStatsUI.ReincarnationLevels"),
                              Text("BattleStatsUI.ClassLevels"), Text("BattleStatsUI.Timers")};
  return Table(titles, PD.ReincarnationTime, [](const ReincarnationStats& life) {
    // The portrait is chosen by the class of that life, not by the present one.
    return QStringList{QStringLiteral("art:farmer/portrait-0?job=%1").arg(life.Class),
                       Number(life.ReincarnationCount), Form::Numb(life.ReincarnationLevel),
                       Form::Numb(life.ClassLevels), Form::DaysAndClock(life.Timer)};
  });
}

QStringList BattleStatsUI::AscensionTimeStats() const {
  const QStringList titles = {Text("BattleStatsUI.Count"), Text("BattleStatsUI.ReincarnationLevels"),
                              Text("BattleStatsUI.Timers")};
  return Table(titles, PD.AscensionTime, [](const AscensionStats& ascension) {
    // Shown one lower than it's recorded, so a record with 5 reads "#4". The counts in the tables
    // of reincarnations and transcendences are shown as they stand.
    return QStringList{Number(ascension.AscensionCount - 1),
                       Number(ascension.ReincarnationCount) + " - " +
                           Form::Numb(ascension.ReincarnationLevel, Form::precise),
                       Form::DaysInColumn(ascension.Timer)};
  });
}

QStringList BattleStatsUI::TranscendenceTimeStats() const {
  const QStringList titles = {Text("BattleStatsUI.Count"), Text("BattleStatsUI.AscensionLevels"),
                              Text("BattleStatsUI.Timers")};
  // As with the ascensions, the middle cell joins two values: the number of ascensions and the
  // reincarnation level.
  return Table(titles, PD.TranscendenceTimeList, [](const TranscendenceStats& transcendence) {
    return QStringList{Number(transcendence.TranscendenceCount),
                       Number(transcendence.AscensionCount) + " - " +
                           Form::Numb(transcendence.ReincarnationLevel, Form::precise),
                       Form::Timespan(transcendence.Timer)};
  });
}

bool BattleStatsUI::AscensionTimeLock() const {
  // The same threshold as for the ascension's timer in GameStats, so the table and that row open
  // together.
  return PD.AscensionCount < 1;
}
bool BattleStatsUI::TranscendenceTimeLock() const {
  // Likewise opens together with the transcendence's timer.
  return PD.Transcendence < 1;
}
