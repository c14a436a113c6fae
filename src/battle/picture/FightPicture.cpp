/*
 * Draws the fight from the enemies' current state and the events since the last frame. Meet
 * matches the enemies with the figures of the frame before, QueueUp moves the figures so that they
 * don't overlap, and Listen turns events into times, numbers and coins. The drawing that follows
 * derives each pose from those times and the clock, so there are no running animations to keep in
 * step. Painted pictures come from the sheets in sprites, by a numeric key, and go to the canvas
 * from back to front.
 */
#include "FightPicture.h"

#include <cmath>

#include "Art.h"
#include "BattleEnemies.h"
#include "BattleGameOver.h"
#include "BattleMain.h"
#include "Carts.h"
#include "Form.h"
#include "PetMain.h"
#include "Pets.h"
#include "Potatoes.h"

namespace {

// Where things are, in units. Places in the height are seen from the lower edge.
constexpr double farLane = 265;
constexpr double laneDepth = 14;
// Halfway between two lanes, so no enemy shares his depth: lanes 0 to 5 are drawn before him, the
// others after him and so in front.
constexpr double farmerLane = 5.5;
constexpr double potatoSize = 132;
constexpr double bossSize = 240;
constexpr double elbowRoom = 42;  // on the strip, between the farmer and those who touch him
constexpr double farmerSize = 206;
constexpr double cartSize = 170;
constexpr double iconSize = 32;

constexpr double petSize = 104;
constexpr int petsInARow = 3;

// Seconds from an attack to the moment when it can be seen to land, and how far it spreads in a second.
constexpr double impact = 0.07;
constexpr double shock = 2500;
constexpr double popTime = 0.07;
constexpr double strikeTime = 0.24;
constexpr double windUpTime = 0.16;
constexpr double numberTime = 0.85;
constexpr double coinTime = 0.8;

// Who is hit or evades all the time doesn't twitch all the time.
constexpr double calmTime = 0.45;
constexpr size_t mostNumbers = 7;
constexpr size_t mostCoins = 4;
constexpr size_t crowd = 120;

// A potato's pictures: itself, the marks of its special kinds, and its peel.
struct Mark {
  // A kind may have two marks, as FastMob does: one behind the body and one before it.
  SpecialKind kind;
  const char* part;
  bool behind = false;
};
constexpr Mark marks[] = {
    {FastMob, "trait-fast", true},  {StrongMob, "trait-strong", true}, {StunMob, "trait-stun", true},
    {PoisonMob, "trait-poison"},    {SlowMob, "trait-slow"},           {DisableEvadeMob, "trait-evade"},
    {DisableCritMob, "trait-crit"}, {FastMob, "trait-fast-front"},     {ShieldMob, "trait-shield"},
};
// The nine marks are parts 0 to 8, the body is 9 and the peel 10. PotatoSheet has four bits for
// the part in its key, so this may grow to 15 at most.
constexpr int body = std::size(marks);
constexpr int peel = body + 1;

constexpr double laneSizes[] = {0.88, 1};  // each keeps pictures of its own
constexpr int bossClass = std::size(laneSizes);
int SizeClass(const EnemyStats& enemy) {
  // The lanes fall into as many groups as there are sizes. With two sizes, the far half is drawn
  // at 0.88 and the near half at 1.
  return enemy.Boss ? bossClass : enemy.Lane * bossClass / Strip::Lanes;
}
double SizeOf(const EnemyStats& enemy) {
  return enemy.Boss ? bossSize : potatoSize * laneSizes[SizeClass(enemy)];
}

// The sheets' keys beyond those of the potatoes.
constexpr uint32_t farmerKey = 1 << 24, cartKey = 2 << 24, barKey = 3 << 24, shadowKey = 4 << 24,
                   iconKey = 5 << 24, petKey = 6 << 24;

// The icons that appear in the fight, and the effect on the farmer that they stand for.
struct Sign {
  const char* icon;
  const char* effect = nullptr;
};
// The order matters: DrawCoins picks the first three by their index, and stunSign is the index of
// the stun. Those without an effect are left out of the row above the farmer.
constexpr Sign signs[] = {
    {"potato"},
    {"sweet-potato"},
    {"seed-chunk"},
    {"poison", "Poison"},
    {"slow", "Slow"},
    {"stun", "Stun"},
    {"no-crit", "DisableCrit"},
    {"no-evade", "DisableEvade"},
    {"skill-ruzoza", "RuzozaSkill"},
    {"skill-smasher", "SmasherSkill"},
    {"skill-hoer", "HoerSkill"},
    {"skill-harvester", "HarvesterSkill"},
    {"skill-rancher", "RancherSkill"},
    {"skill-freeloader", "FreeloaderSkill"},
};
constexpr int stunSign = 5;

// Always the same number between 0 and 1 for this piece of this potato.
double Chance(int32_t ID, int piece) {
  // The fraction of a large sine looks random but depends on nothing else, so a flying piece keeps
  // its path from frame to frame without being stored.
  const double mixed = std::sin(ID * 12.9898 + piece * 78.233) * 43758.5453;
  return mixed - std::floor(mixed);
}

}  // namespace

void FightPicture::Draw(GameManager& GM, Canvas& target, QSizeF size, double scale, QPointF counter) {
  canvas = &target;
  room = size;
  // After a pause the figures move on by a tenth of a second at most, instead of leaping.
  const double passed = std::clamp(GM.ENM->Now() - now, 0.0, 0.1);
  now = GM.ENM->Now();
  // While the background restarts, the enemies fade out within a second. Afterwards they are fully
  // there at once.
  presence = GM.BGO->RestartBG() ? std::max(0.0, presence - passed) : 1;
  sprites.Begin(scale, now);

  // QueueUp needs the goals that Meet sets, and Listen places numbers and coins where the figures
  // stand after moving.
  Meet(GM);
  QueueUp(passed);
  Listen(GM);

  for (const Figure* figure : order)
    if (!figure->enemy->Dead())
      DrawShadow(ToX(figure->x), Floor(figure->enemy->Lane), 0.62 * SizeOf(*figure->enemy), presence);
  // The order is by lane now, so one pass can stop at the farmer's depth and go on after him and
  // his pets.
  auto figure = order.begin();
  for (; figure != order.end() && (*figure)->enemy->Lane < farmerLane; ++figure) DrawEnemy(**figure);
  DrawFarmer(GM);
  if (GM.PD.PetOnBS == 0) DrawPets(GM);
  for (; figure != order.end(); ++figure) DrawEnemy(**figure);
  DrawNumbers();
  // The coins come after this, so their flight across the screen doesn't widen the gathered
  // rectangle.
  canvas->Gather();
  DrawCoins(GM, counter);
}

// Keeps what the picture knows of each enemy. Both lists are in the order of their IDs.
void FightPicture::Meet(GameManager& GM) {
  // The swap keeps the memory of both lists. Since both are sorted by ID, a single walk through
  // them finds the known figures, and those whose enemy is gone are left behind.
  before.swap(figures);
  figures.clear();
  auto known = before.begin();
  for (const EnemyStats& enemy : GM.ENM->Enemies()) {
    while (known != before.end() && known->ID < enemy.ID) ++known;
    const bool isKnown = known != before.end() && known->ID == enemy.ID;
    Figure& figure =
        figures.emplace_back(isKnown ? *known : Figure{.ID = enemy.ID, .x = enemy.X + elbowRoom});
    figure.isNew = !isKnown;
    figure.enemy = &enemy;
    figure.goal = GM.ENM->ShownX(enemy) + elbowRoom;
  }
  // The pointers are taken when figures is complete, because adding to it may move its elements.
  order.clear();
  for (Figure& figure : figures) order.push_back(&figure);
}

// Nobody stands in another's place: who comes later waits behind those around the farmer.
void FightPicture::QueueUp(double seconds) {
  std::sort(order.begin(), order.end(), [](const Figure* a, const Figure* b) { return a->x < b->x; });
  // Up to 22 figures stand 100 units apart, and more of them move closer: 45 get 2300 / 46 = 50.
  // The dead count here too.
  const double gap = std::min(100.0, 2300.0 / (order.size() + 1));
  double last[Strip::Lanes];  // who stands there
  std::fill(std::begin(last), std::end(last), -Strip::Width);
  for (Figure* figure : order) {
    const EnemyStats& enemy = *figure->enemy;
    if (enemy.Dead()) continue;
    double goal = figure->goal;
    // Each figure needs room like a circle seen from the side: with a gap of 100, one in the same
    // lane keeps 100 away, one two lanes off about 87, and four lanes off no longer matters.
    for (int lane = 0; lane < Strip::Lanes; ++lane)
      if (const double aside = (lane - enemy.Lane) / 4.0; std::fabs(aside) < 1)
        goal = std::max(goal, last[lane] + gap * std::sqrt(1 - aside * aside));

    // Half again as fast as the walk, so that a figure that fell behind its goal catches up. It
    // doesn't step back: if the goal lies farther away than the figure, it waits.
    const double step = 1.5 * std::max(enemy.Speed, Strip::Speed) * seconds;
    const double from = figure->x;
    if (goal < from) figure->x = std::max(goal, from - step);
    // A newcomer has no earlier place to walk from and stands at its goal at once.
    if (figure->isNew) figure->x = goal;
    figure->walks = figure->x < from;
    // Those who have stopped, or are held up by others, block the ones behind. Who still walks
    // freely doesn't, and a boss takes a second gap.
    if (!enemy.Walk || goal > figure->goal) last[enemy.Lane] = figure->x + (enemy.Boss ? gap : 0);
  }
  // From here on the order is that of drawing, with the far lanes first.
  std::sort(order.begin(), order.end(), [](const Figure* a, const Figure* b) {
    return a->enemy->Lane != b->enemy->Lane ? a->enemy->Lane < b->enemy->Lane : a->x < b->x;
  });
}

void FightPicture::Listen(GameManager& GM) {
  std::erase_if(numbers, [this](const Number& number) { return now - number.since > numberTime; });
  std::erase_if(coins, [this](const Coin& coin) { return now - coin.since > coinTime; });
  // Takes a new time only if enough has passed since the last one taken; otherwise the running
  // twitch goes on undisturbed.
  const auto calm = [](double& last, double time, double rest) {
    if (time - last >= rest) last = time;
  };

  seen = GM.ENM->Events.Since(seen, [&](const BattleEvent& event) {
    if (now - event.Time > 0.5) return;  // nobody was looking
    switch (event.What) {
      case BattleEvent::EnemyHit:
      case BattleEvent::EnemyCrit:
      case BattleEvent::EnemyDeath: {
        // This searches figures, which is still in the order of IDs, and not order, which is
        // sorted by lane.
        const auto figure = std::lower_bound(figures.begin(), figures.end(), event.Enemy,
                                             [](const Figure& one, int32_t ID) { return one.ID < ID; });
        if (figure == figures.end() || figure->ID != event.Enemy || presence < 1) break;
        if (event.What == BattleEvent::EnemyDeath) {
          Earn(*figure, event);
        } else {
          // The time is that of the landing and may still lie ahead; Pose waits for it. The rest
          // is between 0.45 and 0.85 seconds, different for each potato, so that a group hit
          // together doesn't twitch in step.
          calm(figure->squashedAt, event.Time + Delay(*figure), calmTime + 0.4 * Chance(event.Enemy, 0));
          ShowDamage(*figure, event);
        }
        break;
      }
      case BattleEvent::FarmerAttack:
        // Attacks that follow within 0.15 seconds don't restart the swing, or it would hardly get
        // past its first pictures.
        if (event.Time - attackedAt < 0.15) break;
        attackedAt = event.Time;
        move = event.Move;
        break;
      case BattleEvent::FarmerHit:
        calm(hitAt, event.Time, 2 * calmTime);
        break;
      case BattleEvent::FarmerEvade:
        calm(evadedAt, event.Time, 2 * calmTime);
        break;
      case BattleEvent::FarmerDown:
        fellAt = event.Time;
        lies = true;
        break;
      case BattleEvent::FarmerUp:
        // He rises only if he was seen to fall; without that, the getting up would play for a
        // farmer on his feet.
        if (std::exchange(lies, false)) roseAt = event.Time;
        break;
    }
  });
}

// A number needs room of its own: of many at once a few are shown, critical ones before others.
void FightPicture::ShowDamage(const Figure& figure, const BattleEvent& hit) {
  if (hit.Amount <= 0) return;
  const bool critical = hit.What == BattleEvent::EnemyCrit;
  const double x = ToX(figure.x), y = Floor(hit.Lane) - 0.75 * SizeOf(*figure.enemy);
  // A number that would cover another is dropped, not moved. As numbers rise, the spot becomes
  // free again once the earlier one is 36 units higher.
  for (const Number& other : numbers)
    if (std::fabs(other.x - x) < 104 && std::fabs(other.Height(now) - y) < 36) return;
  if (numbers.size() >= mostNumbers) return;
  numbers.push_back({PaintNumber(Form::Numb(hit.Amount, {.limit = 4, .shorten = 1}),
                                 critical ? "#f6c945" : "#fff4dc", critical ? 36 : 25, sprites.Scale()),
                     x, y, hit.Time + Delay(figure)});
}

void FightPicture::Earn(const Figure& figure, const BattleEvent& death) {
  if (death.Amount <= 0 || coins.size() >= mostCoins) return;
  // The last coin's time includes its delay, so with 0.8 / 4 = 0.2 seconds on top, two paid deaths
  // are at least 0.27 seconds apart.
  if (!coins.empty() && death.Time - coins.back().since < coinTime / mostCoins) return;
  coins.push_back({ToX(figure.x), Floor(death.Lane) - 40, death.Time + Delay(figure)});
}

// The blow spreads from the attack point: a potato 250 units beyond it reacts after 0.07 + 0.1 =
// 0.17 seconds, and the farthest after 0.32. Squash, number, coin and burst share this delay and
// so fit together.
double FightPicture::Delay(const Figure& figure) const {
  return impact + std::clamp((figure.x - Strip::AttackPoint) / shock, 0.0, 0.25);
}

double FightPicture::Floor(double lane) const {
  return room.height() - farLane + laneDepth * lane;
}

void FightPicture::Put(const Sheet& sheet, int place, double x, double y, double opacity) {
  if (!sheet.empty()) canvas->Put(sheet[place], x, y, opacity);
}

void FightPicture::DrawShadow(double x, double y, double width, double opacity) {
  // Widths are rounded to steps of 8 so that similar shadows share a sheet: 81.84 becomes 10
  // steps, drawn 80 wide.
  const int size = std::lround(width / 8);
  Put(sprites.Get(shadowKey + size, [=](double scale) { return PaintShadow(8 * size, scale); }), 0, x, y,
      opacity);
}

// The potatoes

const Sheet& FightPicture::PotatoSheet(const EnemyStats& enemy, int part) {
  // Most marks look the same on every potato.
  const bool own = part >= body || marks[part].kind == StrongMob;
  // The shared marks are kept under kind 1 and outside the portal, so that they are painted once
  // for each size.
  const int kind = own ? enemy.MobType : 1;
  const bool portal = own && enemy.Portal;
  // Each part has its own bits: kind 3 outside the portal, body, size class 1 gives 1536 + 144 + 1
  // = 1681. The keys stay below farmerKey as long as the kind is less than 32768.
  const uint32_t key = kind << 9 | portal << 8 | part << 4 | SizeClass(enemy);
  return sprites.Get(key, [=, size = SizeOf(enemy)](double scale) {
    const QString id = portal ? QString("portal-%1").arg(kind) : QString::number(kind);
    if (part == peel) return PaintPeel(id, 0.24 * size, scale);
    return PaintPotato(DrawPotato(part == body ? id : id + '/' + marks[part].part), size, scale);
  });
}

int FightPicture::Pose(const Figure& figure) const {
  const EnemyStats& enemy = *figure.enemy;
  const double hit = now - figure.squashedAt, struck = now - enemy.AttackedAt;
  // The enemy is dead at once, but bursts when the blow is seen to land; until then it keeps its
  // other poses.
  const bool bursts = enemy.Dead() && now - enemy.DiedAt > Delay(figure);
  if (bursts || (hit >= 0 && hit < 0.08)) return PotatoFrame::Squashed;
  if (hit >= 0 && hit < 0.15) return PotatoFrame::Springing;
  if (struck < strikeTime) return PotatoFrame::Lunge;
  if (figure.walks) {
    const double stride = enemy.Boss ? 170 : 120;
    // The step follows the distance and not the time, so the feet fit the ground at any speed. A
    // potato goes through its walk once in 120 units.
    return PotatoFrame::Walk +
           static_cast<int>(std::fabs(figure.x) / stride * PotatoFrame::Walks) % PotatoFrame::Walks;
  }
  if (enemy.Stunned(now)) return PotatoFrame::Stand;
  if (!enemy.Walk && enemy.AutoAtk - enemy.DeltaAutoAtk < windUpTime) return PotatoFrame::WindUp;
  // The ID shifts the phase, so that neighbours don't sway together.
  return PotatoFrame::Stand + static_cast<int>(now * 4 + enemy.ID) % PotatoFrame::Stands;
}

void FightPicture::DrawEnemy(const Figure& figure) {
  const EnemyStats& enemy = *figure.enemy;
  const Sheet& bits = PotatoSheet(enemy, peel);  // painted in time for its end
  if (enemy.Dead() && now - enemy.DiedAt > Delay(figure) + popTime) {
    DrawPeel(figure, bits);
    return;
  }
  // This reference is used again after putMarks has fetched further sheets, so it has to stay
  // valid across calls of Get.
  const Sheet& sheet = PotatoSheet(enemy, body);
  if (sheet.empty()) return;

  const int pose = Pose(figure);
  const double struck = now - enemy.AttackedAt;
  // A lunge goes up to 22 units towards the farmer and back, farthest after 0.12 seconds.
  const double x = ToX(figure.x) - (struck < strikeTime ? 22 * std::sin(M_PI * struck / strikeTime) : 0);
  const double y = Floor(enemy.Lane);
  const auto putMarks = [&](bool behind) {
    for (int i = 0; i < body; ++i)
      if (marks[i].behind == behind && enemy.Kinds & marks[i].kind &&
          (marks[i].kind != ShieldMob || enemy.SndLife))
        Put(PotatoSheet(enemy, i), pose, x, y, presence);
  };
  putMarks(true);
  Put(sheet, pose, x, y, presence);
  putMarks(false);
  if (enemy.Dead()) return;
  // Measured on the standing picture whatever the pose, so that the bar doesn't jump when the
  // potato is squashed.
  const double head = y + sheet[PotatoFrame::Stand].corner.y() / sheet[PotatoFrame::Stand].scale;
  if (enemy.HealthShare() < 1) DrawBar(enemy, x, head);
  if (enemy.Stunned(now)) DrawSign(stunSign, x + 14 * std::cos(9 * now), head - 28 + 4 * std::sin(9 * now));
}

void FightPicture::DrawBar(const EnemyStats& enemy, double x, double head) {
  const int kind = enemy.Boss ? (enemy.Kinds ? BarFrame::BossElite : BarFrame::Boss)
                              : (enemy.Kinds ? BarFrame::Elite : BarFrame::Plain);
  // Rounded up, so that an enemy with little health left still shows one step. Each kind of bar
  // has Steps + 1 pictures, from empty to full.
  const int left = std::ceil(enemy.HealthShare() * BarFrame::Steps);
  Put(sprites.Get(barKey, PaintBars), kind * (BarFrame::Steps + 1) + left, x, head - 4, presence);
}

// It bursts, and its peel flies about and stays on the ground for a moment.
void FightPicture::DrawPeel(const Figure& figure, const Sheet& bits) {
  const EnemyStats& enemy = *figure.enemy;
  const double since = now - enemy.DiedAt - Delay(figure) - popTime;
  const double left = Strip::CorpseTime - (now - enemy.DiedAt);
  if (left <= 0) return;

  constexpr double gravity = 900;
  // A bigger potato throws its peel farther, but less than in proportion: a boss is 1.8 times the
  // size and gets 1.35 times the speed.
  const double size = SizeOf(enemy), strength = std::sqrt(size / potatoSize);
  const int pieces = order.size() > crowd ? 3 : enemy.Boss ? 12 : 6;
  for (int i = 0; i < pieces; ++i) {
    const double up = strength * (130 + 190 * Chance(enemy.ID, i)),
                 height = size * (0.2 + 0.3 * Chance(enemy.ID, i + 20));
    // The time at which height + up * t - gravity * t² / 2 comes to zero. With up 130 and height
    // 26.4 that is (130 + 254) / 900, about 0.43 seconds. Holding the time there leaves the piece
    // lying still, without turning.
    const double landing = (up + std::sqrt(up * up + 2 * gravity * height)) / gravity;
    const double time = std::min(since, landing);
    // The pieces share out the directions, from about 70 units a second to the left to 170 to the
    // right for six of them, and chance shifts each by up to 40.
    const double x = strength * (240 * (i + 0.5) / pieces - 90 + 40 * Chance(enemy.ID, i + 40)) * time;
    const double y = height + up * time - gravity * time * time / 2;
    const int turn = static_cast<int>(i + 14 * time) % PeelFrame::Turns;
    Put(bits, i % PeelFrame::Bits * PeelFrame::Turns + turn, ToX(figure.x) + x, Floor(enemy.Lane) - y - 4,
        presence * std::min(1.0, left / 0.35));
  }
}

// The farmer

int FightPicture::FarmerPose(GameManager& GM) const {
  using namespace FarmerSheet;
  constexpr double fallStep = 0.11;
  // The fall stops at its last picture while he is down. Getting up shows the same pictures
  // backwards.
  if (GM.BAMA->PlayerDown) return Fall + static_cast<int>(std::min(Falls - 1.0, (now - fellAt) / fallStep));
  if (now - roseAt < Falls * fallStep) return Fall + Falls - 1 - static_cast<int>((now - roseAt) / fallStep);
  if (GM.BGO->RestartBG()) return Walk + static_cast<int>(now * 9) % Walks;
  const double attack = now - attackedAt;
  constexpr double ends[] = {0, 0.03, 0.07, 0.19, 0.3};  // he has swung before the blow lands
  // The first time that isn't over gives the picture. Moves count from 1: 0.05 seconds into move
  // 2, i is 2 and the picture is Attack + Attacks + 2.
  for (int i = 1; i < Attacks; ++i)
    if (attack < ends[i]) return Attack + (move - 1) * Attacks + i;
  if (now - hitAt < 0.16) return Fall;
  return Rest + static_cast<int>(now * 3) % Rests;
}

void FightPicture::DrawFarmer(GameManager& GM) {
  FarmerLook worn = GM.BAMA->Look();
  // The cart has a sheet of its own. Taken out of the look, it doesn't cause the farmer to be
  // painted again when it changes.
  const int cart = std::exchange(worn.cart, -1);
  // All looks share one key, so the old sheet has to go before the new look is drawn.
  if (worn != look) sprites.Renew(farmerKey);
  look = worn;

  const double evade = (now - evadedAt) / 0.3, aside = evade < 1 ? std::sin(M_PI * evade) : 0;
  const double x = ToX(Strip::Farmer) - 24 * aside, y = Floor(farmerLane);
  if (cart >= 0) {
    DrawShadow(ToX(Strip::Farmer) - 118, y - 14, 150);
    const auto paint = [cart](double scale) {
      return PaintPicture(DrawCart(QString::number(cart)), cartSize, scale, {0.5, 0.9});
    };
    Put(sprites.Get(cartKey + cart, paint), 0, ToX(Strip::Farmer) - 118, y - 14);
  }
  DrawShadow(x, y, 100);
  const auto paint = [worn](double scale) { return PaintFarmer(worn, farmerSize, scale); };
  Put(sprites.Get(farmerKey, paint), FarmerPose(GM), x, y - 16 * aside);

  const QStringList effects = GM.BAMA->Effects();
  // Centres the row: three icons stand at -32, 0 and 32 from the farmer.
  double left = ToX(Strip::Farmer) - iconSize * (effects.size() - 1) / 2;
  for (size_t i = 0; i < std::size(signs); ++i) {
    if (!signs[i].effect || !effects.contains(QLatin1String(signs[i].effect))) continue;
    DrawSign(i, left, y - 190);
    left += iconSize;
  }
}

// They keep behind the farmer, beside his cart and above it. Those on the ground hop when he strikes or
// walks.
void FightPicture::DrawPets(GameManager& GM) {
  for (int slot = 1; slot < Pet::farmerSlots; ++slot) {
    const int ID = GM.PD.EquipedPetID[slot];
    if (ID == 0) continue;
    const bool flies = slot >= Pet::firstAirSlot;
    const int place = (flies ? slot - Pet::firstAirSlot : slot - 1) % petsInARow;
    // Each slot is shifted in time, so that the pets don't move in step.
    const double time = now + 0.37 * slot;
    double x = ToX(Strip::Farmer) - 30 - 70 * place, y = Floor(place == 1 ? 11.5 : 10);
    if (flies) {
      constexpr QPointF perches[petsInARow] = {{-100, -130}, {-170, -180}, {-84, -222}};
      x = ToX(Strip::Farmer) + perches[place].x() + 6 * std::sin(0.9 * time);
      y = Floor(farmerLane) + perches[place].y() + 7 * std::sin(2.3 * time);
    } else {
      DrawShadow(x, y, 0.7 * petSize);
      // On the way they hop three times a second. At a strike they hop once for 0.28 seconds, each
      // place 0.06 seconds after the one before.
      const double hop =
          GM.BGO->RestartBG() ? std::fmod(3 * time, 1) : (now - attackedAt - 0.06 * place) / 0.28;
      if (hop > 0 && hop < 1) y -= 12 * std::sin(M_PI * hop);
    }
    // Three bits of the key hold the dragon's colour, so each colour has a sheet of its own; other
    // pets use 0.
    const int colour = ID == Pet::dragon ? GM.PD.ACUCrystalColorChoice & 7 : 0;
    const auto paint = [id = GM.PETM->Picture(ID).section('/', 1)](double scale) {
      return PaintPet(id, petSize, scale);
    };
    Put(sprites.Get(petKey + (ID << 3) + colour, paint),
        static_cast<int>(time * (flies ? 12 : 6)) % petFrames, x, y);
  }
}

void FightPicture::DrawSign(int sign, double x, double y) {
  const auto paint = [sign](double scale) {
    return PaintPicture(DrawArt(QStringLiteral("icon/") + signs[sign].icon), iconSize, scale, {0.5, 0.5});
  };
  Put(sprites.Get(iconKey + sign, paint), 0, x, y);
}

// What flies

double FightPicture::Number::Height(double now) const {
  const double part = std::clamp((now - since) / numberTime, 0.0, 1.0);
  // Rises fast and then slows down: halfway through its time a number has already climbed 45.5 of
  // its 52 units.
  return y - 52 * (1 - std::pow(1 - part, 3));
}

void FightPicture::DrawNumbers() {
  // A number waits until its blow lands, and fades over its last 0.2 seconds.
  for (const Number& number : numbers)
    if (now >= number.since)
      canvas->Put(number.sprite, number.x, number.Height(now),
                  std::min(1.0, (number.since + numberTime - now) / 0.2));
}

void FightPicture::DrawCoins(GameManager& GM, QPointF counter) {
  // These are places in signs: the seed chunk in the portal, else the sweet or the plain potato.
  const int sign = GM.PD.portalActive ? 2 : Evolution::SweetPotatoes(GM.PD) ? 1 : 0;
  for (const Coin& coin : coins) {
    const double part = (now - coin.since) / coinTime;
    if (part < 0) continue;
    // Up first, and then the faster the nearer.
    const double there = part * part * (3 - 2 * part), arc = 70 * std::sin(M_PI * part);
    // The arc is zero at both ends, so the coin starts where the potato fell and ends exactly on
    // the counter, which is in units like the rest.
    DrawSign(sign, coin.x + (counter.x() - coin.x) * there, coin.y + (counter.y() - coin.y) * there - arc);
  }
}
