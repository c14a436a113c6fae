/*
 * Pays the main farm for what the league farm has reached, and moves leftovers over once a season
 * has ended. Progress is a single number, the count of milestones reached or claimed from the
 * start of a fixed table, read from the current record or from the save slots. Claiming walks that
 * table and records the new count; the transfer is marked as done by the league's number. Both
 * leave a receipt of what was really added.
 */
#include "CloudSaves.h"
#include "Form.h"
#include "NotificationManager.h"
#include "PetMain.h"
#include "PotionBuff.h"
#include "SeasonMain.h"
#include "SoulMain.h"
#include "StartingScreen.h"
#include "Text.h"

namespace {

// The values index `prizePictures` and the tally of a claim, so both lists must keep the same
// order.
enum Prize { Souls, PetToken, Cart, LeaguePet, Outfit };
const char* const prizePictures[] = {"icon/soul", "icon/pet-token", "cart/14", "pet/104",
                                     "farmer/rest-0?look=102"};
constexpr int soulsEach = 1000;

// The table must stay sorted by ascension, then level, because saves hold only how many milestones
// are done. A row put in the middle would shift what those numbers mean.
struct Milestone {
  int ascension, level;
  Prize prize = Souls;
};

// clang-format off
constexpr Milestone milestones[] = {
    {0, 100}, {0, 200}, {0, 300}, {0, 400}, {0, 500, Cart}, {0, 750}, {0, 1000, LeaguePet}, {0, 1250},
    {0, 1500, PetToken}, {0, 1750}, {0, 2000}, {0, 2250},
    {1, 0, Outfit}, {1, 250}, {1, 500}, {1, 750}, {1, 1000}, {1, 1500}, {1, 2000}, {1, 2500}, {1, 3000}, {1, 3500},
    {2, 0, PetToken}, {2, 500}, {2, 1000}, {2, 1500}, {2, 2000}, {2, 2500}, {2, 3000}, {2, 3500}, {2, 4000}, {2, 4500},
    {3, 0}, {3, 1500}, {3, 3000}, {3, 4500}, {3, 6000},
    {4, 0}, {4, 2000}, {4, 4000}, {4, 6000}, {4, 8000},
    {5, 0},
};
// clang-format on
constexpr int milestoneCount = std::size(milestones);

FactRow Goods(const char* picture, double amount) {
  return {.icon = picture, .value = Form::Numb(amount, Form::wide)};
}

// The highest milestone that either copy of the slot tells of.
int MilestoneOf(const SaveSlot& slot) {
  return std::max(slot.local ? slot.local->LeagueReward : 0, slot.online ? slot.online->LeagueReward : 0);
}

// What has really been added: the other slot may have come from the server, and hold any number.
int32_t Add(int32_t& stock, int64_t amount) {
  // Negative amounts add nothing, and the stock stops at INT32_MAX: with room for 3, an amount of
  // 10 adds 3. A negative stock counts as 0 here, or the subtraction would overflow.
  const int32_t added = std::clamp<int64_t>(amount, 0, INT32_MAX - std::max(0, stock));
  stock += added;
  return added;
}

}  // namespace

// Milestones

QList<LeagueMilestone> SeasonMain::Milestones() {
  QList<LeagueMilestone> list;
  for (const auto& [ascension, level, prize] : milestones)
    list << LeagueMilestone{.ascension = ascension,
                            .level = Form::Numb(level, Form::wide),
                            .picture = prizePictures[prize],
                            .amount = prize == Souls ? Form::Numb(soulsEach, Form::wide) : QString()};
  return list;
}

void SeasonMain::CurrentRewardMilestone() {
  // As the table is sorted, the count is also the length of the reached part: ascension 1 at level
  // 300 gives the 12 of ascension 0 and two more, 14.
  const int reached = std::ranges::count_if(milestones, [this](const Milestone& milestone) {
    return PD.AscensionCount > milestone.ascension ||
           (PD.AscensionCount == milestone.ascension && PD.ReincarnationLevel >= milestone.level);
  });
  // A later, lower count doesn't take back what was reached.
  PD.League1CanClaimReward = std::max(PD.League1CanClaimReward, reached);
}

int SeasonMain::Reached() const {
  // Clamped because the number may come from a save and limits the walk through the table.
  return std::clamp(std::max(PD.League1CanClaimReward, MilestoneOf(*GM.STS->League)), 0, milestoneCount);
}
int SeasonMain::Claimed() const {
  // While the league is played, PD is the league farm's record, so the main farm's number comes
  // from its slot.
  return std::clamp(InLeague() ? MilestoneOf(*GM.STS->Main) : PD.League1RewardClaimed, 0, milestoneCount);
}
int SeasonMain::PetTokensClaimed() const {
  // The tokens stand at positions 8 and 22, so 9 claimed milestones give 1 and 23 give 2.
  return std::ranges::count(milestones, milestones + Claimed(), PetToken, &Milestone::prize);
}
bool SeasonMain::CanClaim() const {
  return !InLeague() && Claimed() < Reached();
}

void SeasonMain::seasonSwitchWindowOpened() {
  PD.League1CanClaimReward = Reached();
}

void SeasonMain::clickClaimLeagueReward() {
  if (!CanClaim()) return;
  std::array<int, std::size(prizePictures)> won = {};
  // Who lacks one of the unique prizes gets it with any later claim.
  for (int index = 0; index < Reached(); ++index) {
    const Prize prize = milestones[index].prize;
    // Souls and tokens are paid for new milestones only: from 5 claimed to 8 reached, those at
    // positions 5, 6 and 7.
    const bool fresh = index >= Claimed();
    if (prize == Souls && fresh) won[prize] += GM.SOM->Grant(soulsEach);
    if (prize == PetToken && fresh) won[prize] += Add(PD.PetTokenCurrent, 1);
    if (prize == Cart && PD.League1CartCosmetic == 0) won[prize] = PD.League1CartCosmetic = 1;
    if (prize == Outfit && PD.League1RuzozaCosmetic == 0) won[prize] = PD.League1RuzozaCosmetic = 1;
    if (prize == LeaguePet && !Pet::Owned(PD.PetsCollection[Pet::league])) {
      GM.PETM->Capture->PetCaptured(Pet::league);
      won[prize] = 1;
    }
  }
  // This must follow the loop, since Claimed() reads the number on each turn.
  PD.League1RewardClaimed = PD.League1CanClaimReward = Reached();

  QList<FactRow> goods;
  for (size_t prize = 0; prize < won.size(); ++prize)
    if (won[prize] > 0) goods << Goods(prizePictures[prize], won[prize]);
  receipt = {Text("SeasonMain.YouClaimedReward"), goods};
}

// The transfer

bool SeasonMain::CanTransfer() const {
  const int league = GM.STS->League->Newest().CurrentLeague;
  // A league's leftovers can be taken when its number is above the last one transferred, and not
  // while that season still runs.
  return !InLeague() && PD.CurrentLeague < league && !(league >= currentLeague && isLeagueActive());
}

void SeasonMain::transfertLeagueSaveOnMain() {
  // It pays only once, so it waits for the server, which may have a richer league farm than this device.
  if (!CanTransfer() || !GM.STS->Decided(*GM.STS->League, [this] { transfertLeagueSaveOnMain(); })) return;
  if (!GM.CLD->Known()) return GM.NTM->ShowNotice(Text("WsClient.NoConnection"));
  const std::optional<PlayerData> league = GM.SVM->Newest(SaveManager::LeagueSlot);
  // The conditions are tested again on the record just loaded, as it is the one that pays.
  if (!league || !::InLeague(*league) || PD.CurrentLeague >= league->CurrentLeague) return;

  const int souls = GM.SOM->Grant(league->FreeSoul / 10 + league->CouponSoul / 10);
  double potions = Add(PD.SoulPotionDungeonDmgReward, league->SoulPotionDungeonDmgReward);  // not on offer
  for (const Potion& potion : PotionBuff::Potions()) potions += Add(PD.*potion.stock, *league.*potion.stock);
  // This makes CanTransfer() false for the same league, so that a second call pays nothing.
  PD.CurrentLeague = league->CurrentLeague;
  receipt = {Text("SeasonMain.LeagueTransfert"), {Goods("icon/soul", souls), Goods("icon/potion", potions)}};
}
