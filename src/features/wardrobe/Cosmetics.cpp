/*
 * Builds the lists of outfits and carts for the wardrobe, and carries earned ones over into
 * another record. Fixed tables pair looks and carts with the record fields that earn them, and the
 * two builders turn the rows into `Cosmetic` entries. Their closures read the record anew at each
 * call, so a list needs no rebuilding when a count changes. Challenge outfits and world carts can
 * also be owned through a second, lasting mark, which the two Keep functions write.
 */
#include "Cosmetics.h"

#include "Areas.h"
#include "DropTable.h"
#include "Form.h"
#include "Text.h"

namespace {

// The items that have to drop in an area before its outfit can be worn.
int DropGoal(int area) {
  constexpr int firstWorld[] = {100, 100, 250, 250, 500, 500, 1000, 1000, 500};
  constexpr struct {
    int usual, lastArea;
  } laterWorlds[] = {{2000, 1000},     {5000, 2000},     {10'000, 5000},    {25'000, 10'000},
                     {50'000, 25'000}, {75'000, 37'500}, {150'000, 75'000}, {250'000, 250'000}};
  // Areas count from 1, so area 1 reads the first number, 100.
  if (area <= areasOfWorld) return firstWorld[area - 1];
  // The second world has row 0. Its usual areas ask for 2000 items, but its last one, whose number
  // is a multiple of `areasOfWorld`, asks for 1000.
  const auto& goals = laterWorlds[WorldOf(area) - 2];
  return area % areasOfWorld == 0 ? goals.lastArea : goals.usual;
}

constexpr struct {
  int look, name, fromArea;
  int32_t PlayerData::*won;
  const char* lockText;
} challengeOutfits[] = {
    {37, 0, 12, &PlayerData::Challenge1PermaDone, "CosmeticMain.Challenge1ToUnlock"},
    {38, 1, 12, &PlayerData::Challenge4PermaDone, "CosmeticMain.Challenge4ToUnlock"},
    {39, 2, 25, &PlayerData::Challenge8PermaDone, "CosmeticMain.Challenge8ToUnlock"},
};

constexpr struct {
  int look, name;
  int32_t PlayerData::*given;
} giftOutfits[] = {
    {40, 3, &PlayerData::BetaRuzozaCosmetic},       {41, 4, &PlayerData::FirstMonthRuzozaCosmetic},
    {62, 16, &PlayerData::HalloweenRuzozaCosmetic}, {65, 19, &PlayerData::XmasRuzozaCosmetic},
    {86, 22, &PlayerData::Anniversary1Cosmetic},    {102, 29, &PlayerData::League1RuzozaCosmetic},
    {103, 30, &PlayerData::ModCodeRuzozaCosmetic},  {110, 31, &PlayerData::Anniversary2Cosmetic},
};

constexpr struct {
  int firstLook, firstName;
  std::array<int32_t, 6> PlayerData::*given;
} seasonOutfits[] = {
    {87, 23, &PlayerData::Season1Cosmetic},
    {114, 32, &PlayerData::Season2Cosmetic},
    {120, 38, &PlayerData::Season3Cosmetic},
    {126, 44, &PlayerData::Season4Cosmetic},
};

constexpr int cartOfWorld[] = {1, 2, 3, 4, 7, 11, 12, 13, 15};

constexpr struct {
  int cart;
  int32_t PlayerData::*given;
} giftCarts[] = {
    {8, &PlayerData::HalloweenCartCosmetic},
    {10, &PlayerData::XmasCartCosmetic},
    {14, &PlayerData::League1CartCosmetic},
};

int LastAreaOf(size_t world) {
  return areasOfWorld * int(world + 1);
}

auto Named(const char* list, int index) {
  return [=] { return Text(Indexed(list, index)); };
}
auto Special(int name) {
  return Named("EquipmentName.SetSpecial", name);
}
// The closure refers to the caller's field itself, not to the parameter, so it stays valid after
// the return. It has to be given a real `int32_t` of the record: a converted value would be a
// temporary and leave the closure dangling.
auto Reaches(const int32_t& field, int least = 1) {
  return [&field, least] { return field >= least; };
}

}  // namespace

std::vector<Cosmetic> Outfits(const PlayerData& PD) {
  std::vector<Cosmetic> outfits = {{0, [] { return Text("CosmeticMain.Empty"); }}};

  // Gifts leave `announced` at its default, so they stay hidden until they are owned.
  for (const auto& gift : giftOutfits)
    outfits.push_back({gift.look, Special(gift.name), Reaches(PD.*gift.given)});
  for (const auto& season : seasonOutfits)
    for (int rank = 0; const int32_t& given : PD.*season.given) {
      // The rank moves look and name together: the third place of season 2 has rank 2, look 116
      // and name 34.
      outfits.push_back({season.firstLook + rank, Special(season.firstName + rank), Reaches(given)});
      ++rank;
    }
  for (const auto& prize : challengeOutfits)
    outfits.push_back(
        {prize.look, Special(prize.name),
         [&PD, &prize] { return PD.*prize.won >= 1 || PD.AdvCosmeticDropRequired[prize.look] >= 1; },
         Reaches(PD.BestArea, prize.fromArea), [&prize] { return Text(prize.lockText); }});

  for (int area = 1; area <= lastArea; ++area) {
    const int look = AreaLook(area), goal = DropGoal(area);
    const int32_t& drops = PD.AdvCosmeticDropRequired[look];
    // The loop's numbers are copied, since they are gone when the text is asked for, but the count
    // is read live. With a goal of 250 and 180 drops it names 70, and past the goal it stays at 0.
    const auto lockText = [=, &drops] {
      return Text("CosmeticMain.CosmeticLock1", Form::Numb(Max(0.0, double(goal) - drops), Form::brief),
                  AreaName(area));
    };
    outfits.push_back({look, Named("EquipmentName.Set", look - 1), Reaches(drops, goal),
                       Reaches(PD.BestArea, area), lockText});
  }
  return outfits;
}

std::vector<Cosmetic> Carts(const PlayerData& PD) {
  const auto name = [](int cart) { return Named("EquipmentName.Cart", cart); };
  std::vector<Cosmetic> carts = {{0, name(0)}};

  for (const auto& gift : giftCarts) carts.push_back({gift.cart, name(gift.cart), Reaches(PD.*gift.given)});
  // Worlds count from 0 here, so world 4 gives cart 7 once the last area of the fifth world is
  // reached.
  for (size_t world = 0; world < std::size(cartOfWorld); ++world)
    carts.push_back({cartOfWorld[world], name(cartOfWorld[world]),
                     [=, &PD] { return PD.BestArea >= LastAreaOf(world) || PD.CartUnlocked[world] >= 1; },
                     [] { return true; },
                     [=] { return Text("BattleMap.Beat", AreaName(LastAreaOf(world), 50)); }});
  return carts;
}

// Marks are only set, so a lower `bestArea` takes no cart away.
void KeepCarts(PlayerData& PD, int bestArea) {
  for (size_t world = 0; world < std::size(cartOfWorld); ++world)
    if (bestArea >= LastAreaOf(world)) PD.CartUnlocked[world] = 1;
}

void KeepPrizes(PlayerData& PD, const PlayerData& old) {
  for (const auto& prize : challengeOutfits)
    if (old.*prize.won >= 1) PD.AdvCosmeticDropRequired[prize.look] = 1;
}
