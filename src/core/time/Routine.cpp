#include "Routine.h"

#include <algorithm>

RoutineID Routines::Run(Routine routine) {
  entries.push_back({RoutineID{++started}, std::move(routine)});
  return entries.back().id;
}

void Routines::Stop(RoutineID id) {
  for (Entry& entry : entries) entry.over |= entry.id == id;
}

void Routines::StopAll() {
  for (Entry& entry : entries) entry.over = true;
}

bool Routines::Running(RoutineID id) const {
  return std::ranges::any_of(entries, [=](const Entry& entry) { return entry.id == id && !entry.over; });
}

bool Routines::Breathing() const {
  return std::ranges::any_of(entries, &Entry::Breathing);
}

void Routines::Advance(double seconds) {
  auto entry = Breathing() ? std::ranges::find_if(entries, &Entry::Breathing) : entries.begin();
  // A routine may start and stop others, so none leaves the list before all have had their turn.
  for (; entry != entries.end(); ++entry) {
    if (!entry->over && !entry->routine.Advance(seconds)) entry->over = true;
    if (entry->Breathing()) return;
  }
  std::erase_if(entries, [](const Entry& entry) { return entry.over; });
}
