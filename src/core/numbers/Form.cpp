/*
 * Writes numbers for display: in full with commas while they are small, else as a few digits with
 * a short name or an exponent. Both forms of Numb settle the digits and hand over to Write, which
 * chooses the form and builds the text in a Line. The notation is one setting shared by all calls,
 * and SetNotation changes it for texts written from then on.
 */
#include "Form.h"

#include <QVarLengthArray>
#include <algorithm>
#include <charconv>

namespace Form {
namespace {

Notation notation = Notation::Standard;

// A text under construction. It stays on the stack for all but absurd lengths.
class Line {
 public:
  Line& Add(QStringView text) {
    characters.append(text.utf16(), text.size());
    return *this;
  }
  Line& Add(QLatin1String text) {
    for (const char character : text) characters.append(character);
    return *this;
  }
  Line& Add(char character) {
    characters.append(character);
    return *this;
  }

  Line& AddWhole(int64_t number) {
    // Enough for the longest, a minus and 19 digits.
    char text[20];
    const char* const end = std::to_chars(text, std::end(text), number).ptr;
    return Add(QLatin1String(text, end));
  }

  // 1,234.50
  Line& AddFull(double number, int decimals) {
    if (!std::isfinite(number)) return Add(std::isnan(number) ? u"NaN" : number > 0 ? u"∞" : u"-∞");

    constexpr double exactEnd = 1e15;
    // Rounded as a whole number before any digit is written, so a carry runs through: 999.996 with
    // 2 decimals becomes 100000 and then 1,000.00. Below 1e15 a double holds such numbers exactly.
    const double scaled = Round(std::fabs(number) * PowerOfTen(decimals));
    if (scaled >= exactEnd) return AddHuge(number, decimals);

    char16_t digits[24];
    char16_t* const end = std::end(digits);
    char16_t* first = end;
    auto rest = static_cast<uint64_t>(scaled);
    // Filled from the end backwards, as the remainder gives the last digit first.
    for (int i = 0; i < decimals; ++i, rest /= 10) *--first = static_cast<char16_t>(u'0' + rest % 10);
    if (decimals > 0) *--first = u'.';
    int written = 0;
    do {
      if (written > 0 && written % 3 == 0) *--first = u',';
      *--first = static_cast<char16_t>(u'0' + rest % 10);
      ++written;
      rest /= 10;
    } while (rest > 0);
    // What rounds to 0 gets no minus: -0.001 with 2 decimals is 0.00.
    if (number < 0 && scaled > 0) *--first = u'-';
    characters.append(first, end - first);
    return *this;
  }

  QString Text() const { return QStringView(characters).toString(); }

 private:
  // Commas go in from right to left, so the places still to come don't shift. Stopping at the sign
  // keeps "-123" from becoming "-,123".
  Line& AddHuge(double number, int decimals) {
    QString text = QString::number(number, 'f', decimals);
    const int sign = number < 0;
    const auto point = text.indexOf(u'.');
    for (auto place = (point < 0 ? text.size() : point) - 3; place > sign; place -= 3)
      text.insert(place, u',');
    return Add(text);
  }

  QVarLengthArray<char16_t, 48> characters;
};

// `full` is what is written below 10^limit; mantissa and exponent are those of the same number.
QString Write(double full, LargeNumber number, Digits wanted) {
  const auto [limit, dec, smalldec, forced, shorten] = wanted;
  Line line;
  const bool hugeExponent = number.exponent >= 100'000;
  // Rounded before the limit is tested, since a carry can reach it: with 2 decimals 9.996e5
  // becomes 1e6 and, at limit 6, is no longer written in full.
  double mantissa = Round(number.mantissa, hugeExponent ? 0 : dec);
  int64_t exponent = number.exponent;
  if (mantissa >= 10) {
    mantissa /= 10;
    ++exponent;
  }
  if (exponent < limit) return line.AddFull(full, exponent < forced ? smalldec : 0).Text();

  // Three digits, and an exponent in steps of three.
  int64_t step = number.exponent / 3 * 3;
  // Keeps three digits in sight: for 1.2345e4 the step is 3, so 1 decimal is left and 123 / 10
  // gives 12.3. 9.996e5 rounds to 1000 and moves on to 1 of the next step.
  const int decimals = 2 - static_cast<int>(number.exponent - step);
  double digits = Round(number.mantissa * 100) / PowerOfTen(decimals);
  if (digits >= 1000) {
    digits /= 1000;
    step += 3;
  }
  if (notation == Notation::Engineering)
    return line.AddFull(digits, decimals).Add('e').AddFull(step, 0).Text();
  // From 10^60 on the standard notation has no names and goes on to the exponent below.
  if (notation == Notation::Standard && step < 60)
    return line.AddFull(digits, decimals).Add(ShortScaleNames[step / 3]).Text();

  if (exponent < 100'000) return line.AddFull(mantissa, dec).Add('e').AddWhole(exponent).Text();

  // The exponent has an exponent of its own: 2e2.0e5
  int power = static_cast<int>(std::log10(exponent));
  // An exponent of 999,999 has power 5 and rounds to 10.0 with 1 decimal, hence the carry to 1.0
  // and power 6.
  double exponentMantissa = Round(exponent / PowerOfTen(power), dec);
  if (exponentMantissa >= 10) {
    exponentMantissa /= 10;
    ++power;
  }
  return line.AddFull(mantissa, 0).Add('e').AddFull(exponentMantissa, dec).Add('e').AddWhole(power).Text();
}

}  // namespace

void SetNotation(int numberFormatting) {
  // Numbers out of range take the nearest notation.
  notation = static_cast<Notation>(std::clamp(numberFormatting, 0, 2));
}

QString Full(double number, int decimals) {
  return Line().AddFull(number, decimals).Text();
}

// Keeps `dec` as given; only the other form heeds `shorten`.
QString Numb(double number, Digits digits) {
  // Zero and negative numbers are always written in full.
  if (!(number > 0) || !std::isfinite(number)) return Full(number, digits.smalldec);
  return Write(number, number, digits);
}

QString Numb(LargeNumber number, Digits digits) {
  // Refers to this call's own copy, so the new `dec` reaches Write but not the caller. With
  // `shorten` 1, an exponent of 50 keeps its decimals, 500 has one and 5000 none.
  auto& [limit, dec, smalldec, forced, shorten] = digits;
  const int64_t exponent = number.exponent;
  if (exponent >= 100'000) {
    dec = 1;
  } else if (shorten == 3) {
    dec = exponent <= 999 ? 2 : 1;
  } else if (shorten == 2 && exponent > 99) {
    dec = 0;
  } else if (shorten == 1 && exponent > 99) {
    dec = exponent <= 999 ? 1 : 0;
  }
  // The double counts only below the limit; above it Write works with mantissa and exponent.
  return Write(ToDouble(number), number, digits);
}

}  // namespace Form
