#pragma once

#include <memory>

// While one of these is held, nothing is saved: see `SaveManager::PauseSaving`.
using SavePause = std::shared_ptr<const void>;
