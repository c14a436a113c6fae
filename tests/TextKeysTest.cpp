/*
 * Holds the keys written in the sources against the keys of the English texts. One side comes from
 * the JSON files, where an object of owners holds objects of slots, joined to "Owner.Slot"; the
 * other comes from a pattern run over the files in src. Both need their files in reach: the texts
 * as a resource, the sources relative to the working directory.
 */
#include <gmock/gmock.h>

#include <QDirIterator>
#include <QJsonDocument>
#include <QJsonObject>
#include <QRegularExpression>
#include <set>

namespace {

// A file that can't be opened reads as empty. For a text that is a JSON error, and for sources the
// count of found keys shows it.
QByteArray Contents(const QString& path) {
  QFile file(path);
  return file.open(QIODevice::ReadOnly) ? file.readAll() : QByteArray();
}

// Every key of the English texts.
std::set<QString> EnglishKeys() {
  std::set<QString> keys;
  for (QDirIterator files(":/text/en", {"*.json"}); files.hasNext();) {
    const QString path = files.next();
    QJsonParseError error;
    const QJsonObject owners = QJsonDocument::fromJson(Contents(path), &error).object();
    EXPECT_FALSE(error.error) << qPrintable(path) << " at byte " << error.offset << ": "
                              << qPrintable(error.errorString());
    for (const QString& owner : owners.keys()) {
      for (const QString& slot : owners[owner].toObject().keys()) {
        const QString key = owner + '.' + slot;
        EXPECT_TRUE(keys.insert(key).second)
            << qPrintable(key) << " stands in a second file, " << qPrintable(path);
      }
    }
  }
  return keys;
}

// A key is any "Owner.Slot" in quotes, in a call or a table. One that the code goes on to complete has to be
// the beginning of a key; the windows' test sees it whole.
TEST(TextKeys, ThatTheCodeNamesExist) {
  const std::set<QString> keys = EnglishKeys();
  // The second group tells how the key goes on: with a %1, with a + behind the quote, or not at
  // all. The + is tried before the bare quote, which would otherwise match first and pass a
  // beginning off as a whole key. The lookahead leaves out file names such as "Text.h".
  const QRegularExpression named(
      R"re("([A-Z]\w+\.(?!(?:h|qml|inc|fields|json|svg|png)")(?:[A-Za-z_][\w.\[\]]*)?)(%\d[^"]*"|"\)?\s*\+|"))re");
  const QRegularExpression comment("(^| )// .*", QRegularExpression::MultilineOption);
  // In sorted order the first key not less than the start is the one that begins with it, if there
  // is such a key.
  const auto begins = [&](const QString& start) {
    return keys.lower_bound(start) != keys.end() && keys.lower_bound(start)->startsWith(start);
  };
  int found = 0;
  for (QDirIterator files("src", {"*.cpp", "*.h", "*.qml"}, QDir::Files, QDirIterator::Subdirectories);
       files.hasNext();) {
    const QString path = files.next();
    const QString code = QString(Contents(path)).remove(comment);
    for (const QRegularExpressionMatch& match : named.globalMatch(code)) {
      ++found;
      const QString key = match.captured(1);
      const bool whole = match.captured(2) == "\"" && !key.endsWith('.') && !key.endsWith('[');
      // A whole key may also name a list, whose entries stand in the texts as "Owner.Slot[...".
      if (whole ? keys.contains(key) || begins(key + '[') : begins(key)) continue;
      ADD_FAILURE_AT(qPrintable(path), code.left(match.capturedStart()).count('\n') + 1)
          << "No text in text/en " << (whole ? "has the key " : "has a key that begins with ")
          << qPrintable(key);
    }
  }
  EXPECT_GT(found, 100) << "The sources weren't found";
}

}  // namespace
