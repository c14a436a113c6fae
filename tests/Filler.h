/*
 * Sets each leaf of a record through the overload for its type, while Walk leads into nested
 * records. Numbers and texts draw on one shared counter, which keeps their values apart.
 */
#pragma once

#include "Walk.h"

// Gives every field of a record, to any depth, a value of its own, and collects their names.
class Filler {
 public:
  QByteArray names;

  void Fill(bool& field) { field = !field; }
  void Fill(QString& field) { field = QStringLiteral("\"Dédé\"\n\\ %1").arg(++count); }
  void Fill(LargeNumber& field) {
    ++count;
    // The remainder keeps the shift between 0 and 59, so it never leaves int64_t.
    field = LargeNumber(1 + count / 1e5, int64_t{1} << (count % 60));
  }
  void Fill(std::integral auto& field) {
    ++count;
    field = count % 2 ? count : -count;
  }
  void Fill(std::floating_point auto& field) { field = ++count / 7.0; }

  template <class Element>
  void Fill(std::vector<Element>& list) {
    // An empty list would keep the fields of its elements out of the walk and out of names.
    if (list.empty()) list.resize(2);
    for (Element& element : list) Fill(element);
  }
  template <class Element, size_t size>
  void Fill(std::array<Element, size>& array) {
    for (Element& element : array) Fill(element);
  }
  template <class Record>
  void Fill(Record& record) {
    Walk(record, [this](const char* name, auto& field) {
      names += name;
      names += ' ';
      Fill(field);
    });
  }

 private:
  int count = 0;
};
