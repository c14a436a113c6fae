/*
 * Gathers the bonuses into one map, sorted by name, without computing any of them anew. The field
 * lists of the record are poured in whole, then the names that aren't results are taken out, and
 * last come chosen fields and values of other objects.
 */
#include "StoredBonuses.h"

#include <QRegularExpression>

#include "BonusesFunction.h"
#include "PlayerStats.h"
#include "PortalMain.h"

std::map<QString, LargeNumber> StoredBonuses(const GameManager& GM) {
  const PlayerData& PD = GM.PD;
  const BonusesFunction& BOF = *GM.BOF;
  std::map<QString, LargeNumber> values;
// Each list entry becomes one assignment under its own name; whatever else the entry carries is
// swallowed by the dots.
#define FIELD(name, ...) values[QStringLiteral(#name)] = PD.name;
#include "bonuses.fields"
#include "combat.fields"
  // Not computed: the twins of old saves, and what the fight or a shop writes.
  static const QStringList given = [&] {
    const QRegularExpression written(
        "^(CurrentExpBD|ExpToLevelBD|PlayerHPBD|Dungeon.*|.*UniqueShop|OutpostDropChance)$");
    QStringList names;
    // Of a pair such as X and XBD, X goes and XBD stays. The names don't depend on the game, so
    // one list, made at the first call, serves all later ones.
    for (const auto& [name, value] : values)
      if (values.contains(name + "BD") || name.contains(written)) names << name;
    return names;
  }();
  // This comes before the chosen values are added, so the patterns can't remove those.
  for (const QString& name : given) values.erase(name);
  // clang-format off
  FIELD(CurrentSTRBD) FIELD(CurrentCONBD) FIELD(CurrentDEXBD) FIELD(CurrentAGIBD) FIELD(CurrentLCKBD)
  FIELD(AreaDropLimit) FIELD(AreaBonusesLimit) FIELD(EnhancingMaterialQtyD) FIELD(MaxInventory)
  FIELD(BreedingTime) FIELD(MilkTimer) FIELD(WormChance) FIELD(WormPityCounterTarget) FIELD(WormQtyBonusBD)
  FIELD(LarvaChance) FIELD(LarvaPityCounterTarget) FIELD(LarvaEfficiencyBonusBD) FIELD(LarvaQtyBonusBD)
  FIELD(ConfeptionExpBonusBD) FIELD(ChargeTransfertPowerTemp) FIELD(ChargeTransfertPowerPerma)
#undef FIELD
#define OF(owner, name) values[#name] = (owner).name;
  OF(*GM.POMA, EXPBoni) OF(*GM.POMA, SeedBoni)
  OF(*GM.PS, RuzozaBaseAtk) OF(*GM.PS, soulAtkPotionBonus) OF(*GM.PS, soulHPPotionBonus)
  OF(BOF, MinRating()) OF(BOF, MinRarity()) OF(BOF, EnhancingBonus()) OF(BOF, MaterialConvertRatio())
  OF(BOF, SweetDediradiReduction()) OF(BOF, SkullPowderReduction())
  OF(BOF, soulPotatoDiggerBonus) OF(BOF, soulSweetPotatoDiggerBonus) OF(BOF, soulClassExpLeechBonus)
  OF(BOF, soulSkullsBonus) OF(BOF, soulSkullPowderBonus) OF(BOF, soulPotatoPotion) OF(BOF, soulSweetPotatoPotion)
  OF(BOF, soulClassExpPotion) OF(BOF, soulSkullPotion) OF(BOF, soulSkullPowderPotion) OF(BOF, soulConfectionExpPotion)
#undef OF
      // clang-format on
      return values;
}
