/*
 * Holds the choices made in the expedition window and turns clicks into calls on ExpeditionMain.
 * Its rows for places and runs are built once and read the player record whenever they are asked.
 * A place is chosen first, then a loadout and the hours, and ClickSendTeam sends them off; a run's
 * click later stores a report, from which the reward box reads until it is closed. Flags in the
 * player record lead a newcomer through these steps in a fixed order, and later steps stay shut
 * until the earlier ones are done.
 */
#include "ExpeditionScreen.h"

#include "BonusID.h"
#include "BonusIcon.h"
#include "CardMain.h"
#include "Durations.h"
#include "ExpeditionMain.h"
#include "Form.h"
#include "LoadoutName.h"
#include "MinerMain.h"
#include "OpenCloseFeature.h"
#include "OutpostMain.h"
#include "PetDescriptions.h"
#include "PetExpedition.h"
#include "PetMain.h"
#include "PetScreen.h"
#include "ShowUnlock.h"
#include "Text.h"
#include "TownMain.h"

namespace {

QString NameOf(int expedition) {
  return Text(Indexed("ExpeditionMain.ExpeditionName", expedition));
}

QString RoomsText(int from, int to) {
  return Text("ExpeditionMain.Room", QString("%1 -> %2 (+%3)")
                                         .arg(Form::Numb(from, Form::wide), Form::Numb(to, Form::wide),
                                              Form::Numb(to - from, Form::wide)));
}

// The share from 0 to 1: 25 of 100 health gives 0.25. A room without health gives 0 instead of a
// division by zero.
double HealthLeft(const ExpeditionMain& EXPM, const ExpeditionData& expedition) {
  const LargeNumber full = EXPM.GetBaseHP(expedition);
  return full > 0 ? ToDouble(expedition.CurrentHPBD / full) : 0;
}

FactRow Gift(const QString& art, LargeNumber amount) {
  return {.icon = art, .value = Form::Numb(amount, Form::tight)};
}

}  // namespace

// The loop over the chain must bind by reference, since a row keeps that reference and steps back
// from it to find the place before. Slots count from 0, as in `ExpeditionTeam`.
ExpeditionScreen::ExpeditionScreen(ExpeditionMain& expeditions, GameManager& gm)
    : Shown(&expeditions), EXPM(expeditions), GM(gm), PD(gm.PD) {
  for (const Expedition::Place& place : Expedition::Chain()) Places << new ExpeditionPlace(place, *this, gm);
  for (int slot = 0; slot < Expedition::teams; ++slot) Runs << new ExpeditionRun(slot, *this, gm);
}

// Gives null for an ID that no row has; the callers use this for "nothing chosen" and for a team
// at home.
ExpeditionPlace* ExpeditionScreen::PlaceOf(int expedition) const {
  for (ExpeditionPlace* row : Places)
    if (row->place.ID == expedition) return row;
  return nullptr;
}

// Pages

void ExpeditionScreen::Opened() {
  // Unlocks come first, so that the page opens with the places that have become available since.
  EXPM.ExpeditionToUnlock();
  OpenPage(TeamsWaiting() > 0 ? Overview : Collection);
}

// Also called on each change of page. The loadout and the hours stay as they are, because
// OpenPetSelection sets them anew for the next place.
void ExpeditionScreen::Closed() {
  page = Collection;
  Unselect();
  CloseRewardBox();
  CloseRefusal();
}

void ExpeditionScreen::OpenPage(int wanted) {
  // While the outposts are locked, the request goes to CheckUnlock and the present page stays.
  if (wanted >= Outposts && !GM.SHU->Unlocked(ShowUnlock::Outposts))
    return GM.SHU->CheckUnlock(ShowUnlock::Outposts);
  // Checked before the tour's steps are touched, so a refused page leaves them as they were.
  if (wanted < Collection || wanted >= OpenPages()) return;

  // The tour of the outposts leads to the miners and then to the town; who turns back takes those steps
  // again.
  auto& tour = PD.FirstTimeOutpost;
  if (wanted <= Outposts) GM.OTPM->RebootOutpostTuto();
  if (wanted == Miners) {
    // Coming back to the miners in an unfinished tour clears ShowMiner, and with it OpenPages
    // closes the town until that step is done again.
    if (tour[OutpostMain::OpenMiners] && !tour[OutpostMain::Finish])
      tour[OutpostMain::ShowMiner] = tour[OutpostMain::OpenTown] = 0;
    tour[OutpostMain::OpenMiners] = 1;
  }
  if (wanted == Town) tour[OutpostMain::OpenTown] = 1;

  // Closed puts the page back to Collection, so the new page must be set after it. The page's own
  // feature is told last.
  Closed();
  page = Pages(wanted);
  if (page == Outposts) GM.OTPM->Opened();
  if (page == Miners) GM.MIMA->Opened();
  if (page == Town) GM.TOMA->Opened();
}

// A count that serves as the first locked page, as pages are numbered from 0: returning Outposts,
// which is 3, leaves 0 to 2 open, and Town + 1 leaves none locked.
int ExpeditionScreen::OpenPages() const {
  if (!GM.SHU->Unlocked(ShowUnlock::Outposts)) return Outposts;
  if (!PD.FirstTimeOutpost[OutpostMain::AssignMiner]) return Miners;
  return PD.FirstTimeOutpost[OutpostMain::ShowMiner] ? Town + 1 : Town;
}
QString ExpeditionScreen::TeamsOut() const {
  return QString("%1/%2").arg(PD.ExpeditionCurrent).arg(PD.ExpeditionLimit);
}
int ExpeditionScreen::TeamsWaiting() const {
  return EXPM.TeamsWaiting();
}
bool ExpeditionScreen::AtLimit() const {
  return EXPM.AtLimit();
}
// Needs a team to spare and an open place where nobody is at the moment.
bool ExpeditionScreen::AnotherOffered() const {
  return !AtLimit() && std::ranges::any_of(Places, [this](const ExpeditionPlace* row) {
    return IsOpen(PD.ExpeditionsCollection[row->place.ID]) && !row->Visited();
  });
}
bool ExpeditionScreen::AutoRestartOffered() const {
  return PD.ExpeShopAutoRestartLevel >= 1;
}

// Names the first step that isn't done. The flags are set by OpenPetSelection,
// ClickCreateOrModifyTeam, SelectLoadout, RefreshSliderValue and ClickSendTeam, in this order.
QString ExpeditionScreen::Guide() const {
  if (!PD.FirstTimeExpeArrow) return "place";
  if (!PD.FirstTimeExpeCreateTeamArrow) return "team";
  if (!PD.FirstTimeExpeClickLoadoutArrow) return "loadout";
  if (!PD.FirstTimeExpeSelectDurationArrow) return "duration";
  return PD.FirstTimeExpeClickSendArrow ? "" : "send";
}
bool ExpeditionScreen::GuideAmongPets() const {
  return PD.FirstTimeExpeCreateTeamArrow && !PD.FirstTimeExpePetClickLoadoutArrow;
}

// Preparing a team

void ExpeditionScreen::OpenPetSelection(int expedition) {
  PD.FirstTimeExpeArrow = 1;
  if (!IsOpen(PD.ExpeditionsCollection[expedition])) return;
  // The list of loadouts is made before one can be picked, and the preparation starts afresh with
  // none chosen and one hour.
  GM.PETM->CreateLoadoutList();
  CurrentExpe = expedition;
  LoadoutID = 0;
  hours = 1;
}

// Leads to the pet window. The guide's second step counts just when its first is done.
void ExpeditionScreen::ClickCreateOrModifyTeam() {
  if (PD.FirstTimeExpeArrow) PD.FirstTimeExpeCreateTeamArrow = 1;
  // OpenPage drops the chosen place on the way, so from these later pages no loadout is handed
  // over below.
  if (page > Overview) OpenPage(Collection);
  GM.PETM->Screen->ClickSwitchDungeon();
  GM.OCF->Visit("Pet");
  // The pet window may not have opened, so this is asked before the loadout is selected there.
  if (Chosen() && GM.OCF->IsOpen("Pet")) GM.PETM->Screen->SelectLoadout(LoadoutID);
}

ExpeditionPlace* ExpeditionScreen::Chosen() const {
  return PlaceOf(CurrentExpe);
}

// Entry 0 is not a loadout of the player's, so the list begins at 1 and loadout n stands at index
// n - 1. It ends at the first locked one, which means that loadouts have to be opened in order.
QStringList ExpeditionScreen::Loadouts() const {
  QStringList names;
  for (const PetExpeditionLoadout& loadout : std::span(PD.PetsExpeditionLoadout).subspan(1)) {
    if (!IsOpen(loadout)) break;
    names << LoadoutName(loadout.Name, names.size() + 1);
  }
  return names;
}

bool ExpeditionScreen::LoadoutForSale() const {
  return Loadouts().size() < Pet::mostExpeditionLoadouts;
}

bool ExpeditionScreen::AnyAway(int loadout) const {
  return std::ranges::any_of(Pet::ExpeditionLoadout(PD, loadout),
                             [this](int32_t pet) { return EXPM.Away(pet); });
}

QVariantList ExpeditionScreen::Busy() const {
  QVariantList busy(Loadouts().size());
  // The index is moved by one to get the loadout's number: `busy[0]` tells about loadout 1.
  for (int index = 0; index < busy.size(); ++index) busy[index] = AnyAway(index + 1);
  return busy;
}

void ExpeditionScreen::SelectLoadout(int loadout) {
  // Rejects numbers outside the open loadouts, and a choice made before the guide has reached this
  // step.
  if (loadout < 1 || loadout > Loadouts().size() || !PD.FirstTimeExpeCreateTeamArrow) return;
  // The guide points at the first loadout, so until one has been picked no other is accepted.
  if (!PD.FirstTimeExpeClickLoadoutArrow && loadout != 1) return;
  PD.FirstTimeExpeClickLoadoutArrow = 1;
  LoadoutID = loadout;
}

void ExpeditionScreen::ChangeLoadoutName(const QString& name) {
  // Entry 0 stands for "none chosen" and must keep its name.
  if (LoadoutID > 0) NameLoadout(PD.PetsExpeditionLoadout[LoadoutID].Name, name, LoadoutID);
}

// With no loadout chosen, entry 0 lends its number of places and they are shown empty, so the row
// of pets keeps its length.
QList<TeamMember> ExpeditionScreen::Members() const {
  QList<TeamMember> members;
  for (const int32_t listed : PD.PetsExpeditionLoadout[LoadoutID].IDs) {
    const int32_t pet = LoadoutID > 0 ? listed : 0;
    members << TeamMember{.pet = pet, .away = EXPM.Away(pet)};
  }
  return members;
}

// A pet of 0 means an empty place, so a highest ID of 0 means that nobody would go.
bool ExpeditionScreen::NobodyThere() const {
  return std::ranges::max(Pet::ExpeditionLoadout(PD, LoadoutID)) == 0;
}

QList<FactRow> ExpeditionScreen::Lines() const {
  if (LoadoutID == 0 || NobodyThere()) return {};
  return PetDescriptions(GM).GetExpeditionLoadoutBonus(LoadoutID);
}

// The text that tells why the chosen team can't go there.
const char* ExpeditionScreen::Obstacle() const {
  // A place that is taken is told first, even before a team is chosen. With no loadout the answer
  // is null, which doesn't mean ready to go: CanSend asks for the loadout itself.
  if (CurrentExpe > 0 && EXPM.Visited(CurrentExpe)) return "ExpeditionMain.ExpeAlreadyGoing";
  if (LoadoutID == 0) return nullptr;
  if (AnyAway(LoadoutID)) return "ExpeditionMain.PetAlreadyEquipped";
  if (!NobodyThere()) return nullptr;
  // Nobody may be there for two reasons: the loadout lists no pets, or it lists some but
  // Pet::ExpeditionLoadout yields none of them.
  const bool empty = std::ranges::max(PD.PetsExpeditionLoadout[LoadoutID].IDs) == 0;
  return empty ? "ExpeditionMain.EmptyLoadout" : "PetMain.NoPetString";
}

// An obstacle outranks the hints, which then follow the guide: make a team, choose it, set the
// duration.
QString ExpeditionScreen::Notes() const {
  if (Obstacle()) return "<color=red>" + Text(Obstacle()) + "</color>";
  if (!PD.FirstTimeExpeCreateTeamArrow) return Text("ExpeditionMain.FirstTeam");
  if (LoadoutID == 0) return Text("ExpeditionMain.DescriptionSelect");
  return PD.FirstTimeExpeSelectDurationArrow ? QString() : Text("ExpeditionMain.FirstDuration");
}

QString ExpeditionScreen::Duration() const {
  return Text(hours > 1 ? "TranslationOneTime.hours" : "TranslationOneTime.hour", hours);
}
// The inverse of RefreshSliderValue: one hour is 0 and the longest run is 1.
double ExpeditionScreen::DurationShare() const {
  return (hours - 1.0) / (Expedition::longestHours - 1);
}

void ExpeditionScreen::RefreshSliderValue(double share) {
  if (PD.FirstTimeExpeClickLoadoutArrow) PD.FirstTimeExpeSelectDurationArrow = 1;
  constexpr int steps = Expedition::longestHours - 1;
  // Rounds to the nearest whole hour and keeps it from 1 to the longest, even for a share outside
  // 0 to 1. If the longest were 13 hours, a share of 0.5 would give 6 steps and thus 7 hours.
  hours = 1 + std::clamp(ToInt(Round(share * steps)), 0, steps);
}

// Leaves out the limit on teams, so that the button still works then and ClickSendTeam can tell
// the reason.
bool ExpeditionScreen::CanSend() const {
  return CurrentExpe > 0 && LoadoutID > 0 && !Obstacle() && PD.FirstTimeExpeSelectDurationArrow;
}

void ExpeditionScreen::ClickSendTeam() {
  if (!CanSend()) return;
  PD.FirstTimeExpeClickSendArrow = 1;
  // The choice is cleared after a successful departure; at the limit, or if SendTeam declines, it
  // stays for another try.
  if (AtLimit())
    refusal = Text("ExpeditionMain.MaxExpeReach");
  else if (EXPM.SendTeam(CurrentExpe, LoadoutID, hours))
    Unselect();
}

// Coming home

bool ExpeditionScreen::RefusesYoungLife() {
  // Sets the text and answers in one go, so a caller has just to stop when this is true.
  if (EXPM.LifeTooYoung()) refusal = Text("ExpeditionMain.SpendMoreTimeInReinc");
  return EXPM.LifeTooYoung();
}

ExpeditionPlace* ExpeditionScreen::RewardPlace() const {
  return report ? PlaceOf(report->expedition) : nullptr;
}
QString ExpeditionScreen::RewardRooms() const {
  return report ? RoomsText(report->firstRoom, report->lastRoom) : QString();
}

QList<FactRow> ExpeditionScreen::RewardResources() const {
  if (!report) return {};
  QList<FactRow> gifts;
  // The found resources come first and the points and tokens, which a run brings anyway, close the
  // list. Tokens are floored for show, as the report keeps their fraction.
  for (const auto& [ID, amount] : report->resources) gifts << Gift(GainIcon(ID), amount);
  return gifts << Gift(GainIcon(BonusID::REINCPTSGAIN), report->reincarnationPoints)
               << Gift(GainIcon(BonusID::EXPETOKENGAIN), Floor(report->tokens));
}

QList<FactRow> ExpeditionScreen::RewardCards() const {
  if (!report) return {};
  QList<FactRow> gifts;
  for (const auto& [ID, power] : report->cards) gifts << Gift(CardMain::Picture(ID), power);
  return gifts;
}

// A place

ExpeditionPlace::ExpeditionPlace(const Expedition::Place& place, ExpeditionScreen& screen, GameManager& gm)
    : Shown(&screen), place(place), screen(screen), GM(gm) {}

const ExpeditionData& ExpeditionPlace::Data() const {
  return GM.PD.ExpeditionsCollection[place.ID];
}

void ExpeditionPlace::OpenPetSelection() {
  screen.OpenPetSelection(place.ID);
}

QString ExpeditionPlace::Name() const {
  return NameOf(place.ID);
}
QString ExpeditionPlace::Picture() const {
  return "place/" + QString::number(place.ID);
}

// A place without a room opens by ascensions; the others need a room beaten in the place before.
// That one is found by stepping back in the chain, so the chain must lie in one array and its
// first place must not ask for a room.
QString ExpeditionPlace::Requirement() const {
  if (IsOpen(Data())) return {};
  if (place.room == 0) return Text("TranslationOneTime.AscensionUnlock", place.ascensions);
  const Expedition::Place& before = *std::prev(&place);
  return Text("ExpeditionMain.BeatWaveIn", place.room, NameOf(before.ID));
}

bool ExpeditionPlace::Visited() const {
  return GM.EXPM->Visited(place.ID);
}
QString ExpeditionPlace::Room() const {
  return Text("ExpeditionMain.Room", Data().Room);
}
QString ExpeditionPlace::Health() const {
  return Form::Numb(Data().CurrentHPBD, Form::precise) + '/' +
         Form::Numb(GM.EXPM->GetBaseHP(Data()), Form::precise) + ' ' + Text("BattleMap.HP");
}
double ExpeditionPlace::HealthShare() const {
  return HealthLeft(*GM.EXPM, Data());
}
QString ExpeditionPlace::BonusName() const {
  return Text(Indexed("ExpeditionMain.ExpeditionBonus", place.ID));
}

// A bonus is a factor, so 1.25 reads as 25%. Outpost levels are a plain number and are shown as
// such, and the skull bonus counts for nothing once skull powder has replaced skulls.
QString ExpeditionPlace::Bonus() const {
  if (place.ID == Expedition::Skulls && Evolution::SkullPowder(GM.PD))
    return "0% (" + Text("TranslationOneTime.Expired") + ')';
  const LargeNumber bonus = GM.EXPM->GetExpeditionBonus(place.ID);
  if (place.ID == Expedition::OutpostLevels) return Form::Numb(bonus, Form::fine);
  return Form::Percent((bonus - 1) * 100, Form::fine);
}

QStringList ExpeditionPlace::Resources() const {
  QStringList icons;
  // The record keeps the original IDs; they are translated for the present ascension when shown,
  // and so are the cards.
  for (const int32_t resource : Data().ResourceFound)
    icons << GainIcon(Expedition::EvolvedResource(resource, GM.PD.AscensionCount));
  return icons;
}

QStringList ExpeditionPlace::Cards() const {
  if (!GM.SHU->Unlocked(ShowUnlock::Cards)) return {};
  QStringList pictures;
  for (const int32_t card : Data().CardFound)
    pictures << CardMain::Picture(Expedition::EvolvedCard(card, GM.PD.AscensionCount));
  return pictures;
}

QVariantList ExpeditionPlace::Pets() const {
  const std::vector<int32_t>& pets = GM.PETM->expeditionPetCaptureDictionary[place.ID];
  return {pets.begin(), pets.end()};
}

// A run

ExpeditionRun::ExpeditionRun(int slot, ExpeditionScreen& screen, GameManager& gm)
    : Shown(&screen), slot(slot), screen(screen), GM(gm) {}

const ExpeditionTeamData& ExpeditionRun::Team() const {
  return GM.PD.ExpeditionTeam[slot];
}

const ExpeditionData& ExpeditionRun::Preview() const {
  const ExpeditionTeamData& team = Team();
  // What the forecast hangs on: the team's damage time, the damage gathered and the health left in
  // the room. Another input that should renew it has to join this tuple.
  const std::tuple start{team.DamageTime, team.DamageDoneBD,
                         GM.PD.ExpeditionsCollection[team.WhichExpedition].CurrentHPBD};
  // The exchange stores the new start and returns the old one, so one line both compares and
  // remembers. The caller gets a reference, whose content changes with the next renewal.
  if (std::exchange(previewed, start) != start) preview = GM.EXPM->Preview(team);
  return preview;
}

// The refusal for a young life is asked before the run is touched. If ExpeditionMain refuses, the
// empty result clears the report and no reward box appears.
void ExpeditionRun::ClickFinishExpedition() {
  if (!screen.RefusesYoungLife()) screen.Show(GM.EXPM->FinishExpedition(slot));
}
void ExpeditionRun::ClickRestartExpedition() {
  if (!screen.RefusesYoungLife()) screen.Show(GM.EXPM->RestartExpedition(slot));
}
// A run that came to its end behind the question keeps its whole reward.
void ExpeditionRun::ClickCancelExpedition() {
  // Whether it has finished is asked at the click, not when the question was opened.
  if (!screen.RefusesYoungLife())
    screen.Show(Finished() ? GM.EXPM->FinishExpedition(slot) : GM.EXPM->CancelExpedition(slot));
}
void ExpeditionRun::AutoRestartOnOff() {
  GM.EXPM->AutoRestartOnOff(slot);
}

ExpeditionPlace* ExpeditionRun::Place() const {
  return screen.PlaceOf(Team().WhichExpedition);
}
QString ExpeditionRun::TeamName() const {
  return LoadoutName(Team().TeamName, Team().Loadout);
}
QVariantList ExpeditionRun::Pets() const {
  QVariantList pets(Team().ExpeditionTeamID.begin(), Team().ExpeditionTeamID.end());
  // Empty places are stored as 0 and left out, so the list may be shorter than the team.
  pets.removeAll(0);
  return pets;
}
QString ExpeditionRun::TimeLeft() const {
  return Form::Clock(Expedition::TimeRemaining(Team()));
}
double ExpeditionRun::TimeShare() const {
  // With a quarter of the time left this is 0.75. A team without a length gives 0 instead of
  // dividing by it.
  return Team().ExpeditionLenght > 0 ? 1 - Expedition::TimeRemaining(Team()) / Team().ExpeditionLenght : 0;
}
// From the room that the record holds to the one the forecast reaches; the record itself changes
// when the run is collected.
QString ExpeditionRun::Rooms() const {
  return RoomsText(GM.PD.ExpeditionsCollection[Team().WhichExpedition].Room, Preview().Room);
}
double ExpeditionRun::HealthShare() const {
  return HealthLeft(*GM.EXPM, Preview());
}
bool ExpeditionRun::Finished() const {
  return Expedition::Finished(Team());
}
bool ExpeditionRun::AutoRestart() const {
  return Team().AutoRestart;
}
