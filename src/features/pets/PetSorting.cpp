/*
 * Builds the sequence of pet ids that the collection shows. Reorder lays out all the pets and
 * keeps the result in `order`; Order walks that result and leaves out what the filter or the
 * ownership rules exclude. The chosen sort and filter are saved in the player data as plain
 * indexes, so Sort and Filter check the range and fall back to 0. SetSecondSort and SortBy save a
 * choice and then rebuild the sequence.
 */
#include "PetSorting.h"

#include <QCollator>

#include "ExpeditionCatalogue.h"
#include "PetDescriptions.h"
#include "PetMain.h"
#include "PetScreen.h"
#include "SeasonMain.h"
#include "Text.h"
#include "Within.h"

namespace {

// As the player comes to them.
constexpr int expOrder[] = {1,  2,  3,  4,  16, 5,  6,  7,  8,  9,  17, 10, 11, 12, 13,
                            14, 18, 15, 19, 20, 21, 22, 23, 24, 25, 26, 27, 28, 29, 30};
// Expeditions are numbered from 1 here, so the list is one shorter than the count. An expedition
// added without a place in the list stops the build.
static_assert(std::size(expOrder) == Expedition::count - 1);

// Greater keys come first.
struct SortRow {
  const char* text;
  // Null means that the row has no numeric key, and Reorder then skips the sort by key.
  double (*key)(const PetData&) = nullptr;
};
constexpr int byName = 1;
// SearchID saves a position in this table, and `byName` must stay the position of the name row.
// Type is negated because greater keys come first: types 1 and 2 become -1 and -2, so type 1
// leads.
const SortRow sorts[] = {
    {"PetMain.DefaultReset"},
    {"PetMain.Name"},
    {"TranslationOneTime.promotion", [](auto& pet) -> double { return pet.promotion; }},
    {"TranslationOneTime.Level", [](auto& pet) -> double { return pet.Level; }},
    {"TranslationOneTime.Rank", [](auto& pet) -> double { return pet.Rank; }},
    {"PetMain.Type", [](auto& pet) -> double { return -pet.Type; }},
    {"PetMain.Rarity", [](auto& pet) -> double { return pet.Rarity; }},
    {"PetMain.Damage", [](auto& pet) { return Pet::Available(pet) ? Pet::TotalDungeonDamage(pet) : 0; }},
};

// The bonuses to look for. Saves hold places in these lists.
std::span<const int> FilterBonuses(bool forExpeditions) {
  static constexpr int farmer[] = {0,  1,  2,  3,  4,  5,  6,  7,  8,  9,  10, 11, 12, 13,
                                   14, 15, 16, 22, 21, 23, 29, 28, 34, 35, 40, 41, 37};
  static constexpr int expedition[] = {0,    1001, 1002, 1003, 1004, 1005, 1006, 1007, 1008,
                                       1009, 1010, 1011, 1012, 1013, 1014, 1015, 1016};
  return forExpeditions ? std::span<const int>(expedition) : farmer;
}

}  // namespace

PetSorting::PetSorting(PetScreen& screen, GameManager& gm)
    : Shown(&screen), screen(screen), GM(gm), PD(gm.PD) {}

void PetSorting::Reorder() {
  order = {Pet::firstAnniversary, Pet::secondAnniversary, Pet::league};
  const auto add = [this](const std::vector<int32_t>& pets) {
    // Special pets already stand at the front of `order`, so they are skipped here or they would
    // appear twice.
    std::ranges::remove_copy_if(pets, std::back_inserter(order), Pet::IsSpecial);
  };
  for (const auto& [area, pets] : GM.PETM->worldPetCaptureDictionary) add(pets);
  for (const int expedition : expOrder) add(GM.PETM->expeditionPetCaptureDictionary[expedition]);

  if (Sort() == byName) {
    const QCollator alphabet{QLocale()};
    std::ranges::stable_sort(order, [&](int32_t a, int32_t b) {
      return alphabet.compare(GM.PETM->Name(a), GM.PETM->Name(b)) < 0;
    });
  }
  // The sort is stable, so pets with equal keys keep the capture order laid out above.
  if (const auto key = sorts[Sort()].key)
    std::ranges::stable_sort(order, std::greater(), [&](int32_t ID) { return key(PD.PetsCollection[ID]); });
}

QVariantList PetSorting::Order() const {
  const int wanted = FilterBonuses(screen.ExpeditionSide())[Filter()];
  const auto shown = [&](const PetData& pet) {
    // With a bonus chosen, only available pets that carry it pass. Without one, the unowned
    // special pets are the only ones that can be hidden.
    if (wanted != 0)
      return Pet::Available(pet) && std::ranges::count(pet.BonusList, wanted, &PetDataBonus::ID) > 0;
    if (Pet::Owned(pet) || !Pet::IsSpecial(pet.ID)) return true;
    return !InLeague(PD) && ((pet.ID == Pet::secondAnniversary && GM.isEventActive()) ||
                             (pet.ID == Pet::league && GM.SEMA->isLeagueActive()));
  };
  QVariantList pets;
  for (const int32_t ID : order)
    if (shown(PD.PetsCollection[ID])) pets << ID;
  return pets;
}

QStringList PetSorting::Sorts() const {
  QStringList names;
  for (const SortRow& row : sorts) names << Text(row.text);
  return names;
}

int PetSorting::Sort() const {
  return Within(PD.SearchID, sorts) ? PD.SearchID : 0;
}

QStringList PetSorting::Filters() const {
  QStringList names;
  for (const int bonus : FilterBonuses(screen.ExpeditionSide()))
    names << (bonus == 0 ? Text("PetMain.AnyBonus") : PetDescriptions::BonusName(bonus));
  return names;
}

int PetSorting::Filter() const {
  const int saved =
      screen.ExpeditionSide() ? PD.dropdownPositions.ExpoSearch : PD.dropdownPositions.AreaSearch;
  return Within(saved, FilterBonuses(screen.ExpeditionSide())) ? saved : 0;
}

void PetSorting::SetSecondSort(int index) {
  if (!Within(index, sorts)) return;
  PD.SearchID = index;
  SortBy(Filter());
}

void PetSorting::SortBy(int filter) {
  if (!Within(filter, FilterBonuses(screen.ExpeditionSide()))) return;
  // Only the side on screen keeps its filter and the other goes back to 0: filter 5 on the
  // expedition side saves 0 and 5.
  PD.dropdownPositions = {.AreaSearch = screen.ExpeditionSide() ? 0 : filter,
                          .ExpoSearch = screen.ExpeditionSide() ? filter : 0};
  Reorder();
}
