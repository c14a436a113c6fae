#pragma once

#include <span>

#include "Drawing.h"

// One outfit: the parts it's made of, and its colours. A part is the file art/farmer/<slot>-<part>.svg. The
// bag shows the same files, only its gloves are art/gear/glove-<part>.svg. Nobody is in them there: his skin
// has display="var(--worn, inline)", and what one then sees inside, display="var(--empty, none)".
struct FarmerGear {
  const char* name;
  const char* weapon;
  const char* hat;
  const char* shield;  // "" where both hands are on the weapon
  const char* suit;    // torso, arms and legs
  const char* gloves;
  const char* shoes;
  const char* main;
  const char* second;
  const char* trim;
  const char* metal;
  const char* skin = nullptr;  // where he isn't made of flesh
};

// What only some outfits have: wings, or an aura.
struct FarmerExtra {
  int look;
  const char* part;
  const char* main;
  const char* second;
  const char* trim;
};

extern const std::span<const FarmerExtra> farmerWings;
extern const std::span<const FarmerExtra> farmerAuras;

constexpr int farmerLooks = 131;

const FarmerGear& GearOf(int look);  // 0 is bare, and so is everything unknown
Palette GearColours(int look);
