#pragma once

#include <QByteArray>
#include <QString>
#include <optional>

// A save's bytes: the record's text and its tag, compressed.
QByteArray Pack(const QByteArray& text);
// The text; nothing if a single character of it has changed.
std::optional<QByteArray> Unpack(const QByteArray& bytes);

// Writes a file whole. However the program or the machine ends, the old or the new content is there.
bool ReplaceFile(const QString& path, const QByteArray& bytes);

// Keeps a folder for this running game alone, as two would overwrite each other's saves; false if another
// game has it.
bool ReserveFolder(const QString& folder);

// Gives a file that can't be read another name, so that no later save overwrites it.
void SetAside(const QString& path);
