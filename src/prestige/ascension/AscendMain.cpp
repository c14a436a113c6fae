/*
 * Decides when an ascension, a restart or a reset of the perks is offered, and words what the
 * window says about it. Offered picks the offer from the time and the level, Obstacle may still
 * hold it back, and Confirm tests both again before it hands over to ClickAscend or
 * ResetPerkNoReset. The requirement is a number kept in the player's data, so
 * CalculateAscExpRequired has to run whenever the count of ascensions has changed. The texts of
 * the question look at the count as it will be after the offer, not as it is.
 */
#include "AscendMain.h"

#include "AscensionMilestones.h"
#include "AudioManager.h"
#include "ChallengeMain.h"
#include "Form.h"
#include "ReincarnationShop.h"
#include "ShowUnlock.h"
#include "Steps.h"
#include "Tutorial.h"

// The requirement, the milestones, and what the window offers and asks.

namespace {

constexpr double settleTime = 15;     // of a new ascension, in which nothing is offered
constexpr double shortestTime = 60;   // of an ascension
constexpr double restartTime = aDay;  // for so long it can be begun anew
constexpr double arrivalTime = 4;

// What its text speaks of, in that order.
QList<TextValue> Gifts(const AscensionMilestone& milestone) {
  const auto [speed, more, fewer, weaker] = milestone.waves;
  QList<TextValue> gifts;
  for (const int gift : {speed, more, fewer})
    if (gift != 0) gifts << '+' + QString::number(gift);
  if (weaker != 0) gifts << '-' + QString::number(weaker) + '%';
  // A factor is shown by its distance from 1, without its sign: 1.05 gives 5% and 0.9 gives 10%. A
  // gain of nothing is left out, so the list holds just the gifts that are there.
  for (const double gain : {milestone.each.share, milestone.each.factor - 1})
    if (gain != 0) gifts << QString::number(std::abs(100 * gain)) + '%';
  if (const char* row = ReincarnationShop::RowKeptFrom(milestone.count)) gifts << Text(row);
  return gifts;
}

QString Numbered(int count) {
  return Text("AscendMain.Ascension", count);
}

double EarlyRequirement(int count) {
  // The base grows by 0.01 with each ascension up to 1.1, reached at 5. For 2 it is 1.07 squared
  // times 4500, which is 5152.05 and rounds up to 5153.
  return count <= 0 ? 2500 : std::ceil(Pow(Min(1.1, 1.05 + 0.01 * count), count) * (750 * count + 3000));
}

double LateRequirement(int count, double reduction) {
  // The two curves meet at 35, where 130,000 has grown by 1.125 seventeen times to about 962,800;
  // from there on it grows by 1.15. The reduction comes before rounding up.
  return std::ceil((count <= 35 ? Pow(1.125, count - 18) * 130'000 : Pow(1.15, count - 35) * 962'800) *
                   reduction);
}

}  // namespace

AscendMain::AscendMain(GameManager& gm)
    : Shop(gm,
           {.currency = {"icon/ascension-point",
                         [&gm]() -> LargeNumber { return std::max(0, gm.PD.AscensionPoint); },
                         [](LargeNumber) {}},
            .greeting =
                [this] { return Text(WithoutReset() ? "AscendMain.PerksStay" : "AscendMain.PerksReturn"); },
            .bought = [this] { CalculateAscPoint(); }}) {
  AddPerks();
  // The phrases keep a reference to their row, which holds because the table is a constant that
  // lasts as long as the program.
  for (const AscensionMilestone& row : ascensionMilestones)
    Milestones << new PrestigeStep(
        *this, PD.AscensionCount, row.count, row.icon, [&row] { return Numbered(row.count); },
        [this, &row] {
          // The first speaks of the souls, too.
          return Fill(Text(Indexed("AscendMain.AscensionCountDesc", row.text)),
                      Gifts(row) << Form::Full(BaseSouls()));
        });
}

void AscendMain::Prepare() {
  Shop::Prepare();
  EndArrival();
  evolutions.clear();
  CloseRefundBox();
  CalculateAscExpRequired();
  // A way up that is already open when the game is prepared is no news.
  seen = GM.SHU->Unlocked(ShowUnlock::Ascension);
}

void AscendMain::Opened() {
  seen = true;
  CalculateAscPoint();
}

bool AscendMain::News() const {
  return !seen || (Offered() == Ascension && RequirementMet()) || PerkAffordable();
}

void AscendMain::CalculateAscExpRequired() {
  const int count = PD.AscensionCount;
  double& required = PD.AscensionReincLevelRequired;
  if (InLeague(PD)) {
    // In the league the steep curve starts after 9: 10 ascensions ask for 75,000.
    required = count <= 9 ? EarlyRequirement(count) : std::ceil(Pow(1.5, count - 9) * 50'000);
  } else if (count <= 12) {
    required = EarlyRequirement(count);
  } else if (count <= 17) {
    // One number for each count from 13 to 17, so 13 reads the first and 17 the last.
    required = std::array{46'200, 53'000, 67'500, 95'000, 112'500}[count - 13];
  } else {
    // The share taken off compounds: a step of 0.02 at level 3 would leave 0.98 cubed, about
    // 0.941.
    const double reduction = Pow(1 - EvolutionStep(PD, &PlayerData::SPAscReqReduc), PD.SPAscReqReduc);
    required = LateRequirement(count, reduction);
    PD.AscensionReincLevelMinusOne = LateRequirement(count - 1, reduction);
  }
}

bool AscendMain::RequirementMet() const {
  return PD.ReincarnationLevel >= PD.AscensionReincLevelRequired;
}
bool AscendMain::WithoutReset() const {
  return PD.AscensionCount >= nothingResetAt || PD.Transcendence >= 1;
}

// Asking

AscendMain::Offer AscendMain::Offered() const {
  if (WithoutReset()) return PD.ASCResetTime >= perkResetTime ? PerkReset : Nothing;
  const double time = PD.CurrentAscensionTimer;
  // Before 15 seconds nothing is offered, then a restart. An ascension takes its place after 60
  // seconds if the level suffices, and after a day even if it doesn't; Obstacle then says what is
  // lacking.
  if (time < settleTime) return Nothing;
  return time >= restartTime || (time > shortestTime && RequirementMet()) ? Ascension : Restart;
}

// Empty if nothing is in the way.
QString AscendMain::Obstacle(Offer offer) const {
  if (offer == Ascension && !RequirementMet())
    return Text("AscendMain.AscensionCondition") + "<color=red>" + RequiredText() + "</color>";
  if ((offer == Ascension || offer == Restart) && PD.ExpeditionCurrent != 0)
    return Text("AscendMain.CantAscendWhileExpedition");
  return {};
}

void AscendMain::ClickRefundSetting() {
  // Zero stands for on, and any other value turns back to zero.
  PD.RefundUpgradeOnAscension = PD.RefundUpgradeOnAscension == 0;
}

// The game has gone on behind the question, so all is tested again.
bool AscendMain::Confirm(Offer offer) {
  // A restart is also accepted while an ascension is offered. Nothing has to be refused by name,
  // since it equals the offer while none is made.
  const bool offered = offer == Offered() || (offer == Restart && Offered() == Ascension);
  if (offer == Nothing || !offered || !Obstacle(offer).isEmpty()) return false;
  if (offer == PerkReset) {
    ResetPerkNoReset();
    return true;
  }
  // Worded before ClickAscend raises the count, so that it names the souls for the ascension being
  // paid.
  arrival = offer == Restart ? Text("AscendMain.Restarted") : Text("AscendMain.Gains", Form::Full(Souls()));
  Invoke(&AscendMain::EndArrival, arrivalTime);
  GM.ADM->PlaySound("AudioEffectAscension");
  ClickAscend(offer == Restart ? Restarted : Rewarded);
  return true;
}

void AscendMain::CloseEvoBox() {
  if (evolutions.isEmpty()) return;
  evolutions.removeFirst();
  GM.TUT->PointAtEvolution();
}

// What windows show

QString AscendMain::Title() const {
  return Numbered(PD.AscensionCount);
}

QString AscendMain::RequiredText() const {
  return Text("AscendMain.AscRequired", Form::Numb(PD.ReincarnationLevel, {.limit = 12, .dec = 3}),
              Form::Numb(PD.AscensionReincLevelRequired, {.limit = 12, .dec = 3}));
}
double AscendMain::RequiredShare() const {
  return RequirementMet() ? 1 : PD.ReincarnationLevel / PD.AscensionReincLevelRequired;
}

QString AscendMain::ButtonInformationText() const {
  const auto left = [](double seconds, const char* text) -> QString {
    return Form::Timespan(seconds) + '\n' + Text(text);
  };
  switch (Offered()) {
    case Ascension:
      return Text("AscendMain.ClickToAscendCondition");
    case Restart:
      // Offered turns to an ascension at restartTime, so the time left here is above zero.
      return left(restartTime - PD.CurrentAscensionTimer, "AscendMain.LeftToReset");
    case PerkReset:
      return Text("AscendMain.ClickResetPerk");
    case Nothing:
      break;
  }
  if (WithoutReset()) return left(perkResetTime - PD.ASCResetTime, "AscendMain.LeftToResetPerk");
  return Text("AscendMain.Initializing", Form::Full(settleTime - PD.CurrentAscensionTimer));
}

bool AscendMain::PerkAffordable() const {
  return std::ranges::any_of(Tiles,
                             [](const ShopTile* perk) { return perk->ForSale() && perk->Affordable(); });
}

QString AscendMain::Question(Offer offer) const {
  if (offer == Restart) return Text("AscendMain.AscensionRestartInfo");
  const QString lost = GM.CHAM->SoulsLost(CountAfter(offer));
  return Text("AscendMain.AscensionPopUpInfo", Form::Full(Souls())) +
         (lost.isEmpty() ? Text("AscendMain.AscensionConfirmation") : lost);
}

QString AscendMain::Goes(Offer offer) const {
  const bool equipment = !EquipmentStays(PD, CountAfter(offer));
  // Warns just when levels can be lost: from 6 ascensions on, until the count after the offer is
  // 15. Going from 14 to 15 keeps them, a restart at 14 doesn't.
  const bool cardLevels = PD.AscensionCount >= 6 && CountAfter(offer) < cardLevelsStayAt;
  const QString areas = Text(offer == Restart ? "AscendMain.AreasAlone" : "AscendMain.AreasAndLayers");
  QString points;
  // Limits this to the first ascension, as the second already brings the count to pointsStayAt.
  if (offer == Ascension && CountAfter(offer) < pointsStayAt && PD.ReincarnationPointCurrentBD >= 1)
    points =
        "• " + Text("ChallengeMain.ReincarnationPoints", Form::Numb(PD.ReincarnationPointCurrentBD)) + '\n';
  return (equipment ? Text("AscendMain.Equipment") : QString()) + points + Text("AscendMain.Goes", areas) +
         (cardLevels ? Text("AscendMain.CardLevels") : QString());
}

QString AscendMain::Stays(Offer offer) const {
  const bool equipment = EquipmentStays(PD, CountAfter(offer));
  const QString shop = offer == Restart ? Text("OpenCloseFeature.ReincarnationShop")
                                        : Text("AscendMain.FirstLayer", Text("ReincarnationShop.Row1Title"));
  return (equipment ? Text("AscendMain.KeptEquipment") : QString()) + Text("AscendMain.Stays", shop) +
         (CountAfter(offer) >= cardLevelsStayAt ? Text("AscendMain.CardLevels") : QString()) + SwitchedOff();
}

QString AscendMain::SwitchedOff() const {
  QStringList switches;
  if (PD.AutoTalentSetting > 0) switches << Text("BattleTalents.AutoTalentTitle");
  if (PD.AutoLoadoutSetting > 0) switches << Text("BattleTalentLoadout.AutoLoadoutTitle");
  if (PD.AutoConversionLevel > 0) switches << Text("SoulMain.AutoMaterialConversionTitle");
  // Only a transcendence takes these flags, and nothing else asks once ascensions reset nothing.
  if (WithoutReset() && std::ranges::count(PD.TownAutoBuild, 1) > 0)
    switches << Text("SoulMain.AutoBuildTownTitle");
  return switches.isEmpty() ? QString() : Text("AscendMain.SwitchedOff", switches.join(", "));
}

bool AscendMain::RefundOn() const {
  return PD.RefundUpgradeOnAscension == 0;
}
QString AscendMain::Refusal() const {
  return Obstacle(Offered());
}
QString AscendMain::Evolution() const {
  // Gives an empty string when none is waiting.
  return evolutions.value(0);
}
