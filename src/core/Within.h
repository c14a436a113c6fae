/*
 * A signed size is compared, so -1 is simply outside.
 */
#pragma once

#include <iterator>

bool Within(int index, const auto& list) {
  return index >= 0 && index < std::ssize(list);
}
