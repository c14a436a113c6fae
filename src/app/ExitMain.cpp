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
  if (GameExiting || !SaveBeforeExit()) return;
  GameExiting = true;
  Invoke(&ExitMain::ExitGame, 2);
}

void ExitMain::ClickCancel() {
  if (GameExiting) return;
  exitBox = saveFailed = false;
}

bool ExitMain::SaveBeforeExit() {
  emit leaving();
  GM.WAP->GameFinished();  // as when its window closes: the wait for it is spent already
  saveFailed = !GM.SVM->SaveBeforeLeaving();
  GM.CLD->SaveBeforeLeaving();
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
