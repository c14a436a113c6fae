/*
 * Turns the player's data into the texts, shares and icon names around the fight. Health,
 * experience and currencies are read when asked for, while the zone, the kill count and the stage
 * progress come from the copy in run. Frame renews that copy through ShowRun as long as the run
 * goes on, so the numbers of a finished run stay on the screen.
 */
#include "BattleFightUI.h"

#include <algorithm>

#include "Areas.h"
#include "EnemySpawn.h"
#include "Form.h"
#include "PortalMain.h"
#include "Share.h"
#include "Text.h"

double BattleFightUI::Health() const {
  return Share(PD.PlayerHPBD, PD.PlayerMaxHPBD);
}

QString BattleFightUI::PlayerHPText() const {
  return Form::Numb(Max(Round(PD.PlayerHPBD), 0)) + '/' + Form::Numb(Round(PD.PlayerMaxHPBD));
}

double BattleFightUI::Experience() const {
  if (InPortal()) return GM.POMA->ActiveSheet()->Experience();
  return Share(PD.CurrentExpBD, PD.ExpToLevelBD);
}

QString BattleFightUI::PlayerExpText() const {
  if (InPortal()) return GM.POMA->ActiveSheet()->ExperienceText();
  return Form::Numb(Round(PD.CurrentExpBD)) + '/' + Form::Numb(Round(PD.ExpToLevelBD));
}

QString BattleFightUI::PlayerLevelText() const {
  if (InPortal()) return GM.POMA->ActiveSheet()->Level();
  return Form::Numb(PD.CurrentLevel, Form::precise);
}

QString BattleFightUI::DayPassedText() const {
  return Text("TranslationOneTime.DayNumber", Form::Numb(PD.DayPassed, Form::precise));
}

void BattleFightUI::Frame(float) {
  if (PD.GameOver == 0) ShowRun();
}

void BattleFightUI::ShowRun() {
  // The values go in the order of run's fields. Floor 0 marks a run outside the portal, and
  // CurrentZoneText chooses its form by that.
  run = {PD.portalActive ? PD.currentFloor : 0, PD.CurrentArea, PD.CurrentStage, PD.CurrentStageSpawn,
         GM.ESP->SpawnsPerStage()};
}

QString BattleFightUI::CurrentZoneText() const {
  if (run.floor > 0) return "F-" + Form::Full(run.floor) + '-' + Form::Full(run.stage);
  return AreaName(run.area, run.stage);
}

QString BattleFightUI::CurrentMobKillText() const {
  return Form::Full(run.spawned) + '/' + Form::Full(run.spawns);
}

double BattleFightUI::StageProgress() const {
  return Share(run.spawned, run.spawns);
}

int BattleFightUI::PotatoCar() const {
  // A higher difficulty needs more stages a step: stage 50 gives 50 / 20 = 2 on difficulty 1, but
  // 50 / 40 = 1 on difficulty 2. Difficulty 0 counts as 1, which also avoids dividing by zero.
  return std::min(run.stage / (20 * std::max(PD.CurrentDifficulty, 1)), 4);
}

QString BattleFightUI::Portrait() const {
  return QStringLiteral("farmer/portrait-%1?job=%2")
      .arg(std::min(PD.AscensionCount, 20))
      .arg(PD.CurrentClass);
}

QString BattleFightUI::DifficultyIcon() const {
  if (InPortal()) return "icon/portal";
  // Difficulties count from 1, the table from 0. The clamp keeps the index within 0 to 3.
  return difficulties[std::clamp(PD.CurrentDifficulty, 1, 4) - 1].icon;
}

// The late game pays in sweet potatoes and skull powder.
QString BattleFightUI::Potatoes() const {
  return Form::Numb(Evolution::SweetPotatoes(PD) ? PD.SweetDediradi : PD.PotatoCurrentBD);
}
QString BattleFightUI::PotatoIcon() const {
  return Evolution::SweetPotatoes(PD) ? "icon/sweet-potato" : "icon/potato";
}
QString BattleFightUI::Skulls() const {
  return Form::Numb(Evolution::SkullPowder(PD) ? PD.SkullPowder : PD.PerkCurrentBD);
}
QString BattleFightUI::SkullIcon() const {
  return Evolution::SkullPowder(PD) ? "icon/skull-powder" : "icon/skull";
}

bool BattleFightUI::AutoArea() const {
  return PD.portalActive ? PD.autoFloorActive : PD.AreaAuto >= 1;
}
bool BattleFightUI::AutoAreaOwned() const {
  return PD.AutoAreaLevel >= 1 || PD.portalActive;
}

void BattleFightUI::ClickAreaAuto() {
  // Taken before either flag changes, so that both get the same value when the player owns the
  // automatic area and is in the portal.
  const bool on = !AutoArea();
  if (PD.AutoAreaLevel >= 1) PD.AreaAuto = on;
  if (PD.portalActive) PD.autoFloorActive = on;
}
