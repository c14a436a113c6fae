#pragma once

#include <QList>
#include <QObject>
#include <QtQmlIntegration>

// For a plain struct that a window shows as one, alone or in a list whose length changes. QML knows it by the
// second name; a property of that type is checked by the linter, and changes only when a cell does.
#define CELLS(type, nameInQml) \
  Q_GADGET                     \
  QML_VALUE_TYPE(nameInQml)    \
 public:                       \
  bool operator==(const type&) const = default;

#define CELL(name, type)            \
  Q_PROPERTY(type name MEMBER name) \
 public:                            \
  type name{};

// A line of most tables. Each fills the cells that it needs.
struct FactRow {
  CELLS(FactRow, factRow)
  CELL(icon, QString)
  CELL(name, QString)
  CELL(value, QString)
  CELL(remark, QString)
};
