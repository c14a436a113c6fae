#pragma once

#include <QByteArrayView>

#include "PlayerData.h"

// Early versions kept quantities as plain numbers. Each has a twin today, a large number with BD after its
// name, and only the twin is read.
struct Twin {
  QByteArrayView name;  // of the plain one
  double plain;
  LargeNumber* large;

  void Convert() const { *large = plain; }
};

std::vector<Twin> TwinsOf(PlayerData& record);

// The twins in the record's lists: runs, items, pets, expeditions, teams and cards.
void ConvertLists(PlayerData& record);
