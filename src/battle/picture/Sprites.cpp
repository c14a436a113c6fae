/*
 * Paints the fight's figures, bars, shadows and numbers as sprites cropped to their visible
 * pixels, and keeps the finished sheets by key. A painter's order of pushing is the order of the
 * frame constants in the header, so the two must change together. Begin sets the scale and time
 * for a frame; after it, Get either orders a sheet from the pool's one thread or collects a
 * finished one, and returns what it has meanwhile. The painters run on that thread, while the
 * entries are touched only by the caller's.
 */
#include "Sprites.h"

#include <QFont>
#include <QPainter>
#include <QPainterPath>
#include <cmath>

#include "Pets.h"
#include "Potatoes.h"

namespace {

constexpr double keptFor = 60;  // seconds that a sheet may be idle

const QColor ink("#3b2a20");

// Without the empty room around it.
Sprite Cut(const QImage& image, QPointF foot, double scale) {
  // These start inverted, so the first visible pixel sets all four, and a right still at -1 means
  // that nothing was visible. Rows are read as 32-bit pixels, so the image must have such a
  // format.
  int left = image.width(), right = -1, top = image.height(), bottom = -1;
  for (int y = 0; y < image.height(); ++y) {
    const QRgb* line = reinterpret_cast<const QRgb*>(image.constScanLine(y));
    for (int x = 0; x < image.width(); ++x) {
      if (qAlpha(line[x]) == 0) continue;
      left = std::min(left, x);
      right = std::max(right, x);
      top = std::min(top, y);
      // Rows come from top to bottom, so the latest one with a visible pixel is the lowest and
      // needs no comparison.
      bottom = y;
    }
  }
  if (right < 0) return {};
  const QRect full(left, top, right - left + 1, bottom - top + 1);
  // The corner keeps the figure in place after cropping: with the foot at (50, 92) and the first
  // visible pixels at column 30 and row 10, it's (-20, -82).
  return {image.copy(full), full.topLeft() - foot, scale};
}

QImage Empty(double width, double height) {
  QImage image(std::ceil(width), std::ceil(height), QImage::Format_ARGB32_Premultiplied);
  // A new QImage holds undefined pixels, so it must be cleared before anything is blended onto it.
  image.fill(Qt::transparent);
  return image;
}

// How a potato is bent, about the point on which it stands.
struct Bend {
  double turn = 0;  // degrees
  double wide = 1;
  double high = 1;
  double hop = 0;  // parts of its box
};

// In the order of PotatoFrame.
std::vector<Bend> Bends() {
  // The four standing frames, a slow breath that ends as it began.
  std::vector<Bend> bends = {{}, {0, 1.01, 0.985}, {0, 1.02, 0.97}, {0, 1.01, 0.985}};
  for (int i = 0; i < PotatoFrame::Walks; ++i) {  // a step to each side
    // The sine leans the potato to either side while its absolute value lifts it twice a round. At
    // i = 2 it's turned by 6 degrees, 0.98 wide, 1.03 high and hops 0.035 of its box; at i = 6
    // only the turn changes, to -6.
    const double phase = 2 * M_PI * i / PotatoFrame::Walks, up = std::fabs(std::sin(phase));
    bends.push_back({6 * std::sin(phase), 1.04 - 0.06 * up, 0.95 + 0.08 * up, 0.035 * up});
  }
  // WindUp, Lunge, Squashed and Springing, in this order.
  bends.insert(bends.end(), {{9, 1.03, 0.97}, {-15, 0.98, 1.03}, {4, 1.16, 0.8}, {2, 0.95, 1.06}});
  return bends;
}

// `drawn` is larger than `pixels`, so that it stays sharp.
Sprite Bent(const QImage& drawn, double pixels, QPointF foot, const Bend& bend, double scale) {
  // Room for what turning and stretching push out of the box; Cut removes the rest. For 100 pixels
  // the image gets 150, and a foot at (50, 92) moves to (75, 117).
  const double margin = 0.25 * pixels;
  const QPointF there = foot + QPointF(margin, margin);
  QImage image = Empty(pixels + 2 * margin, pixels + 2 * margin);
  QPainter painter(&image);
  painter.setRenderHint(QPainter::SmoothPixmapTransform);
  // The painter applies these to the drawing in reverse: it's stretched about the foot, then
  // turned about it, then moved into place. The hop is left out of the foot given to Cut, so a
  // hopping figure floats above its point instead of pulling the point up.
  painter.translate(there - QPointF(0, bend.hop * pixels));
  painter.rotate(bend.turn);
  painter.scale(bend.wide, bend.high);
  painter.drawImage(QRectF(-foot, QSizeF(pixels, pixels)), drawn);
  painter.end();
  return Cut(image, there, scale);
}

}  // namespace

Sheet PaintPotato(const Drawing& drawing, double size, double scale) {
  static const std::vector<Bend> bends = Bends();
  const double pixels = size * scale;
  const QImage drawn = drawing.Paint(QSize(1, 1) * std::ceil(2 * pixels));
  Sheet sheet;
  for (const Bend& bend : bends)
    sheet.push_back(Bent(drawn, pixels, {0.5 * pixels, 0.92 * pixels}, bend, scale));
  return sheet;
}

Sheet PaintPeel(const QString& potato, double size, double scale) {
  const double pixels = size * scale;
  Sheet sheet;
  // Names count from 1 but places from 0: bit 3 at turn 2 stands at 2 * 8 + 2 = 18 and is turned
  // by 90 degrees. The pieces turn about their middle, since they don't stand.
  for (int bit = 1; bit <= PeelFrame::Bits; ++bit) {
    const Drawing drawing = DrawPotato(QString("%1/peel-%2").arg(potato).arg(bit));
    const QImage drawn = drawing.Paint(QSize(1, 1) * std::ceil(2 * pixels));
    for (int turn = 0; turn < PeelFrame::Turns; ++turn)
      sheet.push_back(
          Bent(drawn, pixels, {0.5 * pixels, 0.5 * pixels}, {360.0 * turn / PeelFrame::Turns}, scale));
  }
  return sheet;
}

Sheet PaintFarmer(const FarmerLook& look, double size, double scale) {
  const double pixels = size * scale;
  Sheet sheet;
  // FarmerFrames must give the counts that FarmerSheet states (4, 6, three times 5, 4), or all
  // later poses shift.
  for (const char* pose : {"rest", "walk", "attack1", "attack2", "attack3", "fall"})
    for (int frame = 0; frame < FarmerFrames(pose); ++frame)
      sheet.push_back(Cut(DrawFarmer(look, pose, frame).Paint(QSize(1, 1) * std::ceil(pixels)),
                          {0.48 * pixels, 0.92 * pixels}, scale));
  return sheet;
}

Sheet PaintPet(const QString& pet, double size, double scale) {
  Sheet sheet;
  for (int frame = 0; frame < petFrames; ++frame)
    sheet.push_back(PaintPicture(DrawPet(QString("%1/%2").arg(pet).arg(frame)), size, scale, {0.5, 0.92})[0]);
  return sheet;
}

Sheet PaintPicture(const Drawing& drawing, double size, double scale, QPointF foot) {
  // The size is the width, and the height follows the box: 50 units of a 200 by 100 box at scale 2
  // become 100 by 50 pixels.
  const QSizeF pixels(size * scale, size * scale * drawing.Box().height() / drawing.Box().width());
  const QSize whole(std::ceil(pixels.width()), std::ceil(pixels.height()));
  return {Cut(drawing.Paint(whole), {foot.x() * pixels.width(), foot.y() * pixels.height()}, scale)};
}

Sheet PaintShadow(double size, double scale) {
  const double width = size * scale, height = 0.26 * width;
  QImage image = Empty(width, height);
  QPainter painter(&image);
  // Squeezes the round gradient into an ellipse, so it's described as a circle of the full width.
  painter.scale(1, height / width);
  QRadialGradient soft(width / 2, width / 2, width / 2);
  soft.setColorAt(0.45, QColor(59, 42, 32, 80));
  soft.setColorAt(1, QColor(59, 42, 32, 0));
  painter.fillRect(QRectF(0, 0, width, width), soft);
  return {{image, {-width / 2, -height / 2}, scale}};
}

// A trough with what is left in it. Special potatoes have a golden one, bosses a large one with a crown.
Sheet PaintBars(double scale) {
  Sheet sheet;
  // The order must be that of BarFrame::Kind, with 25 pictures for each: a half full Boss bar is
  // at 2 * 25 + 12 = 62.
  for (const int kind : {BarFrame::Plain, BarFrame::Elite, BarFrame::Boss, BarFrame::BossElite}) {
    const bool boss = kind == BarFrame::Boss || kind == BarFrame::BossElite;
    const bool elite = kind == BarFrame::Elite || kind == BarFrame::BossElite;
    const QSizeF size = boss ? QSizeF(150, 16) : QSizeF(elite ? 52 : 46, elite ? 10 : 8);
    const QColor frame = elite ? QColor("#f6c945") : boss ? QColor("#f7e3b5") : ink;
    // The room must hold the crown, which rises 14 units above the trough plus half its pen's
    // width.
    const double line = boss ? 3 : elite ? 2.5 : 2, room = 16;
    for (int step = 0; step <= BarFrame::Steps; ++step) {
      QImage image = Empty((size.width() + 2 * room) * scale, (size.height() + 2 * room) * scale);
      QPainter painter(&image);
      painter.setRenderHint(QPainter::Antialiasing);
      painter.scale(scale, scale);
      painter.translate(room, room);
      const QRectF trough({}, size);
      const auto round = [&](const QRectF& box, const QColor& colour) {
        painter.setPen(Qt::NoPen);
        painter.setBrush(colour);
        painter.drawRoundedRect(box, box.height() / 2, box.height() / 2);
      };
      if (frame != ink) round(trough.adjusted(-1.5, -1.5, 1.5, 1.5), ink);
      round(trough, frame);
      const QRectF inside = trough.adjusted(line, line, -line, -line);
      round(inside, QColor("#6b4630"));
      if (step > 0) {
        // Never narrower than it's high, so that its ends stay round. A plain bar is 42 by 4
        // inside: step 1 would be 1.75 wide and becomes 4, step 12 is 21.
        const double width = std::max(inside.height(), inside.width() * step / BarFrame::Steps);
        round({inside.topLeft(), QSizeF(width, inside.height())}, QColor("#d9483b"));
        painter.setOpacity(0.35);
        round(QRectF(inside.topLeft(), QSizeF(width, inside.height() * 0.45)), QColor("#fff4dc"));
        painter.setOpacity(1);
      }
      if (boss) {
        const double x = size.width() / 2;
        const QPolygonF crown = {{x - 13, 3}, {x - 15, -11}, {x - 7, -5}, {x, -14},
                                 {x + 7, -5}, {x + 15, -11}, {x + 13, 3}};
        painter.setPen(QPen(ink, 2.5, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
        painter.setBrush(QColor("#f6c945"));
        painter.drawPolygon(crown);
      }
      painter.end();
      // The foot is the middle of the trough's lower edge, whether or not there is a crown.
      sheet.push_back(Cut(image, QPointF(room + size.width() / 2, room + size.height()) * scale, scale));
    }
  }
  return sheet;
}

Sprite PaintNumber(const QString& text, const QColor& colour, double size, double scale) {
  QFont font("Nunito");
  font.setWeight(QFont::Black);
  // Qt refuses a pixel size of zero or less.
  font.setPixelSize(std::max(1, qRound(size * scale)));
  QPainterPath letters;
  letters.addText(0, 0, font, text);
  // Half of the pen's width falls outside the letters. At size 20 and scale 2 the line is 8
  // pixels, 4 of them outside, and the box grows by 8 on each side.
  const double line = 0.2 * size * scale;
  const QRectF box = letters.boundingRect().adjusted(-line, -line, line, line);
  QImage image = Empty(box.width(), box.height());
  QPainter painter(&image);
  painter.setRenderHint(QPainter::Antialiasing);
  painter.translate(-box.topLeft());
  painter.strokePath(letters, QPen(ink, line, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
  // Filled after the outline, to cover the half of it that lies within the letters.
  painter.fillPath(letters, colour);
  return {image, {-box.width() / 2, -box.height()}, scale};
}

Sprites::Sprites() {
  // One thread paints the sheets one after another, in the order in which they were asked for.
  painter.setMaxThreadCount(1);
}
Sprites::~Sprites() {
  // Sheets not yet begun are given up; otherwise the pool's destructor would wait for all of them.
  painter.clear();
}

void Sprites::Begin(double wanted, double seconds) {
  scale = wanted;
  now = seconds;
  // Looks for idle sheets only every 7.5 seconds. The distance is taken without its sign, so a
  // clock that jumps back also leads to a sweep.
  if (std::fabs(now - swept) < keptFor / 8) return;
  swept = now;
  // Ends the references that Get returned for these entries. One still being painted can go too:
  // its job finishes and nobody collects the result.
  std::erase_if(entries, [this](const auto& entry) { return std::fabs(now - entry.second.used) > keptFor; });
}

void Sprites::Renew(uint32_t key) {
  // No wanted scale is 0, so the next Get orders it anew, or, if a sheet is under way, the one
  // after that has arrived. The old sheet serves until then, and unknown keys are ignored.
  if (const auto entry = entries.find(key); entry != entries.end()) entry->second.scale = 0;
}

void Sprites::Order(Entry& entry, std::function<Sheet(double)> paint) {
  // Noted when ordered, not when received: if the scale changes meanwhile, the sheet is still
  // accepted and then ordered again.
  entry.scale = scale;
  // Shared, because a promise can't be copied as a stored function may need to be, and so that it
  // outlives a dropped entry.
  const auto promise = std::make_shared<std::promise<Sheet>>();
  entry.coming = promise->get_future();
  // The scale is copied for the job, since the member may change before it runs. For the same
  // reason `paint` must own whatever it uses.
  painter.start([promise, paint = std::move(paint), scale = scale] { promise->set_value(paint(scale)); });
}

void Sprites::Receive(Entry& entry) {
  // A wait of zero only asks, so the frame isn't held up. Taking the result leaves the future
  // invalid, which lets Get order again.
  if (entry.coming.wait_for(std::chrono::seconds(0)) == std::future_status::ready)
    entry.sheet = entry.coming.get();
}
