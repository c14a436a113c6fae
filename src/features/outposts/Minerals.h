#pragma once

#include "Text.h"

// Stone, brass, iron, gold and platinum, by their place in the stocks. An outpost counts them from 1.
namespace Mineral {

constexpr int kinds = 5;

inline const char* Icon(int kind) {
  constexpr const char* icons[kinds] = {"icon/stone", "icon/brass", "icon/iron", "icon/gold",
                                        "icon/platinum"};
  return icons[kind];
}

inline QString Name(int kind) {
  constexpr const char* names[kinds] = {"TranslationOneTime.stone", "TranslationOneTime.brass",
                                        "TranslationOneTime.iron", "TranslationOneTime.copper",
                                        "TranslationOneTime.platinum"};
  return Text(names[kind]);
}

}  // namespace Mineral
