#include "SaveFile.h"

#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>
#include <zlib.h>

#include <QCryptographicHash>
#include <QDir>
#include <QFileInfo>
#include <QSaveFile>

namespace {

// Every build that reads the same saves needs the same salt.
constexpr char korvelSalt[] = "~khBGaVLUY=Ur0>ZnIMGy+62GXwc//f=dxY-hWViR+k@%@Xk";
static_assert(sizeof(korvelSalt) == 48 + 1);

constexpr int tagLength = 44;
constexpr int gzip = 16 + MAX_WBITS;

QByteArray Tag(QByteArrayView text) {
  QCryptographicHash hash(QCryptographicHash::Sha256);
  hash.addData(korvelSalt);
  hash.addData(text);
  return hash.result().toBase64();
}

Bytef* Bytes(const char* data) {
  return reinterpret_cast<Bytef*>(const_cast<char*>(data));
}

}  // namespace

QByteArray Pack(const QByteArray& text) {
  QByteArray payload = text + Tag(text);
  z_stream stream{};
  deflateInit2(&stream, Z_DEFAULT_COMPRESSION, Z_DEFLATED, gzip, MAX_MEM_LEVEL, Z_DEFAULT_STRATEGY);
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
  while (state == Z_OK) {
    char block[1 << 16];
    stream.next_out = Bytes(block);
    stream.avail_out = sizeof(block);
    state = inflate(&stream, Z_NO_FLUSH);
    payload.append(block, sizeof(block) - stream.avail_out);
  }
  inflateEnd(&stream);
  if (state != Z_STREAM_END || payload.size() < tagLength) return {};

  const QByteArray tag = payload.last(tagLength);
  payload.chop(tagLength);
  if (tag != Tag(payload)) return {};
  return payload;
}

bool ReplaceFile(const QString& path, const QByteArray& bytes) {
  const QString folder = QFileInfo(path).path();
  QSaveFile file(path);
  if (!QDir().mkpath(folder) || !file.open(QIODevice::WriteOnly)) return false;
  file.write(bytes);
  if (!file.flush() || fsync(file.handle()) != 0 || !file.commit()) return false;

  // The new name is safe only when the folder itself is on the disk.
  const int handle = open(QFile::encodeName(folder).constData(), O_RDONLY | O_DIRECTORY);
  if (handle < 0) return false;
  const bool safe = fsync(handle) == 0;
  close(handle);
  return safe;
}

bool ReserveFolder(const QString& folder) {
  QDir().mkpath(folder);
  // Stays open for as long as the program runs.
  const int handle = open(QFile::encodeName(folder).constData(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
  return handle < 0 || flock(handle, LOCK_EX | LOCK_NB) == 0 || errno != EWOULDBLOCK;
}

void SetAside(const QString& path) {
  QString aside = path + QStringLiteral(".unreadable");
  for (int i = 2; QFile::exists(aside); ++i) aside = QStringLiteral("%1.unreadable%2").arg(path).arg(i);
  if (QFile::rename(path, aside)) qWarning("A save can't be read and is kept as %s", qUtf8Printable(aside));
}
