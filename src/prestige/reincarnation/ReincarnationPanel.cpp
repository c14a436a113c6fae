#include "ChallengeRules.h"
#include "Classes.h"
#include "Durations.h"
#include "Form.h"
#include "LevelBonuses.h"
#include "ReincarnationMain.h"
#include "Text.h"

// What the windows show of reincarnation.

namespace {

QString Whole(LargeNumber value) {
  return Form::Numb(value, 6, 2, 0, 3);
}
QString Factor(LargeNumber value) {
  return 'x' + Form::Numb(value, 6, 2, 2, 3);
}

QString Heading(const QString& text) {
  return "<align=center><b>" + text + "</b>\n";
}
QString Line(const char* name, const QString& value) {
  return "<align=left>" + Text(name) + "<line-height=0>\n<align=right>" + value + "<line-height=1em>\n";
}

}  // namespace

QString ReincarnationMain::LevelText() const {
  return Text("TranslationOneTime.LevelNumber", Form::Numb(PD.ReincarnationLevel, 12, 2, 0, 3));
}
QString ReincarnationMain::NextLevelText() const {
  return Text("ReincarnationMain.AfterReincarnation",
              Form::Numb(Max(0, NextReincLvl - PD.ReincarnationLevel), 12, 2, 0, 3));
}
QString ReincarnationMain::ExpText() const {
  return Text("ReincarnationMain.Exp", Whole(PD.ReincarnationCurrentExpBD),
              Whole(PD.ReincarnationExpRequiredBD));
}
double ReincarnationMain::ExpShare() const {
  return ToDouble(PD.ReincarnationCurrentExpBD / Max(1, PD.ReincarnationExpRequiredBD));
}
double ReincarnationMain::NextExpShare() const {
  return nextExpShare;
}
bool ReincarnationMain::NextExpShown() const {
  return PD.NextReincExpBar == 1;
}

QStringList ReincarnationMain::Gains() const {
  const Factors life = LifeFactors();
  return {Form::Numb(PD.CurrentLevel, 6, 3, 0, 3) + " (+" + Whole(life.level) + ')',
          Whole(PD.BestProgress) + " (" + Factor(life.progress) + ')',
          Whole(PD.ConfectionTotalLevel) + " (" + Factor(life.confections) + ')',
          Form::DaysAndClock(PD.CurrentReincarnationTimer) + " (" + Factor(PD.TimerReincBonuses) + ')',
          '(' + Factor(PD.ReincarnationBonusesBD) + ')'};
}
QString ReincarnationMain::GainsTotal() const {
  return '+' + Whole(ReincarnationExpGained());
}

QString ReincarnationMain::ButtonText() const {
  if (Challenge::Running(PD)) return Text("ReincarnationMain.CantReincChallenge");
  if (!LivedLongEnough()) return Text("ReincarnationMain.ReincTimerNotMeet");
  return Text(ClassSelected != 0 ? "ReincarnationMain.ClickToReincarnate" : "ReincarnationMain.SelectAClass");
}

QString ReincarnationMain::NextLifeBonus() const {
  return ClassSelected != 0 ? LevelBonuses() + ClassBonus() : Text("ReincarnationMain.SelectClassNextLife");
}

QString ReincarnationMain::LevelBonuses() const {
  const auto change = [this](int decimals, const LevelBonus& bonus) -> QString {
    const auto percent = [&](double level) { return 100 * bonus.Share(PD, level); };
    return Form::Numb(percent(PD.ReincarnationLevel), 6, 1, decimals, 3) + "% → " +
           Form::Numb(percent(NextReincLvl), 6, 1, decimals, 3) + '%';
  };
  const QString strength = change(0, LevelBonuses::Strength);
  QString text = Heading(Text("ReincarnationMain.ReincarnationLevelBonus")) +
                 Line("ReincarnationMain.Attack", strength) + Line("ReincarnationMain.HPRegen", strength);
  for (const LevelBonus& bonus : LevelBonuses::later) {
    if (NextReincLvl < bonus.from)
      return text + "<align=center>" + Text("ReincarnationMain.NextReincBonus", Whole(bonus.from)) + '\n';
    if (PD.AscensionCount >= bonus.evolution) continue;
    text += Line(bonus.name, change(1, bonus));
  }
  return text;
}

QString ReincarnationMain::ClassBonus() const {
  const FarmerClass& row = ClassOf(ClassSelected);
  return '\n' + Heading(Text("ReincarnationMain.ClassBonus")) +
         Line("ReincarnationMain.Talent", '+' + Whole(PD.PermaTalentPoints)) +
         Line("ReincarnationMain.ClassExp",
              Factor(PD.*row.expBonus + 1) + " → " + Factor(row.NextExpBonus(PD) + 1));
}

QString ReincarnationMain::PointsText() const {
  const LargeNumber total =
      PD.AscensionCount < 1 ? PD.ReincarnationPointHighestBD : PD.ReincarnationPointTotalBD;
  return Whole(PD.ReincarnationPointCurrentBD) + '/' + Whole(total) + '\n' +
         Text("ReincarnationMain.AfterReincarnation",
              Form::Numb(BasePoints(NextReincLvl) - PD.ReincarnationPointBaseTotalBD, 6, 3, 0, 3));
}

QString ReincarnationMain::Birth() const {
  return birth;
}
int ReincarnationMain::CurrentClass() const {
  return std::clamp(PD.CurrentClass, 1, classCount);
}

QString ClassChoice::Name() const {
  return Text(ClassOf(number).name);
}
QString ClassChoice::Talent() const {
  return Text(ClassOf(number).talent);
}
QString ClassChoice::HighestLevel() const {
  return Form::Numb(PD.*ClassOf(number).highest, 6, 3, 0, 3);
}
QStringList ClassChoice::Attributes() const {
  QStringList values;
  for (const auto attribute : ClassOf(number).attributes)
    values << Whole(PD.*attribute + PD.ClassAttributeBonuses);
  return values;
}
