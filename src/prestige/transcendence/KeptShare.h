#pragma once

#include <algorithm>

// Of a shop's levels a tenth stays from the `first` transcendence on, and one more with `every` further ones.
struct KeptShare {
  static constexpr double parts = 10;
  int first, every;
  double most;

  double At(int number) const {
    return number < first ? 0 : std::min(((number - first) / every + 1) / parts, most);
  }
};

namespace Kept {
constexpr KeptShare whack{2, 2, 0.5}, plants{3, 4, 0.5}, tokens{4, 4, 1}, fries{5, 4, 1}, portal{7, 4, 1},
    town{8, 5, 0.5};
}
