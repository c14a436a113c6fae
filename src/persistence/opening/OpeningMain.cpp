/*
 * Moves the game's phase from splash to title, from there into play, and through the pause that
 * follows an absence. Start-up runs on delayed calls and then on a routine that reads the saves
 * and gives the server a moment to answer. A loaded save and a return from the background share
 * one path: OfflineTimeCalc sets the phase, LoadingDone reads from it which of the two it was, and
 * the continue button lets play go on.
 */
#include "OpeningMain.h"

#include "AscendMain.h"
#include "AudioManager.h"
#include "BattleFightUI.h"
#include "BattleGameOver.h"
#include "CloudSaves.h"
#include "ExitMain.h"
#include "Language.h"
#include "OfflineMath.h"
#include "OpenCloseFeature.h"
#include "PotionBuff.h"
#include "SaveManager.h"
#include "SeasonMain.h"
#include "StartingScreen.h"
#include "Text.h"
#include "TimeAway.h"
#include "TranslationOneTime.h"
#include "Tutorial.h"
#include "WsClient.h"

namespace {

constexpr int steps = 6;
// The first look counts as 1, so FilesMissing turns true at the 26th, 25 waits of 0.2 after the
// first.
constexpr int patience = 25;  // looks for the screens' files, before the player is told
constexpr int cloudPolls = 20;

}  // namespace

// From the first frame to the title screen

void OpeningMain::Launch() {
  GM.TOT->Choose(Language::OfDevice());
  GM.phase = Phase::Splash;
  // Left alone, the intro starts at 4, can be skipped from 10 and ends by itself at 13.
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
  // After a skip the call planned by Launch is still pending. It has to go, or the start-up steps
  // would run twice.
  CancelInvoke(&OpeningMain::UnloadOpeningScene);
  canSkip = false;
  if (mainScene) {
    GM.phase = Phase::Connexion;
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
    // Progress counts finished steps, so 1 means that the second text is showing.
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
  // At most 19 waits of 0.1 seconds, and only for the main slot's online copy. The bar creeps on
  // meanwhile: poll 10 gives 4.5 of 6 steps, or 0.75.
  for (int poll = 1; poll < cloudPolls && !GM.STS->Main->online; ++poll) {
    progress = 4 + 1.0 * poll / cloudPolls;
    co_await Seconds{0.1};
  }
  progress = steps;
  GM.STS->DisplaySaveInformation();
  GM.phase = Phase::Title;
}

// `onward` is taken by value because the routine outlives the call that started it. The title
// phase must be back before it runs: a repeated press on a slot is ignored in any other phase.
Routine OpeningMain::AwaitTheCloud(std::function<void()> onward) {
  const bool title = GM.AtTitle();
  if (title) GM.phase = Phase::Connexion;
  while (GM.CLD->AnswerComes()) co_await NextFrame{};
  if (title) {
    GM.STS->DisplaySaveInformation();
    GM.phase = Phase::Title;
  }
  onward();
}

void OpeningMain::BackToTitle() {
  if (GM.EXM->Exiting()) return;
  // A failed save ends it here, with the game still in its phase and its delayed calls still
  // pending.
  if (!GM.SVM->SaveBeforeLeaving()) return GM.SVM->ShowFailure();
  GM.Delayed.CancelAll();
  GM.STS->GetSaveInfo();
  GM.STS->DisplaySaveInformation();
  GM.phase = Phase::Title;
}

// Into play

void OpeningMain::StartNewGame(NewGameScript::GameMode mode) {
  // Reading the main slot below may replace the record, so the language in use is kept and chosen
  // again afterwards.
  const int language = PD.Language;
  // What belongs to the player comes from the main slot, and never from the league's.
  if (mode == NewGameScript::FreshGame || !GM.SVM->readFile(SaveManager::MainSlot)) {
    // Reached without a main save to build on. A league's record must not become the main farm's,
    // so only its uuid goes into the blank one.
    if (InLeague(PD)) {
      PlayerData newcomer;
      newcomer.uuid = PD.uuid;
      PD = std::move(newcomer);
    }
    GM.SVM->TakeLanguageAndVolume(PD);
  }
  GM.TOT->Choose(language);
  GM.NGS->Step1(mode);
  GM.TUT->PlayerArrived();
  GM.SVM->writeFile(SaveManager::Silent);
  GM.CLD->GoOnHere();
}

void OpeningMain::StartGame() {
  PD.GameOver = 0;
  RefreshFarmer();
  GM.ASM->AscensionNoReset();  // some may have been due when the app closed
  GM.ADM->PlayList();
}

void OpeningMain::RefreshFarmer() {
  PD.TutoSpeed = 1;
  PD.EnemyCount = 0;
  GM.POB->PotionRunning(0);
  // The maximum has to be up to date before health is filled up to it.
  GM.RecomputeNow();
  PD.PlayerHPBD = PD.PlayerMaxHPBD;
  GM.BFUI->ShowRun();
}

// The time away

// An absence waits until the report of the one before has been read, and for the end of a reset or of a
// switch to the other farm.
void OpeningMain::Frame(float) {
  if (GM.phase != Phase::Playing || !GM.TMA->Owed() || !GM.SVM->MaySave() || GM.SEMA->switching) return;
  GM.wsClient->Renew();
  // Leaving Playing also keeps the next frame from starting a second return.
  GM.phase = Phase::Returning;
  Invoke(&OpeningMain::Return1, 0.5);
}

void OpeningMain::Return1() {
  Invoke(&OpeningMain::Return2, 0.25);
  GM.BGO->GameOver();
  GM.OCF->CloseAll();
}

void OpeningMain::Return2() {
  OfflineTimeCalc(GM.TMA->Take(), true);
}

void OpeningMain::OfflineTimeCalc(double secondsAway, bool fromBackground) {
  // Both phases look the same on screen, but LoadingDone needs the difference.
  GM.phase = fromBackground ? Phase::CatchingUp : Phase::Loading;
  GM.wsClient->Send(MessageType::REQUEST_BOSS_OVERVIEW);  // the boss hasn't waited
  GM.OFM->OfflineResult1(secondsAway);
}

void OpeningMain::LoadingDone() {
  GM.phase = GM.phase == Phase::Loading ? Phase::Loaded : Phase::CaughtUp;
  GM.OFM->BackToPlay();
  // Only a loaded save gets the full start, with due ascensions and music.
  if (GM.phase == Phase::Loaded) return StartGame();
  // Who comes back to a running app finds the run over, as after a fall.
  RefreshFarmer();
}

void OpeningMain::OfflineResultContinueButton() {
  // A second press finds the phase at Playing and does nothing.
  if (GM.phase != Phase::Loaded && GM.phase != Phase::CaughtUp) return;
  GM.phase = Phase::Playing;
  GM.TUT->PlayerArrived();
}

// What the screens show

QString OpeningMain::Current() const {
  switch (GM.phase) {
    case Phase::Splash:
      return "Splash";
    case Phase::Intro:
      return "Intro";
    case Phase::Connexion:
      return "Connexion";
    case Phase::Title:
      return "Title";
    case Phase::Loading:
    case Phase::CatchingUp:
      return "Loading";
    case Phase::Loaded:
    case Phase::CaughtUp:
      return "OfflineResult";
    default:
      return {};
  }
}
bool OpeningMain::AtTitle() const {
  return GM.AtTitle();
}
bool OpeningMain::CanSkip() const {
  return canSkip && GM.phase == Phase::Intro;
}
// Goes away by itself once the files are there, since the phase then leaves Intro.
bool OpeningMain::FilesMissing() const {
  return GM.phase == Phase::Intro && UnloadTried > patience;
}
QString OpeningMain::StepText() const {
  return Text(step);
}
double OpeningMain::Progress() const {
  return progress / steps;
}
