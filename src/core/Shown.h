#pragma once

#include <QObject>
#include <QQmlListProperty>
#include <QtQmlIntegration>

// Something a window reads. The hub sends `changed` 20 times a second and it reaches the managers
// and rows that somebody listens to; a closed window isn't connected and so costs nothing.
class Shown : public QObject {
  Q_OBJECT

 public:
  explicit Shown(Shown* parent = nullptr) : QObject(parent) {}

 signals:
  void changed();

 protected:
  void connectNotify(const QMetaMethod& signal) override;

 private:
  bool relays = false;
};

// For a class whose objects the game hands to the screens: they name the type, but make none.
#define MADE_BY_GAME \
  QML_ELEMENT        \
  QML_UNCREATABLE("The game makes it")

// A value that windows show: a property in QML, a getter `type name() const` to write in C++.
#define SHOWN(name, type)                        \
  Q_PROPERTY(type name READ name NOTIFY changed) \
 public:                                         \
  type name() const;

// One that is simply a member.
#define SHOWN_MEMBER(name, type, member)         \
  Q_PROPERTY(type name READ name NOTIFY changed) \
 public:                                         \
  type name() const {                            \
    return member;                               \
  }

// Rows that windows list, made once: a list of that name in QML and in C++.
#define ROWS(name, type)                                                 \
  Q_PROPERTY(QQmlListProperty<type> name READ name##ForWindows CONSTANT) \
 public:                                                                 \
  QQmlListProperty<type> name##ForWindows() {                            \
    return {this, &name};                                                \
  }                                                                      \
  QList<type*> name;
