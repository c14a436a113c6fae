#pragma once

#include <QStringList>

#include "Drawing.h"
#include "FarmerGear.h"

// What the farmer wears. Looks are 0 (bare) to 131; each slot can come from another look.
struct FarmerLook {
  int job = 1;  // the class, 1 Ruzoza to 6 Freeloader: it gives him his face and his kerchief
  int weapon = 0;
  int hat = 0;
  int shield = 0;
  int gloves = 0;
  int chest = 0;
  int shoes = 0;
  int wings = 0;  // 1 to 22
  int aura = 0;   // 1 to 11
  int cart = -1;  // 0 to 15, -1 for none

  bool operator==(const FarmerLook&) const = default;
};

// A whole outfit, with the wings and the aura that belong to it.
FarmerLook FarmerOutfit(int look, int job = 1);
bool IsTwoHanded(int look);
const char* ArmOf(int look);  // of its suit
int WingsOf(int look);        // 0: none
int AuraOf(int look);         // 0: none

// How many frames a pose has: "rest", "walk", "attack1" to "attack3" and "fall"; 0 for any other name. He
// takes a two-handed weapon in both hands by himself.
int FarmerFrames(const QString& pose);

// He looks right and stands on y = 296 of a box of 320 x 320.
Drawing DrawFarmer(const FarmerLook& look, const QString& pose = "rest", int frame = 0);

// His head alone, for the battle's display; the hat grows grander with his honours, 0 to 20.
Drawing DrawFarmerPortrait(int job, int honours);

// The same by id, for windows: "rest-0?look=41&job=2". After the question mark, `look` dresses him whole, and
// `weapon`, `hat`, `shield`, `gloves`, `chest`, `shoes`, `wings`, `aura` and `cart` change single layers.
// "portrait-3?job=2" is the portrait.
Drawing DrawFarmer(const QString& id);
QStringList FarmerIds();
