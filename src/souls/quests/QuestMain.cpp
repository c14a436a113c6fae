/*
 * Draws the daily quests, pays for them and turns the day. Each row of `quests` points at the
 * PlayerData fields of one quest, and a DailyQuest works on its row through them, so variant,
 * progress and completion live in PD. Frame counts the day down, and DailyWeeklyTimer then claims
 * what is met, draws anew and resets the daily limits.
 */
#include "QuestMain.h"

#include "Achievements.h"
#include "AudioManager.h"
#include "CouponMain.h"
#include "Durations.h"
#include "Form.h"
#include "NotificationManager.h"
#include "SoulMain.h"
#include "Text.h"

struct Quest {
  struct Task {
    const char* name;  // its texts are QuestMain.<name>Title and …Desc
    const char* icon;
    double goal;
    int fromArea = 0;          // it isn't drawn before
    int endsAtAscension = -1;  // from here on its purchases are gone, and it counts as met
  };

  int32_t PlayerData::*variant;
  double PlayerData::*progress;
  int32_t PlayerData::*completed;
  std::vector<Task> tasks;
  int souls = 100;
};

namespace {

#define QUEST(n) \
  &PlayerData::DailyQuest##n, &PlayerData::DailyQuest##n##Goal, &PlayerData::DailyQuest##n##Completed
// Quest 7 counts the claims of the other six. It has to stay last, because the day's end claims in
// this order and the sixth claim may be the one that completes it.
const Quest quests[] = {
    {QUEST(1), {{"Quest1A", "icon/attack", 2500}, {"Quest1B", "icon/event", 5, 10}}},
    {QUEST(2), {{"Quest2", "icon/stun", 5}}},
    {QUEST(3),
     {{"Quest3A", "icon/upgrades", 250, 0, Evolution::sweetPotatoesAt},
      {"Quest3B", "icon/death-perks", 50, 0, Evolution::skullPowderAt}}},
    {QUEST(4), {{"Quest4", "icon/map", 500}}},
    {QUEST(5), {{"Quest5A", "icon/confection", 100}, {"Quest5B", "icon/confection", 100}}},
    {QUEST(6), {{"Quest6", "icon/whack", 3}}},
    {QUEST(7), {{"Quest7", "quests/potato-god", 6}}, 400},
};
#undef QUEST

}  // namespace

QuestMain::QuestMain(GameManager& gm) : Manager(gm) {
  for (const Quest& quest : quests) Quests << new DailyQuest(quest, *this, gm);
}

// The day goes by the wall clock: the time away is taken off on return, and banked time doesn't count again.
void QuestMain::Frame(float seconds) {
  if (!GM.HasGame() || GM.DoingOfflineMath()) return;
  PD.DailyQuestTimer -= seconds;
  while (!(PD.DailyQuestTimer > 0)) DailyWeeklyTimer();
}

void QuestMain::DailyWeeklyTimer() {
  // Claiming comes before drawing, which wipes progress and completion, so a quest that was met
  // but not clicked is still paid.
  for (DailyQuest* quest : Quests) quest->Claim();
  for (DailyQuest* quest : Quests) quest->Draw();
  // At -2.5 days the loop in Frame turns three days and leaves half a day. From ten days overdue
  // on, one turn starts a full day instead. A NaN fails both comparisons and also ends up as a
  // full day.
  PD.DailyQuestTimer = PD.DailyQuestTimer > -10 * aDay ? PD.DailyQuestTimer + aDay : aDay;

  PD.CouponReward[0] = 0;
  PD.DailySoulWhackLimit = 0;
  PD.WAPAutoPlayCurrent = PD.WAPAutoPlay;
  PD.TradeCenterChargeBought = PD.TradeCenterSoulCostLimit = PD.TradeCenterSoulBoughtLimit = 0;
  if (PD.SoulAutoQuestCompleted > 0) AutoComplete();
}

// A quest already claimed isn't paid twice: Fulfil leaves its completion alone, and Claim then
// refuses it.
void QuestMain::AutoComplete() {
  for (DailyQuest* quest : Quests) {
    quest->Fulfil();
    quest->Claim();
  }
  GM.CPM->RedeemDaily();
}

int QuestMain::Claimable() const {
  return std::ranges::count_if(Quests, &DailyQuest::Claimable);
}

QString QuestMain::TimeLeft() const {
  return Form::Timespan(Max(0, PD.DailyQuestTimer), Form::ShowTimeUpTo::Hours, true);
}

DailyQuest::DailyQuest(const Quest& quest, Manager& owner, GameManager& gm)
    : Shown(&owner), quest(quest), GM(gm), PD(gm.PD) {}

void DailyQuest::Draw() {
  // Below area 10 quest 1 gets its first task without a throw of the dice. The first task's own
  // fromArea isn't looked at.
  const bool choice = quest.tasks.size() > 1 && PD.BestArea >= quest.tasks[1].fromArea;
  PD.*quest.variant = choice ? GM.Dice.Range(0, 2) : 0;
  PD.*quest.progress = 0;
  PD.*quest.completed = 0;
}

void DailyQuest::Fulfil() {
  PD.*quest.progress = Goal();
}

bool DailyQuest::Claim() {
  if (!Claimable()) return false;
  PD.*quest.completed = 1;
  if (quest.progress != &PlayerData::DailyQuest7Goal) PD.DailyQuest7Goal += 1;
  GM.SOM->Grant(Souls());
  GM.ACM->QuestCompletedCount();
  return true;
}

void DailyQuest::ClickClaim() {
  if (!Claim()) return;
  GM.ADM->PlaySound("AudioEffectClickQuest");
  GM.NTM->ShowNotice(Fill("+{0} <sprite=soul>", {Souls()}));
}

int DailyQuest::Variant() const {
  // Whatever number the record holds, the result is 0 or 1 and within `tasks`.
  return quest.tasks.size() > 1 && PD.*quest.variant == 1;
}
double DailyQuest::Goal() const {
  return quest.tasks[Variant()].goal;
}
double DailyQuest::Counted() const {
  // An end of -1 means that the task never counts as met by itself. Progress is cut at the goal,
  // which keeps the shown fraction from passing 1.
  const int end = quest.tasks[Variant()].endsAtAscension;
  return end >= 0 && PD.AscensionCount >= end ? Goal() : Min(PD.*quest.progress, Goal());
}

QString DailyQuest::Icon() const {
  return quest.tasks[Variant()].icon;
}
QString DailyQuest::Title() const {
  return Text(QByteArray("QuestMain.").append(quest.tasks[Variant()].name).append("Title"));
}
QString DailyQuest::Description() const {
  const QString task = Text(QByteArray("QuestMain.").append(quest.tasks[Variant()].name).append("Desc"));
  const bool needsWorms = quest.progress == &PlayerData::DailyQuest5Goal;
  return needsWorms ? QString(task + "\n(" + Text("TranslationOneTime.AreaUnlock", "1-4-50") + u')') : task;
}
double DailyQuest::Progress() const {
  return Counted() / Goal();
}
QString DailyQuest::ProgressText() const {
  // Rounded down, so that 2499.7 of 2500 doesn't read as met while Claimable still says no.
  return Form::Full(std::floor(Counted())) + u'/' + Form::Full(Goal());
}
int DailyQuest::Souls() const {
  return GM.SOM->WithAscensions(quest.souls);
}
bool DailyQuest::Claimable() const {
  return !Completed() && Counted() >= Goal();
}
bool DailyQuest::Completed() const {
  return PD.*quest.completed != 0;
}
