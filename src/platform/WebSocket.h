#pragma once

#include <QByteArray>
#include <QUrl>
#include <memory>
#include <utility>
#include <vector>

class QWebSocket;

// One connection, begun when it is made. It speaks in binary frames, and keeps what happens to it until it is
// asked. Over TLS the server's certificate and host name are checked.
class WebSocket {
 public:
  enum Kind { Opened, Message, Failed, Closed };
  struct Event {
    Kind kind;
    QByteArray bytes = {};  // the message, or why it failed
  };

  // `certificate` is the path of a PEM file that is trusted besides the system's authorities, or empty.
  WebSocket(const QUrl& url, const QString& certificate);
  ~WebSocket();

  bool IsOpen() const;
  bool IsSecure() const;
  bool HasEnded() const { return ended; }
  void Send(const QByteArray& bytes);
  // Does nothing unless it is open.
  void Close();
  std::vector<Event> TakeEvents() { return std::exchange(events, {}); }

  int framesSent = 0;
  int framesReceived = 0;

 private:
  void End(Event event);

  std::unique_ptr<QWebSocket> socket;
  std::vector<Event> events;
  bool closing = false, ended = false;
};
