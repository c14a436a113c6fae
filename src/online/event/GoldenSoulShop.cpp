/*
 * Sells buffs, upgrades and potions for golden souls. Three tables lie end to end as tiles 0-2,
 * 3-6 and 7-8, and the selected number is looked up in each of them. OnCounter decides what is for
 * sale and at what price, ClickBuyBuff checks this and sends the order through the event, and the
 * handlers set up in Listen take the server's results. The list of a buff's buyers has its own
 * path: RequestBuffDisplay asks, and the answer fills buyers.
 */
#include <algorithm>
#include <limits>

#include "EventDisplay.h"
#include "Form.h"
#include "Text.h"
#include "Typed.h"
#include "WsClient.h"

using enum MessageType;
using O = BossOverviewMessage;

// The position is the tile number, the number RequestBuffDisplay takes, and the index in the key
// of the list's title.
const CommunityBuff communityBuffs[] = {
    {"boss/banner-damage", "EventDisplay.GoldenBuffDamageTitle", "EventDisplay.GoldenBuffDamageDesc", "dmg",
     BUY_DMG_BUFF, &O::buffDamagePercent, &O::buffDamagePercentNext},
    {"boss/banner-exp", "EventDisplay.GoldenBuffExpTitle", "EventDisplay.GoldenBuffExpDesc", "exp",
     BUY_EXP_BUFF, &O::buffExpPercent, &O::buffExpPercentNext},
    {"boss/banner-potato", "EventDisplay.GoldenBuffCurrencyTitle", "EventDisplay.GoldenBuffCurrencyDesc",
     "currency", BUY_CURRENCY_BUFF, &O::buffCurrencyPercent, &O::buffCurrencyPercentNext},
};

namespace {

constexpr int buffLimit = 1000;  // percent
constexpr int leastInvested = 200, mostInvested = 10'000;
constexpr int upgradePrice = 1000;
constexpr int currentBoss = -1;

// The level is a pointer to a member of the overview, so the same code can read and raise any
// upgrade. Without a cap of its own an upgrade can be bought once.
struct GoldenUpgrade {
  const char *icon, *title, *description;
  MessageType buy;
  int32_t O::*level;
  int cap = 1;
};
const GoldenUpgrade upgrades[] = {
    {"icon/charge", "EventDisplay.MaxChargeUpgradeTitle", "EventDisplay.MaxChargeUpgradeDesc",
     BUY_MAX_CHARGES_GOLDEN_UPGRADE, &O::maxEnergyGoldenUpgradeLevel, 6},
    {"icon/attack", "EventDisplay.UpgradeDamage", "EventDisplay.DmgSoulUpgradeDesc",
     BUY_GOLDEN_SOULS_DAMAGE_UPGRADE, &O::goldenDamageUpgradeLevel},
    {"icon/experience", "EventDisplay.UpgradeHeroExp", "EventDisplay.ExpSoulUpgradeDesc",
     BUY_GOLDEN_SOULS_EXP_UPGRADE, &O::goldenExpUpgradeLevel},
    {"icon/golden-potato", "EventDisplay.UpgradeGoldenPotato", "EventDisplay.CurrencySoulUpgradeDesc",
     BUY_GOLDEN_SOULS_CURRENCY_UPGRADE, &O::goldenCurrencyUpgradeLevel},
};
// Told apart by its address, so it must point to the row with the rising price.
const GoldenUpgrade* const maxCharge = &upgrades[0];

struct EnergyPotion {
  const char *icon, *title, *description;
  const Items& item;
};
const EnergyPotion potions[] = {
    {"icon/energy-small", "EventDisplay.SmallEnergyPotion", "EventDisplay.SmallEnergyPotionDesc",
     SmallEnergyPotion},
    {"icon/energy-big", "EventDisplay.EnergyPotion", "EventDisplay.EnergyPotionDesc", BigEnergyPotion},
};

// The three tables lie on the shelf one after the other. Null for a tile of another table.
template <class Row, int rows>
const Row* RowAt(const Row (&table)[rows], int row) {
  // Negative rows are expected: -1 is no selection, and tiles of an earlier table fall below 0
  // once the offset is taken off.
  return row >= 0 && row < rows ? &table[row] : nullptr;
}
const CommunityBuff* BuffAt(int tile) {
  return RowAt(communityBuffs, tile);
}
const GoldenUpgrade* UpgradeAt(int tile) {
  // Tile 3 becomes row 0; tile 1 becomes -2 and gives null.
  return RowAt(upgrades, tile - int(std::size(communityBuffs)));
}
const EnergyPotion* PotionAt(int tile) {
  // Tile 8 becomes row 1, as 7 tiles lie before the potions.
  return RowAt(potions, tile - int(std::size(communityBuffs) + std::size(upgrades)));
}

QString LevelText(const O& overview, const GoldenUpgrade& upgrade) {
  return QString("%1/%2").arg(overview.*upgrade.level).arg(upgrade.cap);
}

}  // namespace

void GoldenSoulShop::Listen() {
  connect(GM.wsClient, &WsClient::Opened, this, [this] {
    // A buyers' list that is open but unanswered is asked for again after a reconnect.
    if (listedBuff && !buyers) GM.wsClient->Send(GET_BUFF_BUYERS, {currentBoss, listedBuff->wireName});
  });
  GM.wsClient->On<BuyGoldenUpgradeResultMessage>([this](const auto& message) {
    // Results other than 0 change nothing here, but the tile stays noted in ordered.
    if (message.result == 0) OpenSuccessfulSoulUpgrade();
  });
  GM.wsClient->On<BuyBuffResultMessage>([this](const auto& message) {
    if (message.result != 0) return;
    popup = Text("EventDisplay.SuccessfullyInvestedSoulInBuff", QString::number(message.soulsUsed),
                 Literal(message.buff.left(100)));
  });
  GM.wsClient->On<BuffBuyersMessage>([this](const auto& message) {
    // Without entries the list stays unknown, which is not the same as a list without buyers.
    if (!message.entries) return;
    event.CloseConnectingWaitingBoxes();
    // From here on BuyersKnown is true, even if no row follows.
    buyers.emplace();
    constexpr size_t mostBuyers = 1000;
    // At most 1000 rows are taken, and names and times are cut to 100 characters, so a long answer
    // can't swell the list.
    for (const BuffBuyerTo& buyer :
         std::span(*message.entries).first(std::min(mostBuyers, message.entries->size())))
      *buyers << FactRow{.name = buyer.playerName.left(100),
                         .value = Form::Numb(double(buyer.amount), Form::precise),
                         .remark = buyer.time.left(100)};
  });
}

QList<EventTile> GoldenSoulShop::Stock() const {
  // The three loops must keep the order that BuffAt, UpgradeAt and PotionAt count by.
  QList<EventTile> tiles;
  for (const CommunityBuff& buff : communityBuffs)
    tiles << EventTile{buff.icon, Text(buff.title), QString("+%1%").arg(overview.*buff.next)};
  for (const GoldenUpgrade& upgrade : upgrades)
    tiles << EventTile{upgrade.icon, Text(upgrade.title), LevelText(overview, upgrade), false,
                       overview.*upgrade.level >= upgrade.cap};
  for (const EnergyPotion& potion : potions)
    tiles << EventTile{potion.icon, Text(potion.title), QString::number(Held(potion.item))};
  return tiles;
}

qint64 GoldenSoulShop::Held(const Items& item) const {
  // Items are compared by address, not by name; one that isn't in the inventory counts as 0.
  const auto held = std::ranges::find(overview.inventory, &item, &InventoryDto::item);
  return held == overview.inventory.end() ? 0 : held->amount;
}

qint64 GoldenSoulShop::Cost() const {
  if (BuffAt(selected)) return BuffInputINT;
  if (const EnergyPotion* potion = PotionAt(selected)) return potion->item.Price;
  // Without a selection UpgradeAt is null and the fixed price results; OnCounter doesn't show it
  // then.
  return UpgradeAt(selected) == maxCharge ? overview.maxEnergyGoldenUpgradePrice : upgradePrice;
}

EventShelf::Offer GoldenSoulShop::OnCounter() const {
  const QString cost = QString::number(Cost());
  const auto offer = [&](const QString& title, const QString& description, bool forSale = true) {
    return Offer{title, description, cost, overview.goldenSouls >= Cost(), forSale};
  };
  const CommunityBuff* buff = BuffAt(selected);
  const GoldenUpgrade* upgrade = UpgradeAt(selected);
  // Potions stay on offer after the season. This offer keeps forSale at false, which also stops
  // ClickBuyBuff.
  if ((buff || upgrade) && event.SeasonFinished()) return {{}, Text("EventDisplay.CantBuyBuff")};
  // The second number is a ten-thousandth of the souls: 200 give 0.02, 10,000 give 1.
  if (buff)
    return offer(Text(buff->title), Text(buff->description, Form::Numb(double(BuffInputINT), Form::precise),
                                         Form::Numb(BuffInputINT * 0.0001, Form::fine)));
  if (upgrade) {
    const bool left = overview.*upgrade->level < upgrade->cap;
    // The 25% agrees with the 0.25 for each golden level that BossRankCells reckons with for
    // experience and golden potatoes.
    if (upgrade != maxCharge)
      return offer(Text(upgrade->title), Text(upgrade->description, "25%", cost), left);
    return offer(Text(upgrade->title) + "  " + LevelText(overview, *upgrade),
                 Text(upgrade->description, cost), left);
  }
  if (const EnergyPotion* potion = PotionAt(selected))
    return offer(Text(potion->title), Text(potion->description, cost));
  return {{}, Text("WormsBreedingMain.GameElement")};
}

void GoldenSoulShop::GoldenSoulInputUpdate(const QString& typed) {
  const auto amount = ReadWholeNumber(typed);
  // Typing 50 gives 200 and 25,000 gives 10,000. What is no number gives 0, which BuffInput shows
  // as an empty field and ClickBuyBuff refuses.
  BuffInputINT = amount ? std::clamp(ToInt(*amount), leastInvested, mostInvested) : 0;
  emit changed();
}

void GoldenSoulShop::ClickBuyBuff() {
  // ForSale is false without a selection, after the season for buffs and upgrades, and at an
  // upgrade's cap. So if the tile is neither buff nor potion below, UpgradeAt can't be null.
  if (event.Busy() || !ForSale()) return;
  const CommunityBuff* buff = BuffAt(selected);
  if (buff && BuffInputINT == 0) return;
  // Want of souls is told before the buff's limit, and neither case sends anything. An upgrade's
  // tile is noted only if its request went out.
  if (!Affordable())
    popup = Text("EventDisplay.NotEnoughGoldenSoul");
  else if (buff && overview.*buff->next >= buffLimit)
    popup = Text("EventDisplay.BuffLimit", Form::Full(buffLimit));
  else if (buff)
    event.Ask(buff->buy, {BuffInputINT, anonymous});
  else if (const EnergyPotion* potion = PotionAt(selected))
    event.Ask(ADD_ITEM, {potion->item.Name, 1});
  else if (event.Ask(UpgradeAt(selected)->buy))
    ordered = selected;
}

void GoldenSoulShop::OpenSuccessfulSoulUpgrade() {
  // The handler reads just the result, so the tile comes from ordered. Taking it out means that a
  // second result finds -1 and changes nothing.
  const GoldenUpgrade* upgrade = UpgradeAt(std::exchange(ordered, -1));
  if (!upgrade) return;
  // The overview is brought up to date here, so level and price are right before the next one
  // comes.
  if (overview.*upgrade->level < upgrade->cap) overview.*upgrade->level += 1;
  qint64& price = overview.maxEnergyGoldenUpgradePrice;
  // The price doubles with each purchase, 500 to 1000. Halving the upper bound first keeps the
  // product within 64 bits.
  if (upgrade == maxCharge) price = 2 * std::clamp<qint64>(price, 0, std::numeric_limits<qint64>::max() / 2);
  popup = Text("EventDisplay.SuccessfullyBoughtSoulUpgrade", Text(upgrade->title));
}

void GoldenSoulShop::ClickUsePotion() {
  // Sent directly and not through Ask, so it goes out even while another answer is awaited.
  if (const EnergyPotion* potion = PotionAt(selected)) GM.wsClient->Send(USE_ITEM, {potion->item.Name, 1});
}

void GoldenSoulShop::RequestBuffDisplay(int buff) {
  // The number is checked before BuffAt is dereferenced. If Ask sends nothing, the list that is
  // open stays as it was.
  if (!BuffAt(buff) || !event.Ask(GET_BUFF_BUYERS, {currentBoss, BuffAt(buff)->wireName})) return;
  listedBuff = BuffAt(buff);
  // The former buyers must go, or they would stand under the new title until the answer comes.
  buyers.reset();
}

bool GoldenSoulShop::BuffSelected() const {
  return BuffAt(selected);
}
bool GoldenSoulShop::PotionSelected() const {
  return PotionAt(selected);
}
bool GoldenSoulShop::PotionHeld() const {
  // The first test guards the second, which dereferences the potion.
  return PotionSelected() && Held(PotionAt(selected)->item) > 0;
}
QString GoldenSoulShop::BuffInput() const {
  return BuffInputINT == 0 ? QString() : QString::number(BuffInputINT);
}
QString GoldenSoulShop::BuffRange() const {
  return Form::Full(leastInvested) + '-' + Form::Full(mostInvested);
}
QString GoldenSoulShop::BuffTitle() const {
  return listedBuff ? Text(Indexed("EventDisplay.BuyersTitle", listedBuff - communityBuffs)) : QString();
}
QList<FactRow> GoldenSoulShop::Buyers() const {
  // Empty both before the answer and when nobody has paid; BuyersKnown tells the two apart.
  return buyers.value_or(QList<FactRow>());
}
bool GoldenSoulShop::BuyersKnown() const {
  return buyers.has_value();
}
