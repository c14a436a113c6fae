#pragma once

#include <QString>
#include <concepts>
#include <optional>
#include <variant>
#include <vector>

// JSON as the server speaks it. Unlike Qt's it keeps the order of an object's members, and whole numbers
// never pass through a double.
class Json {
 public:
  using Array = std::vector<Json>;
  using Object = std::vector<std::pair<QString, Json>>;

  Json() = default;  // null
  Json(bool truth) : value(truth) {}
  Json(std::integral auto whole) : value(static_cast<qint64>(whole)) {}
  Json(double number) : value(number) {}
  Json(const char* text) : value(QString::fromUtf8(text)) {}
  Json(QString text) : value(std::move(text)) {}
  Json(const std::optional<QString>& text) : Json(text ? Json(*text) : Json()) {}
  Json(const QByteArray& bytes) : value(QString::fromLatin1(bytes.toBase64())) {}
  Json(Array elements) : value(std::move(elements)) {}
  Json(Object members) : value(std::move(members)) {}

  // Nothing if the text is broken, or holds more values than any message does.
  static std::optional<Json> Parse(QByteArrayView text);
  QByteArray Written() const;

  bool operator==(const Json&) const = default;

  bool IsNull() const { return value.index() == 0; }
  template <class Kind>
  const Kind* If() const {
    return std::get_if<Kind>(&value);
  }
  // Null if there is no such member.
  const Json& operator[](const char* name) const;

 private:
  void Write(QByteArray& text) const;

  std::variant<std::monostate, bool, qint64, double, QString, Array, Object> value;
};
