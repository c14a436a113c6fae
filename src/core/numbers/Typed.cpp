#include "Typed.h"

#include <QRegularExpression>

#include "Form.h"

QString Tidy(const QString& typed) {
  return typed.normalized(QString::NormalizationForm_KC).removeIf([](QChar character) {
    return character.isSpace() || character.category() == QChar::Other_Format;
  });
}

std::optional<LargeNumber> ReadNumber(const QString& typed) {
  const QString text = Tidy(typed);
  for (size_t name = 1; name < Form::ShortScaleNames.size(); ++name) {
    const QLatin1String ending = Form::ShortScaleNames[name];
    if (!text.endsWith(ending, Qt::CaseInsensitive)) continue;
    const auto number = ParseLargeNumber(text.chopped(ending.size()));
    return number ? std::optional(*number * LargeNumber(1, 3 * int64_t(name))) : std::nullopt;
  }
  return ParseLargeNumber(text);
}

std::optional<LargeNumber> ReadWholeNumber(const QString& typed) {
  static const QRegularExpression thousands("^[1-9]\\d{0,2}\\.\\d{3}$");  // "1.250K" has decimals
  QString text = Tidy(typed);
  if (thousands.match(text).hasMatch()) text.remove(u'.');
  return ReadNumber(text);
}
