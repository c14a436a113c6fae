#pragma once

#include <QDateTime>
#include <stdexcept>

#include "Json.h"

// How the server's JSON becomes records. A member that is missing or null leaves its field zero; one of the
// wrong kind fails the whole message. A text becomes one short line.

struct Unreadable : std::runtime_error {
  explicit Unreadable(const QString& why) : std::runtime_error(why.toStdString()) {}
};

// Numbers with their names, in the server's order.
using Labels = std::vector<std::pair<qint64, QString>>;

// An item of the boss event. There are these two, and they are told apart by their address.
struct Items {
  const char* Name;
  qint64 Price;  // in golden souls
};
inline constexpr Items SmallEnergyPotion{"SMALL_ENERGY_POTION", 100},
    BigEnergyPotion{"BIG_ENERGY_POTION", 500};

template <class Value>
Value FromJson(const Json& json);

// A record's base. Each `WIRE(type, name)` fills itself while the record is made, and only then is `source`
// looked at.
struct Received {
  const Json& Member(const char* name) const;

  const Json* source = nullptr;
};
#define WIRE(type, name) type name = FromJson<type>(Member(#name))

namespace Reading {

template <class Kind>
const Kind& As(const Json& json) {
  if (const Kind* value = json.If<Kind>()) return *value;
  throw Unreadable("A value is of the wrong kind");
}

void Read(const Json& json, bool& value);
void Read(const Json& json, int32_t& value);
void Read(const Json& json, qint64& value);
void Read(const Json& json, double& value);
void Read(const Json& json, QString& value);
void Read(const Json& json, QByteArray& value);
void Read(const Json& json, QDateTime& value);
void Read(const Json& json, Labels& value);
void Read(const Json& json, const Items*& value);

template <class Enumeration>
requires std::is_enum_v<Enumeration>
void Read(const Json& json, Enumeration& value) {
  value = Enumeration(FromJson<int32_t>(json));
}
template <class Value>
void Read(const Json& json, std::optional<Value>& value) {
  value = FromJson<Value>(json);
}
template <class Element>
void Read(const Json& json, std::vector<Element>& list) {
  for (const Json& element : As<Json::Array>(json)) list.push_back(FromJson<Element>(element));
}
template <std::derived_from<Received> Record>
void Read(const Json& json, Record& record) {
  As<Json::Object>(json);
  record = Record{{&json}};
  record.source = nullptr;
}

}  // namespace Reading

// Throws `Unreadable`.
template <class Value>
Value FromJson(const Json& json) {
  Value value{};
  if (!json.IsNull()) Reading::Read(json, value);
  return value;
}
