#pragma once

#include <cstdint>

// The icon of what a bonus raises, "icon/milk", by either of its numberings.
const char* BonusIcon(int32_t bonus);  // a BonusIDEnum
const char* GainIcon(int32_t gain);    // a BonusID
