#include "DesktopSignIn.h"

#include <QRandomGenerator>

#include "SaveFile.h"

namespace {

using Bits = std::array<quint32, 4>;

QByteArray NewId() {
  Bits bits;
  QRandomGenerator::system()->generate(bits.begin(), bits.end());
  return QByteArray(reinterpret_cast<const char*>(bits.data()), sizeof(bits)).toHex();
}

bool IsId(const QByteArray& text) {
  return text.size() == 2 * sizeof(Bits) && QByteArray::fromHex(text).toHex() == text;
}

}  // namespace

PlayerUtil DesktopSignIn(const QString& folder, const QString& name) {
  const QString path = folder + "/player-id.txt";
  // A file that is there is never replaced: it may be the only key to a farm.
  if (IsMissing(path)) ReplaceFile(path, NewId() + '\n', 0600);
  const QByteArray id = ReadFile(path).value_or(QByteArray()).trimmed();
  if (IsId(id)) return {QString::fromLatin1(id), name.simplified()};
  qWarning("Nobody is signed in: %s holds no id that can be read", qUtf8Printable(path));
  return {};
}
