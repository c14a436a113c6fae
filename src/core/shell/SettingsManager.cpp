/*
 * Translates between the choices in the settings window and the numbers in the player's record.
 * Values are read from the record when asked for, while the number notation is handed to Form in
 * Frame. The on/off settings are rows built from a table, and their member pointers let one method
 * read and one flip fields of either type.
 */
#include "SettingsManager.h"

#include <iterator>

#include "Form.h"
#include "Setting.h"
#include "Text.h"

namespace {

// The saved numbers of the window sizes, largest first.
constexpr int resolutions[] = {3, 2, 0, 1};

}  // namespace

SettingsManager::SettingsManager(GameManager& gm) : Manager(gm) {
  for (const Toggle& toggle : ToggleTable()) Toggles << new SettingRow(toggle, *this, gm);
}

void SettingsManager::Frame(float) {
  // Repeated each frame, so a new choice or another record takes effect without a call of its own.
  Form::SetNotation(PD.NumberFormatting);
}

int SettingsManager::FrameRate() const {
  return PD.CurrentFPS == 0 ? 60 : PD.CurrentFPS == 1 ? 30 : 15;
}
int SettingsManager::NumberFormat() const {
  return std::clamp(PD.NumberFormatting, 0, 2);
}

// Gives the place in the list above: a saved 0 is choice 2. An unknown number gives -1.
int SettingsManager::Resolution() const {
  const auto found = std::find(std::begin(resolutions), std::end(resolutions), PD.CurrentResolution);
  return found == std::end(resolutions) ? -1 : int(found - resolutions);
}
void SettingsManager::ChooseResolution(int choice) {
  PD.CurrentResolution = resolutions[std::clamp(choice, 0, 3)];
  emit resolutionChosen();
}

QString SettingsManager::Version() const {
  return Setting("version");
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
bool SettingRow::InSight() const {
  return GM.SHU->Unlocked(toggle.feature) && (!toggle.bought || GM.PD.*toggle.bought > 0);
}
bool SettingRow::On() const {
  // Both sides are reduced to yes or no: with `on` at 1 a field of 5 counts as on, with `on` at 0
  // a field of 0 does.
  return std::visit([&](auto field) { return !(GM.PD.*field) == !toggle.on; }, toggle.field);
}
void SettingRow::Click() {
  // Leaves 0 or 1 behind: 5 becomes 0, and the next click makes it 1.
  std::visit([&](auto field) { GM.PD.*field = !(GM.PD.*field); }, toggle.field);
  emit changed();
}
