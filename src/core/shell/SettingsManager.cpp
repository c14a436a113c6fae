#include "SettingsManager.h"

#include <algorithm>
#include <iterator>
#include <variant>

#include "Form.h"
#include "Setting.h"
#include "ShowUnlock.h"
#include "Text.h"

struct Toggle {
  const char* title;
  std::variant<int32_t PlayerData::*, bool PlayerData::*> field;
  int on;  // several of them are on at 0
  // Its row appears with the feature, or with a purchase.
  ShowUnlock::Feature feature = ShowUnlock::Always;
  int32_t PlayerData::*bought = nullptr;
};

namespace {

const Toggle toggleTable[] = {
    {"SettingsManager.AutoSaveText", &PlayerData::AutoSave, 1},
    {"SettingsManager.TutorialOnText", &PlayerData::TutorialDisplay, 0},
    {"SettingsManager.BattlefieldDisplayText", &PlayerData::BattlefieldDisplay, 0},
    {"SettingsManager.ClickToCloseText", &PlayerData::ClickToClose, 0},
    {"SettingsManager.TrashAllConfirmationText", &PlayerData::TrashAllConfirmation, 0},
    {"SettingsManager.DoubleClickEquipText", &PlayerData::DoubleClickEquip, 0},
    {"SettingsManager.GiveEquipmentMaxRarityText", &PlayerData::GiveEquipmentMaxRarity, 0},
    {"SettingsManager.InventoryFullFlashingText", &PlayerData::InventoryFullFlashing, 0},
    {"SettingsManager.UseSoulPotionOfflineText", &PlayerData::UsePotionOffline, 1},
    {"SettingsManager.DisplayLeaderboardText", &PlayerData::LeaderboardDisplay, 0},
    {"SettingsManager.WhackBuffDisplayText", &PlayerData::WhackBuffDisplay, 0, ShowUnlock::Whack},
    {"SettingsManager.WhackPopupDisplayText", &PlayerData::WhackPopupDisplay, 0, ShowUnlock::Whack},
    {"SettingsManager.LarvaConfirmationPopupText", &PlayerData::LarvaConfirmationPopup, 0,
     ShowUnlock::WormBreeding},
    {"SettingsManager.LarvaNotificationText", &PlayerData::LarvaNotification, 0, ShowUnlock::WormBreeding},
    {"SettingsManager.NextReincExpBarText", &PlayerData::NextReincExpBar, 1, ShowUnlock::Reincarnation},
    {"SettingsManager.PetOnBSText", &PlayerData::PetOnBS, 0, ShowUnlock::Pets},
    {"SettingsManager.NoAnimationText", &PlayerData::PetAnimationSetting, 0, ShowUnlock::Pets},
    {"SettingsManager.ExpeditionAutoRestartText", &PlayerData::ExpeditionAutoRestart, 0, ShowUnlock::Always,
     &PlayerData::ExpeShopAutoRestartLevel},
};

// The saved numbers of the window sizes, largest first.
constexpr int resolutions[] = {3, 2, 0, 1};

}  // namespace

SettingsManager::SettingsManager(GameManager& gm) : Manager(gm) {
  for (const Toggle& toggle : toggleTable) Toggles << new SettingRow(toggle, *this, gm);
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
  return std::visit([&](auto field) { return !(GM.PD.*field) == !toggle.on; }, toggle.field);
}
void SettingRow::Click() {
  std::visit([&](auto field) { GM.PD.*field = !(GM.PD.*field); }, toggle.field);
  emit changed();
}
