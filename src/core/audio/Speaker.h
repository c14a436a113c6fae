#pragma once

#include <QIODevice>
#include <QThread>

class Mixer;

// Lets the device play what the mixer gives, on a thread of its own, so that a slow frame is never heard.
// On a machine without a sound device it does nothing.
class Speaker : public QThread {
 public:
  explicit Speaker(Mixer& mixer);
  ~Speaker() override;

 protected:
  void run() override;

 private:
  Mixer& mixer;
};
