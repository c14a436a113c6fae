#pragma once

#include "LargeNumber.h"

// How full a bar is, from 0 to 1. It is empty where there is no whole, or no number at all.
inline double Share(auto part, auto whole) {
  if (!(part > 0 && whole > 0)) return 0;
  return part < whole ? ToDouble(1.0 * part / whole) : 1;
}
