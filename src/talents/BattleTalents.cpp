/*
 * Counts talent points and spends them in three ways: by the player's clicks, by a replay that
 * Frame drives from a saved order, and at once when the points cover the whole tree. Purchases go
 * through Pay, which moves levels, balance and invested points together. Clicks and replay also
 * stamp a node with its place in the order, and those stamps are what loadouts save. A new life
 * calls ResetTalentTree and later ResetOrderNode, so the order outlives the levels for a while.
 */
#include "BattleTalents.h"

#include "Achievements.h"
#include "AudioManager.h"
#include "BattleTalentLoadout.h"
#include "ChallengeRules.h"
#include "Form.h"
#include "NotificationManager.h"
#include "TalentTexts.h"
#include "Text.h"
#include "Tutorial.h"
#include "TutorialParts.h"

using namespace Talents;

namespace {

// Seconds between the replay's steps.
constexpr float running = 0.05f, waitingForPoints = 10, finished = 60;

}  // namespace

BattleTalents::BattleTalents(GameManager& gm) : Manager(gm) {
  Sums = TalentSum::All(*this, PD, [this](int stat) { return Summary(Stat(stat), PD); });
}

void BattleTalents::Prepare() {
  Unselect();
  viewZoom = AutoNode = 0;
  // The short interval lets the first replay step come soon after loading, whatever the timer held
  // before.
  AutoNodeTimer = running;
  isMaxxed = false;
  CalculateCurrentTalentPoints();
}

// Points

void BattleTalents::CalculateCurrentTalentPoints() {
  // Rebuilt from its sources, so repeated calls add nothing twice. A reward of 4 and highest
  // levels of 300 and 200 give 9, level 120 gives 12 more; with 15 of these 21 invested, 6 are
  // left.
  PD.PermaTalentPoints = PD.RewardTalentPoints;
  for (int job = 1; job <= classCount; ++job) PD.PermaTalentPoints += PD.*ClassOf(job).highest / 100;
  PD.NormalTalentPoints = PD.CurrentLevel / 10;
  PD.TotalTalentPoints = PD.PermaTalentPoints + PD.NormalTalentPoints;
  PD.CurrentTalentPoints = PD.TotalTalentPoints - PD.TalentPointsInvested;
  // Holds the highest total so far, so the achievements hear of a total only when it beats the
  // record.
  if (PD.ACUTalentsPoint < PD.TotalTalentPoints) {
    PD.ACUTalentsPoint = PD.TotalTalentPoints;
    GM.ACM->TalentsPointCount();
  }
}

int BattleTalents::Unspent() const {
  // While a replay is running the points are meant for it, so they don't count as waiting for the
  // player.
  const bool waiting = PD.TalentPointsInvested < wholeTree && PD.AutoStillRunning == 0 &&
                       !GM.TUT->Withholds(TutorialParts::Talents) && Challenge::TalentsOpen(PD);
  return waiting ? std::max(0, PD.CurrentTalentPoints) : 0;
}

// Checks neither price nor cap; the callers do that. Three levels at a price of 5 move 15 points
// from the balance to the invested ones.
void BattleTalents::Pay(const Node& node, int levels) {
  Level(PD, node.ID()) += levels;
  PD.CurrentTalentPoints -= levels * node.Price();
  PD.TalentPointsInvested += levels * node.Price();
}

void BattleTalents::StampOnce(const Node& node) {
  // Further levels of a node keep the number of its first purchase. 0 means unstamped, so the
  // numbering has to start at 1.
  if (Stamp(PD, node.ID()) == 0) Stamp(PD, node.ID()) = PD.NodeOrderToSet++;
}

// By hand

void BattleTalents::Opened() {
  CalculateCurrentTalentPoints();
  Unselect();
  filter = -1;
  lastMaxed = 0;
}

void BattleTalents::ClickNode(int id) {
  if (id < 1 || id > lastID || NodeOf(id).Covered(PD)) return Unselect();
  if (id == S(1)) PD.TalentFirstTimeArrow2 = 1;
  if (id == S(2)) PD.TalentFirstTimeArrow = 1;
  shownWithoutNode = Hint;
  currentTalent = id;
  // The node must be chosen by now, because ClickSpendMAX spends on currentTalent.
  if (OneClickBuyMax()) ClickSpendMAX();
  emit changed();
}

bool BattleTalents::CanBuy(const Node& node) const {
  return !node.Maxed(PD) && PD.CurrentTalentPoints >= node.Price() && Challenge::TalentsOpen(PD) &&
         !node.Covered(PD) && node.Open(PD);
}

void BattleTalents::ClickSpend() {
  Spend(1);
}

void BattleTalents::ClickSpendMAX() {
  // The cap is only an upper bound: at level 48 of 50 the loop in Spend stops after 2 levels, or
  // sooner if the points run out.
  if (currentTalent) Spend(NodeOf(currentTalent).Cap());
}

void BattleTalents::Spend(int levels) {
  // Also turns away a missing choice, and makes sure that at least one level is bought before the
  // node is stamped.
  if (!Affordable()) return;
  const Node& node = NodeOf(currentTalent);
  // Asked again for each level, since Pay changes both sides: 12 points at a price of 5 buy 2
  // levels.
  for (; levels > 0 && CanBuy(node); --levels) {
    Pay(node, 1);
    GM.ADM->PlayClickBuy();
  }
  StampOnce(node);
  if (node.Maxed(PD)) lastMaxed = currentTalent;
  GM.UpdateEveryStatsBonuses();
  emit changed();
}

void BattleTalents::Unselect() {
  currentTalent = 0;
  shownWithoutNode = Hint;
  GM.BATL->CloseLoadoutWindow();
  emit changed();
}

void BattleTalents::OpenStatsWindow() {
  Unselect();
  // After Unselect, which sets the hint. AutoSpendOnOff keeps to the same order.
  shownWithoutNode = Stats;
}

void BattleTalents::ClickFilter(int stat) {
  // Choosing the active filter again switches it off, as does a number outside the stats.
  filter = stat != filter && stat >= 0 && stat < statCount ? stat : -1;
}

void BattleTalents::OneClickBuyMaxOnOff() {
  PD.OneClickBuyMax = !OneClickBuyMax();
}

// By itself

void BattleTalents::Frame(float seconds) {
  if (isMaxxed) return;
  if (PD.TotalTalentPoints >= wholeTree) {
    // While a challenge closes the talents this buys nothing and isMaxxed stays false, so the next
    // frame tries again.
    if (PD.TalentPointsInvested < wholeTree) return MaxOutTalentTree();
    isMaxxed = true;
    return;
  }
  // An absence has few frames.
  const bool away = GM.DoingOfflineMath();
  AutoNode += seconds;
  if (AutoNode <= AutoNodeTimer && !away) return;
  AutoNode = 0;
  // In an absence the steps run on until one sets a longer interval, for want of points or at the
  // end of the order. The challenge has to be asked here as well: AutoNodeSpend then returns with
  // the timer at running, and the loop would not end.
  do AutoNodeSpend();
  while (away && AutoNodeTimer == running && Challenge::TalentsOpen(PD));
}

void BattleTalents::MaxOutTalentTree() {
  if (!Challenge::TalentsOpen(PD)) return;
  for (int id = 1; id <= lastID; ++id) {
    const Node& node = NodeOf(id);
    // Skill nodes of other classes are left out; nodes whose first stat is something else are
    // bought for any class.
    if (node.stats.first == Skill && node.Class() != PD.CurrentClass) continue;
    const int levels = node.Cap() - Level(PD, id);
    // All missing levels or none: 3 levels at a price of 5 need 15 points. No stamp is set, so
    // this purchase leaves no order to save.
    if (levels > 0 && PD.CurrentTalentPoints >= levels * node.Price()) Pay(node, levels);
  }
  isMaxxed = true;
  GM.UpdateEveryStatsBonuses();
}

void BattleTalents::AutoNodeSpend() {
  AutoNodeTimer = running;
  if (!Challenge::TalentsOpen(PD)) return;
  const PerNode* order = AutoSpendOn() ? GM.BATL->Template() : nullptr;
  // With the replay off or no slot selected, the long interval of EndReplay makes this a check
  // once a minute.
  order ? AutoNodeTemplate(*order) : EndReplay();
}

// At most one level, but in an absence one node. The order was recorded from purchases that were allowed, so
// only the price is asked.
void BattleTalents::AutoNodeTemplate(const PerNode& order) {
  // Finds the node whose saved stamp is the next number. If none has it, id ends at lastID + 1,
  // which means that the order is finished.
  int id = 1;
  while (id <= lastID && order(PD, id) != PD.CurrentNodeOrder) ++id;

  // It looks at the larger nodes only with points for one of them.
  if (PD.CurrentTalentPoints < (id > B(0) ? 5 : 1)) {
    AutoNodeTimer = waitingForPoints;
    return;
  }
  if (id > lastID) return EndReplay();

  const Node& node = NodeOf(id);
  if (PD.CurrentTalentPoints < node.Price() && (!node.Maxed(PD) || node.kind >= Giant)) {
    AutoNodeTimer = waitingForPoints;
  } else if (!node.Maxed(PD)) {
    // With 7 levels missing and 23 points at a price of 5, an absence buys min(7, 4) = 4 levels in
    // one step.
    const int affordable = std::min(node.Cap() - Level(PD, id), PD.CurrentTalentPoints / node.Price());
    Pay(node, GM.DoingOfflineMath() ? affordable : 1);
    GM.UpdateEveryStatsBonuses();
  }
  if (Level(PD, id) > 0) StampOnce(node);
  // The order holds no levels, so a node is filled to its cap before the next one, even if it was
  // saved half bought. Nodes already full are passed one per step.
  if (node.Maxed(PD)) PD.CurrentNodeOrder += 1;
}

void BattleTalents::RestartReplay() {
  // Stamps begin at 1, so the replay does too.
  PD.CurrentNodeOrder = PD.AutoStillRunning = 1;
  AutoNodeTimer = running;
}

void BattleTalents::EndReplay() {
  // From here on, Unspent may report points to the player again.
  PD.AutoStillRunning = 0;
  AutoNodeTimer = finished;
}

void BattleTalents::AutoSpendOnOff() {
  if (LoadoutsLocked()) return;
  PD.AutoTalentSetting = !AutoSpendOn();
  AutoSpendOn() ? RestartReplay() : EndReplay();
  CalculateCurrentTalentPoints();
  Unselect();
  shownWithoutNode = AutoHint;
}

// One copy of the tree, for as long as the game runs

QString BattleTalents::ExportRefusal() const {
  return PD.TalentPointsInvested > 0 ? QString() : Text("TranslationOneTime.EmptyTree");
}

void BattleTalents::ExportTalentTree() {
  if (!ExportRefusal().isEmpty()) return;
  // Replaces the former copy whole, with empty lists, so a second export doesn't append to the
  // first.
  exported = {PD.CurrentClass, PD.TalentPointsInvested};
  for (const Node& node : Nodes()) {
    exported->levels.push_back(Level(PD, node.ID()));
    exported->stamps.push_back(Stamp(PD, node.ID()));
  }
  GM.NTM->ShowNotice(Text("BattleTalents.Exported"));
}

QString BattleTalents::ImportRefusal() const {
  if (!Challenge::TalentsOpen(PD)) return Text("BattleDeathUI.NotInChallenge");
  if (!exported || exported->job != PD.CurrentClass) return Text("BattleTalents.ExportFirst");
  // Compared with the total, not the balance, because the import first gives back the points
  // already spent.
  return exported->points <= PD.TotalTalentPoints ? QString() : Text("BattleTalents.TooFewToImport");
}

void BattleTalents::ImportTalentTree() {
  if (!ImportRefusal().isEmpty()) return;
  // Pay adds to the levels, so they must be at 0 before the copy is paid in.
  ResetTalentTree();
  for (size_t row = 0; const Node& node : Nodes()) {
    Pay(node, exported->levels[row]);
    // The row advances only here, after both lists were read; it matches because the export walked
    // Nodes() in the same order.
    Stamp(PD, node.ID()) = exported->stamps[row++];
  }
  // Later purchases continue the numbering: after stamps up to 12 the next is 13.
  PD.NodeOrderToSet = std::ranges::max(exported->stamps) + 1;
  GM.RecomputeNow();
  GM.NTM->ShowNotice(Text("BattleTalents.Imported"));
}

// New lives

void BattleTalents::ResetTalentTree() {
  for (int id = 1; id <= lastID; ++id) Level(PD, id) = 0;
  // An automatic save has to happen before this, as SaveRefusal turns down a tree with no points
  // invested. The stamps stay until ResetOrderNode.
  PD.TalentPointsInvested = 0;
  isMaxxed = false;
  RestartReplay();
  CalculateCurrentTalentPoints();
  GM.UpdateEveryStatsBonuses();
}

void BattleTalents::ResetOrderNode() {
  for (int id = 1; id <= lastID; ++id) Stamp(PD, id) = 0;
  PD.NodeOrderToSet = 1;
  RestartReplay();
  viewZoom = 0;
}

void BattleTalents::Ascend() {
  for (int job = 1; job <= classCount; ++job) PD.*ClassOf(job).highest = 1;
  // Cleared before ResetTalentTree, which recounts the points from the rewards and the highest
  // levels.
  PD.RewardTalentPoints = PD.AutoTalentSetting = PD.AutoLoadoutSetting = 0;
  PD.CurrentPointsRequired = 500;
  ResetTalentTree();
  ResetOrderNode();
}

// What the window shows

QString BattleTalents::CurrentTalentPointsText() const {
  return Form::Numb(PD.CurrentTalentPoints, {.limit = 4}) + '/' +
         Form::Numb(PD.TotalTalentPoints, {.limit = 4});
}

QString BattleTalents::Icon() const {
  if (!currentTalent) return "icon/talents";
  return IconOf(NodeOf(currentTalent).stats.first, NodeOf(currentTalent).Class());
}

QString BattleTalents::Title() const {
  if (currentTalent) return TitleOf(NodeOf(currentTalent));
  return Text(shownWithoutNode == AutoHint ? "BattleTalents.AutoTalentTitle" : "BattleTalents.TalentTitle");
}

QString BattleTalents::Description() const {
  if (currentTalent) return DescriptionOf(NodeOf(currentTalent), PD);
  return Text(shownWithoutNode == AutoHint ? "BattleTalents.AutoTalentDescription"
                                           : "BattleTalents.Description");
}

QList<FactRow> BattleTalents::Facts() const {
  return currentTalent ? FactsOf(NodeOf(currentTalent), PD) : QList<FactRow>();
}

bool BattleTalents::SpendButton() const {
  // Doesn't ask for points, so the button can be there while Affordable is still false.
  return currentTalent && NodeOf(currentTalent).Open(PD) && !NodeOf(currentTalent).Maxed(PD);
}

bool BattleTalents::Affordable() const {
  return currentTalent && CanBuy(NodeOf(currentTalent));
}

QList<int> BattleTalents::FirstTimeArrows() const {
  QList<int> arrows;
  // The flags are crossed, Arrow2 for S(1), just as ClickNode sets them.
  if (PD.TalentFirstTimeArrow2 < 1) arrows << S(1);
  if (PD.TalentFirstTimeArrow < 1) arrows << S(2);
  return arrows;
}

bool BattleTalents::StatWindow() const {
  return shownWithoutNode == Stats;
}
bool BattleTalents::OneClickBuyMax() const {
  return PD.OneClickBuyMax >= 1;
}
bool BattleTalents::AutoSpendOn() const {
  return PD.AutoTalentSetting >= 1;
}
bool BattleTalents::LoadoutsLocked() const {
  return PD.TalentLoadoutUnlocked < 1;
}

QList<TalentSum*> TalentSum::All(Manager& owner, const PlayerData& PD, std::function<double(int)> summary) {
  QList<TalentSum*> sums;
  // Each row keeps its own copy of the function and calls it whenever a value is asked for, so no
  // sum is stored. What the function captures must outlive the rows.
  for (int stat = 0; stat < statCount; ++stat) sums << new TalentSum(stat, owner, PD, summary);
  return sums;
}

QString TalentSum::Icon() const {
  return IconOf(Stat(stat), PD.CurrentClass);
}
QString TalentSum::Title() const {
  return TitleOf(Stat(stat));
}
QString TalentSum::Value() const {
  return SummaryText(Stat(stat), summary(stat), PD);
}
bool TalentSum::Active() const {
  return summary(stat) != 0;
}
