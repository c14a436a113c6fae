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
    file.open(QIODevice::ReadOnly);
    const QByteArray text = file.readAll();
    QJsonParseError error;
    const QJsonDocument document = QJsonDocument::fromJson(text, &error);
    // Without them there would be no server, and every season would be over.
    if (document.isNull()) {
      // A comma too many shows only at what follows it.
      const QByteArray sound = text.left(error.offset - 1).trimmed();
      qWarning("settings.json, line %d: %s", int(sound.count('\n')) + 1, qUtf8Printable(error.errorString()));
      std::exit(1);
    }
    return document.object();
  }();
  QJsonValue value = settings;
  for (const QString& key : path.split('.')) value = value[key];
  return value;
}

QString Setting(const QString& path) {
  return SettingValue(path).toString();
}

Period PeriodSetting(const QString& name) {
  const auto seconds = [](const QString& path) -> double {
    return YearOne().secsTo(QDateTime::fromString(Setting(path), Qt::ISODate));
  };
  return {seconds(name + ".start"), seconds(name + ".end")};
}
