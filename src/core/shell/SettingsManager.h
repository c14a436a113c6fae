#pragma once

#include <algorithm>
#include <span>
#include <variant>

#include "ShowUnlock.h"

struct Toggle {
  const char* title;
  std::variant<int32_t PlayerData::*, bool PlayerData::*> field;
  int on;  // several of them are on at 0
  // Its row appears with the feature, or with a purchase.
  ShowUnlock::Feature feature = ShowUnlock::Always;
  int32_t PlayerData::*bought = nullptr;
};

std::span<const Toggle> ToggleTable();  // in app/wiring/Toggles.cpp

// One on/off setting.
class SettingRow : public Shown {
  Q_OBJECT
  MADE_BY_GAME
  SHOWN(Title, QString)
  SHOWN(InSight, bool)
  SHOWN(On, bool)

 public:
  SettingRow(const Toggle& toggle, Manager& owner, GameManager& gm) : Shown(&owner), toggle(toggle), GM(gm) {}
  Q_INVOKABLE void Click();

 private:
  const Toggle& toggle;
  GameManager& GM;
};

// The player's settings. They are part of the record and so travel with its save.
class SettingsManager : public Manager {
  Q_OBJECT
  QML_ANONYMOUS
  ROWS(Toggles, SettingRow)
  SHOWN(FrameRate, int)
  SHOWN(NumberFormat, int)
  SHOWN(Resolution, int)
  SHOWN(BattlefieldShown, bool)
  SHOWN(ClickToClose, bool)
  SHOWN_MEMBER(Phone, bool, GM.device.phone)
  SHOWN(Version, QString)
  Q_PROPERTY(bool OutOfSight MEMBER OutOfSight)

 public:
  explicit SettingsManager(GameManager& gm);

  void Start() override { Frame(0); }  // no notation is left over from another game
  void Frame(float seconds) override;

  // By the places of the choices in the window: 60, 30 or 15 frames a second; standard, scientific or
  // engineering.
  Q_INVOKABLE void ChooseFrameRate(int choice) { PD.CurrentFPS = std::clamp(choice, 0, 2); }
  Q_INVOKABLE void ChooseNumberFormat(int choice) { PD.NumberFormatting = std::clamp(choice, 0, 2); }
  // By size: 0 is 1920 × 1080, then 1600 × 900, 1280 × 720 and 960 × 540.
  Q_INVOKABLE void ChooseResolution(int choice);

  // While the app is minimised the game goes on at the lowest frame rate, and no screen reads it.
  bool OutOfSight = false;

 signals:
  void resolutionChosen();
};
