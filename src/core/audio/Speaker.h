#pragma once

#include <QIODevice>
#include <QSemaphore>
#include <QThread>

class Mixer;
class QLocalSocket;

// Lets the device play what the mixer gives, on a thread of its own, so that a slow frame is never heard.
// The device, or its server, may come later or be lost for a while.
class Speaker : public QThread {
 public:
  explicit Speaker(Mixer& mixer);
  ~Speaker() override { Stop(); }

  // False if Qt still waits for a device that has gone, which it does for ever.
  bool Stop();

 protected:
  void run() override;

 private:
  bool AwaitServer(QLocalSocket& server);

  Mixer& mixer;
  QSemaphore closing;
  bool serverFound = false;
};
