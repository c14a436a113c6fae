#include "OpenCloseFeature.h"

#include "Managers.h"
#include "Setting.h"
#include "Text.h"

// Everything that differs between the windows stands in their rows. The screen of a window is the file
// <name>Window.qml; its title is the text "OpenCloseFeature.<name>".
struct Window {
  const char* name;
  const char* icon;
  ShowUnlock::Feature feature = ShowUnlock::Always;
  void (*opened)(GameManager&) = nullptr;
};

namespace {

const Window windows[] = {
    {"BattleUpgrade", "icon/upgrades", ShowUnlock::Always, [](GameManager& GM) { GM.BUM->ResetAllCost(); }},
    {"PlayerStats", "icon/stats"},
    {"BattleMap", "icon/map", ShowUnlock::Map},
    {"GameStats", "icon/statistics"},
    {"Info", "icon/help", ShowUnlock::Always, [](GameManager& GM) { GM.PD.SALookInfo = 1; }},
    {"Credits", "icon/credits", ShowUnlock::Always, [](GameManager& GM) { GM.PD.SALookCredit = 1; }},
    {"Settings", "icon/settings"},
};

}  // namespace

OpenCloseFeature::OpenCloseFeature(GameManager& gm) : Manager(gm) {
  for (const Window& window : windows) buttons << new WindowButton(window, *this, gm);
}

QString OpenCloseFeature::Current() const { return current ? current->name : QString(); }

bool OpenCloseFeature::IsOpen(const char* name) const { return current && !qstrcmp(current->name, name); }

void OpenCloseFeature::Open(const QString& name) {
  const auto window = std::find_if(std::begin(windows), std::end(windows),
                                   [&](const Window& row) { return name == QLatin1String(row.name); });
  if (window == std::end(windows)) return;
  if (!GM.SHU->Unlocked(window->feature)) {
    GM.SHU->CheckUnlock(window->feature);
    return;
  }

  const bool wasOpen = current == window;
  // The help opens on the page of the window that it is called from.
  if (IsOpen("Info") == false && !qstrcmp(window->name, "Info")) GM.IFM->OpenInfo(Current());
  CloseAll();
  if (wasOpen) return;
  current = window;
  if (window->opened) window->opened(GM);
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

QString OpenCloseFeature::Link(const QString& page) const { return Setting("links." + page); }

QString WindowButton::Name() const { return window.name; }
QString WindowButton::Title() const { return Text(QByteArray("OpenCloseFeature.") + window.name); }
QString WindowButton::Icon() const { return window.icon; }
bool WindowButton::Locked() const { return !GM.SHU->Unlocked(window.feature); }
QString WindowButton::Requirement() const { return GM.SHU->Requirement(window.feature); }
