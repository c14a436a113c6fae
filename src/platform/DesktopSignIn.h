#pragma once

#include "PlayerUtil.h"

// A desktop has no games service. Its player is a random id, made once and kept in the save folder: whoever
// knows it is this player. Nobody is signed in if it can't be read or kept.
PlayerUtil DesktopSignIn(const QString& folder, const QString& name);
