/*
 * Keeps the stock, the time left and the bonus of each soul potion, which live in the player data
 * and are reached through member pointers. Use turns stock into time, and RunTimers lets the time
 * run and sets each bonus to match. The game's values are recomputed by PotionRunning only if a
 * bonus has changed.
 */
#include "PotionBuff.h"

#include "AudioManager.h"
#include "Durations.h"
#include "OfflineMath.h"
#include "Text.h"

namespace {

// Builds the three fields from the name of the kind, so PlayerData has to name them
// SoulPotion<kind>, with Time and Bonus added.
#define POTION(kind)                                                           \
  Potion {                                                                     \
#kind, &PlayerData::SoulPotion##kind, &PlayerData::SoulPotion##kind##Time, \
        &PlayerData::SoulPotion##kind##Bonus                                   \
  }
// The order matters: KindsOnOffer gives the length of a run from the start of this table, and
// coupons use its first three.
const Potion potions[] = {
    POTION(AtkHP),       POTION(PotatoClassExp), POTION(PerkConfection), POTION(MilkBrewExp),
    POTION(HealthyRank), POTION(PetExp),         POTION(GrasshopperDmg), POTION(PoopItemRating),
    POTION(Protein),     POTION(MineralMiner),   POTION(BuildingRenown), POTION(SubClassSeed),
};
#undef POTION

constexpr double secondsEach = anHour;

}  // namespace

std::span<const Potion> PotionBuff::Potions() {
  return potions;
}

// Four from the beginning, and all twelve once every condition holds. The sum must not exceed the
// length of the table.
int PotionBuff::KindsOnOffer() const {
  const int ascensions = PD.AscensionCount;
  return 4 + (PD.BestArea >= 19) + (PD.BestArea >= 22) + (PD.GrasshopperUnlocked > 0) + (ascensions > 0) +
         (PD.ProteinUnlocked > 0) + 2 * (ascensions >= 12) + (ascensions >= 20);
}

// The name of the kind is also that of its fields, so where the texts differ it is replaced here.
// Protein gives "SoulMain.ProteinPot".
QByteArray PotionBuff::Texts(const Potion& potion) const {
  QByteArray name = potion.name;
  if (name == "HealthyRank") name = "HealthyRankExp";
  if (name == "PotatoClassExp" && Evolution::SweetPotatoes(PD)) name = "SweetPotatoClassExp";
  if (name == "PerkConfection" && Evolution::SkullPowder(PD)) name = "SkullPowderConfection";
  return "SoulMain." + name + "Pot";
}

QString PotionBuff::Title(const Potion& potion) const {
  return Text(QByteArray(Texts(potion) + "Title"));
}

void PotionBuff::PotionRunning(int seconds) {
  if (RunTimers(seconds)) GM.RecomputeNow();
}

bool PotionBuff::RunTimers(int seconds) {
  // Unless the player wants them spent while away, potions wait for the return.
  const bool waiting = PD.UsePotionOffline == 0 && GM.OFM->PotionOffline != 0;
  bool changed = false;
  for (const Potion& potion : potions) {
    double& time = PD.*potion.time;
    // Judged by the time before this step is taken off: with 10 seconds left, a step of 60 still
    // has the bonus, and the next run ends it.
    const double bonus = !(waiting && GM.DoingOfflineMath()) && time > 0 ? strength : 0;
    changed |= std::exchange(PD.*potion.bonus, bonus) != bonus;
    if (!waiting) time = time > seconds ? time - seconds : 0;
  }
  return changed;
}

bool PotionBuff::Use(const Potion& potion, int quantity) {
  // With 3 in stock, a wish for 5 uses 3 and adds 10,800 seconds to what is left. An empty stock
  // or a quantity below 1 changes nothing.
  quantity = std::min(quantity, PD.*potion.stock);
  if (quantity < 1) return false;
  PD.*potion.stock -= quantity;
  PD.*potion.time += secondsEach * quantity;
  // Lets no time pass, but brings the bonus into force at once.
  PotionRunning(0);
  GM.ADM->PlaySound("AudioEffectDrinkPotion");
  return true;
}

const Potion& PotionBuff::WhichPotionReward() {
  const Potion& potion = potions[GM.Dice.Range(0, KindsOnOffer())];
  PD.*potion.stock += 1;
  return potion;
}
