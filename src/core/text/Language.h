#pragma once

#include <QHash>
#include <QLocale>
#include <QMutex>
#include <QTranslator>

// The sentences of text/<language>/*.json by id. A message missing in a language falls back to English.
class Language : public QTranslator {
 public:
  Language();

  // By the saved index: 0 English, 1 German, 2 French, 3 Swedish, 4 Italian, 5 Chinese, 6 Japanese, 7 Korean,
  // 8 Russian, 9 Portuguese, 10 Spanish; any other is English.
  void Choose(int index);
  static QStringList Codes();  // of their folders
  static QStringList Names();  // each in its own words
  static int OfDevice(const QLocale& locale = QLocale::system());

  QString translate(const char* context, const char* id, const char* comment = nullptr,
                    int n = -1) const override;
  bool isEmpty() const override { return false; }

  using Messages = QHash<QByteArray, QString>;
  static Messages Read(const QString& code);

 private:
  const Messages english;
  Messages chosen;
  mutable QMutex choosing;  // Qt asks for its own texts on any thread
};
