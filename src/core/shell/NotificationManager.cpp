/*
 * Holds two short messages side by side, a toast and a notice, which close in different ways. The
 * toast is counted down in Frame and stands still while news has to wait. The notice is closed by
 * a delayed call that ShowNotice sets up without asking NewsWaits. A new text replaces the old one
 * of its kind and starts its time afresh.
 */
#include "NotificationManager.h"

#include "AudioManager.h"
#include "Text.h"
#include "Wiring.h"

// A toast that arrives while news waits keeps its full time, since the countdown begins after the
// wait.
void NotificationManager::Frame(float seconds) {
  if (toast.isEmpty() || NewsWaits()) return;
  toastLeft -= seconds;
  if (toastLeft < 0) CloseAllNotificationUI();
}

bool NotificationManager::NewsWaits() const {
  return Wiring::NewsWaits(GM);
}

void NotificationManager::AchievementNotif(const QString& name) {
  ShowToast(Text("NotificationManager.AchievementsCompleted") + u'\n' + name, 5);
}

void NotificationManager::UniqueAchievementNotif(const QString& name) {
  ShowToast(Text("NotificationManager.AchievementsUnique") + u'\n' + name, 5);
  GM.ADM->PlaySound("UniqueAchievement");
}

void NotificationManager::UniquePetSpecialNotif() {
  ShowToast(Text("NotificationManager.PetSpecialFound"), 3);
  GM.ADM->PlaySound("AudioEffectCombo");
}

void NotificationManager::SaveLoadCustomInput(InputStatus status) {
  ShowNotice(status == Saved ? Text("NotificationManager.SaveCustomInput")
                             : Text("NotificationManager.LoadCustomInput"));
}

void NotificationManager::SaveEquipPetLoadout(LoadoutStatus status, const QString& name) {
  const char* id = status == NewSetup   ? "NotificationManager.SavePetLoadout"
                   : status == Equipped ? "NotificationManager.EquipPetLoadout"
                                        : "NotificationManager.SelectedPetLoadout";
  ShowNotice(Text(id, Literal(name)));
}

void NotificationManager::CloseInputNotif() {
  CancelInvoke(&NotificationManager::CloseInputNotif);
  notice.clear();
}

void NotificationManager::ShowToast(const QString& text, float seconds) {
  toast = text;
  toastLeft = seconds;
}

void NotificationManager::TellNotEnough() {
  ShowNotice(Text("Controls.NotEnough"));
}

void NotificationManager::ShowNotice(const QString& text) {
  // Cancels the pending close of the former notice, which would otherwise cut the new one short.
  CloseInputNotif();
  notice = text;
  // A line break adds 2 to the delay: a text of three lines gets 6.
  Invoke(&NotificationManager::CloseInputNotif, 2 + 2 * text.count('\n'));
}
