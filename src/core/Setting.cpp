/*
 * Reads the built-in settings once, at the first request, and keeps them parsed. A dotted path is
 * followed key by key, and the text and period readers build on that lookup.
 */
#include "Setting.h"

#include <QDateTime>
#include <QFile>
#include <QJsonDocument>
#include <QJsonObject>
#include <cstdlib>

#include "YearOne.h"

QJsonValue SettingValue(const QString& path) {
  static const QJsonObject settings = [] {
    QFile file(":/settings.json");
    const QByteArray text = file.open(QIODevice::ReadOnly) ? file.readAll() : QByteArray();
    QJsonParseError error;
    const QJsonDocument document = QJsonDocument::fromJson(text, &error);
    // Without them there would be no server, and every season would be over.
    if (document.isNull()) {
      qWarning("settings.json, near line %d: %s", int(text.left(error.offset).count('\n')) + 1,
               qUtf8Printable(error.errorString()));
      std::exit(1);
    }
    return document.object();
  }();
  // A key that doesn't exist gives an undefined value, and so do the keys after it; Setting makes
  // an empty text of that.
  QJsonValue value = settings;
  for (const QString& key : path.split('.')) value = value[key];
  return value;
}

QString Setting(const QString& path) {
  return SettingValue(path).toString();
}

Period PeriodSetting(const QString& name) {
  const auto seconds = [](const QString& path) -> double {
    // A date that can't be read counts as 0 seconds.
    return YearOne().secsTo(QDateTime::fromString(Setting(path), Qt::ISODate));
  };
  return {seconds(name + ".start"), seconds(name + ".end")};
}
