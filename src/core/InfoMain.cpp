/*
 * Picks a help page and finds its texts. OpenInfo turns a window's name into the page id kept in
 * `selected`, from which title and description are looked up at each call. Whether a page is
 * locked, and what opens it, is asked of ShowUnlock through the feature in the page's row.
 */
#include "InfoMain.h"

#include <algorithm>
#include <iterator>

#include "Managers.h"
#include "Text.h"

namespace {

struct Category {
  int id;
  // Slots left out are null, and OpenInfo skips them.
  const char* windows[2] = {};  // whose help it is
  ShowUnlock::Feature feature = ShowUnlock::Always;
};

const Category categories[] = {
    {0},
    {1},
    {2, {"BattleUpgrade"}},
    {3, {"PlayerStats"}},
    {4},
    {9, {"BattleMap"}, ShowUnlock::Map},
};

// The key of a text: slot "CategoryName" and id 9 give "InfoMain.CategoryName[9]".
QByteArray Id(const char* slot, int id) { return QByteArray("InfoMain.") + slot + '[' + QByteArray::number(id) + ']'; }

// Ids are not positions: 9 stands in the sixth row. The id must be one of the table's.
const Category& Find(int id) {
  return *std::find_if(std::begin(categories), std::end(categories),
                       [=](const Category& category) { return category.id == id; });
}

}  // namespace

void InfoMain::OpenInfo(const QString& window) {
  // Page 0 stays if no row names the window, or if none was open.
  selected = 0;
  for (const Category& category : categories)
    for (const char* name : category.windows)
      if (name && window == QLatin1String(name)) selected = category.id;
}

QList<int> InfoMain::Categories() const {
  QList<int> ids;
  for (const Category& category : categories) ids << category.id;
  return ids;
}

int InfoMain::Selected() const { return selected; }
QString InfoMain::Title() const { return CategoryName(selected); }
QString InfoMain::Description() const { return Text(Id("CategoryDescription", selected)); }
QString InfoMain::CategoryName(int id) const { return Text(Id("CategoryName", id)); }
bool InfoMain::Locked(int id) const { return !GM.SHU->Unlocked(Find(id).feature); }
QString InfoMain::Requirement(int id) const { return GM.SHU->Requirement(Find(id).feature); }
