/*
 * Writes a record as compact JSON and reads it back. Both ways walk the same fields, so a field's
 * name is its key, and overloads chosen by type call each other for lists and nested records.
 * Reading is lenient with absent keys, which leave the defaults, and with numbers out of range,
 * which are clamped. Text that isn't an object, too many values or list elements, or an incomplete
 * large number cost the whole record.
 */
#include "SaveText.h"

#include <QJsonArray>
#include <QJsonDocument>
#include <QJsonObject>
#include <QRegularExpression>
#include <algorithm>
#include <charconv>
#include <concepts>
#include <limits>

#include "Walk.h"

namespace {

// Two bytes of text can become an item of hundreds. The latest game has a tenth of the elements in its lists,
// and a twentieth of the values.
constexpr qsizetype mostListElements = 150'000, mostValues = 1'000'000;

class Writer {
 public:
  QByteArray text;

  // A bool would fit the integral template below as well, but a plain function goes before a
  // template.
  void Put(bool value) { text += value ? "true" : "false"; }
  void Put(const std::integral auto& value) { PutNumber(value); }
  // Checked in the field's own type before it is widened, so an infinite float becomes the highest
  // float and not the highest double.
  void Put(const std::floating_point auto& value) { PutNumber(static_cast<double>(Finite(value))); }

  void Put(const QString& value) {
    // A JSON document holds no bare string, so the value goes into an array whose brackets are cut
    // off: of the 8 bytes of ["farm"] the middle 6 remain.
    const QByteArray array = QJsonDocument(QJsonArray{value}).toJson(QJsonDocument::Compact);
    text += QByteArrayView(array).sliced(1, array.size() - 2);
  }

  void Put(LargeNumber value) {
    text += "{\"mantissa\":";
    Put(value.mantissa);
    text += ",\"exponent\":";
    Put(value.exponent);
    text += '}';
  }

  template <class Element>
  void Put(const std::vector<Element>& list) {
    PutList(list);
  }
  template <class Element, size_t count>
  void Put(const std::array<Element, count>& array) {
    PutList(array);
  }

  template <class Record>
  void Put(const Record& record) {
    // The first field brings the opening brace with it, each later one a comma.
    char separator = '{';
    Walk(record, [&](const char* name, const auto& field) {
      text += separator;
      text += '"';
      text += name;
      text += "\":";
      separator = ',';
      // Set before the value is written, so that a warning from Finite can name the field.
      current = name;
      Put(field);
    });
    text += '}';
  }

 private:
  void PutList(const auto& list) {
    text += '[';
    for (const auto& element : list) {
      if (&element != &*list.begin()) text += ',';
      Put(element);
    }
    text += ']';
  }

  void PutNumber(auto value) {
    char digits[32];
    // Gives the shortest digits that read back as the same number, whatever the locale. A double
    // takes at most 24 characters.
    const char* end = std::to_chars(std::begin(digits), std::end(digits), value).ptr;
    text.append(digits, end - digits);
  }

  // A number that JSON can hold: one bad value must not cost the whole save.
  template <class Number>
  Number Finite(Number value) {
    constexpr Number highest = std::numeric_limits<Number>::max();
    if (value >= -highest && value <= highest) return value;
    qWarning("%s isn't finite and is saved as another number", current);
    // NaN is the one value that differs from itself, and becomes 0; the infinities become the
    // limits.
    return value != value ? 0 : value < 0 ? -highest : highest;
  }

  const char* current = "";
};

template <class Number>
Number Within(double value) {
  using Limits = std::numeric_limits<Number>;
  // Clamped first, as converting a double that doesn't fit an integer is undefined: 3e9 becomes
  // 2147483647. The lower limit is lowest(), since min() of a floating type is a small positive
  // number.
  return static_cast<Number>(std::clamp<double>(value, Limits::lowest(), Limits::max()));
}

class Reader {
 public:
  bool broken = false;

  // Here and in the overloads for text and plain numbers, the field's own value is the fallback,
  // so a value of another type changes nothing.
  void Get(const QJsonValue& value, bool& field) { field = value.toBool(field); }
  void Get(const QJsonValue& value, QString& field) { field = value.toString(field); }
  void Get(const QJsonValue& value, int32_t& field) { field = Within<int32_t>(value.toDouble(field)); }
  template <std::floating_point Number>
  void Get(const QJsonValue& value, Number& field) {
    field = Within<Number>(value.toDouble(field));
  }

  void Get(const QJsonValue& value, LargeNumber& field) {
    const QJsonValue mantissa = value["mantissa"], exponent = value["exponent"];
    broken |= !mantissa.isDouble() || !exponent.isDouble();
    field = LargeNumber(mantissa.toDouble(), exponent.toInteger());
  }

  template <class Element>
  void Get(const QJsonValue& value, std::vector<Element>& list) {
    const QJsonArray elements = value.toArray();
    // Counts across all lists, nested ones too, and before memory is taken: after 100,000
    // elements, a list of 60,000 is refused without being resized.
    listElements += elements.size();
    broken |= listElements > mostListElements;
    if (broken) return;
    list.resize(elements.size());
    for (size_t i = 0; i < list.size(); ++i) Get(elements[i], list[i]);
  }

  template <class Element, size_t count>
  void Get(const QJsonValue& value, std::array<Element, count>& array) {
    const QJsonArray elements = value.toArray();
    // A shorter list leaves the remaining elements as they were; what a longer one has beyond the
    // array is dropped.
    const size_t known = std::min<size_t>(count, elements.size());
    for (size_t i = 0; i < known; ++i) Get(elements[i], array[i]);
  }

  template <class Record>
  void Get(const QJsonValue& value, Record& record) {
    const QJsonObject object = value.toObject();
    Walk(record, [&](const char* name, auto& field) {
      const auto found = object.find(QLatin1String(name));
      if (found != object.end()) Get(*found, field);
    });
  }

 private:
  qsizetype listElements = 0;
};

// Early saves may hold bare NaN and Infinity, which JSON doesn't know.
QByteArray WithFiniteNumbers(const QByteArray& text) {
  // Quoted strings are matched first and skipped, so a NaN inside a text stays. The minus of
  // -Infinity isn't part of the match and is copied, which gives the lowest double.
  static const QRegularExpression token(R"("(?:[^"\\]|\\.)*"|\bNaN\b|\bInfinity\b)");
  const QString whole = QString::fromUtf8(text);
  QString finite;
  qsizetype copied = 0;
  for (const auto& match : token.globalMatch(whole)) {
    if (match.capturedView().startsWith(u'"')) continue;
    finite += QStringView(whole).sliced(copied, match.capturedStart() - copied);
    finite += match.capturedView() == u"NaN" ? u"0" : u"1.7976931348623157e308";
    copied = match.capturedEnd();
  }
  finite += QStringView(whole).sliced(copied);
  return finite.toUtf8();
}

}  // namespace

QByteArray ToText(const PlayerData& record) {
  Writer writer;
  writer.text.reserve(1 << 20);
  writer.Put(record);
  return std::move(writer.text);
}

std::optional<PlayerData> FromText(const QByteArray& text) {
  // Each value but the outermost follows one of these characters, so their count limits the values
  // before the parser takes memory for them. Those inside strings count as well.
  if (text.count(',') + text.count('[') + text.count('{') > mostValues) return {};
  QJsonDocument json = QJsonDocument::fromJson(text);
  // The slower repair runs only when the text doesn't parse as it is.
  if (json.isNull()) json = QJsonDocument::fromJson(WithFiniteNumbers(text));
  if (!json.isObject()) return {};
  std::optional<PlayerData> record(std::in_place);
  Reader reader;
  reader.Get(json.object(), *record);
  if (reader.broken) record.reset();
  return record;
}
