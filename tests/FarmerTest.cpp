/*
 * Checks the drawings of the farmer and his equipment without a game or a window. An id is turned
 * into a picture, and the result is judged by being empty or not, by its SVG text, or by the
 * messages that drawing causes.
 */
#include <gmock/gmock.h>

#include "Art.h"
#include "Farmer.h"

using testing::ElementsAre;
using testing::IsEmpty;

TEST(Farmer, EveryLookGearCartAndIconIsDrawnFromPartsThatExist) {
  // The list is static because a message handler is a plain function pointer and its lambda cannot
  // capture anything.
  static QStringList complaints;
  const QtMessageHandler old = qInstallMessageHandler(
      [](QtMsgType, const QMessageLogContext&, const QString& text) { complaints << text; });
  for (const ArtFamily& family : ArtFamilies()) {
    if (!QStringList{"farmer", "gear", "cart", "icon"}.contains(family.name)) continue;
    // Without this, a family with no ids would pass the loop below unnoticed.
    EXPECT_FALSE(family.ids().isEmpty()) << qPrintable(family.name);
    for (const QString& id : family.ids())
      EXPECT_FALSE(family.draw(id).IsEmpty()) << qPrintable(family.name + "/" + id);
  }
  // The old handler comes back before the result is judged, or messages of later tests would end
  // up in this list.
  qInstallMessageHandler(old);
  EXPECT_THAT(complaints, IsEmpty()) << qPrintable(complaints.join('\n'));
}

// The look dresses him from weapon to shoes, and the hat given after it replaces that one part. A
// pose that does not exist gives an empty drawing.
TEST(Farmer, AnIdDressesHimLayerByLayer) {
  EXPECT_EQ(
      DrawFarmer("rest-0?look=9&hat=4&job=2").Svg(),
      DrawFarmer({.job = 2, .weapon = 9, .hat = 4, .shield = 9, .gloves = 9, .chest = 9, .shoes = 9}).Svg());
  EXPECT_TRUE(DrawFarmer("handstand-0?look=9").IsEmpty());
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
  // Wings and auras are numbered in the order of the looks that have them: 131 is the 22nd in the
  // list above and 91 the second with an aura. Zero means none.
  EXPECT_EQ(WingsOf(131), 22);
  EXPECT_EQ(AuraOf(91), 2);
}
