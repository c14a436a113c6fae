#pragma once

#include <QStringList>

#include "Drawing.h"

Drawing DrawPotato(const QString& id);
QStringList PotatoIds();
