#pragma once

#include <QUrl>
#include <map>

#include "Manager.h"
#include "MessageType.h"
#include "Received.h"

class WebSocket;

// The line to the optional game server. Nothing waits for it: a request is sent and forgotten, and an answer
// is known by its type alone.
class WsClient : public Manager {
  Q_OBJECT
  QML_ANONYMOUS
  SHOWN(HasServer, bool)
  SHOWN(Connected, bool)

 public:
  explicit WsClient(GameManager& gm);
  ~WsClient() override;

  // The address of one of the four endpoints, "Server1" to "Server3" and "Local"; empty without a host.
  static QUrl Endpoint(const QString& server, const QString& host);

  void Start() override;

  void StartingConnexionToServer();
  void CloseConnection();
  // A line that is dead since the machine slept or changed its network doesn't say so: it gives way to
  // another.
  void Renew();
  bool isConnectionLost() const { return !Connected(); }

  // `values` are the members of the type's row in Requests.cpp, without those that the line knows itself: the
  // player, the date and the version. False if nothing was sent.
  //   Send(MessageType::BUY_DMG_BUFF, {souls, anonymous});
  bool Send(MessageType type, const Json::Array& values = {});

  // From now on `handle` gets every message of this kind (Messages.h), between two frames of the game, and at
  // the title screen too.
  template <class Message>
  void On(std::function<void(const Message&)> handle) {
    handlers.emplace(Message::type, [handle](const Json& data) { handle(FromJson<Message>(data)); });
  }

  // Null between two connections.
  const WebSocket* Socket() const { return webSocket.get(); }

  QUrl serverUrl;  // from the settings; while it is empty no attempt is made

 signals:
  // A new connection stands. What was asked on the last one will never be answered.
  void Opened();

 private:
  void Deliver();
  void Reconnect();
  void WebSocketOnMessage(const QByteArray& bytes);
  std::optional<Json> KnownMember(const QString& name) const;

  // A socket serves one connection, and takes its undelivered events with it when it goes.
  std::unique_ptr<WebSocket> webSocket;
  std::multimap<MessageType, std::function<void(const Json&)>> handlers;
  double lastConnectTime;
  int secondsTillNextConnectionAttempt;
};
