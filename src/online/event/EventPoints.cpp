/*
 * Turns the player's event points into bonus factors for the game and lays them out as tiles. A
 * table holds each bonus with the ascensions it needs and its base; the factor itself comes from
 * PS or BOF in EventPointFactor. Stock and OnCounter both pass a row through InForce first, so
 * tile and description name the same bonus. Tile numbers are table indexes, followed by one tile
 * for each kind of points.
 */
#include "BonusIcon.h"
#include "BonusesFunction.h"
#include "EventDisplay.h"
#include "Form.h"
#include "PlayerStats.h"
#include "Steps.h"
#include "Text.h"

namespace {

using ID = BonusIDEnum;

// A set evolved row replaces this one from its own ascension count on.
struct PointBonus {
  int32_t id;
  int ascensions;
  double base;
  const PointBonus* evolved = nullptr;
};

constexpr double farmersOwn = 0;  // in place of a base: attack and health have another curve

const PointBonus sweetPotato{ID::SWEETPOTATO, Evolution::sweetPotatoesAt, 1.001};
const PointBonus skullPowder{ID::SKULLPOWDER, Evolution::skullPowderAt, 1.001};

// Row order is tile order: with 24 rows, tiles 0 to 23 are bonuses, 24 and 25 the points.
const PointBonus bonuses[] = {
    {ID::ATTACKHP, 0, farmersOwn},
    {ID::POTATO, 0, 1.01, &sweetPotato},
    {ID::CLASSEXP, 0, 1.01},
    {ID::SKULL, 0, 1.01, &skullPowder},
    {ID::HEALTHYPOTATO, 0, 1.01},
    {ID::PLANTRANKEXP, 0, 1.01},
    {ID::POOPBONUS, 5, 1.01},
    {ID::MILKBONUS, 5, 1.01},
    {ID::GRASSHOPPERDAMAGE, 5, 1.005},
    {ID::ITEMRATING, 5, 1.002},
    {ID::FERMENTINGEXP, 10, 1.01},
    {ID::PETLEVELEXP, 10, 1.01},
    {ID::FRIESBONUS, 10, 1.001},
    {ID::REINCARNATIONEXP, 10, 1.001},
    {ID::CALCIUMEXP, 15, 1.01},
    {ID::PETRANKEXP, 15, 1.01},
    {ID::CARDEXPB, 15, 1.005},
    {ID::PROTEINBONUS, 15, 1.002},
    {ID::PLANTMANUALHARVEST, 20, 1.002},
    {ID::RESIDUEBONUS, 20, 1.01},
    {ID::CARDPOWERB, 20, 1.0005},
    {ID::PLANTFINALPRODUCTION, 20, 1.001},
    {ID::REINCPOINT, 25, 1.005},
    {ID::PETDMG, 25, 1.002},
};

// The two kinds of points follow the bonuses on the shelf.
constexpr int normalPoints = std::size(bonuses), specialPoints = normalPoints + 1;

const PointBonus& InForce(const PointBonus& bonus, const PlayerData& PD) {
  return bonus.evolved && PD.AscensionCount >= bonus.evolved->ascensions ? *bonus.evolved : bonus;
}

QString ValueText(const PointBonus& bonus, const GameManager& GM) {
  return Form::Numb(EventPointFactor(GM, bonus.id) * 100, Form::fine) + '%';
}

QString Sentence(const PointBonus& bonus, const GameManager& GM) {
  return Text(Indexed("PetMain.PetBonus", bonus.id)) + ": " + ValueText(bonus, GM);
}

}  // namespace

double EventPointFactor(const GameManager& GM, int32_t bonusID) {
  // The evolved bonuses have no row of their own in the table, so they are matched before the
  // search.
  const PointBonus& bonus = bonusID == sweetPotato.id   ? sweetPotato
                            : bonusID == skullPowder.id ? skullPowder
                                                        : RowWith(bonuses, bonusID, &PointBonus::id);
  return bonus.base == farmersOwn ? GM.PS->EventFactor() : GM.BOF->EventMulti(bonus.ascensions, bonus.base);
}

QList<EventTile> EventPoints::Stock() const {
  QList<EventTile> tiles;
  for (const PointBonus& row : bonuses) {
    const PointBonus& bonus = InForce(row, GM.PD);
    // An evolved row is never locked here, since InForce picks it only once its ascensions are
    // reached.
    const bool locked = GM.PD.AscensionCount < bonus.ascensions;
    tiles << EventTile{BonusIcon(bonus.id), locked ? Text("TranslationOneTime.Locked") : Sentence(bonus, GM),
                       locked ? QString("A%1").arg(bonus.ascensions) : ValueText(bonus, GM), locked};
  }
  // The cap is the server's, so it is left out until an overview has come.
  const QString cap = event.Heard ? QString("/%1").arg(overview.eventPointCap) : QString();
  const QString name = Text("EventDisplay.EventPointTitle");
  return tiles << EventTile{"icon/event-point", name, Form::Full(GM.PD.CurrentEventPoint) + cap}
               << EventTile{"icon/special-point", name, Form::Full(GM.PD.CurrentSpecialEventPoint)};
}

EventShelf::Offer EventPoints::OnCounter() const {
  const QString title = Text("EventDisplay.EventPointTitle");
  if (selected == normalPoints) return {title, Text("EventDisplay.NormalEventPoint")};
  if (selected == specialPoints) return {title, Text("EventDisplay.SpecialEventPoint")};
  // The test for -1 must come before the index. Both point tiles have returned by now, so what
  // remains lies inside the table.
  if (selected < 0 || GM.PD.AscensionCount < bonuses[selected].ascensions)
    return {title, Text("EventDisplay.EventPointInfo")};
  return {title, Sentence(InForce(bonuses[selected], GM.PD), GM)};
}
