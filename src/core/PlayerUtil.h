#pragma once

#include <QString>
#include <optional>

// Who the platform's games service says that the player is: nobody, unless it is given an identity.
class PlayerUtil {
 public:
  PlayerUtil() = default;
  PlayerUtil(QString id, QString name) : id(std::move(id)), name(std::move(name)) {}

  std::optional<QString> getPlayerId() const { return id; }
  QString getUsername() const { return id ? name : QStringLiteral("unknow username"); }

 private:
  std::optional<QString> id;
  QString name;
};
