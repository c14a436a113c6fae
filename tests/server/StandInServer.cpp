/*
 * Runs a WebSocket server in the test's own thread, so nothing moves until the event loop turns,
 * as it does in `Settle`. The constructor lets every registered service set its answers; a frame
 * then goes from the socket through `Hear` to the answer for its type, which replies through
 * `Send`. `peer` is the game heard last and gets the replies, and the two frame counts let
 * `Settle` compare both ends.
 */
#include "StandInServer.h"

#include <QCoreApplication>
#include <QDeadlineTimer>
#include <QProcess>
#include <QSslKey>
#include <QThread>
#include <QtWebSockets/QWebSocket>
#include <QtWebSockets/QWebSocketServer>

#include "WebSocket.h"

namespace {

auto& Services() {
  // Built at the first call, so that a service in another file can register in whatever order the
  // files' globals are set up.
  static std::vector<void (*)(StandInServer&)> services;
  return services;
}

// A new key with its certificate, which this process trusts from now on unless it is a stranger's.
QSslConfiguration Certified(StandInServer::Line line) {
  static int made = 0;
  const QString host = line == StandInServer::TlsOfAnotherHost ? "DNS:elsewhere.invalid" : "IP:127.0.0.1";
  QProcess openssl;
  // `-keyout -` puts the key on the same output as the certificate, so `pem` holds both and is
  // read twice below.
  openssl.start("openssl", QString("req -x509 -newkey ec -pkeyopt ec_paramgen_curve:P-256 -nodes -days 2 "
                                   "-keyout - -subj /CN=stand-in-%1 -addext subjectAltName=%2")
                               .arg(++made)
                               .arg(host)
                               .split(' '));
  openssl.waitForFinished();
  const QByteArray pem = openssl.readAllStandardOutput();
  const QSslCertificate certificate(pem);
  if (certificate.isNull()) throw std::runtime_error("openssl made no certificate");

  QSslConfiguration configuration = QSslConfiguration::defaultConfiguration();
  if (line != StandInServer::TlsOfAStranger) {
    configuration.addCaCertificate(certificate);
    QSslConfiguration::setDefaultConfiguration(configuration);
  }
  // Set after the default configuration was stored, so it loosens only the server's end and leaves
  // the default's own verify mode alone.
  configuration.setPeerVerifyMode(QSslSocket::VerifyNone);  // players show none
  configuration.setLocalCertificate(certificate);
  configuration.setPrivateKey(QSslKey(pem, QSsl::Ec));
  return configuration;
}

}  // namespace

StandInService::StandInService(void (*offer)(StandInServer&)) {
  Services().push_back(offer);
}

StandInServer::StandInServer(Line line, quint16 port)
    : listener(std::make_unique<QWebSocketServer>(
          "stand-in", line == Plain ? QWebSocketServer::NonSecureMode : QWebSocketServer::SecureMode)) {
  if (line != Plain) listener->setSslConfiguration(Certified(line));
  if (!listener->listen(QHostAddress::LocalHost, port)) throw std::runtime_error("The server can't listen");
  connect(listener.get(), &QWebSocketServer::newConnection, this, &StandInServer::Accept);
  for (const auto offer : Services()) offer(*this);
}

StandInServer::~StandInServer() {
  Drop();
}

QUrl StandInServer::Url() const {
  return listener->serverUrl().resolved(QUrl("/socket"));
}

QByteArray StandInServer::Certificate() const {
  return listener->sslConfiguration().localCertificate().toPem();
}

void StandInServer::Accept() {
  if (!manyGames) Drop();
  QWebSocket* game = peer = listener->nextPendingConnection();
  connections += 1;
  framesSent = framesReceived = 0;
  // With several games connected, the one that speaks becomes `peer` before its request is
  // answered.
  connect(game, &QWebSocket::binaryMessageReceived, this, [this, game](const QByteArray& frame) {
    peer = game;
    Hear(frame);
  });
  connect(game, &QWebSocket::disconnected, this, [this, game] {
    peer = game;
    Drop();
  });
}

void StandInServer::Drop() {
  if (!peer) return;
  // Must come first: `abort` could otherwise emit `disconnected` and lead back into here. The
  // socket may be in the middle of a signal, hence `deleteLater`.
  peer->disconnect(this);
  peer->abort();
  std::exchange(peer, nullptr)->deleteLater();
}

void StandInServer::Answer(MessageType type, std::function<void(const Json&)> answer) {
  answers[type] = std::move(answer);
}

void StandInServer::Hear(const QByteArray& frame) {
  framesReceived += 1;
  // Recorded even while silent, so `Requests` also finds what got no answer.
  frames.push_back(frame);
  const Json envelope = Json::Parse(frame).value();
  const auto answer = answers.find(FromJson<MessageType>(envelope["type"]));
  if (!silent && answer != answers.end()) answer->second(envelope["data"]);
}

std::vector<Json> StandInServer::Requests(MessageType type) const {
  std::vector<Json> found;
  for (const QByteArray& frame : frames) {
    const Json envelope = Json::Parse(frame).value();
    if (FromJson<MessageType>(envelope["type"]) == type) found.push_back(envelope["data"]);
  }
  return found;
}

void StandInServer::Send(MessageType type, const Json& data) {
  SendBytes(Json(Json::Object{{"type", int(type)}, {"data", data}}).Written());
}

void StandInServer::SendBytes(const QByteArray& anything) {
  // Held messages aren't counted as sent, so `Settle` can come to rest while they wait.
  if (late) return held.push_back(anything);
  if (!peer) return;
  framesSent += 1;
  peer->sendBinaryMessage(anything);
}

void StandInServer::SendText(const QString& anything) {
  if (!peer) return;
  framesSent += 1;
  peer->sendTextMessage(anything);
}

void StandInServer::CatchUp() {
  // Must be cleared first, or `SendBytes` would hold the same messages again.
  late = false;
  for (const QByteArray& message : std::exchange(held, {})) SendBytes(message);
}

void StandInServer::Settle(const WebSocket* game) {
  const auto quiet = [&] {
    // Without a live game it is enough that `peer` is gone too; otherwise each side must have
    // received as many frames as the other has sent.
    if (!game || game->HasEnded()) return !peer;
    return game->IsOpen() && peer && game->framesSent == framesReceived && game->framesReceived == framesSent;
  };
  for (const QDeadlineTimer deadline(20'000); !quiet(); QThread::usleep(100)) {
    if (deadline.hasExpired()) throw std::runtime_error("The line doesn't come to rest");
    QCoreApplication::processEvents();
  }
}
