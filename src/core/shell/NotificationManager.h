#pragma once

#include "Manager.h"

// Short messages that close by themselves: one toast for something won, one notice for something done.
// A new one takes the place of the old.
class NotificationManager : public Manager {
  Q_OBJECT
  QML_ANONYMOUS
  SHOWN_MEMBER(Toast, QString, toast)
  SHOWN_MEMBER(Notice, QString, notice)
  // What comes by itself, toasts and questions alike, waits for the end of a whack game and of a rebirth's
  // celebration, and until the report of an absence has been read.
  SHOWN(NewsWaits, bool)

 public:
  using Manager::Manager;

  void Prepare() override { CloseAllNotificationUI(); }
  void Frame(float seconds) override;

  void AchievementNotif(const QString& name);
  void UniqueAchievementNotif(const QString& name);
  void UniquePetSpecialNotif();
  void CloseAllNotificationUI() { toast.clear(); }

  enum InputStatus { Saved = 1, Loaded };
  void SaveLoadCustomInput(InputStatus status);
  enum LoadoutStatus { NewSetup = 1, Equipped, Selected };
  void SaveEquipPetLoadout(LoadoutStatus status, const QString& name);
  void CloseInputNotif();
  Q_INVOKABLE void ShowNotice(const QString& text);
  void TellNotEnough();
  void ShowToast(const QString& text, float seconds);

 private:
  QString toast;
  QString notice;
  float toastLeft = 0;
};
