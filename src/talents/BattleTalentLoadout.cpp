/*
 * Keeps two saved trees for each class and picks the one that the replay follows. The data lives
 * in PlayerData; a table of member pointers finds the fields for a class, and the slot objects are
 * views on them. A click on a slot makes it CurrentLoadout, on which saving, renaming and
 * selecting then act. Saving copies the live tree's points, summary and purchase stamps into the
 * slot, and Template hands the stamps of the selected slot to BattleTalents.
 */
#include "BattleTalentLoadout.h"

#include "Form.h"
#include "LoadoutName.h"
#include "TalentTexts.h"
#include "Text.h"

using namespace Talents;

namespace {

// Where the record keeps the loadouts of a class.
struct Fields {
  int32_t PlayerData::*selected;  // 0 none, or the slot 1 or 2
  std::array<QString, 2> PlayerData::*names;
  std::array<int32_t, 2> PlayerData::*points;
  struct {
    std::array<double, 30> PlayerData::*summary;
    // Called with the record and a node's id, it yields the saved stamp itself, so Write can
    // assign through it.
    PerNode order;
  } trees[2];
};

// clang-format off
#define TREE(slot) \
  {&PlayerData::slot##Bonus, {&PlayerData::slot##Node, &PlayerData::slot##BigNode, &PlayerData::slot##GiantNode}}
// Pastes the class's name into the names of its fields, so those fields must keep this pattern in
// PlayerData.
#define CLASS(job) \
  {&PlayerData::job##AutoSelected, &PlayerData::job##LoadoutName, &PlayerData::job##LoadoutPointUsed, \
   {TREE(job##L1), TREE(job##L2)}}
// clang-format on
const Fields classes[] = {CLASS(Ruzoza),    CLASS(Smasher), CLASS(Hoer),
                          CLASS(Harvester), CLASS(Rancher), CLASS(Freeloader)};

// Jobs count from 1: job 1 is the first row. The rows must therefore stay in the order of the job
// numbers, and job 0 has none.
const Fields& Of(int job) {
  return classes[job - 1];
}

}  // namespace

BattleTalentLoadout::BattleTalentLoadout(GameManager& gm) : Manager(gm) {
  // SlotOf relies on this order, both places of a job side by side: job 3, place 1 is index 2 * 2
  // + 1 = 5.
  for (int job = 1; job <= classCount; ++job)
    for (const int place : {0, 1}) Slots << new TalentLoadoutSlot(job, place, *this, PD);
  // The function looks up the chosen slot at each call, so the sums follow a new choice without
  // being rebuilt.
  Sums = TalentSum::All(*this, PD, [this](int stat) {
    return CurrentLoadout ? (PD.*Of(CurrentLoadout->job).trees[CurrentLoadout->place].summary)[stat] : 0;
  });
}

void BattleTalentLoadout::Prepare() {
  for (const Fields& fields : classes)
    for (const int place : {0, 1}) ForgetDefaultName((PD.*fields.names)[place], place + 1);
  CloseLoadoutWindow();
}

void BattleTalentLoadout::OpenTalentLoadoutWindow() {
  if (GM.BAT->LoadoutsLocked()) return OpenPopupBox(Text("BattleTalentLoadout.Locked"), 5);
  GM.BAT->Unselect();
  // Has to come after Unselect, which closes this window through CloseLoadoutWindow.
  open = true;
}

void BattleTalentLoadout::CloseLoadoutWindow() {
  open = tellsOfAutoLoadout = false;
  CurrentLoadout = nullptr;
  ClosePopupBox();
}

void BattleTalentLoadout::ChangeLoadoutName(const QString& name) {
  if (!CurrentLoadout) return;
  const int place = CurrentLoadout->place;
  NameLoadout((PD.*Of(CurrentLoadout->job).names)[place], name, place + 1);
}

void BattleTalentLoadout::LoadoutSave() {
  if (!SaveRefusal().isEmpty()) return;
  // Only the live tree can be written, and it belongs to the current class. A missing choice ends
  // here too.
  if (!CurrentLoadout || CurrentLoadout->job != PD.CurrentClass)
    return OpenPopupBox(Text("BattleTalentLoadout.WrongClass", Text(ClassOf(PD.CurrentClass).name)), 5);
  CurrentLoadout->Write();
  tellsOfAutoLoadout = false;
  OpenPopupBox(Literal(ChosenName()) + '\n' + Text("BattleTalentLoadout.Saved"), 2);
}

bool BattleTalentLoadout::WillAutoSave() const {
  // Strictly more points are needed: with 120 saved, a tree of 120 leaves the slot alone and one
  // of 121 replaces it.
  return AutoLoadoutOn() && SaveRefusal().isEmpty() &&
         PD.TalentPointsInvested > (PD.*Of(PD.CurrentClass).points)[0];
}

void BattleTalentLoadout::LoadoutAutoSave() {
  if (WillAutoSave()) SlotOf(PD.CurrentClass, 0)->Write();
}

bool BattleTalentLoadout::Unsaved() const {
  return SaveRefusal().isEmpty() && !SlotOf(PD.CurrentClass, 0)->HoldsTree() &&
         !SlotOf(PD.CurrentClass, 1)->HoldsTree();
}

bool BattleTalentLoadout::Guides(int job) const {
  const int slot = PD.*Of(job).selected;
  // The second case covers a first slot that is still empty or outdated but will be filled by the
  // automatic save before the new life begins.
  return ((slot == 1 || slot == 2) && !SlotOf(job, slot - 1)->Empty()) ||
         (slot == 1 && job == PD.CurrentClass && WillAutoSave());
}

void BattleTalentLoadout::LoadoutSelect() {
  if (!LoadRefusal().isEmpty()) return;
  GM.BAT->RestartReplay();
  if (!CurrentLoadout) return OpenPopupBox(Text("BattleTalentLoadout.Choose"), 2);
  // Stored from 1, since 0 means that no slot is selected.
  PD.*Of(CurrentLoadout->job).selected = CurrentLoadout->place + 1;
  OpenPopupBox(Literal(ChosenName()) + '\n' + Text("BattleTalentLoadout.Selected"), 2);
}

const PerNode* BattleTalentLoadout::Template() const {
  const int slot = PD.*Of(PD.CurrentClass).selected;
  // The pointer leads into the constant table, so it stays valid when the selection changes; the
  // stamps are read from PD on use.
  return slot == 1 || slot == 2 ? &Of(PD.CurrentClass).trees[slot - 1].order : nullptr;
}

void BattleTalentLoadout::AutoLoadoutOnOff() {
  if (AutoLoadoutLocked()) return;
  PD.AutoLoadoutSetting = !AutoLoadoutOn();
  tellsOfAutoLoadout = true;
}

void BattleTalentLoadout::OpenPopupBox(const QString& text, double seconds) {
  popup = text;
  // Without this, the timer of an earlier message would close the new one: a text for 5 seconds,
  // replaced after 4, would take its successor away after 1.
  CancelInvoke(&BattleTalentLoadout::ClosePopupBox);
  Invoke(&BattleTalentLoadout::ClosePopupBox, seconds);
}

QString BattleTalentLoadout::ChosenName() const {
  return CurrentLoadout ? CurrentLoadout->Name() : QString();
}
// A tree that was bought all at once has no order to keep.
QString BattleTalentLoadout::SaveRefusal() const {
  return GM.BAT->IsMaxxed() ? Text("BattleTalentLoadout.NoOrder") : GM.BAT->ExportRefusal();
}
// The automatic save can fill a first slot that is chosen while it is empty.
QString BattleTalentLoadout::LoadRefusal() const {
  const bool stays =
      CurrentLoadout && CurrentLoadout->Empty() && !(AutoLoadoutOn() && CurrentLoadout->place == 0);
  return stays ? Text("TranslationOneTime.EmptyLoadout") : QString();
}
bool BattleTalentLoadout::AutoLoadoutOn() const {
  return PD.AutoLoadoutSetting > 0;
}
bool BattleTalentLoadout::AutoLoadoutLocked() const {
  return PD.SoulAutoSaveTalent == 0;
}

// A slot

TalentLoadoutSlot::TalentLoadoutSlot(int job, int place, BattleTalentLoadout& loadouts, PlayerData& PD)
    : Shown(&loadouts), job(job), place(place), loadouts(loadouts), PD(PD) {}

void TalentLoadoutSlot::Click() {
  if (Locked()) return;
  loadouts.CurrentLoadout = this;
  loadouts.tellsOfAutoLoadout = false;
}

void TalentLoadoutSlot::Write() {
  const auto& tree = Of(job).trees[place];
  (PD.*Of(job).points)[place] = PD.TalentPointsInvested;
  for (int stat = 0; stat < statCount; ++stat) (PD.*tree.summary)[stat] = Summary(Stat(stat), PD);
  // Nodes that were not bought write their 0 as well, so nothing of the slot's former order
  // remains.
  for (int id = 1; id <= lastID; ++id) tree.order(PD, id) = Stamp(PD, id);
}

bool TalentLoadoutSlot::Empty() const {
  const PerNode& order = Of(job).trees[place].order;
  // Judged by the stamps, not by the saved points, because the replay needs an order.
  return std::ranges::none_of(Nodes(), [&](const Node& node) { return order(PD, node.ID()) > 0; });
}

bool TalentLoadoutSlot::HoldsTree() const {
  const PerNode& order = Of(job).trees[place].order;
  // Unbought nodes are passed over, so a tree stamped 1, 2, 0 matches a slot with 1, 2, 3. A tree
  // without stamps matches any slot, which is why Unsaved asks SaveRefusal first.
  return std::ranges::all_of(Nodes(), [&](const Node& node) {
    const int stamp = Stamp(PD, node.ID());
    return stamp == 0 || stamp == order(PD, node.ID());
  });
}

QString TalentLoadoutSlot::ClassName() const {
  return Text(ClassOf(job).name);
}
QString TalentLoadoutSlot::Name() const {
  return LoadoutName((PD.*Of(job).names)[place], place + 1);
}
QString TalentLoadoutSlot::Points() const {
  return Form::Numb((PD.*Of(job).points)[place]);
}
bool TalentLoadoutSlot::Locked() const {
  // With 1 unlocked, place 0 is open and place 1 is still locked.
  return PD.TalentLoadoutUnlocked <= place;
}
bool TalentLoadoutSlot::Chosen() const {
  return loadouts.CurrentLoadout == this;
}
bool TalentLoadoutSlot::IsTemplate() const {
  return PD.*Of(job).selected == place + 1;
}
