#pragma once

#include <QStringList>

#include "GameManager.h"
#include "RecordValues.h"

// How far a game has come. After months every gate up to the portal is open and every stock is large; after
// the evolutions the sweet potatoes, the skull powder, the sub-classes and the gems are there too.
enum class Age { New, Late, Evolved };
inline const QStringList ageNames = {"new", "late", "evolved"};

// Begins a first game and, for the later ages, lets it look as if somebody had played it that long: round
// numbers for a rule's test. Games that were played are in PlayedGames.h.
void BeginGame(GameManager& GM, Age age);

// What the player collects and spends: large in a late game, and never below 0.
struct Stock {
  const char* name;
  RecordValue value;
  double plenty;
};
std::vector<Stock> StocksOf(PlayerData& PD);
void FillStocks(PlayerData& PD);
// Gives a late game's pets, cows, miners, builders and teams something to do, as a player does before
// leaving.
void SetAllToWork(PlayerData& PD);
