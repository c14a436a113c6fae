#include "Chapters.h"

#include <zlib.h>

#include <QRandomGenerator>
#include <algorithm>
#include <climits>

namespace {

constexpr size_t mostChapters = 1000;  // 6 kB of a save

void Trim(std::vector<int32_t>& list, size_t most) {
  if (list.size() > most) list.erase(list.begin(), list.end() - most);
}

// Earlier versions kept no chapters. Their farms differ by what the server called the player and by their
// ascensions, and one that the server has never seen is like no other.
int32_t Before(const PlayerData& farm) {
  const QByteArray name = farm.uuid.isEmpty() ? QByteArray::number(farm.TimeSaved, 'f') : farm.uuid.toUtf8();
  const QByteArray farmOfThen = name + ' ' + QByteArray::number(farm.AscensionCount);
  return 1 + crc32(0, reinterpret_cast<const Bytef*>(farmOfThen.data()), farmOfThen.size()) % INT_MAX;
}

}  // namespace

bool Chapters::Have(int32_t chapter) const {
  return std::ranges::any_of(list, [=](int32_t own) { return own == chapter || own == -chapter; });
}

// Those that were given up don't count.
int32_t Chapters::Last() const {
  const auto last = std::find_if(list.rbegin(), list.rend(), [](int32_t chapter) { return chapter > 0; });
  return last == list.rend() ? 0 : *last;
}

// Whatever else there is follows a farm in which nothing was done.
bool Chapters::Follow(const Chapters& other) const {
  if (other.Last() != 0 && !Have(other.Last())) return false;
  return (Last() != 0 && !other.Have(Last())) || played >= other.played;
}

bool Chapters::Hold(const Chapters& other) const {
  return other.Last() == 0 || std::ranges::count(list, other.Last()) > 0;
}

// The number must differ even between two copies of one save folder, so it isn't the game's dice that give
// it.
void Chapters::Begin(PlayerData& farm) {
  farm.Chapters.push_back(QRandomGenerator::system()->bounded(1, INT_MAX));
  Trim(farm.Chapters, mostChapters);
}

void Chapters::Replace(PlayerData& farm, const Chapters& other) {
  const Chapters own(farm);
  const auto parting = std::find_if(other.list.rbegin(), other.list.rend(), [&](int32_t chapter) {
    return chapter > 0 && std::ranges::count(own.list, chapter) > 0;
  });
  std::vector<int32_t> missing;
  for (auto chapter = parting.base(); chapter != other.list.end(); ++chapter)
    if (!own.Have(*chapter)) missing.push_back(-std::abs(*chapter));
  // Neither side's latest may be forgotten, or he would be asked for ever.
  Trim(missing, mostChapters / 2);
  farm.Chapters.insert(farm.Chapters.end(), missing.begin(), missing.end());
  Trim(farm.Chapters, mostChapters);
  if (own.Last() != Chapters(farm).Last()) farm.Chapters.front() = own.Last();
}

void Chapters::Part(PlayerData& copy) {
  copy.Chapters.clear();
  Begin(copy);
}

void Chapters::Check(PlayerData& copy) {
  std::vector<int32_t>& list = copy.Chapters;
  if (list == std::vector{0}) list = {Before(copy)};
  std::erase_if(list, [](int32_t chapter) { return chapter == 0 || chapter == INT_MIN; });
  Trim(list, mostChapters);
}
