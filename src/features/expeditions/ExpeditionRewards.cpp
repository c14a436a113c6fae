/*
 * Turns the time a team was out into resources, cards, tokens and points. FeedAvgStats adds
 * estimates of the present income to a run's sums and counts them; PayRun later divides the sums
 * by that count and scales the average by the run's seconds. A Payday fixes its main factors when
 * it is built, credits the player record and fills the report. Nothing here closes the run, so a
 * second PayRun would pay it again.
 */
#include "ExpeditionRewards.h"

#include "Achievements.h"
#include "Areas.h"
#include "ArtifactHandler.h"
#include "BonusID.h"
#include "CardMain.h"
#include "ChallengeRules.h"
#include "CowFactoryMain.h"
#include "CowFactoryShop.h"
#include "OfflineMobStats.h"
#include "OutpostMain.h"
#include "PetExpedition.h"
#include "PetMain.h"
#include "PortalShop.h"

namespace Expedition {
namespace {

// Here Eternal's tiers begin one stage later than in the fight (`EternalTier`).
int SampledDifficulty(const PlayerData& PD, int area) {
  // Without the portal and before a transcendence, the difficulty in use counts; after that it is
  // derived from the progress in the area.
  if (!PD.portalActive && PD.Transcendence <= 0) return PD.CurrentDifficulty;
  // Endless progress outranks hard and medium: stage 125 gives 1, 126 gives 2, 226 gives 3 and 326
  // gives 4.
  if (const int stage = PD.AreaEndlessProgress[area]; stage > 0)
    return stage < 126 ? 1 : stage < 226 ? 2 : stage < 326 ? 3 : 4;
  return PD.AreaHardProgress[area] >= 50 ? 3 : PD.AreaMediumProgress[area] >= 50 ? 2 : 1;
}

// One run while it is being paid.
struct Payday {
  // Built from the game and the slot; the other members are initialised in the order of
  // declaration, from those above them. Moving `seconds` above `team`, say, would read a reference
  // that isn't bound yet.
  GameManager& GM;
  const int slot;
  PlayerData& PD = GM.PD;
  const ExpeditionTeamData& team = PD.ExpeditionTeam[slot];
  const double seconds = RewardTime(team);
  const float hours = float(seconds) / 3600;
  const float synergy = Pet::GetSynergyBonus(GM.PD, team.ExpeditionTeamID);
  // As they were before a capture promoted one of the pets.
  const double time = Gain(BonusID::DUNGEONTIMEGAIN), efficiency = Gain(BonusID::DUNGEONEFF);

  // Turns a bonus into a factor: 0.25 becomes 1.25, and a team without the bonus gets 1.
  double Gain(int bonus) const { return 1 + Pet::GetPetGainBonus(GM.PD, bonus, team.ExpeditionTeamID); }
  void Pay(Report& report);
  LargeNumber GainResourceAfterExpedition(int32_t resource);
  void GainCardAfterExpedition(int32_t ID, Report& report);
};

// Time, efficiency and synergy are already fixed here. The other gains are read when they are
// needed, which is after the capture below and so with the team as it then is.
void Payday::Pay(Report& report) {
  const int wholeHours = ToInt(hours);
  PD.TotalExpeditionHours += hours + hours;
  GM.ACM->HourSpentInExpedition(wholeHours);
  // The stock stops at its cap, and whatever the run brings beyond that is lost.
  PD.SpaceCandy =
      std::min(PD.SpaceCandyCap, PD.SpaceCandy + GM.POSH->boniList[PortalShop::SpaceCandyRate] * hours);
  // Captures, gems and outposts need a whole hour; a shorter run still gets what is reckoned in
  // fractions of an hour.
  if (wholeHours > 0) {
    GM.PETM->Capture->TryToCaptureDungeon(slot, GM.PETM->expeditionPetCaptureDictionary[team.WhichExpedition],
                                          wholeHours);
    if (PD.Transcendence > 0) GM.ARH->DropExpeditionGems(hours);
    if (PD.AscensionCount >= 12) GM.OTPM->OutpostRoll(team.OutpostRandom, wholeHours);
  }

  report.reincarnationPoints =
      Floor(PD.ReincarnationPointHighestBD * 0.0005 * hours * synergy * float(PD.ExpeditionResourceBonuses) *
            float(Gain(BonusID::REINCPTSGAIN)));
  PD.ReincarnationPointExpeditionBD += report.reincarnationPoints;
  // Tokens keep their fraction in the stock and in the report, unlike the points above, which are
  // floored before both.
  report.tokens = PD.ExpeditionResourceBonuses * (hours * synergy) * Gain(BonusID::EXPETOKENGAIN) *
                  PD.ExpeditionTokenBonuses * (InLeague(PD) ? 3 : 1);
  PD.ExpeditionToken += report.tokens;
  GM.ACM->TotalExpeditionToken(report.tokens);

  // A zero marks an empty reward place. A resource that the rules below withhold still gets its
  // row in the report.
  for (const int32_t resource : team.ResourceReward)
    if (resource != 0) report.resources.push_back({resource, GainResourceAfterExpedition(resource)});
  GM.PETM->GainRankExp(Floor(time * hours * 4 * PD.PetRankExpBonusesBD), slot);
  // Cards need an hour of boosted time, with ten seconds of slack: 2400 seconds at a time factor
  // of 1.5 make 3600 and qualify.
  if (PD.AscensionCount >= 6 && seconds * time >= 3590)
    for (const int32_t card : team.CardReward) GainCardAfterExpedition(card, report);
}

LargeNumber Payday::GainResourceAfterExpedition(int32_t resource) {
  // With the other factors at 1, an hour gives 3600 × 0.25 = 900 times the average sample.
  const double share =
      PD.ExpeditionResourceBonuses * efficiency * Gain(resource) * seconds * time * 0.25 * synergy;
  const ExpeditionRewardData& samples = team.RewardAvg;
  // Sums of 600 from 3 samples average 200. The lower bound of 1 keeps a run without samples from
  // dividing by zero.
  const auto earned = [&](LargeNumber sum) { return sum / std::max(1, samples.HourRecorder) * share; };
  // Grows by a tenth, compounded, per area past the given one: two areas beyond make 1.21, and
  // none make 1.
  const auto beyondArea = [&](int area) { return Pow(BD(1.1), std::max(0, PD.BestArea - area)); };

  LargeNumber amount;
  // Adds the same amount to the stock and to its running totals, and hands it back for the
  // achievements. Where a caller rounds, the rounded amount is credited while the report keeps the
  // exact one.
  const auto pay = [&](LargeNumber paid, auto&... stocks) {
    ((stocks += paid), ...);
    return paid;
  };
  switch (resource) {
    case BonusID::POTATOGAIN:
      // Plain potatoes and sweet potatoes exclude each other by the same test, so a run that lists
      // the old kind after the evolution gets nothing for it. Skulls and skull powder work alike.
      if (Evolution::SweetPotatoes(PD) || !Challenge::PotatoesPaid(PD)) break;
      amount = pay(earned(samples.DediradiBD), PD.PotatoCurrentBD, PD.ACUDediradiEarnedBD);
      break;
    case BonusID::CLASSEXPGAIN:
      if (!Challenge::ClassExpPaid(PD)) break;
      amount = pay(earned(samples.ClassExpBD), PD.CurrentExpBD);
      break;
    case BonusID::SKULLGAIN:
      if (Evolution::SkullPowder(PD) || !Challenge::SkullsPaid(PD)) break;
      amount = earned(samples.SkullsBD);
      pay(Round(amount), PD.PerkCurrentBD, PD.ACUDeathPerkBD);
      break;
    case BonusID::WORMQTYGAIN:
      amount = earned(samples.WormsQtyBD);
      GM.ACM->TotalWormCount(pay(Round(amount), PD.CurrentWormBD, PD.TotalWormBD));
      if (PD.ASCBuyCowNoWorms > 0) GM.COFM->ReincarnationBuyACow(false);
      break;
    case BonusID::POOPGAIN:
      amount = earned(samples.PoopBD);
      GM.ACM->TotalWormPoopCount(pay(Round(amount), PD.CurrentWormPoopBD, PD.TotalWormPoopBD));
      break;
    case BonusID::LARVAQTYGAIN:
      amount = earned(samples.LarvaQtyBD);
      GM.ACM->TotalWormLarvaCount(pay(Round(amount), PD.CurrentWormLarvaBD, PD.TotalWormLarvaBD));
      break;
    case BonusID::WHACKGAIN:
      amount = earned(samples.WhackScoreBD);
      GM.ACM->WhackScore(pay(amount, PD.WreckCurrentPointBD, PD.WreckTotalPointBD));
      break;
    case BonusID::MILKGAIN:
      amount = earned(samples.MilkBD);
      GM.ACM->TotalMilk(pay(amount, PD.CurrentMilkBD, PD.TotalMilkBD));
      break;
    case BonusID::RESIDUEGAIN:
      amount = earned(samples.ResidueBD);
      GM.ACM->TotalResidue(pay(Round(amount), PD.CurrentResidueBD, PD.TotalResidueBD));
      if (PD.AscensionCount >= 10) GM.COFS->TryToBuyMaxUpgradeFree();
      break;
    case BonusID::SWEETPOTATOGAIN:
      if (!Evolution::SweetPotatoes(PD)) break;
      // The evolved kinds have no samples; they follow the present bonus and the best area, scaled
      // by the same share.
      amount = 0.1 * beyondArea(72) * PD.SweetDediradiBonusesBD * share * 10;
      pay(amount, PD.SweetDediradi, PD.ACUSweetDediradiEarnedBD);
      break;
    case BonusID::SKULLPOWDERGAIN:
      if (!Evolution::SkullPowder(PD)) break;
      amount = 0.2 * beyondArea(75) * PD.SkullPowderBonusesBD * share;
      pay(Round(amount), PD.SkullPowder, PD.ACUSkullPowderEarnedBD);
      break;
  }
  return amount;
}

void Payday::GainCardAfterExpedition(int32_t ID, Report& report) {
  // An ID that the collection lacks is passed over, and gets no row in the report either.
  const auto card = std::ranges::find(PD.CardsCollection, ID, &CardData::ID);
  if (card == PD.CardsCollection.end()) return;
  // Card power takes efficiency and synergy on top of its own gain, whereas the experience below
  // takes just its own.
  const LargeNumber power = team.CardPowerGainBD * Gain(BonusID::CARDPOWERGAIN) * efficiency * synergy;
  card->Found = 1;
  card->PowerTempBD += power;
  GM.CAMA->ExpGained(*card, team.CardExpGainBD * Gain(BonusID::CARDEXP));
  report.cards.push_back({ID, power});
}

}  // namespace

// The sums and the count must grow together, because the payment divides one by the other. A new
// resource needs its sum here and its case in GainResourceAfterExpedition.
void FeedAvgStats(GameManager& GM, ExpeditionRewardData& samples) {
  const PlayerData& PD = GM.PD;
  // The clamp keeps the area usable as an index, also for the progress tables in
  // SampledDifficulty.
  const int area = std::clamp(PD.AscensionBestArea, 0, lastArea), difficulty = SampledDifficulty(PD, area);
  const MobStats enemy = GM.OMS->MonsterStats(area, 50, difficulty);
  const double breeding = std::max(1.0, PD.BreedingTime);

  samples.HourRecorder += 1;
  samples.DediradiBD += enemy.PotatoReward * PD.DediradiBonusesBD * 15;
  samples.ClassExpBD += enemy.ExpReward * PD.PlayerExpBonusesBD * (1 + PD.ClassCatchUpExpBonus) * 15;
  samples.SkullsBD += Floor(3 * PD.DeathPerkBonusesBD * (1 + 0.25 * difficulty));
  // The divisor can't fall below 1, as 2.5 × 0.4 = 1; a target of 5 makes it 2 and halves the
  // worms. Larvae use the same floor.
  samples.WormsQtyBD += PD.WormQtyBonusBD / (std::max(2.5, PD.WormPityCounterTarget) * 0.4) * 15;
  samples.PoopBD += Round(PD.CurrentWormBD * PD.PoopBonusesBD) / breeding;
  samples.LarvaQtyBD += PD.LarvaQtyBonusBD / (std::max(2.5, PD.LarvaPityCounterTarget) * 0.4) / breeding;
  samples.WhackScoreBD += PD.BestScoreBD / 300;
  samples.MilkBD += PD.CurrentCowDouble * PD.MilkBonusesBD / std::max(1.0, PD.MilkTimer);
  samples.ResidueBD += PD.ResidueBonusesBD / std::max(1.0, PD.MilkTimer * PD.ResidueCounter);
}

void PayRun(GameManager& GM, int slot, Report& report) {
  Payday{GM, slot}.Pay(report);
}

}  // namespace Expedition
