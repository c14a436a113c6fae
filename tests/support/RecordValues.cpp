/*
 * Walks the player record down to its single values and hands out typed pointers to them, each
 * with the path spelled on the way. Reading and writing by path both go through this walk: the
 * path becomes a pattern, the walked names are held against it, and the matching pointers are read
 * or assigned. The pointers lead into the record itself, so a write takes effect at once.
 */
#include "RecordValues.h"

#include <QRegularExpression>
#include <stdexcept>

#include "Typed.h"
#include "Walk.h"

namespace {

struct Walker {
  const std::function<void(std::string_view, RecordValue)>& visit;
  std::string path = {};

  // The order of the cases matters: a QString has a size too, and must be caught as a value before
  // it is taken for a list. What is neither value nor list is entered member by member.
  template <class Field>
  void Enter(const char* step, Field& field) {
    // One buffer serves the whole walk and is cut back to this length at the end, so a visitor
    // must copy a path that it wants to keep.
    const size_t above = path.size();
    path += step;
    if constexpr (std::is_constructible_v<RecordValue, Field*>) {
      visit(path, &field);
    } else if constexpr (requires { field.size(); }) {
      for (size_t i = 0; i < field.size(); ++i) Enter(Index(i), field[i]);
    } else {
      if (!path.empty()) path += '.';
      Walk(field, [&](const char* name, auto& member) { Enter(name, member); });
    }
    path.resize(above);
  }

  static const char* Index(size_t i) {
    // The pointer may go stale when the list grows. `Enter` has copied the text into the path
    // before it goes deeper.
    static std::vector<std::string> known;
    while (known.size() <= i) known.push_back('[' + std::to_string(known.size()) + ']');
    return known[i].c_str();
  }
};

void ForEachNamed(PlayerData& PD, const QString& path,
                  const std::function<void(const QString&, RecordValue)>& visit) {
  // The star stands for word characters, so "Node[*]" matches "Node[12]" but can't reach across a
  // dot or a bracket.
  const QRegularExpression pattern('^' + QRegularExpression::escape(path).replace("\\*", "\\w*") + '$');
  // What comes before the first star, "PetsCollection[" for "PetsCollection[*].Level", spares most
  // names the slower pattern.
  const std::string start = path.section('*', 0, 0).toStdString();
  bool found = false;
  ForEachValue(PD, [&](std::string_view candidate, RecordValue value) {
    if (!candidate.starts_with(start)) return;
    const QString name = QString::fromLatin1(candidate.data(), candidate.size());
    if (!pattern.match(name).hasMatch()) return;
    found = true;
    visit(name, value);
  });
  if (!found) throw std::runtime_error("The record has no value " + path.toStdString());
}

// The exact overloads win over the generic one, which takes bool, float and double.
struct Assign {
  LargeNumber number;

  void operator()(QString*) const {}
  void operator()(LargeNumber* field) const { *field = number; }
  void operator()(int32_t* field) const { *field = ToInt(number); }
  void operator()(auto* field) const { *field = ToDouble(number); }
};

struct AsNumber {
  std::optional<LargeNumber> operator()(QString*) const { return {}; }
  std::optional<LargeNumber> operator()(auto* field) const { return *field; }
};

}  // namespace

void ForEachValue(PlayerData& PD, const std::function<void(std::string_view, RecordValue)>& visit) {
  Walker{visit}.Enter("", PD);
}

void SetField(PlayerData& PD, const QString& path, const QString& text) {
  ForEachNamed(PD, path, [&](const QString&, RecordValue value) {
    if (QString** words = std::get_if<QString*>(&value)) {
      **words = text;
    } else if (const std::optional<LargeNumber> number = ParseLargeNumber(text)) {
      SetNumber(value, *number);
    } else {
      throw std::runtime_error(text.toStdString() + " is no number");
    }
  });
}

QString FieldText(PlayerData& PD, const QString& path) {
  QStringList lines;
  ForEachNamed(PD, path, [&](const QString& name, RecordValue value) {
    const std::optional<LargeNumber> number = NumberOf(value);
    // A double ends near 1.8e308, so larger numbers are put together from their parts: mantissa 1
    // and exponent 9000 give "1e9000".
    lines << name + " = " +
                 (!number                  ? *std::get<QString*>(value)
                  : number->exponent < 300 ? QString::number(ToDouble(*number), 'g', 12)
                                           : QString("%1e%2").arg(number->mantissa).arg(number->exponent));
  });
  return lines.join('\n');
}

std::optional<LargeNumber> NumberOf(RecordValue value) {
  return std::visit(AsNumber(), value);
}

void SetNumber(RecordValue value, LargeNumber number) {
  std::visit(Assign{number}, value);
}
