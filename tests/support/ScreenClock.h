#pragma once

#include <QAnimationDriver>
#include <QCoreApplication>
#include <QVariantAnimation>

// The time of the screens' animations and timers: while one of these exists, it passes only when told.
// Qt tells a long press by the real time all the same.
class ScreenClock : public QAnimationDriver {
 public:
  static constexpr int frame = 20;  // milliseconds

  ScreenClock() {
    install();
    // While only timers run, Qt would go by the real time.
    endless.setStartValue(0);
    endless.setEndValue(1);
    endless.setLoopCount(-1);
    endless.start();
    connect(this, &QAnimationDriver::started, [this] { now = 0; });
  }
  ~ScreenClock() override {
    endless.stop();
    uninstall();
  }

  qint64 elapsed() const override { return now; }
  void Advance(int milliseconds) {
    now += milliseconds;
    advance();
    QCoreApplication::sendPostedEvents();
  }

 private:
  qint64 now = 0;
  QVariantAnimation endless;
};
