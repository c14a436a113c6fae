/*
 * Decides which features are open, by one row of conditions for each. Unlocked asks the row anew
 * at every call and stores nothing, so a feature can close again when the record changes.
 * CurrentUnlock goes through the same rows to give first hints and to note in the record what has
 * been open. Requirement puts the conditions into words, separately from the rows, so the two have
 * to be changed together.
 */
#include "ShowUnlock.h"

#include "Managers.h"
#include "Text.h"

namespace {

using Feature = ShowUnlock::Feature;

struct Gate {
  // A plain function pointer: a condition captures nothing and sees only the hub and the record it
  // is given.
  bool (*open)(const GameManager& GM, const PlayerData& PD);
  // 0 stands for no hint.
  int tutorialPart = 0;                         // whose first hint comes with the feature
  int32_t PlayerData::*firstUnlock = nullptr;  // remembers that it has been open once
};

// By feature.
const Gate gates[] = {
    {[](const GameManager&, const PlayerData&) { return true; }},
    {[](const GameManager&, const PlayerData& PD) { return PD.BestProgress >= 40 || PD.BestArea >= 2; }, 9},
    {[](const GameManager& GM, const PlayerData& PD) { return PD.DeathCounter >= 1 && GM.TUT->PartDone(3); }},
    {[](const GameManager& GM, const PlayerData& PD) {
       // While CurrentChallenge is 8 this gate is shut at any level, though the flag below stays
       // set once it has been.
       return PD.TotalLevel >= 10 && PD.CurrentChallenge != 8 && GM.TUT->PartDone(4);
     },
     0, &PlayerData::SATalentUnlock},
    {[](const GameManager& GM, const PlayerData& PD) {
      // One reincarnation or ascension is enough by itself: with BestProgress 10 and
      // ReincarnationCount 1 the gate is open, whatever the tutorial says.
      return (PD.BestProgress >= 60 && GM.TUT->PartDone(5)) || PD.ReincarnationCount > 0 ||
             PD.AscensionCount >= 1;
    }},
    {[](const GameManager&, const PlayerData& PD) {
       // The parentheses matter: challenge 7 shuts the gate even for a record that has the worms
       // bonus.
       return (PD.AreaEasyProgress[4] >= 50 || PD.ChallengeWormsBonus > 0) && PD.CurrentChallenge != 7;
     },
     0, &PlayerData::SAWormUnlock},
    {[](const GameManager&, const PlayerData& PD) {
       return PD.AreaEasyProgress[8] >= 50 || PD.ReincarnationCount > 0;
     },
     0, &PlayerData::SAReincUnlock},
    {[](const GameManager&, const PlayerData& PD) { return PD.ReincarnationCount > 0 || PD.BestArea >= 15; }},
    {[](const GameManager& GM, const PlayerData& PD) {
       // With TimePlayed at 700 the gate waits until the app has been in play for 30 s. From 1800
       // on, or once TutorialPart8 is set, it doesn't wait.
       return (PD.TimePlayed >= 600 && GM.TimeRunning >= 30) || PD.TimePlayed >= 1800 || PD.TutorialPart8 >= 1;
     },
     8, &PlayerData::SAWhackUnlock},
    {[](const GameManager&, const PlayerData& PD) { return PD.ChallengeUnlocked >= 1; }, 10,
     &PlayerData::SAChallengeUnlock},
    {[](const GameManager&, const PlayerData& PD) { return PD.CowFactoryUnlock >= 1; }, 11,
     &PlayerData::SACowUnlock},
    {[](const GameManager&, const PlayerData& PD) { return PD.BestArea >= 26 || PD.AscensionCount >= 1; }, 0,
     &PlayerData::SAAscensionUnlock},
    {[](const GameManager&, const PlayerData& PD) {
       // Any GameMode but 0 asks for area 11 instead of 20. Requirement makes the same split in
       // its text for Pets.
       return PD.BestArea >= (PD.GameMode != 0 ? 11 : 20) || PD.Transcendence >= 1;
     },
     13, &PlayerData::SAPetUnlock},
    {[](const GameManager&, const PlayerData& PD) { return PD.AscensionCount >= 3; }, 14,
     &PlayerData::SAExpeditionUnlock},
    {[](const GameManager&, const PlayerData& PD) { return PD.AscensionCount >= 6; }, 15,
     &PlayerData::SACardUnlock},
    {[](const GameManager&, const PlayerData& PD) { return PD.BestArea >= 2; }, 16, &PlayerData::SAFarmingUnlock},
    {[](const GameManager&, const PlayerData& PD) { return Round(PD.FrenchFriesTotal) >= 2500; }, 0,
     &PlayerData::SAGrasshopperUnlock},
    {[](const GameManager&, const PlayerData& PD) { return Round(PD.FrenchFriesTotal) >= 1e10; }, 0,
     &PlayerData::SAAssemblyUnlock},
    {[](const GameManager&, const PlayerData& PD) { return PD.AscensionCount >= 12; }, 17,
     &PlayerData::SAOutpostUnlock},
    {[](const GameManager&, const PlayerData& PD) { return PD.AscensionCount >= 20; }, 18,
     &PlayerData::SAPortalUnlock},
    {[](const GameManager&, const PlayerData& PD) { return PD.AscensionCount >= 50; }, 19},
    {[](const GameManager&, const PlayerData& PD) { return PD.Transcendence >= 1; }},
    {[](const GameManager&, const PlayerData& PD) { return PD.AscensionCount >= 1 || PD.GameMode >= 1; }},
};

}  // namespace

// The feature's number is the index of its row, so the rows must keep the order of the enum; a row
// put in the wrong place would shift the conditions of those after it.
bool ShowUnlock::Unlocked(Feature feature) const { return gates[feature].open(GM, PD); }

QString ShowUnlock::Requirement(Feature feature) const {
  // Places are named with nine areas to the first number: "3-2-50" is area (3 - 1) * 9 + 2 = 20,
  // and "3-8-50" is 26, the BestArea that the gates compare with.
  const auto reach = [](const char* place) { return Text("ShowUnlock.AreaUnlock", QString(place)); };
  // The counts passed here repeat those in the gates: 3, 6, 12, 20 and 50.
  const auto ascend = [](int count) { return Text("ShowUnlock.AscensionUnlock", QString::number(count)); };
  switch (feature) {
    case Quests: return Text("ShowUnlock.QuestUnlock");
    case DeathPerks: return Text("ShowUnlock.DeathPerkUnlock");
    case Talents: return Text("ShowUnlock.TalentUnlock");
    case Map: return Text("ShowUnlock.MapUnlock");
    case WormBreeding: return Text("ShowUnlock.WormBreedingUnlock");
    case Reincarnation: return Text("ShowUnlock.ReincarnationUnlock");
    case ReincarnationShop: return Text("ShowUnlock.ReincarnationShopUnlock");
    case Whack: return Text("ShowUnlock.WreckAPotatoUnlock");
    case Challenges: return Text("ShowUnlock.ChallengeUnlock");
    case CowFactory: return Text("ShowUnlock.CowFactoryUnlock");
    case Ascension: return reach("3-8-50");
    case Pets: return reach(PD.GameMode != 0 ? "2-2-50" : "3-2-50");
    case Expeditions: return ascend(3);
    case Cards: return ascend(6);
    case Farming: return reach("1-2-50");
    case Outposts: return ascend(12);
    case Portal: return ascend(20);
    case SubclassTalents: return ascend(50);
    // Features without a sentence of their own, Always among them, give an empty string.
    default: return {};
  }
}

void ShowUnlock::CurrentUnlock() {
  for (const Gate& gate : gates) {
    // A shut gate is passed over and its flag is not cleared, so the record still knows of a
    // feature that a challenge has closed for now.
    if (!gate.open(GM, PD)) continue;
    if (gate.tutorialPart != 0) GM.TUT->FirstHint(gate.tutorialPart);
    if (gate.firstUnlock) PD.*gate.firstUnlock = 1;
  }
}

// Made anew at each call from `checked`, so the sentence for Pets follows the GameMode of the
// record in play.
QString ShowUnlock::CheckUnlockText() const { return Requirement(checked); }
