#pragma once

#include <QStringList>

class Drawing;

// The pictures of loot: an item's frame and its material by rarity (0 to 26), and gems.

QString RarityColour(int tier);
QString RarityFrame(int tier);
QString MaterialPicture(int tier);

enum class GemColour { Yellow, Red, Green, Emerald, Purple, Blue, Cyan, White, Rose, Grey, Orange, Black };
QString ColourOf(GemColour colour);
// The rarer a gem (0 to 4), the finer its cut.
QString GemPicture(int rarity, GemColour colour);

// "frame-7", "material-7", "gem-2-11"
Drawing DrawTreasure(const QString& id);
QStringList TreasureIds();
