/*
 * Builds the texts with which the window explains the challenges, out of the table's rows and the
 * player's data. Description looks up the selected code, answers a locked row with its
 * requirement, and hands an open one to AboutGoal, AboutLabor or AboutPath. Stem turns a code into
 * the start of its text ids, and NameOf builds on that for headings, list entries and questions.
 * The code here only reads PlayerData, so a text is as current as the moment it is asked for.
 */
#include "Areas.h"
#include "ChallengeMain.h"
#include "ChallengeRules.h"
#include "Challenges.h"
#include "Classes.h"
#include "Durations.h"
#include "Form.h"
#include "Text.h"

// What the window shows of the challenges.

namespace {

QString Own(const QString& slot) {
  return Text(("ChallengeMain." + slot).toUtf8());
}

// "Challenge3", "ChallengePath2", "ChallengePath5to10": the start of the ids of a challenge's texts.
QString Stem(int code) {
  // The six paths share one set of texts: 107 gives ChallengePath5to10, while 102 gives
  // ChallengePath2 and 7 gives Challenge7.
  if (Challenge::PathClass(code) != 0) return "ChallengePath5to10";
  const int labor = Challenge::LaborDifficulty(code);
  return labor != 0 ? "ChallengePath" + QString::number(labor) : "Challenge" + QString::number(code);
}

QString ClassName(int code) {
  return Text(ClassOf(Challenge::PathClass(code)).name);
}

// Filling in the class is what tells the six paths apart, since their text is the same.
QString NameOf(int code) {
  return Fill(Own(Stem(code)), {ClassName(code)});
}

QString Section(const char* title, const QString& text) {
  return "<b>" + Text(title) + ":</b>" + text + '\n';
}

QString Requirement(const PlayerData& PD, const ChallengeRow& row) {
  // Area 0 marks the row that Open never lets through, labor begone on Eternal, so there is no
  // area to name for it.
  if (row.unlock.area == 0)
    return PD.EternalUnlocked == 0
               ? Text("BattleMap.UnlockEternal")
               : Text("ChallengeMain.OnlyByItself", Text("SoulMain.AutoLaborChallengeTitle"));
  // Ascensions come first: as long as they are missing, the area isn't mentioned.
  if (PD.AscensionCount < row.unlock.ascensions)
    return Text("TranslationOneTime.AscensionUnlock", row.unlock.ascensions);
  return Text("TranslationOneTime.AreaUnlock", AreaName(row.unlock.area, 50));
}

QString AboutGoal(const PlayerData& PD, const ChallengeRow& row) {
  const auto line = [](const char* icon, const char* what, const auto&... amounts) -> QString {
    return "\n<sprite=" + QLatin1String(icon) + "> " + Text(what, amounts...);
  };
  const auto& prize = row.prize;
  QString reward;
  if (prize.talentPoints > 0)
    reward += line("talents", "ChallengeMain.TalentPoints", Form::Full(prize.talentPoints));
  // The points grow with the ascensions: a prize of 5 shows as 15 for a player who has ascended
  // twice.
  reward += line("reincarnation-point", "ChallengeMain.ReincarnationPoints",
                 Form::Numb((PD.AscensionCount + 1.0) * prize.reincarnationPoints, Form::wide));
  reward += line("worm", "ChallengeMain.WormsDrop", Form::Full(prize.worms), Form::Full(5 * prize.worms));
  // The souls are offered until permaDone is set; done wouldn't do, as it lasts only until the
  // next ascension.
  if (PD.*prize.permaDone == 0) reward += line("soul", "ChallengeMain.SoulPrize", Form::Full(prize.souls));

  return Section("ChallengeMain.Tasks", ' ' + Own(Stem(row.code) + "Tasks")) +
         Section("ChallengeMain.Reward", reward) + Section("ChallengeMain.Special", ' ' + Text(row.special));
}

QString AboutLabor(const PlayerData& PD, const ChallengeRow& row) {
  const int difficulty = Challenge::LaborDifficulty(row.code);
  // Three names are enough for four difficulties, because Description stops at the requirement for
  // code 104, which is never open.
  const char* records[] = {"ChallengeMain.StartingArea", "ChallengeMain.MediumArea",
                           "ChallengeMain.HardArea"};
  const QString start =
      "<b>" + Text(records[difficulty - 1]) + " : " + AreaName(PD.*Challenge::laborAreas[difficulty - 1]);
  if (PD.SoulAutoLaborChallenge > 0) return Text("ChallengeMain.ByItself") + "\n\n" + start;
  QString tasks = ' ' + Own(Stem(row.code) + "Tasks");
  if (difficulty > 1) tasks += ' ' + Text("ChallengeMain.PathWarningMsg");
  return Section("ChallengeMain.Tasks", tasks) + Section("ChallengeMain.Special", '\n' + Text(row.special)) +
         start;
}

QString AboutPath(const PlayerData& PD, const ChallengeRow& row) {
  const QString tasks =
      Text("ChallengeMain.ChallengePath5to10Tasks", ClassName(row.code), Form::Full(row.percent) + '%');
  // If a level gave 5 percent, level 3 would show 15%, and beside it the third area after
  // areasOfWorld.
  const int level = PD.*row.level;
  return (Challenge::PathsWalkThemselves(PD)
              ? Text("ChallengeMain.AutoClassPath") + "\n\n"
              : Section("ChallengeMain.Tasks", ' ' + tasks + Text("ChallengeMain.PathWarningMsg"))) +
         Section("ChallengeMain.Special", '\n' + Text(row.special)) + "<b>" +
         Text("ChallengeMain.PathCurrentBonus") + " : " + Form::Numb(row.percent * level, Form::brief) +
         "% (" + AreaName(level + areasOfWorld) + ')';
}

}  // namespace

QString ChallengeMain::Description() const {
  const ChallengeRow* row = FindChallenge(selected);
  if (!row) return Text("ChallengeMain.ChallengeDescription");
  const QString heading = "<align=center><size=36><b>" + NameOf(selected) + "</b></size></align>\n";
  if (!row->Open(PD)) return heading + "\n<align=center><sprite=lock> " + Requirement(PD, *row);
  // The kind of a row shows in the pointers it sets: done for those with a goal, level for the
  // paths, neither for labor begone.
  const auto about = row->prize.done ? AboutGoal : row->level ? AboutPath : AboutLabor;
  return heading + about(PD, *row).trimmed();
}

QString ChallengeMain::CurrentInfo() const {
  if (!FindChallenge(PD.CurrentChallenge))
    return "<color=red>" + Text("ChallengeMain.ChallengeInfo") + "</color>";
  return Text("ChallengeMain.CurrentChallenge") + ": <b>" + NameOf(PD.CurrentChallenge) + "</b>\n" +
         Text("ChallengeMain.ChallengeTime") + ": " + Form::DaysAndSeconds(PD.TimeInCurrentChallenge);
}

// Without a goal, giving up is how one ends.
QString ChallengeMain::GiveUpQuestion() const {
  const ChallengeRow* running = FindChallenge(PD.CurrentChallenge);
  if (!running) return {};
  return Text(running->prize.done ? "ChallengeMain.GiveUpQuestion" : "ChallengeMain.EndQuestion");
}

QString ChallengeMain::SoulsLost(int ascensions) const {
  // A row's code doubles as the ascension count that covers it, so 3 ascensions look at challenges
  // 1 to 3. Just the first one still unpaid is named.
  for (const ChallengeRow& row : challenges)
    if (PD.ChallengeUnlocked > 0 && row.prize.done && row.code <= ascensions && PD.*row.prize.permaDone == 0)
      return Text("ChallengeMain.SoulsLost", NameOf(row.code), Form::Full(row.prize.souls));
  return {};
}

bool ChallengeMain::Running() const {
  return Challenge::Running(PD);
}
QString ChallengeMain::WinBox() const {
  return won != 0 ? NameOf(won) : QString();
}

int ChallengeEntry::Code() const {
  return row.code;
}
QString ChallengeEntry::Name() const {
  return NameOf(row.code);
}
QString ChallengeEntry::Icon() const {
  return row.icon;
}
bool ChallengeEntry::Locked() const {
  return !row.Open(PD);
}
// Labor begone and the paths have no done flag, so they never count as completed.
bool ChallengeEntry::Completed() const {
  return row.Won(PD);
}
bool ChallengeEntry::Running() const {
  return PD.CurrentChallenge == row.code;
}
