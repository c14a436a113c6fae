#pragma once

#include <QObject>
#include <QtQmlIntegration>

// Something a window reads. The hub sends `changed` 20 times a second and it reaches every manager
// and its rows; a closed window isn't connected and so costs nothing.
class Shown : public QObject {
  Q_OBJECT

 public:
  explicit Shown(Shown* parent = nullptr) : QObject(parent) {
    if (parent) connect(parent, &Shown::changed, this, &Shown::changed);
  }

 signals:
  void changed();
};

// A value that windows show: a property in QML, a getter `type name() const` to write in C++.
#define SHOWN(name, type)                        \
  Q_PROPERTY(type name READ name NOTIFY changed) \
 public:                                         \
  type name() const;
