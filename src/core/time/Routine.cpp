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

void Routines::Advance(double seconds) {
  // A routine may start and stop others, so none leaves the list before all have had their turn.
  for (Entry& entry : entries)
    if (!entry.over && !entry.routine.Advance(seconds)) entry.over = true;
  std::erase_if(entries, [](const Entry& entry) { return entry.over; });
}
