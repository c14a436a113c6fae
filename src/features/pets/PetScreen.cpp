#include "PetScreen.h"

#include "AudioManager.h"
#include "Form.h"
#include "IsOpen.h"
#include "League.h"
#include "NotificationManager.h"
#include "PetDescriptions.h"
#include "PetMain.h"
#include "SecretsMain.h"
#include "Share.h"
#include "ShowUnlock.h"
#include "Text.h"

namespace {

// As the player comes to them.
constexpr int expOrder[] = {1,  2,  3,  4,  16, 5,  6,  7,  8,  9,  17, 10, 11, 12, 13,
                            14, 18, 15, 19, 20, 21, 22, 23, 24, 25, 26, 27, 28, 29, 30};

// Greater keys come first.
struct SortRow {
  const char* text;
  double (*key)(const PetData&) = nullptr;
};
constexpr int byName = 1;
const SortRow sorts[] = {
    {"PetMain.DefaultReset"},
    {"PetMain.Name"},
    {"TranslationOneTime.promotion", [](auto& pet) -> double { return pet.promotion; }},
    {"TranslationOneTime.Level", [](auto& pet) -> double { return pet.Level; }},
    {"TranslationOneTime.Rank", [](auto& pet) -> double { return pet.Rank; }},
    {"PetMain.Type", [](auto& pet) -> double { return -pet.Type; }},
    {"PetMain.Rarity", [](auto& pet) -> double { return pet.Rarity; }},
    {"PetMain.Damage", [](auto& pet) { return pet.BaseDungeonDamage; }},
};

// The bonuses to look for. Saves hold places in these lists.
std::span<const int> FilterBonuses(bool forExpeditions) {
  static constexpr int farmer[] = {0,  1,  2,  3,  4,  5,  6,  7,  8,  9,  10, 11, 12, 13,
                                   14, 15, 16, 22, 21, 23, 29, 28, 34, 35, 40, 41, 37};
  static constexpr int expedition[] = {0,    1001, 1002, 1003, 1004, 1005, 1006, 1007, 1008,
                                       1009, 1010, 1011, 1012, 1013, 1014, 1015, 1016};
  return forExpeditions ? std::span<const int>(expedition) : farmer;
}

bool Within(int index, const auto& list) {
  return index >= 0 && index < std::ssize(list);
}

QString Progress(LargeNumber exp, LargeNumber required) {
  if (exp > 1e10 || required > 1e10) return Form::Percent(exp / required * 100, Form::fine);
  return Form::Numb(exp, {.limit = 4, .dec = 1}) + '/' + Form::Numb(required, {.limit = 4, .dec = 1});
}
QString ProgressLine(const char* what, int level, LargeNumber exp, LargeNumber required) {
  return Text(what, Form::Numb(level, {.limit = 9})) + " (" +
         Form::Percent(exp / required * 100, Form::fine) + ')';
}

QString StockOf(const PlayerData& PD, bool candy) {
  return candy ? Form::Numb(PD.SpaceCandy, Form::precise) + '/' + Form::Numb(PD.SpaceCandyCap, Form::precise)
               : Form::Numb(PD.PotatoSkin, Form::precise) + '/' + Form::Numb(PD.PotatoSkinCap, Form::precise);
}

}  // namespace

// A tile

const PetData& PetEntry::Data() const {
  return GM.PD.PetsCollection[ID];
}
QString PetEntry::Name() const {
  return GM.PETM->Name(ID);
}
QString PetEntry::Picture() const {
  return GM.PETM->Picture(ID);
}
int PetEntry::Rarity() const {
  return std::clamp(Data().Rarity, 0, 4);
}
bool PetEntry::Flies() const {
  return Data().Type == Pet::Air;
}
bool PetEntry::Owned() const {
  return Pet::Owned(Data());
}
bool PetEntry::Available() const {
  return Pet::Available(Data());
}
QString PetEntry::Whereabouts() const {
  return PetDescriptions(GM).PetUnlock(Data());
}
bool PetEntry::Equipped() const {
  return ID != 0 && std::ranges::count(GM.PETM->Screen->Team(), ID) > 0;
}
bool PetEntry::InExpedition() const {
  return ID != 0 && std::ranges::any_of(GM.PD.ExpeditionTeam, [this](const ExpeditionTeamData& team) {
           return std::ranges::count(team.ExpeditionTeamID, ID) > 0;
         });
}
bool PetEntry::PromotionMax() const {
  return GM.PETM->AtMaximum(Data());
}
QString PetEntry::Level() const {
  return Form::Numb(Data().Level, Form::narrow);
}
double PetEntry::LevelShare() const {
  return Share(Data().LevelExpBD, Data().LevelExpRequiredBD);
}
QString PetEntry::LevelExp() const {
  return Progress(Data().LevelExpBD, Data().LevelExpRequiredBD);
}
QString PetEntry::LevelLine() const {
  return ProgressLine("TranslationOneTime.LevelNumber", Data().Level, Data().LevelExpBD,
                      Data().LevelExpRequiredBD);
}
QString PetEntry::Rank() const {
  return Form::Numb(Data().Rank, Form::narrow);
}
double PetEntry::RankShare() const {
  return Share(Data().RankExpBD, Data().RankExpRequiredBD);
}
QString PetEntry::RankExp() const {
  return Progress(Data().RankExpBD, Data().RankExpRequiredBD);
}
QString PetEntry::RankLine() const {
  return ProgressLine("TranslationOneTime.RankNumber", Data().Rank, Data().RankExpBD,
                      Data().RankExpRequiredBD);
}

// The two sides

PetScreen::PetScreen(PetMain& pets, GameManager& gm) : Shown(&pets), PETM(pets), GM(gm), PD(gm.PD) {
  for (int ID = 0; ID < Pet::count; ++ID) Pets << new PetEntry(ID, *this, gm);
}

void PetScreen::Forget() {
  expeditionSide = combosOpen = false;
  comboKind = LoadoutID = 0;
  left.reset();
  Deselect();
  Reorder();
}

void PetScreen::Opened() {
  PETM.CreateLoadoutList();
  GM.SEC->CaptureOwedPets();
  expeditionSide &= SidesOffered();
  combosOpen = false;
  LoadoutID = 0;
  if (expeditionSide) std::ranges::fill(Team(), 0);
  Deselect();
  Reorder();
}

void PetScreen::Deselect() {
  PetID = 0;
  SlotID = noSlot;
  lockedLoadout = false;
}

bool PetScreen::ExpeditionSide() const {
  return expeditionSide;
}
bool PetScreen::SidesOffered() const {
  return GM.SHU->Unlocked(ShowUnlock::Expeditions);
}

void PetScreen::ClickSwitchRuzoza() {
  LeaveLoadout();
  expeditionSide = false;
  Opened();
}

void PetScreen::ClickSwitchDungeon() {
  LeaveLoadout();
  expeditionSide = true;
  Opened();
}

bool PetScreen::Animated() const {
  return PD.PetAnimationSetting;
}
QString PetScreen::Tokens() const {
  return Form::Full(PD.PetTokenCurrent);
}
QString PetScreen::Stock() const {
  return StockOf(PD, expeditionSide);
}

// The collection

void PetScreen::Reorder() {
  order = {Pet::firstAnniversary, Pet::secondAnniversary, Pet::league};
  const auto add = [this](const std::vector<int32_t>& pets) {
    std::ranges::remove_copy_if(pets, std::back_inserter(order), Pet::IsSpecial);
  };
  for (const auto& [area, pets] : PETM.worldPetCaptureDictionary) add(pets);
  for (const int expedition : expOrder) add(PETM.expeditionPetCaptureDictionary[expedition]);

  if (Sort() == byName) std::ranges::stable_sort(order, {}, [this](int32_t ID) { return PETM.Name(ID); });
  if (const auto key = sorts[Sort()].key)
    std::ranges::stable_sort(order, std::greater(), [&](int32_t ID) { return key(PD.PetsCollection[ID]); });
}

QVariantList PetScreen::Order() const {
  const int wanted = FilterBonuses(expeditionSide)[Filter()];
  const auto shown = [&](const PetData& pet) {
    if (wanted != 0)
      return Pet::Available(pet) && std::ranges::count(pet.BonusList, wanted, &PetDataBonus::ID) > 0;
    if (Pet::Owned(pet) || !Pet::IsSpecial(pet.ID)) return true;
    return pet.ID == Pet::secondAnniversary && !InLeague(PD) && GM.isEventActive();
  };
  QVariantList pets;
  for (const int32_t ID : order)
    if (shown(PD.PetsCollection[ID])) pets << ID;
  return pets;
}

QStringList PetScreen::Sorts() const {
  QStringList names;
  for (const SortRow& row : sorts) names << Text(row.text);
  return names;
}

int PetScreen::Sort() const {
  return Within(PD.SearchID, sorts) ? PD.SearchID : 0;
}

QStringList PetScreen::Filters() const {
  QStringList names;
  for (const int bonus : FilterBonuses(expeditionSide))
    names << (bonus == 0 ? Text("PetMain.AnyBonus") : PetDescriptions::BonusName(bonus));
  return names;
}

int PetScreen::Filter() const {
  const int saved = expeditionSide ? PD.dropdownPositions.ExpoSearch : PD.dropdownPositions.AreaSearch;
  return Within(saved, FilterBonuses(expeditionSide)) ? saved : 0;
}

void PetScreen::SetSecondSort(int index) {
  if (!Within(index, sorts)) return;
  PD.SearchID = index;
  SortBy(Filter());
}

void PetScreen::SortBy(int filter) {
  if (!Within(filter, FilterBonuses(expeditionSide))) return;
  PD.dropdownPositions = {.AreaSearch = expeditionSide ? 0 : filter,
                          .ExpoSearch = expeditionSide ? filter : 0};
  Reorder();
}

int PetScreen::Selected() const {
  return PetID;
}
const PetData& PetScreen::SelectedPet() const {
  return PD.PetsCollection[PetID];
}

void PetScreen::SelectPet(int ID) {
  if (!Within(ID, PD.PetsCollection)) return;
  const bool again = ID == PetID;
  Deselect();
  if (!again) PetID = ID;
}

int PetScreen::Hint() const {
  if (PD.FirstTimePetArrow != 0 || expeditionSide) return 0;
  return PetID == Pet::first ? 2 : 1;
}

// Combos

bool PetScreen::CombosOpen() const {
  return combosOpen;
}

void PetScreen::OpenPetComboWindow() {
  const bool wasOpen = combosOpen;
  ClickSwitchRuzoza();
  combosOpen = !wasOpen;
}

QStringList PetScreen::ComboKinds() const {
  QStringList names;
  for (int kind = 0; kind < Pet::comboKinds; ++kind)
    names << PetDescriptions::BonusName(Pet::firstComboKind + kind);
  return names;
}

int PetScreen::ComboKind() const {
  return comboKind;
}

QVariantList PetScreen::Combos() const {
  QVariantList rows;
  for (const PetSpecialBonus& combo : PD.PetsSpecial)
    if (combo.BonusID == Pet::firstComboKind + comboKind)
      rows << QVariantMap{{"pets", QVariantList(combo.PetID.begin(), combo.PetID.end())},
                          {"power", PetDescriptions::ComboPower(combo.BonusPower, combo.Additive)},
                          {"active", (LoadoutID != 0 ? combo.LoadoutActive : combo.Active) > 0}};
  return rows;
}

void PetScreen::ChooseComboKind(int index) {
  if (index < 0 || index >= Pet::comboKinds) return;
  comboKind = index;
  Deselect();
}

// The team

PetScreen::Saved PetScreen::LoadoutAt(int index, bool forExpeditions) const {
  const auto of = [](auto& loadout) { return Saved{loadout.Name, loadout.IDs, IsOpen(loadout)}; };
  return forExpeditions ? of(PD.PetsExpeditionLoadout[index]) : of(PD.PetsLoadout[index]);
}

int PetScreen::LoadoutCount() const {
  return int(expeditionSide ? PD.PetsExpeditionLoadout.size() : PD.PetsLoadout.size());
}

std::vector<int32_t>& PetScreen::Team() const {
  return expeditionSide || LoadoutID != 0 ? LoadoutAt(0).IDs : PD.EquipedPetID;
}

bool PetScreen::SlotShown(int slot) const {
  return expeditionSide ? Within(slot, Team()) : PETM.SlotOpen(slot);
}

QVariantList PetScreen::Slots() const {
  QVariantList shown;
  const Pet::Team team = Team();
  for (int slot = 0; slot < std::ssize(team); ++slot)
    if (SlotShown(slot))
      shown << QVariantMap{{"slot", slot},
                           {"pet", team[slot]},
                           {"air", slot >= Pet::firstAirSlot},
                           {"fits", Editable() && PETM.Fits(PetID, team, slot, expeditionSide)}};
  return shown;
}

int PetScreen::SelectedSlot() const {
  return SlotID;
}

void PetScreen::SelectSlot(int slot) {
  if (!SlotShown(slot)) return;
  const int ID = PetID;
  Deselect();
  SlotID = slot;
  if (!Editable() || !PETM.Fits(ID, Team(), slot, expeditionSide)) return;
  GM.ADM->PlaySound("AudioEffectClickEquip");
  if (LoadoutID != 0) {
    PutIntoLoadout(ID);
  } else {
    PETM.EquipPet(ID, slot);
  }
  Deselect();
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
  Deselect();
}

void PetScreen::PutIntoLoadout(int ID) {
  Team()[SlotID] = ID;
  JudgeLoadout();
}

void PetScreen::JudgeLoadout() {
  if (!expeditionSide) PETM.JudgeCombos(Team(), &PetSpecialBonus::LoadoutActive);
}

QStringList PetScreen::Loadouts() const {
  QStringList names = {expeditionSide ? Text("PetMain.ChooseLoadout") : Text("PetMain.CurrentTeam")};
  int last = LoadoutCount() - 1;
  while (last > 1 && !LoadoutAt(last).open && !LoadoutAt(last - 1).open) --last;
  for (int index = 1; index <= last; ++index) {
    const Saved loadout = LoadoutAt(index);
    names << (loadout.open ? loadout.Name : loadout.Name + " (" + Text("TranslationOneTime.Locked") + ')');
  }
  return names;
}

int PetScreen::Loadout() const {
  return LoadoutID;
}
bool PetScreen::Unsaved() const {
  return LoadoutID != 0 && Team() != LoadoutAt(LoadoutID).IDs;
}

void PetScreen::SelectLoadout(int index) {
  if (index < 0 || index >= LoadoutCount()) return;
  Deselect();
  const Saved loadout = LoadoutAt(index);
  lockedLoadout = !loadout.open;
  if (lockedLoadout) return;
  if (index == LoadoutID && Unsaved()) return;
  LeaveLoadout();
  LoadoutID = index;
  if (index == 0) {
    if (expeditionSide) std::ranges::fill(Team(), 0);
    return;
  }
  Team() = loadout.IDs;
  JudgeLoadout();
  GM.NTM->SaveEquipPetLoadout(NotificationManager::Selected, loadout.Name);
  if (expeditionSide && PD.FirstTimeExpeCreateTeamArrow >= 1) PD.FirstTimeExpePetClickLoadoutArrow = 1;
}

void PetScreen::SaveLoadout() {
  if (LoadoutID != 0) Save(LoadoutAt(LoadoutID), Team());
}

void PetScreen::Save(const Saved& loadout, const std::vector<int32_t>& pets) {
  loadout.IDs = pets;
  GM.NTM->SaveEquipPetLoadout(NotificationManager::NewSetup, loadout.Name);
}

void PetScreen::LeaveLoadout() {
  if (Unsaved()) left = Draft{LoadoutID, expeditionSide, Team()};
  LoadoutID = 0;
}

QString PetScreen::SaveQuestion() const {
  if (!left) return {};
  return Text("PetMain.SaveChanges", Literal(LoadoutAt(left->loadout, left->forExpeditions).Name));
}

void PetScreen::AnswerSaveQuestion(bool save) {
  if (left && save) Save(LoadoutAt(left->loadout, left->forExpeditions), left->pets);
  left.reset();
}

void PetScreen::EquipLoadout() {
  if (expeditionSide || LoadoutID == 0) return;
  PETM.EquipLoadout(LoadoutID);
  LeaveLoadout();
  Deselect();
}

void PetScreen::ChangeLoadoutName(const QString& name) {
  if (LoadoutID != 0) LoadoutAt(LoadoutID).Name = name;
}

// The description

int PetScreen::Described() const {
  return SlotID != noSlot ? Team()[SlotID] : PetID;
}

QString PetScreen::Title() const {
  if (const int ID = Described())
    return Pet::Owned(PD.PetsCollection[ID]) ? PETM.Name(ID) : Text("TranslationOneTime.Locked");
  if (SlotID != noSlot) return Text("PetMain.Empty");
  if (lockedLoadout) return Text("TranslationOneTime.Locked");
  if (LoadoutID != 0) return LoadoutAt(LoadoutID).Name;
  return std::ranges::max(Team()) > 0 ? Text("PetMain.Team") : Text("PetMain.PetInfo");
}

bool PetScreen::CanRename() const {
  return LoadoutID != 0 && PetID == 0 && SlotID == noSlot && !lockedLoadout;
}

QVariantList PetScreen::Lines() const {
  const PetDescriptions tell(GM);
  if (const int ID = Described()) {
    const PetData& pet = PD.PetsCollection[ID];
    if (!Pet::Available(pet)) return {};
    return expeditionSide ? tell.GetPetDungeonBonus(pet) : tell.GetPetEquippedBonus(pet);
  }
  if (SlotID != noSlot || lockedLoadout) return {};
  if (expeditionSide) return tell.GetExpeditionLoadoutBonus(0);
  return tell.GetTeamBonus(Team(),
                           LoadoutID != 0 ? &PetSpecialBonus::LoadoutActive : &PetSpecialBonus::Active);
}

QString PetScreen::Notes() const {
  if (const int ID = Described()) {
    const PetDescriptions tell(GM);
    const PetData& pet = PD.PetsCollection[ID];
    if (!Pet::Available(pet)) return tell.LockInfo(pet);
    return expeditionSide ? QString() : tell.GetPrestigeString(pet) + "\n\n" + tell.CaptureLine(pet);
  }
  if (SlotID != noSlot)
    return Editable() ? Text("PetMain.NoPetInSlot") : Text("PetMain.NoPetInSlotExpedition");
  if (lockedLoadout) return Text("PetMain.LoadoutLocked");
  if (!Editable()) return Text("PetMain.ExpeditionDesc");
  return std::ranges::max(Team()) > 0 ? QString() : Text("PetMain.HowToEquip");
}

// Purchases

bool PetScreen::TokenOffered() const {
  return PETM.TakesToken(SelectedPet()) && !(expeditionSide && Pet::Owned(SelectedPet()));
}

bool PetScreen::TokenAffordable() const {
  return PD.PetTokenCurrent >= 1;
}

QString PetScreen::TokenQuestion() const {
  const QString question = !TokenAffordable() ? Text("PetMain.NoTokenToBuyPet")
                           : Pet::Owned(SelectedPet())
                               ? Text("PetMain.buyPromotionText", 1, Text("PetMain.PetToken"))
                               : Text("PetMain.SpendTokenBuyPet");
  return question + "\n\n" + Text("PetMain.PetTokenHowToObtain");
}

void PetScreen::ClickPetTokenBuyYes() {
  if (PETM.BuyWithToken(PetID)) GM.ADM->PlaySound("AudioEffectClickBuy1");
}

bool PetScreen::PaysCandy() const {
  return SelectedPet().CaptureDungeon >= 1;
}
bool PetScreen::PromotionOffered() const {
  return !expeditionSide && PETM.TakesPromotion(SelectedPet());
}

bool PetScreen::PromotionAffordable() const {
  return (PaysCandy() ? PD.SpaceCandy : PD.PotatoSkin) >= PETM.PromotionPrice(SelectedPet());
}

QString PetScreen::PromotionPrice() const {
  return Form::Numb(PETM.PromotionPrice(SelectedPet()), Form::precise);
}
QString PetScreen::PromotionCurrency() const {
  return PaysCandy() ? "icon/space-candy" : "icon/potato-skin";
}

QString PetScreen::PromotionQuestion() const {
  const QString currency = PaysCandy() ? Text("PetMain.SpaceCandy") : Text("PetMain.PotatoSkin");
  return Text("PetMain.buyPromotionText", PromotionPrice(), currency) + "\n\n" + currency + ": " +
         StockOf(PD, PaysCandy());
}

void PetScreen::ConfirmPromotionBuy() {
  if (PETM.BuyPromotion(PetID)) GM.ADM->PlaySound("AudioEffectClickBuy1");
}
