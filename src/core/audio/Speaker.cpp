#include "Speaker.h"

#include <QAudioSink>
#include <QGuiApplication>
#include <QLocalSocket>
#include <QMediaDevices>
#include <QTimer>
#include <algorithm>
#include <array>
#include <memory>

#include "Instrument.h"
#include "Mixer.h"

namespace {

// With less, PipeWire crackles while other programs are busy.
constexpr int latencyMilliseconds = 120;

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

// Qt looks for the sound server when it is first asked, and once more in this thread after a loss. If there
// is none then, it never does again; so the thread rests until there is one, or a minute if it may be
// elsewhere.
void Speaker::AwaitServer() {
  const QString folder = qEnvironmentVariable("XDG_RUNTIME_DIR");
  if (folder.isEmpty() || qEnvironmentVariableIsSet("PULSE_SERVER")) return;
  for (int seconds = 0; seconds < 60; ++seconds) {
    QLocalSocket server;
    server.connectToServer(folder + "/pulse/native");
    if (server.waitForConnected(1000) || closing.tryAcquire(1, 1000)) return;
  }
}

void Speaker::run() {
  QAudioFormat format;
  format.setSampleRate(samplesPerSecond);
  format.setChannelCount(2);
  format.setSampleFormat(QAudioFormat::Int16);
  Stream stream(mixer);

  QTimer lookout;
  lookout.setInterval(2000);
  std::unique_ptr<QAudioSink> sink;
  const auto seeToSink = [&] {
    if (sink && sink->state() != QAudio::StoppedState) return;
    AwaitServer();
    if (sink) {
      // One that has lost its server doesn't recover. Qt still names the devices of then, and hears of the
      // new ones before the next look.
      sink.reset();
      return lookout.start();
    }
    const QAudioDevice device = QMediaDevices::defaultAudioOutput();
    if (device.isNull()) return;
    mixer.Stop(Mixer::Sounds);  // nobody has heard them in time
    sink = std::make_unique<QAudioSink>(device, format);
    sink->setBufferSize(format.bytesForDuration(1000 * latencyMilliseconds));
    sink->start(&stream);
  };
  seeToSink();
  lookout.callOnTimeout(seeToSink);
  lookout.start();
  // A phone in the pocket is silent.
  connect(qGuiApp, &QGuiApplication::applicationStateChanged, &lookout, [&](Qt::ApplicationState state) {
    const bool silent = state <= Qt::ApplicationHidden;
    silent ? lookout.stop() : lookout.start();
    if (sink) silent ? sink->suspend() : sink->resume();
  });
  exec();
  if (sink) sink->stop();  // or it may still ask for more while it is destroyed, and Qt aborts
}
