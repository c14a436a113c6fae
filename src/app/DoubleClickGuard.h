#pragma once

#include <QPointer>
#include <QQuickItem>

// Lies over everything and lets a press through, unless it is the second half of a double click and would act
// on what the first half has brought there, or hide what that has shown.
class DoubleClickGuard : public QQuickItem {
  Q_OBJECT
  QML_ELEMENT
  // How far apart the two may be: a finger doesn't come down twice on one point.
  Q_PROPERTY(qreal reach MEMBER reach)

 public:
  DoubleClickGuard();

 signals:
  // By what lies below; null if the press goes no further.
  void pressed(QQuickItem* taker);

 protected:
  bool eventFilter(QObject* receiver, QEvent* event) override;
  void mousePressEvent(QMouseEvent* event) override;
  void mouseDoubleClickEvent(QMouseEvent* event) override { event->setAccepted(swallowing); }

 private:
  QQuickItem* TakerAt(QPointF point, QQuickItem* within) const;

  // Of the last press that went through.
  QPointF place;
  QPointer<QQuickItem> taker;
  quint64 clickedAt = 0;  // by the clock of that device, which others needn't share
  bool swallowing = false;
  qreal reach = 0;
};
