/*
 * Keeps the texts of the chosen language in front of the English ones and answers Qt's lookups by
 * id, which Text starts through qtTrId. Choose reads a language's JSON files and swaps the new
 * table in under a mutex that translate takes too, so a lookup meets either the old table or the
 * new one. English is read once, by the constructor, and fills in for ids that the chosen table
 * lacks.
 */
#include "Language.h"

#include <QCoreApplication>
#include <QDir>
#include <QFile>
#include <QJsonDocument>
#include <QJsonObject>
#include <QRegularExpression>
#include <algorithm>
#include <iterator>

#include "Text.h"

namespace {

struct Entry {
  const char* code;
  QLocale::Language language;
  const char* name;
};

// The position is the index that Choose takes and OfDevice returns, and Codes and Names keep the
// same order. English has to stay first, as index 0 is the fallback.
const Entry languages[] = {
    {"en", QLocale::English, "English"},  {"de", QLocale::German, "Deutsch"},
    {"fr", QLocale::French, "Français"},  {"sv", QLocale::Swedish, "Svenska"},
    {"it", QLocale::Italian, "Italiano"}, {"zh", QLocale::Chinese, "中文"},
    {"ja", QLocale::Japanese, "日本語"},  {"ko", QLocale::Korean, "한국어"},
    {"ru", QLocale::Russian, "Русский"},  {"pt", QLocale::Portuguese, "Português"},
    {"es", QLocale::Spanish, "Español"},
};

// Chinese and Japanese break between any two letters. A sentence's last letter doesn't get a line of its own,
// and a number keeps its counter. Names are left to `Words` and `Markup::Wordwise`, which go by their length.
void KeepTogether(QString& text) {
  constexpr int longestName = 14;
  if (text.size() <= longestName) return;
  // Both alternatives match an empty place between two characters, so the replacement inserts a
  // joiner and removes nothing. Punctuation and tags after the last letter are skipped, and a
  // closing brace counts as a digit because a placeholder such as {0} may become a number.
  static const QRegularExpression within(
      R"((?<=[ぁ-ヿ一-鿿])(?=[ぁ-ヿ一-鿿](\p{P}|<[^>]*>)*$)|(?<=[0-9}])(?=[つ一-鿿]))",
      QRegularExpression::MultilineOption);
  static const QRegularExpression spaceWithin("(?<=[0-9}]) (?=[一-鿿])");
  text.replace(within, wordJoiner).replace(spaceWithin, QChar(QChar::Nbsp));
}

}  // namespace

Language::Language() : english(Read("en")) {}

void Language::Choose(int index) {
  // Index 0 and any index out of range leave the table empty, and every lookup then ends at
  // English.
  const bool other = index > 0 && index < int(std::size(languages));
  Messages messages = other ? Read(languages[index].code) : Messages();
  for (QString& message : messages) KeepTogether(message);
  {
    // The files have been read by now, so lookups wait just for the swap. The old table is freed
    // after the lock is released.
    const QMutexLocker lock(&choosing);
    chosen.swap(messages);
  }

  // Dates are written in the chosen language, and in the way of the device's country if it speaks it.
  const QLocale::Language language = languages[other ? index : 0].language;
  QLocale::setDefault(QLocale::system().language() == language ? QLocale::system() : QLocale(language));
}

QStringList Language::Codes() {
  QStringList codes;
  for (const Entry& entry : languages) codes << entry.code;
  return codes;
}

QStringList Language::Names() {
  QStringList names;
  for (const Entry& entry : languages) names << entry.name;
  return names;
}

int Language::OfDevice(const QLocale& locale) {
  // The country doesn't matter: a Brazilian device gets Portuguese.
  const auto found = std::find_if(std::begin(languages), std::end(languages),
                                  [&](const Entry& entry) { return entry.language == locale.language(); });
  return found == std::end(languages) ? 0 : int(found - languages);
}

QString Language::translate(const char*, const char* id, const char*, int) const {
  const QByteArray key = QByteArray::fromRawData(id, qstrlen(id));
  // Held until the text is copied out, since the iterator points into the table that Choose may
  // swap away.
  const QMutexLocker lock(&choosing);
  const auto found = chosen.find(key);
  return found != chosen.end() ? *found : english.value(key);
}

Language::Messages Language::Read(const QString& code) {
  Messages messages;
  for (const QFileInfo& room : QDir(QStringLiteral(":/text/") + code).entryInfoList()) {
    QFile file(room.filePath());
    if (!file.open(QIODevice::ReadOnly)) continue;
    const QJsonObject owners = QJsonDocument::fromJson(file.readAll()).object();
    // Broken JSON gives an empty object, so the file is reported and the others still load.
    if (owners.isEmpty()) qWarning("The texts of %s can't be read", qUtf8Printable(room.filePath()));
    for (auto owner = owners.begin(); owner != owners.end(); ++owner) {
      // An owner "Shop" with a slot "Ended" becomes the id "Shop.Ended". An owner that isn't an
      // object adds nothing.
      const QJsonObject sentences = owner->toObject();
      for (auto slot = sentences.begin(); slot != sentences.end(); ++slot)
        messages.insert((owner.key() + u'.' + slot.key()).toUtf8(), slot->toString());
    }
  }
  return messages;
}

QString Text(const char* id) {
  return qtTrId(id);
}
