#pragma once

#include "Manager.h"
#include "NewGameScript.h"

// The way into the game, and back into it after an absence: it moves the hub's `phase`.
class OpeningMain : public Manager {
  Q_OBJECT
  QML_ANONYMOUS
  // "Splash", "Intro", "Connexion", "Title", "Loading" or "OfflineResult"; empty during play.
  SHOWN(Current, QString)
  SHOWN(AtTitle, bool)  // there is no game to show yet
  SHOWN(CanSkip, bool)
  SHOWN(FilesMissing, bool)
  SHOWN(StepText, QString)
  SHOWN(Progress, double)  // of the start-up steps, 0 to 1

 public:
  using Manager::Manager;

  // Another record is a game, unless its time away has to be paid first.
  void Prepare() override { GM.phase = Phase::Playing; }
  void Frame(float seconds) override;

  // The app has started: splash, intro, start-up steps, title screen.
  void Launch();
  Q_INVOKABLE void ClickSkip();
  // The screens tell that they have all they need for play.
  Q_INVOKABLE void MainSceneLoaded() { mainScene = true; }

  // Goes on when the server has answered, or had the time to. The title screen is left meanwhile.
  Routine AwaitTheCloud(std::function<void()> onward);
  // Saves and leaves the game, unless it can't be saved.
  void BackToTitle();

  void StartNewGame(NewGameScript::GameMode mode);
  // The record is ready, new or loaded: the farmer fights.
  void StartGame();

  void OfflineTimeCalc(double secondsAway, bool fromBackground);
  void LoadingDone();
  Q_INVOKABLE void OfflineResultContinueButton();

 private:
  void KorvelEnd() { GM.phase = Phase::Intro; }
  void AllowSkip() { canSkip = true; }
  void UnloadOpeningScene();
  Routine BackendProgress();
  void RefreshFarmer();
  void Return1();
  void Return2();

  bool canSkip = false;
  bool mainScene = false;
  int UnloadTried = 0;
  const char* step = "OpeningMain.Authentication";
  double progress = 0;  // in steps
};
