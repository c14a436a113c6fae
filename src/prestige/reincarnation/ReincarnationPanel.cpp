/*
 * Turns the player's figures and the preview of the next life into the texts and shares that the
 * windows show. The functions change nothing: they read PD, the factors from LifeFactors and
 * NextReincLvl, which CalcNextReinc sets. Small helpers give headings and lines their markup, and
 * NextLifeBonus joins the level part and the class part once a class is chosen.
 */
#include "ChallengeRules.h"
#include "Classes.h"
#include "Durations.h"
#include "Form.h"
#include "LevelBonuses.h"
#include "ReincarnationMain.h"
#include "Text.h"

// What the windows show of reincarnation.

namespace {

QString Factor(LargeNumber value) {
  return 'x' + Form::Numb(value, Form::fine);
}

// From a day on, its line has room for the hours alone.
QString Lived(double seconds) {
  if (seconds < aDay) return Form::Clock(seconds);
  // Keeps what stands before the first colon of the timespan and adds the letter for hours.
  return Form::Timespan(seconds).section(':', 0, 0) + ' ' + Text("FarmingMain.HourSmall");
}

QString Heading(const QString& text) {
  return "<align=center><b>" + text + "</b>\n";
}
QString Line(const char* name, const QString& value) {
  // A line height of zero brings the break back to the same height, so name and value share one
  // line, left and right; 1em then ends that.
  return "<align=left>" + Text(name) + "<line-height=0>\n<align=right>" + value + "<line-height=1em>\n";
}

}  // namespace

QString ReincarnationMain::LevelText() const {
  return Text("TranslationOneTime.LevelNumber", Form::Numb(PD.ReincarnationLevel, {.limit = 12}));
}
QString ReincarnationMain::NextLevelText() const {
  // NextReincLvl is 0 until the first preview and can lag behind a level-up, hence the floor at 0.
  return Text("ReincarnationMain.AfterReincarnation",
              Form::Numb(Max(0, NextReincLvl - PD.ReincarnationLevel), {.limit = 12}));
}
QString ReincarnationMain::ExpText() const {
  return Text("ReincarnationMain.Exp", Form::Numb(PD.ReincarnationCurrentExpBD),
              Form::Numb(PD.ReincarnationExpRequiredBD));
}
double ReincarnationMain::ExpShare() const {
  // The floor of 1 guards against a requirement of 0. The share itself is not capped here.
  return ToDouble(PD.ReincarnationCurrentExpBD / Max(1, PD.ReincarnationExpRequiredBD));
}
bool ReincarnationMain::NextExpShown() const {
  return PD.NextReincExpBar == 1;
}

QStringList ReincarnationMain::Gains() const {
  const Factors life = LifeFactors();
  // The first entry ends in an amount and the other four in factors on it; multiplied together
  // they make the figure of GainsTotal.
  return {Form::Numb(PD.CurrentLevel, Form::precise) + " (+" + Form::Numb(BD(life.level)) + ')',
          Form::Numb(PD.BestProgress) + " (" + Factor(life.progress) + ')',
          Form::Numb(PD.ConfectionTotalLevel) + " (" + Factor(life.confections) + ')',
          Lived(PD.CurrentReincarnationTimer) + " (" + Factor(PD.TimerReincBonuses) + ')',
          '(' + Factor(PD.ReincarnationBonusesBD) + ')'};
}
QString ReincarnationMain::GainsTotal() const {
  return '+' + Form::Numb(ReincarnationExpGained());
}

QString ReincarnationMain::ButtonText() const {
  // The first obstacle found decides the text: a challenge, then too short a life, then a missing
  // class.
  if (Challenge::Running(PD)) return Text("ReincarnationMain.CantReincChallenge");
  if (!LivedLongEnough()) return Text("ReincarnationMain.ReincTimerNotMeet");
  return Text(ClassSelected != 0 ? "ReincarnationMain.ClickToReincarnate" : "ReincarnationMain.SelectAClass");
}

QString ReincarnationMain::NextLifeBonus() const {
  if (ClassSelected != 0) return LevelBonuses() + ClassBonus();
  const QString choose = Text("ReincarnationMain.SelectClassNextLife");
  // Perks of the ascension keep some of it.
  if (PD.AscensionCount > 0) return choose;
  return choose + "\n<color=red>" + Text("ReincarnationMain.Goes") + "</color>";
}

QString ReincarnationMain::LevelBonuses() const {
  const auto change = [this](int decimals, const LevelBonus& bonus) -> QString {
    return Form::Numb(bonus.Share(PD, PD.ReincarnationLevel, 100), Form::rough.Decimals(decimals)) + "% → " +
           Form::Percent(bonus.Share(PD, NextReincLvl, 100), Form::rough.Decimals(decimals));
  };
  const QString strength = change(0, LevelBonuses::Strength);
  QString text = Heading(Text("ReincarnationMain.ReincarnationLevelBonus")) +
                 Line("ReincarnationMain.Attack", strength) + Line("ReincarnationMain.HPRegen", strength);
  for (const LevelBonus& bonus : LevelBonuses::later) {
    // Stops at the first bonus out of reach and names its level, so LevelBonuses::later has to be
    // in rising order of from, or reached ones behind it would go unlisted.
    if (NextReincLvl < bonus.from)
      return text + "<align=center>" + Text("ReincarnationMain.NextReincBonus", Form::Numb(bonus.from)) +
             '\n';
    if (PD.AscensionCount >= bonus.evolution) continue;
    text += Line(bonus.name, change(1, bonus));
  }
  return text;
}

QString ReincarnationMain::ClassBonus() const {
  // ClassOf needs a chosen class, which NextLifeBonus has checked. The stored bonus is the part
  // above 1, so 0.25 shows as a factor of 1.25.
  const FarmerClass& row = ClassOf(ClassSelected);
  return '\n' + Heading(Text("ReincarnationMain.ClassBonus")) +
         Line("ReincarnationMain.Talent", '+' + Form::Numb(PD.PermaTalentPoints)) +
         Line("ReincarnationMain.ClassExp",
              Factor(PD.*row.expBonus + 1) + " → " + Factor(row.NextExpBonus(PD) + 1));
}

QString ReincarnationMain::PointsText() const {
  // Spending moves points from one to the other, so the sum stays the same. The gain below it
  // compares base points alone, without the bonus on them.
  const LargeNumber total = PD.ReincarnationPointCurrentBD + PD.ReincarnationPointInvestedBD;
  return Form::Numb(PD.ReincarnationPointCurrentBD) + '/' + Form::Numb(total) + '\n' +
         Text("ReincarnationMain.AfterReincarnation",
              Form::Numb(BasePoints(NextReincLvl) - PD.ReincarnationPointBaseTotalBD, Form::precise));
}

int ReincarnationMain::CurrentClass() const {
  // Class numbers begin at 1, so a stored 0 is shown as class 1.
  return std::clamp(PD.CurrentClass, 1, classCount);
}

QString ClassChoice::Name() const {
  return Text(ClassOf(number).name);
}
QString ClassChoice::Talent() const {
  return Text(ClassOf(number).talent);
}
QString ClassChoice::HighestLevel() const {
  return Form::Numb(PD.*ClassOf(number).highest, Form::precise);
}
QStringList ClassChoice::Attributes() const {
  QStringList values;
  for (const auto attribute : ClassOf(number).attributes)
    values << Form::Numb(BD(PD.*attribute + PD.ClassAttributeBonuses));
  return values;
}
