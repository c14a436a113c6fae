/*
 * Holds the help topics in a constant table, and next to it a separate list of features for
 * KnownAfterAscension. What depends on the state of play is kept as small functions, which get the
 * game when they are called, so the table itself never changes.
 */
#include "AscendMain.h"
#include "Confection.h"
#include "EvolutionShop.h"
#include "ExpeditionMain.h"
#include "ExpeditionScreen.h"
#include "Form.h"
#include "InfoMain.h"
#include "Text.h"

namespace {

// IDs don't follow the position. Topics 2 and 22 have opposite conditions, so just one of them is
// present at a time: SweetPotatoes puts 22 in the place of 2, as SkullPowder puts 23 in that of 4.
// Where topics share a window, a further test can tell them apart: 23 needs SKPO open, and 20 a
// page from Outposts on.
const HelpTopic topics[] = {
    {.id = 0, .value = [](auto& GM) { return Literal(GM.device.folder); }},
    {1},
    {.id = 2,
     .windows = {"BattleUpgrade"},
     .present = [](auto& GM) { return !Evolution::SweetPotatoes(GM.PD); }},
    {.id = 22, .windows = {"Evolution"}, .present = [](auto& GM) { return Evolution::SweetPotatoes(GM.PD); }},
    {.id = 3, .windows = {"BattleStatsMenu", "PlayerStats"}},
    {.id = 4,
     .windows = {"BattleDeathScreen"},
     .present = [](auto& GM) { return !Evolution::SkullPowder(GM.PD); }},
    {.id = 23,
     .windows = {"Evolution"},
     .onTab = [](auto& GM) { return GM.SKPO->IsOpen(); },
     .present = [](auto& GM) { return Evolution::SkullPowder(GM.PD); }},
    {5, ShowUnlock::Whack},
    {6, ShowUnlock::Talents, {"BattleTalent"}},
    {7, ShowUnlock::Quests, {"Quest"}},
    {8, ShowUnlock::Always, {"Achievements"}},
    {9, ShowUnlock::Map, {"BattleMap"}},
    {.id = 10,
     .feature = ShowUnlock::WormBreeding,
     .windows = {"WormsBreeding"},
     .value = [](auto&) { return QString::number(Confection::stepsPerSecond); }},
    {11, ShowUnlock::Reincarnation, {"Reincarnation", "ReincarnationShop"}},
    {12, ShowUnlock::Challenges, {"Challenge"}},
    {13, ShowUnlock::CowFactory, {"CowFactory"}},
    {.id = 14,
     .feature = ShowUnlock::Ascension,
     .windows = {"Ascend"},
     .value = [](auto& GM) { return GM.ASM->Milestones.first()->Description(); }},
    {15, ShowUnlock::Pets, {"Pet"}},
    {16, ShowUnlock::Expeditions, {"Expedition"}},
    {17, ShowUnlock::Cards, {"Card"}},
    {.id = 18,
     .feature = ShowUnlock::Farming,
     .windows = {"Farming"},
     .value = [](auto&) { return Form::Numb(1e16, Form::wide); }},
    {19, ShowUnlock::Always, {"MPEvent"}},
    {20,
     ShowUnlock::Outposts,
     {"Expedition"},
     [](auto& GM) { return GM.EXPM->Screen->Page() >= ExpeditionScreen::Outposts; }},
    {21, ShowUnlock::League, {"League"}},
    {24, ShowUnlock::Portal, {"Portal"}},
    {25, ShowUnlock::SubclassTalents, {"SubclassTalent"}},
    {26, ShowUnlock::Transcendence, {"Transcendence"}},
    {27, ShowUnlock::Jewel, {"Artefact"}},
};

}  // namespace

// The span points at the constant table, so it stays valid for the whole run.
std::span<const HelpTopic> HelpTopics() {
  return topics;
}

// Goes by the feature alone, not by a player's progress: Quests gives true, Pets false.
bool KnownAfterAscension(ShowUnlock::Feature feature) {
  using enum ShowUnlock::Feature;
  return QList{Quests, Talents, Map, WormBreeding, Reincarnation, Whack, Challenges, CowFactory, Ascension}
      .contains(feature);
}
