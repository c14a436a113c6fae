#include "Ranking.h"

#include <QTextBoundaryFinder>

#include "Form.h"

QString RankText(qint64 rank) {
  return Form::Numb(double(rank), {.limit = 9, .dec = 0});
}

QString CutName(const QString& name, int kept, const QString& ending, int tooLong) {
  QTextBoundaryFinder characters(QTextBoundaryFinder::Grapheme, name);
  qsizetype cut = 0;
  for (int count = 1; count <= tooLong; ++count) {
    if (characters.toNextBoundary() < 0) return name;
    if (count == kept) cut = characters.position();
  }
  return name.left(cut) + ending;
}
