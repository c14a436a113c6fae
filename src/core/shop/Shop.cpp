/*
 * Builds a shop's pages, groups and tiles from the rows of its table, sells single levels and
 * works out what each tile shows. A derived shop calls Page, Group and Add in the table's order,
 * because each of them appends to what was added last. Select and ClickBuy then act on one tile.
 * Its level is read through the item with each call, so prices, texts and locks follow it without
 * being stored.
 */
#include "Shop.h"

#include "Algorithm.h"
#include "AudioManager.h"
#include "Form.h"

void Shop::Page(ShopHeading heading) {
  Pages << new ShopSection(std::move(heading), *this);
}

void Shop::Group(ShopHeading heading) {
  if (Pages.isEmpty()) Page();
  Pages.last()->Groups << new ShopSection(std::move(heading), *this, Pages.last());
}

ShopTile* Shop::Add(ShopItem item) {
  // After a new page the next tile gets a fresh group there, not the last group of the page
  // before. Group in turn adds a page if the shop has none.
  if (Pages.isEmpty() || Pages.last()->Groups.isEmpty()) Group();
  ShopSection* group = Pages.last()->Groups.last();
  auto* tile = new ShopTile(std::move(item), *group, *this);
  // One tile stands in three lists: Wallet goes through the page's, KeepOnTranscendence through
  // the shop's.
  for (QList<ShopTile*>* tiles : {&Tiles, &Pages.last()->Tiles, &group->Tiles}) *tiles << tile;
  return tile;
}

ShopLock Shop::Ascended(int count) const {
  return {[this, count] { return PD.AscensionCount >= count; },
          {"TranslationOneTime.AscensionUnlock", QString::number(count)}};
}

ShopLock Shop::Reached(int area) const {
  // Nine areas share a first number: area 1 gives 1-1-50, area 9 gives 1-9-50, area 10 gives
  // 2-1-50 and area 81 gives 9-9-50.
  const QString place = QStringLiteral("\n%1-%2-50").arg((area - 1) / 9 + 1).arg((area - 1) % 9 + 1);
  return {[this, area] { return PD.BestArea >= area; }, {"TranslationOneTime.AreaUnlock", place}};
}

void Shop::OpenPage(int page) {
  // An index outside the pages changes nothing, not even the selection.
  if (page < 0 || page >= Pages.size()) return;
  currentPage = page;
  Unselect();
}

void Shop::Select(ShopTile* tile) {
  selected = tile;
  emit changed();
}

bool Shop::ClickBuy() {
  if (!selected || !selected->Buy()) return false;
  if (!terms.silent) GM.ADM->PlayClickBuy();
  return true;
}

void Shop::KeepOnTranscendence(double share) {
  for (const ShopTile* tile : Tiles) {
    // Only the level is written below; neither `bought` callback is called from here.
    if (tile->item.kept) continue;
    double level = tile->Level();
    Algorithm::KeepOnTranscendence(level, share);
    tile->item.level.write(level);
  }
}

// Without a selection, the first tile of the page that isn't hidden decides, and the shop's own
// currency is the last resort. Pages must hold the current page by then.
const Currency& Shop::Wallet() const {
  if (selected) return selected->PaidWith();
  for (const ShopTile* tile : Pages[currentPage]->Tiles)
    if (!tile->item.hidden(tile->Level())) return tile->PaidWith();
  return terms.currency;
}

QString Shop::Greeting() const {
  return terms.greeting(0);
}
QString Shop::BonusName() const {
  return Text(terms.bonusName);
}
QString Shop::Stock() const {
  return Wallet().stock ? terms.amount(Wallet().stock()) : QString();
}
QString Shop::StockIcon() const {
  return Wallet().icon;
}

ShopSection::ShopSection(ShopHeading heading, Shop& shop, const ShopSection* page)
    : Shown(&shop), heading(std::move(heading)), page(page) {}

QString ShopSection::Title() const {
  return heading.title(0);
}
bool ShopSection::Locked() const {
  return !heading.lock.open(0);
}
bool ShopSection::News() const {
  return heading.news(0);
}
QString ShopSection::Requirement() const {
  return Locked() ? heading.lock.text(0) : QString();
}

ShopTile::ShopTile(ShopItem item, ShopSection& group, Shop& shop)
    : Shown(&shop), item(std::move(item)), group(group), shop(shop) {}

bool ShopTile::Buy() {
  if (!ForSale() || !Affordable()) return false;
  // Paying comes before Raise because the price depends on the level. With Growing(10, 2) the step
  // from level 3 costs 80; after Raise the same call would give 160.
  PaidWith().pay(Price());
  Raise();
  return true;
}

void ShopTile::Raise() {
  // Cap, lock and stock are Buy's business and aren't looked at here. The level is written first,
  // so that both callbacks already read the new one.
  item.level.write(Level() + 1);
  if (item.bought) item.bought();
  if (shop.terms.bought) shop.terms.bought();
}

LargeNumber ShopTile::Price() const {
  const LargeNumber price = item.price(Level());
  return shop.terms.wholeNumbers ? Round(price) : price;
}

const Currency& ShopTile::PaidWith() const {
  // The nearest currency wins: item, group, page, then shop. One counts as given once it has a
  // stock function; an icon alone is passed over. Group hands every group its page, so the page
  // pointer isn't null here.
  for (const Currency* currency : {&item.currency, &group.heading.currency, &group.page->heading.currency})
    if (currency->stock) return *currency;
  return shop.terms.currency;
}

// Null means that nothing locks the tile. A level of 10 out of 10 doesn't ask the locks unless the
// item has ended, while 9 out of 10 does. Level 0 is left out because a cap of 0 would make an
// untouched item count as maxed.
const ShopLock* ShopTile::ClosedLock() const {
  // What a reset has left him in full, while it is of use.
  if (Level() > 0 && Maxed() && !item.ended(Level())) return nullptr;
  // From the outside in, so a closed page shows its own requirement before that of a group or item
  // on it.
  for (const ShopLock* lock : {&group.page->heading.lock, &group.heading.lock, &item.lock})
    if (!lock->open(Level())) return lock;
  return nullptr;
}

bool ShopTile::Locked() const {
  return ClosedLock();
}
bool ShopTile::Maxed() const {
  return Level() >= item.cap(Level());
}
bool ShopTile::Automatic() const {
  return item.automatic(Level());
}
bool ShopTile::InSight() const {
  // A maxed tile is locked only at level 0 or once it has ended; such a tile stays in sight even
  // where the shop hides maxed ones.
  return !item.hidden(Level()) && !(shop.terms.hidesMaxed(0) && Maxed() && !Locked());
}
bool ShopTile::ForSale() const {
  return !Maxed() && !Locked() && !Automatic() && !item.hidden(Level());
}

// A maxed item has no price: its rule may end with its last level. What is not a number buys nothing.
bool ShopTile::Affordable() const {
  if (Maxed()) return false;
  // With whole numbers both sides are rounded: a stock of 9.6 counts as 10 and covers a price of
  // 10.
  const LargeNumber stock = PaidWith().stock(), price = Price();
  return IsFinite(price) && (shop.terms.wholeNumbers ? Round(stock) : stock) >= price;
}

QString ShopTile::Icon() const {
  return item.icon(Level());
}
QString ShopTile::Title() const {
  return item.title(Level());
}
QString ShopTile::Description() const {
  const QString description = item.description(Level());
  return item.ended(Level()) ? description + "\n\n" + Text("Shop.Ended") : description;
}
QString ShopTile::LevelText() const {
  const double cap = item.cap(Level());
  // A level above its cap stands alone: 3 of 10 shows both numbers, 12 of 10 just the 12.
  return cap == ShopItem::endless || Level() > cap ? Form::Numb(Level())
                                                   : QString(Form::Numb(Level()) + u'/' + Form::Numb(cap));
}
QString ShopTile::LevelNote() const {
  return item.levelNote(Level());
}
QString ShopTile::Bonus() const {
  return BonusAt(Level());
}
QString ShopTile::NextBonus() const {
  const QString next = Maxed() ? QString() : BonusAt(Level() + 1);
  return next == Bonus() ? QString() : next;
}
QString ShopTile::BonusAt(double level) const {
  return item.ended(level) ? QString() : item.bonus(level);
}
QString ShopTile::PriceText() const {
  return Maxed() ? QStringLiteral("----") : shop.terms.amount(Price());
}
QString ShopTile::CurrencyIcon() const {
  return PaidWith().icon;
}
QString ShopTile::Requirement() const {
  const ShopLock* lock = ClosedLock();
  return lock ? lock->text(Level()) : QString();
}
