#include "Speaker.h"

#include <QAudioSink>
#include <QGuiApplication>
#include <QMediaDevices>
#include <algorithm>
#include <array>

#include "Instrument.h"
#include "Mixer.h"

namespace {

constexpr int latencyMilliseconds = 60;

class Stream : public QIODevice {
 public:
  explicit Stream(Mixer& mixer) : mixer(mixer) { open(ReadOnly); }
  bool isSequential() const override { return true; }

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

Speaker::~Speaker() {
  quit();
  wait();
}

void Speaker::run() {
  const QAudioDevice device = QMediaDevices::defaultAudioOutput();
  if (device.isNull()) return;
  QAudioFormat format;
  format.setSampleRate(samplesPerSecond);
  format.setChannelCount(2);
  format.setSampleFormat(QAudioFormat::Int16);
  Stream stream(mixer);
  QAudioSink sink(device, format);
  sink.setBufferSize(format.bytesForDuration(1000 * latencyMilliseconds));
  sink.start(&stream);
  // A phone in the pocket is silent.
  connect(qGuiApp, &QGuiApplication::applicationStateChanged, &sink, [&](Qt::ApplicationState state) {
    if (state <= Qt::ApplicationHidden) {
      sink.suspend();
    } else {
      sink.resume();
    }
  });
  exec();
}
