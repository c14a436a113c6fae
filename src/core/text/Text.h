#pragma once

#include <QList>
#include <QString>
#include <type_traits>

// What a placeholder is filled with: a text as it stands, or a number in the placeholder's format.
struct TextValue {
  template <class Value>
  TextValue(const Value& value) : isNumber(std::is_arithmetic_v<Value>) {
    if constexpr (std::is_arithmetic_v<Value>)
      number = double(value);
    else
      text = QString(value);
  }

  bool isNumber;
  double number = 0;
  QString text;
};

// Fills in {0}, {1} …; for numbers also {0:0.##} (at most two decimals), {0:00} (at least two digits) and
// {0:N0} (grouped). Surplus values are ignored, and a value's own braces stay what they are.
QString Fill(const QString& text, const QList<TextValue>& values);

// The sentence with this id ("BattleMap.Area") in the chosen language, in English where it is missing.
QString Text(const char* id);

// The same with its placeholders filled in.
template <class... Values>
QString Text(const char* id, const Values&... values) {
  return Fill(Text(id), {TextValue(values)...});
}

// The id of one sentence of a list: Text(Indexed("InfoMain.CategoryName", 3)).
QByteArray Indexed(const char* id, int index);

constexpr QChar wordJoiner(0x2060);  // has no width, and no line breaks at it

// What a player typed or a server sent, made fit to stand in a text with tags: it looks the same and is no
// tag.
QString Literal(QString outside);
