#pragma once

#include <QPointF>

#include "Cells.h"
#include "Manager.h"

// A place on the map.
class MapArea : public Shown {
  Q_OBJECT
  MADE_BY_GAME
  Q_PROPERTY(QPointF Spot MEMBER spot CONSTANT)  // on the picture of its world
  SHOWN(Name, QString)
  SHOWN(Locked, bool)
  SHOWN(FarOff, bool)  // locked, and not the next to open
  SHOWN(Selected, bool)
  SHOWN(FarmerHere, bool)
  SHOWN(Progress, double)  // 0 to 1, on the chosen difficulty

 public:
  MapArea(int area, Shown& world, GameManager& gm);

  Q_INVOKABLE void Click();

 private:
  int UnreachedBefore() const;

  const int area;
  const QPointF spot;
  GameManager& GM;
};

class MapWorld : public Shown {
  Q_OBJECT
  MADE_BY_GAME
  Q_PROPERTY(QString Picture MEMBER picture CONSTANT)
  ROWS(Areas, MapArea)
  SHOWN(Locked, bool)
  SHOWN(Requirement, QString)

 public:
  MapWorld(int world, Manager& map, GameManager& gm);

  bool InSight() const;  // it can be looked at, but is locked until the world before is passed

 private:
  bool Passed(int world) const;

  const int world;
  const QString picture;
  GameManager& GM;
};

// One of the four ways to play the chosen area.
class MapDifficulty : public Shown {
  Q_OBJECT
  MADE_BY_GAME
  SHOWN(Title, QString)
  SHOWN(Icon, QString)
  SHOWN(Offered, bool)  // some challenges allow only one
  SHOWN(Locked, bool)
  SHOWN(Selected, bool)
  SHOWN(Record, QString)  // the best stage: "50/100"

 public:
  MapDifficulty(int difficulty, Manager& map, GameManager& gm);

  Q_INVOKABLE void Click();

 private:
  const int difficulty;
  GameManager& GM;
};

// The garden map, on which the player chooses where the farmer fights.
class BattleMap : public Manager {
  Q_OBJECT
  QML_ANONYMOUS
  ROWS(Worlds, MapWorld)
  ROWS(Difficulties, MapDifficulty)
  SHOWN(WorldsInSight, int)
  SHOWN(World, int)  // of the chosen area
  SHOWN(Area, QString)
  SHOWN(Scenery, QString)
  SHOWN(Enemies, QList<FactRow>)  // the special ones that live there
  SHOWN(Details, QList<FactRow>)  // of what can be found there

 public:
  explicit BattleMap(GameManager& gm);

  void Prepare() override;
  // An area that pays better or a difficulty has come within reach since the player last looked.
  bool News() const;
  // While away the farmer has had to step back, and the call to where he was holds again.
  void DrivenBack() { seen.area = 0; }
  // Where the farmer goes from the portal: the best that is open in this life.
  int BestOpenArea() const;
  // The window opens on the place where he is, or would go.
  void Opened();
  void ClickArea(int area);
  void ClickDifficulty(int difficulty);

  // Moves the battle to the chosen area.
  Q_INVOKABLE void ClickEnterArea();
  // The farmer goes by himself: an open map stays as it is.
  void GoTo(int area, int difficulty);

 private:
  struct Goals {
    int area = 0;
    int difficulties = 0;
  };
  Goals WorthGoingTo() const;

  Goals seen;
};
