#include "OpenCloseFeature.h"

#include "BattleMap.h"
#include "BattleUpgradeMain.h"
#include "InfoMain.h"
#include "NotificationManager.h"
#include "Setting.h"
#include "ShowUnlock.h"
#include "Text.h"
#include "Tutorial.h"
#include "WreckAPotatoMain.h"

// Everything that differs between the windows stands in their rows. The screen of a window is the file
// <name>Window.qml; its title is the text "OpenCloseFeature.<name>".
struct Window {
  enum Place { Dock, Menu, MenuItself };

  const char* name;
  const char* icon;
  Place place = Dock;
  ShowUnlock::Feature feature = ShowUnlock::Always;
  void (*opened)(GameManager&) = [](GameManager&) {};
};

namespace {

const Window windows[] = {
    {"BattleUpgrade", "icon/upgrades", Window::Dock, ShowUnlock::Always,
     [](GameManager& GM) { GM.BUM->Opened(); }},
    {"PlayerStats", "icon/stats"},
    {"BattleMap", "icon/map", Window::Dock, ShowUnlock::Map, [](GameManager& GM) { GM.BTM->Opened(); }},
    {"GameStats", "icon/statistics"},
    {"SubMenu", "icon/more", Window::MenuItself},
    {"Settings", "icon/settings", Window::Menu},
    {"Info", "icon/help", Window::Menu, ShowUnlock::Always, [](GameManager& GM) { GM.PD.SALookInfo = 1; }},
    {"Credits", "icon/credits", Window::Menu, ShowUnlock::Always,
     [](GameManager& GM) { GM.PD.SALookCredit = 1; }},
};

}  // namespace

OpenCloseFeature::OpenCloseFeature(GameManager& gm) : Manager(gm) {
  for (const Window& window : windows) {
    auto* button = new WindowButton(window, *this, gm);
    switch (window.place) {
      case Window::Dock:
        Buttons << button;
        break;
      case Window::Menu:
        MenuButtons << button;
        break;
      case Window::MenuItself:
        menu = button;
        break;
    }
  }
}

QString OpenCloseFeature::Current() const {
  return current ? current->name : QString();
}

bool OpenCloseFeature::IsOpen(const char* name) const {
  return current && !qstrcmp(current->name, name);
}

void OpenCloseFeature::Open(const QString& name) {
  const auto window = std::find_if(std::begin(windows), std::end(windows),
                                   [&](const Window& row) { return name == QLatin1String(row.name); });
  if (window == std::end(windows)) return;
  if (!GM.SHU->Unlocked(window->feature)) {
    GM.SHU->CheckUnlock(window->feature);
    return;
  }

  // The help lies behind the menu, and opens on the page of the window that the player comes from.
  if (window->place == Window::MenuItself) GM.IFM->OpenInfo(Current());
  const bool wasOpen = current == window;
  CloseAll();
  if (wasOpen) return;
  current = window;
  window->opened(GM);
  GM.TUT->WindowOpened(window->name);
  emit changed();
}

void OpenCloseFeature::CloseAll() {
  GM.WAP->GameFinished();
  GM.NTM->CloseInputNotif();
  GM.SHU->CloseCheckUnlockBox();
  if (PD.EventTutorial1 == 0) PD.TutorialOn = 0;
  RebootOutpostTuto();
  current = nullptr;
  emit changed();
}

// A tour of the outposts that was left half-way starts again from its beginning.
void OpenCloseFeature::RebootOutpostTuto() {
  if (PD.FirstTimeOutpost[6] == 0) PD.FirstTimeOutpost.fill(0);
}

QString OpenCloseFeature::Link(const QString& page) const {
  return Setting("links." + page);
}

QString OpenCloseFeature::LinkTitle(const QString& page) const {
  return Text(("OpenCloseFeature.Link." + page).toUtf8());
}

QString WindowButton::Name() const {
  return window.name;
}
QString WindowButton::Title() const {
  return Text(QByteArray("OpenCloseFeature.") + window.name);
}
QString WindowButton::Icon() const {
  return window.icon;
}
bool WindowButton::Locked() const {
  return !GM.SHU->Unlocked(window.feature);
}
QString WindowButton::Requirement() const {
  return GM.SHU->Requirement(window.feature);
}
