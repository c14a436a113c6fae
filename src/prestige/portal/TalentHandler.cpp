/*
 * Spends the talent points of the subclasses, takes them back, stores them as loadouts and turns
 * the active subclass's tree into the factors of bonusList. The work is done on a Tree, a
 * short-lived view that TreeOf makes of references into the record, so its changes are in the
 * record at once. Points are placed through Tree::Spend, which refuses what isn't Ready. After a
 * change the handler calls UpdateBonus, which reports the factors that differ. The window shows
 * openTree, which need not be the active subclass.
 */
#include "TalentHandler.h"

#include "BonusIcon.h"
#include "BonusesFunction.h"
#include "Form.h"
#include "NotificationManager.h"
#include "ShowUnlock.h"
#include "SubclassTrees.h"
#include "Subclasses.h"
#include "Text.h"

using namespace SubclassTrees;

namespace {

using P = PlayerData;
using Order = std::vector<int32_t>;

constexpr double firstPointAt = 750;  // level
constexpr int loadoutCount = 3;

// Pointers to members, so that one code serves six sets of fields. The rows must stand in the
// order of SubclassEnum, as the subclass is the index.
const struct {
  std::array<SubclassTalentPoints, nodeCount> P::*nodes;
  Order P::*order;
  Order P::*loadouts[loadoutCount];
} fields[Subclass::count] = {
#define TREE(name, loadouts)                                                                 \
  {                                                                                          \
    &P::name##Talents, &P::Order##name##Talents, {                                           \
      &P::loadouts##_First_Loadout, &P::loadouts##_Sec_Loadout, &P::loadouts##_Third_Loadout \
    }                                                                                        \
  }
    TREE(Agro, Order_Agro),     TREE(Demo, Order_Demo),     TREE(Digger, Order_Digger),
    TREE(Reaper, Order_Reaper), TREE(Cowboy, Order_Cowboy), TREE(Scrounger, Order_Scounger),
#undef TREE
};

// The first point comes at 750 itself and not 15 levels later: 750 gives 0 / 15 + 1 = 1, and 765
// gives 2.
int PointsEarned(double level) {
  return level < firstPointAt ? 0 : ToInt((level - firstPointAt) / TalentHandler::NEEDED_LEVEL_PER_POINT) + 1;
}

}  // namespace

// One subclass's part of the record, and the rules of spending.
struct TalentHandler::Tree {
  std::array<SubclassTalentPoints, nodeCount>& nodes;
  Order& order;
  int32_t& available;
  // A copy, unlike the members above: a Tree must be made anew after the level changes.
  double level;

  int Spent() const {
    int spent = 0;
    for (const SubclassTalentPoints& node : nodes) spent += node.assigned;
    return spent;
  }
  bool Unlocked(int node) const {
    // A root has no predecessors, and all_of is true for an empty list, so roots are open from the
    // start.
    return std::ranges::all_of(PlaceOf(node).PreviousConnected,
                               [&](int before) { return nodes[before].assigned > 0; });
  }
  // `nextAt` goes on falling below 0 while a node is left alone, hence the comparison with 1
  // instead of 0.
  bool Ready(int node) const { return available > 0 && nodes[node].nextAt < 1 && Unlocked(node); }

  void Spend(int node) {
    // Refusing in silence lets CatchUp and LoadLoadout run through a whole order and place what is
    // possible.
    if (!Ready(node)) return;
    available -= 1;
    for (SubclassTalentPoints& other : nodes) other.nextAt -= 1;
    nodes[node].assigned += 1;
    // After the loop, which lowers this node too: set before it, the wait would be one short. A
    // node of tier 1 is ready again after five points elsewhere.
    nodes[node].nextAt = PlaceOf(node).Cooldown();
  }

  // After a transcendence the points may have gone elsewhere than the old order says. Of it stay the entries
  // that came true, and the other points follow, a round of the tree at a time. The latest comes last: it
  // still has its whole cooldown.
  Order OrderOfPoints() const {
    Order points;
    // A copy to count down: each entry told uses up one point of its node, so no node is told more
    // often than it has points.
    auto untold = nodes;
    const auto tell = [&](int node) {
      if (untold[node].assigned-- > 0) points.push_back(node);
    };
    for (const int node : order) tell(node);
    // A round tells at least one point as long as some are untold, so the loop ends.
    while (std::ssize(points) < Spent())
      for (int node = 0; node < nodeCount; ++node) tell(node);
    // A full cooldown means that nothing has been spent since, which marks the latest point.
    const auto latest = std::find_if(points.rbegin(), points.rend(), [&](int node) {
      return nodes[node].nextAt == PlaceOf(node).Cooldown();
    });
    // In reverse, the rotation moves that one entry to the end and keeps the rest in order: 0, 2,
    // 1 with 2 as the latest becomes 0, 1, 2. If the recorded order came out unchanged it is
    // already right.
    if (points != order && latest != points.rend()) std::rotate(points.rbegin(), latest, latest + 1);
    return points;
  }

  // After a transcendence: what the order still lacks. Its last point is left to the player.
  void CatchUp() {
    // Taken before spending, so that points placed by this loop aren't mistaken for earlier ones.
    auto untold = nodes;
    // Written as `entry + 1 <` because size() - 1 would wrap round for an empty order.
    for (size_t entry = 0; entry + 1 < order.size(); ++entry)
      if (untold[order[entry]].assigned-- <= 0) Spend(order[entry]);
  }

  // An order from before a transcendence isn't touched until the tree has caught up with it.
  void SpendAndRecord(int node) {
    // Ready is asked before recording, because Spend would refuse later and leave an entry without
    // a point. An order longer than the points spent still has entries to come and is left alone.
    if (Ready(node) && std::ssize(order) <= Spent()) {
      order = OrderOfPoints();
      order.push_back(node);
    }
    Spend(node);
  }

  void Undo() {
    if (Spent() == 0) return;
    // This replaces an old order by what has come true, so undoing also gives up the entries still
    // to come.
    order = OrderOfPoints();
    const int last = order.back();
    order.pop_back();

    // Gives back the step that Spend took from the others, up to the full cooldown. It must run
    // while the last point still counts, since Unlocked looks at `assigned`.
    for (int node = 0; node < nodeCount; ++node)
      if ((Unlocked(node) || nodes[node].assigned > 0) && nodes[node].nextAt < PlaceOf(node).Cooldown())
        nodes[node].nextAt += 1;
    // The points since the node's previous one, or the length of the whole order if it had none.
    const int spentSince = std::find(order.rbegin(), order.rend(), last) - order.rbegin();
    // Rebuilds the wait as it was before the undone point. With five others in between, a node of
    // tier 1 gets 5 - 5 = 0 and is ready; without an earlier point it gets minus the number of
    // points that remain.
    nodes[last].nextAt = (spentSince < std::ssize(order) ? PlaceOf(last).Cooldown() : 0) - spentSince;
    nodes[last].assigned -= 1;
    available += 1;
  }

  void Clear() {
    nodes = {};
    order.clear();
    // Counted anew from the level and not refunded, so a wrong balance is put right too.
    available = PointsEarned(level);
  }
};

TalentHandler::TalentHandler(GameManager& gm) : Manager(gm) {
  bonusList.fill(1);
  for (int node = 0; node < nodeCount; ++node) Nodes << new TalentPoint(node, *this);
}

// `subclass` must be from 0 to 5. The method is const, but what it returns can change the record.
TalentHandler::Tree TalentHandler::TreeOf(int subclass) const {
  return {PD.*fields[subclass].nodes, PD.*fields[subclass].order, PD.avaiblePoints[subclass],
          PD.SubClassLevel[subclass]};
}

bool TalentHandler::Offered() const {
  return GM.SHU->Unlocked(ShowUnlock::SubclassTalents);
}

void TalentHandler::Prepare() {
  for (const auto& tree : fields) {
    int left = 4000;  // far more than any game earns, and few enough for a save to hold all orders
    // Negative counts become 0 and the sum of a tree is held to the limit: 3900 and 300 become
    // 3900 and 100.
    for (SubclassTalentPoints& node : PD.*tree.nodes) {
      node.assigned = std::clamp(node.assigned, 0, left);
      left -= node.assigned;
    }
  }
  selectedLoadout = -1;
  OpenTalentTree(Subclass::Active(PD));
  // Fills the factors without reporting them, unlike UpdateBonus.
  CountBonuses();
}

void TalentHandler::Transcend() {
  // The orders stay, and so CatchUp can later spend the new points along them.
  for (const auto& tree : fields) PD.*tree.nodes = {};
  PD.avaiblePoints.fill(0);
  Prepare();
}

void TalentHandler::CountBonuses() {
  const int subclass = Subclass::Active(PD);
  bonusList.fill(1);
  for (int node = 0; node < nodeCount; ++node) {
    const Talent& talent = TalentOf(subclass, node);
    // Assigned, not multiplied: this relies on the nodes of one tree having different bonus ids.
    bonusList[talent.bonusID] = talent.Factor(TreeOf(subclass).nodes[node].assigned);
  }
}

void TalentHandler::UpdateBonus() {
  const auto before = bonusList;
  CountBonuses();
  for (size_t id = 0; id < bonusList.size(); ++id)
    if (bonusList[id] != before[id]) GM.BOF->ForceUpdateBonus(id);
}

void TalentHandler::LevelGained() {
  Tree tree = TreeOf(Subclass::Active(PD));
  // Compares with one level below, so this must be called once for each level gained. From 764 to
  // 765 a point is due, from 765 to 766 none.
  if (PointsEarned(tree.level) == PointsEarned(tree.level - 1)) return;
  tree.available += 1;
  // The point is credited in any case; without a transcendence the player places it.
  if (PD.Transcendence < 1 || !Offered()) return;
  tree.CatchUp();
  UpdateBonus();
}

// The open tree

void TalentHandler::OpenTalentTree(int subclass) {
  if (subclass < 0 || subclass >= Subclass::count) return;
  openTree = subclass;
  // A node chosen in another tree must not count as the first of two clicks here.
  selectedNode = -1;
}

void TalentHandler::OpenDescriptionSetButton(int node) {
  // The exchange selects the new node and tells whether it was selected before.
  const bool again = std::exchange(selectedNode, node) == node;
  if (!Offered() || !(again || PD.OneClickSetting)) return;
  // The call after this does no harm without points: Ready is false, so nothing is recorded or
  // spent.
  if (again && TreeOf(openTree).available < 1) GM.NTM->TellNotEnough();
  TreeOf(openTree).SpendAndRecord(node);
  UpdateBonus();
}

void TalentHandler::RemovePoint() {
  if (!Offered()) return;
  TreeOf(openTree).Undo();
  UpdateBonus();
}

void TalentHandler::ResetTalentPoints() {
  if (!Offered()) return;
  TreeOf(openTree).Clear();
  selectedNode = -1;
  UpdateBonus();
}

void TalentHandler::SelectLoadoutSlot(int slot) {
  if (slot >= 0 && slot < loadoutCount) selectedLoadout = slot;
}

// An empty text means that saving is allowed. The slot is checked first, and SaveLoadout relies on
// that for its index.
QString TalentHandler::SaveRefusal() const {
  if (selectedLoadout < 0) return Text("TalentHandler.ChooseSlot");
  return CanUndo() ? QString() : Text("TranslationOneTime.EmptyTree");
}

void TalentHandler::SaveLoadout() {
  if (!SaveRefusal().isEmpty()) return;
  // The points as they stand, not the recorded order, which may hold entries still to come.
  PD.*fields[openTree].loadouts[selectedLoadout] = TreeOf(openTree).OrderOfPoints();
  GM.NTM->SaveEquipPetLoadout(NotificationManager::NewSetup,
                              Text("TranslationOneTime.LoadoutNumber", selectedLoadout + 1));
}

QString TalentHandler::LoadRefusal() const {
  if (selectedLoadout < 0) return Text("TalentHandler.ChooseSlot");
  const bool saved = !(PD.*fields[openTree].loadouts[selectedLoadout]).empty();
  return saved ? QString() : Text("TranslationOneTime.EmptyLoadout");
}

// What can't be paid for yet stays in the order: after a transcendence the tree grows on along it.
void TalentHandler::LoadLoadout() {
  if (!Offered() || !LoadRefusal().isEmpty()) return;
  Tree tree = TreeOf(openTree);
  tree.Clear();
  // A copy, so later points and undoing don't change the loadout.
  tree.order = PD.*fields[openTree].loadouts[selectedLoadout];
  // Spend, not SpendAndRecord: the latter could change the order while the loop runs over it.
  for (const int node : tree.order) tree.Spend(node);
  selectedNode = -1;
  UpdateBonus();
  GM.NTM->SaveEquipPetLoadout(NotificationManager::Equipped,
                              Text("TranslationOneTime.LoadoutNumber", selectedLoadout + 1));
}

// What the window shows

TalentPoint* TalentHandler::Selected() const {
  return Nodes.value(selectedNode);
}
bool TalentHandler::Inactive() const {
  return openTree != Subclass::Active(PD);
}
QList<int> TalentHandler::Unspent() const {
  return {PD.avaiblePoints.begin(), PD.avaiblePoints.end()};
}
int TalentHandler::UnspentPoints() const {
  return Offered() ? PD.avaiblePoints[Subclass::Active(PD)] : 0;
}
bool TalentHandler::CanUndo() const {
  return TreeOf(openTree).Spent() > 0;
}

QString TalentHandler::LoadoutText() const {
  if (selectedLoadout < 0) return Text("TalentHandler.ChooseSlot");
  return Text("TalentHandler.Slot", (PD.*fields[openTree].loadouts[selectedLoadout]).size());
}

QString TalentHandler::AvaibleTalentPoints() const {
  const Tree tree = TreeOf(openTree);
  if (tree.level < firstPointAt) return {};
  return Text("TalentHandler.avaibleTalentPointsString",
              Form::Full(tree.available) + '/' + Form::Full(PointsEarned(tree.level)));
}

QString TalentHandler::NextTalentPoint() const {
  const double level = TreeOf(openTree).level;
  // Up to 735 the first point is more than a step away or just a step. After that the remainder
  // works because 750 is a multiple of 15: level 736 lacks 15 - 1 = 14.
  if (level <= firstPointAt - NEEDED_LEVEL_PER_POINT)
    return Text("TranslationOneTime.LevelUnlock", firstPointAt);
  return Text("TalentHandler.nextTalentPointString",
              NEEDED_LEVEL_PER_POINT - std::fmod(level, NEEDED_LEVEL_PER_POINT));
}

TalentPoint::TalentPoint(int index, TalentHandler& handler)
    : Shown(&handler),
      index(index),
      row(PlaceOf(index).row),
      column(PlaceOf(index).column),
      previous(PlaceOf(index).PreviousConnected.begin(), PlaceOf(index).PreviousConnected.end()),
      handler(handler) {}

void TalentPoint::Click() {
  handler.OpenDescriptionSetButton(index);
}

// The same sixteen points serve all trees: state is looked up in the open one at each call, while
// row, column and connections are fixed.
int TalentPoint::Assigned() const {
  return handler.TreeOf(handler.openTree).nodes[index].assigned;
}
int TalentPoint::NextAt() const {
  return std::max(handler.TreeOf(handler.openTree).nodes[index].nextAt, 0);
}
bool TalentPoint::Unlocked() const {
  return handler.TreeOf(handler.openTree).Unlocked(index);
}
bool TalentPoint::Ready() const {
  return handler.TreeOf(handler.openTree).Ready(index);
}
QString TalentPoint::Icon() const {
  return BonusIcon(TalentOf(handler.openTree, index).bonusID);
}
QString TalentPoint::Title() const {
  return Text(Indexed("TalentHandler.stringDictionary", TalentOf(handler.openTree, index).bonusID) +
              ".First");
}

QString TalentPoint::Description() const {
  const Talent& talent = TalentOf(handler.openTree, index);
  const QString own = Text(Indexed("TalentHandler.stringDictionary", talent.bonusID) + ".Second");
  const auto percent = [](double share) { return Form::Numb(share * 100, {.limit = 9, .smalldec = 2}); };
  // Special talents bring a whole sentence with gaps to fill; for the others their text is the
  // first filling of a common one. A factor of 1.25 shows as 25.
  return Fill(
      talent.bonusID >= BonusIDEnum::RUZOZASPECIAL ? own : Text("TalentHandler.descriptionsString"),
      {own, percent(talent.Bonus), percent(talent.Increment), percent(talent.Factor(Assigned()) - 1)});
}
