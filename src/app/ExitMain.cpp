/*
 * Each save on the way out comes after leaving(), so that listeners have their turn before
 * anything is written. A failed save opens the exit box, except on losing the focus, which only
 * calls ShowFailure.
 */
#include "ExitMain.h"

#include "CloudSaves.h"
#include "OpenCloseFeature.h"
#include "SaveManager.h"
#include "Text.h"
#include "WreckAPotatoMain.h"
#include "WsClient.h"

void ExitMain::BackKey() {
  if (GM.device.phone) {
    ClickExit();
  } else {
    GM.OCF->Back();
  }
}

void ExitMain::ClickSaveAndExit() {
  if (GameExiting) return;
  // A DisplacedText keeps the game open, too, even if the save on the disk has worked.
  GameExiting = SaveHere() && GM.CLD->DisplacedText().isEmpty();
  GM.CLD->Save(SaveManager::Silent);  // the more if the disk is full
  if (GameExiting) Invoke(&ExitMain::ExitGame, 2);
}

void ExitMain::ClickCancel() {
  if (GameExiting) return;
  exitBox = saveFailed = false;
}

// CLD is called even if the disk has failed, but the result tells of the disk alone.
bool ExitMain::SaveBeforeExit() {
  const bool saved = SaveHere();
  GM.CLD->SaveBeforeLeaving();
  return saved;
}

bool ExitMain::SaveHere() {
  emit leaving();
  GM.WAP->GameFinished();  // as when its window closes: the wait for it is spent already
  saveFailed = !GM.SVM->SaveBeforeLeaving();
  if (saveFailed) ClickExit();
  return !saveFailed;
}

void ExitMain::LoseFocus() {
  emit leaving();
  if (!GM.SVM->SaveBeforeLeaving()) GM.SVM->ShowFailure();
  GM.wsClient->CloseConnection();
}

QString ExitMain::GameExitingInText() const {
  if (GameExiting) return Text("GameManager.GameCloseIn");
  return saveFailed ? Text("SaveManager.GameSaveFailed") : QString();
}
