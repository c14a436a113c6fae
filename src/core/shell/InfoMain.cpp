#include "InfoMain.h"

#include <iterator>

#include "ShowUnlock.h"
#include "Text.h"

namespace {

struct Category {
  int id;                   // of its texts
  const char* window = "";  // whose help it is
  ShowUnlock::Feature feature = ShowUnlock::Always;
};

const Category categories[] = {
    {0}, {1}, {2, "BattleUpgrade"}, {3, "PlayerStats"}, {4}, {9, "BattleMap", ShowUnlock::Map},
};

QString CategoryText(const char* slot, int place) {
  return Text(QByteArray("InfoMain.") + slot + '[' + QByteArray::number(categories[place].id) + ']');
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
  for (int place = 0; place < int(std::size(categories)); ++place)
    if (window == QLatin1String(categories[place].window)) selected = place;
}

void InfoMain::ClickCategory(int place) {
  if (place < 0 || place >= Pages.size()) return;
  selected = place;
  emit changed();
}

HelpPage::HelpPage(int place, InfoMain& help, GameManager& gm)
    : Shown(&help), place(place), help(help), GM(gm) {}

QString HelpPage::Name() const {
  return CategoryText("CategoryName", place);
}
QString HelpPage::Description() const {
  return CategoryText("CategoryDescription", place);
}
bool HelpPage::Selected() const {
  return help.Selected() == place;
}
bool HelpPage::Locked() const {
  return !GM.SHU->Unlocked(categories[place].feature);
}
QString HelpPage::Requirement() const {
  return GM.SHU->Requirement(categories[place].feature);
}
