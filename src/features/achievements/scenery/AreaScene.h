#pragma once

#include "AreaProp.h"
#include "GameManager.h"

// All that stands in one area and can be touched, in the units of its picture of 1920 x 720. It keeps only
// what is in motion; what is there at all it reads from the record.
class AreaScene : public QObject {
  Q_OBJECT
  QML_ELEMENT
  Q_PROPERTY(GameManager* game READ Game WRITE Watch REQUIRED)
  Q_PROPERTY(int area READ Area WRITE Show)
  Q_PROPERTY(bool live MEMBER live)  // or else it stands still
  Q_PROPERTY(QQmlListProperty<AreaProp> Props READ PropsForScreens NOTIFY built)
  Q_PROPERTY(QPointF Speaker READ Speaker NOTIFY built)  // where speech comes from

 public:
  GameManager* Game() const { return game; }
  void Watch(GameManager* watched);
  int Area() const { return area; }
  void Show(int shown);
  // From the back forward.
  QList<AreaProp*> Props() const { return props; }
  QQmlListProperty<AreaProp> PropsForScreens() { return {this, &props}; }
  QPointF Speaker() const { return speaker; }

  // False if nothing stands there.
  Q_INVOKABLE bool Touch(QPointF point);
  Q_INVOKABLE void Release() { held = nullptr; }

 signals:
  void built();

 private:
  friend class SceneBuilder;

  void Build();
  void Advance();
  AreaProp* PropAt(QPointF point) const;

  GameManager* game = nullptr;
  int area = 0;
  bool live = true;
  QList<AreaProp*> props;
  QPointF speaker;
  AreaProp* held = nullptr;
  int record = 0;
  double now = 0;
};
