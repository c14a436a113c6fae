#pragma once

#include <QByteArray>
#include <QString>
#include <functional>
#include <optional>

// A save's bytes: the record's text and its tag, compressed.
QByteArray Pack(const QByteArray& text);
// The text; nothing if a single character of it has changed, or if it is longer than any save.
std::optional<QByteArray> Unpack(const QByteArray& bytes);

// A whole file, or nothing.
std::optional<QByteArray> ReadFile(const QString& path);
// Writes a file whole. However the program or the machine ends, the old or the new content is there.
bool ReplaceFile(const QString& path, const QByteArray& bytes, int mode = 0666);
// Removes what a run that was killed while it replaced this file has left beside it.
void RemoveDraft(const QString& path);

// True only if the system says that there is no such file, not if it can't be reached.
bool IsMissing(const QString& path);

// Keeps a folder for this running game alone, as two would overwrite each other's saves; false if another
// game has it.
bool ReserveFolder(const QString& folder);

// Gives a file that can't be read another name, so that no later save overwrites it.
[[nodiscard]] bool SetAside(const QString& path);
// Keeps a copy of a file that another game is about to replace, never over an earlier one, and tells its
// name.
std::optional<QString> CopyAside(const QString& path);
// The same for bytes that are in no file yet. They replace the first copy that isn't `needed` any more.
std::optional<QString> KeepAside(
    const QString& path, const QByteArray& bytes,
    const std::function<bool(const QByteArray& copy)>& needed = [](auto&) { return true; });
// A farm that the player has swapped out counts as kept so, too.
void MarkAside(const QString& path);
// Whether the player has put back what was kept so.
bool IsPutBack(const QByteArray& bytes);
