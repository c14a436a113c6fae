/*
 * Offers the upgrades for the boss fight, all driven by one table. Each row names the request that
 * buys the upgrade, the fields of the overview with its level and price, and the formula of its
 * effect. Stock makes a tile of each row, OnCounter describes the selected one, and the buy button
 * passes its request to the event.
 */
#include <cmath>

#include "EventDisplay.h"
#include "Form.h"
#include "Text.h"

namespace {

using enum MessageType;
using O = BossOverviewMessage;

struct BossUpgrade {
  const char *icon, *description;
  MessageType buy;
  // Pointers to members: the row says which field to read, and the value comes from the overview
  // at the time of the call.
  int32_t O::*level;
  qint64 O::*price;
  double (*effect)(double level);
  bool inPercent = false;
};

double Pierce(double level) {
  return 2 * level;
}
// Adds 5 points per level, so level 3 gives 15.
double Gain(double level) {
  return (level * 0.05 + 1) * 100 - 100;
}

// A row's place is also the number in its name's text key and the value of selected, so moving a
// row changes its name. Damage at level 4 is 3 * 4 + 20 = 32. Damage per cent compounds: level 2
// gives 1.05 * 1.05 * 100 - 100 = 10.25.
const BossUpgrade upgrades[] = {
    {"icon/attack", "EventDisplay.UpgradeDamage", BUY_DMG_UPGRADE, &O::dmgUpgradeLevel, &O::dmgUpgradePrice,
     [](double level) { return 3 * level + 20; }},
    {"icon/strength", "EventDisplay.UpgradeDamagePerCent", BUY_PERCENT_DAMAGE_UPGRADE,
     &O::percentDamageUpgradeLevel, &O::percentDamageUpgradePrice,
     [](double level) { return std::pow(1.05, level) * 100 - 100; }, true},
    {"icon/crit", "EventDisplay.UpgradeCritChance", BUY_CRIT_CHANCE_UPGRADE, &O::critChanceUpgradeLevel,
     &O::critChanceUpgradePrice, [](double level) { return level * 2.5; }},
    {"icon/crit-damage", "EventDisplay.UpgradeCritDamage", BUY_CRIT_DAMAGE_UPGRADE,
     &O::critDamageUpgradeLevel, &O::critDamageUpgradePrice, [](double level) { return 2 * level + 50; }},
    {"icon/armor-pierce", "EventDisplay.UpgradeArmorPierce", BUY_ARMOR_PIERCE_UPGRADE,
     &O::armorPierceUpgradeLevel, &O::armorPierceUpgradePrice, Pierce},
    {"icon/resistance-pierce", "EventDisplay.UpgradeResistancePierce", BUY_RESISTANCE_PIERCE_UPGRADE,
     &O::resistancePierceUpgradeLevel, &O::resistancePierceUpgradePrice, Pierce},
    {"icon/golden-potato", "EventDisplay.UpgradeGoldenPotato", BUY_CURRENCY_UPGRADE, &O::currencyUpgradeLevel,
     &O::currencyUpgradePrice, Gain, true},
    {"icon/experience", "EventDisplay.UpgradeHeroExp", BUY_EXP_UPGRADE, &O::expUpgradeLevel,
     &O::expUpgradePrice, Gain, true},
    {"icon/charge", "EventDisplay.UpgradeMaxCharge", BUY_MAX_CHARGES_UPGRADE, &O::maxEnergyUpgradeLevel,
     &O::maxEnergyUpgradePrice, [](double level) { return level; }},
};

QString EffectText(const BossUpgrade& upgrade, double level) {
  const double effect = upgrade.effect(level);
  return upgrade.inPercent ? Form::Percent(effect) : Form::Numb(effect, Form::wide);
}

}  // namespace

QList<EventTile> BossUpgrades::Stock() const {
  QList<EventTile> tiles;
  for (const BossUpgrade& upgrade : upgrades)
    tiles << EventTile{upgrade.icon, Text(Indexed("EventDisplay.UpgradeName", tiles.size())),
                       Text("EventDisplay.Level", overview.*upgrade.level)};
  return tiles;
}

EventShelf::Offer BossUpgrades::OnCounter() const {
  // A negative selected means that no tile is chosen; it must not reach the table below.
  if (selected < 0) return {Text("EventDisplay.UpgradeWindowTitle"), Text("WormsBreedingMain.GameElement")};
  const BossUpgrade& upgrade = upgrades[selected];
  const double level = overview.*upgrade.level;
  // Shows the effect now and after one more level, for damage at level 4 that of 32 and 35.
  return {Text(Indexed("EventDisplay.UpgradeName", selected)),
          Text(upgrade.description) + '\n' + EffectText(upgrade, level) + " --> " +
              EffectText(upgrade, level + 1),
          Form::Numb(double(overview.*upgrade.price), Form::wide),
          overview.currency >= overview.*upgrade.price, true};
}

void BossUpgrades::ClickUpgradeBuyButton() {
  // Ask refuses while an earlier request is unanswered, so a quick second click buys nothing.
  if (selected >= 0) event.Ask(upgrades[selected].buy);
}
