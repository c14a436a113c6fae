// What opens each feature, and what happens then.
#include <algorithm>
#include <iterator>

#include "Achievements.h"
#include "ChallengeRules.h"
#include "FarmingMain.h"
#include "OutpostMain.h"
#include "ShowUnlock.h"
#include "Text.h"
#include "Tutorial.h"
#include "TutorialParts.h"

namespace {

using Part = TutorialParts::Part;

// One feature's row: the condition that opens it, the texts that tell of it, and what
// CurrentUnlock does as long as it is open. A row may break off early; the defaults Part::None and
// nullptr then make CurrentUnlock skip the hint and the report.
struct Gate {
  ShowUnlock::Feature feature;
  bool (*earned)(const GameManager& GM);
  const char* requirement = "";                // the text that says what opens it
  // Areas are counted through, nine to each first number: "3-8-50" goes with BestArea >= 26, since
  // 2 * 9 + 8 is 26, and "1-2-50" with 2. Nothing derives the text from the condition, so a new
  // threshold has to be entered in both.
  const char* place = "";                      // its {0}
  Part tutorialPart = Part::None;              // whose first hint comes with the feature
  int32_t PlayerData::*firstUnlock = nullptr;  // remembers that it has been open once
  const char* storeKey = "";                   // what the store is told then
};

// Searches go by feature, so the order of the rows matters only to CurrentUnlock, which works
// through them from the top.
const Gate gates[] = {
    {ShowUnlock::Always, [](const GameManager&) { return true; }},
    {ShowUnlock::Quests,
     [](const GameManager& GM) { return GM.PD.BestProgress >= 40 || GM.PD.BestArea >= 2; },
     "ShowUnlock.QuestUnlock", "", Part::Quests},
    {ShowUnlock::DeathPerks, [](const GameManager& GM) { return GM.PD.DeathCounter >= 1; },
     "ShowUnlock.DeathPerkUnlock"},
    {ShowUnlock::Talents, [](const GameManager& GM) { return GM.PD.TotalLevel >= 10; },
     "ShowUnlock.TalentUnlock", "", Part::None, &PlayerData::SATalentUnlock, "TALENTUNLOCK"},
    {ShowUnlock::Map,
     [](const GameManager& GM) {
       // Either count opens the map even while BestProgress is below 60.
       return GM.PD.BestProgress >= 60 || GM.PD.ReincarnationCount > 0 || GM.PD.AscensionCount >= 1;
     },
     "ShowUnlock.MapUnlock"},
    {ShowUnlock::WormBreeding,
     [](const GameManager& GM) { return GM.PD.AreaEasyProgress[4] >= 50 || GM.PD.ChallengeWormsBonus > 0; },
     "ShowUnlock.WormBreedingUnlock", "", Part::None, &PlayerData::SAWormUnlock, "WORMUNLOCK"},
    {ShowUnlock::Reincarnation,
     [](const GameManager& GM) { return GM.PD.AreaEasyProgress[8] >= 50 || GM.PD.ReincarnationCount > 0; },
     "ShowUnlock.ReincarnationUnlock", "", Part::None, &PlayerData::SAReincUnlock, "REINCUNLOCK"},
    {ShowUnlock::ReincarnationShop,
     [](const GameManager& GM) { return GM.PD.ReincarnationCount > 0 || GM.PD.BestArea >= 15; },
     "ShowUnlock.ReincarnationShopUnlock"},
    {ShowUnlock::Whack,
     [](const GameManager& GM) {
       // With 700 seconds played, it stays shut until TimeRunning reaches 30; from 1800 seconds on
       // that no longer matters. A finished tutorial part opens it whatever the times are.
       return (GM.PD.TimePlayed >= 600 && GM.TimeRunning >= 30) || GM.PD.TimePlayed >= 1800 ||
              TutorialParts::Done(GM.PD, Part::Whack);
     },
     "ShowUnlock.WreckAPotatoUnlock", "", Part::Whack, &PlayerData::SAWhackUnlock, "WHACKUNLOCK"},
    {ShowUnlock::Challenges, [](const GameManager& GM) { return GM.PD.ChallengeUnlocked >= 1; },
     "ShowUnlock.ChallengeUnlock", "", Part::Challenges, &PlayerData::SAChallengeUnlock, "CHALLENGEUNLOCK"},
    {ShowUnlock::CowFactory, [](const GameManager& GM) { return GM.PD.CowFactoryUnlock >= 1; },
     "ShowUnlock.CowFactoryUnlock", "", Part::Cows, &PlayerData::SACowUnlock, "COWUNLOCK"},
    {ShowUnlock::Ascension,
     [](const GameManager& GM) { return GM.PD.BestArea >= 26 || GM.PD.AscensionCount >= 1; },
     "ShowUnlock.AreaUnlock", "3-8-50", Part::None, &PlayerData::SAAscensionUnlock, "ASCENSIONUNLOCK"},
    {ShowUnlock::Pets,
     [](const GameManager& GM) {
       // A league opens pets nine areas sooner, at 11 in place of 20; Condition makes the same
       // exception for the text.
       return GM.PD.BestArea >= (InLeague(GM.PD) ? 11 : 20) || GM.PD.Transcendence >= 1;
     },
     "ShowUnlock.AreaUnlock", "3-2-50", Part::Pets, &PlayerData::SAPetUnlock, "PETUNLOCK"},
    {ShowUnlock::Expeditions, [](const GameManager& GM) { return GM.PD.AscensionCount >= 3; },
     "ShowUnlock.AscensionUnlock", "3", Part::Expeditions, &PlayerData::SAExpeditionUnlock, "EXPEUNLOCK"},
    {ShowUnlock::Cards, [](const GameManager& GM) { return GM.PD.AscensionCount >= 6; },
     "ShowUnlock.AscensionUnlock", "6", Part::Cards, &PlayerData::SACardUnlock, "CARDUNLOCK"},
    {ShowUnlock::Farming, [](const GameManager& GM) { return GM.PD.BestArea >= 2; }, "ShowUnlock.AreaUnlock",
     "1-2-50", Part::Farming, &PlayerData::SAFarmingUnlock, "FARMINGUNLOCK"},
    {ShowUnlock::Grasshoppers, [](const GameManager& GM) { return Round(GM.PD.FrenchFriesTotal) >= 2500; },
     "", "", Part::None, &PlayerData::SAGrasshopperUnlock, "GRASSHOPPERUNLOCK"},
    {ShowUnlock::AssemblyLine, [](const GameManager& GM) { return Round(GM.PD.FrenchFriesTotal) >= 1e10; },
     "", "", Part::None, &PlayerData::SAAssemblyUnlock, "ASSEMBLYUNLOCK"},
    {ShowUnlock::Outposts, [](const GameManager& GM) { return GM.PD.AscensionCount >= 12; },
     "ShowUnlock.AscensionUnlock", "12", Part::Outposts, &PlayerData::SAOutpostUnlock, "OUTPOSTUNLOCK"},
    {ShowUnlock::Portal, [](const GameManager& GM) { return GM.PD.AscensionCount >= 20; },
     "ShowUnlock.AscensionUnlock", "20", Part::Portal, &PlayerData::SAPortalUnlock, "PORTALUNLOCK"},
    {ShowUnlock::SubclassTalents, [](const GameManager& GM) { return GM.PD.AscensionCount >= 50; },
     "ShowUnlock.AscensionUnlock", "50", Part::SubclassTalents},
    {ShowUnlock::Transcendence,  // its help page; the window opens with the ascension's
     [](const GameManager& GM) { return GM.PD.Transcendence >= 1 || GM.PD.AscensionCount >= 60; },
     "ShowUnlock.AscensionUnlock", "60"},
    {ShowUnlock::Jewel, [](const GameManager& GM) { return GM.PD.Transcendence >= 1; },
     "TranslationOneTime.TranscendenceUnlock", "1"},
    {ShowUnlock::League, [](const GameManager& GM) { return GM.PD.AscensionCount >= 1 || InLeague(GM.PD); },
     "ShowUnlock.AscensionUnlock", "1"},
};

const Gate& GateOf(ShowUnlock::Feature feature) {
  // Each feature asked for must have a row, because the result is dereferenced without a look at
  // the end of the table.
  return *std::find_if(std::begin(gates), std::end(gates),
                       [=](const Gate& gate) { return gate.feature == feature; });
}

}  // namespace

// Asks the row's condition alone. What a challenge forbids or the tutorial holds back is answered
// by Barred and Withheld.
bool ShowUnlock::Earned(Feature feature) const {
  return GateOf(feature).earned(GM);
}

bool ShowUnlock::Barred(Feature feature) const {
  return (feature == Talents && !Challenge::TalentsOpen(PD)) ||
         (feature == WormBreeding && !Challenge::WormBreedingOpen(PD));
}

// A reincarnation or an ascension ends this for the map, but not for death perks and talents,
// where the tutorial alone decides.
bool ShowUnlock::Withheld(Feature feature) const {
  return (feature == DeathPerks && GM.TUT->Withholds(Part::Skulls)) ||
         (feature == Talents && GM.TUT->Withholds(Part::Talents)) ||
         (feature == Map && GM.TUT->Withholds(Part::Map) && PD.ReincarnationCount == 0 &&
          PD.AscensionCount == 0);
}

bool ShowUnlock::HasCondition(Feature feature) const {
  // True if the text has a first character; Condition makes the same test before it looks the text
  // up.
  return *GateOf(feature).requirement;
}

QString ShowUnlock::Condition(Feature feature) const {
  const Gate& gate = GateOf(feature);
  // In a league, pets open at area 11, which is 1 * 9 + 2 and so reads 2-2-50.
  const bool early = feature == Pets && InLeague(PD);
  return *gate.requirement ? Text(gate.requirement, QString(early ? "2-2-50" : gate.place)) : QString();
}

// Takes up all open features on each call, not just those newly opened, so what it does has to
// bear repetition: the starter outpost has its own tests, and ReportOnce gets the field that
// remembers.
void ShowUnlock::CurrentUnlock() {
  for (const Gate& gate : gates) {
    if (!Unlocked(gate.feature)) continue;
    if (gate.feature == Outposts && !TutorialParts::Done(PD, Part::Outposts) && PD.OutpostsID == 0)
      GM.OTPM->AddStarterOutpost();
    if (gate.tutorialPart != Part::None) GM.TUT->FirstHint(gate.tutorialPart);
    // Must come before the report, which gets this same SAPetUnlock: once that is set, PetCaptured
    // would no longer be called.
    if (gate.feature == Pets && PD.SAPetUnlock == 0) GM.ACM->PetCaptured();
    if (gate.firstUnlock) GM.ACM->ReportOnce(PD.*gate.firstUnlock, gate.storeKey);
  }
  // Stands after the loop, so FirstHint has had its turn with farming before Done is asked.
  if (Unlocked(Farming) && TutorialParts::Done(PD, Part::Farming) && PD.FirstTimeFarming[0] == 0)
    GM.FAMA->guide->RefreshFirstTimeArrow();
}
