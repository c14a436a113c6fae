/*
 * Builds the names and the description rows that the player reads of items. Names are put together
 * from text keys, picked from the tables by rarity, kind of bonus and slot. For the rows,
 * GetItemDescription and EnhancingPreview each make one or two Worths, the figures of an item at
 * some level, and Describe sets them side by side; TotalsDescription lists sums without a
 * comparison. The figures come from GetBonusesForLevel, so the items need their ratings computed
 * first.
 */
#include "ItemTexts.h"

#include "Form.h"
#include "Text.h"

namespace {

using E = EquipmentBonus;

// The place in the list is the tier, so Rare is tier 3 and Galactic is topRarity. The words are
// also the ends of text keys, so a changed spelling needs the same change in the texts.
const char* const rarityNames[topRarity + 1] = {
    "Trash",     "Common",    "Uncommon", "Rare",         "Refined", "Epic",    "Master",
    "Exquisite", "Mystic",    "Obsidian", "Legendary",    "Kingly",  "Mythic",  "Ancient",
    "Emperor",   "Supreme",   "Heroic",   "Holy",         "Demonic", "Angelic", "Godly",
    "Celestial", "Starlight", "Cosmic",   "Interstellar", "Nebular", "Galactic"};

// In the order of ItemType: the hat reads as Head and the gloves as Hand.
const char* const slotWords[ItemTypes] = {"Weapon", "Head", "Shield", "Hand", "Body", "Feet"};

// Indexed by the kind of bonus, so the rows have to keep the order of EquipmentBonus. The label is
// a whole text key, while the adjective gets its "EquipmentName." from Word. The second strength
// and constitution kinds repeat the words of the first.
const struct {
  const char* label;
  // For the rows that give only a label.
  const char* adjective = "Rusty";
} kinds[E::NUM] = {
    {"EquipmentName.UnknownBonus"},
    {"EquipmentName.STR", "Strong"},
    {"EquipmentName.CON", "Durable"},
    {"EquipmentName.DEX", "Evasive"},
    {"EquipmentName.AGI", "Agil"},
    {"EquipmentName.LCK", "Lucky"},
    {"EquipmentName.STR", "Strong"},
    {"EquipmentName.CON", "Durable"},
    {"EquipmentName.DediradiBonus", "Ruzozas"},
    {"EquipmentName.ClassExp", "Adventurer"},
    {"EquipmentName.PerksBonus", "Invincible"},
    {"EquipmentName.ConfectionExp", "Composters"},
    {"EquipmentName.ReincarnationExp", "Wise"},
    {"EquipmentName.PoopBonus", "Dirty"},
    {"EquipmentName.MilkBonus", "Milker"},
    {"EquipmentName.WhackScore", "Basher"},
    {"EquipmentName.CowBrewingExp", "Gulper"},
    {"EquipmentName.CowCalciumBonus", "Solid"},
    {"EquipmentName.WormQtyBonus", "Molusk"},
    {"EquipmentName.CowFermentingExp", "Expired"},
    {"EquipmentName.LarvaEff", "Sloppy"},
    {"EquipmentName.CowResidue", "Leftover"},
    {"EquipmentName.LarvaQty", "Swarm"},
    {"EquipmentName.PetLevelExp", "Tamer"},
    {"EquipmentName.PetDmg", "Beastly"},
    {"EquipmentName.PetRankExp", "Explorer"},
    {"EquipmentName.CardPower", "Collector"},
    {"EquipmentName.CardExp", "Playing"},
    {"TranslationOneTime.ProteinEarningTitle", "Bulked"},
    {"TranslationOneTime.MiningPowerTitle", "Rocky"},
    {"TranslationOneTime.MiningExpTitle", "Dusty"},
    {"TranslationOneTime.OutpostMineralQuantityTitle", "Sandy"},
    {"TranslationOneTime.TownRenownTitle", "Popular"},
    {"TranslationOneTime.SweetPotatoTitle"},
    {"TranslationOneTime.SkullPowderTitle"},
    {"EquipmentName.SubClassExp"},
};

// Keeps a kind from outside the table from reading past its ends; it gets the row of NONE instead.
int Known(int kind) {
  return kind >= 0 && kind < E::NUM ? kind : E::NONE;
}
QString Word(const char* name) {
  return Text(QByteArray("EquipmentName.") + name);
}

// Pictures count from 1 and the keys from 0, so look 1 asks for set 0. Getting the key itself back
// is taken to mean that the set has no name, and the name of the item then goes without one.
QString SetName(int look) {
  const QByteArray id = Indexed("EquipmentName.Set", look - 1);
  const QString name = Text(id);
  return name == id ? QString() : name;
}

// Potatoes and skulls are outgrown late in the game.
bool Expired(int kind, const PlayerData& PD) {
  // Only hides the row: the bonus stays in the item and in its ratings.
  return (kind == E::POTATO && Evolution::SweetPotatoes(PD)) ||
         (kind == E::DEATHPERK && Evolution::SkullPowder(PD));
}

// The amount comes in without a sign, since the sign is put on here: 5 against 8 with the amount
// "3" gives a red -3. Equal values get grey and no sign.
QString Difference(LargeNumber value, LargeNumber other, const QString& amount) {
  return (value > other ? "<color=green>+" : value < other ? "<color=red>-" : "<color=grey>") + amount;
}

// Takes the smaller from the larger, so that the result never brings a minus of its own to
// Difference.
LargeNumber Distance(LargeNumber a, LargeNumber b) {
  return a > b ? a - b : b - a;
}
QString Level(double level) {
  // Up to nine significant digits without trailing zeros: 12 stays "12" and 12.5 stays "12.5".
  // From a thousand million on, it turns to exponent form.
  return QString::number(level, 'g', 9);
}
QString Value(int kind, LargeNumber value) {
  // Percentages are kept as shares, so 0.025 is handed on as 2.5.
  return IsFlat(kind) ? Form::Numb(value, Form::tight.Decimals(2, 2))
                      : Form::Percent(value * 100, Form::tight.Decimals(1, 2));
}

bool LeavesOutEnhancing(bool compared, const PlayerData& PD) {
  return compared && PD.CompareBase > 0;
}

// One side of a comparison.
struct Worth {
  // An empty side, against which the whole worth of the other counts as gain.
  Worth() = default;
  // The level is kept even when the enhancing is left out: the rating and the values are then
  // those of level 0, but the row of levels still compares the real ones.
  Worth(const ItemData& item, double level, bool unenhanced, const PlayerData& PD)
      : level(level),
        rating(Enhanced(item.BaseItemRating, unenhanced ? 0 : level, PD)),
        values(GetBonusesForLevel(item, unenhanced ? 0 : level, PD)) {}

  double level = 0;
  LargeNumber rating;
  BonusValues values{};
};

// The shown level is passed apart from the item's own because they differ in a preview: there the
// row shows the present level, and the difference shows what would be added.
QList<FactRow> Describe(const Worth& own, const std::optional<Worth>& compared, double shownLevel,
                        const PlayerData& PD) {
  const Worth other = compared.value_or(Worth());
  QList<FactRow> lines;
  const auto add = [&](const char* icon, const QString& name, const QString& value,
                       const QString& difference) {
    // The difference is worked out even with nothing to compare, and dropped here.
    lines << FactRow{icon, name, value, compared ? difference : QString()};
  };
  add("icon/item-rating", Text("EquipmentName.ItemRating"), Form::Numb(own.rating, Form::tight),
      Difference(own.rating, other.rating, Form::Numb(Distance(own.rating, other.rating), Form::tight)));
  add("icon/material", Text("EquipmentName.EnhancingLevel"), Level(shownLevel),
      Difference(own.level, other.level, Level(std::abs(own.level - other.level))));
  for (int kind = 1; kind < E::NUM; ++kind) {
    const LargeNumber value = own.values[kind], old = other.values[kind];
    // One side is enough for a row, so a bonus that the other item alone has appears as a loss.
    if (Expired(kind, PD) || !(value > 0 || old > 0)) continue;
    // Attributes multiply, so they are shown with the 1 they add to, but the difference goes
    // without it: 0.5 against 0.2 reads as 1.5 and +0.3.
    add(EquipmentBonusIcon(kind), GetStatName(kind), Value(kind, IsFlat(kind) ? 1 + value : value),
        Difference(value, old, Value(kind, Distance(value, old))));
  }
  return lines;
}

}  // namespace

QString RarityName(int tier) {
  return tier >= 0 && tier <= topRarity ? Word(rarityNames[tier]) : Text("EquipmentName.UnknownRarity");
}

QString TierName(int tier) {
  return Fill("(T{0}) {1}", {tier, RarityName(tier)});
}

QString GetStatName(int kind) {
  return Text(kinds[Known(kind)].label);
}

QString ItemName(const ItemData& item) {
  // Takes the stored PrimaryPower, which has to be set beforehand, and an ItemType that must be
  // one of the six slots, as it isn't checked. The order of the four parts lies in the text, so a
  // translation can change it.
  return Text("EquipmentName.ItemOrder", RarityName(item.ItemRarity),
              Word(kinds[Known(item.PrimaryPower)].adjective), SetName(item.ItemImage),
              Word(slotWords[item.ItemType]));
}

QString ItemTitle(const ItemData& item, const PlayerData& PD) {
  const QString title = Fill("{0} (T{1})", {ItemName(item), item.ItemRarity});
  // A cap within a thousandth of 1 counts as none, so that rounding doesn't bring up the second
  // line.
  if (AscensionCap(item, PD) >= 0.999) return title;
  return Fill("{0}\n({1} {2}: {3})",
              {title, Text("TranslationOneTime.Current"), Text("EquipmentName.ItemRating"),
               Form::Numb(PD.AscensionBestItemRatingBD)});
}

// Makes the same choice as GetItemDescription, so that both show one rating. With a base of 1000,
// level 10 and an enhancing power of 0.1 it gives 2000, or 1000 when the enhancing is left out.
LargeNumber ShownRating(const ItemData& item, bool compared, const PlayerData& PD) {
  return Enhanced(item.BaseItemRating, LeavesOutEnhancing(compared, PD) ? 0 : EnhancingLevel(item), PD);
}

QList<FactRow> GetItemDescription(const ItemData& item, const ItemData* compareTo, const PlayerData& PD) {
  // One answer for both sides, or an enhanced item would be held against a bare one. A null
  // compareTo means no comparison, and then the enhancing counts.
  const bool unenhanced = LeavesOutEnhancing(compareTo, PD);
  std::optional<Worth> other;
  if (compareTo) other.emplace(*compareTo, EnhancingLevel(*compareTo), unenhanced, PD);
  return Describe({item, EnhancingLevel(item), unenhanced, PD}, other, EnhancingLevel(item), PD);
}

QList<FactRow> EnhancingPreview(const ItemData& item, double levels, const PlayerData& PD) {
  const double level = EnhancingLevel(item);
  // The enhancing counts here whatever the setting for comparisons, as it is the whole difference.
  // At level 10 with 5 more, the rating and values are those of level 15, beside a level of 10 and
  // +5.
  return Describe({item, level + levels, false, PD}, Worth(item, level, false, PD), level, PD);
}

QList<FactRow> TotalsDescription(BonusValues totals, const PlayerData& PD) {
  // Folds the second kind into the first and clears it, so that the loop makes one row of both.
  // The totals are a copy, so the caller's stay as they were.
  totals[E::STR] += std::exchange(totals[E::STR2], 0);
  totals[E::CON] += std::exchange(totals[E::CON2], 0);
  QList<FactRow> lines;
  for (int kind = 1; kind < E::NUM; ++kind) {
    const LargeNumber value = totals[kind];
    if (Expired(kind, PD) || !(value > 0)) continue;
    // Attributes read as a factor: a sum of 0.7 becomes x followed by 1.7.
    lines << FactRow{
        EquipmentBonusIcon(kind), GetStatName(kind),
        IsFlat(kind) ? 'x' + Value(kind, 1 + value) : Form::Percent(value * 100, Form::tight.Decimals(2, 2))};
  }
  return lines;
}
