/*
 * Keeps a connection to the server and hands its messages to the registered handlers. Each
 * GameManager::Advanced signal first delivers the socket's events, then dials again if no socket
 * is left and the wait is over. webSocket carries the state: it is null between connections and is
 * dropped on Closed, Failed or Renew. A message that can't be read costs a warning, not the
 * connection.
 */
#include "WsClient.h"

#include "Setting.h"
#include "WebSocket.h"

namespace {

constexpr int afterAnAttempt = 120;  // seconds until the timer tries again
constexpr int afterAnEnd = 1;

}  // namespace

// The wait starts now, so without a call of StartingConnexionToServer the first attempt comes
// after 120 seconds.
WsClient::WsClient(GameManager& gm)
    : Manager(gm), lastConnectTime(gm.device.UtcNow()), secondsTillNextConnectionAttempt(afterAnAttempt) {
  const QString server = Setting("server.use");
  if (!server.isEmpty()) serverUrl = Endpoint(server, Setting("server.hosts." + server));
}

WsClient::~WsClient() = default;

QUrl WsClient::Endpoint(const QString& server, const QString& host) {
  // Only Server1 gets wss and port 8077; the rest use plain ws on 8079.
  const bool secure = server == "Server1";
  if (!secure && server != "Server2" && server != "Server3" && server != "Local") {
    qWarning("Unknown Server selected");
    return {};
  }
  if (host.isEmpty()) return {};
  return QUrl(secure ? "wss://" + host + ":8077/socket" : "ws://" + host + ":8079/socket");
}

void WsClient::Start() {
  // Managers get no frames at the title screen, and the line is needed there.
  connect(&GM, &GameManager::Advanced, this, [this] {
    Deliver();
    Reconnect();
  });
}

void WsClient::StartingConnexionToServer() {
  if (!webSocket && HasServer())
    webSocket = std::make_unique<WebSocket>(serverUrl, Setting("server.certificate"));
}

void WsClient::CloseConnection() {
  // The object stays until Deliver meets a Closed or Failed event.
  if (webSocket) webSocket->Close();
}

void WsClient::Renew() {
  if (!Connected()) return;
  webSocket.reset();
  secondsTillNextConnectionAttempt = afterAnEnd;
}

bool WsClient::HasServer() const {
  return !serverUrl.isEmpty();
}

bool WsClient::Connected() const {
  return webSocket && webSocket->IsOpen();
}

void WsClient::Reconnect() {
  if (webSocket || !HasServer()) return;
  const double now = GM.device.UtcNow();
  // A clock that was put back doesn't hold the line up.
  if (std::abs(now - lastConnectTime) <= secondsTillNextConnectionAttempt) return;
  secondsTillNextConnectionAttempt = afterAnAttempt;
  lastConnectTime = now;
  StartingConnexionToServer();
}

void WsClient::Deliver() {
  if (!webSocket) return;
  for (const auto& [kind, bytes] : webSocket->TakeEvents()) {
    switch (kind) {
      case WebSocket::Opened:
        qInfo("Web Socket On Open");
        // Sent before Opened is emitted, so that the registration goes ahead of requests made in
        // answer to the signal.
        Send(MessageType::REGISTER_SESSION);
        emit Opened();
        break;
      case WebSocket::Message:
        WebSocketOnMessage(bytes);
        break;
      case WebSocket::Failed:
        qInfo("Web Socket On Error: %s", bytes.constData());
        [[fallthrough]];
      case WebSocket::Closed:
        qInfo("Web Socket On Close");
        webSocket.reset();
        // The wait counts from the last attempt, not from the end: a connection dialled at 1000
        // and lost at 1500 is replaced at once, one that fails at 1000.3 only after 1001.
        secondsTillNextConnectionAttempt = afterAnEnd;
        return;
    }
  }
}

void WsClient::WebSocketOnMessage(const QByteArray& bytes) {
  try {
    const std::optional<Json> header = Json::Parse(bytes);
    if (!header) throw Unreadable("It is no JSON");
    if (header->IsNull()) return;
    if (!header->If<Json::Object>()) throw Unreadable("It has no envelope");
    const Json& data = (*header)["data"];
    const auto type = FromJson<MessageType>((*header)["type"]);
    for (auto [handler, end] = handlers.equal_range(type); handler != end; ++handler) {
      // Of a new player the server may have nothing at all to tell: he has no copies.
      if (data.IsNull() && type != MessageType::SEND_SAVE) throw Unreadable("It has no data");
      // Each handler makes its own record from data. If one throws Unreadable, the handlers after
      // it miss the message.
      handler->second(data);
    }
  } catch (const Unreadable& error) {
    // The error may quote text of the server, so the output is cut at 200 bytes.
    qWarning("A message of the server can't be read. %.200s", error.what());
  }
}
