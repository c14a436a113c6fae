/*
 * Checks the painted scenery through DrawScenery and the map's AreaSpot, without a window or a
 * running game. Pictures are painted at 192 by 72 and compared byte by byte, or reduced to the
 * range of rows they cover. The last test needs no picture: it measures the distances between the
 * map's buttons.
 */
#include "Scenery.h"

#include <gmock/gmock.h>

#include <QHash>

namespace {

// The rows of the strip, 0 to 71, that have anything painted on them.
std::pair<int, int> PaintedRows(const QString& id) {
  const QImage image = DrawScenery(id).Paint({192, 72});
  // An empty picture gives {72, -1}, which passes the lower limits of 8 and 64 below; a -back
  // layer must give exactly {0, 71}.
  int first = 72, last = -1;
  for (int y = 0; y < 72; ++y)
    for (int x = 0; x < 192; ++x)
      if (image.pixelColor(x, y).alpha() > 8) first = qMin(first, y), last = y;
  return {first, last};
}

}  // namespace

TEST(Scenery, EveryPlaceAndMapIsAPictureOfItsOwn) {
  // Static, because the handler may not capture: Qt takes a plain function pointer.
  static QStringList complaints;
  complaints.clear();
  const auto old = qInstallMessageHandler(
      [](QtMsgType, const QMessageLogContext&, const QString& text) { complaints << text; });
  QHash<QByteArray, QString> seen;
  for (const QString& id : SceneryIds()) {
    const QImage image = DrawScenery(id).Paint({192, 72});
    const QByteArray picture(reinterpret_cast<const char*>(image.constBits()), image.sizeInBytes());
    EXPECT_FALSE(seen.contains(picture)) << qPrintable(id + " looks like " + seen[picture]);
    seen.insert(picture, id);
  }
  qInstallMessageHandler(old);
  EXPECT_EQ(seen.size(), 81 + 10 + 9 + 1);
  EXPECT_THAT(complaints, testing::IsEmpty()) << qPrintable(complaints.join('\n'));
  EXPECT_TRUE(DrawScenery("0").IsEmpty() && DrawScenery("82").IsEmpty() && DrawScenery("map-10").IsEmpty());
}

// What stands behind the lanes stays below the upper displays, and the lower edge never hides a fighter.
TEST(Scenery, TheLayersLeaveRoomForTheFight) {
  for (int area : {1, 9, 18, 27, 36, 45, 54, 63, 72, 81, 1009}) {
    const QString id = QString::number(area);
    EXPECT_EQ(PaintedRows(id + "-back"), std::pair(0, 71)) << area;
    EXPECT_GE(PaintedRows(id + "-ground").first, 8) << area;
    EXPECT_GE(PaintedRows(id + "-front").first, 64) << area;
  }
}

TEST(Scenery, TheMapsButtonsHaveRoom) {
  for (int world = 1; world <= 9; ++world)
    for (int a = 1; a <= 9; ++a)
      for (int b = 1; b < a; ++b) {
        const QPointF apart = AreaSpot(world, a) - AreaSpot(world, b);
        // One direction is enough: 150 across and 0 down passes, 149 and 149 doesn't.
        EXPECT_GE(qMax(qAbs(apart.x()), qAbs(apart.y())), 150) << world << ": " << a << ", " << b;
      }
}
