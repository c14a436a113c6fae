#include "Setting.h"

#include <QFile>
#include <QJsonDocument>
#include <QJsonObject>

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
