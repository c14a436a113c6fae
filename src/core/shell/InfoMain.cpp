/*
 * Builds one help page for each entry of HelpTopics() and keeps which of them is selected. A page
 * and its topic share the same index, so both lists must stay in the same order and length. The
 * pages store no results: their getters work them out from the topic, the game and the selection
 * at each call.
 */
#include "InfoMain.h"

#include "Text.h"

namespace {

QByteArray TextId(const char* slot, int place) {
  return Indexed(QByteArray("InfoMain.") + slot, HelpTopics()[place].id);
}

}  // namespace

InfoMain::InfoMain(GameManager& gm) : Manager(gm) {
  for (int place = 0; place < std::ssize(HelpTopics()); ++place) Pages << new HelpPage(place, *this, gm);
}

void InfoMain::OpenInfo(const QString& window) {
  // The first page stays selected where no page in sight belongs to the window.
  selected = 0;
  for (int place = 0; place < Pages.size(); ++place) {
    const HelpTopic& topic = HelpTopics()[place];
    if (topic.windows.contains(window) && topic.onTab(GM) && Pages[place]->InSight()) selected = place;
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
  // A page out of sight gives no text, and its topic's value is not asked for.
  return InSight() ? Text(TextId("CategoryDescription", place), HelpTopics()[place].value(GM)) : QString();
}
bool HelpPage::InSight() const {
  const HelpTopic& topic = HelpTopics()[place];
  return topic.present(GM) && (!Locked() || GM.SHU->InSight(topic.feature));
}
bool HelpPage::Selected() const {
  return help.Selected() == place;
}
bool HelpPage::Locked() const {
  const ShowUnlock::Feature feature = HelpTopics()[place].feature;
  return !GM.SHU->Unlocked(feature) && !(GM.PD.AscensionCount >= 1 && KnownAfterAscension(feature));
}
QString HelpPage::Requirement() const {
  return GM.SHU->Requirement(HelpTopics()[place].feature);
}
