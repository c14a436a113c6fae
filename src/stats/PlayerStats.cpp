/*
 * Turns the farmer's base attributes into the numbers he fights with, and runs his levels, healing
 * and click-speed bonus. Compute makes a current attribute from its base, Term weighs it with
 * talent nodes, and the attack, health and chance methods build on Term, so an attribute has to be
 * computed before what depends on it. Frame drives what happens over time: levelling, the clocks
 * that limit recomputes, and one heal a second. Chances are kept twice, as the farmer's own value
 * and as what the current area makes of it.
 */
#include "PlayerStats.h"

#include "Achievements.h"
#include "Algorithm.h"
#include "BattleTalents.h"
#include "ChallengeRules.h"
#include "Classes.h"
#include "Form.h"
#include "Product.h"
#include "ShowUnlock.h"
#include "Text.h"
#include "Tutorial.h"

namespace {

// Presses stop adding once the bonus has reached this. The last one may carry it slightly past,
// which is why the values shown are clamped again.
constexpr float mostSpeedBonus = 1.5f;
// Without any slowdown one press of 0.02 lasts 10 seconds, and a full bonus of 0.5 lasts 250.
constexpr float speedBonusDecay = 500;  // seconds for 1

// Where one attribute is read from and written to, and which bonuses raise it. The array behind
// the equipment list lives as long as the table because the rows are initialised in place with
// braces; a row assembled elsewhere and copied in would not keep its list alive.
struct AttributeRow {
  LargeNumber PlayerData::*current;
  double PlayerData::*base;
  std::initializer_list<int> equipment;
  int talent, talent2;
  Talents::Stat nodes;
};

// Indexed by PlayerStats::Attribute, so the rows must keep the order STR, CON, DEX, AGI, LCK.
const AttributeRow attributes[] = {
    {&PlayerData::CurrentSTRBD,
     &PlayerData::BaseSTR,
     {EquipmentBonus::STR, EquipmentBonus::STR2},
     BonusIDEnum::STR,
     BonusIDEnum::STR2,
     Talents::STR},
    {&PlayerData::CurrentCONBD,
     &PlayerData::BaseCON,
     {EquipmentBonus::CON, EquipmentBonus::CON2},
     BonusIDEnum::CON,
     BonusIDEnum::CON2,
     Talents::CON},
    {&PlayerData::CurrentDEXBD,
     &PlayerData::BaseDEX,
     {EquipmentBonus::DEX},
     BonusIDEnum::DEX,
     BonusIDEnum::DEX2,
     Talents::DEX},
    {&PlayerData::CurrentAGIBD,
     &PlayerData::BaseAGI,
     {EquipmentBonus::AGI},
     BonusIDEnum::AGI,
     BonusIDEnum::AGI2,
     Talents::AGI},
    {&PlayerData::CurrentLCKBD,
     &PlayerData::BaseLCK,
     {EquipmentBonus::LCK},
     BonusIDEnum::LCK,
     BonusIDEnum::LCK2,
     Talents::LCK},
};

// Null when the class number lies outside 1 to classCount; callers must check before they use the
// row.
const FarmerClass* CurrentClass(const PlayerData& PD) {
  return PD.CurrentClass >= 1 && PD.CurrentClass <= classCount ? &ClassOf(PD.CurrentClass) : nullptr;
}

// Attack and health grow by the same things; these differ.
struct Side {
  // Plain members are values read when the side is built. The last three are pointers to members,
  // because Product finds a level's step by which level it is, not by its value.
  int classTalent;
  float whackBuff;
  BoostID boost;
  double cowShop;
  int page3;
  int subClassTalent;
  double PlayerData::*upgrade;
  double PlayerData::*perk;
  LargeNumber PlayerData::*worm;
};

Side Attack(const PlayerData& PD) {
  return {
      .classTalent = PD.Class2Talent1,
      .whackBuff = PD.WAPAttackBonus,
      .boost = BoostID::Attack,
      .cowShop = PD.CowShopAttackBonus,
      .page3 = PD.REP3AttackLevel,
      .subClassTalent = BonusIDEnum::ATTACK,
      .upgrade = &PlayerData::BattleUpgradeAttackLevel,
      .perk = &PlayerData::PerkAtkLevel,
      .worm = &PlayerData::WormAttackLevelBD,
  };
}

// Used for maximum health and for regeneration alike, so a change here moves both.
Side Health(const PlayerData& PD) {
  return {
      .classTalent = PD.Class3Talent1,
      .whackBuff = PD.WAPHPBonus,
      .boost = BoostID::HP,
      .cowShop = PD.CowShopHPBonus,
      .page3 = PD.REP3HPLevel,
      .subClassTalent = BonusIDEnum::HITPOINTS,
      .upgrade = &PlayerData::BattleUpgradeHPLevel,
      .perk = &PlayerData::PerkHPRegenLevel,
      .worm = &PlayerData::WormHPRegenLevelBD,
  };
}

// What potatoes, skulls and worms buy.
void Purchases(Product<>& product, const Side& side) {
  // The two constants replace the upgrade and the perk once their currency has evolved, and the
  // levels then no longer count. With both evolved they give 2.5e17 together. Worms have no such
  // replacement.
  product.Upgrade(side.upgrade, 2.5e9).Perk(side.perk, 1e8).Worm(side.worm);
}

// These are plain factors, so Strengthen and Purchases may run in either order. The captured pets
// compound on a base that gains 0.01 per ascension and stops at 1.1 from the tenth on: 3
// ascensions and 20 captures give 1.03^20, about 1.81.
void Strengthen(Product<>& product, const GameManager& GM, const Side& side) {
  const PlayerData& PD = GM.PD;
  product.Levels(0.005, PD.ACUTotalToken)
      .Levels(0.05, PD.Class1Talent1)
      .Levels(0.25, side.classTalent)
      .Reincarnation(LevelBonuses::Strength)
      .WhackBuff(side.whackBuff)
      .Milk(side.boost)
      .ResidueShop(side.cowShop)
      .Potion(PD.SoulPotionAtkHPBonus)
      .ReincarnationPoints(PD.ReinPtsUpAtkHPLevel, pointsToStrength)
      .Ascension(1)
      .Page3(side.page3)
      .Times(Pow(Min(1.1, 1 + 0.01 * PD.AscensionCount), PD.ACUPetCaptured))
      .Expedition(Expedition::AttackHP)
      .Power(Steps::ExpeShopAttackHP)
      .Card(BonusIDEnum::ATTACKHP)
      .Times(GM.PS->EventFactor())
      .SubClassTalent(side.subClassTalent);
}

}  // namespace

void PlayerStats::Frame(float seconds) {
  const bool isLoaded = PD.ExpToLevelBD > 0;
  // Before a game is loaded both numbers can be 0, and 0 >= 0 would count as a level gained.
  // Rounding both sides means that 49.6 of 50 is enough.
  if (isLoaded && Round(PD.CurrentExpBD) >= Round(PD.ExpToLevelBD)) LevelUp();
  // These clocks run on even when the game is over; PlayerAttack and PlayerHealth set them back
  // when they recompute.
  UpdateAtk += seconds;
  UpdateHP += seconds;

  if (PD.GameOver != 0) {
    // Time spent defeated must not count, or the next life would open with a heal partly or fully
    // earned.
    RegenTick = RegenAfterEvade = 0;
  } else {
    RegenTick += seconds;
    RegenAfterEvade += seconds;
    if (RegenTick >= 1) {
      // Subtracting keeps the fraction of a second left over. A frame heals at most once, so after
      // a frame of 3 seconds the remaining heals come one by one in the following frames.
      RegenTick -= 1;
      PlayerHealthRegen();
      Heal();
    }
  }
  ClickSpeed(seconds);
}

void PlayerStats::Reborn() {
  PD.PlayerHPBD = PD.PlayerMaxHPBD = 500;
  PD.PlayerHPRegenBD = 1;
  PD.PlayerDmgBD = 80;
  PD.PlayerCritChanceBD = PD.PlayerFinalCritChanceBD = 2.5;
  PD.PlayerCritDmgBD = 1.5;
  PD.PlayerEvadeChanceBD = PD.PlayerFinalEvadeChanceBD = 2.5;
  PD.PlayerDropChanceBD = PD.PlayerFinalDropChanceBD = 2.5;
  PD.PlayerBonusesChanceBD = PD.PlayerFinalBonusesChanceBD = 5;
  PD.PlayerFightingEfficiencyBD = 100;
  PD.CurrentExpBD = 0;
  PD.ExpToLevelBD = 50;
  PD.CurrentLevel = 1;
  // Current and base are reset together: Compute derives the first from the second, so an old base
  // would bring the former strength back at the next recompute.
  PD.CurrentSTRBD = PD.CurrentCONBD = PD.CurrentDEXBD = PD.CurrentAGIBD = PD.CurrentLCKBD = 5;
  PD.BaseSTR = PD.BaseCON = PD.BaseDEX = PD.BaseAGI = PD.BaseLCK = 5;
}

// The attributes

void PlayerStats::PlayerAttributes(bool important) {
  // All five come first, because LCK is part of every value computed below.
  for (const Attribute attribute : {STR, CON, DEX, AGI, LCK}) Compute(attribute);
  PlayerAttack(important);
  PlayerCriticalChance();
  PlayerEvadeChance();
  PlayerDropChance();
  PlayerBonusesChance();
  PlayerHealth(important);
}

void PlayerStats::PlayerSTR(bool important) {
  Compute(STR);
  PlayerAttack(important);
}

void PlayerStats::PlayerCON(bool important) {
  Compute(CON);
  PlayerHealth(important);
}

void PlayerStats::PlayerDEX() {
  Compute(DEX);
  PlayerCriticalChance();
}

void PlayerStats::PlayerAGI() {
  Compute(AGI);
  PlayerEvadeChance();
}

// Recomputes the same values as PlayerAttributes, but leaves the other four attributes as they
// are.
void PlayerStats::PlayerLCK(bool important) {
  Compute(LCK);
  PlayerAttack(important);
  PlayerCriticalChance();
  PlayerEvadeChance();
  PlayerDropChance();
  PlayerBonusesChance();
  PlayerHealth(important);
}

void PlayerStats::Compute(Attribute attribute) {
  const AttributeRow& row = attributes[attribute];
  LargeNumber equipment = 1;
  // Equipment shares are summed before they multiply: 0.2 and 0.3 on a base of 10 give 15, not
  // 15.6. The talents then multiply that. The base is only read, so repeated calls do not pile up.
  for (const int kind : row.equipment) equipment += GM.E2M->GetEquipmentBonus(kind);
  PD.*row.current = Round(
      Product(GM, PD.*row.base).Times(equipment).SubClassTalent(row.talent).SubClassTalent(row.talent2));
}

// An attribute with the talent nodes that strengthen it.
LargeNumber PlayerStats::Term(Attribute attribute) const {
  const AttributeRow& row = attributes[attribute];
  // The levels given for free are scaled by NodeBaseStatsBonuses before the tree strengthens them.
  // The result is added to a flat 5 per point, so an attribute of 20 with nodes worth 3 gives 20 *
  // 8 = 160.
  const double nodes =
      Talents::Strengthened(PD, row.nodes, PD.NodeBaseStatsBonuses * Talents::Given(PD, row.nodes));
  return PD.*row.current * (nodes + 5);
}

// Attack, health and regeneration

void PlayerStats::PlayerAttack(bool important) {
  // A refused request is dropped, not queued: the old value stays until somebody asks again after
  // the second has passed. Use important where the new value has to be there at once.
  if (!important && UpdateAtk < 1) return;
  UpdateAtk = 0;

  const Side side = Attack(PD);
  Product attack(GM, 70 + Term(STR) + 0.2 * Term(LCK));
  Strengthen(attack, GM, side);
  // Must be read between Strengthen and Purchases, as it leaves out what comes after.
  RuzozaBaseAtk = attack;
  Purchases(attack, side);
  attack.Gem(BonusIDEnum::ATTACKHP);
  // An exponent, so it weighs more the stronger the farmer is: 1e10 falls to 1e6. Factors have to
  // be in before it.
  if (Challenge::FarmerWeakened(PD)) attack.ToThe(0.6);
  // ShowPotion records the potion's gain from the value as it stands here, so it has to come
  // before ToThePotion changes that value.
  PD.PlayerDmgBD = attack.ShowPotion(soulAtkPotionBonus).ToThePotion(PD.SoulPotionAtkHPBonus);
}

void PlayerStats::PlayerHealth(bool important) {
  if (!important && UpdateHP < 1) return;
  UpdateHP = 0;

  const Side side = Health(PD);
  Product health(GM, 350 + Talents::healthPerCON * Term(CON) + Term(LCK));
  Purchases(health, side);
  Strengthen(health, GM, side);
  health.Gem(BonusIDEnum::ATTACKHP);
  if (Challenge::FarmerWeakened(PD)) health.ToThe(0.6);
  PD.PlayerMaxHPBD = health.ShowPotion(soulHPPotionBonus).ToThePotion(PD.SoulPotionAtkHPBonus);
  // Regeneration grows with CON and LCK too, so it follows health. Current health is left alone
  // here; Heal brings it within the new maximum.
  PlayerHealthRegen();
}

void PlayerStats::PlayerHealthRegen() {
  const Side side = Health(PD);
  Product regeneration(GM, 2 + Term(CON) / 10 + Term(LCK) / 50);
  Purchases(regeneration, side);
  Strengthen(regeneration, GM, side);
  // Dividing by 15 after the exponent keeps 0.6 from softening the division: 1e10 becomes 1e6,
  // then about 66,667. Written as 15.0 because 1 / 15 in integers would be 0.
  if (Challenge::FarmerWeakened(PD)) regeneration.ToThe(0.6).Times(1 / 15.0);
  PD.PlayerHPRegenBD = regeneration.ToThePotion(PD.SoulPotionAtkHPBonus);
}

void PlayerStats::Heal() {
  // Min also lowers health that stands above a maximum which has since shrunk.
  PD.PlayerHPBD = Min(PD.PlayerHPBD + PD.PlayerHPRegenBD, PD.PlayerMaxHPBD);
}

void PlayerStats::PlayerHealthRegenTriggerAfterEvade() {
  // However many blows are evaded, this heals at most once per half second. It comes on top of the
  // heal each second in Frame and does not delay it.
  if (RegenAfterEvade < 0.5f) return;
  Heal();
  GM.ACM->TotalEvaRegen(1);
  RegenAfterEvade = 0;
}

double PlayerStats::EventFactor() const {
  // Ordinary points compound and special ones add up: 70 and 50 of them give about 2.01 * 1.5, or
  // 3.01.
  return Pow(1.01, PD.CurrentEventPoint) * (1 + 0.01 * PD.CurrentSpecialEventPoint);
}

void PlayerStats::PlayerAttackSpeed() {
  // Once skull powder is there, a fixed speed replaces the perk and the pet combo as well.
  PD.PlayerAttackSpeed = Evolution::SkullPowder(PD) ? 1e50 : AttackSpeedAt(PD.PerkAttackSpeedLevel);
}

double PlayerStats::AttackSpeedAt(double level) const {
  return (Steps::baseAttackSpeed + Steps::attackSpeed * level) *
         (1 + Pet::ComboBonus(PD, Pet::Combo::AttackSpeed));
}

// Levels

LargeNumber PlayerStats::ClassExpRequired(int level) const {
  // The growth rate shrinks by 0.0001 per ReduceLevelFormulaLevel; at 100 of them the cost would
  // only grow linearly. Level 100 without any needs 5000 * 1.01^100, about 13,500. BD makes the
  // power a large number, since a double would overflow past roughly level 71,000.
  return 50.0 * level * Pow(BD(1.01 - 0.0001 * PD.ReduceLevelFormulaLevel), level);
}

void PlayerStats::LevelUp() {
  const int gained = Algorithm::DoApproxLevelUp(PD.CurrentLevel, PD.CurrentExpBD, PD.ExpToLevelBD,
                                                [this](int level) { return ClassExpRequired(level); });
  if (gained >= 1) {
    // Compared by subtraction so that the check itself cannot overflow. A gain that would reach
    // the limit of int is left out and the total stays.
    if (PD.TotalLevel < std::numeric_limits<int>::max() - gained) PD.TotalLevel += gained;
    GM.ACM->TotalLevelCount(gained);
    GM.TUT->LevelGained();
  }
  GM.BOF->AddClassAttributeInstant();
  // Not important, so a run of level-ups in successive frames recomputes attack and health at most
  // once a second, while the attributes and chances follow at once.
  PlayerAttributes(false);
  ClassLeveling();
  GM.SHU->CurrentUnlock();
  if (PD.AllNodeT2Unlocked == 0) NodeT2Unlocked();
}

void PlayerStats::ClassLeveling() {
  if (const FarmerClass* row = CurrentClass(PD)) {
    PD.*row->level = PD.CurrentLevel;
    // The level follows the current life, but the record only rises.
    PD.*row->highest = std::max(PD.*row->highest, PD.CurrentLevel);
  }
  GM.BAT->CalculateCurrentTalentPoints();
}

void PlayerStats::NodeT2Unlocked() {
  const FarmerClass* row = CurrentClass(PD);
  // The flag kept per class makes this happen once for each, however often the level is reached
  // again.
  if (!row || PD.CurrentLevel < tier2Level || PD.*row->tier2Unlocked != 0) return;
  PD.*row->tier2Unlocked = 1;
  PD.NodeT2Unlocked += 1;
  // From then on LevelUp skips the call altogether.
  if (PD.NodeT2Unlocked >= 6) PD.AllNodeT2Unlocked = 1;
}

// The chances: what the farmer has, and what the current area lets him use of it

namespace {

// A chance grows evenly up to the area's threshold, then ever more slowly up to the area's limit.
LargeNumber CritOrEvade(LargeNumber chance, double threshold, double limit) {
  // Reaching the threshold yields a fifth of the limit. With a threshold of 50 and a limit of 80,
  // a chance of 25 gives 8 and one of 50 gives 16.
  if (chance < threshold) return 0.2 * limit * chance / threshold;
  // Each further factor of 1.5 adds 2.5% of the limit: in the same example a chance of 75 gives
  // 18. The limit itself takes 32 such factors, about 430,000 times the threshold.
  return Min(0.2 * limit + Log(chance / threshold, 1.5) * 2.5 / 100 * limit, limit);
}
LargeNumber DropOrBonuses(LargeNumber chance, double threshold, double limit) {
  // Here the even part ends at a quarter of the limit, so half the threshold gives an eighth of
  // it.
  if (chance < threshold) return 0.25 * limit * chance / threshold;
  return Min(1, (25 * limit + 5 * Log(chance / threshold, 1.5)) / 100) * limit;
}

// What lowers an area's threshold: the talent of one class, and a little of the first.
double Threshold(const PlayerData& PD, double modifier, int classTalent) {
  // With a modifier of 100 and both talents at 1 this is 45. The result is a divisor in the two
  // functions above, so it must stay above 0, which needs classTalent below 2.
  return modifier * (1 - 0.5 * classTalent) * (1 - 0.1 * PD.Class1Talent1);
}

// Stands in for the death perk's power. Its logarithm to base 1.5 is about 1,700, far more than
// the curves above need, so with ordinary thresholds the chance sits at the area's limit.
constexpr double skullsGone = 1e300;

}  // namespace

void PlayerStats::PlayerCriticalDmg() {
  PD.PlayerCritDmgBD = 1.5 + Talents::critDamage * Talents::Levels(PD, Talents::CritDmg);
}

void PlayerStats::PlayerCriticalChance() {
  PD.PlayerCritChanceBD = Product(GM, Term(DEX) / 30 + Term(LCK) / 150 + 2.5)
                              .PerkPower(PD.PerkCriticalChanceLevel, 1.05, skullsGone)
                              .Worm(&PlayerData::WormCritChanceLevelBD)
                              .Levels(0.2, PD.Class1Talent1)
                              .Levels(1, PD.Class4Talent1)
                              .Times(PD.SkullsUpgradeBonusesBD);
  // Going through the preview with 0 extra levels keeps the real chance and the one shown for an
  // upgrade on the same formula.
  PD.PlayerFinalCritChanceBD = CriticalChanceAfter(0);
}

LargeNumber PlayerStats::CriticalChanceAfter(int levels) const {
  // 1.05 is the base that PerkPower uses above, and the two must stay equal for the preview to
  // hold. Ten more levels multiply the chance by about 1.63 before the area's curve is applied.
  return CritOrEvade(PD.PlayerCritChanceBD * Pow(BD(1.05), levels),
                     Threshold(PD, PD.AreaCritModifier * 0.1, PD.Class4Talent1), PD.AreaCritLimit);
}

void PlayerStats::PlayerEvadeChance() {
  PD.PlayerEvadeChanceBD = Product(GM, Term(AGI) / 30 + Term(LCK) / 150 + 2.5)
                               .PerkPower(PD.PerkEvadeChanceLevel, 1.05, skullsGone)
                               .Worm(&PlayerData::WormEvadeChanceLevelBD)
                               .Levels(0.2, PD.Class1Talent1)
                               .Levels(1, PD.Class5Talent1)
                               .Times(PD.SkullsUpgradeBonusesBD);
  PD.PlayerFinalEvadeChanceBD = EvadeChanceAfter(0);
}

LargeNumber PlayerStats::EvadeChanceAfter(int levels) const {
  return CritOrEvade(PD.PlayerEvadeChanceBD * Pow(BD(1.05), levels),
                     Threshold(PD, PD.AreaEvadeModifier * 0.1, PD.Class5Talent1), PD.AreaEvadeLimit);
}

// Drops and their bonuses grow by the same things.
LargeNumber PlayerStats::DropFactors(LargeNumber base, double scale) const {
  // The caller passes its own base and scale. The base must already contain LCK, since no
  // attribute is read here.
  return Product(GM, base)
      .PerkPower(PD.PerkDropChanceLevel, 1.1, skullsGone)
      .Worm(&PlayerData::WormDropChanceLevelBD)
      .Levels(0.05, PD.Class1Talent1)
      .Levels(0.25, PD.Class6Talent1)
      .Nodes(Talents::DropBonusesChance)
      .Levels(0.5, PD.Challenge1Done)
      .Times(scale)
      .Levels(Steps::PathDropItemRatingBonus)
      .Times(PD.SkullsUpgradeBonusesBD);
}

void PlayerStats::PlayerDropChance() {
  // Both the base and the scale are smaller than for bonuses, by 2 and by 10, so the stored drop
  // chance is a twentieth of the stored bonuses chance.
  PD.PlayerDropChanceBD = DropFactors(Term(LCK) / 25 + 2.5, 0.1);
  PD.PlayerFinalDropChanceBD = DropChanceAfter(0);
}

LargeNumber PlayerStats::DropChanceAfter(int levels) const {
  return DropOrBonuses(PD.PlayerDropChanceBD * Pow(BD(1.1), levels),
                       Threshold(PD, PD.AreaDropModifier * 0.25, PD.Class6Talent1), PD.AreaDropLimit);
}

void PlayerStats::PlayerBonusesChance() {
  PD.PlayerBonusesChanceBD = DropFactors(Term(LCK) / 12.5 + 5, 1);
  // The extra 0.5 halves the threshold used for drops, so bonuses leave the even part of the curve
  // sooner.
  const double threshold = Threshold(PD, PD.AreaDropModifier * 0.25 * 0.5, PD.Class6Talent1);
  PD.PlayerFinalBonusesChanceBD =
      DropOrBonuses(PD.PlayerBonusesChanceBD, threshold, PD.AreaBonusesLimit) * 20;
}

// The click-speed bonus

void PlayerStats::ClickSpeed(float seconds) {
  // PointerDown only raises a flag, so several presses within a frame count as one.
  if (pointerDown && AutoSpeedBonus < mostSpeedBonus && PD.GameOver == 0) AutoSpeedBonus += 0.02f;
  // Cleared even when the press added nothing, so that one made at the cap or after a defeat is
  // not saved for later.
  pointerDown = false;

  // The two slowdowns multiply each other and lengthen the decay, which also runs while the player
  // keeps pressing.
  AutoSpeedBonus -= seconds / (speedBonusDecay * (1 + Steps::WAPClickSpeedDecreaseSlower(PD)) *
                               (1 + 4.0f * PD.SoulClickSpeedDecreaseSlower));
  // Only a GameOver of exactly 1 takes the bonus away, and WAPClickSpeedPerma prevents that.
  const bool lost = PD.GameOver == 1 && PD.WAPClickSpeedPerma == 0;
  if (AutoSpeedBonus < 1 || lost) AutoSpeedBonus = 1;
}

double PlayerStats::AtkSpdBonus() const {
  // Maps a factor of 1 to 1.5 onto 0 to 1, so 1.25 fills half of the bar.
  return 2 * Min(0.5, AutoSpeedBonus - 1);
}

QString PlayerStats::SpeedBonusMulti() const {
  return Text("PlayerStats.AttackSpeed") + " x" + Form::Full(std::min(AutoSpeedBonus, mostSpeedBonus), 2);
}

QString PlayerStats::FEDesc() const {
  return Text("PlayerStats.FEDesc", Form::Numb(1'000'000, Form::brief));
}
