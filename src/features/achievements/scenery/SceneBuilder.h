#pragma once

#include "AreaScene.h"
#include "SceneryWorlds.h"

// Puts an area's scene together: first the things that its picture has, then what hides among them. Places
// are measured from the foot of the thing that was last taken with `On` or `At`.
class SceneBuilder {
 public:
  explicit SceneBuilder(AreaScene& scene);
  void Dress();

 private:
  // AreaScenes.cpp
  void HomeGarden(int place);
  void OldTown(int place);
  void RedCanyon(int place);
  void WinterWood(int place);
  void EmberMarsh(int place);
  void LotusTerraces(int place);
  void CoconutCoast(int place);
  void IronWorks(int place);
  void FarPlanet(int place);

  // The area's thing of this kind, counted from the left. A kind that ends in ':' stands without its pieces.
  AreaProp& On(const QString& kind, int which = 0);
  // A spot on the bare ground.
  void At(double x);
  AreaProp& Add(const QString& part, QPointF offset = {}, double size = 1);
  // One of the taken thing's pieces, which turns around this point.
  AreaProp& Piece(const QString& name, QPointF pivot = {});
  AreaProp& Dragon(QPointF offset, double size);
  AreaProp& Spot(const QRectF& place);
  // What a touch leaves behind, and what it takes away.
  AreaProp& Mark(const QString& part, QPointF offset, int32_t& flag, double size = 1);
  AreaProp& Loose(AreaProp& prop, int32_t& flag);
  // What is seen only on its way.
  AreaProp& Effect(const QString& part, QPointF offset, const PropMove& way, const AreaProp::Value& cue,
                   double size = 1);
  void Dust(QPointF offset, const AreaProp::Value& cue, double size = 1);
  void Smoke(QPointF offset, const AreaProp::Test& burning);
  void Speaks(QPointF offset) { scene.speaker = Place(offset); }

  QPointF Place(QPointF offset) const { return taken.Foot() + offset * taken.Scale(); }
  void Paint(AreaProp& prop, const QString& part, QPointF offset, double size) const;
  AreaProp& Insert();

  AreaScene& scene;
  PlayerData& PD;
  SecretsMain& rules;
  QList<std::pair<Thing, AreaProp*>> things;
  Thing taken{};
  AreaProp* body = nullptr;
  qsizetype next = 0;  // where the next prop goes: right in front of the taken thing
};
