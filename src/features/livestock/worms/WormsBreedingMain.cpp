/*
 * Breeds worms into poop, larvae and silk, and runs the clock, the selection and the resets of the
 * confections. TickConfections receives the steps, breeds first, then lets the confections count
 * them and take their batches together. The stocks live in PlayerData and are shared with the
 * confections, whose buttons draw on them. Reincarnate and Ascend are built from the same smaller
 * resets and differ in how much they wipe. The last part only reads this state for the window.
 */
#include "WormsBreedingMain.h"

#include "Achievements.h"
#include "ChallengeRules.h"
#include "Form.h"
#include "Text.h"

namespace {

// At 0.02 s a step this is one second, so levels and their recomputes come about once a second
// rather than with each step.
constexpr int batch = 50;  // steps
constexpr int confectionsAPage = 4;
constexpr int mostRolls = 1000;  // for larvae in one step: a damaged save may owe ages

}  // namespace

WormsBreedingMain::WormsBreedingMain(GameManager& gm)
    : Manager(gm), Confections(Confection::Catalogue(*this, gm)) {}

void WormsBreedingMain::Prepare() {
  // Steps that still wait belong to the game before, so they must not pay out in this one.
  for (Confection* confection : Confections) confection->pending = 0;
  MendStocks();
  OpenPage(0);
}

void WormsBreedingMain::Frame(float) {
  MendStocks();
}

void WormsBreedingMain::MendStocks() {
  // Written as a negated comparison so that a NaN is set to 0 as well as a negative stock.
  for (LargeNumber* stock : {&PD.CurrentWormPoopBD, &PD.CurrentWormLarvaBD})
    if (!(*stock >= 0)) *stock = 0;
}

// Time

void WormsBreedingMain::TickConfections(int steps) {
  // Comes before the check, since worms go on breeding in a challenge that stops the confections.
  WormBreeding(steps);
  if (!Challenge::ConfectionsGrow(PD)) return;
  for (Confection* confection : Confections) confection->Collect(steps);
  // The first one, which is never locked, sets the pace for all.
  if (Confections[0]->pending < batch) return;
  // Takes whatever has gathered, so a call with 120 steps makes one batch of 120.
  for (Confection* confection : Confections) confection->TakeBatch();
}

void WormsBreedingMain::WormBreeding(int steps) {
  if (PD.AreaEasyProgress[4] < 50 && PD.ChallengeWormsBonus <= 0) return;
  // The second check also protects the division below.
  if (!(Round(PD.CurrentWormBD) > 0) || !(PD.BreedingTime > 0)) return;
  PD.CurrentBreedingTime += 0.02 * steps;
  if (PD.CurrentBreedingTime < PD.BreedingTime) return;
  // A long span may hold several breedings. With 150 s gathered and 60 s for each there are 2, and
  // 30 s stay for the next.
  const double breedings = std::trunc(PD.CurrentBreedingTime / PD.BreedingTime);
  PD.CurrentBreedingTime -= breedings * PD.BreedingTime;

  const LargeNumber poop = PD.CurrentWormBD * PD.PoopBonusesBD * breedings;
  PD.CurrentWormPoopBD += poop;
  PD.TotalWormPoopBD += poop;
  GM.ACM->TotalWormPoopCount(poop);

  // One roll for a breeding, as the pity counter has to move with each of them.
  for (int roll = 0; roll < Min(breedings, mostRolls); ++roll) {
    if (!FindsLarva()) continue;
    PD.CurrentWormLarvaBD += PD.LarvaQtyBonusBD;
    PD.TotalWormLarvaBD += PD.LarvaQtyBonusBD;
    GM.ACM->TotalWormLarvaCount(PD.LarvaQtyBonusBD);
  }
  // A single roll with the chances added up: 3 breedings at 0.01 percent roll once at 0.03, so a
  // call brings one silk at most.
  if (Rolls(breedings * PD.SilkChance)) PD.CurrentWormSilk += 1;
}

// Counts towards a sure find: with a target of 2500, the 2500th roll without luck succeeds by
// itself. A lucky roll starts the count again.
bool WormsBreedingMain::FindsLarva() {
  PD.LarvaPityCounter += 1;
  if (PD.LarvaPityCounter >= PD.LarvaPityCounterTarget) {
    // Subtracted rather than set to 0, so a count beyond the target carries over.
    PD.LarvaPityCounter -= PD.LarvaPityCounterTarget;
    return true;
  }
  if (!Rolls(PD.LarvaChance)) return false;
  PD.LarvaPityCounter = 0;
  return true;
}

// The chance is out of 100, so 0.1 succeeds about once in a thousand.
bool WormsBreedingMain::Rolls(double percent) {
  return percent >= float(GM.Dice.Range(0.0, 100.0));
}

// The buttons

void WormsBreedingMain::OpenPage(int number) {
  // Sixteen confections make pages 0 to 3; other numbers are ignored.
  if (number < 0 || number >= Confections.size() / confectionsAPage) return;
  // The first confection stands for its page, so a page may open while later ones on it are still
  // locked.
  if (Confections[number * confectionsAPage]->Locked()) return;
  page = number;
  Unselect();
}

// Info prefers the confection, so the topic shows only while none is selected.
void WormsBreedingMain::Select(Confection* confection, Topic other) {
  selected = confection;
  topic = other;
  emit changed();
}

void WormsBreedingMain::ClickHintButton() {
  PD.OneTimeInputTuto = 1;
  Unselect();
}

// Returns the poop in whole numbers and leaves the confections empty; fractions are dropped.
void WormsBreedingMain::ReclaimAllPoop() {
  for (Confection* confection : Confections)
    PD.CurrentWormPoopBD += Round(std::exchange(confection->poop, 0));
  PD.CurrentWormPoopBD += Round(std::exchange(PD.WormReincPtsBonusCurrentWormPoopBD, 0));
}

// The resets. Old saves may hold a seventeenth confection, for reincarnation points.

void WormsBreedingMain::Reincarnate() {
  // Levels and experience go each time, but worms stay with ASCWormNoReset and poop with
  // ASCPoopInConfection. Larvae are left alone.
  RestartBreeding();
  if (PD.ASCWormNoReset == 0) {
    RestartWormPity();
    PD.WormClaimed = 0;
    const bool pastTheGift = InLeague(PD) && PD.ChallengeStartingArea >= 5;
    // A bonus of 2 gives 10 worms, or 15 when the five of the gift are added.
    PD.CurrentWormBD = PD.TotalWormBD = PD.ChallengeWormsBonus * 5 + (pastTheGift ? 5 : 0);
    // Reports twenty breedings of the new worms to the achievements; the stocks themselves get
    // nothing.
    if (PD.ASCPoopInConfection == 0)
      GM.ACM->TotalWormPoopCount(Round(PD.CurrentWormBD * PD.PoopBonusesBD * 20));
  }
  if (PD.ASCPoopInConfection == 0) ClearPoop();
}

// Wipes what Reincarnate may spare, larvae and their pity included, without asking for the
// upgrades that protect worms and poop.
void WormsBreedingMain::Ascend() {
  RestartBreeding();
  RestartWormPity();
  ClearPoop();
  PD.CurrentWormBD = PD.TotalWormBD = PD.CurrentWormLarvaBD = PD.TotalWormLarvaBD = 0;
  PD.LarvaPityCounter = PD.LarvaPityCounterOffline = 0;
  PD.LarvaPityCounterTarget = 2500;
  PD.LarvaChance = 0.1;
  PD.SilkChance = 0.01;
  for (Confection* confection : Confections) confection->larva = 0;
  PD.WormReincPtsBonusCurrentLarvaBD = 0;
}

void WormsBreedingMain::RestartBreeding() {
  PD.WormChance = 1;
  PD.CurrentBreedingTime = 0;
  PD.BreedingTime = 60;
  PD.ConfeptionExpBonusBD = 1;
  PD.ConfectionTotalLevel = 0;
  for (Confection* confection : Confections) confection->level = confection->exp = 0;
  PD.WormReincPtsBonusLevelBD = PD.WormReincPtsBonusCurrentExpBD = 0;
  // The page in view may have become locked, so the window goes back to the first.
  OpenPage(0);
}

void WormsBreedingMain::RestartWormPity() {
  PD.WormPityCounter = PD.WormPityCounterOffline = 0;
  PD.WormPityCounterTarget = 25'000;
}

void WormsBreedingMain::ClearPoop() {
  // Done for its side effect of emptying the confections; the stock it fills is cleared right
  // after.
  ReclaimAllPoop();
  PD.CurrentWormPoopBD = PD.TotalWormPoopBD = 0;
}

// What the window shows

Explanation WormsBreedingMain::Info() const {
  if (selected) return selected->Info();
  if (topic == Resources)
    return Explanation{
        Text("WormsBreedingMain.WormResource"),
        Text("WormsBreedingMain.WormResourceDesc", Form::Numb(Round(PD.CurrentWormBD * PD.PoopBonusesBD)),
             Form::Numb(Round(PD.LarvaQtyBonusBD)), Form::Full(PD.LarvaChance, 3),
             Form::Numb(BD(PD.LarvaPityCounter)) + '/' + Form::Numb(PD.LarvaPityCounterTarget), Form::Numb(1),
             Text("WormsBreedingMain.LarvaInfo",
                  Form::Numb(10 * PD.LarvaEfficiencyBonusBD, Form::usual.Decimals(1))))};
  if (topic == Worms)
    return Explanation{Text("WormsBreedingMain.WormCount"),
                       Text("WormsBreedingMain.WormCountDesc", Form::Numb(Round(PD.WormQtyBonusBD)),
                            Form::Full(PD.WormChance * 0.01, 4),
                            Form::Numb(BD(PD.WormPityCounter)) + '/' + Form::Numb(PD.WormPityCounterTarget))};
  return Explanation{Text("WormsBreedingMain.Information"), Text("WormsBreedingMain.GameElement")};
}

QString WormsBreedingMain::CurrentWormsText() const {
  return Form::Numb(PD.CurrentWormBD);
}
QString WormsBreedingMain::CurrentWormsPoopText() const {
  return Form::Numb(PD.CurrentWormPoopBD);
}
// Shows the number that works: the total once larvae act in all, the stock while they are still
// handed out.
QString WormsBreedingMain::CurrentWormsLarvaText() const {
  return Form::Numb(LarvaButtons() ? PD.CurrentWormLarvaBD : PD.TotalWormLarvaBD);
}
QString WormsBreedingMain::CurrentWormsSilkText() const {
  return Form::Numb(BD(PD.CurrentWormSilk));
}
QString WormsBreedingMain::NextBreedingText() const {
  return QString::number(ToInt(Max(0, PD.BreedingTime - PD.CurrentBreedingTime)));
}
double WormsBreedingMain::BreedingProgress() const {
  return PD.BreedingTime > 0 ? PD.CurrentBreedingTime / PD.BreedingTime : 0;
}
// One more for every tenfold.
int WormsBreedingMain::WormsInSight() const {
  // One worm shows 1, a thousand show 3 + 3 = 6, and from 100,000 on it stays at 8. The check for
  // zero keeps the logarithm defined.
  const LargeNumber worms = Round(PD.CurrentWormBD);
  return worms > 0 ? ToInt(Min(8, ToDouble(Min(worms, 3)) + Log10(worms))) : 0;
}
bool WormsBreedingMain::PoopButtons() const {
  return PD.ASCPoopActiveInAll < 1;
}
bool WormsBreedingMain::LarvaButtons() const {
  return PD.ASCLarvaActiveInAll < 1;
}
bool WormsBreedingMain::LarvaUnspent() const {
  return LarvaButtons() && PD.LarvaNotification == 0 && Round(PD.CurrentWormLarvaBD) > 0 &&
         (PD.AreaEasyProgress[4] >= 50 || PD.CurrentWormBD > 0) && Challenge::WormBreedingOpen(PD);
}
bool WormsBreedingMain::AsksBeforeLarvae() const {
  const LargeNumber stock = PD.CurrentWormLarvaBD;
  // Asks when more than half the stock would go, as larvae can't be taken back: of 100, an input
  // of 51 asks and 50 doesn't. A single larva needs no question.
  return Round(stock) > 1 && PD.WormInputBD > Round(0.5 * stock) && PD.LarvaConfirmationPopup == 0;
}
bool WormsBreedingMain::InputHintIsNew() const {
  return PD.OneTimeInputTuto < 1;
}
