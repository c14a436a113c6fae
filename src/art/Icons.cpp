/*
 * Draws an icon from the file of its name and lists the names there are.
 */
#include "Icons.h"

#include <QDir>

Drawing DrawIcon(const QString& id) {
  Drawing drawing({96, 96});
  // An unknown name gives an empty drawing here, before Add could look for the file and warn.
  if (IconIds().contains(id)) drawing.Add("icon/" + id);
  return drawing;
}

QStringList IconIds() {
  // The folder is read once, at the first call, and the names are kept without their ending.
  static const QStringList ids = QDir(":/art/icon").entryList().replaceInStrings(".svg", "");
  return ids;
}
