#include "Speaker.h"

#include <QAudioSink>
#include <QGuiApplication>
#include <QLocalSocket>
#include <QMediaDevices>
#include <QTimer>
#include <algorithm>
#include <array>
#include <memory>
#include <utility>

#include "Instrument.h"
#include "Mixer.h"

namespace {

// With less, PipeWire crackles while other programs are busy.
constexpr int latencyMilliseconds = 120;

// Until Qt has found a lost server and its devices again.
constexpr int restMilliseconds = 4000;

class Stream : public QIODevice {
 public:
  // Qt's own buffer would delay each sound by up to 85 ms more.
  explicit Stream(Mixer& mixer) : mixer(mixer) { open(ReadOnly | Unbuffered); }
  bool isSequential() const override { return true; }
  // There is always more. Told otherwise, new versions of Qt never read any, and old ones drain the stream
  // after a gap, and PipeWire may never play on.
  qint64 bytesAvailable() const override { return 1 << 20; }

 protected:
  qint64 readData(char* data, qint64 size) override {
    auto* samples = reinterpret_cast<qint16*>(data);
    const auto frames = static_cast<int>(size / (2 * sizeof(qint16)));
    std::array<float, 512> read;
    for (int done = 0; done < frames;) {
      const int now = std::min<int>(frames - done, read.size() / 2);
      mixer.Read(read.data(), now);
      for (int i = 0; i < 2 * now; ++i) *samples++ = static_cast<qint16>(32767 * read[i]);
      done += now;
    }
    return frames * 2 * sizeof(qint16);
  }
  qint64 writeData(const char*, qint64) override { return -1; }

 private:
  Mixer& mixer;
};

}  // namespace

Speaker::Speaker(Mixer& mixer) : mixer(mixer) {
  start();
}

bool Speaker::Stop() {
  quit();  // first, or the thread may go back to its rest before it hears of the end
  closing.release();
  return wait(3000);
}

// Qt looks for the sound server when it is first asked, and once more in this thread, 3 seconds after a loss.
// If there is none then, it never does again, and new versions abort at the next sink; so the thread rests
// until there is one, or a minute if it may be elsewhere. False then, and when the game ends.
bool Speaker::AwaitServer(QLocalSocket& server) {
  const QString folder = qEnvironmentVariable("XDG_RUNTIME_DIR");
  if (folder.isEmpty() || qEnvironmentVariableIsSet("PULSE_SERVER")) return false;
  for (int seconds = 0; serverFound || seconds < 60; ++seconds) {
    server.connectToServer(folder + "/pulse/native");
    if (server.waitForConnected(1000)) return serverFound = true;
    if (closing.tryAcquire(1, 1000)) break;
  }
  return false;
}

void Speaker::run() {
  QAudioFormat format;
  format.setSampleRate(samplesPerSecond);
  format.setChannelCount(2);
  format.setSampleFormat(QAudioFormat::Int16);
  Stream stream(mixer);

  QLocalSocket server;
  std::unique_ptr<QAudioSink> sink;
  qint64 played = 0;
  bool lost = true;  // there is no sink, or it seems to have lost its server
  QTimer lookout;    // declared last, for it ends first: nothing calls when the others have gone
  const auto seeToSink = [&] {
    lookout.start(1000);  // sees a loss before Qt looks
    if (sink) {
      // One that has lost its server never plays on, though new versions of Qt call it active. One that was
      // only held up does so within the rest.
      const bool stopped = sink->state() == QAudio::StoppedState;
      const qint64 before = std::exchange(played, sink->processedUSecs());
      if (!stopped && played != before) {
        lost = false;
        return server.abort();
      }
      if (!lost) {
        lost = AwaitServer(server) || stopped;
        if (lost) lookout.start(restMilliseconds);
        return;
      }
      sink.reset();
    }
    const QAudioDevice device = QMediaDevices::defaultAudioOutput();
    if (device.isNull()) return;
    mixer.Stop(Mixer::Sounds);  // nobody has heard them in time
    sink = std::make_unique<QAudioSink>(device, format);
    sink->setBufferSize(format.bytesForDuration(1000 * latencyMilliseconds));
    sink->start(&stream);
    lost = false;
    server.abort();
  };
  // The server can go again within the rest.
  connect(&server, &QLocalSocket::disconnected, &lookout, [&] {
    if (!lost) return;
    AwaitServer(server);
    lookout.start(restMilliseconds);
  });
  AwaitServer(server);
  seeToSink();
  lookout.callOnTimeout(seeToSink);
  // A phone in the pocket is silent.
  connect(qGuiApp, &QGuiApplication::applicationStateChanged, &lookout, [&](Qt::ApplicationState state) {
    const bool silent = state <= Qt::ApplicationHidden;
    if (silent) lookout.stop();
    if (!silent && !lookout.isActive()) lookout.start();  // a change of windows puts no look off
    if (sink) silent ? sink->suspend() : sink->resume();
  });
  exec();
  if (sink) sink->stop();  // or it may still ask for more while it is destroyed, and Qt aborts
}
