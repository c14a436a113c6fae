#include "OpeningMain.h"

#include "AudioManager.h"
#include "BattleFightUI.h"
#include "CloudSaves.h"
#include "Language.h"
#include "OfflineMath.h"
#include "PotionBuff.h"
#include "SaveManager.h"
#include "StartingScreen.h"
#include "Text.h"
#include "TranslationOneTime.h"
#include "Tutorial.h"
#include "WsClient.h"

namespace {

constexpr int steps = 6;
constexpr int patience = 25;  // looks for the screens' files, before the player is told
constexpr int cloudPolls = 20;

}  // namespace

void OpeningMain::Prepare() {
  window = None;
  GM.AtTitle = false;
}

// From the first frame to the title screen

void OpeningMain::Launch() {
  GM.AtTitle = true;
  GM.TOT->Choose(Language::OfDevice());
  window = Splash;
  Invoke(&OpeningMain::KorvelEnd, 4);
  Invoke(&OpeningMain::AllowSkip, 10);
  Invoke(&OpeningMain::UnloadOpeningScene, 13);
}

void OpeningMain::ClickSkip() {
  if (!CanSkip()) return;
  canSkip = false;
  Invoke(&OpeningMain::UnloadOpeningScene, 0.2);
}

void OpeningMain::UnloadOpeningScene() {
  CancelInvoke(&OpeningMain::UnloadOpeningScene);
  canSkip = false;
  if (mainScene) {
    window = Connexion;
    GM.Run(BackendProgress());
  } else {
    UnloadTried += 1;
    Invoke(&OpeningMain::UnloadOpeningScene, 0.2);
  }
}

Routine OpeningMain::BackendProgress() {
  for (const char* text :
       {"OpeningMain.Authentication", "OpeningMain.Connexion", "OpeningMain.RetrievingData"}) {
    step = text;
    if (progress == 1) GM.wsClient->StartingConnexionToServer();
    co_await Seconds{1};
    progress += 1;
  }
  if (GM.device.player.getUsername().isEmpty()) {
    step = "OpeningMain.NewPlayerCreatingData";
    co_await Seconds{1};
  }

  step = "OpeningMain.LoadingSave";
  GM.STS->GetSaveInfo();
  for (int poll = 1; poll < cloudPolls && !GM.STS->Main->online; ++poll) {
    progress = 4 + 1.0 * poll / cloudPolls;
    co_await Seconds{0.1};
  }
  progress = steps;
  GM.STS->DisplaySaveInformation();
  window = Title;
}

void OpeningMain::BackToTitle() {
  if (!GM.AtTitle) {
    GM.GetTimeAndSeed();
    if (!GM.SVM->WriteNow()) return GM.SVM->Show(Text("SaveManager.GameSaveFailed"), true, 5);
  }
  GM.Delayed.CancelAll();
  GM.AtTitle = true;
  GM.WaitingForOffline = 0;
  GM.STS->GetSaveInfo();
  GM.STS->DisplaySaveInformation();
  window = Title;
}

// Into play

void OpeningMain::StartNewGame(NewGameScript::GameMode mode) {
  const int language = PD.Language;
  // What belongs to the player comes from the main slot.
  if (mode != NewGameScript::FreshGame) GM.SVM->readFile(SaveManager::MainSlot);
  GM.TOT->Choose(language);
  GM.NGS->Step1(mode);
  GM.TUT->PlayerArrived();
  GM.GetTimeAndSeed();
  GM.SVM->writeFile(SaveManager::Silent);
  GM.CLD->NewGameStarted();
}

void OpeningMain::StartGame() {
  PD.GameOver = 0;
  RefreshFarmer();
  GM.ADM->PlayList();
}

void OpeningMain::RefreshFarmer() {
  PD.TutoSpeed = 1;
  PD.EnemyCount = 0;
  GM.POB->PotionRunning(0);
  GM.RecomputeNow();
  PD.PlayerHPBD = PD.PlayerMaxHPBD;
  GM.BFUI->ShowRun();
}

void OpeningMain::OfflineTimeCalc(double secondsAway, bool background) {
  window = Loading;
  fromBackground = background;
  GM.OFM->OfflineResult1(secondsAway, background);
}

void OpeningMain::LoadingDone() {
  window = OfflineResult;
  // Who comes back to a running app finds the run over, as after a fall.
  if (fromBackground) {
    RefreshFarmer();
  } else {
    StartGame();
  }
}

void OpeningMain::OfflineResultContinueButton() {
  if (window != OfflineResult) return;
  window = None;
  GM.WaitingForOffline = 1;
  GM.TUT->PlayerArrived();
}

// What the screens show

QString OpeningMain::Current() const {
  static const char* const names[] = {"",      "Splash",  "Intro",        "Connexion",
                                      "Title", "Loading", "OfflineResult"};
  return names[window];
}
bool OpeningMain::AtTitle() const {
  return GM.AtTitle;
}
bool OpeningMain::CanSkip() const {
  return canSkip && window == Intro;
}
bool OpeningMain::FilesMissing() const {
  return window == Intro && UnloadTried > patience;
}
QString OpeningMain::StepText() const {
  return Text(step);
}
double OpeningMain::Progress() const {
  return progress / steps;
}
