/*
 * Packs a record's text with a salted hash into a gzip stream, unpacks and checks it, and replaces
 * files by way of a draft that is synced and then renamed over the target. Copies worth keeping
 * get numbered names beside the save. A marker behind their stream stays with them, so that one is
 * still recognised after the player has moved it back to the save's own name.
 */
#include "SaveFile.h"

#include <fcntl.h>
#include <sys/file.h>
#include <sys/stat.h>
#include <unistd.h>
#include <zlib.h>

#include <QCryptographicHash>
#include <QDir>
#include <QFileInfo>
#include <cstdio>

namespace {

// Every build that reads the same saves needs the same salt.
constexpr char korvelSalt[] = "~khBGaVLUY=Ur0>ZnIMGy+62GXwc//f=dxY-hWViR+k@%@Xk";
static_assert(sizeof(korvelSalt) == 48 + 1);

// SHA-256 gives 32 bytes; Base64 turns each started group of 3 into 4 characters, so 11 groups
// make 44.
constexpr int tagLength = 44;
constexpr qsizetype longestText = 16 << 20;
// The added 16 makes zlib write and expect a gzip header instead of its own.
constexpr int gzip = 16 + MAX_WBITS;
// Stands behind the stream, where no reader looks.
constexpr char keptAside[] = "kept aside";

QByteArray Tag(QByteArrayView text) {
  QCryptographicHash hash(QCryptographicHash::Sha256);
  hash.addData(korvelSalt);
  hash.addData(text);
  return hash.result().toBase64();
}

Bytef* Bytes(const char* data) {
  return reinterpret_cast<Bytef*>(const_cast<char*>(data));
}

// A save may be a link into a folder that is shared or backed up, and stays one.
QString TargetOf(const QString& path) {
  // Empty while the file doesn't exist, as before the first save; then the path itself is used.
  const QString target = QFileInfo(path).canonicalFilePath();
  return target.isEmpty() ? path : target;
}

// Lies beside the link's target, as a rename can't cross from one file system to another.
QString DraftOf(const QString& path) {
  return TargetOf(path) + QStringLiteral(".writing");
}

// A full disk takes a part of the bytes without an error; only the next attempt fails.
bool WriteWhole(int file, QByteArrayView bytes) {
  while (!bytes.isEmpty()) {
    const ssize_t written = write(file, bytes.data(), bytes.size());
    if (written < 0 && errno == EINTR) continue;
    // Writing nothing counts as a failure too, or the loop might never end.
    if (written <= 0) return false;
    bytes = bytes.sliced(written);
  }
  // Without this the rename could reach the disk before the bytes do.
  return fsync(file) == 0;
}

// "path.reason", "path.reason2" and so on.
QString AsideName(const QString& path, const char* reason, int number) {
  return path + '.' + reason + (number > 1 ? QString::number(number) : QString());
}

}  // namespace

QByteArray Pack(const QByteArray& text) {
  QByteArray payload = text + Tag(text);
  z_stream stream{};
  deflateInit2(&stream, Z_DEFAULT_COMPRESSION, Z_DEFLATED, gzip, MAX_MEM_LEVEL, Z_DEFAULT_STRATEGY);
  // With room for the worst case, a single call of deflate finishes the stream, and no loop is
  // needed.
  QByteArray bytes(deflateBound(&stream, payload.size()), Qt::Uninitialized);
  stream.next_in = Bytes(payload.constData());
  stream.avail_in = payload.size();
  stream.next_out = Bytes(bytes.data());
  stream.avail_out = bytes.size();
  deflate(&stream, Z_FINISH);
  bytes.truncate(stream.total_out);
  deflateEnd(&stream);
  return bytes;
}

std::optional<QByteArray> Unpack(const QByteArray& bytes) {
  QByteArray payload;
  z_stream stream{};
  inflateInit2(&stream, gzip);
  stream.next_in = Bytes(bytes.constData());
  stream.avail_in = bytes.size();
  int state = Z_OK;
  // The limit is checked after each block of 64 KiB, so a small file can't fill the memory. A
  // stream that is cut short or damaged ends the loop with an error state. What follows a complete
  // stream isn't read, which is why the marker does no harm.
  while (state == Z_OK && payload.size() <= longestText) {
    char block[1 << 16];
    stream.next_out = Bytes(block);
    stream.avail_out = sizeof(block);
    state = inflate(&stream, Z_NO_FLUSH);
    payload.append(block, sizeof(block) - stream.avail_out);
  }
  inflateEnd(&stream);
  if (state != Z_STREAM_END || payload.size() > longestText || payload.size() < tagLength) return {};

  const QByteArray tag = payload.last(tagLength);
  payload.chop(tagLength);
  if (tag != Tag(payload)) return {};
  return payload;
}

std::optional<QByteArray> ReadFile(const QString& path) {
  QFile file(path);
  if (!file.open(QIODevice::ReadOnly)) return {};
  const QByteArray bytes = file.readAll();
  // A read that fails halfway gives nothing, not the part that was read.
  return file.error() == QFile::NoError ? std::optional(bytes) : std::nullopt;
}

bool ReplaceFile(const QString& link, const QByteArray& bytes, int mode) {
  const QString path = TargetOf(link);
  const QString folder = QFileInfo(path).path();
  const QByteArray draft = QFile::encodeName(DraftOf(path));
  if (!QDir().mkpath(folder)) return false;
  const int file = open(draft.constData(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, mode);
  if (file < 0) return false;
  const bool whole = WriteWhole(file, bytes);
  // Closing can still report a failed write, so it is checked before the draft takes the file's
  // place.
  if (close(file) != 0 || !whole ||
      std::rename(draft.constData(), QFile::encodeName(path).constData()) != 0) {
    RemoveDraft(path);
    return false;
  }

  // The new name is safe only when the folder itself is on the disk.
  const int handle = open(QFile::encodeName(folder).constData(), O_RDONLY | O_DIRECTORY);
  // From here on the new content already has the name: false means only that it might not outlast
  // a power cut.
  if (handle < 0) return false;
  const bool safe = fsync(handle) == 0;
  close(handle);
  return safe;
}

void RemoveDraft(const QString& path) {
  QFile::remove(DraftOf(path));
}

bool IsMissing(const QString& path) {
  struct stat entry;
  // Looks at the link itself, so one whose target is gone doesn't count as missing.
  return lstat(QFile::encodeName(path).constData(), &entry) != 0 && errno == ENOENT;
}

bool ReserveFolder(const QString& folder) {
  QDir().mkpath(folder);
  // Stays open for as long as the program runs.
  const int handle = open(QFile::encodeName(folder).constData(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
  // Only a lock held elsewhere gives false. A folder that can't be opened or locked for another
  // reason doesn't stop the game.
  return handle < 0 || flock(handle, LOCK_EX | LOCK_NB) == 0 || errno != EWOULDBLOCK;
}

bool SetAside(const QString& path) {
  int number = 1;
  while (QFile::exists(AsideName(path, "unreadable", number))) ++number;
  const QString aside = AsideName(path, "unreadable", number);
  if (!QFile::rename(path, aside)) return false;
  qWarning("A save can't be read and is kept as %s", qUtf8Printable(aside));
  return true;
}

std::optional<QString> CopyAside(const QString& path) {
  const auto bytes = ReadFile(path);
  return bytes ? KeepAside(path, *bytes) : std::nullopt;
}

std::optional<QString> KeepAside(const QString& path, const QByteArray& bytes,
                                 const std::function<bool(const QByteArray&)>& needed) {
  const QByteArray marked = IsPutBack(bytes) ? bytes : bytes + keptAside;
  for (int number = 1;; ++number) {
    const QString aside = AsideName(path, "replaced", number);
    const auto there = ReadFile(aside);
    // Passes over a name whose file can't be read, or holds other bytes that are still needed. So
    // the same bytes kept twice share one file, and if `replaced` is needed but `replaced2` isn't,
    // the second is overwritten.
    if (QFile::exists(aside) && there != marked && (!there || needed(*there))) continue;
    return ReplaceFile(aside, marked) ? std::optional(QFileInfo(aside).fileName()) : std::nullopt;
  }
}

void MarkAside(const QString& path) {
  for (int number = 1;; ++number) {
    const QString aside = AsideName(path, "replaced", number);
    const auto bytes = ReadFile(aside);
    if (!bytes) return;
    // Files that bear the marker are left alone, so a repeated call changes nothing.
    if (!IsPutBack(*bytes)) ReplaceFile(aside, *bytes + keptAside);
  }
}

bool IsPutBack(const QByteArray& bytes) {
  return bytes.endsWith(keptAside);
}
