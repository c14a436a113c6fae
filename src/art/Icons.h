#pragma once

#include <QStringList>

#include "Drawing.h"

// Currencies, features, stats, skills and signs, by the names of the files in art/icon: "potato".
Drawing DrawIcon(const QString& id);
QStringList IconIds();
