/*
 * Holds the rows of the settings switches and hands them out as a read-only span. A row names its
 * PlayerData field through a pointer to member, so the table keeps no player state and the same
 * rows fit any PlayerData object.
 */
#include "SettingsManager.h"

namespace {

// The values are positional and must follow the order of Toggle's fields. A row that stops early
// leaves the rest at their defaults, which is why the expedition row has to spell out
// ShowUnlock::Always to reach the last field.
const Toggle toggles[] = {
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

}  // namespace

// Points into the static array, so nothing is copied and the span stays valid after the call.
std::span<const Toggle> ToggleTable() {
  return toggles;
}
