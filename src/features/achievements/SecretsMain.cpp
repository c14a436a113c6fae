/*
 * Changes the record when something in the scenery is touched, and pays for the secrets that
 * become earned by it. The steps only write fields; Try runs one, compares what was earned before
 * and after, and hands out tokens, notices and pets. Frame must keep running, since the waits kept
 * in `passing` are measured against the `Now` it advances. Prepare drops that passing state, while
 * pets are owed by the record itself and can be captured later.
 */
#include "SecretsMain.h"

#include <bitset>

#include "Achievements.h"
#include "Areas.h"
#include "NotificationManager.h"
#include "PetCatalogue.h"
#include "PetMain.h"
#include "Secrets.h"
#include "Text.h"

namespace {

constexpr int monkArea = 49, siloArea = 76, breachArea = 81;
constexpr double captureDelay = 5;

const struct {
  int32_t PlayerData::*flag;
  float rise, fastest, fall, rest;
} wheels[] = {
    {&PlayerData::ACUSpinSpin, 1, 50, 1, 1},
    {&PlayerData::ACUFasterFaster, 0.2f, 12, 0.2f, 0.2f},
    {&PlayerData::ACUWindBlower, 1, 50, 0.2f, 0.2f},
};
constexpr double slowsEvery = 5;

// A knock is answered by two lines; the last answer earns the flag, and is repeated ever after.
const struct {
  int32_t PlayerData::*flag;
  int area, answers;
  const char* lines;
} doors[] = {
    {&PlayerData::ACUFinally, 16, 3, "AchievementsInfo.FinallyDialog%1"},
    {&PlayerData::ACUManLand, 24, 4, "AchievementsInfo.ManLandDialog%1"},
};
constexpr double answerTime = 7;

using Found = std::bitset<64>;
// Bit i belongs to row i of Secrets(). The index is unchecked, so the table must stay within 64
// rows; it has 55.
Found FoundSoFar(const PlayerData& PD) {
  Found found;
  for (size_t i = 0; i < Secrets().size(); ++i) found[i] = Secrets()[i].earned(PD);
  return found;
}

// Also true of a world in which no secret lies, since no row then fails the test.
bool WorldDone(const PlayerData& PD, int world) {
  return std::ranges::all_of(
      Secrets(), [&](const Secret& secret) { return WorldOf(secret.area) != world || secret.earned(PD); });
}

}  // namespace

void SecretsMain::Prepare() {
  passing = {};
  ++Records;
  WhichMapWeOn();
  Invoke(&SecretsMain::CaptureOwedPets, captureDelay);
}

void SecretsMain::Frame(float seconds) {
  Now += seconds;
  for (size_t i = 0; i < std::size(wheels); ++i) {
    Turning& wheel = passing.wheels[i];
    if (wheel.speed == 0 || Now < wheel.slowsAt) continue;
    // A Mill at speed 3 drops to 2 after five seconds and to 1 after ten; that is its rest, so it
    // is cleared to 0 and Speed answers with the rest value. The next time counts from the last
    // due time, not from Now, so a long frame delays no later step.
    wheel = {wheel.speed - wheels[i].fall, wheel.slowsAt + slowsEvery};
    if (wheel.speed <= wheels[i].rest) wheel = {};
  }
  // True in the first frame after the battlefield comes back, which gives the breach another
  // chance. While it stays hidden the call does nothing, as WhichMapWeOn wants BattlefieldDisplay
  // to be 0.
  if (std::exchange(passing.hidden, PD.BattlefieldDisplay != 0)) WhichMapWeOn();
}

bool SecretsMain::Try(const Step& step) {
  const Found before = FoundSoFar(PD);
  const bool show = step();
  // Only what this step added, so nothing is paid twice, and one step may earn several. It doesn't
  // depend on `show`: Spin sets its flag even when it answers false.
  const Found earned = FoundSoFar(PD) & ~before;
  for (size_t i = 0; i < Secrets().size(); ++i) {
    if (!earned[i]) continue;
    const Secret& secret = Secrets()[i];
    PD.ACUCurrentToken += Secret::tokens;
    PD.ACUTotalToken += Secret::tokens;
    GM.NTM->UniqueAchievementNotif(secret.Title());
    if (secret.storeKey) GM.ACM->STA.UnlockAchievement(secret.storeKey);
    // The pets of the terraces and the coast let the show end first.
    if (WorldOf(secret.area) >= 8) {
      CaptureOwedPets();
    } else if (WorldOf(secret.area) >= 6) {
      Invoke(&SecretsMain::CaptureOwedPets, captureDelay);
    }
  }
  return show;
}

void SecretsMain::WhichMapWeOn() {
  if (PD.BattlefieldDisplay == 0 && PD.AreaSelected == breachArea && !PD.ACUThisIsIt) DelayAW9A9AC();
}

void SecretsMain::ResetAllAnimationSpd() {
  passing.wheels = {};
}

// Not a mere question: a true answer also books the time, so ask only when the show will really
// start.
bool SecretsMain::CanPlayAnim(double seconds) {
  if (Now < passing.showUntil) return false;
  passing.showUntil = Now + seconds;
  return true;
}

bool SecretsMain::Collect(int32_t& flag, int32_t& counter, int all, int earned) {
  if (flag != 0) return false;
  flag = 1;
  // With all = 10 and earned = 11, the tenth find takes the counter from 9 to 10 and on to 11.
  // `earned` must reach the mark in the secret's row.
  if (++counter == all) counter = earned;
  return true;
}

// Worlds 1 to 5

bool SecretsMain::Spin(Wheel wheel) {
  PD.*wheels[wheel].flag = 1;
  Turning& turning = passing.wheels[wheel];
  if (turning.speed >= wheels[wheel].fastest) return false;
  if (turning.speed == 0) turning.slowsAt = Now + slowsEvery;
  // The first push counts from 1 even where the rest is lower: the WaterWheel goes from 0.2 to
  // 1.2.
  turning.speed = std::max(turning.speed, 1.f) + wheels[wheel].rise;
  return true;
}

float SecretsMain::Speed(Wheel wheel) const {
  return std::max(passing.wheels[wheel].speed, wheels[wheel].rest);
}

bool SecretsMain::Knock(Door door) {
  Talk& talk = passing.doors[door];
  if (Now < talk.until) return false;
  talk = {std::min(talk.knocks + 1, doors[door].answers), Now + answerTime};
  if (talk.knocks == doors[door].answers) PD.*doors[door].flag = 1;
  return true;
}

QString SecretsMain::Speech() const {
  if (PD.AreaSelected == monkArea && CrystalsShown() && !PD.ACUChooseWithYourHeart)
    return Text("Achievements.MonkDialog");
  for (size_t i = 0; i < std::size(doors); ++i) {
    const Talk& talk = passing.doors[i];
    if (PD.AreaSelected != doors[i].area || Now >= talk.until) continue;
    const int line = 2 * talk.knocks - (talk.until - Now > answerTime / 2);
    return Text(qPrintable(QString(doors[i].lines).arg(line)));
  }
  return {};
}

bool SecretsMain::PushMountain() {
  float& height = PD.ACUW3A8MoutainValue;
  const bool gives = Now >= passing.mountainRestsUntil && height > 0;
  if (gives) {
    passing.mountainRestsUntil = Now + 0.05;
    height = std::max(0.f, height - 0.02f);
  }
  // From 1, the 25th push of 0.02 leaves about 0.5. The limit of 0.51 leaves room for float
  // rounding, and 24 pushes leave 0.52.
  if (height < 0.51f) PD.ACUDidIJustMovedIt = 1;
  return gives;
}

bool SecretsMain::ToggleWindow(int window) {
  bool& open = passing.windowOpen[window];
  open = !open;
  if (!open && ++PD.ACUAtLeastItsFunny == 10) PD.ACUAtLeastItsFunny = 11;
  return true;
}

bool SecretsMain::LookThroughTelescope() {
  if (PD.GameOver != 0 || GM.Dice.Range(0.0, 100.0) < 80) return false;
  PD.ACUTheyExist = 1;
  return true;
}

bool SecretsMain::LightFlame(int32_t& flame) {
  if (flame != 0 || PD.ACUHighwayToHell != 0) return false;
  flame = 1;
  PD.ACUHighwayToHell = PD.ACUW5A9FlameLeft != 0 && PD.ACUW5A9FlameRight != 0;
  return true;
}

// The chains

bool SecretsMain::Meditate() {
  if (!PD.ACUBeginningOfLife || PD.ACUMeditationAboutLife) return false;
  PD.ACUMeditationAboutLife = 1;
  passing.thunderUntil = Now + 1.5;
  return true;
}

bool SecretsMain::ChooseCrystal(int colour) {
  if (!PD.ACUMeditationAboutLife || PD.ACUChooseWithYourHeart) return false;
  PD.ACUCrystalColorChoice = colour;
  PD.ACUChooseWithYourHeart = 1;
  return true;
}

bool SecretsMain::Stoke() {
  constexpr double coughs[] = {1.2, 2.4, 1.8, 3, 3};
  int32_t& starts = PD.ACUTheStokerMethod;
  // `starts` is also the index into coughs, so its range is checked before use. The fifth start
  // brings it to 5, the mark of TheStokerMethod, and later ones are refused.
  if (!PD.ACURebbotTheSupplyLine || starts < 0 || starts >= std::ssize(coughs) || Stoking()) return false;
  passing.stokingUntil = Now + coughs[starts++];
  return true;
}

bool SecretsMain::LaunchNuke() {
  if (!PD.ACUGiveThemHell) return false;
  // Set before the show is asked for, so the secret is earned even if another show is still on.
  PD.ACUTacticalNukeIncoming = true;
  if (!CanPlayAnim(14)) return false;
  ++PD.StartedNukes;
  Invoke(&SecretsMain::StartNukeExplosion, 6);
  return true;
}

// A rocket that nobody sees arrive stays on its way.
void SecretsMain::StartNukeExplosion() {
  if (PD.AreaSelected != siloArea || !PD.ACUISayWeTakeItOffAnd || PD.StartedNukes <= 0) return;
  --PD.StartedNukes;
  ++Explosions;
}

void SecretsMain::DelayAW9A9AC() {
  Invoke(&SecretsMain::AW9A9Breach, 3.5);
}

void SecretsMain::AW9A9Breach() {
  // The area is checked again because the player may have left during the delay. The assignment
  // yields true, which is the step's answer.
  if (PD.CurrentArea == breachArea && BreachReady()) Try([this] { return PD.ACUThisIsIt = true; });
}

bool SecretsMain::BreachReady() const {
  return PD.ACUISayWeTakeItOffAnd && std::ranges::all_of(PD.ACUBeacons, std::identity()) &&
         std::ranges::all_of(PD.ACUWomenAndChildrenFirst, std::identity());
}

void SecretsMain::CaptureOwedPets() {
  // Nothing is lost by leaving here: what is owed is worked out from the record, so a later call
  // makes up for it. Capture skips pets already owned, which makes repeated calls harmless.
  if (PD.acPetsDrop) return;
  if (PD.ACUBeFriendWithLife) Capture(Pet::dragon);
  if (WorldDone(PD, 7)) Capture(81, "WORLD7PETCAPTURED");
  if (WorldDone(PD, 8)) Capture(103, "WORLD8PETCAPTURED");
  if (PD.ACUThisIsIt && BreachReady()) Capture(139);
}

void SecretsMain::Capture(int pet, const char* storeKey) {
  if (Pet::Owned(PD.PetsCollection[pet])) return;
  PD.PetsCollection[pet].CaptureCurrent += 1;
  GM.PETM->Capture->PetCaptured(pet);
  if (storeKey) GM.ACM->STA.UnlockAchievement(storeKey);
}
