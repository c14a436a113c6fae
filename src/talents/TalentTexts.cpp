/*
 * Turns nodes and their stats into the titles, descriptions, facts and icons that the player sees.
 * The tables of TalentSteps.h supply both the numbers and parts of the translation keys, so
 * renaming a key there also changes which text is looked up. Effect describes a single level and
 * Bonus the levels already bought. DescriptionOf builds on the first and FactsOf on the second,
 * and both ask node.Open how much to tell.
 */
#include "TalentTexts.h"

#include "Form.h"
#include "TalentSteps.h"
#include "Text.h"

namespace Talents {
namespace {

template <class... Values>
QString Slot(const char* key, const char* end, const Values&... values) {
  return Text(QByteArray("BattleTalents.") + key + end, values...);
}

// With a decimal where the step has one.
QString Times(double step, double levels) {
  // The step decides, not the product: with a step of 0.5, two levels still go through the
  // one-decimal form.
  return step == Floor(step) ? Form::Numb(step * levels, Form::wide)
                             : Form::Numb(step * levels, Form::brief.Decimals(1));
}

// Of a step: the attributes' nodes grow with the reincarnation shop, and others expire.
double Worth(Stat stat, const PlayerData& PD) {
  if (PD.AscensionCount >= stats[stat].expires) return 0;
  // With NodeBaseStatsBonuses at 3, a level of STR shows 3 * 2 = 6 and one of CON 3 * 5 * 2 = 30.
  return stat <= LCK ? PD.NodeBaseStatsBonuses * (stat == CON ? healthPerCON : 1) : 1;
}

QString Amount(Stat stat, int levels, const PlayerData& PD) {
  if (stat == CritDmg) return Times(critDamage, levels);
  return Form::Numb(Worth(stat, PD) * levels * stats[stat].step, Form::wide) + stats[stat].unit;
}

QString Expiry(Stat stat, const PlayerData& PD) {
  return PD.AscensionCount < stats[stat].expires ? QString()
                                                 : " (" + Text("TranslationOneTime.Expired") + ')';
}

// A title has no room for what has expired.
QString Words(const Node& node, const PlayerData* PD = nullptr) {
  const auto word = [PD](Stat stat) -> QString {
    return Slot(stats[stat].word, "T2") + (PD ? Expiry(stat, *PD) : QString());
  };
  const auto [first, second] = node.stats;
  return second == Nothing ? word(first) : word(first) + " & " + word(second);
}

QString Effect(const Node& node, const PlayerData& PD) {
  const Stat stat = node.stats.first;
  const StatRow& row = stats[stat];
  if (node.Strength() > 0) {
    const QString percent = Form::Percent(node.Strength(), Form::wide);
    return stat >= AllStats ? Slot(row.key, "NodeT2", percent)
                            : Text("BattleTalents.NodeIncrease", Words(node, &PD), percent);
  }
  if (stat == Skill) {
    const auto& skill = skills[node.Class() - 1];
    return Slot(skill.name, "UltiNode", Times(skill.percent, 1), Times(skill.length, 1),
                "2-8-50");  // the area that the rancher's asks for
  }
  QString text = Slot(row.key, "Node", (stat == CritDmg ? "x" : "") + Amount(stat, 1, PD)) + Expiry(stat, PD);
  // The extension is passed on in whole percent, 10 for LarvaPlus from ascension 7, while
  // Extension in TalentSteps.h divides it by 100.
  if (PD.AscensionCount >= row.extends)
    text += " & " + Slot(row.key, "Nodev2", Form::Percent(row.extension, Form::wide));
  return text;
}

// Has no case for strengthening nodes, because FactsOf calls it for the first tier only.
QString Bonus(const Node& node, const PlayerData& PD) {
  const Stat stat = node.stats.first;
  if (stat == Skill) {
    const auto& skill = skills[node.Class() - 1];
    // A class has two skill nodes and this is their sum, so both show the same bonus.
    const int levels = SkillLevel(PD, node.Class());
    const QString percent = Times(skill.percent, levels) + '%';
    if (skill.lasts == NextAttack) return percent;
    return percent + " & " +
           Text(skill.lasts == Kills ? "BattleTalents.Kill" : "TranslationOneTime.Seconds",
                Times(skill.length, levels));
  }
  const int level = Level(PD, node.ID());
  const QString amount = Amount(stat, level, PD);
  if (PD.AscensionCount < stats[stat].extends) return amount;
  return amount + " & " + Form::Percent(stats[stat].extension * level, Form::wide);
}

}  // namespace

QString IconOf(Stat stat, int job) {
  return "icon/" + (stat == Skill ? "skill-" + QString(skills[job - 1].name).toLower() : stats[stat].icon);
}

QString TitleOf(Stat stat) {
  return Slot(stats[stat].key, stat >= AllStats ? "TitleT2" : "Title");
}

QString TitleOf(const Node& node) {
  // Tested first because the title comes from the class, not from the stat's row.
  if (node.stats.first == Skill) return Slot(skills[node.Class() - 1].name, "UltiTitle");
  if (node.Strength() == 0 || node.stats.first >= AllStats) return TitleOf(node.stats.first);
  return Text("TranslationOneTime.BonusOf", Words(node));
}

QString DescriptionOf(const Node& node, const PlayerData& PD) {
  if (node.Open(PD)) return Effect(node, PD);
  const QString text = Effect(node, PD) + "\n\n" + Text("BattleTalents.Requirement");
  if (!node.IsTier2()) return text;
  // Can be 0 on a locked node, when the points suffice but no opener is maxed.
  const int missing = std::max(0, PointSpentRequired(PD) - PD.TalentPointsInvested);
  return text + Text("BattleTalents.RequirementT2", Form::Numb(missing));
}

QList<FactRow> FactsOf(const Node& node, const PlayerData& PD) {
  const bool open = node.Open(PD);
  QList<FactRow> facts;
  if (open)
    facts << FactRow{
        .name = Text("BattleTalents.Level"),
        .value = Form::Numb(Level(PD, node.ID()), Form::wide) + '/' + Form::Numb(node.Cap(), Form::wide)};
  if (open && !node.IsTier2())
    facts << FactRow{.name = Text("TranslationOneTime.Bonus"), .value = Bonus(node, PD)};
  // A locked node below Big gets no row at all, so the list may be empty.
  if (open || node.kind >= Big)
    facts << FactRow{.name = Text("BattleTalents.Cost"),
                     .value = Text("BattleTalents.TalentPoints", Form::Numb(node.Price(), Form::wide))};
  return facts;
}

double Summary(Stat stat, const PlayerData& PD) {
  return Strengthened(PD, stat, Given(PD, stat));
}

QString SummaryText(Stat stat, double summary, const PlayerData& PD) {
  if (stat == CritDmg) return Times(critDamage, summary);
  const char* unit = stats[stat].unit;
  // A stat with a unit is summed as a share: 3 levels of Potato at 0.2 each arrive as 0.6 and need
  // the factor 100 to read 60%.
  return Form::Numb(summary * Worth(stat, PD) * (*unit ? 100 : 1)) + unit;
}

}  // namespace Talents
