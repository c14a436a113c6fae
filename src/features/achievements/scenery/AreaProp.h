#pragma once

#include <QObject>
#include <QRectF>
#include <QtQmlIntegration>
#include <functional>
#include <limits>
#include <optional>

// A way that a prop goes, in seconds after its cue and in units of the scenery.
struct PropMove {
  double from = 0, until = 1;
  QPointF by = {};
  double arc = 0;              // how high it is thrown on the way
  double turn = 0;             // degrees at the end
  double first = 1, last = 1;  // its size
  double sway = 0;             // degrees to and fro
  bool gathers = false;        // it starts slowly
  bool fades = true;           // at the end
  double back = 0;             // when it stands in its place again
  bool loops = false;          // it needs no cue, and begins again at `until`
};

// One picture in an area's scene: where it stands, when it is there, what a touch does and how it moves.
class AreaProp : public QObject {
  Q_OBJECT
  QML_ELEMENT
  QML_UNCREATABLE("Its scene makes it")
  Q_PROPERTY(QString Art MEMBER art CONSTANT)
  Q_PROPERTY(QRectF Box MEMBER box CONSTANT)
  Q_PROPERTY(QPointF Pivot MEMBER pivot CONSTANT)
  Q_PROPERTY(QPointF Shift MEMBER shift NOTIFY moved)
  Q_PROPERTY(QSizeF Stretch MEMBER stretch NOTIFY moved)
  Q_PROPERTY(double Turn MEMBER turn NOTIFY moved)
  Q_PROPERTY(double Opacity MEMBER opacity NOTIFY moved)

 public:
  using Test = std::function<bool()>;
  using Value = std::function<double()>;
  using QObject::QObject;

  AreaProp& While(Test test) {
    there = std::move(test);
    return *this;
  }
  // Only while it moves.
  AreaProp& Briefly() {
    return While([] { return false; });
  }
  // The step is tried at every touch; where it answers true, `Shows` rises.
  AreaProp& OnTouch(Test touched) {
    step = std::move(touched);
    return *this;
  }
  // The move begins whenever the cue's value rises.
  AreaProp& Moves(const PropMove& way, Value on = {});
  AreaProp& Spins(Value degreesASecond) {
    spin = std::move(degreesASecond);
    return *this;
  }
  Value Shows() const {
    return [this] { return shows; };
  }

  bool There() const { return !there || there(); }
  void Advance(double seconds);

  QString art;  // none: only a place to touch
  QRectF box;
  QPointF pivot;
  AreaProp* body = this;  // what a touch shakes; all that belongs to it goes along
  Test step;
  Value height;
  bool alwaysInReach = false;  // even while it isn't there
  bool held = false;           // its step is tried for as long as the touch lasts
  int shows = 0;
  double sinceTouch = longAgo;

  QPointF shift;
  QSizeF stretch{1, 1};
  double turn = 0;
  double opacity = 0;

 signals:
  void moved();

 private:
  static constexpr double longAgo = std::numeric_limits<double>::infinity();

  Test there;
  Value cue, spin;
  std::optional<PropMove> move;
  double lastCue = 0, sinceCue = longAgo, angle = 0;
  std::optional<double> presence;  // from 0 to 1: it comes and goes softly
};
