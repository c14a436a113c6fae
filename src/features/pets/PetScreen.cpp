/*
 * Holds what is selected in the pet window and edits teams through it. Selecting a pet and then a
 * slot changes either the worn team directly or, with a loadout chosen, a working copy kept in
 * loadout 0 of that side. Leaving a changed copy moves it into a draft, which waits for the
 * player's answer before it is saved or dropped. Team() depends on both the side and LoadoutID, so
 * these may change only after the old team has been dealt with and before the new one is written.
 */
#include "PetScreen.h"

#include "AudioManager.h"
#include "ExpeditionMain.h"
#include "LoadoutName.h"
#include "NotificationManager.h"
#include "PetDescriptions.h"
#include "PetMain.h"
#include "SecretsMain.h"
#include "ShowUnlock.h"
#include "Text.h"
#include "Within.h"

// The two sides

PetScreen::PetScreen(PetMain& pets, GameManager& gm)
    : Shown(&pets),
      Sorting(new PetSorting(*this, gm)),
      ComboPage(new PetComboPage(*this, gm)),
      Purchases(new PetPurchases(*this, gm)),
      PETM(pets),
      GM(gm),
      PD(gm.PD) {
  for (int ID = 0; ID < Pet::count; ++ID) Pets << new PetEntry(ID, *this, gm);
}

void PetScreen::Forget() {
  expeditionSide = combosOpen = false;
  LoadoutID = 0;
  ComboPage->Forget();
  left.reset();
  Unselect();
  Sorting->Reorder();
}

void PetScreen::Opened() {
  PETM.CreateLoadoutList();
  GM.SEC->CaptureOwedPets();
  expeditionSide &= SidesOffered();
  combosOpen = false;
  // LoadoutID is cleared without keeping a draft, so a caller with a loadout open has to call
  // LeaveLoadout first.
  LoadoutID = 0;
  if (expeditionSide) std::ranges::fill(Team(), 0);
  Unselect();
  Sorting->Reorder();
}

void PetScreen::Unselect() {
  PetID = 0;
  SlotID = noSlot;
  lockedLoadout = false;
}

bool PetScreen::SidesOffered() const {
  return GM.SHU->Unlocked(ShowUnlock::Expeditions);
}

void PetScreen::ClickSwitchRuzoza() {
  // This has to come before the side changes, because the draft records the side and copies the
  // team that belongs to it.
  LeaveLoadout();
  expeditionSide = false;
  Opened();
}

void PetScreen::ClickSwitchDungeon() {
  LeaveLoadout();
  expeditionSide = true;
  Opened();
}

// The collection

void PetScreen::SelectPet(int ID) {
  if (!Within(ID, PD.PetsCollection)) return;
  // Compared before Unselect sets PetID to 0; choosing the same pet twice thus clears the choice.
  const bool again = ID == PetID;
  Unselect();
  if (!again) PetID = ID;
}

int PetScreen::Hint() const {
  if (PD.FirstTimePetArrow != 0 || expeditionSide) return 0;
  return PetID == Pet::first ? 2 : 1;
}

// Combos

void PetScreen::OpenPetComboWindow() {
  const bool wasOpen = combosOpen;
  ClickSwitchRuzoza();
  combosOpen = !wasOpen;
}

// The team

PetScreen::Saved PetScreen::LoadoutAt(int index, bool forExpeditions) const {
  const auto of = [=](auto& loadout) {
    // Name and IDs refer into the record, so writing to them changes the loadout itself, while
    // open and title are fixed at the time of the call.
    return Saved{loadout.Name, loadout.IDs, IsOpen(loadout), LoadoutName(loadout.Name, index)};
  };
  return forExpeditions ? of(PD.PetsExpeditionLoadout[index]) : of(PD.PetsLoadout[index]);
}

int PetScreen::LoadoutCount() const {
  return int(expeditionSide ? PD.PetsExpeditionLoadout.size() : PD.PetsLoadout.size());
}

std::vector<int32_t>& PetScreen::Team() const {
  // Index 0 of each list is the working copy. Only the farmer's side without a loadout hands out
  // the worn team, where a change reaches the record at once.
  return expeditionSide || LoadoutID != 0 ? LoadoutAt(0).IDs : PD.EquipedPetID;
}

bool PetScreen::SlotShown(int slot) const {
  return expeditionSide ? Within(slot, Team()) : PETM.SlotOpen(slot);
}

QList<TeamPlace> PetScreen::Slots() const {
  QList<TeamPlace> shown;
  const Pet::Team team = Team();
  for (int slot = 0; slot < std::ssize(team); ++slot)
    if (SlotShown(slot))
      shown << TeamPlace{.slot = slot,
                         .pet = team[slot],
                         .air = slot >= Pet::firstAirSlot,
                         .fits = Editable() && PETM.Fits(PetID, team, slot, expeditionSide)};
  return shown;
}

void PetScreen::SelectSlot(int slot) {
  if (!SlotShown(slot)) return;
  const int ID = PetID;
  // Unselect clears both choices, hence the copy of PetID. If the pet can't go there, the slot
  // stays selected for the description.
  Unselect();
  SlotID = slot;
  if (!Editable() || !PETM.Fits(ID, Team(), slot, expeditionSide)) return;
  GM.ADM->PlaySound("AudioEffectClickEquip");
  if (LoadoutID != 0) {
    PutIntoLoadout(ID);
  } else {
    PETM.EquipPet(ID, slot);
  }
  Unselect();
}

bool PetScreen::CanUnequip() const {
  return SlotID != noSlot && Team()[SlotID] != 0;
}

void PetScreen::UnequipSlotSelectedPet() {
  if (!CanUnequip()) return;
  if (LoadoutID != 0) {
    PutIntoLoadout(0);
  } else if (!expeditionSide) {
    PETM.RemovePet(SlotID);
  }
  Unselect();
}

void PetScreen::PutIntoLoadout(int ID) {
  Team()[SlotID] = ID;
  JudgeLoadout();
}

void PetScreen::JudgeLoadout() {
  if (!expeditionSide) PETM.JudgeCombos(Pet::Present(PD, Team()), &PetSpecialBonus::LoadoutActive);
}

QStringList PetScreen::Loadouts() const {
  QStringList names = {expeditionSide ? Text("PetMain.ChooseLoadout") : Text("PetMain.CurrentTeam")};
  const int most = expeditionSide ? Pet::mostExpeditionLoadouts : Pet::mostLoadouts;
  // Locked loadouts are trimmed from the end until one remains after the last open one: with 1 to
  // 3 open and a limit above 3, a longer list ends with a locked 4. A locked one at the end beyond
  // the limit is trimmed too.
  int last = LoadoutCount() - 1;
  while (last > 1 && !LoadoutAt(last).open && (last > most || !LoadoutAt(last - 1).open)) --last;
  for (int index = 1; index <= last; ++index) {
    const Saved loadout = LoadoutAt(index);
    names << (loadout.open ? loadout.title : loadout.title + " (" + Text("TranslationOneTime.Locked") + ')');
  }
  return names;
}

bool PetScreen::Unsaved() const {
  return LoadoutID != 0 && Team() != LoadoutAt(LoadoutID).IDs;
}

void PetScreen::SelectLoadout(int index) {
  if (index < 0 || index >= LoadoutCount()) return;
  Unselect();
  const Saved loadout = LoadoutAt(index);
  // A locked loadout is only described: the loadout being edited and its changes stay.
  lockedLoadout = !loadout.open;
  if (lockedLoadout) return;
  // Choosing the current loadout again keeps its unsaved changes instead of loading it afresh.
  if (index == LoadoutID && Unsaved()) return;
  LeaveLoadout();
  // Team() follows LoadoutID, so this has to be set before the copy below; with 0 on the farmer's
  // side, the copy would overwrite the worn team.
  LoadoutID = index;
  if (index == 0) {
    if (expeditionSide) std::ranges::fill(Team(), 0);
    return;
  }
  Team() = loadout.IDs;
  JudgeLoadout();
  GM.NTM->SaveEquipPetLoadout(NotificationManager::Selected, loadout.title);
  if (expeditionSide && PD.FirstTimeExpeCreateTeamArrow >= 1) PD.FirstTimeExpePetClickLoadoutArrow = 1;
}

void PetScreen::SaveLoadout() {
  if (LoadoutID != 0) Save(LoadoutID, expeditionSide, Team());
}

void PetScreen::Save(int index, bool forExpeditions, const std::vector<int32_t>& pets) {
  const Saved loadout = LoadoutAt(index, forExpeditions);
  loadout.IDs = pets;
  GM.NTM->SaveEquipPetLoadout(NotificationManager::NewSetup, loadout.title);
  if (forExpeditions && GM.EXPM->TeamOut(index))
    GM.NTM->ShowNotice(GM.NTM->Notice() + '\n' + Text("NotificationManager.TeamKeepsPets"));
}

void PetScreen::LeaveLoadout(bool toWear) {
  // Unsaved() is false once LoadoutID is 0, so the order matters. The draft holds its own copy of
  // the pets, as the working copy can be reused before the player answers.
  if (Unsaved()) left = Draft{LoadoutID, expeditionSide, Team(), toWear};
  LoadoutID = 0;
}

QString PetScreen::SaveQuestion() const {
  if (!left) return {};
  return Text("PetMain.SaveChanges", Literal(LoadoutAt(left->loadout, left->forExpeditions).title));
}

void PetScreen::AnswerSaveQuestion(bool save) {
  if (!left) return;
  if (save) Save(left->loadout, left->forExpeditions, left->pets);
  // This comes after any saving, so that a yes equips the changed pets and a no the loadout as it
  // was.
  if (left->toWear) PETM.EquipLoadout(left->loadout);
  left.reset();
}

QString PetScreen::EquipRefusal() const {
  if (std::ranges::max(Pet::Present(PD, Team())) > 0) return {};
  return Text(std::ranges::max(Team()) > 0 ? "PetMain.NoPetString" : "ExpeditionMain.EmptyLoadout");
}

// What is worn of a changed loadout, the player's answer decides.
void PetScreen::EquipLoadout() {
  if (expeditionSide || LoadoutID == 0 || !EquipRefusal().isEmpty()) return;
  if (!Unsaved()) PETM.EquipLoadout(LoadoutID);
  LeaveLoadout(true);
  Unselect();
}

void PetScreen::ChangeLoadoutName(const QString& name) {
  if (LoadoutID != 0) NameLoadout(LoadoutAt(LoadoutID).Name, name, LoadoutID);
}

// The description

int PetScreen::Described() const {
  // A selected slot comes before a selected pet; if the slot is empty, the 0 leads the callers on
  // to their other cases.
  return SlotID != noSlot ? Team()[SlotID] : PetID;
}

QString PetScreen::Title() const {
  if (const int ID = Described())
    return Pet::Owned(PD.PetsCollection[ID]) ? PETM.Name(ID) : Text("TranslationOneTime.Locked");
  if (SlotID != noSlot) return Text("PetMain.Empty");
  if (lockedLoadout) return Text("TranslationOneTime.Locked");
  if (LoadoutID != 0) return LoadoutAt(LoadoutID).title;
  return std::ranges::max(Team()) > 0 ? Text("PetMain.Team") : Text("PetMain.PetInfo");
}

bool PetScreen::CanRename() const {
  return LoadoutID != 0 && PetID == 0 && SlotID == noSlot && !lockedLoadout;
}

QList<FactRow> PetScreen::Lines() const {
  const PetDescriptions tell(GM);
  if (const int ID = Described()) {
    const PetData& pet = PD.PetsCollection[ID];
    if (!Pet::Available(pet)) return {};
    return expeditionSide ? tell.GetPetDungeonBonus(pet) : tell.GetPetEquippedBonus(pet);
  }
  if (SlotID != noSlot || lockedLoadout) return {};
  if (expeditionSide) return tell.GetExpeditionLoadoutBonus(0);
  // The worn team and the edited loadout keep separate combo flags, so the flag has to match the
  // team that is shown.
  return tell.GetTeamBonus(Pet::Present(PD, Team()),
                           LoadoutID != 0 ? &PetSpecialBonus::LoadoutActive : &PetSpecialBonus::Active);
}

QString PetScreen::Notes() const {
  if (const int ID = Described()) {
    const PetDescriptions tell(GM);
    const PetData& pet = PD.PetsCollection[ID];
    // Lines is empty for such a pet, which leaves this text to explain it.
    if (!Pet::Available(pet)) return tell.LockInfo(pet);
    return expeditionSide ? QString() : tell.GetPrestigeString(pet) + "\n\n" + tell.CaptureLine(pet);
  }
  if (SlotID != noSlot)
    return Editable() ? Text("PetMain.NoPetInSlot") : Text("PetMain.NoPetInSlotExpedition");
  if (lockedLoadout) return Text(expeditionSide ? "ExpeditionMain.LockedLoadout" : "PetMain.LoadoutLocked");
  if (!Editable()) return Text("PetMain.ExpeditionDesc");
  if (std::ranges::max(Team()) > 0) return {};
  return Text(expeditionSide ? "PetMain.HowToSend" : "PetMain.HowToEquip");
}
