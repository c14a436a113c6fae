#pragma once

#include "Cells.h"
#include "Json.h"
#include "Manager.h"
#include "MessageType.h"

constexpr int rankingPages = 10, ranksPerPage = 100;

struct RankedPlayer {
  CELLS(RankedPlayer, rankedPlayer)
  CELL(rank, QString)
  CELL(name, QString)
  CELL(value, QString)
};

// A window's view of the server's rankings, a page at a time, as RankedList.qml draws it. An answer doesn't
// say what was asked: if the view has changed by the time it comes, the view's own page is asked for.
class Ranking : public Manager {
  Q_OBJECT
  QML_ANONYMOUS
  SHOWN_MEMBER(Page, int, currentPage)
  SHOWN_MEMBER(Waiting, bool, waiting)
  SHOWN_MEMBER(Asking, bool, locked)
  SHOWN_MEMBER(Players, QList<RankedPlayer>, players)
  SHOWN_MEMBER(Own, RankedPlayer, own)

 public:
  using Manager::Manager;

  void Start() override;
  void Prepare() override { locked = false; }

  Q_INVOKABLE void OpenPage(int page);

  int currentPage = 0;
  QList<RankedPlayer> players;
  RankedPlayer own;

 protected:
  struct Question {
    MessageType type;
    Json::Array values;
    bool operator==(const Question&) const = default;
  };
  // What the view shows now.
  virtual Question Wanted() const = 0;
  // Empties the view and asks for it.
  void callGetLeaderboard();
  // Whether the answer that has just come is the view's.
  bool Answered();

  Question asked{};     // last
  bool locked = false;  // from a request to its answer, for 5 s at most

 private:
  void Ask();
  void canRetrieveReset();

  bool waiting = false;
};

QString RankText(qint64 rank);
// Of a name of `tooLong` characters or more, the first `kept` and the ending.
QString CutName(const QString& name, int kept, const QString& ending = "...", int tooLong = 19);
