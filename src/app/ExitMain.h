#pragma once

#include "Manager.h"

// The ways out of the app. Each saves first.
class ExitMain : public Manager {
  Q_OBJECT
  QML_ANONYMOUS
  SHOWN_MEMBER(ExitBox, bool, exitBox)
  SHOWN(GameExitingInText, QString)
  SHOWN_MEMBER(SaveFailed, bool, saveFailed)

 public:
  using Manager::Manager;

  Q_INVOKABLE void BackKey();
  Q_INVOKABLE void ClickExit() { exitBox = true; }
  Q_INVOKABLE void ClickSaveAndExit();
  Q_INVOKABLE void ClickCancel();
  // True once the save is safe on the disk. If it can't be written, the exit box leaves the choice to the
  // player.
  Q_INVOKABLE bool SaveBeforeExit();
  // It has been saved, and closes in a moment.
  bool Exiting() const { return GameExiting; }
  // An app in the background may be ended without another word.
  void LoseFocus();

 signals:
  void leaving();  // before the save
  void ExitGame();

 private:
  bool SaveHere();

  bool exitBox = false;
  bool saveFailed = false;
  bool GameExiting = false;
};
