#pragma once

#include <QQuickItem>
#include <QQuickWindow>
#include <variant>

#include "ScreenClock.h"
#include "Screens.h"

// The whole stage on a screen that nobody sees, and a hand that uses it with real pointer events:
//
//   Playtest play(gm);
//   play.Open("BattleMap");
//   play.Click("Fight here");
//
// Time stands still, for the game and for the screens' animations and timers alike, except in `Wait`.
// What can't be done throws, and says why.
class Playtest {
 public:
  // A point in pixels, or what `Find` finds.
  using Place = std::variant<QPoint, QString>;

  explicit Playtest(GameManager& gm, QSize size = {1280, 720});

  // One of the windows; without a name, the battle.
  void Open(const QString& window = {});
  void Wait(double seconds);
  void Resize(QSize size);

  void Click(const Place& place, Qt::MouseButton button = Qt::LeftButton);
  // A tenth of a second apart.
  void DoubleClick(const Place& place);
  void Press(const Place& place);
  void MoveTo(const Place& place);
  void Release();
  void Hold(const Place& place, double seconds);
  void Drag(const Place& from, const Place& to);
  void Wheel(const Place& place, int notches);
  // "\n" is the return key, "\t" the tab key.
  void Type(const QString& text);

  // The visible item with this objectName, picture ("icon/close") or text, or else with a part of the text;
  // "Buy#3" is the third. What nothing covers goes first. Null if there is none.
  QQuickItem* Find(const QString& name) const;
  bool Shows(const QString& name) const { return Find(name); }
  // All visible items below `root` (the stage), in the order in which they are painted.
  QList<QQuickItem*> Items(QQuickItem* root = nullptr) const;
  QStringList Texts() const;
  // The words of a label without their tags; empty for any other item.
  static QString TextOf(const QQuickItem* item);

  // Once every drawing is painted.
  QImage Picture();

  GameManager& GM;
  Screens screens;
  QQuickWindow* view = nullptr;

 private:
  QPoint PointOf(const Place& place);
  void Settle();

  ScreenClock clock;
  QPoint pointer;
};
