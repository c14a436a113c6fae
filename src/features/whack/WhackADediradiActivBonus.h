#pragma once

#include "Manager.h"

struct FactRow;

// What a whack game leaves behind: one of thirteen buffs that isn't running yet, or else a gift of souls.
class WhackADediradiActivBonus : public Manager {
  Q_OBJECT
  QML_ANONYMOUS
  SHOWN_MEMBER(BonusText, QString, bonusText)  // the news of the latest reward, for a few seconds

 public:
  using Manager::Manager;

  void Prepare() override;

  // Draws the reward of a game. A game that nobody played earns only a `share` of its score's time.
  void BonusQty(LargeNumber score, double share = 1);
  // Counts the buffs down.
  void WhackBonusActivated(int seconds);
  // Gives the running buffs the strength of their levels in the shop.
  void WhichWhackBonusActivated();
  // Their marks go with the next second.
  void EndAll();

  QList<FactRow> Signs() const;

 private:
  void GiveSouls();
  void OpenPopUp(const char* icon, const QString& text);
  void CloseAllPopUp() { bonusText.clear(); }

  QString bonusText;
};
