#pragma once

#include <QMutex>
#include <QStringList>

// What the game logs while this lives.
struct Logged {
  Logged() { lines.clear(); }
  ~Logged() { qInstallMessageHandler(before); }
  std::string Text() const { return lines.join('\n').toStdString(); }

  static inline QStringList lines;
  const QtMessageHandler before =
      qInstallMessageHandler([](QtMsgType, const QMessageLogContext&, const QString& line) {
        static QMutex mutex;  // pictures and saves have threads of their own
        const QMutexLocker lock(&mutex);
        lines << line;
      });
};
