#pragma once

#include <QMetaMethod>
#include <QPointer>
#include <random>

#include "GameManager.h"

// Calls the operations that the screens can call, of one manager and its rows, in any order and with any
// argument. It tells the `Watchdog` what it does.
class Monkey {
 public:
  // The hub and every manager.
  static QObjectList Toys(GameManager& GM);

  Monkey(GameManager& gm, QObject* toy, int seed);

  int Operations() const { return operations.size(); }
  void Operate();
  // One operation, and now and then a frame.
  void Step();
  void Pass(float seconds);
  // Reads what windows would show: all of the manager, and a sample of its rows. False if a value is NaN.
  bool Look();

 private:
  struct Operation {
    QMetaMethod method;
    QList<QPointer<QObject>> owners;
  };

  QObjectList Objects() const;
  QString NameOf(const QObject* object) const;
  void Call(QObject* owner, const QMetaMethod& method);
  QVariant Argument(QMetaType type);
  int Integer();

  int Below(int end) { return dice() % end; }
  template <class Element>
  const Element& Any(const QList<Element>& list) {
    return list[Below(list.size())];
  }

  GameManager& GM;
  QObject* const toy;
  QList<Operation> operations;
  std::mt19937 dice;
};
