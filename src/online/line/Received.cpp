/*
 * Converts single Json values into the field types of the records, with one Read overload per
 * type. FromJson calls Read only for values that aren't null and with a target that is still zero
 * or empty, which is why some overloads can append to it or leave it alone. What can't be
 * converted throws Unreadable.
 */
#include "Received.h"

#include <QTimeZone>
#include <cmath>

const Json& Received::Member(const char* name) const {
  static const Json none;
  return (source ? *source : none)[name];
}

namespace Reading {

void Read(const Json& json, bool& value) {
  value = As<bool>(json);
}

void Read(const Json& json, qint64& value) {
  const double* number = json.If<double>();
  // 1e3 arrives as a double and is taken as 1000; 1.5 goes on to As<qint64>, which throws. Outside
  // qint64's range the cast would be undefined, hence the bound.
  const bool whole = number && std::trunc(*number) == *number && std::abs(*number) < 0x1p63;
  value = whole ? static_cast<qint64>(*number) : As<qint64>(json);
}

void Read(const Json& json, int32_t& value) {
  const auto wide = FromJson<qint64>(json);
  if (!std::in_range<int32_t>(wide)) throw Unreadable("A number is too large");
  value = static_cast<int32_t>(wide);
}

void Read(const Json& json, double& value) {
  const qint64* whole = json.If<qint64>();
  value = whole ? static_cast<double>(*whole) : As<double>(json);
}

// Every text of the server is a name or a label. However it is made, it is short and keeps to its own line.
void Read(const Json& json, QString& value) {
  constexpr int longest = 256, mostAccents = 4;  // on one letter
  int accents = 0;
  for (const char32_t letter : As<QString>(json).left(longest).toUcs4()) {
    const bool breaks = QChar::category(letter) == QChar::Other_Control || letter == QChar::LineSeparator ||
                        letter == QChar::ParagraphSeparator;
    // A letter that is no mark restarts the count; from the fifth mark in a row on they are
    // dropped.
    accents = QChar::isMark(letter) ? accents + 1 : 0;
    if (accents <= mostAccents) value += QChar::fromUcs4(breaks ? U' ' : letter);
  }
}

// Whether the bytes are sound is for their reader to find.
void Read(const Json& json, QByteArray& value) {
  value = QByteArray::fromBase64(As<QString>(json).toLatin1());
}

void Read(const Json& json, QDateTime& value) {
  value = QDateTime::fromString(As<QString>(json), Qt::ISODate);
  // A text without a zone is parsed as local time. The same clock reading is then taken as UTC,
  // whatever zone the device is in.
  if (value.timeSpec() == Qt::LocalTime) value.setTimeZone(QTimeZone::utc());
  if (!value.isValid()) throw Unreadable("A date is none");
}

void Read(const Json& json, Labels& value) {
  for (const auto& [key, label] : As<Json::Object>(json)) {
    bool isNumber = false;
    value.emplace_back(key.toLongLong(&isNumber), FromJson<QString>(label));
    if (!isNumber) throw Unreadable("A key is no number");
  }
}

void Read(const Json& json, const Items*& value) {
  const QString& name = As<QString>(json);
  for (const Items* item : {&SmallEnergyPotion, &BigEnergyPotion})
    if (name == QLatin1String(item->Name)) value = item;
  // An empty name leaves nullptr, meaning no item.
  if (!value && !name.isEmpty()) throw Unreadable("Unknown item: " + name);
}

}  // namespace Reading
