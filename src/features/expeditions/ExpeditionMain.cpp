/*
 * Runs expeditions from sending a team out to paying it on return. While time passes, damage and
 * card gains build up in the team's own record; the damage reaches the place only when the run is
 * collected, so Preview has to work on a copy. A sample of the income moves a finished run from
 * Running to Waiting, and ExpeditionResult then pays it and either sends the team home or starts
 * it again. CreateDungeon has to come first, since the other methods index the collections by
 * place ID and team slot.
 */
#include "ExpeditionMain.h"

#include "Achievements.h"
#include "Algorithm.h"
#include "BonusID.h"
#include "Durations.h"
#include "ExpeditionRewards.h"
#include "ExpeditionScreen.h"
#include "LoadoutName.h"
#include "OpenCloseFeature.h"
#include "PetExpedition.h"
#include "PetMain.h"
#include "PortalShop.h"
#include "Steps.h"

using namespace Expedition;

namespace {

// The pet list has its full length even at home; 0 stands for an empty slot.
ExpeditionTeamData TeamAtHome() {
  return {.ExpeditionTeamID = std::vector<int32_t>(Pet::expeditionSlots)};
}

// `drawn` different ones of the three, and zeros up to `places`.
std::vector<int32_t> Draw(Random& dice, const std::array<int32_t, 3>& three, int drawn, int places) {
  std::vector<int32_t> pool(three.begin(), three.end()), chosen;
  // Drawing without replacement: a chosen entry leaves the pool, so nothing comes twice and at
  // most three come. The resize then pads with zeros: 2 drawn for 3 places gives two finds and a
  // 0.
  while (std::ssize(chosen) < drawn && !pool.empty()) {
    const auto next = pool.begin() + dice.Range(0, int32_t(pool.size()));
    chosen.push_back(*next);
    pool.erase(next);
  }
  chosen.resize(std::clamp<int>(places, 0, three.size()));
  return chosen;
}

}  // namespace

ExpeditionMain::ExpeditionMain(GameManager& gm) : Manager(gm), Screen(new ExpeditionScreen(*this, gm)) {}

void ExpeditionMain::Prepare() {
  ExpeTime = 0;
  CreateDungeon();
  ExpeditionToUnlock();
  Screen->Closed();
}

void ExpeditionMain::CreateDungeon() {
  GM.PETM->CreateLoadoutList();
  PD.ExpeditionTeam.resize(teams, TeamAtHome());
  for (ExpeditionTeamData& team : PD.ExpeditionTeam) {
    team.ExpeditionTeamID.resize(Pet::expeditionSlots);
    team.ExpeditionLenght = Min(team.ExpeditionLenght, longestHours * anHour);
    // A team without a loadout number takes the first loadout for which ForgetDefaultName leaves
    // its name empty. Setting the number also ends the loop.
    for (int loadout = 1; team.Loadout == 0 && loadout < std::ssize(PD.PetsExpeditionLoadout); ++loadout) {
      ForgetDefaultName(team.TeamName, loadout);
      if (team.TeamName.isEmpty()) team.Loadout = loadout;
    }
  }

  PD.ExpeditionsCollection.resize(count);
  for (const Place& place : Chain()) {
    ExpeditionData& expedition = PD.ExpeditionsCollection[place.ID];
    // Already recorded, so its room and health are kept. This lets CreateDungeon run again on a
    // loaded game.
    if (expedition.ID == place.ID) continue;
    expedition = {.ID = place.ID,
                  .BaseHPBD = place.baseHP,
                  .HPIncrease = place.growth,
                  .BonusPower = place.bonusPower,
                  .ResourceFound = place.resources,
                  .CardFound = place.cards};
    // Comes after the assignment because GetBaseHP reads the ID, base health and growth set there.
    expedition.CurrentHPBD = GetBaseHP(expedition);
  }
  SetOpen(PD.ExpeditionsCollection[1]);
}

// Walks the chain, so "before" means the previous place in opening order, not the previous ID:
// HealthyPotatoes, ID 16, opens at room 20 of WhackScore. Places that depend on ascensions ask for
// room 0 and pass the first test. Nothing is closed here.
void ExpeditionMain::ExpeditionToUnlock() {
  int roomBefore = 0;
  for (const Place& place : Chain()) {
    ExpeditionData& expedition = PD.ExpeditionsCollection[place.ID];
    if (roomBefore >= place.room && PD.AscensionCount >= place.ascensions) SetOpen(expedition);
    roomBefore = expedition.Room;
  }
}

// Resets

void ExpeditionMain::Ascend() {
  // Stops a Splash still spread over several frames, which would otherwise damage the new rooms.
  roomResets += 1;
  PD.TotalExpeditionHours = 0;
  for (ExpeditionData& expedition : PD.ExpeditionsCollection) expedition.Room = 1;
  // Rooms are back at 1 by now; the full health is computed from them.
  AscendWithoutReset();
}

void ExpeditionMain::AscendWithoutReset() {
  for (ExpeditionData& expedition : PD.ExpeditionsCollection) expedition.CurrentHPBD = GetBaseHP(expedition);
}

void ExpeditionMain::Transcend() {
  roomResets += 1;
  PD.ExpeditionsCollection.clear();
  PD.ExpeditionTeam.clear();
  PD.ExpeditionCurrent = 0;
  // The teams were dropped without going through ExpeditionResult, so their pets have to be
  // released here.
  for (PetData& pet : PD.PetsCollection) pet.InExpedition = 0;
  CreateDungeon();
}

// Rooms

LargeNumber ExpeditionMain::GetExpeditionBonus(int ID) const {
  // The cast turns a negative ID into a huge number, so this catches it too. The answer is
  // neutral: 0 for outpost levels, which are added, and 1 for a factor.
  if (size_t(ID) >= PD.ExpeditionsCollection.size()) return ID == OutpostLevels ? 0 : 1;
  const ExpeditionData& expedition = PD.ExpeditionsCollection[ID];
  if (ID == OutpostLevels) return expedition.Room - 1;
  // Compounds per room after the first: with BonusPower 0.05, room 3 gives 1.05^2 = 1.1025.
  return Pow(BD(1 + expedition.BonusPower), expedition.Room - 1);
}

double ExpeditionMain::Scaling() const {
  return 1 -
         Steps::expeditionScaling * (GM.POSH->boniList[PortalShop::ExpoHPReduction] / Steps::scalingBySeeds +
                                     PD.WAPExpeditionScalingReduced +
                                     Steps::scalingByTokens * PD.ExpeShopExpeditionScalingReductionLevel);
}

LargeNumber ExpeditionMain::GetBaseHP(const ExpeditionData& expedition) const {
  return CalculateHP(expedition, expedition.Room, Scaling());
}

// For when the scaling has dropped: health above the new maximum is cut, while a room already
// damaged below it keeps its health.
void ExpeditionMain::LowerHPToBase() {
  for (ExpeditionData& expedition : PD.ExpeditionsCollection)
    expedition.CurrentHPBD = Min(expedition.CurrentHPBD, GetBaseHP(expedition));
}

void ExpeditionMain::CalculateDamageDoneAndNewHP(ExpeditionData& expedition, LargeNumber damage) const {
  // Scaling is worked out once, when the lambda is made, and not again for each room.
  const auto health = [&, scaling = Scaling()](int room) { return CalculateHP(expedition, room, scaling); };
  Algorithm::DoApproxDamageDone(expedition.Room, expedition.CurrentHPBD, damage, health);
}

ExpeditionData ExpeditionMain::Preview(const ExpeditionTeamData& team) const {
  ExpeditionData expedition = PD.ExpeditionsCollection[team.WhichExpedition];
  CalculateDamageDoneAndNewHP(expedition, team.DamageDoneBD + PendingDamage(team));
  return expedition;
}

void ExpeditionMain::ApplyDamageDone(ExpeditionTeamData& team) {
  // Taken out of the team at once, so the same damage can't be applied twice.
  const LargeNumber damage = std::exchange(team.DamageDoneBD, 0);
  CalculateDamageDoneAndNewHP(PD.ExpeditionsCollection[team.WhichExpedition], damage);
  CountRooms();
  if (PD.ASCExpeditionSplashDamage >= 1) GM.Run(Splash(team.WhichExpedition, damage * 0.01, roomResets));
}

// On every other open place, a few in each frame.
Routine ExpeditionMain::Splash(int from, LargeNumber damage, int resets) {
  // The reset count is compared again after each pause, since an ascension or transcendence may
  // have happened in between. Pauses come after the 3rd, 7th and 11th place hit, and so on.
  for (int ID = 1, splashed = 0; ID < count && resets == roomResets; ++ID) {
    if (ID == from || !IsOpen(PD.ExpeditionsCollection[ID])) continue;
    CalculateDamageDoneAndNewHP(PD.ExpeditionsCollection[ID], damage);
    if (++splashed % 4 == 3) co_await NextFrame{};
  }
  CountRooms();
}

void ExpeditionMain::CountRooms() {
  double rooms = 0;
  for (const ExpeditionData& expedition : PD.ExpeditionsCollection) rooms += expedition.Room;
  PD.HighestTotalExpeditionWave = ToInt(rooms);
  GM.ACM->WaveClearedExpedition(ToInt(rooms));
}

// On the way

void ExpeditionMain::TimePassInExpedition(int seconds) {
  ExpeTime += seconds;
  // Seconds are saved up until there are at least 10, except early in a reincarnation or with the
  // window open, when they pass at once. With steps of 1 second, nine calls return here and the
  // tenth hands on 10.
  if (ExpeTime <= 9 && PD.CurrentReincarnationTimer >= 60 && !GM.OCF->IsOpen("Expedition")) return;
  ExpeditionOpenTimePass(std::exchange(ExpeTime, 0));
}

void ExpeditionMain::ExpeditionOpenTimePass(int seconds) {
  for (int slot = 0; slot < std::ssize(PD.ExpeditionTeam); ++slot) {
    ExpeditionTeamData& team = PD.ExpeditionTeam[slot];
    if (!Out(team)) continue;
    if (team.InExpedition == Running) {
      team.DamageTime += seconds;
      team.TimePassed += seconds;
    }
    // A running team gathers once a minute. A waiting one no longer gains time, so its remainder
    // is gathered as soon as it reaches a second. This precedes the restart, so that the remainder
    // belongs to the old run.
    if (team.DamageTime >= (team.InExpedition == Running ? 60 : 1)) Gather(team);
    SampleIfDue(team);
    if (team.InExpedition == Waiting && team.AutoRestart >= 1) RestartExpedition(slot);
  }
}

LargeNumber ExpeditionMain::PendingDamage(const ExpeditionTeamData& team) const {
  const Pet::Team pets = team.ExpeditionTeamID;
  // TeamDmgBD is damage per hour: half an hour of DamageTime yields half of it before the bonuses.
  return team.DamageTime * (team.TeamDmgBD * PD.PetDamageBonusesBD / anHour) *
         (1 + Pet::GetPetGainBonus(PD, BonusID::DUNGEONDMG, pets)) *
         (1 + Pet::GetPetGainBonus(PD, BonusID::DUNGEONTIMEGAIN, pets)) * Pet::GetSynergyBonus(PD, pets);
}

void ExpeditionMain::Gather(ExpeditionTeamData& team) {
  // Only for the card gains; PendingDamage already contains this factor. DamageTime is cleared
  // last because all three gains use it.
  const double time = 1 + Pet::GetPetGainBonus(PD, BonusID::DUNGEONTIMEGAIN, team.ExpeditionTeamID);
  team.DamageDoneBD += PendingDamage(team);
  team.CardPowerGainBD += team.DamageTime * 0.01 * time * PD.CardPowerBonusesBD;
  team.CardExpGainBD += team.DamageTime * 0.03 * time * PD.CardExpBonusesBD;
  team.DamageTime = 0;
}

// One sample of the income is due every quarter of an hour, and only a sample ends a run.
void ExpeditionMain::SampleIfDue(ExpeditionTeamData& team) {
  // At 1,800 seconds `due` is 3, so a sample is taken while HourRecorder is below 3. No sample is
  // taken in the first 60 seconds of a reincarnation, so no run turns to Waiting then.
  const float due = std::floor(float(team.TimePassed) / 900) + 1;
  if (PD.CurrentReincarnationTimer <= 60 || float(team.RewardAvg.HourRecorder) >= due) return;
  FeedAvgStats(GM, team.RewardAvg);
  if (Finished(team)) team.InExpedition = Waiting;
}

// Setting out

bool ExpeditionMain::Visited(int expedition) const {
  return std::ranges::count(PD.ExpeditionTeam, expedition, &ExpeditionTeamData::WhichExpedition) > 0;
}

bool ExpeditionMain::Away(int pet) const {
  // An empty slot, 0, is never away, or two teams with a free slot would exclude each other.
  return pet > 0 && std::ranges::any_of(PD.ExpeditionTeam, [=](const ExpeditionTeamData& team) {
           return std::ranges::count(team.ExpeditionTeamID, pet) > 0;
         });
}

// Whatever becomes of the loadout, it sets out again with the same pets.
bool ExpeditionMain::TeamOut(int loadout) const {
  return std::ranges::any_of(PD.ExpeditionTeam, [=](const ExpeditionTeamData& team) {
    return Out(team) && team.Loadout == loadout;
  });
}

int ExpeditionMain::TeamsWaiting() const {
  return int(std::ranges::count(PD.ExpeditionTeam, Waiting, &ExpeditionTeamData::InExpedition));
}

// Every check comes before the first write, so a refusal leaves the record as it was.
bool ExpeditionMain::SendTeam(int expedition, int loadout, int hours) {
  const PetExpeditionLoadout& chosen = PD.PetsExpeditionLoadout[loadout];
  const auto team = std::ranges::find_if_not(PD.ExpeditionTeam, Out);
  if (AtLimit() || team == PD.ExpeditionTeam.end() || !IsOpen(chosen)) return false;
  if (!IsOpen(PD.ExpeditionsCollection[expedition]) || Visited(expedition)) return false;

  const std::vector<int32_t> pets = Pet::ExpeditionLoadout(PD, loadout);
  if (std::ranges::any_of(pets, [this](int32_t pet) { return Away(pet); })) return false;
  // The highest number being 0 means that all slots are empty.
  if (std::ranges::max(pets) == 0) {
    qInfo("Not enough pets in expedition");
    return false;
  }

  *team = {.TeamName = chosen.Name,
           .Loadout = loadout,
           .ExpeditionTeamID = pets,
           .TeamDmgBD = Pet::GetLoadoutExpeditionDamageDouble(PD, loadout),
           .WhichExpedition = expedition,
           .InExpedition = Running,
           .ExpeditionLenght = hours * anHour,
           .AutoRestart = PD.ExpeditionAutoRestart == 0 && PD.ExpeShopAutoRestartLevel > 0};
  // Balanced by the decrement in ExpeditionResult when the team goes home; a restart leaves the
  // count alone.
  PD.ExpeditionCurrent += 1;
  for (const int32_t pet : pets)
    if (pet > 0) PD.PetsCollection[pet].InExpedition = 1;
  // Needs the team stored first, as it reads the destination from the slot.
  ResourceRewardSelect(int(team - PD.ExpeditionTeam.begin()));
  return true;
}

// All luck of a run is drawn when it begins, so loading a save changes nothing.
void ExpeditionMain::ResourceRewardSelect(int slot) {
  ExpeditionTeamData& team = PD.ExpeditionTeam[slot];
  team.OutpostRandom = float(GM.Dice.Range(0.0, 100 - Steps::outpostThrow * PD.Transcendence));
  team.GemChance = float(GM.Dice.Range(0.0, 1.0));
  for (const int pet : {0, 1}) ExpeditionRandom(slot, pet);

  ExpeditionData& expedition = PD.ExpeditionsCollection[team.WhichExpedition];
  // The successor is written back into the place's record, not just into this run.
  for (int32_t& resource : expedition.ResourceFound) resource = EvolvedResource(resource, PD.AscensionCount);
  for (int32_t& card : expedition.CardFound) card = EvolvedCard(card, PD.AscensionCount);
  const int more = PD.ASCCardResExpedition, resources = PD.ExpeditionResourceReward + more;
  team.ResourceReward = Draw(GM.Dice, expedition.ResourceFound, resources, resources);
  // The basic reward draws at most 2 cards, but its places aren't capped: a reward of 3 with no
  // extra gives two cards and a 0.
  team.CardReward = Draw(GM.Dice, expedition.CardFound, std::min(PD.ExpeditionCardReward, 2) + more,
                         PD.ExpeditionCardReward + more);
}

void ExpeditionMain::ExpeditionRandom(int slot, int pet) {
  ExpeditionTeamData& team = PD.ExpeditionTeam[slot];
  const std::vector<int32_t>& pets = GM.PETM->expeditionPetCaptureDictionary[team.WhichExpedition];
  if (pet >= std::ssize(pets)) return;
  team.CaptureRandom[pet] =
      float(GM.Dice.Range(0.0, PD.PetsCollection[pets[pet]].CaptureChance * PD.PetCaptureChanceBonuses));
}

// Coming home

std::optional<Report> ExpeditionMain::FinishExpedition(int slot) {
  if (!Finished(PD.ExpeditionTeam[slot]) || LifeTooYoung()) return {};
  return ExpeditionResult(slot, false);
}

std::optional<Report> ExpeditionMain::RestartExpedition(int slot) {
  if (!Finished(PD.ExpeditionTeam[slot]) || LifeTooYoung()) return {};
  return ExpeditionResult(slot, true);
}

std::optional<Report> ExpeditionMain::CancelExpedition(int slot) {
  ExpeditionTeamData& team = PD.ExpeditionTeam[slot];
  if (!Out(team) || LifeTooYoung()) return {};
  // Capped before halving, so a late cancel counts for at most half the length: an 8-hour run
  // cancelled after 6 hours counts as 3. Damage already gathered isn't halved.
  team.TimePassed = std::min(team.TimePassed, team.ExpeditionLenght) * 0.5;
  return ExpeditionResult(slot, false);
}

void ExpeditionMain::AutoRestartOnOff(int slot) {
  ExpeditionTeamData& team = PD.ExpeditionTeam[slot];
  if (PD.ExpeShopAutoRestartLevel < 1 || !Out(team)) return;
  team.AutoRestart = !team.AutoRestart;
  if (team.AutoRestart) RestartExpedition(slot);
}

Report ExpeditionMain::ExpeditionResult(int slot, bool restart) {
  ExpeditionTeamData& team = PD.ExpeditionTeam[slot];
  // A reference, so that lastRoom below sees the rooms cleared by ApplyDamageDone; firstRoom is
  // read before that.
  const ExpeditionData& expedition = PD.ExpeditionsCollection[team.WhichExpedition];
  Report report{.expedition = team.WhichExpedition, .firstRoom = expedition.Room};
  ApplyDamageDone(team);
  report.lastRoom = expedition.Room;
  // Has to precede the branches below, which clear the run's gains and time.
  PayRun(GM, slot, report);

  if (restart) {
    // Pets, loadout, length and the restart setting carry over. The damage done was already
    // emptied by ApplyDamageDone.
    team.CardPowerGainBD = team.CardExpGainBD = 0;
    team.TimePassed = 0;
    team.InExpedition = Running;
    team.TeamDmgBD = Pet::GetExpeditionDamageDoubleRestart(PD, slot);
    team.RewardAvg = {};
    ResourceRewardSelect(slot);
  } else {
    // Pets are released before the team is overwritten, since its list is what names them.
    for (const int32_t pet : team.ExpeditionTeamID) PD.PetsCollection[pet].InExpedition = 0;
    team = TeamAtHome();
    PD.ExpeditionCurrent -= 1;
  }
  ExpeditionToUnlock();
  GM.UpdateEveryStatsBonuses();
  return report;
}
