#pragma once

class GameManager;

// Brings the live record from its `GameVersion` to today's, before any feature prepares itself from it.
// Then its stored indexes are checked.
void ChangeOnNewBuild(GameManager& GM);
