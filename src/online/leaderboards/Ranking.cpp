/*
 * Asks for one ranking page at a time and matches answers to the view. `locked` holds back further
 * requests until an answer or the timeout, while `waiting` says that the view still lacks its
 * page.
 */
#include "Ranking.h"

#include <QTextBoundaryFinder>

#include "Form.h"
#include "WsClient.h"

void Ranking::Start() {
  connect(GM.wsClient, &WsClient::Opened, this, [this] {
    locked = false;
    if (waiting) Ask();
  });
}

void Ranking::OpenPage(int page) {
  if (locked || page < 0 || page >= rankingPages) return;
  currentPage = page;
  callGetLeaderboard();
}

void Ranking::callGetLeaderboard() {
  waiting = true;
  players.clear();
  own = {};
  Ask();
}

void Ranking::Ask() {
  if (locked) return;
  locked = true;
  asked = Wanted();
  GM.wsClient->Send(asked.type, asked.values);
  // Otherwise the former request's timer could unlock this one too early.
  CancelInvoke(&Ranking::canRetrieveReset);
  Invoke(&Ranking::canRetrieveReset, 5);
}

void Ranking::canRetrieveReset() {
  locked = false;
  if (waiting && asked != Wanted()) Ask();
}

bool Ranking::Answered() {
  locked = false;
  if (asked == Wanted()) {
    waiting = false;
    return true;
  }
  if (waiting) Ask();
  return false;
}

QString RankText(qint64 rank) {
  return Form::Numb(double(rank), {.limit = 9, .dec = 0});
}

QString CutName(const QString& name, int kept, const QString& ending, int tooLong) {
  QTextBoundaryFinder characters(QTextBoundaryFinder::Grapheme, name);
  qsizetype cut = 0;
  // With 16 and 19, a name of 18 characters stays whole; one of 19 becomes 16 and the ending.
  for (int count = 1; count <= tooLong; ++count) {
    if (characters.toNextBoundary() < 0) return name;
    if (count == kept) cut = characters.position();
  }
  return name.left(cut) + ending;
}
