// The soul shop's items and idlers.
#include "BonusesFunction.h"
#include "Form.h"
#include "PetCatalogue.h"
#include "QuestMain.h"
#include "SoulMain.h"
#include "Steps.h"

using P = PlayerData;
using Field = int32_t P::*;

// An item whose levels multiply a gain, as far as the ascensions allow.
struct SoulFactor {
  const char* name;  // its texts are SoulMain.<name>Title and …Desc
  Field level;
  const char* icon;
  // The item is hidden while this field is 0 and no level is owned. Null means it is in sight from
  // the start.
  Field opened = nullptr;
  // The gain of one level as a share, so 0.25 is 25 %.
  double step = 0.25;
  // Levels add up instead of multiplying. Four levels at 0.25 give a factor of 2 if linear, and
  // 1.25^4 = 2.44 if not.
  bool linear = false;
};

// An item with a price and a cap of its own. Its effect lies in the level field, in what `bought`
// does at the purchase, or in both.
struct SoulGood {
  const char* name;
  Field level;
  const char* icon;
  int price = 5000;
  int cap = 1;
  Field opened = nullptr;
  // Does nothing unless a row sets it, so Sell can call it without testing for null.
  void (*bought)(GameManager& GM) = [](GameManager&) {};
  bool late = false;  // it has no level to sell before a transcendence
};

namespace {

// Short names for the fields that open parts of the game, used as `opened` in the tables below.
constexpr Field worms = &P::Area5SoulUnlock, cows = &P::Area18SoulUnlock, pets = &P::Area20SoulUnlock,
                grasshoppers = &P::GrasshopperSoulUnlock, protein = &P::ProteinSoulUnlock,
                ascended = &P::Ascension1Unlock, expeditions = &P::Ascension3Unlock,
                labor = &P::Ascension5Unlock, cards = &P::Ascension6Unlock, town = &P::Ascension12Unlock,
                portal = &P::Ascension20Unlock;

// Values left out at the end of a row take the defaults of SoulFactor. The shop's callbacks keep
// references to these rows, so the table has to live as long as the program.
const SoulFactor factors[] = {
    {"LikeAWorm", &P::SoulLikeAWorm, "icon/worms", worms, 0.1, true},
    {"WormBag", &P::SoulWormBag, "icon/worm", worms},
    {"LikeALarva", &P::SoulLikeALarva, "icon/larva-efficiency", worms, 0.25, true},
    {"LarvaBag", &P::SoulLarvaBag, "icon/larva", worms},
    {"Confectionner", &P::SoulConfectionner, "icon/confection", worms},
    {"Phoenix", &P::SoulPhoenix, "icon/reincarnation-exp", ascended, 0.25, true},
    {"Collector", &P::SoulCollector, "icon/item-rating", ascended},
    {"Diapper", &P::SoulDiapper, "icon/poop", worms},
    {"SmashThemAll", &P::SoulSmashThemAll, "icon/whack-point"},
    {"Milking", &P::SoulMilking, "icon/milk", cows},
    {"GranMaSpoon", &P::SoulGranMaSpoon, "icon/brewing", cows},
    {"StrongBones", &P::SoulStrongBones, "icon/calcium", cows},
    {"Fermented", &P::SoulFermented, "icon/fermenting", cows},
    {"CaptureBall", &P::SoulCaptureBall, "icon/pet-capture", pets, 0.25, true},
    {"PetTreat", &P::SoulPetTreat, "icon/pet-level", pets},
    {"ExpForBeginners", &P::SoulExpForBeginners, "icon/pet-rank", expeditions},
    {"ProteinShake", &P::SoulProteinShake, "icon/pet-damage", expeditions},
    {"GoldenClover", &P::SoulGoldenClover, "icon/expedition", expeditions},
    {"PremiumBooster", &P::SoulPremiumBooster, "icon/card-power", cards},
    {"CardProGuide", &P::SoulCardProGuide, "icon/card-exp", cards},
    {"Fertilizer", &P::SoulFertilizer, "icon/healthy-potato"},
    {"LeafTreatment", &P::SoulLeafTreatment, "icon/plant-rank"},
    {"MolecularDivision", &P::SoulMolecularDivision, "icon/protein", protein},
    {"GrasshopperScythe", &P::SoulGrasshopperScythe, "icon/grasshopper", grasshoppers},
    {"Driller", &P::SoulDriller, "icon/mining", town},
    {"MiningGloves", &P::SoulMiningGloves, "icon/mining-exp", town},
    {"MagnifyingGlass", &P::SoulMagnifyingGlass, "icon/ore", town, 0.1},
    {"Crane", &P::SoulCrane, "icon/building-speed", town, 0.1},
    {"AdsBanner", &P::SoulAdsBanner, "icon/renown", town},
    {"OldTablette", &P::SoulOldTablette, "icon/subclass-exp", portal},
    {"SeedDetector", &P::SoulSeedDetector, "icon/seed-chunk", portal, 0.1},
};

// The three great items also have an exponent, and two of them change with their currency's evolution.
struct GreatItem {
  // What changes with the evolution: the texts, the icon, the step and the bonus that the exponent
  // adds. The level is outside, so both forms share it.
  struct Form {
    const char *title, *description, *icon;
    double step;
    LargeNumber BonusesFunction::*exponentAdds;
  };

  Field level;
  Form first;
  // Empty for an item that keeps its first form.
  std::optional<int> evolvesAt = {};
  Form evolved = {};

  // Worked out at each call, so an item changes its form as soon as the ascensions reach the
  // number, and goes back if a reset lowers them.
  const Form& Now(const PlayerData& PD) const {
    return evolvesAt && PD.AscensionCount >= *evolvesAt ? evolved : first;
  }
};

const GreatItem greatItems[] = {
    {&P::SoulPotatoDigger,
     {"SoulMain.PotatoDiggerTitle", "SoulMain.PotatoDiggerDesc", "icon/potato", 0.25,
      &BonusesFunction::soulPotatoDiggerBonus},
     Evolution::sweetPotatoesAt,
     {"SoulMain.SweetPotatoDiggerTitle", "SoulMain.SweetPotatoDiggerDesc", "icon/sweet-potato", 0.1,
      &BonusesFunction::soulSweetPotatoDiggerBonus}},
    {&P::SoulClassExpLeech,
     {"SoulMain.ClassExpLeechTitle", "SoulMain.ClassExpLeechDesc", "icon/experience", 0.25,
      &BonusesFunction::soulClassExpLeechBonus}},
    {&P::SoulPerking,
     {"SoulMain.PerkingTitle", "SoulMain.PerkingDesc", "icon/skull", 0.25, &BonusesFunction::soulSkullsBonus},
     Evolution::skullPowderAt,
     {"TranslationOneTime.SkullPowderTitle", "SoulMain.SkullPowderDesc", "icon/skull-powder", 0.1,
      &BonusesFunction::soulSkullPowderBonus}},
};

// Uses the number of transcendences as the opening field, so the item is hidden until the first
// one. `late` also holds the cap at 0 until then, even if the item is in sight because a level is
// owned.
SoulGood AfterTranscending(SoulGood good) {
  good.opened = &P::Transcendence;
  good.late = true;
  return good;
}

// After the icon come price, cap, opening field and purchase action. OldClock's action takes a
// quarter off the charge time still left when it is bought.
const SoulGood items[] = {
    {"InventorySlot", &P::SoulInventorySlot, "icon/inventory", 500, 10, nullptr,
     [](auto& GM) { GM.BOF->InventorySlotCount(); }},
    {"ClickSpeedDecrease", &P::SoulClickSpeedDecreaseSlower, "icon/attack-speed", 2000},
    AfterTranscending({"IncreasedMP", &P::IncreasedMP, "icon/event", 10'000, 3}),
    AfterTranscending({"GemDropChance", &P::GemDropChance, "icon/gems", 10'000, 3}),
    {"Reclaimer", &P::SoulReclaimer, "icon/material", 5000, 1, ascended},
    {"AutoWhackMinimum", &P::SoulAutoWhackMinimum, "icon/whack", 5000, 2},
    {"WhackAllDay", &P::SoulWhackAllDay, "icon/clock", 10'000},
    {"OldClock", &P::SoulOldClock, "icon/card", 5000, 1, cards,
     [](auto& GM) { GM.PD.CardChargeTimeleft *= 0.75; }},
};

// Several actions here raise or set a second field, such as MaxCardCharge or PetsLoadout. They run
// at the purchase, so writing a level directly would leave that second field behind.
const SoulGood idlers[] = {
    {"StorageBox", &P::SoulStorageBox, "icon/card", 5000, 2, cards,
     [](auto& GM) { GM.PD.MaxCardCharge += 1; }},
    {"AutoBuildTown", &P::SoulAutoBuildTown, "icon/builder", 10'000, 1, town},
    {"EquipmentRatingBand", &P::SoulEquipmentRatingBand, "icon/item-rating", 2000, 1, nullptr,
     [](auto& GM) { GM.PD.EquipmentRatingBand = 1; }},
    {"EquipmentSorting", &P::SoulEquipmentSorting, "icon/inventory", 2000},
    {"AutoRecycleEquipmentInvFull", &P::SoulAutoRecycleEquipmentFull, "icon/drop"},
    {"AutoMaterialConversion", &P::SoulAutoMaterialConversion, "icon/material"},
    {"TalentLoadout", &P::SoulTalentLoadout, "icon/talents", 5000, 1, nullptr,
     [](auto& GM) { GM.PD.TalentLoadoutUnlocked += 1; }},
    {"AutoLaborChallenge", &P::SoulAutoLaborChallenge, "icon/challenge", 10'000, 1, labor},
    {"AutoSaveTalent", &P::SoulAutoSaveTalent, "icon/save"},
    {"AutoWhackAuto", &P::SoulAutoWhackAuto, "icon/whack", 10'000, 1, nullptr,
     [](auto& GM) { GM.PD.AutoWhackAutoOn = 1; }},
    {"AutoQuestCompleter", &P::SoulAutoQuestCompleted, "icon/quests", 10'000, 1, nullptr,
     [](auto& GM) { GM.QUM->AutoComplete(); }},
    {"WormCustomInput", &P::SoulWormCustomInput, "icon/worm", 1000, 2, worms,
     [](auto& GM) { GM.PD.WormCustomUnlocked += 1; }},
    {"CowCustomInput", &P::SoulCowCustomInput, "icon/milk", 1000, 2, cows,
     [](auto& GM) { GM.PD.CowCustomUnlocked += 1; }},
    {"GrasshopperCustomInput", &P::SoulGrasshopperCustomInput, "icon/grasshopper", 1000, 2, grasshoppers,
     [](auto& GM) { GM.PD.GrasshopperCustomUnlocked += 1; }},
    {"PetLoadout", &P::SoulPetLoadout, "icon/pet", 3000, 6, pets,
     [](auto& GM) { Pet::OpenNext(GM.PD.PetsLoadout); }},
    {"ExpeditionLoadout", &P::SoulExpeditionLoadout, "icon/expedition", 5000, 6, expeditions,
     [](auto& GM) { Pet::OpenNext(GM.PD.PetsExpeditionLoadout); }},
};

// Puts the id together from its parts: "LikeAWorm" and "Title" give "SoulMain.LikeAWormTitle".
QString TextOf(const char* name, const char* what) {
  return Text(QByteArray("SoulMain.").append(name).append(what));
}

// What is owned stays in sight, whatever a reset has closed.
Cell<bool> HiddenUntil(const PlayerData& PD, Field opened) {
  // Looks at the player data whenever it is asked, so an item appears as soon as its field is set.
  // With no level a closed field hides it, and with one level it shows.
  return [&PD, opened](double level) { return opened && PD.*opened == 0 && level == 0; };
}

QString Description(const GameManager& GM, const SoulGood& good) {
  const QByteArray name = good.name;
  // These take "+1" and their own title as the description, and no text ending in Desc is looked
  // up for them. The ending covers the inputs for worms, cows and grasshoppers.
  if (good.level == &P::SoulInventorySlot || name.endsWith("CustomInput") || name == "PetLoadout" ||
      name == "ExpeditionLoadout")
    return "+1 " + TextOf(good.name, "Title");
  const QString text = TextOf(good.name, "Desc");
  // This text has a gap for the ratio now in force, which is read each time the description is
  // built.
  if (good.level == &P::SoulAutoMaterialConversion)
    return Fill(text, {QString(Text("TranslationOneTime.Current") + u' ' +
                               Form::Numb(GM.BOF->MaterialConvertRatio(), Form::fine) + ":1")});
  const bool offline = good.level == &P::SoulAutoWhackAuto || good.level == &P::SoulAutoRecycleEquipmentFull;
  return offline ? QString(text + Text("SoulMain.WorkOffline")) : text;
}

// The test is true when the item may be bought, and the text tells what is needed otherwise. An
// owned level passes by itself. The captured PD refers to the player data and not to something
// local, so the test can be kept after this returns.
ShopLock Lock(const PlayerData& PD, const SoulGood& good) {
  // Either source of a talent loadout is enough, the soul shop's or the other one.
  if (good.level == &P::SoulAutoSaveTalent)
    return {[&](double level) { return level > 0 || PD.SoulTalentLoadout > 0 || PD.WAPTalentLoadout > 0; },
            "SoulMain.NeedsTalentLoadout"};
  if (good.level == &P::SoulAutoWhackAuto)
    return {[&](double level) { return level > 0 || PD.AutoWhackLevel > 0; }, "SoulMain.NeedsAutoWhack"};
  return {};
}

}  // namespace

// Gives the rest of the game the step that the shop shows, so both follow one table. The field
// must be the level of a great item or of a factor.
SoulStep SoulStepOf(const PlayerData& PD, Field level) {
  // The great items come first because their step depends on the form: the potato digger has 0.25
  // before its evolution and 0.1 after it. They are not linear.
  for (const GreatItem& item : greatItems)
    if (item.level == level) return {item.Now(PD).step, false};
  const SoulFactor& item = RowWith(factors, level, &SoulFactor::level);
  return {item.step, item.linear};
}

// Fills the page in the order shown: the great items, the factors, then the goods with caps of
// their own. Texts, icons and bonuses that can change are given as functions, so the page need not
// be built again after an ascension.
void SoulMain::AddItems() {
  Page({.title = "SoulMain.Items", .icon = "icon/star", .news = [this] { return HasNews(1); }});
  // A function and not a number, because the limit can rise while the shop stands. The callbacks
  // copy it, as they outlive this method.
  const auto cap = [this] { return howManyLevel(); };
  for (const GreatItem& item : greatItems) {
    // The form is looked up anew for each use, so title, icon, step and exponent bonus change
    // together.
    const auto form = [this, &item] { return item.Now(PD); };
    Add({.icon = [=] { return form().icon; },
         .title = [=] { return Text(form().title); },
         .description = [=, this](double level) -> QString {
           return Text(form().description, 100 * form().step) + Text("SoulMain.ExponentIncreaseItem") +
                  CapNote(level);
         },
         .level = PD.*item.level,
         .cap = cap,
         .price = 5000,
         .bonus =
             [=, this, &item](double level) {
               // What the exponent adds is known for the levels in force, or else for the first.
               const double known = std::clamp(PD.*item.level, 1, cap()), counted = Min(level, cap());
               // The exponent's part belongs to the known levels, so it is brought down to one
               // level and raised to those asked for. With a step of 0.25, level 2 in force and a
               // part of 1.21, level 3 gives 1.25^3 * 1.21^1.5 = 1.953 * 1.331, about +160 %.
               // Level 0 gives +0 %, and Max keeps the part from lowering the gain.
               return Form::Percent(Pow(BD(1 + form().step), counted) *
                                        Pow(Max(1, GM.BOF->*form().exponentAdds), counted / known) * 100 -
                                    100);
             }});
  }
  for (const SoulFactor& item : factors)
    Add({.icon = item.icon,
         .title = [&item] { return TextOf(item.name, "Title"); },
         .description = [this, &item](double level) -> QString {
           // A linear item passes 0 instead of its level to CapNote, as its bonus does not stop at
           // the cap.
           return Fill(TextOf(item.name, "Desc"), {100 * item.step}) + CapNote(item.linear ? 0 : level);
         },
         .level = PD.*item.level,
         .cap = cap,
         .price = 3000,
         .bonus =
             [=, &item](double level) {
               // Only the multiplying kind is held at the cap. With a cap of 3, a step of 0.25 and
               // level 5, it gives 1.25^3, about +95 %, while a linear one gives 1 + 5 * 0.25,
               // which is +125 %.
               return Form::Percent(
                   (item.linear ? BD(1 + item.step * level) : Pow(BD(1 + item.step), Min(level, cap()))) *
                       100 -
                   100);
             },
         .hidden = HiddenUntil(PD, item.opened)});
  for (const SoulGood& good : items) Sell(good);
}

// These rows go through Sell like the goods of the other page, so they have fixed caps and no
// bonus in percent.
void SoulMain::AddIdlers() {
  Page({.title = "SoulMain.Idlers", .icon = "icon/auto", .news = [this] { return HasNews(2); }});
  for (const SoulGood& good : idlers) Sell(good);
}

// Keeps references to the good in its callbacks, so it must be a row of a lasting table and not a
// temporary. The cap is asked for anew each time, so a late good can be bought from the first
// transcendence on.
void SoulMain::Sell(const SoulGood& good) {
  Add({.icon = good.icon,
       .title = [&good] { return TextOf(good.name, "Title"); },
       .description = [this, &good] { return Description(GM, good); },
       .level = PD.*good.level,
       .cap = [this, &good] { return good.late && PD.Transcendence < 1 ? 0 : good.cap; },
       .price = good.price,
       .lock = Lock(PD, good),
       .bought = [this, &good] { good.bought(GM); },
       .hidden = HiddenUntil(PD, good.opened)});
}
