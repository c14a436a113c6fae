/*
 * Draws the part of the talent tree that is in sight and answers where its nodes lie. Read
 * condenses the game's record into a Look and emits grown when that differs from the last one;
 * moving, zooming or showing more sections emits moved, and both signals ask for a repaint.
 * Foliage is worked out once, for class 1 around the origin, and turned into place for the other
 * classes. Watch has to run before the first paint, since lines and nodes find their state in look
 * by their row in the table.
 */
#include "TalentTreeView.h"

#include <QPainter>
#include <QPainterPath>
#include <numbers>
#include <random>

#include "Art.h"
#include "BattleTalents.h"
#include "TalentTexts.h"

using namespace Talents;

namespace {

constexpr double step = 88;  // units between two nodes
constexpr double sheetRadius = 26.5 * step;
// Sheet places count from the top left corner, node places from the trunk, so the trunk is added
// wherever a node place becomes a sheet place.
constexpr QPointF trunk(sheetRadius, sheetRadius);
// In a section, in steps.
constexpr QPointF emblem(0, 3), heart(0, 4.7), cloud(0, 20.1);

const QColor ink("#3b2a20"), paper("#fff4dc"), gold("#f6c945"), bark("#8a5a3a"), wood("#e6c88f");
const QColor sky("#9fd3e6"), shadow("#22301f");
const QColor classColours[] = {"#7fae45", "#d9483b", "#3fae94", "#e89a30", "#4f93d0", "#a866b0"};

// name() yields #rrggbb, so an alpha value would be lost here.
QColor Blend(const QColor& colour, const QColor& other, double part) {
  return QColor(Mix(colour.name(), other.name(), part));
}

// The y of a section grows outward from the trunk, unlike the sheet's, which grows downward;
// InSection does the turning.
QPointF OnSheet(int job, QPointF place) {
  return trunk + step * InSection(job, place);
}

// Worked out once and indexed by ID. Entry 0 belongs to no node, and Start or an ID above lastID
// would fall outside the array, so callers have to check for those first.
QPointF MiddleOf(int id) {
  static const auto middles = [] {
    std::array<QPointF, lastID + 1> middles;
    for (const Node& node : Nodes()) middles[node.ID()] = trunk + step * node.Place();
    return middles;
  }();
  return middles[id];
}

// Relies on the order of Kind, where each size is followed by its second-tier twin: BigT2 is above
// Big and below Giant, so it gets 40.
double RadiusOf(Kind kind) {
  return kind >= Giant ? 52 : kind >= Big ? 40 : 30;
}

QRectF Around(QPointF middle, double radius) {
  return {middle - QPointF(radius, radius), QSizeF(2 * radius, 2 * radius)};
}

// Turns run clockwise from the top: 0 is up, 0.25 right, 0.5 down.
QPointF Polar(double radius, double turns) {
  return radius * QPointF(std::sin(2 * std::numbers::pi * turns), -std::cos(2 * std::numbers::pi * turns));
}

// The foliage

// Around the trunk, for the first section.
struct Foliage {
  QPolygonF crown, tip, cloud;
  // The same bushes with a radius 9 units larger, painted beneath in ink so that a border shows.
  QPolygonF crownEdge, tipEdge;
  QList<QPolygonF> leaves;
};

// The outline of round bushes in these places, as seen from a place among them.
QPolygonF Outline(const QList<QPointF>& places, double radius, QPointF middle) {
  // Sends 240 rays out from the middle and keeps the farthest point where each leaves a bush. With
  // radius 5, a bush 10 along the ray and 3 beside it gives 10 + 4 = 14. Gaps nearer to the middle
  // are thereby covered, and a ray that meets no bush leaves its corner on the middle itself.
  constexpr int corners = 240;
  QPolygonF outline;
  for (int corner = 0; corner < corners; ++corner) {
    const QPointF ray = Polar(1, double(corner) / corners);
    double far = 0;
    for (const QPointF& place : places) {
      const double along = QPointF::dotProduct(place - middle, ray);
      const double beside = QLineF(middle + along * ray, place).length();
      if (beside < radius) far = std::max(far, along + std::sqrt(radius * radius - beside * beside));
    }
    outline << middle + far * ray;
  }
  return outline;
}

const Foliage& FoliageOfASection() {
  static const Foliage foliage = [] {
    QList<QPointF> inner{step * InSection(1, emblem)}, outer;
    for (const Node& node : Nodes())
      if (node.Class() == 1 && node.stats.first != ClassAttribute)
        (node.IsTier2() ? outer : inner) << step * node.Place();
    QList<QPointF> bushes = inner;
    // Extra bushes widen with the distance from the trunk: 10 steps up they stand 5 steps to
    // either side.
    for (double up = 2; up < 14; up += 0.5)
      for (const double side : {-0.5, 0.5}) bushes << step * QPointF(side * up, -up);
    const QPointF tipMiddle = step * InSection(1, cloud);

    constexpr QPointF crownMiddle(0, -10 * step);
    constexpr double bush = 1.4 * step, edge = 9;

    Foliage foliage;
    foliage.crown = Outline(bushes, bush, crownMiddle);
    foliage.crownEdge = Outline(bushes, bush + edge, crownMiddle);
    foliage.tip = Outline(outer, bush, tipMiddle);
    foliage.tipEdge = Outline(outer, bush + edge, tipMiddle);
    // Neighbours keep a little apart.
    for (QPointF& corner : foliage.crown) {
      // A section spans 60 degrees, so at 1000 units up its half width is 577, less 4 for the gap.
      // The lower bound of 0 keeps the limits of clamp in order near or below the trunk. crownEdge
      // is not narrowed, so its ink fills the gap.
      const double border = std::max(0.0, -corner.y() * std::tan(std::numbers::pi / 6) - 4);
      corner.rx() = std::clamp(corner.x(), -border, border);
    }
    QList<QPointF> puffs;
    // The puffs stand about two steps apart and are over three wide, so they overlap and the ring
    // closes around the middle.
    for (int puff = 0; puff < 11; ++puff)
      puffs << tipMiddle + Polar((puff % 2 ? 3.6 : 3.9) * step, puff / 11.0);
    foliage.cloud = Outline(puffs, 1.55 * step, tipMiddle);

    // Seeded by default, so the leaves lie in the same places at each start.
    std::minstd_rand dice;
    const auto any = [&] { return dice() % 1000 / 1000.0; };
    // Goes on until 90 leaves have found room, so their number, their distance and the size of the
    // crown have to fit together. Nodes count as taken from the beginning.
    for (QList<QPointF> taken = inner + outer; foliage.leaves.size() < 90;) {
      const QPointF place(step * (18 * any() - 9), -step * 24 * any());
      // The last step applies first: the leaf turns about its own middle and is then moved to its
      // place.
      const QPolygonF leaf =
          QTransform()
              .translate(place.x(), place.y())
              .rotate(360 * any())
              .map(QPolygonF(QList<QPointF>{
                  {0, -20}, {7, -12}, {10, -2}, {8, 9}, {0, 18}, {-8, 9}, {-10, -2}, {-7, -12}}));
      const auto grows = [&](QPointF at) {
        return foliage.crown.containsPoint(at, Qt::OddEvenFill) ||
               foliage.tip.containsPoint(at, Qt::OddEvenFill);
      };
      // A leaf reaches at most 20 units from its place, so two of them keep at least 12 units
      // between them.
      if (std::ranges::any_of(taken, [&](QPointF other) { return QLineF(other, place).length() < 52; }))
        continue;
      if (!std::ranges::all_of(leaf, grows)) continue;
      taken << place;
      foliage.leaves << leaf;
    }
    return foliage;
  }();
  return foliage;
}

// From the first section around the trunk to that of this class on the sheet.
QTransform Turned(int job) {
  // The matrix consists of the images of the two axes. Down on the sheet is toward the trunk in
  // the first section, hence the -1 in a section's outward y.
  const QPointF right = InSection(job, {1, 0}), down = InSection(job, {0, -1});
  return {right.x(), right.y(), down.x(), down.y(), trunk.x(), trunk.y()};
}

void Fill(QPainter& painter, const QRectF& sight, const QPolygonF& shape, const QColor& colour) {
  if (!sight.intersects(shape.boundingRect())) return;
  painter.setBrush(colour);
  painter.drawPolygon(shape);
}

void PaintEdges(QPainter& painter, const QRectF& sight, int job) {
  for (const QPolygonF* shape : {&FoliageOfASection().crownEdge, &FoliageOfASection().tipEdge})
    Fill(painter, sight, Turned(job).map(*shape), ink);
}

void PaintFoliage(QPainter& painter, const QRectF& sight, int job, bool withLeaves) {
  const Foliage& foliage = FoliageOfASection();
  const QTransform turned = Turned(job);
  const QColor colour = Blend(classColours[job - 1], shadow, 0.38), leaves = Blend(colour, paper, 0.1);
  for (const QPolygonF* shape : {&foliage.crown, &foliage.tip})
    Fill(painter, sight, turned.map(*shape), colour);
  if (withLeaves)
    for (const QPolygonF& leaf : foliage.leaves) Fill(painter, sight, turned.map(leaf), leaves);
}

// A rectangle along the line: for one that runs 100 to the right with width 10, beside is (0, 5).
// The line must have a length, as it is divided by.
void PaintBranch(QPainter& painter, const QLineF& line, double width, const QColor& colour) {
  const QPointF beside = QPointF(-line.dy(), line.dx()) * (width / 2 / line.length());
  const QPointF corners[] = {line.p1() + beside, line.p2() + beside, line.p2() - beside, line.p1() - beside};
  painter.setBrush(colour);
  painter.drawConvexPolygon(corners, 4);
}

void PaintTrunk(QPainter& painter) {
  // All the ink comes before all the bark, so no border cuts through where branches and trunk
  // meet.
  for (const bool edge : {true, false}) {
    for (int job = 1; job <= classCount; ++job)
      PaintBranch(painter, {trunk, OnSheet(job, emblem)}, edge ? 58 : 48, edge ? ink : bark);
    // Uses the brush that the last PaintBranch has set.
    painter.drawEllipse(Around(trunk, edge ? 135 : 130));
  }
  for (int ring = 0; ring < 7; ++ring) {
    painter.setBrush(ring % 2 ? Blend(wood, bark, 0.35) : wood);
    painter.drawEllipse(Around(trunk + QPointF(ring, -ring), 112 - 16 * ring));
  }
}

// A node's frame

constexpr double haloWidth = 16;

// Small nodes are berries, big ones have six corners, giant ones are blossoms.
QPolygonF FrameOf(Kind kind, double inset) {
  // The corners run clockwise from the top, which the counting rim in PaintFrame relies on. Giant
  // frames swing between 0.86 and 1 of the radius in eight petals; big ones have 0.91 at the
  // middle of a side and corners blunted at 1.02. A negative inset enlarges the frame.
  constexpr int corners = 96;
  QPolygonF frame;
  for (int corner = 0; corner < corners; ++corner) {
    const double turns = double(corner) / corners;
    const double petal = std::abs(std::cos(8 * std::numbers::pi * turns));
    const double side = std::cos(std::numbers::pi / 3 * (std::fmod(6 * turns, 1) - 0.5));
    const double shape = kind >= Giant ? 0.86 + 0.14 * petal : kind >= Big ? std::min(1.02, 0.91 / side) : 1;
    frame << Polar((RadiusOf(kind) - inset) * shape, turns);
  }
  return frame;
}

// The rim counts the levels; the middle is dark while the node is locked, and golden at its cap.
void PaintFrame(QPainter& painter, const Node& node, int level, bool open, const QColor& halo) {
  const auto fill = [&](double inset, const QColor& colour) {
    painter.setBrush(colour);
    painter.drawPolygon(FrameOf(node.kind, inset));
  };
  const QColor colour = classColours[node.Class() - 1];
  // A node that has levels stays bright even if it is no longer open.
  const bool dark = !open && level <= 0;
  if (halo.isValid()) {
    // Reaches 14 units beyond the node, within the haloWidth that PaintNodes leaves around it.
    fill(-haloWidth + 2, QColor(halo.red(), halo.green(), halo.blue(), 80));
    fill(-6, halo);
  }
  fill(0, ink);
  fill(3, dark ? Blend(colour, ink, 0.3) : colour);

  const QPolygonF rim = FrameOf(node.kind, 3);
  // Of 96 corners, level 2 of 5 lights 96 * 2 / 5 = 38, rounded down.
  const int lit = rim.size() * std::clamp(level, 0, node.Cap()) / node.Cap();
  painter.setBrush(gold);
  // A wedge closed through the middle. The rim is doubled because a full one needs 97 corners, the
  // first one twice.
  if (lit > 0) painter.drawPolygon((rim + rim).first(lit + 1) << QPointF());
  for (int notch = 0; notch < node.Cap() && level < node.Cap() && node.Cap() > 1 && !dark; ++notch)
    PaintBranch(painter, {{}, rim[rim.size() * notch / node.Cap()]}, 2, ink);

  // Covers the inner part of the wedge and the notches, which start at the middle, so that just
  // the rim remains of them.
  fill(8, ink);
  fill(9.5, dark ? Blend(colour, ink, 0.68) : level >= node.Cap() ? Blend(gold, paper, 0.55) : paper);
  // The second tier wears a jewel.
  if (!node.IsTier2()) return;
  for (const double size : {10.0, 6.0}) {
    const QPointF top(0, 3 - RadiusOf(node.kind));
    painter.setBrush(size > 6 ? ink : dark ? wood.darker() : QColor("#bdf0ff"));
    painter.drawPolygon(QPolygonF(
        {top + Polar(size, 0), top + Polar(size, 0.25), top + Polar(size, 0.5), top + Polar(size, 0.75)}));
  }
}

}  // namespace

TalentTreeView::TalentTreeView() {
  setOpaquePainting(true);
  setFillColor(sky);
  connect(this, &TalentTreeView::moved, this, [this] { update(); });
  connect(this, &TalentTreeView::grown, this, [this] { update(); });
}

void TalentTreeView::Watch(GameManager* watched) {
  game = watched;
  connect(game->BAT, &Shown::changed, this, &TalentTreeView::Read);
  Read();
}

// Everything that paint needs from the game is gathered here, in table order. The comparison
// spares a repaint when the game changed but the picture did not. A negative filter means that
// none is set.
void TalentTreeView::Read() {
  const PlayerData& PD = game->PD;
  const int filter = game->BAT->Filter();
  Look now;
  now.filtered = filter >= 0;
  for (const Node& node : Nodes())
    now.nodes.push_back({Level(PD, node.ID()), node.Open(PD), game->BAT->CanBuy(node),
                         now.filtered && node.Raises(Stat(filter))});
  for (const Line& line : Lines()) now.lit.push_back(line.Lit(PD));
  // Bit 0 stays unused: with classes 2 and 5 covered, clouds is 4 + 32 = 36.
  for (int job = 1; job <= classCount; ++job)
    if (PD.*ClassOf(job).tier2Unlocked < 1) now.clouds |= 1 << job;
  if (now == look) return;
  look = std::move(now);
  emit grown();
}

QSizeF TalentTreeView::Sheet() {
  return {2 * sheetRadius, 2 * sheetRadius};
}

// The nearest middle wins, and a node's own radius counts when reach is smaller: with reach 20 a
// giant one is still hit 50 units away. Sections and clouds play no part in it.
int TalentTreeView::nodeAt(QPointF place, double reach) const {
  const auto distance = [&](const Node& node) { return QLineF(place, MiddleOf(node.ID())).length(); };
  const Node& nearest = *std::ranges::min_element(Nodes(), {}, distance);
  return distance(nearest) <= std::max(reach, RadiusOf(nearest.kind)) ? nearest.ID() : 0;
}

// An ID outside the table, such as the 0 from nodeAt, gives an empty box.
QRectF TalentTreeView::boxOf(int id) const {
  return id >= 1 && id <= lastID ? Around(MiddleOf(id), RadiusOf(NodeOf(id).kind)) : QRectF();
}

QPointF TalentTreeView::emblemOf(int job) const {
  return OnSheet(job, emblem);
}
QPointF TalentTreeView::heartOf(int job) const {
  return OnSheet(job, heart);
}
QPointF TalentTreeView::cloudOf(int job) const {
  return OnSheet(job, cloud);
}
double TalentTreeView::CloudLevel() {
  return tier2Level;
}

void TalentTreeView::paint(QPainter* painter) {
  // Written this way round, it turns away a NaN as well as zero.
  if (!(pixels > 0)) return;
  // In units: 800 pixels at 0.5 pixels a unit show 1600 of them.
  const QRectF sight(corner, size() / pixels);
  painter->setRenderHints(QPainter::Antialiasing | QPainter::SmoothPixmapTransform);
  painter->setPen(Qt::NoPen);
  painter->scale(pixels, pixels);
  painter->translate(-corner);

  // All edges come before the foliage, or a section's ink would lie on its neighbour's crown.
  for (int job = 1; job <= sections; ++job) PaintEdges(*painter, sight, job);
  for (int job = 1; job <= sections; ++job) PaintFoliage(*painter, sight, job, pixels > 0.25);
  if (sight.intersects(Around(trunk, emblem.y() * step))) PaintTrunk(*painter);
  PaintLines(*painter, sight);
  PaintNodes(*painter, sight);
  for (int job = 1; job <= sections; ++job) {
    if (!(look.clouds & 1 << job)) continue;
    const QPolygonF shape = Turned(job).map(FoliageOfASection().cloud);
    // The shadow is moved after turning, so it falls down the sheet in every section.
    Fill(*painter, sight, shape.translated(0, 22), QColor("#90c4d6e6"));
    Fill(*painter, sight, shape, QColor("#c8ffffff"));
  }
}

void TalentTreeView::PaintLines(QPainter& painter, const QRectF& sight) const {
  for (size_t row = 0; const Line& line : Lines()) {
    // The row advances before anything is skipped, or later lines would get the wrong state.
    const bool lit = look.lit[row++];
    const int job = NodeOf(line.to).Class();
    const QLineF branch(line.from == Start ? emblemOf(job) : MiddleOf(line.from), MiddleOf(line.to));
    if (job > sections || !sight.intersects(Around(branch.center(), branch.length()))) continue;
    // From afar nobody sees the edge.
    if (pixels > 0.35) PaintBranch(painter, branch, lit ? 15 : 11, ink);
    // Keeps a lit line at least two pixels wide and others one: at 0.1 pixels a unit, a lit one
    // grows from 9 to 20 units.
    PaintBranch(painter, branch, std::max(lit ? 9.0 : 5.0, (lit ? 2 : 1) / pixels), lit ? gold : bark);
  }
}

void TalentTreeView::PaintNodes(QPainter& painter, const QRectF& sight) {
  // Sprites come in a few sizes, so that zooming seldom has to paint new ones.
  const int octave = std::ceil(2 * std::log2(painter.deviceTransform().m11()));
  // Sizes go in steps of the square root of 2, rounded up, so sprites are shrunk rather than
  // enlarged: 1.5 device pixels a unit use a sprite made for 2.
  const double scale = std::exp2(octave / 2.0);
  // Whatever changes a sprite's look has to be in its key, or an older sprite is shown. Each part
  // is cut to one byte. Frames have six parts and icons four, so their keys cannot meet.
  const auto put = [&](std::initializer_list<int> key, const QRectF& box, const auto& paint) {
    QByteArray name(1, char(octave));
    for (const int part : key) name += char(part);
    QImage& sprite = sprites[name];
    if (sprite.isNull()) sprite = paint(int(std::ceil(box.width() * scale)));
    painter.drawImage(box, sprite);
  };

  for (size_t row = 0; const Node& node : Nodes()) {
    const NodeLook& state = look.nodes[row++];
    const QPointF middle = MiddleOf(node.ID());
    const double radius = RadiusOf(node.kind);
    const QRectF box = Around(middle, radius + haloWidth);
    if (node.Class() > sections || !sight.intersects(box)) continue;

    const bool halo = look.filtered ? state.marked : state.affordable;
    // Opacity is applied when the sprite is drawn, so it needs no place in the key.
    const double opacity = look.filtered && !state.marked ? 0.45 : 1;
    painter.setOpacity(opacity);
    put({node.kind, node.Class(), state.level, state.open, halo, look.filtered}, box, [&](int size) {
      QImage image(size, size, QImage::Format_ARGB32_Premultiplied);
      image.fill(Qt::transparent);
      QPainter frame(&image);
      frame.setRenderHint(QPainter::Antialiasing);
      frame.setPen(Qt::NoPen);
      frame.translate(size / 2.0, size / 2.0);
      frame.scale(size / box.width(), size / box.width());
      PaintFrame(frame, node, state.level, state.open,
                 !halo           ? QColor()
                 : look.filtered ? QColor(Qt::white)
                                 : QColor("#d4ff7a"));
      return image;
    });

    const bool pair = node.stats.second != Nothing;
    const double iconRadius = (radius - 11) * (pair ? 0.72 : node.kind >= Big ? 0.84 : 0.98);
    if (iconRadius * pixels < 3) continue;
    const auto putIcon = [&](Stat stat, double shift) {
      const QRectF place = Around(middle + QPointF(shift, shift / 2), iconRadius);
      // The class counts for Skill alone, so the other icons are shared between classes. A pair
      // has smaller icons and therefore its own sprites.
      put({node.kind, stat == Skill ? node.Class() : 0, stat, pair}, place, [&](int size) {
        return PaintArt(IconOf(stat, node.Class()), {128, 128})
            .scaled(size, size, Qt::IgnoreAspectRatio, Qt::SmoothTransformation);
      });
    };
    // Under a filter, a locked node without levels that is not marked comes to 0.75 * 0.45, about
    // 0.34.
    painter.setOpacity(state.open || state.level > 0 || state.marked ? opacity : 0.75 * opacity);
    putIcon(node.stats.first, pair ? -0.55 * iconRadius : 0);
    if (pair) putIcon(node.stats.second, 0.55 * iconRadius);
  }
  // The clouds are painted next with the same painter and must not inherit the last node's
  // opacity.
  painter.setOpacity(1);
}
