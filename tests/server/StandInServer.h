#pragma once

#include <QObject>
#include <QUrl>
#include <any>
#include <functional>
#include <map>
#include <memory>
#include <typeindex>

#include "MessageType.h"
#include "Received.h"

class QWebSocket;
class QWebSocketServer;
class WebSocket;

// A game server on the loopback, which speaks to the game that it heard last. Its answers stand in the files
// beside this one.
class StandInServer : public QObject {
 public:
  enum Line { Plain, Tls, TlsOfAStranger, TlsOfAnotherHost };

  // On any free port, unless one is named.
  explicit StandInServer(Line line = Plain, quint16 port = 0);
  ~StandInServer() override;

  QUrl Url() const;
  QByteArray Certificate() const;  // as PEM

  // What it does on every request of this type; a second `Answer` takes the place of the first.
  void Answer(MessageType type, std::function<void(const Json& data)> answer);
  // What a service remembers, for itself and for a test to change.
  template <class State>
  State& Kept() {
    std::any& state = kept[typeid(State)];
    if (!state.has_value()) state.emplace<State>();
    return std::any_cast<State&>(state);
  }

  void Send(MessageType type, const Json& data);
  void SendBytes(const QByteArray& anything);
  void SendText(const QString& anything);
  // Cuts the line without a word.
  void Drop();
  // Sends what it has held back, and is no longer late.
  void CatchUp();

  // The data of all requests of this type so far.
  std::vector<Json> Requests(MessageType type) const;
  // Returns when nothing is on its way between the game's socket and the server; throws after 20 s.
  void Settle(const WebSocket* game);

  bool manyGames = false;  // otherwise a new connection ends the last
  bool silent = false;     // it hears requests, but does nothing
  bool late = false;       // it holds its messages back until `CatchUp`
  int connections = 0;
  std::vector<QByteArray> frames;  // as they came

 private:
  void Accept();
  void Hear(const QByteArray& frame);

  std::unique_ptr<QWebSocketServer> listener;
  QWebSocket* peer = nullptr;
  int framesSent = 0, framesReceived = 0;  // on this connection
  std::vector<QByteArray> held;
  std::map<MessageType, std::function<void(const Json&)>> answers;
  std::map<std::type_index, std::any> kept;
};

// One of these in a file of this folder gives every server its answers.
struct StandInService {
  explicit StandInService(void (*offer)(StandInServer& server));
};
