#pragma once

#include <QStringList>

#include "Cells.h"

// The texts of a table in a row, parted by spaces.
inline std::string Cells(const QList<FactRow>& rows) {
  QStringList cells;
  for (const FactRow& row : rows) cells << row.name << row.value << row.remark;
  cells.removeAll("");
  return cells.join(' ').toStdString();
}
