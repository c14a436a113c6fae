#pragma once

#include <QImage>
#include <QThreadPool>
#include <cstdint>
#include <functional>
#include <future>
#include <unordered_map>
#include <vector>

#include "Drawing.h"
#include "Farmer.h"

// A piece of the fight's picture, painted as large as it's shown and without the empty room around it.
struct Sprite {
  QImage image;
  QPointF corner;    // of the image, in pixels from the point on which the figure stands
  double scale = 1;  // pixels a unit
};

// All pictures of one figure.
using Sheet = std::vector<Sprite>;

// Where a sheet has what. Potatoes and their marks bend alike, so that they stay together.
namespace PotatoFrame {
constexpr int Stand = 0, Stands = 4;
constexpr int Walk = Stand + Stands, Walks = 8;
constexpr int WindUp = Walk + Walks;
constexpr int Lunge = WindUp + 1;
constexpr int Squashed = Lunge + 1;
constexpr int Springing = Squashed + 1;
}  // namespace PotatoFrame
namespace PeelFrame {
constexpr int Bits = 4, Turns = 8;
}
namespace FarmerSheet {
constexpr int Rest = 0, Rests = 4;
constexpr int Walk = Rest + Rests, Walks = 6;
constexpr int Attack = Walk + Walks, Attacks = 5;  // for each of the three moves
constexpr int Fall = Attack + 3 * Attacks, Falls = 4;
}  // namespace FarmerSheet
namespace BarFrame {
constexpr int Steps = 24;
enum Kind { Plain, Elite, Boss, BossElite };  // from Kind * (Steps + 1) on, empty to full
}  // namespace BarFrame

// `size` is the width of the drawing's box in units, `scale` the pixels a unit.
Sheet PaintPotato(const Drawing& drawing, double size, double scale);
Sheet PaintPeel(const QString& potato, double size, double scale);
Sheet PaintFarmer(const FarmerLook& look, double size, double scale);
Sheet PaintPet(const QString& pet, double size, double scale);
Sheet PaintBars(double scale);
Sheet PaintShadow(double width, double scale);
// `foot` is in parts of the box.
Sheet PaintPicture(const Drawing& drawing, double size, double scale, QPointF foot);
Sprite PaintNumber(const QString& text, const QColor& colour, double size, double scale);

// The sheets in use. They're painted beside the window's own threads, so that no frame waits for them.
class Sprites {
 public:
  Sprites();
  ~Sprites();

  // At the start of a frame: sheets of another scale are painted anew, and serve until then. Those that
  // have been idle for some of the game's `seconds` are dropped.
  void Begin(double scale, double seconds);
  double Scale() const { return scale; }

  // The sheet of this key, empty until it's painted. `paint` makes it: Sheet(double scale).
  template <class Paint>
  const Sheet& Get(uint32_t key, Paint&& paint) {
    Entry& entry = entries[key];
    entry.used = now;
    if (entry.coming.valid()) {
      Receive(entry);
    } else if (entry.scale != scale) {
      Order(entry, std::forward<Paint>(paint));
    }
    return entry.sheet;
  }
  // Has it painted once more, because it looks different now.
  void Renew(uint32_t key);

 private:
  struct Entry {
    Sheet sheet;
    std::future<Sheet> coming;
    double scale = 0;
    double used = 0;
  };
  void Receive(Entry& entry);
  void Order(Entry& entry, std::function<Sheet(double)> paint);

  std::unordered_map<uint32_t, Entry> entries;
  double scale = 1;
  double now = 0, swept = 0;
  QThreadPool painter;
};
