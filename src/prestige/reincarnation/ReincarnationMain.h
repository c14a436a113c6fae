#pragma once

#include "Manager.h"
#include "SavePause.h"

// A class as the windows offer it for the next life.
class ClassChoice : public Shown {
  Q_OBJECT
  MADE_BY_GAME
  Q_PROPERTY(int Number MEMBER number CONSTANT)
  SHOWN(Name, QString)
  SHOWN(Talent, QString)
  SHOWN(HighestLevel, QString)
  SHOWN(Attributes, QStringList)  // what a level gives: STR, CON, DEX, AGI, LCK

 public:
  ClassChoice(int number, Manager& owner, const PlayerData& PD) : Shown(&owner), number(number), PD(PD) {}

 private:
  int number;
  const PlayerData& PD;
};

// A life that ends becomes experience, levels and points, and the farmer begins again in a class of the
// player's choice.
class ReincarnationMain : public Manager {
  Q_OBJECT
  QML_ANONYMOUS
  ROWS(Classes, ClassChoice)
  Q_PROPERTY(int ClassSelected MEMBER ClassSelected NOTIFY changed)
  SHOWN(LevelText, QString)
  SHOWN(NextLevelText, QString)
  SHOWN(ExpText, QString)
  SHOWN(ExpShare, double)
  SHOWN_MEMBER(NextExpShare, double, nextExpShare)
  SHOWN(NextExpShown, bool)
  SHOWN(Gains, QStringList)  // of level, stages, confections, time and all else
  SHOWN(GainsTotal, QString)
  SHOWN(NextLifeBonus, QString)
  SHOWN(ButtonText, QString)
  SHOWN(Ready, bool)
  SHOWN(ClassChangeOffered, bool)
  SHOWN(Question, QString)  // empty if there is nothing to remind of
  SHOWN(PointsText, QString)
  SHOWN_MEMBER(Birth, QString, birth)  // what a new life has brought; empty but for its first moments
  SHOWN(CurrentClass, int)

 public:
  explicit ReincarnationMain(GameManager& gm);

  void Prepare() override;
  void Frame(float seconds) override;

  // Experience, level and points
  LargeNumber ReincarnationExpGained() const;
  LargeNumber ReincarnationExpRequiredToLevel(double level) const;
  void ReincarnationExpRequiredToLevel();
  void ReincarnationLevelUp(bool isRecorded);
  void CalculateCurrentReincarnationPoint();

  // What reincarnating now would reach. It follows every second while a window shows it.
  void CalcNextReinc();
  double NextReincLvl = 0;

  // A new life
  void Opened();
  Q_INVOKABLE void SelectClass(int number);
  Q_INVOKABLE void ChangeClass();
  Q_INVOKABLE void ClickReincarnation();
  // Whether a class is chosen and nothing keeps the farmer from beginning in it, be his life ever so short.
  bool CanBegin() const;
  // Asks for `CanBegin` only: a challenge starts with it.
  void Reincarnate();

  // An ascension: before the count rises, and after. A restart banks nothing, and earns points again only
  // above the level that it had reached.
  void BankExp();
  void Ascend(bool restart);
  // After the transcendence's own ascension.
  void Transcend();

  int ClassSelected = 0;               // 1 to 6
  bool ReincSpecialCondition = false;  // the next day is the first of a new life

 private:
  struct Factors {
    double level, progress, confections;
  };
  Factors LifeFactors() const;
  LargeNumber BasePoints(double level) const;
  void ClearPoints();

  bool LivedLongEnough() const;
  QString Reminders() const;
  void ResetAreas();
  void StartIn(int area, int difficulty);
  void StartClass(int number);
  void BeginLife();
  void ForgetEarnings();
  Routine LaterSteps(bool reincarnated, SavePause pause);
  void RefreshStats() { GM.UpdateEveryStatsBonuses(); }
  void EndBirth() { birth.clear(); }

  QString LevelBonuses() const;
  QString ClassBonus() const;

  ReincarnationStats lastLife;
  RoutineID steps = {};
  QString birth;
  double nextExpShare = 0;
  float sincePreview = 0;
};
