#pragma once

#include <QStringList>
#include <QVariantList>
#include <optional>

#include "Cells.h"
#include "ExpeditionCatalogue.h"
#include "Shown.h"

class ExpeditionMain;
class ExpeditionScreen;
class GameManager;

struct TeamMember {
  CELLS(TeamMember, teamMember)
  CELL(pet, int)
  CELL(away, bool)
};

// An expedition as its postcard shows it.
class ExpeditionPlace : public Shown {
  Q_OBJECT
  MADE_BY_GAME
  SHOWN(Name, QString)
  SHOWN(Picture, QString)
  SHOWN(Requirement, QString)  // empty once it is open
  SHOWN(Visited, bool)
  SHOWN(Room, QString)
  SHOWN(Health, QString)
  SHOWN(HealthShare, double)
  SHOWN_MEMBER(BonusIcon, QString, place.icon)
  SHOWN(BonusName, QString)
  SHOWN(Bonus, QString)
  SHOWN(Resources, QStringList)  // their icons
  SHOWN(Cards, QStringList)      // their pictures
  SHOWN(Pets, QVariantList)      // who can be caught there

 public:
  ExpeditionPlace(const Expedition::Place& place, ExpeditionScreen& screen, GameManager& gm);
  Q_INVOKABLE void OpenPetSelection();

  const Expedition::Place& place;

 private:
  const ExpeditionData& Data() const;

  ExpeditionScreen& screen;
  GameManager& GM;
};

// A team's slot in the overview.
class ExpeditionRun : public Shown {
  Q_OBJECT
  MADE_BY_GAME
  SHOWN(Place, ExpeditionPlace*)  // null for a team at home
  SHOWN(TeamName, QString)
  SHOWN(Pets, QVariantList)
  SHOWN(TimeLeft, QString)
  SHOWN(TimeShare, double)
  SHOWN(Rooms, QString)  // "Room 3 -> 7 (+4)"
  SHOWN(HealthShare, double)
  SHOWN(Finished, bool)
  SHOWN(AutoRestart, bool)

 public:
  ExpeditionRun(int slot, ExpeditionScreen& screen, GameManager& gm);

  Q_INVOKABLE void ClickFinishExpedition();
  Q_INVOKABLE void ClickRestartExpedition();
  Q_INVOKABLE void ClickCancelExpedition();
  Q_INVOKABLE void AutoRestartOnOff();

 private:
  const ExpeditionTeamData& Team() const;
  const ExpeditionData& Preview() const;

  const int slot;
  ExpeditionScreen& screen;
  GameManager& GM;

  // The preview fights through hundreds of rooms, so it is made again only when its start has changed.
  mutable std::tuple<double, LargeNumber, LargeNumber> previewed;
  mutable ExpeditionData preview;
};

// What is chosen in the expedition window: its page, the team being prepared, and the boxes.
class ExpeditionScreen : public Shown {
  Q_OBJECT
  MADE_BY_GAME
  ROWS(Places, ExpeditionPlace)  // in the order in which they open
  ROWS(Runs, ExpeditionRun)

 public:
  ExpeditionScreen(ExpeditionMain& expeditions, GameManager& gm);

  void Opened();
  void Closed();
  ExpeditionPlace* PlaceOf(int expedition) const;

  enum Pages { Collection, Overview, TokenShop, Outposts, Miners, Town };
  Q_ENUM(Pages)
  SHOWN_MEMBER(Page, int, page)
  SHOWN(OpenPages, int)  // the others are locked
  Q_INVOKABLE void OpenPage(int wanted);
  SHOWN(TeamsOut, QString)  // "1/3"
  SHOWN(TeamsWaiting, int)
  SHOWN(AtLimit, bool)
  SHOWN(AnotherOffered, bool)  // a team may still leave, and a place is free for it
  SHOWN(AutoRestartOffered, bool)
  SHOWN_MEMBER(Refusal, QString, refusal)
  Q_INVOKABLE void CloseRefusal() { refusal.clear(); }

  // Where the first team's guide points: at "place", "team", "loadout", "duration", "send", or nothing.
  SHOWN(Guide, QString)
  SHOWN(GuideAmongPets, bool)

  // Preparing a team
  void OpenPetSelection(int expedition);
  Q_INVOKABLE void Unselect() { CurrentExpe = 0; }
  Q_INVOKABLE void ClickCreateOrModifyTeam();
  SHOWN(Chosen, ExpeditionPlace*)
  SHOWN(Loadouts, QStringList)           // the names of those that are open, from the first on
  SHOWN(LoadoutForSale, bool)            // there is another, which is locked
  SHOWN_MEMBER(Loadout, int, LoadoutID)  // 0 while none is chosen
  SHOWN(Busy, QVariantList)              // for each of them, whether one of its pets is away
  Q_INVOKABLE void SelectLoadout(int loadout);
  Q_INVOKABLE void ChangeLoadoutName(const QString& name);
  SHOWN(Members, QList<TeamMember>)
  SHOWN(Lines, QList<FactRow>)
  SHOWN(Notes, QString)
  SHOWN(Duration, QString)
  SHOWN(DurationShare, double)
  Q_INVOKABLE void RefreshSliderValue(double share);
  SHOWN(CanSend, bool)
  Q_INVOKABLE void ClickSendTeam();

  // Coming home. The refusal tells the player why.
  Q_INVOKABLE bool RefusesYoungLife();
  void Show(std::optional<Expedition::Report> collected) { report = std::move(collected); }
  SHOWN(RewardPlace, ExpeditionPlace*)  // null while there is nothing to tell
  SHOWN(RewardRooms, QString)
  SHOWN(RewardResources, QList<FactRow>)
  SHOWN(RewardCards, QList<FactRow>)
  Q_INVOKABLE void CloseRewardBox() { report.reset(); }

 private:
  bool AnyAway(int loadout) const;
  bool NobodyThere() const;
  const char* Obstacle() const;

  ExpeditionMain& EXPM;
  GameManager& GM;
  PlayerData& PD;

  Pages page = Collection;
  int CurrentExpe = 0;
  int LoadoutID = 0;
  int hours = 1;
  QString refusal;
  std::optional<Expedition::Report> report;
};
