/*
 * Times the stages of a save on a record filled as after months: the copy, the text, the packed
 * file and the way back. WriteSave repeats the work of WriteText and adds packing and the disk, so
 * the difference between the two is their price.
 */
#include <benchmark/benchmark.h>

#include <QTemporaryDir>

#include "../tests/Filler.h"
#include "SaveFile.h"
#include "SaveText.h"

namespace {

// The lists as long as they get after months of play.
PlayerData LateGame() {
  PlayerData record;
  record.InventoryItems.resize(400);
  for (ItemData& item : record.InventoryItems) item.BonusList.resize(12);
  record.PetsCollection.resize(144);
  for (PetData& pet : record.PetsCollection) pet.BonusList.resize(6);
  record.PetsSpecial.resize(115);
  record.PetsLoadout.resize(21);
  record.PetsExpeditionLoadout.resize(31);
  record.ExpeditionsCollection.resize(31);
  record.ExpeditionTeam.resize(11);
  record.OutpostsCollection.resize(40);
  record.CardsCollection.resize(41);
  record.AssemblerCollection.resize(31);
  record.Artifacts.resize(60);
  record.AscensionTime.resize(500);
  record.AscensionTimeBackup.resize(500);
  // Comes last, when the lists have their lengths; entries added later would stay at their
  // defaults.
  Filler().Fill(record);
  return record;
}

// What a save costs the frame: the rest happens on another thread.
void CopyRecord(benchmark::State& state) {
  const PlayerData record = LateGame();
  for (auto _ : state) benchmark::DoNotOptimize(std::make_shared<const PlayerData>(record));
}
BENCHMARK(CopyRecord)->Unit(benchmark::kMicrosecond);

void WriteText(benchmark::State& state) {
  const PlayerData record = LateGame();
  for (auto _ : state) benchmark::DoNotOptimize(ToText(record));
  // Made once more after the loop, so that counting the bytes isn't timed.
  state.counters["bytes"] = ToText(record).size();
}
BENCHMARK(WriteText)->Unit(benchmark::kMillisecond);

void WriteSave(benchmark::State& state) {
  const PlayerData record = LateGame();
  const QTemporaryDir folder;
  for (auto _ : state) ReplaceFile(folder.filePath("save"), Pack(ToText(record)));
  state.counters["bytes"] = Pack(ToText(record)).size();
}
// Waiting for the disk takes no processor time, so only the real time shows what a write costs.
BENCHMARK(WriteSave)->Unit(benchmark::kMillisecond)->UseRealTime();

void ReadSave(benchmark::State& state) {
  // Packed once in memory, so that reading is timed without the disk.
  const QByteArray bytes = Pack(ToText(LateGame()));
  for (auto _ : state) benchmark::DoNotOptimize(FromText(*Unpack(bytes)));
}
BENCHMARK(ReadSave)->Unit(benchmark::kMillisecond);

}  // namespace
