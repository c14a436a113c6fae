#include "Setting.h"

#include <QDateTime>
#include <QFile>
#include <QJsonDocument>
#include <QJsonObject>

#include "YearOne.h"

QJsonValue SettingValue(const QString& path) {
  static const QJsonObject settings = [] {
    QFile file(":/settings.json");
    file.open(QIODevice::ReadOnly);
    return QJsonDocument::fromJson(file.readAll()).object();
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
