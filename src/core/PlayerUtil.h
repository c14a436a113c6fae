#pragma once

#include <QString>
#include <optional>

// Who the platform's games service says that the player is: nobody, unless it is given an identity.
class PlayerUtil {
 public:
  PlayerUtil() = default;
  PlayerUtil(QString id, QString name) : id(std::move(id)), name(std::move(name)) {}

  std::optional<QString> getPlayerId() const { return id; }
  // The whole id is the key to a farm, and anybody may see the screen.
  QString ShownId() const { return id ? id->left(8) + "…" : QStringLiteral("--"); }
  QString getUsername() const { return id ? name : QStringLiteral("unknow username"); }

 private:
  std::optional<QString> id;
  QString name;
};
