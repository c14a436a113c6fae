#include <gmock/gmock.h>

#include <QCryptographicHash>
#include <QHash>

#include "Art.h"
#include "Potatoes.h"

using testing::IsEmpty;

namespace {

QStringList complaints;

// What the drawing system has to say while this lives: a part, picture or colour that doesn't exist.
struct Listening {
  Listening() {
    complaints.clear();
    old = qInstallMessageHandler(
        [](QtMsgType, const QMessageLogContext&, const QString& text) { complaints << text; });
  }
  ~Listening() { qInstallMessageHandler(old); }
  QtMessageHandler old;
};

}  // namespace

TEST(Art, PartsKeepTheirGradientsAndTakeTheirColours) {
  Drawing drawing({256, 256});
  drawing.Add("potato/body-round", {{"skin", "#123456"}}).Add("potato/body-round", {}, "translate(4 0)");
  const QByteArray svg = drawing.Svg();
  EXPECT_TRUE(svg.contains("fill=\"#123456\""));
  EXPECT_TRUE(svg.contains("fill=\"#d9a35b\""));
  EXPECT_FALSE(svg.contains("var("));
}

TEST(Art, EveryPotatoPaintsSomethingOfItsOwn) {
  const Listening listening;
  QHash<QByteArray, QString> seen;
  for (const QString& id : PotatoIds()) {
    const QImage image = DrawPotato(id).Paint({96, 96});
    const QByteArray picture(reinterpret_cast<const char*>(image.constBits()), image.sizeInBytes());
    const QByteArray print = QCryptographicHash::hash(picture, QCryptographicHash::Md5);
    EXPECT_FALSE(seen.contains(print)) << qPrintable(id + " looks like " + seen[print]);
    seen.insert(print, id);
    EXPECT_FALSE(DrawPotato(id).Svg().contains("var(")) << qPrintable(id);
  }
  EXPECT_THAT(complaints, IsEmpty()) << qPrintable(complaints.join('\n'));
}

TEST(Art, TheNumbersOfPotatoesFillEveryWorld) {
  EXPECT_EQ(PotatoKind(1, 0, 0), 1);
  EXPECT_EQ(PotatoKind(9, 3, 9) + 1, PotatoBoss(9));
  EXPECT_EQ(PotatoBoss(9), 369);
}

TEST(Art, WhatDoesNotExistIsReportedOnceAndPaintsNothing) {
  const Listening listening;
  for (const char* path : {"potato/370", "potato/370", "potato/portal-x", "nobody/1"}) {
    const QImage image = PaintArt(path, {8, 8});
    EXPECT_EQ(image.size(), QSize(8, 8));
    EXPECT_EQ(image.pixel(4, 4), 0u);
  }
  EXPECT_EQ(complaints.size(), 3) << qPrintable(complaints.join('\n'));
}
