/*
 * Turns the signals of a QWebSocket into a list of events that the owner fetches when it likes.
 * The constructor sets the limits, wires the signals and then opens the line; the handlers add to
 * the list, and End also marks the connection as over. Send and Close both ask IsOpen first, so
 * they do nothing before the line is up or once it is closing.
 */
#include "WebSocket.h"

#include <QtWebSockets/QWebSocket>

#include "SaveFile.h"

WebSocket::WebSocket(const QUrl& url, const QString& certificate) : socket(std::make_unique<QWebSocket>()) {
  constexpr quint64 largestMessage = 4 << 20;  // thirty times both saves of a late game
  QWebSocket* line = socket.get();
  line->setMaxAllowedIncomingMessageSize(largestMessage);
  line->setMaxAllowedIncomingFrameSize(largestMessage);
  QObject::connect(line, &QWebSocket::connected, [this] { events.push_back({Opened}); });
  QObject::connect(line, &QWebSocket::textMessageReceived, [this] { ++framesReceived; });
  QObject::connect(line, &QWebSocket::binaryMessageReceived, [this](const QByteArray& bytes) {
    ++framesReceived;
    events.push_back({Message, bytes});
  });
  QObject::connect(line, &QWebSocket::disconnected, [this] { End({Closed}); });
#if QT_VERSION < QT_VERSION_CHECK(6, 5, 0)
  const auto failed = qOverload<QAbstractSocket::SocketError>(&QWebSocket::error);
#else
  const auto failed = &QWebSocket::errorOccurred;
#endif
  // A server that hangs up is reported by Qt as an error, too, but counts here as Closed and not
  // as Failed.
  QObject::connect(line, failed, [this](QAbstractSocket::SocketError error) {
    const bool orderly = error == QAbstractSocket::RemoteHostClosedError;
    End({orderly ? Closed : Failed, socket->errorString().toUtf8()});
  });
  if (!certificate.isEmpty()) {
    QSslConfiguration trust = QSslConfiguration::defaultConfiguration();
    trust.addCaCertificates(QSslCertificate::fromData(ReadFile(certificate).value_or(QByteArray())));
    line->setSslConfiguration(trust);
  }
  line->open(url);
}

WebSocket::~WebSocket() {
  // Cuts the signals first, so that closing can't call a handler on an object that is being
  // destroyed.
  socket->disconnect();
  Close();
}

void WebSocket::End(Event event) {
  ended = true;
  events.push_back(std::move(event));
}

bool WebSocket::IsOpen() const {
  return !closing && !ended && socket->state() == QAbstractSocket::ConnectedState;
}

bool WebSocket::IsSecure() const {
  return socket->requestUrl().scheme() == "wss";
}

void WebSocket::Send(const QByteArray& bytes) {
  if (!IsOpen()) return;
  ++framesSent;
  socket->sendBinaryMessage(bytes);
}

void WebSocket::Close() {
  if (!IsOpen()) return;
  closing = true;  // new versions of Qt stay connected until the server has answered
  socket->close();
}
