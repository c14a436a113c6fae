#pragma once

#include "Cells.h"
#include "Manager.h"

// The whack game: potatoes rise from fifteen holes, one after another, and want to be hit in time. A game can
// also be had without playing: instantly, by a timer, or computed from a daily charge (WhackAutoGames.cpp).
class WreckAPotatoMain : public Manager {
  Q_OBJECT
  MADE_BY_GAME
  SHOWN_MEMBER(Playing, bool, CurrentlyPlaying)
  SHOWN(Countdown, int)  // 3, 2, 1 before the first potato, else 0
  SHOWN(Ready, bool)
  SHOWN(CooldownText, QString)
  SHOWN(ScoreText, QString)
  SHOWN(ComboText, QString)
  SHOWN(ComboShare, double)  // of the highest combo there is
  SHOWN(CurrentMultiplier, int)
  SHOWN(TimeText, QString)
  SHOWN(TimeShare, double)
  SHOWN(Shields, int)
  SHOWN(Lights, bool)
  SHOWN(CurrentWhackPoint, QString)
  SHOWN(Statistics, QList<FactRow>)
  SHOWN(Ascended, bool)
  SHOWN_MEMBER(InfoPopup, bool, infoPopup)
  SHOWN(PointsOfKinds, QStringList)  // normal, gold, green left alone, green hit, red
  SHOWN_MEMBER(ShopOpen, bool, shopOpen)

  SHOWN(AutoWhackOwned, bool)
  SHOWN(AutoWhackAutoOwned, bool)
  SHOWN(AutoWhackAutoTimerText, QString)  // empty while it is switched off
  SHOWN(AutoPlayOwned, bool)
  SHOWN_MEMBER(AutoPlayCount, int, PD.WAPAutoPlayCurrent)
  SHOWN_MEMBER(InfoBoxText, QString, infoBox)  // what a computed game has brought

 public:
  using Manager::Manager;

  static constexpr int holes = 15;
  static constexpr int none = -1;
  static constexpr float cooldown = 300;  // seconds that every game adds to the wait for the next
  enum Kind { Normal, Green, Gold };

  void Prepare() override;
  void Frame(float seconds) override;

  void Opened();
  Q_INVOKABLE void OpenInfo();
  Q_INVOKABLE void OpenShop(bool open);
  Q_INVOKABLE void ClickWhackLight() { PD.WhackLight = Lights(); }

  Q_INVOKABLE void PressStart();
  Q_INVOKABLE void Tap(int hole);
  void GameFinished();

  // The game clock feeds it 50 steps a second.
  void WreckTimer(float steps);
  Q_INVOKABLE void InstaComplete();
  void TriggerInstaCompleteAuto(int seconds);
  Q_INVOKABLE void AutoWhackAutoOnOff();
  Q_INVOKABLE void WhackAutoPlay();
  Q_INVOKABLE void CloseAutoBox();
  // Of the best score, and of the time that its buff would last.
  double AutoWhackShare() const;
  // Seconds between the hits of a computed game.
  double AutoPlayPace() const;

  void Ascend();
  void AscendWithoutReset();
  // `share` of the shop's levels stays.
  void Transcend(double share);

  int CurrentlyPlaying = 0;  // 1 from the start button to the end of the game
  int TimerGoing = 0;        // the same without the countdown

  // The game being played.
  struct Match {
    float sinceStart = 0;  // seconds since the start button
    float time = 0;        // seconds since the first potato
    LargeNumber score = 0;
    int combo = 0;
    int multiplier = 1;
    int protection = 0;

    int hole = none;  // of the potato that is up
    Kind kind = Normal;
    float age = 0;
    bool red = false;
    // Those that are on their way down keep their holes for a moment.
    int whacked = none;
    int escaped = none;
    float sinceTap = 1;
  };
  const Match& Current() const { return match; }

  enum Sight { NormalRises, GreenRises, GoldRises, TurnsRed, Struck, StruckBeside, Escapes };
  Q_ENUM(Sight)

 signals:
  // Something for the eye at a hole, with the points won or lost. A blow that a shield took has none.
  void played(int hole, WreckAPotatoMain::Sight sight, const QString& points = {}, bool lost = false);

 private:
  float Length() const;
  float RedAfter() const { return PD.WreckPotatoSpeed * 0.65f; }
  int ComboPerHit() const;
  int ComboCap() const;
  double GoldChance() const { return PD.WAPGoldPotato + PD.GoldPotatoChance; }
  double GreenChance() const;
  LargeNumber Worth(int base) const;
  LargeNumber NormalPoints() const;
  LargeNumber GoldPoints() const { return Worth(10 * PD.WAPPointEarnedBonus + 50); }
  LargeNumber GreenPenalty() const { return Worth(5 * PD.WAPPointEarnedBonus + 25); }
  LargeNumber RedPenalty() const { return Worth(PD.WAPPointEarnedBonus + 5); }

  void StartAnimationOver();
  void SpawnPotato();
  void LetPotatoAge();
  void ClickAPotato(int hole);
  void Hit(int hole, Sight sight, LargeNumber points);
  void Miss(int hole, Sight sight, LargeNumber penalty);
  void PotatoVanish() { match.whacked = none; }
  void NotClickedOnTime() { match.escaped = none; }

  void NoteRecords(LargeNumber score, int combo);
  void Earn(LargeNumber points);
  void PlayInstantly();

  Match match;
  bool FirstToday = false;  // the window has been open since the app started
  bool infoPopup = false;
  bool shopOpen = false;
  QString infoBox;
};
