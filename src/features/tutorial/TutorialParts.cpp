/*
 * Holds the guide's script as a table: one lesson for each part, with its flag, its steps and the
 * conditions and actions that go with them. Tutorial walks the steps by numbers from 1; a hint
 * waits for its window, the other steps speak. It asks `ready` before it offers a hint, runs
 * `reached` on entering a step, `shows` when there is an open window to turn, and `fulfilled` when
 * it needs the words. The event's pages and the evolution hint stand apart from the lessons.
 */
#include "TutorialParts.h"

#include "ChallengeRules.h"
#include "ExpeditionMain.h"
#include "ExpeditionScreen.h"
#include "Inventory2Main.h"
#include "Item.h"
#include "OpenCloseFeature.h"

using namespace TutorialParts;

namespace {

// The text's {0} is the window's name.
TutorialStep Hint(const char* window, const char* text = "Tutorial.Invitation") {
  // A step with a window isn't Telling: Continue opens the window, and its opening, not the press,
  // moves the part on.
  return {.texts = {text}, .window = window};
}

TutorialStep Say(const char* text, const char* aim = nullptr) {
  return {.texts = {text}, .aim = aim};
}

// The words ask for something in the window.
TutorialStep Ask(const char* text, const char* aim = nullptr) {
  // With handsOn, a closed window isn't opened again. The part jumps to the hint if one comes
  // next, or else ends as done: closed at step 3, Upgrades goes to step 4, or to 5 if PlayerStats
  // is already open.
  return {.texts = {text}, .aim = aim, .handsOn = true};
}

bool WearsShield(const PlayerData& PD) {
  return IsItem(PD.EquippedItems[IT_SHIELD]);
}

// Runs each time the step is reached, so a shield that is worn or carried must keep it from giving
// a second.
void GiveShield(GameManager& GM) {
  const auto isShield = [](const ItemData& item) { return IsItem(item) && item.ItemType == IT_SHIELD; };
  if (WearsShield(GM.PD) || std::ranges::any_of(GM.PD.InventoryItems, isShield)) return;
  const ItemData shield = StarterItem(IT_SHIELD, EquipmentBonus::CON);
  // Without room the shield is put on instead, so that a full inventory doesn't leave the lesson
  // without one.
  GM.E2M->HasRoom() ? GM.E2M->AddItem(shield) : GM.E2M->PutOn(shield);
}

// Null leaves the step its own words. It is asked anew for each speech, so they return if the
// shield comes off.
const char* AfterShield(const PlayerData& PD) {
  return WearsShield(PD) ? "Tutorial.ShieldWorn" : nullptr;
}

const char* AfterCode(const PlayerData& PD) {
  return PD.CouponSoul > 0 ? "Tutorial.CodeRedeemed" : nullptr;
}

void ShowOutposts(GameManager& GM) {
  GM.EXPM->Screen->OpenPage(ExpeditionScreen::Outposts);
}

// The order is that of `Part`: Welcome, 1, is lessons[0] and SubclassTalents, 19, is lessons[18].
// With an entry missing this would still compile, with an empty lesson at the end. Each lesson
// after Welcome must begin with a hint, since Prepare and FirstHint look up the window of its
// first step.
const TutorialLesson lessons[Count] = {
    {&PlayerData::TutorialPart1,
     {Say("Tutorial.TutorialPart1V1"), Say("Tutorial.TutorialPart1V2"),
      Say("Tutorial.TutorialPart1V3", "hud"), Say("Tutorial.TutorialPart1V4", "dock"),
      Say("Tutorial.TutorialPart1V5")}},

    {&PlayerData::TutorialPart2,
     {Hint("BattleUpgrade", "Tutorial.FirstKill"), Say("Tutorial.TutorialPart2V1"),
      Ask("Tutorial.TutorialPart2V2"), Hint("PlayerStats", "Tutorial.NowStats"),
      Say("Tutorial.TutorialPart2V3")}},

    {&PlayerData::TutorialPart3,
     {Hint("BattleDeathScreen", "Tutorial.FirstFall"),
      Say("Tutorial.TutorialPart3V1"),
      Say("Tutorial.TutorialPart3V2"),
      Say("Tutorial.TutorialPart3V3"),
      Hint("BattleStatsMenu", "Tutorial.NowInventory"),
      {.texts = {"Tutorial.TutorialPart3V4"},
       .aim = "worn2",
       .handsOn = true,
       .fulfilled = AfterShield,
       .reached = GiveShield}},
     [](auto& GM) { return Done(GM.PD, Upgrades) && GM.PD.DeathCounter > 0; }},

    {&PlayerData::TutorialPart4,
     {Hint("BattleTalent"), Ask("Tutorial.TutorialPart4V1", "talent tree"),
      Ask("Tutorial.TutorialPart4V2", "talent tree")},
     [](auto& GM) { return Done(GM.PD, Skulls) && Challenge::TalentsOpen(GM.PD); }},

    {&PlayerData::TutorialPart5,
     {Hint("BattleMap"), Ask("Tutorial.TutorialPart5V1", "worlds"),
      Ask("Tutorial.TutorialPart5V2", "worlds")},
     [](auto& GM) { return Done(GM.PD, Quests) && !GM.OCF->IsOpen("Quest"); }},

    {&PlayerData::TutorialPart6,
     {Hint("WormsBreeding"), Say("Tutorial.TutorialPart6V1"), Ask("Tutorial.TutorialPart6V2", "add poop"),
      Say("Tutorial.TutorialPart6V3"), Say("Tutorial.TutorialPart6V4")},
     [](auto& GM) { return Challenge::WormBreedingOpen(GM.PD); }},

    {&PlayerData::TutorialPart7,
     {Hint("Reincarnation"), Say("Tutorial.TutorialPart7V1"), Say("Tutorial.TutorialPart7V2")}},

    {&PlayerData::TutorialPart8,
     {Hint("WreckAPotato"), Ask("Tutorial.TutorialPart8V1", "start"),
      Ask("Tutorial.TutorialPart8V2", "start")},
     [](auto& GM) {
       // Holds back the hint alone: with the WreckAPotato window open, WindowOpened begins the
       // part at step 2 without asking this.
       return Done(GM.PD, Talents) && !GM.OCF->IsAnyOpen({"BattleTalent", "Quest", "BattleMap"});
     }},

    {&PlayerData::TutorialPart9,
     {Hint("Quest"), Say("Tutorial.TutorialPart9V1")},
     [](auto& GM) { return Done(GM.PD, Talents) && !GM.OCF->IsOpen("BattleTalent"); }},

    {&PlayerData::TutorialPart10,
     {Hint("Challenge"), Say("Tutorial.TutorialPart10V1"), Say("Tutorial.TutorialPart10V2")}},

    {&PlayerData::TutorialPart11,
     {Hint("CowFactory"), Say("Tutorial.TutorialPart11V1"), Ask("Tutorial.TutorialPart11V2", "add milk")}},

    {&PlayerData::TutorialPart12,
     {Hint("SubMenu", "Tutorial.Present"),
      Hint("Coupon", "Tutorial.Present"),
      {.texts = {"Tutorial.TutorialPart12V1"},
       .aim = "answer|code",
       .handsOn = true,
       .fulfilled = AfterCode}},
     [](auto& GM) { return GM.PD.CouponSoul == 0; }},

    {&PlayerData::TutorialPart13,
     {Hint("Pet"), Say("Tutorial.TutorialPart13V1"), Ask("Tutorial.TutorialPart13V2", "collection")}},

    {&PlayerData::TutorialPart14,
     {Hint("Expedition"), Ask("Tutorial.TutorialPart14V1", "send"),
      Ask("Tutorial.TutorialPart14V2", "send")}},

    {&PlayerData::TutorialPart15,
     {Hint("Card"), Say("Tutorial.TutorialPart15V1"), Say("Tutorial.TutorialPart15V2")}},

    {&PlayerData::TutorialPart16,
     {Hint("Farming"), Say("Tutorial.TutorialPart16V1"), Say("Tutorial.TutorialPart16V2")}},

    {.done = &PlayerData::TutorialPart17,
     .steps = {Hint("Expedition", "Tutorial.Outposts"), Say("Tutorial.TutorialPart17V1"),
               Ask("Tutorial.TutorialPart17V2", "outpost")},
     .within = ShowUnlock::Outposts,
     .shows = ShowOutposts},

    {&PlayerData::TutorialPart18,
     {Hint("Portal"), Say("Tutorial.TutorialPart18V1"), Say("Tutorial.TutorialPart18V2")},
     // The ascension that opens it takes the strength that pays there.
     [](auto& GM) { return GM.PD.AscensionBestArea >= 50; }},

    {&PlayerData::TutorialPart19,
     {Hint("SubclassTalent"), Say("Tutorial.TutorialPart19V1"), Say("Tutorial.TutorialPart19V2")}},
};

// Page n is eventPages[n - 1]. Continue on the sixth sets EventTutorial1, which keeps them from
// starting again.
const TutorialStep eventPages[] = {
    Say("Tutorial.MultiPart1V1"),
    Say("Tutorial.MultiPart1V2", "boss"),
    {.texts = {"Tutorial.MultiPart1V3", "Tutorial.MultiPart1V4", "Tutorial.MultiPart1V5"}, .aim = "hit"},
    Say("Tutorial.MultiPart1V6", "bossUpgrades"),
    Say("Tutorial.MultiPart1V7", "bossRewards"),
    Say("Tutorial.MultiPart1V8", "bossShop"),
};

const TutorialStep evolutionHint = Hint("Evolution");

}  // namespace

const TutorialLesson& TutorialParts::Numbered(int part) {
  // Takes 1 to Count; None, 0, would reach before the table.
  return lessons[part - 1];
}

std::span<const TutorialStep> TutorialParts::EventPages() {
  return eventPages;
}

const TutorialStep& TutorialParts::EvolutionHint() {
  return evolutionHint;
}
