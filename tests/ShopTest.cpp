/*
 * Tests purchases first on the shop's own logic, then on the tiles and buttons that a window shows
 * for it. ShopTest selects a tile, buys it and reads the outcome mostly from PD, which holds the
 * stocks and some of the levels. ShopViewTest adds a real window, finds items by the properties
 * they have and clicks in their middle; Settle brings the window up to date after a change. The
 * last test looks up the bonus drawings without a shop.
 */
#include <gmock/gmock.h>

#include <QFile>
#include <QQuickWindow>
#include <QTest>

#include "BonusID.h"
#include "EquipmentBonus.h"
#include "NewGame.h"
#include "SampleShop.h"
#include "Screens.h"

namespace {

using enum SampleShop::Row;

struct ShopTest : testing::Test, NewGame {
  bool Buy(int row) {
    shop.Select(shop.Tiles[row]);
    return shop.ClickBuy();
  }

  SampleShop shop{GM};
};

TEST_F(ShopTest, APurchasePaysRaisesAndTakesEffect) {
  PD.CurrentMilkBD = 100;
  PD.PerkCurrentBD = 7;
  for (int row : {Capped, Capped, Endless, Once, ForSkulls}) EXPECT_TRUE(Buy(row)) << row;
  EXPECT_EQ(PD.CurrentMilkBD, 100 - 10 - 10 - 2 - 1);  // 10.5 is rounded to even
  EXPECT_EQ(PD.PerkCurrentBD, 0);
  EXPECT_EQ(PD.WAPAttackBuff, 2);
  EXPECT_EQ(PD.CowShopHPBonus, 1);
  EXPECT_THAT(shop.list, testing::ElementsAre(0, 0, 1, 0, 0, 0, 1));
  EXPECT_EQ(shop.effects, 2);
  EXPECT_EQ(shop.Tiles[Endless]->Price(), 200);
  EXPECT_EQ(shop.Tiles[Capped]->NextBonus(), "7.5%");
}

TEST_F(ShopTest, ThePurchaseItselfRefuses) {
  PD.CurrentMilkBD = 1000;
  // Capped ends at 3 levels, so it is full here.
  PD.WAPAttackBuff = 3;
  // Nothing has been selected yet.
  EXPECT_FALSE(shop.ClickBuy());
  for (int row : {Capped, Late, Free, Secret, ForSkulls, InLockedGroup}) EXPECT_FALSE(Buy(row)) << row;
  EXPECT_EQ(PD.CurrentMilkBD, 1000);
  EXPECT_EQ(shop.Tiles[InLockedGroup]->Requirement(), "Reach \n3-1-50");

  PD.AscensionCount = 3;
  // Area 19 is the 3-1 of the requirement: two worlds of nine areas and one more.
  PD.BestArea = 19;
  for (int row : {Late, InLockedGroup}) EXPECT_TRUE(Buy(row)) << row;
}

TEST_F(ShopTest, AStockIsRoundedButNeverEndsBelowZero) {
  // A stock of 9.4 counts as 9, short of the price of 10, and one that isn't a number buys
  // nothing. 9.6 counts as 10, and what is left is 0, not -0.4.
  for (double stock : {9.4, std::nan("")}) {
    PD.CurrentMilkBD = stock;
    EXPECT_FALSE(Buy(Capped)) << stock;
  }
  PD.CurrentMilkBD = 9.6;
  EXPECT_TRUE(Buy(Capped));
  EXPECT_EQ(PD.CurrentMilkBD, 0);
}

TEST_F(ShopTest, ATranscendenceLeavesAShare) {
  PD.CowShopHPBonus = 25;
  PD.WAPAttackBuff = 1;
  shop.Tiles[Once]->Raise();
  shop.KeepOnTranscendence(0.5);
  // Halves go down: 25 * 0.5 = 12.5 leaves 12, and 1 * 0.5 leaves 0. Once isn't shared and keeps
  // its level.
  EXPECT_EQ(PD.CowShopHPBonus, 12);
  EXPECT_EQ(PD.WAPAttackBuff, 0);
  EXPECT_EQ(shop.Tiles[Once]->Level(), 1);
}

struct ShopViewTest : ShopTest {
  ShopViewTest() {
    QObject::connect(&screens, &QQmlEngine::warnings, [](const QList<QQmlError>& warnings) {
      for (const QQmlError& warning : warnings) ADD_FAILURE() << qPrintable(warning.toString());
    });
    window.resize(1140, 400);
    window.show();
    view = shop.Show(screens, window.contentItem(), {0, 0, 1140, 400});
    Settle();
  }

  void Settle() {
    // First game time, then 20 milliseconds for Qt's events; the grab forces a frame, so that
    // items are laid out before they are looked up.
    Wait(0.06);
    QTest::qWait(20);
    window.grabWindow();
  }

  static void Collect(QQuickItem* item, const char* property, QList<QQuickItem*>& found) {
    // Parents come before their children, and siblings in the order of childItems, so
    // Tiles()[Capped] relies on the tiles standing there in the order of the rows.
    if (item->isVisible() && item->property(property).isValid()) found << item;
    for (QQuickItem* child : item->childItems()) Collect(child, property, found);
  }
  QList<QQuickItem*> With(const char* property) const {
    QList<QQuickItem*> found;
    Collect(view, property, found);
    return found;
  }
  QList<QQuickItem*> Tiles() const { return With("level"); }
  static QPoint Middle(const QQuickItem* item) {
    return item->mapToScene(item->boundingRect().center()).toPoint();
  }

  Screens screens{GM};
  QQuickWindow window;
  QQuickItem* view = nullptr;
};

TEST_F(ShopViewTest, AHeldButtonBuysUpToTheCapAndGoes) {
  PD.CurrentMilkBD = 1000;
  QTest::mouseClick(&window, Qt::LeftButton, {}, Middle(Tiles()[Capped]));
  Settle();
  ASSERT_EQ(With("gain").size(), 1);
  const QPoint button = Middle(With("gain")[0]);
  QTest::mousePress(&window, Qt::LeftButton, {}, button);
  EXPECT_TRUE(QTest::qWaitFor([&] { return Settle(), With("gain").isEmpty(); }, 20'000));
  EXPECT_EQ(PD.WAPAttackBuff, 3);

  // The hold has ended: it doesn't go on with the next selection.
  shop.Select(shop.Tiles[Endless]);
  QTest::qWait(600);
  QTest::mouseRelease(&window, Qt::LeftButton, {}, button);
  EXPECT_EQ(PD.CowShopHPBonus, 0);
}

TEST_F(ShopViewTest, OnlyTilesInSightExist) {
  EXPECT_EQ(Tiles().size(), 7);
  shop.Tiles[Once]->Raise();
  shop.hideMaxed = true;
  Settle();
  EXPECT_EQ(Tiles().size(), 6);

  shop.OpenPage(1);
  // Asked before the window has settled: even for a moment a long page must not have more than 20
  // tiles.
  EXPECT_LE(Tiles().size(), 20);
  Settle();
  EXPECT_THAT(Tiles().size(), testing::AllOf(testing::Ge(10), testing::Le(20)));
}

TEST(BonusIcon, EveryBonusHasItsDrawing) {
  const auto expectDrawn = [](auto iconOf, int first, int last) {
    for (int bonus = first; bonus <= last; ++bonus) {
      // Number 0 gives the drawing to differ from; the texts are compared, not the pointers.
      EXPECT_STRNE(iconOf(bonus), iconOf(0)) << bonus;
      EXPECT_TRUE(QFile::exists(QStringLiteral(":/art/%1.svg").arg(iconOf(bonus)))) << iconOf(bonus);
    }
  };
  expectDrawn(BonusIcon, 1, BonusIDEnum::FREELOADERSPECIAL);
  expectDrawn(BonusIcon, BonusIDEnum::BRASS, BonusIDEnum::PLATINUM);
  expectDrawn(GainIcon, BonusID::POTATOGAIN, BonusID::SKULLPOWDERGAIN);
  expectDrawn(EquipmentBonusIcon, 1, EquipmentBonus::NUM - 1);
}

}  // namespace
