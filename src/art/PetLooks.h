#pragma once

#include <span>

// What a pet is drawn from.
struct PetLook {
  int splendour;  // 1 to 4: the rarer, the larger it is and the more it shines
  const char* body;
  const char* animal;  // brings a face, and mostly a tail or wings
  const char* paints;  // of its coat, belly and markings, and perhaps of what it wears and of its glow
  const char* parts;   // of its own; each takes the place of the animal's part of that kind
};

std::span<const PetLook> PetLooks();
