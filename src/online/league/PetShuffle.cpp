/*
 * Deals the league's pets at random: where they live, how rare they are, their bonuses and their
 * odds of capture. A handler lives for one shuffle and holds its state, such as the places still
 * free and how often each bonus may still be dealt. A full shuffle first clears all places, then
 * finishes one pet after another, since bonuses and odds depend on the place. Dealing bonuses
 * alone leaves the places as they are. Either way the pet of the first area is opened at the end.
 */
#include "PetMain.h"
#include "SeasonMain.h"

namespace {

constexpr int firstPetsArea = 20;
constexpr int potatoBonus = 1;
constexpr int usesOfABonus = 6;  // before it repeats only for want of others

// "Up to this area or expedition, so many bonuses."
struct Step {
  int upTo, bonuses;
};
// The first step that isn't below the place counts: area 23 falls under {35, 2} and gets 2. Beyond
// the last step there are none.
constexpr Step areaSteps[] = {{22, 1}, {35, 2}, {36, 3}, {37, 2}, {42, 3}, {55, 4}, {65, 5}, {103, 6}};
constexpr Step expeditionSteps[] = {{4, 2},  {10, 3}, {14, 4}, {15, 5}, {16, 2},
                                    {17, 3}, {18, 4}, {20, 5}, {24, 6}};

// Cards' bonuses come no earlier than the cards do, and mining's no earlier than the mines.
bool Suits(int bonus, const PetData& pet) {
  // A pet with an expedition is judged by that alone, otherwise by its area, so it must be placed
  // before its bonuses are dealt.
  const auto from = [&](int area, int expedition) {
    return pet.CaptureDungeon != 0 ? pet.CaptureDungeon >= expedition : pet.areaToCapture >= area;
  };
  if (bonus == 21 || bonus == 22) return from(37, 10);
  return bonus < 34 || from(46, 15);
}

class LeagueHandler {
 public:
  // The dictionaries must be filled first, for the shuffle and the bonus counts read who lives
  // where from them.
  explicit LeagueHandler(GameManager& gm) : PD(gm.PD), dice(gm.Dice), pets(*gm.PETM) {
    pets.PopulateDictionaryNew();
    for (const int bonus :
         {1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 21, 22, 23, 28, 29, 34, 35})
      usesLeft[bonus] = usesOfABonus;
  }

  void ShuffleAll() {
    // All places are cleared before the first pet is dealt, or old and new inhabitants would mix.
    EmptyPlaces();
    ForEachPet([this](PetData& pet) {
      // The upper end is left out, as in AnyOf(), where it is the list's size: the result is 1 to
      // 4.
      pet.Rarity = dice.Range(1, 5);
      Place(pet);
      if (pet.ID == Pet::dragon) PD.ACUCrystalColorChoice = dice.Range(1, 5);
      DealBonuses(pet);
      DealOdds(pet);
    });
  }
  void ShuffleBonuses() {
    ForEachPet([this](PetData& pet) { DealBonuses(pet); });
  }

  // The league farm begins with the pet of the first area.
  void GiveFirstPet() {
    const std::vector<int32_t>& candidates = pets.worldPetCaptureDictionary[firstPetsArea];
    // The one comparison covers both indexes used below.
    if (candidates.empty() || std::ssize(PD.PetsCollection) <= std::max(Pet::first, candidates[0])) return;
    // Closed before the other is opened, because the area's pet may be this very one.
    SetOpen(PD.PetsCollection[Pet::first], false);
    PetData& pet = PD.PetsCollection[candidates[0]];
    SetOpen(pet);
    // The exchange marks the first Air pet as had, so the slot is added once.
    if (pet.Type == Pet::Air && std::exchange(PD.FirstAir, 1) != 1) PD.SlotAir += 1;
  }

 private:
  void ForEachPet(auto deal) {
    for (PetData& pet : PD.PetsCollection)
      if (pet.ID != 0 && pet.ID != Pet::firstAnniversary && pet.ID != Pet::league) deal(pet);
  }
  int AnyOf(const auto& list) { return dice.Range(0, int(list.size())); }

  // The odds stay with the place.
  void EmptyPlaces() {
    for (auto& [area, living] : pets.worldPetCaptureDictionary) {
      for (const int ID : std::exchange(living, {}))
        if (ID != Pet::first) areaOdds.try_emplace(area, PD.PetsCollection[ID].CaptureChance);
      freeAreas << area;
    }
    for (auto& [expedition, living] : pets.expeditionPetCaptureDictionary) {
      for (const int ID : std::exchange(living, {}))
        expeditionOdds[expedition] << PD.PetsCollection[ID].CaptureChance;
      freeExpeditions << expedition;
    }
  }

  void Place(PetData& pet) {
    pet.areaToCapture = pet.CaptureDungeon = 0;
    // An even chance between area and expedition, unless one kind has no free place left. With
    // neither free, DrawArea() puts the pet in with another.
    if ((dice.Range(0.0, 1.0) < 0.5 && !freeAreas.empty()) || freeExpeditions.empty()) {
      pet.areaToCapture = DrawArea();
      pets.worldPetCaptureDictionary[pet.areaToCapture].push_back(pet.ID);
      return;
    }
    pet.CaptureDungeon = freeExpeditions[AnyOf(freeExpeditions)];
    std::vector<int32_t>& living = pets.expeditionPetCaptureDictionary[pet.CaptureDungeon];
    living.push_back(pet.ID);
    // An expedition takes two pets, then leaves the draw.
    if (living.size() == 2) freeExpeditions.removeOne(pet.CaptureDungeon);
  }

  // One pet moves in with another by chance; those for whom no area is left join the same few.
  int DrawArea() {
    // 66 to 100 are 35 of 101 numbers, so about a third of the draws move in, until it has
    // happened once.
    const bool movesIn = !shared && dice.Range(0, 101) >= 66 && !usedAreas.empty();
    shared |= movesIn;
    if (movesIn || freeAreas.empty()) return usedAreas[AnyOf(usedAreas)];
    const int area = freeAreas.takeAt(AnyOf(freeAreas));
    // After the first sharing the list stops growing, which keeps later pets without a free area
    // among the same few.
    if (!shared) usedAreas << area;
    return area;
  }

  void DealOdds(PetData& pet) {
    // Each pet in an expedition takes a figure of its own off the list, while pets that share an
    // area share its figure.
    const double usual = pet.CaptureDungeon != 0 ? expeditionOdds[pet.CaptureDungeon].takeFirst()
                                                 : areaOdds[pet.areaToCapture];
    // 20 to 50 percent of the usual odds: 0.1 with a roll of 30 becomes 0.03, and the pity 0.06.
    pet.CaptureChance = usual * dice.Range(20, 51) / 100;
    pet.CapturePity = 2 * pet.CaptureChance;
  }

  int BonusCount(const PetData& pet) const {
    const auto by = [](const auto& steps, int place) {
      for (const Step& step : steps)
        if (place <= step.upTo) return step.bonuses;
      return 0;
    };
    const int expedition = pet.CaptureDungeon;
    const auto place = pets.expeditionPetCaptureDictionary.find(expedition);
    if (place == pets.expeditionPetCaptureDictionary.end())
      return expedition == 0 ? by(areaSteps, pet.areaToCapture) : 0;
    const std::vector<int32_t>& living = place->second;
    // In a full shuffle the second pet isn't there yet when the first is dealt, so only the second
    // gets the extra bonus. In expedition 8 that makes 3 + 1 = 4.
    const bool second = (expedition == 2 || expedition == 3 || expedition == 8) && living.size() == 2;
    const bool first = expedition == 12 && !living.empty() && living[0] == pet.ID;
    return by(expeditionSteps, expedition) + second + first;
  }

  std::vector<int32_t> DrawBonuses(const PetData& pet) {
    const size_t count = BonusCount(pet);
    QList<int> suitable, unspent;
    for (const auto& [bonus, left] : usesLeft) {
      if (!Suits(bonus, pet)) continue;
      suitable << bonus;
      if (left > 0) unspent << bonus;
    }

    // While more unspent bonuses are left than needed, the draw is from those and uses them up.
    // Otherwise all suitable ones are open to it and the draws below cost no use.
    const bool capped = size_t(unspent.size()) > count;
    QList<int>& candidates = capped ? unspent : suitable;
    std::vector<int32_t> drawn;
    // The last one or two unspent bonuses might be missed in the wider draw, so the first of them
    // is dealt for certain. It leaves the candidates, so the pet can't get it twice.
    if (!capped && (unspent.size() == 1 || unspent.size() == 2)) {
      drawn.push_back(unspent[0]);
      candidates.removeOne(unspent[0]);
      usesLeft[unspent[0]] -= 1;
    }
    while (drawn.size() < count) {
      drawn.push_back(candidates.takeAt(AnyOf(candidates)));
      if (capped) usesLeft[drawn.back()] -= 1;
    }
    return drawn;
  }

  // A bonus that doesn't grow is the pet's own, and stays.
  void DealBonuses(PetData& pet) {
    std::vector<int32_t> drawn = DrawBonuses(pet);
    // Replaced after the draw, so whatever the draw used up stays used.
    if (pet.areaToCapture == firstPetsArea) drawn = {potatoBonus};
    std::erase_if(pet.BonusList, [](const PetDataBonus& bonus) { return bonus.Gain != 0; });
    std::ranges::copy(Pet::GenerateBonusList(drawn), std::back_inserter(pet.BonusList));
  }

  PlayerData& PD;
  Random& dice;
  PetMain& pets;

  std::map<int, int> usesLeft;  // by bonus
  std::map<int, double> areaOdds;
  std::map<int, QList<double>> expeditionOdds;
  QList<int> freeAreas, usedAreas, freeExpeditions;
  bool shared = false;
};

}  // namespace

void SeasonMain::PetShuffleAllInOne() {
  LeagueHandler handler(GM);
  handler.ShuffleAll();
  handler.GiveFirstPet();
}

void SeasonMain::PetShuffleBonuses() {
  // A fresh handler starts with full uses for each bonus, whatever earlier shuffles have dealt.
  LeagueHandler handler(GM);
  handler.ShuffleBonuses();
  handler.GiveFirstPet();
}
