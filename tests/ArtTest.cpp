/*
 * Checks that the drawn pictures are complete, can be told apart and leave the room that the game
 * needs. Art is fetched by family and id or by path, then examined as SVG text, as painted pixels
 * or by its bounding box. The farmer is compared as SVG, so an outfit given as text has to yield
 * the same layers as one given as fields. For the scenery, painted rows and distances between map
 * spots are measured. Where a test holds a Logged, it is created before the drawing starts, so
 * that messages from the drawing are in it.
 */
#include "Art.h"

#include <gmock/gmock.h>

#include <QHash>

#include "Farmer.h"
#include "Logged.h"
#include "Scenery.h"

using testing::ElementsAre;

TEST(Art, EveryPictureIsWholeAndOneOfItsOwn) {
  const Logged log;
  const QStringList framed{"icon", "cart", "gear", "pet"};  // the others may run over their edge
  for (const ArtFamily& family : ArtFamilies()) {
    // Starts afresh for each family, so likeness counts only within one; the id kept beside the
    // pixels names the twin in the failure message.
    QHash<QByteArray, QString> seen;
    for (const QString& id : family.ids()) {
      SCOPED_TRACE(qPrintable(family.name + '/' + id));
      const Drawing drawing = family.draw(id);
      EXPECT_FALSE(drawing.IsEmpty() || drawing.Svg().contains("var("));
      if (framed.contains(family.name)) {
        const QRectF room = QRectF({}, drawing.Box()).adjusted(-4, -4, 4, 4);  // Bounds() is a bit generous
        EXPECT_TRUE(room.contains(drawing.Bounds())) << "is cut";
      }
      if (family.name == "farmer" || family.name == "gear") continue;  // some outfits share a glove
      const QImage image = drawing.Paint({96, 96});
      // The constructor copies the pixels, so the key stays valid after the image is gone.
      const QByteArray picture(reinterpret_cast<const char*>(image.constBits()), image.sizeInBytes());
      // The lookup by seen[picture] is evaluated only when the expectation fails, so it adds no
      // empty entry on the normal path.
      EXPECT_FALSE(seen.contains(picture)) << "looks like " << qPrintable(seen[picture]);
      seen.insert(picture, id);
    }
  }
  EXPECT_EQ(log.Text(), "");
}

TEST(Art, PartsKeepTheirGradientsAndTakeTheirColours) {
  // The same part is added twice, with and without a skin, so the colour given to the first must
  // not spread to the second.
  const QByteArray svg = Drawing()
                             .Add("potato/body-round", {{"skin", "#123456"}})
                             .Add("potato/body-round", {}, "translate(4 0)")
                             .Svg();
  EXPECT_TRUE(svg.contains("fill=\"#123456\""));
  EXPECT_TRUE(svg.contains("fill=\"#d9a35b\""));
}

TEST(Art, WhatDoesNotExistIsReportedOnceAndPaintsNothing) {
  const Logged log;
  const char* const paths[] = {"potato/370",     "potato/370",  "potato/portal-x", "nobody/1",
                               "farmer/dance-0", "scenery/0",   "scenery/82",      "scenery/1010",
                               "scenery/map-10", "gear/hat-132"};
  for (const char* path : paths) {
    const QImage image = PaintArt(path, {8, 8});
    EXPECT_EQ(image.size(), QSize(8, 8));
    EXPECT_EQ(image.pixel(4, 4), 0u);
  }
  // Ten paths of which the first two are equal make nine lines, one for each distinct path.
  EXPECT_EQ(log.lines.size(), std::size(paths) - 1) << log.Text();
}

TEST(Farmer, AnIdDressesHimLayerByLayer) {
  // The look fills weapon, shield, gloves, chest and shoes with 9, while the hat's own 4 goes
  // before it.
  EXPECT_EQ(
      DrawFarmer("rest-0?look=9&hat=4&job=2").Svg(),
      DrawFarmer({.job = 2, .weapon = 9, .hat = 4, .shield = 9, .gloves = 9, .chest = 9, .shoes = 9}).Svg());
}

TEST(Farmer, SomeOutfitsHaveWingsAnAuraOrATwoHandedWeapon) {
  QList<int> wings, auras, twoHanded;
  for (int look = 0; look <= farmerLooks; ++look) {
    if (WingsOf(look)) wings << look;
    if (AuraOf(look)) auras << look;
    if (IsTwoHanded(look)) twoHanded << look;
  }
  EXPECT_THAT(wings, ElementsAre(51, 76, 85, 89, 90, 91, 92, 101, 113, 114, 115, 116, 117, 118, 119, 125, 126,
                                 127, 128, 129, 130, 131));
  EXPECT_THAT(auras, ElementsAre(90, 91, 92, 118, 119, 124, 125, 128, 129, 130, 131));
  EXPECT_THAT(twoHanded, ElementsAre(44, 64, 87, 91, 92, 121, 122, 123, 125, 126, 127, 128, 129, 130, 131));
  EXPECT_EQ(WingsOf(131), 22);
  EXPECT_EQ(AuraOf(91), 2);
}

// What stands behind the lanes stays below the upper displays, and the lower edge never hides a fighter.
TEST(Scenery, TheLayersLeaveRoomForTheFight) {
  // The first and last that have anything painted on them.
  const auto rows = [](const QString& id, int width) {
    const QImage image = DrawScenery(id).Paint({width, 0});
    int first = image.height(), last = -1;
    for (int y = 0; y < image.height(); ++y)
      for (int x = 0; x < image.width(); ++x)
        if (image.pixelColor(x, y).alpha() > 8) first = qMin(first, y), last = y;
    return std::pair(first, last);
  };
  for (int area : {1, 9, 18, 27, 36, 45, 54, 63, 72, 81, 1009}) {
    const QString id = QString::number(area);
    EXPECT_EQ(rows(id + "-back", 192), std::pair(0, 71)) << area;
    for (const Thing& thing : ThingsOf(area))
      EXPECT_GE(thing.Foot().y() + ThingBox(thing.part).top() * thing.Scale(), 76) << thing.part;
    EXPECT_GT(rows(id + "-front", 1920).first, 0) << area << ": too low for what grows there";
  }
}

TEST(Scenery, TheMapsButtonsHaveRoom) {
  for (int world = 1; world <= 9; ++world)
    for (int a = 1; a <= 9; ++a)
      for (int b = 1; b < a; ++b) {
        const QPointF apart = AreaSpot(world, a) - AreaSpot(world, b);
        // The larger of the two distances counts: spots 150 apart in one direction may share a
        // row, but 149 in both is too near.
        EXPECT_GE(qMax(qAbs(apart.x()), qAbs(apart.y())), 150) << world << ": " << a << ", " << b;
      }
}
