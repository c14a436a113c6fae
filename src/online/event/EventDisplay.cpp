/*
 * Runs the window of the boss event from the last overview the server sent. Requests go out
 * through Ask, one at a time, and Delay blocks the next until an overview, a new connection or the
 * timeout clears it. displayData takes in each overview; between two of them Frame counts the
 * boss's time down and NextPhase works out the next phase itself, until the server's word replaces
 * it. The getters at the end derive their texts and bars from this state.
 */
#include "EventDisplay.h"

#include <QDateTime>
#include <algorithm>
#include <cmath>

#include "BossLeaderboardMain.h"
#include "CosmeticMain.h"
#include "Durations.h"
#include "EventReward.h"
#include "Form.h"
#include "OpenCloseFeature.h"
#include "Ranking.h"
#include "Setting.h"
#include "Share.h"
#include "Text.h"
#include "Tutorial.h"
#include "WsClient.h"

namespace {

using enum MessageType;
using enum BossStatus;

// The server's eventStatus is stored in the same variable and read through these names, so their
// order is part of the protocol.
enum StatusWindow { None, NoAnswer, Maintenance, Cheater, Announced, UpdateRequired, LaterSeason };

// Pictures repeat after eleven bosses: boss 10 has picture 10, boss 11 picture 0 and boss 12
// picture 1.
constexpr int bossPictures = 11;
constexpr int chargesOfAHit = 10;
// Far more than can be earned, and few enough for the powers that the bonuses make of them.
constexpr int mostEventPoints = 50'000;

// Indexed by Hit, in the same order as the list that ChargedHits returns.
const MessageType hits[] = {HIT_BOSS, HIT_BOSS_MEDIUM_CHARGES, HIT_BOSS_HIGH_CHARGES, HIT_BOSS_ALL_CHARGES};
const char* const barColors[] = {"#17f500", "#97d600", "#d6d400", "#d69f00", "#d64c00", "#d60065", "#41001e"};

FactRow Fighter(const QString& name, qint64 damage) {
  return {.name = CutName(name, 14, "..", 17), .value = Form::Numb(damage, Form::precise)};
}

QString Announcement() {
  const QDateTime start = QDateTime::fromString(Setting("bossSeason.start"), Qt::ISODate);
  return "<b>" + Text("EventDisplay.EventTitle") + "</b>\n" +
         Text("EventDisplay.EventStartEnd", start.toString("yyyy-MM-dd HH:mm"), EventDisplay::bossMax) +
         "\n" + Text("EventDisplay.TestTempMsg");
}

}  // namespace

EventDisplay::EventDisplay(GameManager& gm)
    : Manager(gm),
      UpgradeShelf(new BossUpgrades(*this, gm)),
      ShopShelf(new GoldenSoulShop(*this, gm)),
      PointShelf(new EventPoints(*this, gm)) {}

void EventDisplay::Start() {
  connect(GM.wsClient, &WsClient::Opened, this, [this] {
    // Clears Delay as well. A request that was lost with the old connection would otherwise make
    // Ask refuse the one below.
    CloseConnectingWaitingBoxes();
    // Also while the window is closed: the button over the battle tells the charges.
    if (GM.HasGame()) CallServ();
  });
  GM.wsClient->On<BossOverviewMessage>([this](const auto& message) { displayData(message); });
  GM.wsClient->On<HitResultMessage>([this](const auto& message) {
    lastHit = message.damage;
    // Grows with each hit, so two hits of equal damage can still be told apart.
    hitsLanded += 1;
  });
  ShopShelf->Listen();
}

void EventDisplay::Prepare() {
  CloseConnectingWaitingBoxes();
  phaseIsNew = false;
}

bool EventDisplay::IsOpen() const {
  return GM.OCF->IsOpen("MPEvent");
}

void EventDisplay::Opened() {
  // Raises 0, which the button reads as never looked at, to 1, and leaves higher values alone.
  PD.EventChecked = std::max(PD.EventChecked, 1);
  GM.EVR->CloseRewardBox();
  CloseAll();
  CloseManuallyConnectingWaitingBoxes();
  // Sent past Ask, so it goes out even while another request is pending, and it doesn't block the
  // player's next one. The waiting box comes after 0.2 seconds instead of 1.
  if (GM.wsClient->Send(REQUEST_BOSS_OVERVIEW)) Invoke(&EventDisplay::OpenConnectingWaitingBoxes, 0.2);
}

void EventDisplay::CloseAll() {
  page = Fight;
  ShopShelf->CloseBuffDisplay();
}

void EventDisplay::OpenPage(Page wanted) {
  const bool wasOpen = page == wanted;
  CloseAll();
  // Asking for the page that is already open closes it: CloseAll has gone back to Fight, and it
  // stays there.
  if (wasOpen || wanted < Fight || wanted > Ranking) return;
  page = wanted;
  UpgradeShelf->Unselect();
  ShopShelf->Unselect();
  PointShelf->Unselect();
  if (page == Rewards) GM.EVR->ShowTable(EventReward::BossRanks);
  if (page == Ranking) GM.ELB->Show(BossLeaderboardMain::Boss);
}

// Requests

bool EventDisplay::Ask(MessageType type, std::initializer_list<Json> values) {
  // False means that nothing was sent. Otherwise the waiting box opens after 1 second and gives up
  // 5 seconds later, so without an answer Delay lasts 6 seconds.
  if (Delay || !GM.wsClient->Send(type, values)) return false;
  Delay = true;
  Invoke(&EventDisplay::OpenConnectingWaitingBoxes, 1);
  return true;
}

void EventDisplay::CallServ() {
  // The time is reset only if the request went out; if not, Frame tries again in the next frame.
  if (Ask(REQUEST_BOSS_OVERVIEW)) timeToUpdate = 0;
}

void EventDisplay::hitBoss(Hit hit) {
  // value gives false for an index outside the list, so a wrong number from the caller never
  // reaches the array.
  if (ChargedHits().value(hit)) Ask(hits[hit]);
}

void EventDisplay::claimReward() {
  Ask(CLAIM_BOSS_REWARD);
}

void EventDisplay::OpenConnectingWaitingBoxes() {
  CancelInvoke(&EventDisplay::ConnectingWaitingResult);
  waitingBox = Waiting;
  Invoke(&EventDisplay::ConnectingWaitingResult, 5);
}

void EventDisplay::ConnectingWaitingResult() {
  // Passing no reward lets the missing answer show, unless the last overview told of cheating, a
  // needed update or a later season, which come first.
  updateEventStatusWindow(NoAnswer, false);
  ShopShelf->CloseBuffDisplay();
  waitingBox = Failed;
  Delay = false;
}

void EventDisplay::CloseManuallyConnectingWaitingBoxes() {
  // Only the failed box can be dismissed by hand. One that still waits closes with the answer or
  // the timeout.
  if (waitingBox == Failed) waitingBox = NotWaiting;
}

void EventDisplay::CloseConnectingWaitingBoxes() {
  CancelInvoke(&EventDisplay::OpenConnectingWaitingBoxes);
  CancelInvoke(&EventDisplay::ConnectingWaitingResult);
  waitingBox = NotWaiting;
  Delay = false;
}

// The overview

void EventDisplay::displayData(const BossOverviewMessage& message) {
  qInfo("BossCount : %d || BossStatus : %d || SeasonCount : %g || EventStatus : %d", message.bossCount,
        message.bossStatus, message.seasonCount, message.eventStatus);
  Overview = message;
  // Later code compares the count with 0 and bossMax, so it must stay between them.
  Overview.bossCount = std::clamp(message.bossCount, 0, bossMax);
  Heard = true;
  TakeEventPoints();
  updateEventStatusWindow(message.eventStatus, message.claimableReward);
  // Count 0 means that there is no boss yet; timer and health bars then keep their old values.
  if (Overview.bossCount != 0) {
    // The health is split into bars of bossMaxHp: 250 left of 100 makes ceil(2.5) = 3 bars. The
    // limit of 2e9 is applied before the cast, as a larger number wouldn't fit an int. A maximum
    // of 0 must not be divided by.
    if (message.bossMaxHp > 0)
      bossLevelup = int(std::clamp(std::ceil(message.bossCurrentHp / message.bossMaxHp), 1.0, 2e9));
    bossTimer = message.bossLifetimeInSeconds;
    // This flag stands for a refill that NextPhase assumed; now the real charges are known.
    chargesRefilled = false;
  }
  if (page == Upgrades && UpgradeShelf->Selected() < 0) UpgradeShelf->Select(0);
  // Goes back to the fight page, whichever page was open.
  if (message.claimableReward) CloseAll();
  CloseConnectingWaitingBoxes();
  if (IsOpen() && message.eventStatus == 0 && message.seasonCount == currentSeason)
    GM.TUT->MultiplayerTutoPart1();
}

void EventDisplay::TakeEventPoints() {
  const int normal = std::clamp(Overview.bossEventPoints, 0, mostEventPoints);
  const int special = std::clamp(Overview.specialEventPoints, 0, mostEventPoints);
  // Overviews come often, and without a change the bonuses needn't all be worked out again.
  if (normal == PD.CurrentEventPoint && special == PD.CurrentSpecialEventPoint) return;
  PD.CurrentEventPoint = normal;
  PD.CurrentSpecialEventPoint = special;
  if (!GM.AtTitle()) GM.UpdateEveryStatsBonuses();
}

void EventDisplay::updateEventStatusWindow(int eventStatus, bool claimReward) {
  // The first match wins. A reward to claim hides the notices about updates and seasons but not
  // the one about cheating, and the server's own status shows only if nothing else applies.
  statusWindow = Overview.cheater                       ? Cheater
                 : claimReward                          ? None
                 : Overview.version > PD.GameVersion    ? UpdateRequired
                 : Overview.seasonCount > currentSeason ? LaterSeason
                                                        : eventStatus;
}

// The clock

void EventDisplay::Frame(float seconds) {
  // While the clock is held the timer is set to half an hour in every frame, so it can't run out
  // and start a phase.
  bossTimer = ClockHeld() ? anHour / 2 : bossTimer - seconds;
  // Runs with the window closed, too. The timer may stay below zero for several frames, and
  // phaseIsNew keeps them from each starting another phase.
  if (bossTimer < 0 && BossPresent() && !phaseIsNew) NextPhase();
  if (!IsOpen()) return;
  timeToUpdate += seconds;
  // Asks every 30 seconds before the season's first boss, every 120 after that.
  if (timeToUpdate >= (PreSeason() ? 30 : 120)) CallServ();
}

void EventDisplay::NextPhase() {
  phaseIsNew = true;
  Invoke(&EventDisplay::StopWaiting, 2);
  // A round without a kill takes 19 hours: ACTIVE for 17, ESCAPED for 1, DEAD for 1, then the next
  // boss with full charges. The count can't pass bossMax here, since Frame calls this only while
  // BossPresent, which is false for the last boss once it is no longer ACTIVE.
  if (InPhase(DEAD)) {
    Overview.bossStatus = int(ACTIVE);
    Overview.bossCount += 1;
    Overview.currentEnergy = Overview.maxEnergy;
    chargesRefilled = true;
    bossTimer = 17 * anHour;
  } else if (InPhase(ACTIVE) || InPhase(ESCAPED)) {
    Overview.bossStatus = int(InPhase(ACTIVE) ? ESCAPED : DEAD);
    bossTimer = anHour;
  }
}

void EventDisplay::StopWaiting() {
  // Two seconds after the change the server is asked for the true state. With the window closed,
  // the assumed one stays and the timer runs on from it.
  if (IsOpen()) CallServ();
  phaseIsNew = false;
}

bool EventDisplay::PreSeason() const {
  return Overview.bossCount == 0 && Overview.seasonCount == currentSeason;
}

bool EventDisplay::SeasonFinished() const {
  return Overview.bossCount == bossMax && !InPhase(ACTIVE);
}

// What is shown

bool EventDisplay::ButtonHighlight() const {
  return GM.wsClient->Connected() &&
         (PD.EventChecked == 0 || Claimable() || (chargesRefilled && BossPresent() && !ClockHeld()));
}
QString EventDisplay::ButtonText() const {
  if (!GM.wsClient->Connected()) return {};
  if (PD.EventChecked == 0) return Text("BattleFightUI.MPSeasonChecked");
  // Shortens "10 / 20" to "10/20" for the button.
  return BossPresent() && !ClockHeld() ? ChargesText().remove(' ') : QString();
}

QString EventDisplay::Status() const {
  switch (statusWindow) {
    case NoAnswer:
      return Text("EventDisplay.NoConnection");
    case Maintenance:
      return Text("EventDisplay.Maintenance");
    case Cheater:
      return Text("EventDisplay.Cheater");
    case Announced:
      return Announcement();
    case UpdateRequired:
      return Text("EventDisplay.UpdateRequired");
    case LaterSeason:
      return Text("EventDisplay.EventEnd");
  }
  return {};
}
bool EventDisplay::Unanswered() const {
  return statusWindow == NoAnswer;
}
QString EventDisplay::SeasonNotice() const {
  return PreSeason() ? Announcement() : SeasonFinished() ? Text("EventDisplay.SeasonFinished") : QString();
}

int EventDisplay::BossPicture() const {
  return Overview.bossCount % bossPictures;
}
bool EventDisplay::BossPresent() const {
  return Overview.bossCount != 0 && !SeasonFinished();
}
bool EventDisplay::BossActive() const {
  return BossPresent() && InPhase(ACTIVE);
}
QString EventDisplay::BossCountText() const {
  return QString("%1/%2").arg(Overview.bossCount).arg(bossMax);
}
QString EventDisplay::BossNameText() const {
  return Overview.bossName.left(100) + QString(" (T%1)").arg(Overview.bossLevel);
}
QString EventDisplay::BossTimerText() const {
  return Form::Timespan(std::clamp(bossTimer, 0.0, 2e9), Form::ShowTimeUpTo::Hours, true, true);
}
QString EventDisplay::BossHpText() const {
  // Counts the bars beyond the current one and stops at 5: 3 bars give "(+2)", 9 give "(+5)".
  return Form::Numb(HealthLeft(), Form::wide) + " / " + Form::Numb(Overview.bossMaxHp, Form::wide) +
         (bossLevelup >= 2 ? QString(" (+%1)").arg(std::min(5, bossLevelup - 1)) : QString());
}
double EventDisplay::BossHpSlider() const {
  // A remainder of 1 or less is drawn as an empty bar.
  return HealthLeft() > 1 ? Share(HealthLeft(), Overview.bossMaxHp) : 0;
}
QStringList EventDisplay::BarColors() const {
  // Takes two neighbouring colours: 3 bars give entries 2 and 3. From 6 bars on it stays at
  // entries 5 and 6, the last of the seven.
  const int bar = std::clamp(bossLevelup, 1, 6);
  return {barColors[bar - 1], barColors[bar]};
}
QList<FactRow> EventDisplay::Buffs() const {
  const auto percent = [](int value) { return value > 0 ? Form::Percent(value, Form::precise) : QString(); };
  QList<FactRow> buffs;
  for (const CommunityBuff& buff : communityBuffs)
    buffs << FactRow{.icon = buff.icon,
                     .name = Text(buff.title),
                     .value = percent(Overview.*buff.now),
                     .remark = percent(Overview.*buff.next)};
  return buffs;
}
QList<FactRow> EventDisplay::TopDamage() const {
  QList<FactRow> fighters;
  // The entries may be missing from an overview, and then the list is empty.
  if (const auto& entries = Overview.bossLeaderboardTo.entries)
    for (size_t place = 0; place < std::min<size_t>(entries->size(), 10); ++place)
      fighters << Fighter((*entries)[place].playerName, (*entries)[place].damage);
  return fighters;
}
FactRow EventDisplay::OwnDamage() const {
  return Fighter(GM.device.player.getUsername(), Overview.damage);
}

QString EventDisplay::Dress() const {
  return GM.COM->Dress(PD.CosmeticEquipped);
}
QString EventDisplay::PlayerExpText() const {
  // Fifteen digits keep whole numbers below 1e15 from being written with an exponent.
  return QString("%1 / %2").arg(Overview.exp, 0, 'g', 15).arg(Overview.expUntilNextLevel, 0, 'g', 15);
}
double EventDisplay::PlayerExpSlider() const {
  return Share(Overview.exp, Overview.expUntilNextLevel);
}
QString EventDisplay::ChargesText() const {
  return QString("%1 / %2").arg(Overview.currentEnergy).arg(Overview.maxEnergy);
}
double EventDisplay::EnergySlider() const {
  return Share(Overview.currentEnergy, Overview.maxEnergy);
}
QString EventDisplay::CurrencyText() const {
  return Form::Full(Overview.currency);
}
QString EventDisplay::GoldenSoulText() const {
  return Form::Numb(Overview.goldenSouls, Form::precise);
}
QString EventDisplay::NextAttackDmgText() const {
  return Form::Numb(Overview.nextHitDamage);
}
QString EventDisplay::NextExpText() const {
  return Form::Numb(Overview.nextHitExp);
}
QList<bool> EventDisplay::ChargedHits() const {
  const bool enough = Overview.currentEnergy >= chargesOfAHit;
  // The first three hits need 10 charges each, the last any number but 0: with 4 charges only the
  // last is open. hitBoss relies on this list, too.
  return {enough, enough, enough, Overview.currentEnergy != 0};
}
QString EventDisplay::AnimationDamageText() const {
  return Form::Numb(lastHit);
}
bool EventDisplay::Claimable() const {
  return Overview.claimableReward && !RewardProcessing();
}
bool EventDisplay::RewardProcessing() const {
  // While the boss counts as ESCAPED the reward is still being worked out, and Claimable holds it
  // back.
  return Overview.bossCount != 0 && InPhase(ESCAPED);
}
