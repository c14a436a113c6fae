/*
 * Composes the cards from a table with one row per bonus: a ground in two colours, a piece of
 * scenery, the bonus icon and a frame. DrawCard finds the row by its bonus number and CardIds
 * lists the same rows, so a new row is both drawn and listed.
 */
#include "CardFaces.h"

#include "BonusID.h"
#include "BonusIcon.h"

namespace {

// The bonus stands like a sun over a little landscape.
struct Face {
  // Serves as the card's id in decimal and picks its icon. It must be unique, because DrawCard
  // goes on after a match and would add a second row's parts to the same drawing.
  int32_t bonus;
  const char *sky, *land, *scenery;
};

// The order here only sets the order of CardIds; drawing goes by the bonus number.
const Face faces[] = {
    {BonusID::ATTACKHP, "#ee7a5f", "#c9a25a", "cannon"},
    {BonusID::POTATO, "#8fcbdc", "#8fb866", "cart"},
    {BonusID::CLASSEXP, "#7fb0ea", "#8fb866", "scarecrow"},
    {BonusID::SKULL, "#7a5f9a", "#6b6a70", "graves"},
    {BonusID::WHACKSCORE, "#f6b04a", "#a3bf5e", "market-stall"},
    {BonusID::ITEMRATING, "#e8c65a", "#b9a68a", "barrels"},
    {BonusID::REINCARNATIONEXP, "#b58ad8", "#8fa9cf", "stone-lantern"},
    {BonusID::WORMQTY, "#9fd08a", "#a8764e", "cabbages"},
    {BonusID::LARVAQTY, "#6fc0a8", "#a8764e", "stump"},
    {BonusID::LARVAEFF, "#5aa8c0", "#8a7a4e", "logs"},
    {BonusID::MILKBONUS, "#6fb8f0", "#8fc866", "barn"},
    {BonusID::BREWINGEXP, "#d9955a", "#8a7a5a", "cauldron"},
    {BonusID::CALCIUMEXP, "#8a9fd0", "#d5e2ee", "bones"},
    {BonusID::FERMENTINGEXP, "#c06f9a", "#8fa85a", "vines"},
    {BonusID::RESIDUEBONUS, "#9ab0a0", "#8a8f6a", "silo"},
    {BonusID::PETLEVELEXP, "#a8d86a", "#6fae57", "flowers"},
    {BonusID::PETDMG, "#e8605a", "#cf8a54", "cactus"},
    {BonusID::CONFECTIONEXP, "#f59ab5", "#e8c98a", "beehive"},
    {BonusID::POOPBONUS, "#d8c07a", "#8fa85a", "sunflowers"},
    {BonusID::PETRANKEXP, "#f6c945", "#6fae57", "signpost"},
    {BonusID::HEALTHYPOTATO, "#7fd0a0", "#7fa944", "greenhouse"},
    {BonusID::GRASSHOPPERDAMAGE, "#e0d060", "#7fa944", "wheat"},
    {BonusID::PROTEINBONUS, "#6f9ab0", "#a3977f", "tanks"},
    {BonusID::FRIESBONUS, "#f08a3a", "#d8b24c", "mill"},
    {BonusID::MININGEXP, "#a8927a", "#8a7a68", "mine"},
    {BonusID::MININGPOWER, "#5f7f9a", "#7a7488", "crystals"},
    {BonusID::SWEETPOTATO, "#ee9a6a", "#b5704e", "palm"},
    {BonusID::SKULLPOWDER, "#54487f", "#6a5a78", "dry-tree"},
    {BonusID::SUBCLASSEXP, "#8a4fb0", "#8a59a8", "obelisk"},
    {BonusID::SEEDCHUNKS, "#3fa39b", "#5f9f76", "star-plant"},
};

}  // namespace

// An id without a row passes through the loop and comes back as an empty drawing of 200 by 300.
Drawing DrawCard(const QString& id) {
  Drawing drawing({200, 300});
  if (id == "back") return drawing.Add("card/back");
  for (const Face& face : faces) {
    // Compared as text, so a number with a leading zero finds nothing.
    if (id != QString::number(face.bonus)) continue;
    // The scenery's origin lands at (100, 276), halfway across the card, and a point 100 to its
    // right lands at 148. The rim depends on the numeric order of BonusID, not on the row order:
    // bonuses from SWEETPOTATO upwards get #f6c945, lower ones #fff4dc.
    drawing.Add("card/ground", Shaded({{"sky", face.sky}, {"land", face.land}}))
        .Add(QString("scenery/") + face.scenery, {}, "translate(100 276) scale(0.48)")
        .Add(BonusIcon(face.bonus), {}, "translate(35 43) scale(1.35)")
        .Add("card/frame", {{"rim", face.bonus >= BonusID::SWEETPOTATO ? "#f6c945" : "#fff4dc"}});
  }
  return drawing;
}

QStringList CardIds() {
  QStringList ids = {"back"};
  for (const Face& face : faces) ids += QString::number(face.bonus);
  return ids;
}
