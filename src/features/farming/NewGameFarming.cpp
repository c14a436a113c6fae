/*
 * Sets the farm's values for a new game: grasshopper inputs start at 1, and under League() the
 * first-time marks and automatic plots are preset too.
 */
#include "NewGameScript.h"

void NewGameScript::Farming() {
  Keep(&PlayerData::FirstTimeFarming);
  PD.GrasshopperInputBD = 1;
  PD.GrasshopperCustomUnlocked = PD.SoulGrasshopperCustomInput + 1;
  PD.GrasshopperCustomInput1BD = PD.GrasshopperCustomInput2BD = 1;
  PD.GrasshopperCustomInput3BD = PD.GrasshopperCustomInput4BD = 1;
  if (!League()) return;
  PD.FirstTimeFarming.fill(1);
  PD.FarmingShopAutoPlotBought = 1;
  PD.FarmingShopFriesAutoPlot = {1};
}
