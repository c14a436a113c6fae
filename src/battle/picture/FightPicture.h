#pragma once

#include <QPointF>
#include <QSizeF>
#include <vector>

#include "Battlefield.h"
#include "Canvas.h"
#include "Sprites.h"

class GameManager;

// How the fight looks at this moment. All places are in the theme's units.
class FightPicture {
 public:
  // `scale` is the pixels a unit, `counter` the place where earned potatoes are counted.
  void Draw(GameManager& GM, Canvas& canvas, QSizeF room, double scale, QPointF counter);

 private:
  // What the picture adds to an enemy: it queues up behind those who already stand around the farmer.
  struct Figure {
    int32_t ID = 0;
    const EnemyStats* enemy = nullptr;
    double x = 0;  // on the strip, like its goal
    double goal = 0;
    bool isNew = true;
    bool walks = false;
    double squashedAt = EnemyStats::Never;
  };
  struct Number {
    Sprite sprite;
    double x, y, since;

    double Height(double now) const;
  };
  struct Coin {
    double x, y, since;
  };

  void Meet(GameManager& GM);
  void QueueUp(double seconds);
  void Listen(GameManager& GM);
  void ShowDamage(const Figure& figure, const BattleEvent& hit);
  void Earn(const Figure& figure, const BattleEvent& death);

  void DrawEnemy(const Figure& figure);
  void DrawPeel(const Figure& figure, const Sheet& bits);
  void DrawBar(const EnemyStats& enemy, double x, double head);
  void DrawFarmer(GameManager& GM);
  void DrawPets(GameManager& GM);
  // What is still being painted isn't there yet.
  void Put(const Sheet& sheet, int place, double x, double y, double opacity = 1);
  void DrawShadow(double x, double y, double width, double opacity = 1);
  void DrawSign(int sign, double x, double y);
  void DrawNumbers();
  void DrawCoins(GameManager& GM, QPointF counter);

  double ToX(double strip) const { return strip * room.width() / Strip::Width; }
  double Floor(double lane) const;
  double Delay(const Figure& figure) const;  // until an attack reaches it
  const Sheet& PotatoSheet(const EnemyStats& enemy, int part);
  int Pose(const Figure& figure) const;
  int FarmerPose(GameManager& GM) const;

  Sprites sprites;
  Canvas* canvas = nullptr;
  QSizeF room;
  double now = 0;
  double presence = 1;  // the enemies' opacity: they fade before a run begins anew

  std::vector<Figure> figures, before;  // by their ID
  std::vector<Figure*> order;           // as they stand behind each other
  std::vector<Number> numbers;
  std::vector<Coin> coins;
  uint64_t seen = 0;

  FarmerLook look;
  int move = 1;
  bool lies = false;
  double attackedAt = EnemyStats::Never;
  double hitAt = EnemyStats::Never;
  double evadedAt = EnemyStats::Never;
  double fellAt = EnemyStats::Never;
  double roseAt = EnemyStats::Never;
};
