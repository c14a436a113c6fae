/*
 * Sells lasting upgrades for mega seeds and pays the seed income that needs no fight. The table of
 * lines describes up to three tiers for each upgrade; AddTiers makes a shop tile of each tier,
 * whose level lives in PD.portalShopLevels. CountLines condenses those levels into boniList, one
 * value per line, which the rest of the game reads. So whatever changes a level has to be followed
 * by a recount, as Bought and Prepare do, before anything derived from boniList is refreshed.
 */
#include "PortalShop.h"

#include "AscendMain.h"
#include "BattleEnemies.h"
#include "ExpeditionMain.h"
#include "Form.h"
#include "PortalMain.h"
#include "Steps.h"
#include "TownMain.h"

namespace {

constexpr Form::Digits seedDigits{.limit = 9, .dec = 0};
constexpr int upgradeCount = 79;
constexpr int retired = 99;   // as an ascension: the tier keeps its place in the record, and that is all
constexpr float payday = 60;  // seconds
constexpr double megaSeed = 1e6;
// Serves the description only. The bonus itself counts 1 per level.
constexpr double hpSlope = 100 * Steps::expeditionScaling / Steps::scalingBySeeds;  // of expeditions

// With the sum S of its levels' bonuses, a line is worth 1 + S, S or 1 − S.
enum Worth { Raises, Adds, Lowers };

// The next level costs priceMulti × (level + 1), so a tier of 25 levels at 450 starts at 450 and
// ends at 11,250.
struct Tier {
  int unlockAscension, maxLevel, priceMulti;
};

// The table is indexed by PortalShop::Line, so its rows must stay in the order of that enum.
struct LineRow {
  const char* icon;
  Worth worth;
  double boni;   // of a level
  double shown;  // the same as its description counts it
  std::vector<Tier> tiers;
};

// clang-format off
const LineRow lines[PortalShop::LineCount] = {
    {"icon/seed-chunk",        Raises, 0.05,    5,       {{30, 25, 450},    {40, 25, 1350},       {50, 25, 7500}}},
    {"icon/subclass-exp",      Raises, 0.075,   7.5,     {{25, 25, 15},     {35, 50, 550},        {45, 75, 975}}},
    {"icon/class-level",       Raises, 0.05,    5,       {{30, 50, 350},    {40, 50, 950},        {50, 50, 10'000}}},
    {"icon/expedition-damage", Adds,   1,       hpSlope, {{30, 10, 750},    {55, 10, 1250},       {retired, 10, 1300}}},
    {"icon/ascension-point",   Adds,   1,       1,       {{20, 1, 500},     {25, 1, 1250},        {retired, 1, 10'000}}},
    {"icon/weaker-health",     Lowers, 0.01,    0.01,    {{25, 25, 30},     {35, 25, 650},        {45, 25, 1500}}},
    {"icon/reincarnation-exp", Lowers, 0.00025, 0.025,   {{20, 20, 40},     {45, 20, 650},        {retired, 20, 13}}},
    {"icon/sweet-potato",      Raises, 0.015,   1.5,     {{40, 50, 1500},   {50, 50, 2250},       {60, 50, 15'000}}},
    {"icon/level",             Adds,   150,     150,     {{30, 1, 750},     {40, 1, 10'000},      {retired, 1, 75'000}}},
    {"icon/expedition-token",  Raises, 0.025,   2.5,     {{20, 10, 75},     {30, 25, 500},        {40, 75, 650}}},
    {"icon/outpost",           Adds,   1,       1,       {{20, 1, 350},     {35, 1, 2500},        {50, 1, 50'000}}},
    {"icon/platinum",          Raises, 0.015,   1.5,     {{25, 20, 75},     {35, 20, 650},        {50, 20, 8500}}},
    {"icon/ore",               Raises, 0.15,    15,      {{20, 25, 10},     {35, 25, 850},        {45, 25, 2750}}},
    {"icon/building-speed",    Raises, 0.002,   0.2,     {{30, 75, 350},    {40, 75, 725},        {50, 75, 2750}}},
    {"icon/town",              Lowers, 0.002,   0.2,     {{25, 125, 25},    {35, 125, 750},       {50, 125, 2500}}},
    {"icon/builder",           Adds,   1,       1,       {{50, 1, 175'000}, {retired, 1, 10},     {retired, 1, 100}}},
    {"icon/item-rating",       Adds,   1,       1,       {{20, 1, 750},     {retired, 1, 5},      {retired, 1, 10}}},
    {"icon/promotion",         Adds,   1,       1,       {{20, 5, 25},      {retired, 5, 17'500}, {retired, 5, 100}}},
    {"icon/pet-capture",       Raises, 0.015,   1.5,     {{20, 25, 50},     {35, 50, 750},        {50, 75, 3350}}},
    {"portal/skin-store",      Raises, 0.1,     10,      {{30, 25, 175},    {50, 25, 2500},       {retired, 25, 10}}},
    {"icon/potato-skin",       Adds,   1,       1,       {{40, 1, 12'050},  {50, 1, 125'000},     {60, 1, 250'000}}},
    {"portal/candy-store",     Raises, 0.05,    5,       {{30, 25, 175},    {50, 25, 2500},       {retired, 25, 10}}},
    {"icon/space-candy",       Raises, 1,       1,       {{40, 1, 12'050},  {50, 1, 125'000},     {retired, 1, 50}}},
    {"icon/whack-point",       Raises, 0.015,   1.5,     {{20, 75, 5},      {25, 75, 15},         {30, 75, 25}}},
    {"icon/portal",            Raises, 0.01,    0.01,    {{40, 10, 2500},   {50, 25, 6500},       {60, 50, 7500}}},
    {"portal/sprout",          Adds,   0.05,    5,       {{25, 1, 350}}},
    {"icon/plant-growth",      Adds,   0.01,    1,       {{30, 25, 1200},   {40, 25, 3500},       {50, 20, 7500}}},
};
// clang-format on

// Where the record keeps a line's first tier.
int FirstUpgrade(int line) {
  return line == PortalShop::UpgradePassiveSeedIncome ? 76 : 3 * line;
}

bool SurvivesTranscendence(PortalShop::Line line, size_t tier) {
  using enum PortalShop::Line;
  // Of PEnemyHPDMGReduction only the first tier qualifies, of the lines in the list each tier. The
  // answer becomes the tile's kept flag.
  return (line == PEnemyHPDMGReduction && tier == 0) ||
         QList{AscensionPoint, TownBuilder, PetPromotionMax, PeelMax, SpaceCandyMax}.contains(line);
}

QString Description(int line, Tier tier, double level) {
  QString text = Text(Indexed("PortalShop.descriptionList", line));
  // Handing over "{0}%" as the argument leaves a placeholder in the text, so this must happen
  // before the Fill below puts the step there.
  if (line == PortalShop::ExpoHPReduction)
    text.prepend(Text("TranslationOneTime.ExpeditionScalingReducedDesc", "{0}%"));
  const double step = lines[line].shown;
  // The placeholders are the step of one level, the price of the next and the sum so far. The
  // first seed chunk tier at level 10 gives 5, 4950 and 50.
  return Fill(text, {Fill("{0:0.###}", {step}),
                     level < tier.maxLevel ? Form::Numb(BD(tier.priceMulti * (level + 1)), seedDigits)
                                           : Text("TranslationOneTime.Max"),
                     Form::Full(step * level, 2)});
}

}  // namespace

PortalShop::PortalShop(GameManager& gm)
    : Shop(gm, {.currency = {"icon/seed", gm.PD.megaSeeds},
                .greeting = "PortalShop.Greeting",
                .amount = [](LargeNumber seeds) { return Form::Numb(seeds, seedDigits); },
                .silent = true,
                .hidesMaxed =
                    [this] {
                      // Where all is bought, the shelves would be empty.
                      return PD.hidePortalShopMaxUpgrade &&
                             std::ranges::any_of(Pages[CurrentPage()]->Tiles, [](const ShopTile* tile) {
                               // Retired tiers don't count here, because their tiles are hidden
                               // whether or not they are maxed.
                               return !tile->Maxed() && !tile->item.hidden(tile->Level());
                             });
                    }}) {
  const auto stall = [this](ShopHeading heading, std::initializer_list<Line> goods) {
    Page(heading);
    for (const Line line : goods) AddTiers(line);
  };
  stall({"PortalShop.Farmer", "icon/ascension"},
        {AscensionPoint, ReincEXPReduction, ItemMinRarity, WhackScore, SWPSkullPowder});
  stall({"PortalShop.Portal", "icon/portal"},
        {SubClassExp, PEnemyHPDMGReduction, PortalPoints, BoniSubClass, PassiveSeedIncome,
         UpgradePassiveSeedIncome, BoniSubclassMalusReduction, GlobalBoni});
  stall({"PortalShop.Pets", "icon/pet"}, {PetPromotionMax, PetChance, ExpoCoins, ExpoHPReduction, PeelMax,
                                          SpaceCandyMax, PeelRate, SpaceCandyRate});
  stall({"PortalShop.Town", "icon/town"}, {OutpostPityReduction, OutpostResourceAmount, OutpostRarity,
                                           TownBuildingCostReduction, TownBuildingTime, TownBuilder});
  // boniList has no initial values, so it is filled here before it can be read.
  CountLines();
}

void PortalShop::AddTiers(Line line) {
  const LineRow& row = lines[line];
  // The tier mark is there to tell tiles of the same line apart. ItemMinRarity has one tier in use
  // and so goes without.
  const bool several =
      std::ranges::count_if(row.tiers, [](Tier tier) { return tier.unlockAscension != retired; }) > 1;
  const char* const marks[] = {"portal/tier-1", "portal/tier-2", "portal/tier-3"};
  for (size_t place = 0; place < row.tiers.size(); ++place) {
    const Tier tier = row.tiers[place];
    // The callbacks outlive this loop, so they capture line and tier by value.
    Add({.icon = row.icon,
         .mark = several ? marks[place] : "",
         .title = [line] { return Text(Indexed("PortalShop.upgradeTitleList", line)); },
         .description = [line, tier](double level) { return Description(line, tier, level); },
         .level = {PD.portalShopLevels, FirstUpgrade(line) + place},
         .cap = tier.maxLevel,
         .price = [tier](double level) { return tier.priceMulti * (level + 1); },
         .lock = Ascended(tier.unlockAscension),
         .bought = [this, line] { Bought(line); },
         .hidden = tier.unlockAscension == retired,
         .kept = SurvivesTranscendence(line, place)});
  }
}

void PortalShop::Prepare() {
  Shop::Prepare();
  // A shorter record grows at its end, so the levels already in it keep their places.
  if (PD.portalShopLevels.size() < upgradeCount) PD.portalShopLevels.resize(upgradeCount);
  timer = 0;
  // Needs the record at its full length, and has to come before the cap below, which reads the new
  // boniList.
  CountLines();
  PD.PotatoSkinCap = boniList[PeelMax] * 1e8;
}

void PortalShop::Transcend(double share) {
  // The levels are cut first, so that the recount in Prepare works with what is left.
  KeepOnTranscendence(share);
  PD.seedPoints = 0;
  PD.megaSeeds = 0;
  Prepare();
}

// A tier that a transcendence has locked again still counts.
void PortalShop::CountLines() {
  for (int line = 0; line < LineCount; ++line) {
    const LineRow& row = lines[line];
    double sum = 0;
    // Retired tiers are left out even if the record holds levels for them.
    for (size_t place = 0; place < row.tiers.size(); ++place)
      if (row.tiers[place].unlockAscension != retired)
        sum += row.boni * ShopLevel(PD.portalShopLevels, FirstUpgrade(line) + place).read();
    // The levels of all tiers are added up before the worth applies: 25 + 10 levels of
    // PortalPoints sum to 1.75 and give a factor of 2.75, while 25 levels of PEnemyHPDMGReduction
    // sum to 0.25 and give 0.75.
    boniList[line] = row.worth == Raises ? 1 + sum : row.worth == Lowers ? 1 - sum : sum;
  }
}

void PortalShop::Bought(Line line) {
  // Comes before the switch, as the caps and SetSubclass read the new values.
  CountLines();
  switch (line) {
    case AscensionPoint:
      GM.ASM->CalculateAscPoint();
      break;
    case ExpoHPReduction:
      GM.EXPM->LowerHPToBase();
      break;
    case BoniSubClass:
    case BoniSubclassMalusReduction:
    case GlobalBoni:
      // SubclassBonuses is built from boniList, so the tables in PortalMain would otherwise keep
      // the values from before the purchase.
      GM.POMA->SetSubclass();
      break;
    case OutpostPityReduction:
      // Shortens the wait that is already running by one as well, but never below 1.
      PD.NextDecentOutpostPity = std::max(PD.NextDecentOutpostPity - 1, 1);
      break;
    case TownBuilder:
      GM.TOMA->AddBuilder();
      break;
    case PeelMax:
      PD.PotatoSkinCap = boniList[PeelMax] * 1e8;
      break;
    case SpaceCandyMax:
      PD.SpaceCandyCap = boniList[SpaceCandyMax] * 25'000;
      // This line is worth 1 + S, so the cap is 25,000 without a tier, 50,000 with one and 75,000
      // with both.
      break;
    default:
      break;
  }
  // Also reached by the lines that have no case of their own above.
  GM.UpdateEveryStatsBonuses();
}

// The income that needs no fight

double PortalShop::PassiveIncome() const {
  // Both lines are shares that add up: PassiveSeedIncome at 0.05 and ten levels of its upgrade at
  // 0.01 pay 15% of the rounded amount.
  return Round(GM.ENM->SeedsOfFloor(PD.maxFloor - 1) * 425) *
         (boniList[PassiveSeedIncome] + boniList[UpgradePassiveSeedIncome]);
}

void PortalShop::Frame(float seconds) {
  // The upgrade line alone pays nothing. Without PassiveSeedIncome the timer doesn't run either.
  if (boniList[PassiveSeedIncome] <= 0) return;
  timer += seconds;
  if (timer < payday) return;
  // Subtracting instead of resetting carries the surplus over: 60.4 seconds leave 0.4. A frame of
  // 130 seconds pays once and leaves 70, so the next frame pays again.
  timer -= payday;
  GM.ENM->PaySeeds(PassiveIncome());
}

QString PortalShop::PassiveSeedIncomeText() const {
  // The same condition as in Frame, so the text appears only while payments are made.
  if (boniList[PassiveSeedIncome] <= 0) return {};
  return '+' + Form::Numb(PassiveIncome(), Form::narrow.Decimals(2)) + " / " +
         Text("TranslationOneTime.Seconds", 60);
}

QString PortalShop::MegaSeedText() const {
  return Form::Numb(PD.megaSeeds, seedDigits);
}
QString PortalShop::Chunks() const {
  return Form::Numb(PD.seedPoints, Form::wide);
}
QString PortalShop::SeedText() const {
  return Chunks() + '/' + Form::Numb(megaSeed, Form::wide);
}
double PortalShop::SeedShare() const {
  // Capped at 1, so that a million chunks or more show as a full bar.
  return Min(PD.seedPoints / megaSeed, 1);
}
