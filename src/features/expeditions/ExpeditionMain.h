#pragma once

#include <optional>

#include "ExpeditionCatalogue.h"
#include "Manager.h"

class ExpeditionScreen;
Q_MOC_INCLUDE("ExpeditionScreen.h")

// Teams of pets go on expeditions for hours. Their damage is gathered on the way, and reaches the rooms when
// the run is collected. A team is named by its slot in `ExpeditionTeam`.
class ExpeditionMain : public Manager {
  Q_OBJECT
  QML_ANONYMOUS
  Q_PROPERTY(ExpeditionScreen* Screen MEMBER Screen CONSTANT)

 public:
  explicit ExpeditionMain(GameManager& gm);
  ExpeditionScreen* Screen;

  void Start() override { CreateDungeon(); }
  void Prepare() override;

  // Adds the places, teams and loadouts that the record lacks; what it holds stays as it is.
  void CreateDungeon();
  void ExpeditionToUnlock();

  // What the resets do to expeditions.
  void Ascend();
  void AscendWithoutReset();
  void Transcend();

  // A factor, but for one expedition a number of outpost levels.
  LargeNumber GetExpeditionBonus(int expedition) const;
  LargeNumber GetBaseHP(const ExpeditionData& expedition) const;
  // After a purchase has made the rooms weaker: no expedition keeps more health than its room now has.
  void LowerHPToBase();
  // The expedition as it would be if the team came home now.
  ExpeditionData Preview(const ExpeditionTeamData& team) const;

  void TimePassInExpedition(int seconds);

  bool Visited(int expedition) const;
  bool Away(int pet) const;
  bool TeamOut(int loadout) const;
  bool AtLimit() const { return PD.ExpeditionCurrent >= PD.ExpeditionLimit; }
  int TeamsWaiting() const;
  bool SendTeam(int expedition, int loadout, int hours);

  // A life that has just begun has no income yet by which a run could be paid.
  bool LifeTooYoung() const { return PD.CurrentReincarnationTimer < 120; }
  // Each tells what the run has brought, unless it was refused. A cancelled run counts half its time.
  std::optional<Expedition::Report> FinishExpedition(int slot);
  std::optional<Expedition::Report> RestartExpedition(int slot);
  std::optional<Expedition::Report> CancelExpedition(int slot);
  void AutoRestartOnOff(int slot);

  // Draws anew how long it takes to catch one of the expedition's two pets.
  void ExpeditionRandom(int slot, int pet);

 private:
  double Scaling() const;
  void CalculateDamageDoneAndNewHP(ExpeditionData& expedition, LargeNumber damage) const;
  LargeNumber PendingDamage(const ExpeditionTeamData& team) const;
  void Gather(ExpeditionTeamData& team);
  void ExpeditionOpenTimePass(int seconds);
  void SampleIfDue(ExpeditionTeamData& team);
  void ResourceRewardSelect(int slot);
  Expedition::Report ExpeditionResult(int slot, bool restart);
  void ApplyDamageDone(ExpeditionTeamData& team);
  Routine Splash(int from, LargeNumber damage, int resets);
  void CountRooms();

  int ExpeTime = 0;    // seconds that have piled up behind the closed window
  int roomResets = 0;  // one more ends the splashes that are under way
};
