/*
 * Keeps the soul balance and runs the shop where souls are spent. Grant and Spend change counters
 * in PD, from which SoulCalc derives TotalSoul, the shop's currency. The constructor adds the
 * potions first, and SelectedPotion relies on that: a tile's place on the first page is its
 * potion's place in PotionBuff::Potions(). One quantity serves for buying and for using potions.
 * Progress sets bits in LightActivated, one for each page with something new, and OpenPage clears
 * them.
 */
#include "SoulMain.h"

#include "BonusesFunction.h"
#include "Durations.h"
#include "Form.h"
#include "OpenCloseFeature.h"
#include "PlayerStats.h"
#include "PotionBuff.h"
#include "ShowUnlock.h"

namespace {

constexpr int potionPrice = 100;

}  // namespace

SoulMain::SoulMain(GameManager& gm)
    : Shop(gm, {.currency = {"icon/soul", [&gm] { return gm.PD.TotalSoul; },
                             [this](LargeNumber price) { Spend(ToInt(Round(price))); }},
                .greeting = "SoulMain.Description",
                .wholeNumbers = true,
                .bought = [&gm] { gm.UpdateEveryStatsBonuses(); }}) {
  AddPotions();
  AddItems();
  AddIdlers();
}

void SoulMain::Prepare() {
  Shop::Prepare();
  quantity = 1;
  SoulCalc();
}

void SoulMain::SoulCalc() {
  // With 300 free, 50 coupon, 0 overflow and 120 spent souls, 230 are left.
  PD.TotalSoul = PD.FreeSoul + PD.CouponSoul + PD.OverflowSoul - PD.SpentSoul;
}

int SoulMain::Grant(int souls, int32_t PlayerData::*source) {
  // The inner max keeps the subtraction from overflowing when the counter is negative. A counter
  // 30 short of INT32_MAX takes 30 of 100 souls, and a negative grant becomes 0.
  souls = std::clamp(souls, 0, INT32_MAX - std::max(0, PD.*source));
  PD.*source += souls;
  SoulCalc();
  return souls;
}

void SoulMain::Spend(int souls) {
  PD.SpentSoul += souls;
  SoulCalc();
}

int SoulMain::WithAscensions(int souls) const {
  return ToInt(souls * (1 + 0.01 * PD.AscensionCount));
}

// Integer division makes the steps: 1 below 10 ascensions, 2 at 10, 9 at 49, 10 at 50, 11 at 60.
int SoulMain::howManyLevel() const {
  const int ascensions = PD.AscensionCount;
  if (ascensions < 10) return 1;
  return ascensions < 50 ? 2 + (ascensions - 10) / 5 : 10 + (ascensions - 50) / 10;
}

// Of `capped` levels only those up to the cap count, and a transcendence lowers it.
QString SoulMain::CapNote(double capped) const {
  // These steps must match howManyLevel. At 12 ascensions the step is 5 and next is 15, where the
  // cap goes from 2 to 3.
  const int step = PD.AscensionCount >= 10 && PD.AscensionCount < 50 ? 5 : 10;
  const int next = (PD.AscensionCount / step + 1) * step;
  return "\n\n" +
         Text(capped > howManyLevel() ? "SoulMain.AboveCap" : "SoulMain.CapRises", howManyLevel(), next);
}

void SoulMain::NewGoods(int32_t PlayerData::*unlocked) {
  const auto goodsOf = [this](int page) {
    return std::ranges::count_if(Pages[page]->Tiles, &ShopTile::InSight);
  };
  PD.LightActivated |= 1;  // where the shop opens
  for (int page = 1; page < Pages.size(); ++page) {
    // Counts the tiles in sight without the unlock and then with it, so a page lights up only if
    // this flag reveals something there. The flag ends at 1.
    PD.*unlocked = 0;
    const auto before = goodsOf(page);
    PD.*unlocked = 1;
    if (goodsOf(page) > before) PD.LightActivated |= 1 << page;
  }
}

void SoulMain::Opened() {
  OpenPage(0);
  SoulCalc();
}

void SoulMain::OpenPage(int page) {
  Shop::OpenPage(page);
  if (!GM.OCF->IsOpen("SoulShop")) return;
  PD.LightActivated &= ~(1 << CurrentPage());
  const QList<ShopTile*>& potions = Pages[0]->Tiles;
  const auto owned =
      std::ranges::find_if(potions, [](const ShopTile* potion) { return potion->Level() > 0; });
  // Without any potion in stock the selection stays as Shop::OpenPage left it.
  if (page == 0 && owned != potions.end()) Select(*owned);
}

void SoulMain::Select(ShopTile* tile) {
  if (tile) GM.UpdateEveryStatsBonuses();  // what an exponent adds depends on the gains of the moment
  Shop::Select(tile);
}

// Potions

void SoulMain::AddPotions() {
  // The lambdas refer to entries of PotionBuff::Potions(), which must therefore outlive the shop.
  // At a quantity of 10 the price is 1000, and `bought` adds 9 to the shop's 1.
  Page({.title = "SoulMain.Potions", .icon = "icon/potion"});
  for (const Potion& potion : PotionBuff::Potions())
    Add({.icon = potion.Picture(),
         .title = [this, &potion] { return GM.POB->Title(potion); },
         .description = [this, &potion] { return Describe(potion); },
         .level = PD.*potion.stock,
         .price = [this] { return potionPrice * quantity; },
         .bought = [this, &potion] { PD.*potion.stock += quantity - 1; },  // the shop has added the first
         .hidden =
             [this, &potion, kind = Tiles.size()] {
               // A kind that isn't on offer yet still shows while some are in stock or its time is
               // running.
               return kind >= GM.POB->KindsOnOffer() && PD.*potion.stock <= 0 && PD.*potion.time <= 0;
             }});
}

QString SoulMain::Describe(const Potion& potion) const {
  const auto percent = [](LargeNumber exponentAdds) {
    return Form::Percent((1 + PotionBuff::strength) * Max(1, exponentAdds) * 100 - 100);
  };
  // The first three kinds have an exponent too, on each of the two things that they raise.
  const BonusesFunction& shown = *GM.BOF;
  // The order is that of the first three entries of PotionBuff::Potions(), since `kind` is the
  // index.
  const std::pair<LargeNumber, LargeNumber> exponents[] = {
      {GM.PS->soulAtkPotionBonus, GM.PS->soulHPPotionBonus},
      {Evolution::SweetPotatoes(PD) ? shown.soulSweetPotatoPotion : shown.soulPotatoPotion,
       shown.soulClassExpPotion},
      {Evolution::SkullPowder(PD) ? shown.soulSkullPowderPotion : shown.soulSkullPotion,
       shown.soulConfectionExpPotion},
  };
  // Works only for an element of the list itself; the address of a copy would give a meaningless
  // index.
  const auto kind = &potion - PotionBuff::Potions().data();
  const bool raisesTwo = kind < std::ssize(exponents);
  QString text = Text(
      QByteArray(GM.POB->Texts(potion) + "Desc"),
      raisesTwo ? QString(u'\n' + percent(exponents[kind].first) + " & " + percent(exponents[kind].second))
                : QString(percent(1)));
  if (raisesTwo) text += u'\n' + Text("SoulMain.ExponentIncrease");

  const double time = PD.*potion.time;
  return text + "\n\n" + Text("SoulMain.PotionTime") + u'\n' +
         Text("SoulMain.TimeLeft", time > 0 ? Form::Timespan(time) : Text("SoulMain.Inactive"));
}

const Potion* SoulMain::SelectedPotion() const {
  const qsizetype kind = Pages.first()->Tiles.indexOf(Selected());
  return kind < 0 ? nullptr : &PotionBuff::Potions()[kind];
}

void SoulMain::ChooseQuantity(int potions) {
  quantity = std::clamp(potions, 1, 100);
}

void SoulMain::ClickUse() {
  if (UseRefusal().isEmpty()) GM.POB->Use(*SelectedPotion(), quantity);
}

// Milk potions are sold and given before there are cows, when they would do nothing.
QString SoulMain::UseRefusal() const {
  const Potion* potion = SelectedPotion();
  // SelectedPotion is null for no selection and for a tile of another page, so Selected() is read
  // only when there is a potion tile.
  if (!potion || Selected()->Level() <= 0) return Text("SoulMain.ChoosePotion");
  const bool early = potion->stock == &PlayerData::SoulPotionMilkBrewExp && PD.CowFactoryUnlock == 0;
  return early ? GM.SHU->Requirement(ShowUnlock::CowFactory) : QString();
}
QString SoulMain::BuyPotsConfirmation() const {
  if (!SelectedPotion()) return {};
  return Text("SoulMain.BuyPotsConfirmation", quantity, Selected()->Title());
}
