/*
 * Reads JSON text into a tree of Json values and writes such a tree back without spaces. Parse
 * hands the bytes to a recursive parser that holds a view of the unread rest and cuts each token
 * off its front; what doesn't fit is thrown as Broken and comes out as nullopt. The view borrows
 * the caller's bytes, while the tree owns copies. Written has the values append themselves to one
 * shared buffer, depth first.
 */
#include "Json.h"

#include <QJsonArray>
#include <QJsonDocument>
#include <charconv>
#include <cmath>
#include <string_view>

namespace {

class JsonParser {
 public:
  struct Broken {};

  explicit JsonParser(QByteArrayView text) : rest(text.data(), text.size()) {}

  Json Whole() {
    Json value = Value(0);
    SkipSpace();
    if (!rest.empty()) throw Broken();
    return value;
  }

 private:
  Json Value(int depth) {
    // Two bytes of text can become a record of hundreds.
    constexpr int deepest = 64, mostValues = 250'000;
    // The outermost value has depth 0, so 65 levels pass and the next one throws before the
    // recursion can use up the stack; values counts over the whole text.
    if (depth > deepest || ++values > mostValues) throw Broken();
    if (Take("{")) {
      Json::Object members;
      Until("}", [&] {
        QString name = String();
        Expect(":");
        members.emplace_back(std::move(name), Value(depth + 1));
      });
      return members;
    }
    if (Take("[")) {
      Json::Array elements;
      Until("]", [&] { elements.push_back(Value(depth + 1)); });
      return elements;
    }
    if (rest.starts_with('"')) return String();
    if (Take("null")) return {};
    if (Take("true")) return true;
    if (Take("false")) return false;
    return Number();
  }

  void Until(std::string_view end, const auto& readOne) {
    // This settles the empty list. After a comma readOne must succeed, so "[1,]" is Broken.
    if (Take(end)) return;
    do readOne();
    while (Take(","));
    Expect(end);
  }

  QString String() {
    Expect("\"");
    bool escapes = false;
    size_t length = 0;
    // A backslash also steps over the letter behind it, so an escaped quote doesn't end the text.
    // With a backslash at the very end length passes the size, hence the >= below.
    for (; length < rest.size() && rest[length] != '"'; ++length)
      if (rest[length] == '\\') escapes = true, ++length;
    if (length >= rest.size()) throw Broken();
    const QByteArrayView letters(rest.data(), length);
    rest.remove_prefix(length + 1);
    if (!escapes) return QString::fromUtf8(letters);
    // Qt decodes the escapes, given the text as the sole element of an array; if it refuses, the
    // element is undefined and no string.
    const QJsonValue text = QJsonDocument::fromJson("[\"" + letters.toByteArray() + "\"]")[0];
    if (!text.isString()) throw Broken();
    return text.toString();
  }

  Json Number() {
    const std::string_view digits = rest.substr(0, rest.find_first_not_of("+-.0123456789eE"));
    rest.remove_prefix(digits.size());
    const auto fits = [=](auto& number) {
      const auto [end, error] = std::from_chars(digits.data(), digits.data() + digits.size(), number);
      return error == std::errc() && end == digits.data() + digits.size();
    };
    // Whole numbers are tried first to stay exact: 1.5 leaves ".5" over and 9223372036854775808
    // overflows, so both become doubles.
    if (qint64 whole; fits(whole)) return whole;
    if (double number; fits(number)) return number;
    throw Broken();
  }

  void SkipSpace() { rest.remove_prefix(std::min(rest.find_first_not_of(" \t\r\n"), rest.size())); }
  bool Take(std::string_view token) {
    SkipSpace();
    if (!rest.starts_with(token)) return false;
    rest.remove_prefix(token.size());
    return true;
  }
  void Expect(std::string_view token) {
    if (!Take(token)) throw Broken();
  }

  std::string_view rest;
  int values = 0;
};

QByteArray Quoted(const QString& text) {
  return QJsonDocument(QJsonArray{text}).toJson(QJsonDocument::Compact).sliced(1).chopped(1);
}

}  // namespace

std::optional<Json> Json::Parse(QByteArrayView text) {
  try {
    return JsonParser(text).Whole();
  } catch (JsonParser::Broken) {
    return std::nullopt;
  }
}

QByteArray Json::Written() const {
  QByteArray text;
  Write(text);
  return text;
}

void Json::Write(QByteArray& text) const {
  if (const auto* truth = If<bool>()) {
    text += *truth ? "true" : "false";
  } else if (const auto* whole = If<qint64>()) {
    text += QByteArray::number(*whole);
  } else if (const auto* number = If<double>(); number && std::isfinite(*number)) {
    // 17 digits bring back the same double, though 3.0 is written as 3 and read again as a qint64.
    text += QByteArray::number(*number, 'g', 17);
  } else if (const auto* string = If<QString>()) {
    text += Quoted(*string);
  } else if (const auto* elements = If<Array>()) {
    text += '[';
    for (const Json& element : *elements) {
      if (&element != &elements->front()) text += ',';
      element.Write(text);
    }
    text += ']';
  } else if (const auto* members = If<Object>()) {
    text += '{';
    for (const auto& member : *members) {
      if (&member != &members->front()) text += ',';
      text += Quoted(member.first) + ':';
      member.second.Write(text);
    }
    text += '}';
  } else {
    text += "null";
  }
}

const Json& Json::operator[](const char* name) const {
  // Returned by reference for whatever isn't found, so lookups can be chained. Of duplicate names
  // the first counts.
  static const Json none;
  if (const auto* members = If<Object>())
    for (const auto& [key, member] : *members)
      if (key == QLatin1String(name)) return member;
  return none;
}
