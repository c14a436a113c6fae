#pragma once

#include "BonusID.h"
#include "PlayerData.h"

// With two ascensions a currency evolves, until the next transcendence: kills pay sweet potatoes in place of
// potatoes, and deaths pay skull powder in place of skulls.
namespace Evolution {

constexpr int sweetPotatoesAt = 30, skullPowderAt = 40;

inline bool SweetPotatoes(const PlayerData& PD) {
  return PD.AscensionCount >= sweetPotatoesAt;
}
inline bool SkullPowder(const PlayerData& PD) {
  return PD.AscensionCount >= skullPowderAt;
}
// Whether this bonus raises a currency that is no more.
inline bool Ended(const PlayerData& PD, int bonus) {
  return bonus == SharedBonusID::POTATO ? SweetPotatoes(PD)
                                        : bonus == SharedBonusID::SKULL && SkullPowder(PD);
}

}  // namespace Evolution
