#pragma once

#include <QDir>

#include "LateGame.h"

// Goes on with a save of the simulated player: a late game has 24 ascensions, an evolved one a transcendence
// and 60 after it.
void ResumeGame(GameManager& GM, Age age);
// Only puts its record in place: no time passes.
void LoadPlayedRecord(GameManager& GM, Age age);

// Lets him play that far, prints his milestones and writes both saves. Some minutes.
bool PlayAndSave(const QDir& folder);
