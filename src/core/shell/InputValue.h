#pragma once

#include "Manager.h"

// The amount that a feature's add and remove buttons move, as the player types it: "2.5K", "1e400" or "50%"
// of the stock; with four presets of it.
class AmountField : public Shown {
  Q_OBJECT
  MADE_BY_GAME
  SHOWN(Text, QString)
  SHOWN(PresetTexts, QStringList)
  SHOWN(PresetsUnlocked, int)

 public:
  // Where the record keeps it. The fields of the presets follow each other there by their numbers.
  struct Slots {
    LargeNumber PlayerData::*amount;
    std::array<LargeNumber PlayerData::*, 4> presets;
    std::array<int32_t PlayerData::*, 4> percentages;  // 1: the preset holds a share of the stock
    int32_t PlayerData::*unlocked;                     // how many presets are
    LargeNumber (*stock)(const PlayerData& PD);
  };

  AmountField(const Slots& record, Manager& owner, GameManager& gm);

  // The player has finished editing.
  Q_INVOKABLE void Enter(const QString& text);
  Q_INVOKABLE void LoadPreset(int number);
  Q_INVOKABLE void SavePreset(int number);
  void Prepare() { percentage = 0; }

 private:
  bool IsPreset(int number) const { return number >= 0 && number < int(record.presets.size()); }

  const Slots& record;
  GameManager& GM;
  PlayerData& PD;
  LargeNumber percentage = 0;  // what was typed last, if it was a share
};

class InputValue : public Manager {
  Q_OBJECT
  QML_ANONYMOUS
  Q_PROPERTY(AmountField* Worms MEMBER worms CONSTANT)
  Q_PROPERTY(AmountField* Cows MEMBER cows CONSTANT)
  Q_PROPERTY(AmountField* Grasshoppers MEMBER grasshoppers CONSTANT)

 public:
  explicit InputValue(GameManager& gm);
  void Prepare() override;

  AmountField* worms;
  AmountField* cows;
  AmountField* grasshoppers;
};
