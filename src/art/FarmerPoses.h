#pragma once

#include <QList>
#include <QPointF>

// The farmer is a puppet: a frame says where his body, hands and feet are, and the limbs follow.
struct FarmerFrame {
  QPointF body = {};             // how far he is moved
  double lean = 0;               // forwards, about his hips
  double nod = 0;                // his head, about the neck
  QPointF hand = {97, 230};      // the hand with the weapon
  double weapon = -22;           // 0 points up, 90 to the right
  QPointF offHand = {212, 218};  // the hand with the shield
  QPointF foot = {134, 282};
  QPointF offFoot = {172, 281};
  double toes = 0;               // both feet turned up
  const char* effect = nullptr;  // drawn in front of him
};

struct FarmerPose {
  const char* name;
  QList<FarmerFrame> frames;
  QList<FarmerFrame> withBothHands;  // on the weapon; empty where it makes no difference
};

const QList<FarmerPose>& FarmerPoses();
