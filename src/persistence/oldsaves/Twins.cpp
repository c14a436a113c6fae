/*
 * Pairs the plain numbers of an old record with their large twins by field name, and copies the
 * plain values over. Pairs of the record itself go back to the caller unconverted, as pointers
 * into that record; those in its lists are converted here, entry by entry.
 */
#include "Twins.h"

#include "SavedIndexes.h"
#include "Walk.h"

namespace {

template <class Record>
std::vector<Twin> Twins(Record& record) {
  std::map<QByteArray, double> plain;
  std::vector<Twin> twins;
  // Pairing waits until the walk is over, so a twin may stand before or after its plain field.
  Walk(record, [&]<class Field>(const char* name, Field& field) {
    if constexpr (std::is_arithmetic_v<Field>) plain[name] = double(field);
    if constexpr (std::is_same_v<Field, LargeNumber>)
      if (QByteArrayView(name).endsWith("BD")) twins.push_back({QByteArrayView(name).chopped(2), 0, &field});
  });
  // Otherwise the lookup below would add a 0 for a large number without a plain twin, and
  // converting would wipe it.
  std::erase_if(twins, [&](const Twin& twin) { return !plain.contains(twin.name.toByteArray()); });
  for (Twin& twin : twins) twin.plain = plain[twin.name.toByteArray()];
  return twins;
}

void Convert(auto& record) {
  for (const Twin& twin : Twins(record)) twin.Convert();
}

}  // namespace

std::vector<Twin> TwinsOf(PlayerData& record) {
  return Twins(record);
}

// An entry without plain numbers has come from today's catalogue, and has its large ones already.
void ConvertLists(PlayerData& record) {
  for (BattleStats& run : record.AverageRunGain) Convert(run);
  ForEachItem(record, [](ItemData& item) {
    for (ItemBonusData& bonus : item.BonusList) Convert(bonus);
  });
  // A plain 0 would overwrite the large number, hence the tests from here on.
  for (PetData& pet : record.PetsCollection)
    if (pet.LevelExp > 0) Convert(pet);
  for (ExpeditionData& expedition : record.ExpeditionsCollection)
    if (expedition.BaseHP > 0) Convert(expedition);
  for (ExpeditionTeamData& team : record.ExpeditionTeam) {
    ExpeditionRewardData& average = team.RewardAvg;
    if (average.Poop > 0 || average.LarvaQty > 0 || average.WormsQty > 0) Convert(average);
    if (team.TeamDmg > 0) Convert(team);
  }
  for (CardData& card : record.CardsCollection)
    if (card.PowerTemp > 0 || card.CurrentExp > 0 || card.ExpNeeded > 0) Convert(card);
}
