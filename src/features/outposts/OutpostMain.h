#pragma once

#include <optional>

#include "Cells.h"
#include "Manager.h"

// An outpost as a miner digs it, or would.
struct OutpostSight {
  CELLS(OutpostSight, outpostSight)
  CELL(number, int)  // its ID
  CELL(picture, QString)
  CELL(level, QString)
  CELL(density, int)
  CELL(hardness, int)
  CELL(minerals, QStringList)  // their icons
  CELL(left, double)
  CELL(leftText, QString)
  CELL(miner, int)
  CELL(worked, bool)  // by that miner
  CELL(rate, QString)
};

struct OutpostChances {
  CELLS(OutpostChances, outpostChances)
  CELL(find, QString)
  CELL(decent, QString)
  CELL(decentInfo, QString)
  CELL(kinds, QStringList)   // the chance of each mineral
  CELL(counts, QStringList)  // and of each number of veins
};

// Finding outposts, putting miners to work in them and giving them up; and the tour through outposts, miners
// and town. Miners are counted from 1 here, and 0 is none.
class OutpostMain : public Manager {
  Q_OBJECT
  MADE_BY_GAME
  SHOWN(Outposts, QList<OutpostSight>)
  SHOWN(CountText, QString)  // "3/5"
  SHOWN(FreePlaces, int)
  SHOWN(Stocks, QList<FactRow>)
  SHOWN(Visiting, bool)
  SHOWN(Detail, OutpostSight)   // of the outpost visited, with the chosen miner
  SHOWN(Veins, QList<FactRow>)  // the remark is what the miner brings up
  SHOWN(MinerText, QString)
  SHOWN(Previewing, bool)  // a miner is chosen, but not yet sent
  SHOWN(Rates, OutpostChances)
  SHOWN_MEMBER(Found, QString, found)  // the picture of a new outpost, until the notice is closed
  SHOWN(TourStep, int)                 // what the player is asked to do next, or `TourOver`

 public:
  enum Step { VisitOutpost, ChooseMiner, AssignMiner, OpenMiners, ShowMiner, OpenTown, Finish, TourOver };
  Q_ENUM(Step)

  using Manager::Manager;

  void Prepare() override;
  void Opened();
  void Transcend();

  // After an expedition of whole hours; `roll` was drawn when it set out.
  void OutpostRoll(double roll, int hours);
  void AddStarterOutpost();
  // Frees its miner; what is left in it is lost.
  void Remove(int index);

  Q_INVOKABLE void ClickOutpost(int id);
  Q_INVOKABLE void Unselect();
  Q_INVOKABLE void ClickMinerInList(int miner);
  Q_INVOKABLE void ClickAssignMiner();
  Q_INVOKABLE void ClickDismissMiner();
  Q_INVOKABLE void ClickDeleteOutpost(int id);
  Q_INVOKABLE void CloseCaptureNotif() { found.clear(); }
  Q_INVOKABLE void FinishFirstTimeOutpostFinalPart();
  // A tour that was left half-way starts again from its beginning.
  void RebootOutpostTuto();

 private:
  void Add(OutpostData outpost);
  void Dismiss(OutpostData& outpost);
  void CheckOutpost();
  double FindChance(int hours) const;
  int DecentPeriod() const;

  OutpostData* Find(std::optional<int> id) const;
  const MinerData* ShownMiner() const;
  OutpostSight Describe(const OutpostData& outpost, const MinerData* miner) const;

  std::optional<int> visited;  // its ID
  int chosenMiner = 0;
  QString found;
};
