#include "SettingsManager.h"

#include <algorithm>
#include <iterator>

#include "Form.h"
#include "Text.h"

struct Toggle {
  const char* title;
  int32_t PlayerData::*field;
  int on;  // several of them are on at 0
};

namespace {

const Toggle toggleTable[] = {
    {"SettingsManager.AutoSaveText", &PlayerData::AutoSave, 1},
    {"SettingsManager.BattlefieldDisplayText", &PlayerData::BattlefieldDisplay, 0},
    {"SettingsManager.ClickToCloseText", &PlayerData::ClickToClose, 0},
};

// The saved numbers of the window sizes, largest first.
constexpr int resolutions[] = {3, 2, 0, 1};

}  // namespace

SettingsManager::SettingsManager(GameManager& gm) : Manager(gm) {
  for (const Toggle& toggle : toggleTable) Toggles << new SettingRow(toggle, *this, PD);
}

void SettingsManager::Frame(float) {
  Form::SetNotation(PD.NumberFormatting);
}

int SettingsManager::FrameRate() const {
  return PD.CurrentFPS == 0 ? 60 : PD.CurrentFPS == 1 ? 30 : 15;
}
int SettingsManager::NumberFormat() const {
  return std::clamp(PD.NumberFormatting, 0, 2);
}

int SettingsManager::Resolution() const {
  const auto found = std::find(std::begin(resolutions), std::end(resolutions), PD.CurrentResolution);
  return found == std::end(resolutions) ? -1 : int(found - resolutions);
}
void SettingsManager::ChooseResolution(int choice) {
  PD.CurrentResolution = resolutions[std::clamp(choice, 0, 3)];
  emit resolutionChosen();
}

bool SettingsManager::Phone() const {
  return GM.device.phone;
}

bool SettingsManager::BattlefieldShown() const {
  return PD.BattlefieldDisplay == 0;
}
bool SettingsManager::ClickToClose() const {
  return PD.ClickToClose == 0;
}

QString SettingRow::Title() const {
  return Text(toggle.title);
}
bool SettingRow::On() const {
  return (PD.*toggle.field != 0) == (toggle.on != 0);
}
void SettingRow::Click() {
  PD.*toggle.field = PD.*toggle.field == 0 ? 1 : 0;
  emit changed();
}
