#include "InfoMain.h"

#include <iterator>

#include "EvolutionShop.h"
#include "ExpeditionMain.h"
#include "ExpeditionScreen.h"
#include "Form.h"
#include "ShowUnlock.h"
#include "Text.h"

namespace {

// A page of the help has the text "InfoMain.CategoryDescription[<id>]".
struct Category {
  int id;
  ShowUnlock::Feature feature = ShowUnlock::Always;
  QStringList windows = {};  // whose help it is; of several pages the last holds
  // Where only one tab of that window is meant.
  bool (*onTab)(const GameManager& GM) = [](const GameManager&) { return true; };
  bool (*present)(const GameManager& GM) = [](const GameManager&) { return true; };
  // The text's {0}.
  QString (*value)(const GameManager& GM) = [](const GameManager&) { return QString(); };
};

const Category categories[] = {
    {0},
    {1},
    {.id = 2, .windows = {"BattleUpgrade"}, .present = [](auto& GM) { return GM.PD.AscensionCount < 30; }},
    {.id = 22, .windows = {"Evolution"}, .present = [](auto& GM) { return GM.PD.AscensionCount >= 30; }},
    {.id = 3, .windows = {"BattleStatsMenu", "PlayerStats"}},
    {.id = 4,
     .windows = {"BattleDeathScreen"},
     .present = [](auto& GM) { return GM.PD.AscensionCount < 40; }},
    {.id = 23,
     .windows = {"Evolution"},
     .onTab = [](auto& GM) { return GM.SKPO->IsOpen(); },
     .present = [](auto& GM) { return GM.PD.AscensionCount >= 40; }},
    {5, ShowUnlock::Whack},
    {6, ShowUnlock::Talents, {"BattleTalent"}},
    {7, ShowUnlock::Quests, {"Quest"}},
    {8, ShowUnlock::Always, {"Achievements"}},
    {9, ShowUnlock::Map, {"BattleMap"}},
    {10, ShowUnlock::WormBreeding, {"WormsBreeding"}},
    {11, ShowUnlock::Reincarnation, {"Reincarnation", "ReincarnationShop"}},
    {12, ShowUnlock::Challenges, {"Challenge"}},
    {13, ShowUnlock::CowFactory, {"CowFactory"}},
    {14, ShowUnlock::Ascension, {"Ascend"}},
    {15, ShowUnlock::Pets, {"Pet"}},
    {16, ShowUnlock::Expeditions, {"Expedition"}},
    {17, ShowUnlock::Cards, {"Card"}},
    {.id = 18,
     .feature = ShowUnlock::Farming,
     .windows = {"Farming"},
     .value = [](auto&) { return Form::Numb(1e16, 9, 3, 0, 3); }},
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

// Who has ascended has met these, though a new life locks them again.
bool KnownAfterAscension(ShowUnlock::Feature feature) {
  using enum ShowUnlock::Feature;
  return QList{Quests, Talents, Map, WormBreeding, Reincarnation, Whack, Challenges, CowFactory, Ascension}
      .contains(feature);
}

QByteArray TextId(const char* slot, int place) {
  return Indexed(QByteArray("InfoMain.") + slot, categories[place].id);
}

}  // namespace

InfoMain::InfoMain(GameManager& gm) : Manager(gm) {
  for (int place = 0; place < int(std::size(categories)); ++place) Pages << new HelpPage(place, *this, gm);
}

int InfoMain::Selected() const {
  return selected;
}

void InfoMain::OpenInfo(const QString& window) {
  selected = 0;
  for (int place = 0; place < Pages.size(); ++place) {
    const Category& category = categories[place];
    if (category.windows.contains(window) && category.onTab(GM) && Pages[place]->InSight()) selected = place;
  }
}

void InfoMain::ClickCategory(int place) {
  if (place < 0 || place >= Pages.size()) return;
  selected = place;
  emit changed();
}

HelpPage::HelpPage(int place, InfoMain& help, GameManager& gm)
    : Shown(&help), place(place), help(help), GM(gm) {}

QString HelpPage::Name() const {
  return Text(TextId("CategoryName", place));
}
QString HelpPage::Description() const {
  return InSight() ? Text(TextId("CategoryDescription", place), categories[place].value(GM)) : QString();
}
bool HelpPage::InSight() const {
  const Category& category = categories[place];
  return category.present(GM) && (!Locked() || GM.SHU->InSight(category.feature));
}
bool HelpPage::Selected() const {
  return help.Selected() == place;
}
bool HelpPage::Locked() const {
  const ShowUnlock::Feature feature = categories[place].feature;
  return !GM.SHU->Unlocked(feature) && !(GM.PD.AscensionCount >= 1 && KnownAfterAscension(feature));
}
QString HelpPage::Requirement() const {
  return GM.SHU->Requirement(categories[place].feature);
}
