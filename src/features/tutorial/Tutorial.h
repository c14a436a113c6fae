#pragma once

#include <QStringList>

#include "Manager.h"

struct TutorialStep;

// Marigold, the hen who shows a newcomer around: one part for each feature, one part at a time. A part begins
// with a hint at the feature's button and goes on with her words once the window is open. They stand in
// TutorialParts.cpp.
class Tutorial : public Manager {
  Q_OBJECT
  QML_ANONYMOUS
  SHOWN(Showing, bool)
  // Empty while she only points.
  SHOWN(Speech, QString)
  // She waits to be heard out, not for a window.
  SHOWN(Telling, bool)
  // Nothing but what she points at can be pressed.
  SHOWN(Insists, bool)
  // The objectNames of what she means. Where the first isn't in sight, the next leads to it.
  SHOWN(Aims, QStringList)
  SHOWN(CanContinue, bool)
  SHOWN(CanSkip, bool)

 public:
  using Manager::Manager;

  void Prepare() override;
  void Frame(float seconds) override;

  // Whether a feature stays locked because its part is still to come.
  bool Withholds(int part) const;
  bool Welcoming() const;

  // Play begins, or goes on after an absence.
  void PlayerArrived();
  // Offers a part, if it isn't done and its moment has come.
  void FirstHint(int part);
  void FarmerFell();
  void LevelGained();
  void WindowOpened(const char* name);
  void WindowsClosed();
  void PointAtEvolution() { evolution = true; }
  // The boss event has something to show.
  void MultiplayerTutoPart1();

  Q_INVOKABLE void PressContinue();
  Q_INVOKABLE void SkipTutorial();

  int TutorialPart = 0;
  int TutorialCurrent = 0;  // the part's step, from 1; 0 while none is in progress
  int MultiTutorial = 0;    // the event's page, from 1

 private:
  bool Guides() const;
  bool MayBegin(int part) const;
  const TutorialStep* Step() const;
  bool WatchesHimWhack() const;
  void GoTo(int part, int step);
  bool TopicClosed() const;
  void Resume();
  void TalentHint();
  void TurnEventPage();
  void LetRead(double seconds);
  void ContinueIconOn() { read = true; }
  void TurnOff();

  bool read = false;  // the words have stood long enough for a press to mean "go on"
  QString topic;      // the window that her words are about
  bool evolution = false;
};
