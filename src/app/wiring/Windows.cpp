/*
 * Describes the game's windows as a constant table and reports what is going on for a given
 * GameManager. A row pairs a name, an icon and a place with optional lambdas that forward to the
 * manager in charge, so changing state stays in the managers and the player data. Windows() hands
 * out the rows, PlaceOf() adjusts a row's place to the server's presence, and RunningThings()
 * gathers facts from the challenge, whack and potion managers. The lambdas and the last two
 * functions follow pointers held by GameManager, which have to be set before any of them is
 * called.
 */
#include "Windows.h"

#include "Achievements.h"
#include "AscendMain.h"
#include "Bag.h"
#include "BattleDeathUpgrade.h"
#include "BattleMap.h"
#include "BattleTalents.h"
#include "BattleUpgradeMain.h"
#include "CardMain.h"
#include "CardScreen.h"
#include "ChallengeMain.h"
#include "CosmeticMain.h"
#include "CouponMain.h"
#include "CowFactoryMain.h"
#include "Durations.h"
#include "EnhancingItemController.h"
#include "EventDisplay.h"
#include "ExpeditionMain.h"
#include "ExpeditionScreen.h"
#include "FarmingMain.h"
#include "Jewel.h"
#include "LeaderboardMain.h"
#include "MinerMain.h"
#include "MobileAdMob.h"
#include "PetMain.h"
#include "PetScreen.h"
#include "PortalMain.h"
#include "PotionBuff.h"
#include "QuestMain.h"
#include "ReincarnationMain.h"
#include "ReincarnationShop.h"
#include "SeasonMain.h"
#include "SoulMain.h"
#include "TalentHandler.h"
#include "Text.h"
#include "TradeCenter.h"
#include "Transcendence.h"
#include "WhackADediradiActivBonus.h"
#include "WormsBreedingMain.h"
#include "WreckAPotatoMain.h"
#include "WsClient.h"

namespace {

using enum Window::Place;

// Designated initializers must keep the order in which Window declares its fields; a field left
// out keeps its default. The lambdas capture nothing and get the GameManager as an argument.
// BattleUpgrade and Evolution test the same condition in opposite ways, so one of the two is
// present at a time. MPEvent is stricter in opens than in present: outside a league it is present
// during the tutorial but does not open until TutorialOn is 0. Badges are numbers: a condition
// becomes 0 or 1 through the explicit int return type, and Expedition adds three sources, so 2 + 1
// + 0 gives 3.
const Window windows[] = {
    {.name = "BattleUpgrade",
     .icon = "icon/upgrades",
     .place = Upgrades,
     .present = [](auto& GM) { return !Evolution::SweetPotatoes(GM.PD); },
     .opened = [](auto& GM) { GM.BUM->Opened(); }},

    {.name = "Evolution",
     .icon = "icon/sweet-potato",
     .place = Upgrades,
     .present = [](auto& GM) { return Evolution::SweetPotatoes(GM.PD); }},

    {.name = "BattleDeathScreen",
     .icon = "icon/death-perks",
     .place = Battle,
     .feature = ShowUnlock::DeathPerks,
     .present = [](auto& GM) { return !Evolution::SkullPowder(GM.PD); },
     .opened = [](auto& GM) { GM.BDU->Opened(); }},

    {.name = "BattleMap",
     .icon = "icon/map",
     .place = Battle,
     .feature = ShowUnlock::Map,
     .opened = [](auto& GM) { GM.BTM->Opened(); },
     .badge = [](auto& GM) -> int { return GM.BTM->News(); }},

    {.name = "Challenge",
     .icon = "icon/challenge",
     .place = Battle,
     .feature = ShowUnlock::Challenges,
     .opened = [](auto& GM) { GM.CHAM->Opened(); }},

    {.name = "Portal",
     .icon = "icon/portal",
     .place = Battle,
     .feature = ShowUnlock::Portal,
     .opened = [](auto& GM) { GM.POMA->Opened(); }},

    {.name = "SubclassTalent",
     .icon = "portal/talents",
     .place = Battle,
     .feature = ShowUnlock::SubclassTalents,
     .present = [](auto& GM) { return GM.PTH->Offered(); },
     .opened = [](auto& GM) { GM.PTH->OpenTalentTree(GM.POMA->SC()); },
     .badge = [](auto& GM) { return GM.PTH->UnspentPoints(); }},

    {.name = "BattleStatsMenu",
     .icon = "icon/inventory",
     .place = Farmer,
     .refreshesLocks = true,
     .opened = [](auto& GM) { GM.E2M->bag->Opened(); },
     .badge = [](auto& GM) -> int { return GM.E2M->FullFlashing() || GM.E2M->anvil->Untried(); }},

    {.name = "PlayerStats", .icon = "icon/stats", .place = Farmer},

    {.name = "BattleTalent",
     .icon = "icon/talents",
     .place = Farmer,
     .feature = ShowUnlock::Talents,
     .opened = [](auto& GM) { GM.BAT->Opened(); },
     .badge = [](auto& GM) { return GM.BAT->Unspent(); }},

    {.name = "Pet",
     .icon = "icon/pet",
     .place = Farmer,
     .feature = ShowUnlock::Pets,
     .opened = [](auto& GM) { GM.PETM->Screen->Opened(); },
     .closed = [](auto& GM) { GM.PETM->Screen->Closed(); }},

    {.name = "Card",
     .icon = "icon/card",
     .place = Farmer,
     .feature = ShowUnlock::Cards,
     .closed = [](auto& GM) { GM.CAMA->Screen->Unselect(); },
     .badge = [](auto& GM) -> int { return GM.CAMA->ChargesWait(); }},

    {.name = "Cosmetic",
     .icon = "icon/cosmetic",
     .place = Farmer,
     .opened = [](auto& GM) { GM.COM->Opened(); }},

    {.name = "WreckAPotato",
     .icon = "icon/whack",
     .place = Farm,
     .feature = ShowUnlock::Whack,
     .opened = [](auto& GM) { GM.WAP->Opened(); },
     .closed = [](auto& GM) { GM.WAP->GameFinished(); },
     .badge = [](auto& GM) -> int { return GM.WAP->Ready(); },
     .line = [](auto& GM) { return GM.WAP->CooldownText(); }},

    {.name = "Farming",
     .icon = "icon/farming",
     .place = Farm,
     .feature = ShowUnlock::Farming,
     .opened = [](auto& GM) { GM.FAMA->Opened(); },
     .closed = [](auto& GM) { GM.FAMA->Closed(); },
     .badge = [](auto& GM) { return GM.FAMA->RipePlots(); }},

    {.name = "WormsBreeding",
     .icon = "icon/worms",
     .place = Farm,
     .feature = ShowUnlock::WormBreeding,
     .closed = [](auto& GM) { GM.WBM->Unselect(); },
     .badge = [](auto& GM) -> int { return GM.WBM->LarvaUnspent(); }},

    {.name = "CowFactory",
     .icon = "icon/cow-factory",
     .place = Farm,
     .feature = ShowUnlock::CowFactory,
     .closed = [](auto& GM) { GM.COFM->Unselect(); }},

    {.name = "Expedition",
     .icon = "icon/expedition",
     .place = Farm,
     .feature = ShowUnlock::Expeditions,
     .opened = [](auto& GM) { GM.EXPM->Screen->Opened(); },
     .closed = [](auto& GM) { GM.EXPM->Screen->Closed(); },
     .badge =
         [](auto& GM) { return GM.EXPM->TeamsWaiting() + GM.MIMA->MinerFree() + GM.TRC->ChargesFull(); }},

    {.name = "Reincarnation",
     .icon = "icon/reincarnation",
     .place = Rebirth,
     .feature = ShowUnlock::Reincarnation,
     .opened = [](auto& GM) { GM.RCM->Opened(); }},

    {.name = "ReincarnationShop",
     .icon = "icon/reincarnation-shop",
     .place = Rebirth,
     .feature = ShowUnlock::ReincarnationShop,
     .opened = [](auto& GM) { GM.RCS->Opened(); },
     .badge = [](auto& GM) -> int { return GM.RCS->Untried(); }},

    {.name = "Ascend",
     .icon = "icon/ascension",
     .place = Rebirth,
     .feature = ShowUnlock::Ascension,
     .opened = [](auto& GM) { GM.ASM->Opened(); },
     .badge = [](auto& GM) -> int { return GM.ASM->News(); }},

    {.name = "Transcendence",
     .icon = "icon/transcendence",
     .place = Rebirth,
     .feature = ShowUnlock::Ascension,
     .badge = [](auto& GM) -> int { return GM.TR->Available(); }},

    {.name = "Artefact",
     .icon = "icon/gems",
     .place = Rebirth,
     .feature = ShowUnlock::Jewel,
     .opened = [](auto& GM) { GM.ARH->jewel->Unselect(); }},

    {.name = "Quest",
     .icon = "icon/quests",
     .place = Menu,
     .feature = ShowUnlock::Quests,
     .badge = [](auto& GM) { return GM.QUM->Claimable(); }},

    {.name = "Achievements", .icon = "icon/achievements", .place = Menu},

    {.name = "SoulShop",
     .icon = "icon/soul-shop",
     .place = Menu,
     .opened = [](auto& GM) { GM.SOM->Opened(); },
     .badge = [](auto& GM) -> int { return GM.PD.LightActivated != 0; }},

    {.name = "Coupon", .icon = "icon/coupon", .place = Menu, .closed = [](auto& GM) { GM.CPM->CloseBox(); }},

    {.name = "Leaderboard",
     .icon = "icon/leaderboard",
     .place = Menu,
     .opened = [](auto& GM) { GM.LDM->OpenLeaderboard(); }},

    {.name = "LinkAccount", .icon = "icon/account", .place = Menu},

    {.name = "GameStats", .icon = "icon/statistics", .place = Menu},

    {.name = "Settings", .icon = "icon/settings", .place = Menu},

    {.name = "Language", .icon = "icon/language", .place = Menu},

    {.name = "Info",
     .icon = "icon/help",
     .place = Menu,
     .refreshesLocks = true,
     .opened = [](auto& GM) { GM.ACM->ReportOnce(GM.PD.SALookInfo, "INFOPEEK"); }},

    {.name = "Credits",
     .icon = "icon/credits",
     .place = Menu,
     .opened = [](auto& GM) { GM.ACM->ReportOnce(GM.PD.SALookCredit, "CREDITPEEK"); }},

    {.name = "SubMenu", .icon = "icon/more", .place = MenuItself},

    {.name = "League",
     .icon = "icon/league",
     .place = Sky,
     .present = [](auto& GM) { return GM.SEMA->Joined(); },
     .opened = [](auto& GM) { GM.SEMA->seasonSwitchWindowOpened(); },
     .closed = [](auto& GM) { GM.SEMA->CloseReceipt(); },
     .badge = [](auto& GM) { return GM.SEMA->CanClaim() + GM.SEMA->CanTransfer(); }},

    {.name = "MPEvent",
     .icon = "icon/event",
     .place = Sky,
     .needsServer = true,
     .present = [](auto& GM) { return !InLeague(GM.PD); },
     .opens = [](auto& GM) { return !InLeague(GM.PD) && GM.PD.TutorialOn == 0; },
     .opened = [](auto& GM) { GM.EVD->Opened(); },
     .badge = [](auto& GM) -> int { return GM.EVD->ButtonHighlight(); },
     .line = [](auto& GM) { return GM.EVD->ButtonText(); }},

    {.name = "AdPopup",
     .icon = "icon/patronage",
     .place = Sky,
     .present = [](auto& GM) { return !InLeague(GM.PD); },
     .closed = [](auto& GM) { GM.MAM->CloseAdPopup(); },
     .badge = [](auto& GM) -> int { return GM.MAM->Ready(); },
     .line = [](auto& GM) { return GM.MAM->TimeLeft(); }},
};

}  // namespace

// Views the static table without copying it, so references to its rows outlive the span. The rows
// keep the order in which they are written, from BattleUpgrade to AdPopup.
std::span<const Window> Windows() {
  return windows;
}

// The place to use for a window, since window.place alone ignores the server. A row with
// needsServer falls back to Menu while wsClient has no server and returns to its own place once
// there is one. MPEvent is the one row that sets the flag: it stands in Sky with a server and in
// Menu without.
Window::Place PlaceOf(const Window& window, const GameManager& GM) {
  // The flag is tested first, so wsClient is not touched for windows that don't need a server.
  return window.needsServer && !GM.wsClient->HasServer() ? Menu : window.place;
}

// Builds the list anew from the current state at each call and caches nothing. The cooldown and
// potion times are turned into text here, so they are only right for the moment of the call and a
// caller has to ask again to see them count down. A potion's time is a pointer to member, which
// reads that potion's own field from GM.PD; with one potion at 90 and another at 0, only the first
// gets a row.
QList<FactRow> RunningThings(const GameManager& GM) {
  // Rows are appended in a fixed order: challenges, the whack cooldown, the whack signs, then
  // potions. The challenge loop does not stop at the first hit, so every entry that is running
  // adds a row.
  QList<FactRow> signs;
  // The running challenge
  for (const ChallengeEntry* entry : GM.CHAM->Entries)
    if (entry->Running())
      signs << FactRow{"icon/challenge", Text("ChallengeMain.CurrentChallenge"), entry->Name()};

  // The whack game's cooldown and buffs
  if (GM.SHU->Unlocked(ShowUnlock::Whack) && !GM.WAP->Ready())
    signs << FactRow{"icon/whack", Text("WreckAPotatoMain.Next"), GM.WAP->CooldownText()};
  // Stands outside the test above, so these signs are asked for even when the whack game is ready
  // again or still locked. The cooldown row, by contrast, needs the game to be both unlocked and
  // not ready.
  signs << GM.WAPAB->Signs();

  // Potions
  for (const Potion& potion : PotionBuff::Potions())
    if (const double time = GM.PD.*potion.time; time > 0)
      signs << FactRow{potion.Picture(), GM.POB->Title(potion),
                       Form::Timespan(time, Form::ShowTimeUpTo::Hours)};

  // Sources with nothing to tell have added no placeholder, so the list can be empty and its
  // length changes from call to call.
  return signs;
}
