/*
 * Keeps the list of outposts: finds them by chance, sends miners to them, drops them and describes
 * them for the screen. A find goes from OutpostRoll through Outpost::Decent or Outpost::Drawn to
 * Add, which gives it its ID. `visited` holds such an ID and `chosenMiner` a miner counted from 1
 * who is only previewed until ClickAssignMiner. An assignment is stored twice, as the outpost's
 * MinerAssignedID and the miner's InOutpost, and Dismiss clears both.
 */
#include "OutpostMain.h"

#include "Achievements.h"
#include "AudioManager.h"
#include "Form.h"
#include "MinerMain.h"
#include "Minerals.h"
#include "Outpost.h"
#include "PortalShop.h"
#include "Steps.h"

namespace {

// The mineral drawn first gives the picture. The blank outpost that Detail may describe has none
// and falls back to the first picture.
QString PictureOf(const OutpostData& outpost) {
  return QStringLiteral("mining/outpost-%1").arg(outpost.MineralsID.empty() ? 1 : outpost.MineralsID[0]);
}

// 300 percent an hour is shown as 5 a minute; more than 500 a minute gets a word instead of a
// number.
QString RateText(double percentAnHour) {
  if (percentAnHour / 60 > 500) return Text("OutpostMain.Fast");
  return percentAnHour > 100 ? Text("OutpostMain.PerMinute", Form::Percent(percentAnHour / 60, Form::fine))
                             : Text("OutpostMain.PerHour", Form::Percent(percentAnHour, Form::fine));
}

}  // namespace

void OutpostMain::Prepare() {
  visited.reset();
  chosenMiner = 0;
  CloseCaptureNotif();
  // Cancelled first, so that preparing again doesn't leave two checks running.
  CancelInvoke(&OutpostMain::CheckOutpost);
  Invoke(&OutpostMain::CheckOutpost, 300, 300);
  // One whose lists don't match can't be mined.
  std::erase_if(PD.OutpostsCollection, [](const OutpostData& outpost) {
    // Mining reads the three lists with one index and takes the first vein for granted.
    const size_t veins = outpost.MineralsID.size();
    return veins == 0 || outpost.MineralsQty.size() != veins || outpost.MineralsQtyTotal.size() != veins;
  });
}

void OutpostMain::Opened() {
  if (TourStep() == VisitOutpost && PD.OutpostsCollection.empty()) AddStarterOutpost();
  Unselect();
}

// The miners are not freed here, so this has to go along with MinerMain::Transcend, which makes
// them anew.
void OutpostMain::Transcend() {
  PD.OutpostsCollection.clear();
  CloseCaptureNotif();
}

void OutpostMain::OutpostRoll(double roll, int hours) {
  // With no place free the roll is void, and the pity doesn't grow either.
  if (FreePlaces() == 0) return;
  if (!(roll < FindChance(hours))) {
    PD.OutpostPity += hours;
    return;
  }
  PD.OutpostPity = 0;
  GM.ACM->OutpostFound(1);
  const uint32_t seed = PD.RandomSeedOutpost;
  // The dice start from a seed kept in the player's data, so the next find doesn't depend on other
  // rolls made before it. The seed then moves on for the find after it.
  GM.Dice.Seed(seed);
  PD.RandomSeedOutpost = seed + 10;
  const bool decent = PD.NextDecentOutpostPity <= 1;
  // The count is read before it is renewed. Set to 15, it falls to 1 over 14 finds, and the 15th
  // is decent.
  PD.NextDecentOutpostPity = decent ? DecentPeriod() : PD.NextDecentOutpostPity - 1;
  Add(decent ? Outpost::Decent(GM) : Outpost::Drawn(GM));
  found = PictureOf(PD.OutpostsCollection.back());
  GM.ADM->PlaySound("UniqueAchievement");
}

// Each hour without a find adds a hundredth of the base chance: a pity of 50 makes it 1.5 times as
// large, and the perk brings that to 2.25.
double OutpostMain::FindChance(int hours) const {
  return (1 + 0.01 * PD.OutpostPity) * (PD.OutpostDropChanceR * float(hours)) *
         (PD.ASCOutpostPity >= 1 ? 1.5 : 1);
}

int OutpostMain::DecentPeriod() const {
  return 15 - PD.CowShopGuarantedOutpost - ToInt(GM.POSH->boniList[PortalShop::OutpostPityReduction]);
}

void OutpostMain::AddStarterOutpost() {
  Add(Outpost::Starter(GM));
}

// IDs count up and don't depend on the place in the list, so they still fit after others are
// removed. The limit is not checked here; OutpostRoll does that.
void OutpostMain::Add(OutpostData outpost) {
  outpost.ID = PD.OutpostsID++;
  PD.OutpostsCollection.push_back(std::move(outpost));
}

// The miner is freed before the outpost goes, or he would count as busy with nowhere to work.
// Later outposts move up, so pointers and indexes to them no longer fit.
void OutpostMain::Remove(int index) {
  Dismiss(PD.OutpostsCollection[index]);
  PD.OutpostsCollection.erase(PD.OutpostsCollection.begin() + index);
}

void OutpostMain::Dismiss(OutpostData& outpost) {
  if (outpost.MinerAssignedID > 0) PD.MinersCollection[outpost.MinerAssignedID - 1].InOutpost = 0;
  outpost.MinerAssignedID = 0;
}

void OutpostMain::CheckOutpost() {
  for (OutpostData& outpost : PD.OutpostsCollection) {
    if (outpost.GodOutpost != 0 || outpost.Grade < 5 || outpost.Density < 91 || outpost.Hardness > 9)
      continue;
    outpost.GodOutpost = 1;
    PD.GodOutpost += 1;
  }
}

void OutpostMain::ClickOutpost(int id) {
  PD.FirstTimeOutpost[VisitOutpost] = 1;
  if (!Find(id)) return;
  visited = id;
  chosenMiner = 0;
  // Rates are worked out from the stored powers, so these are renewed before they are shown.
  GM.MIMA->RefreshPowers();
}

void OutpostMain::Unselect() {
  visited.reset();
  chosenMiner = 0;
  GM.MIMA->RefreshPowers();
}

void OutpostMain::ClickMinerInList(int miner) {
  PD.FirstTimeOutpost[ChooseMiner] = 1;
  // A locked miner or a number out of range leaves the earlier choice as it was.
  if (miner >= 1 && miner <= std::ssize(PD.MinersCollection) && IsOpen(PD.MinersCollection[miner - 1]))
    chosenMiner = miner;
}

void OutpostMain::ClickAssignMiner() {
  OutpostData* here = Find(visited);
  if (!here || chosenMiner == 0) return;
  PD.FirstTimeOutpost[AssignMiner] = 1;
  // Frees whoever works here and takes the chosen miner from his former outpost. This must come
  // before InOutpost is set, because Dismiss would clear it again if he already worked here.
  for (OutpostData& outpost : PD.OutpostsCollection)
    if (&outpost == here || outpost.MinerAssignedID == chosenMiner) Dismiss(outpost);
  PD.MinersCollection[chosenMiner - 1].InOutpost = 1;
  here->MinerAssignedID = std::exchange(chosenMiner, 0);
}

void OutpostMain::ClickDismissMiner() {
  if (OutpostData* here = Find(visited)) Dismiss(*here);
  chosenMiner = 0;
}

void OutpostMain::ClickDeleteOutpost(int id) {
  // Nothing can be deleted until the tour is finished.
  if (PD.FirstTimeOutpost[Finish] == 0) return;
  if (const OutpostData* outpost = Find(id)) Remove(outpost - PD.OutpostsCollection.data());
  Unselect();
}

void OutpostMain::RebootOutpostTuto() {
  if (PD.FirstTimeOutpost[Finish] == 0) PD.FirstTimeOutpost.fill(0);
}

void OutpostMain::FinishFirstTimeOutpostFinalPart() {
  if (TourStep() == Finish) PD.FirstTimeOutpost[Finish] = 1;
}

// Searches from the end, so the latest step done decides and gaps before it count as done: with
// just the first and third flag set, the step is 3.
int OutpostMain::TourStep() const {
  int step = TourOver;
  while (step > 0 && PD.FirstTimeOutpost[step - 1] == 0) --step;
  return step;
}

// Null for no ID or one that is gone. The pointer holds until the list next changes, so it is
// looked up anew for each use.
OutpostData* OutpostMain::Find(std::optional<int> id) const {
  const auto outpost = std::ranges::find(PD.OutpostsCollection, id.value_or(-1), &OutpostData::ID);
  return id && outpost != PD.OutpostsCollection.end() ? &*outpost : nullptr;
}

const MinerData* OutpostMain::ShownMiner() const {
  const OutpostData* here = Find(visited);
  // The miner being previewed goes before the one at work, so the visited outpost's figures show
  // what the choice would bring.
  const int miner = !here ? 0 : chosenMiner ? chosenMiner : here->MinerAssignedID;
  return miner ? &PD.MinersCollection[miner - 1] : nullptr;
}

// Density and hardness are cut to tenths, so 73 gives 7. The rate is a share per second; 360,000
// is 100 percent times 3600 seconds.
OutpostSight OutpostMain::Describe(const OutpostData& outpost, const MinerData* miner) const {
  QStringList minerals;
  for (const int mineral : outpost.MineralsID) minerals << Mineral::Icon(mineral - 1);
  const double left = ToDouble(outpost.LeftToMine);
  return {.number = outpost.ID,
          .picture = PictureOf(outpost),
          .level = Form::Numb(outpost.Level, Form::precise),
          .density = outpost.Density / 10,
          .hardness = outpost.Hardness / 10,
          .minerals = minerals,
          .left = left / 100,
          .leftText = Form::Percent(left, Form::fine),
          .miner = miner ? miner->ID + 1 : 0,
          .worked = miner && miner->ID + 1 == outpost.MinerAssignedID,
          .rate = miner ? RateText(Outpost::getMiningTickPerHour(PD, outpost, *miner) * 360'000) : QString()};
}

QList<OutpostSight> OutpostMain::Outposts() const {
  QList<OutpostSight> outposts;
  for (const OutpostData& outpost : PD.OutpostsCollection) {
    const int miner = outpost.MinerAssignedID;
    outposts << Describe(outpost, miner ? &PD.MinersCollection[miner - 1] : nullptr);
  }
  return outposts;
}

OutpostSight OutpostMain::Detail() const {
  const OutpostData* here = Find(visited);
  // With nothing visited a blank outpost is described, and as ShownMiner is then null, no rate is
  // worked out for it.
  return Describe(here ? *here : OutpostData(), ShownMiner());
}

QList<FactRow> OutpostMain::Veins() const {
  const OutpostData* here = Find(visited);
  const MinerData* miner = ShownMiner();
  QList<FactRow> veins;
  for (size_t vein = 0; here && vein < here->MineralsID.size(); ++vein) {
    const int mineral = here->MineralsID[vein];
    const LargeNumber left = here->MineralsQty[vein], total = here->MineralsQtyTotal[vein];
    QString gain = QStringLiteral("----");
    if (miner) {
      // One second of what Outpost::MiningGain does, without changing anything.
      const LargeNumber dug = Min(total * Outpost::getMiningTick(PD, *here, *miner), left);
      // A special that needs half the outpost is over within the second that begins at a half.
      const bool ending = miner->ID == 1 && here->LeftToMine == 50;
      const LargeNumber yield =
          Outpost::Yield(PD, *miner, dug, !ending && Outpost::SpecialApplies(*miner, *here, mineral));
      // Small gains get more decimals: 0.0042 is shown with three, 0.0004 with four.
      gain = Form::Numb(yield, Form::usual.Decimals(yield < 0.001 ? 4 : yield < 0.01 ? 3 : 2));
    }
    veins << FactRow{
        .icon = Mineral::Icon(mineral - 1),
        .name = Mineral::Name(mineral - 1),
        .value = QString(Form::Numb(left, Form::precise) + u'/' + Form::Numb(total, Form::precise)),
        .remark = Text("TranslationOneTime.PerSecond", gain)};
  }
  return veins;
}

QString OutpostMain::MinerText() const {
  const MinerData* miner = ShownMiner();
  if (!miner) return Text("OutpostMain.NoMinerOutpost");
  // Half a percent for each level, as in Outpost::Yield: level 20 shows 10.
  return MinerMain::SpecialText(*miner) + u'\n' +
         Text("MinerMain.TotalMineralMinedBonus", miner->Level * 0.5);
}

OutpostChances OutpostMain::Rates() const {
  const auto weights = Outpost::MineralWeights(PD, PD.OutpostLevelBonuses + 5);
  const double total = std::accumulate(weights.begin(), weights.end(), 0.0);
  QStringList kinds, counts;
  for (int kind = 0; kind < Mineral::kinds; ++kind) {
    // The chance of finding at least kind + 1 minerals: 100, 50, 25, 12.5 and 6.25 percent. The
    // perk grants one more mineral, which shifts the row to 100, 100, 50, 25 and 12.5.
    const int drawn = std::max(0, kind - (PD.ASCMineralInOutpost >= 1));
    kinds << Form::Percent(weights[kind] / total * 100, Form::fine);
    counts << Fill("{0:0.##}%", {100 * Pow(0.5, drawn)});
  }
  // Shown as progress: 0/15 right after a decent find, 14/15 when the next one will be decent.
  const int period = DecentPeriod();
  return {
      .find = Form::Percent(FindChance(1) / (1 - Steps::outpostThrow / 100 * PD.Transcendence), Form::fine),
      .decent = QStringLiteral("%1/%2").arg(period - PD.NextDecentOutpostPity).arg(period),
      .decentInfo = Text("OutpostMain.GuarantedOutpost", period),
      .kinds = kinds,
      .counts = counts};
}

QList<FactRow> OutpostMain::Stocks() const {
  QList<FactRow> stocks;
  for (int kind = 0; kind < Mineral::kinds; ++kind)
    stocks << FactRow{.icon = Mineral::Icon(kind),
                      .value = Form::Numb(PD.CurrentMinerals[kind], Form::precise)};
  return stocks;
}

QString OutpostMain::CountText() const {
  return QStringLiteral("%1/%2").arg(PD.OutpostsCollection.size()).arg(PD.OutpostLimit);
}
int OutpostMain::FreePlaces() const {
  // Stays at 0 if the list is longer than the limit.
  return std::max<int>(PD.OutpostLimit - std::ssize(PD.OutpostsCollection), 0);
}
bool OutpostMain::Visiting() const {
  // Looks the outpost up instead of testing `visited`, since mining may have emptied and removed
  // it in the meantime.
  return Find(visited);
}
bool OutpostMain::Previewing() const {
  return chosenMiner != 0;
}
