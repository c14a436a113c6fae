/*
 * Maps a bonus number to the path of its icon by searching a small fixed table. The pointers lead
 * to string literals, so callers may keep them and must not free them.
 */
#include "EquipmentBonus.h"

#include <utility>

const char* EquipmentBonusIcon(int32_t bonus) {
  // Built on the first call and kept. The order doesn't matter as long as a number appears once;
  // several bonuses may share an icon, as STR and STR2 do.
  static const std::pair<int32_t, const char*> icons[] = {
      {EquipmentBonus::STR, "icon/strength"},
      {EquipmentBonus::CON, "icon/constitution"},
      {EquipmentBonus::DEX, "icon/dexterity"},
      {EquipmentBonus::AGI, "icon/agility"},
      {EquipmentBonus::LCK, "icon/luck"},
      {EquipmentBonus::STR2, "icon/strength"},
      {EquipmentBonus::CON2, "icon/constitution"},
      {EquipmentBonus::POTATO, "icon/potato"},
      {EquipmentBonus::EXP, "icon/experience"},
      {EquipmentBonus::DEATHPERK, "icon/skull"},
      {EquipmentBonus::CONFECTION_EXP, "icon/confection"},
      {EquipmentBonus::REINCARNATION_EXP, "icon/reincarnation-exp"},
      {EquipmentBonus::POOP_BONUS, "icon/poop"},
      {EquipmentBonus::MILK_BONUS, "icon/milk"},
      {EquipmentBonus::WHACK_SCORE, "icon/whack-point"},
      {EquipmentBonus::COW_BREWING_EXP, "icon/brewing"},
      {EquipmentBonus::CALCIUM_EXP, "icon/calcium"},
      {EquipmentBonus::WORMDROP_BONUS, "icon/worm"},
      {EquipmentBonus::FERMENTING_EXP, "icon/fermenting"},
      {EquipmentBonus::LARVA_EFF, "icon/larva-efficiency"},
      {EquipmentBonus::RESIDUE_BONUS, "icon/residue"},
      {EquipmentBonus::LARVA_QTY, "icon/larva"},
      {EquipmentBonus::PET_LEVEL_EXP, "icon/pet-level"},
      {EquipmentBonus::PET_DMG, "icon/pet-damage"},
      {EquipmentBonus::PET_RANK_EXP, "icon/pet-rank"},
      {EquipmentBonus::CARD_POWER, "icon/card-power"},
      {EquipmentBonus::CARD_EXP, "icon/card-exp"},
      {EquipmentBonus::PROTEIN, "icon/protein"},
      {EquipmentBonus::MINING_POWER, "icon/mining"},
      {EquipmentBonus::MINING_EXP, "icon/mining-exp"},
      {EquipmentBonus::OUTPOST_MINERAL_QTY, "icon/ore"},
      {EquipmentBonus::RENOWN_BONUS, "icon/renown"},
      {EquipmentBonus::SWEETPOTATO, "icon/sweet-potato"},
      {EquipmentBonus::SKULLPOWDER, "icon/skull-powder"},
      {EquipmentBonus::SUBCLASSEXP, "icon/subclass-exp"},
  };
  for (const auto& [kind, icon] : icons)
    if (kind == bonus) return icon;
  // Numbers without an entry, such as NONE, get this one, so the result is never null and a new
  // bonus shows a star until it has its own line above.
  return "icon/star";
}
