/*
 * Turns pet and team data into the rows and texts that the player reads, without changing the
 * game's state. Bonus rows go through BonusLine, which picks the icon and blanks expired bonuses.
 * Capture texts take places, floors and the odds factor from PETM.Capture, so they follow the same
 * numbers as the rolls. The pet manager has to exist before an object is built, since the
 * constructor dereferences it.
 */
#include "PetDescriptions.h"

#include <set>

#include "Areas.h"
#include "BonusID.h"
#include "BonusIcon.h"
#include "Form.h"
#include "PetExpedition.h"
#include "PetMain.h"
#include "Text.h"

namespace {

// Odds count the hours for one capture: 40 gives 2.5 percent, and anything below 1 is capped at
// 100.
QString PercentAnHour(double odds) {
  return Form::Numb(Min(100, 100 / odds), Form::wide.Decimals(3));
}

FactRow Heading(const QString& text) {
  return {.name = text};
}
FactRow BonusHeading(const char* whose) {
  return Heading(Text("TranslationOneTime.BonusOf", Text(whose)));
}

// The set lists a bonus once, however many pets share it, and in the order of the numbers. Empty
// slots hold 0, so entry 0 of PetsCollection is read as well and has to exist.
std::set<int> BonusesOf(const PlayerData& PD, Pet::Team team, bool forExpeditions) {
  std::set<int> bonuses;
  for (const int32_t ID : team)
    for (const PetDataBonus& bonus : PD.PetsCollection[ID].BonusList)
      if (Pet::ForExpeditions(bonus.ID) == forExpeditions) bonuses.insert(bonus.ID);
  return bonuses;
}

// Potatoes and skulls give way to what they evolve into.
bool Expired(const PlayerData& PD, int bonus) {
  if (bonus == BonusID::POTATO || bonus == BonusID::POTATOGAIN) return Evolution::SweetPotatoes(PD);
  return (bonus == BonusID::SKULL || bonus == BonusID::SKULLGAIN) && Evolution::SkullPowder(PD);
}

}  // namespace

PetDescriptions::PetDescriptions(const GameManager& GM) : PD(GM.PD), PETM(*GM.PETM) {}

// Bonuses

QString PetDescriptions::BonusName(int bonus) {
  // Combos have to be tested first, because their numbers also pass ForExpeditions. The texts are
  // counted from 1: 5003 becomes combo text 3, and 1004 becomes expedition text 4.
  if (bonus >= Pet::firstComboKind)
    return Text(Indexed("PetMain.PetSpecialBonus", bonus - Pet::firstComboKind + 1));
  if (Pet::ForExpeditions(bonus)) return Text(Indexed("PetMain.PetDungeonBonus", bonus - 1000));
  return Text(Indexed("PetMain.PetBonus", bonus));
}

QString PetDescriptions::ComboPower(double power, bool percent) {
  return '+' + Form::Numb(power) + (percent ? "%" : "");
}

// The share is a fraction, so 0.25 is shown as 25 percent. For an expired bonus both the share and
// the remark are replaced.
FactRow PetDescriptions::BonusLine(int bonus, LargeNumber share, const QString& remark) const {
  const char* icon = Pet::ForExpeditions(bonus) ? GainIcon(bonus) : BonusIcon(bonus);
  if (Expired(PD, bonus)) return FactRow{icon, BonusName(bonus), "+0%", Text("TranslationOneTime.Expired")};
  return FactRow{icon, BonusName(bonus), '+' + Form::Percent(share * 100, Form::fine), remark};
}

// The caller picks the mark that makes a combo count, such as Active or LoadoutActive. It has to
// belong to the same team, as nothing here compares the two.
QList<FactRow> PetDescriptions::GetTeamBonus(Pet::Team team, int32_t PetSpecialBonus::*active) const {
  QList<FactRow> lines;
  for (const int bonus : BonusesOf(PD, team, false)) lines << BonusLine(bonus, PETM.TeamBonus(team, bonus));
  if (!lines.isEmpty()) lines.prepend(Heading(Text("TranslationOneTime.Bonus")));

  struct Sum {
    double power = 0;
    bool percent = false;
  };
  std::map<int, Sum> kinds;
  for (const PetSpecialBonus& combo : PD.PetsSpecial)
    if (combo.*active > 0)
      kinds[combo.BonusID] = {kinds[combo.BonusID].power + combo.BonusPower, combo.Additive != 0};
  if (!kinds.empty()) lines << Heading(Text("PetMain.SpecialComboBonus"));
  for (const auto& [kind, sum] : kinds)
    lines << FactRow{"icon/combo", BonusName(kind), ComboPower(sum.power, sum.percent)};
  return lines;
}

QList<FactRow> PetDescriptions::GetExpeditionLoadoutBonus(int loadout) const {
  const std::vector<int32_t> team = Pet::ExpeditionLoadout(PD, loadout);
  QList<FactRow> lines;
  // Counted in the stored loadout, which still names the pets that wait to be found again.
  const auto missing = std::ranges::count_if(PD.PetsExpeditionLoadout[loadout].IDs,
                                             [this](int32_t ID) { return PD.PetsCollection[ID].NGLocked; });
  // The largest ID is 0 when every slot is empty. The team needs at least one slot, since
  // std::ranges::max doesn't accept an empty range.
  const bool nobodyThere = std::ranges::max(team) == 0;
  if (missing > 0)
    lines << Heading(nobodyThere ? Text("PetMain.NoPetString") : Text("PetMain.MissingPetString", missing));
  if (const LargeNumber damage = Pet::GetLoadoutExpeditionDamage(PD, loadout); damage > 0)
    lines << FactRow{"icon/expedition-damage", Text("PetMain.DungeonDamage"), Form::Numb(damage, Form::fine)};
  const float synergy = Pet::GetSynergyBonus(PD, team);
  // Without synergy the list ends here, so the bonuses below aren't shown either.
  if (synergy <= 0) return lines;
  lines << FactRow{"icon/combo", Text("ExpeditionMain.SynergyBonus"), 'x' + Form::Full(synergy, 2)};
  lines << Heading(Text("TranslationOneTime.Bonus"));
  for (const int bonus : BonusesOf(PD, team, true))
    lines << BonusLine(bonus, Pet::GetPetGainBonus(PD, bonus, team));
  return lines;
}

QList<FactRow> PetDescriptions::GetPetEquippedBonus(const PetData& pet) const {
  QList<FactRow> lines;
  lines << BonusHeading("PetMain.Equipped");
  for (const PetDataBonus& bonus : pet.BonusList) {
    if (Pet::ForExpeditions(bonus.ID)) continue;
    // Gains under 0.01 percent are shown as 0.01, so that a tiny gain doesn't look like none.
    const QString gain = bonus.Gain < 0.0001 ? "0.01" : Form::Numb(BD(bonus.Gain * 100), Form::fine);
    lines << BonusLine(
        bonus.ID, PetMain::GetDisplayPetBonus(pet, bonus),
        PetMain::GrowsSlowly(bonus.ID) ? Text("PetMain.SpecialBonus") : Text("PetMain.PerLevel", gain));
  }
  return lines;
}

QList<FactRow> PetDescriptions::GetPetDungeonBonus(const PetData& pet) const {
  QList<FactRow> lines;
  // The remark has to agree with Pet::TotalDungeonDamage, where a rank adds 5 * 0.05 = 0.25 of the
  // base damage. With a base of 40 and rank 10 the total is 300 and the next rank adds 10, both
  // before the damage bonuses.
  lines << FactRow{
      "icon/expedition-damage", Text("PetMain.DungeonDamage"),
      Form::Numb(Pet::TotalDungeonDamage(pet) * PD.PetDamageBonusesBD, Form::fine),
      Text("PetMain.PerRank", Form::Numb(pet.BaseDungeonDamage * 0.25 * PD.PetDamageBonusesBD, Form::fine))};
  lines << BonusHeading("ExpeditionMain.Expedition");
  for (const PetDataBonus& bonus : pet.BonusList)
    if (Pet::ForExpeditions(bonus.ID)) lines << BonusLine(bonus.ID, bonus.Power);
  return lines;
}

// Capture

QString PetDescriptions::PlaceName(const PetData& pet) const {
  // The portal is tested first because its number would also pass as an ordinary area.
  if (pet.areaToCapture == Pet::portal) return Text("TranslationOneTime.strangeDimension");
  if (pet.areaToCapture != 0) return AreaName(PETM.Capture->AreaOf(pet));
  return Text(Indexed("ExpeditionMain.ExpeditionName", pet.CaptureDungeon));
}

// Empty for a pet that kills can bring.
QString PetDescriptions::FromAchievement(const PetData& pet) const {
  // With acPetsDrop set, achievement pets are described like ordinary drops.
  const int world = PD.acPetsDrop ? 0 : Pet::AchievementWorld(pet.ID);
  return world == 0 ? QString() : Text("TranslationOneTime.AchievementArea", world);
}

// From this floor on it is among those that can be caught.
QString PetDescriptions::FirstFloor(const PetData& pet) const {
  // The pet at position 2 has 101 to unlock and is shown with 100. The first pet would come out at
  // 0, hence the minimum of 1.
  return QString::number(std::max(1, PETM.Capture->FloorToUnlock(pet) - 1));
}

QString PetDescriptions::PetUnlock(const PetData& pet) const {
  // With neither an area nor a dungeon, the pet comes from an event.
  if (pet.areaToCapture == 0 && pet.CaptureDungeon == 0)
    return pet.ID == Pet::league ? Text("TranslationOneTime.LeagueEvent")
                                 : Text("TranslationOneTime.AnniversaryEvent");
  const QString achievement = FromAchievement(pet);
  return achievement.isEmpty() ? Text("TranslationOneTime.CaptureIn", PlaceName(pet)) : achievement;
}

QString PetDescriptions::LockInfo(const PetData& pet) const {
  const bool inPortal = pet.areaToCapture == Pet::portal;
  // A pet waiting to be found again needs a place to go to, not odds, so this case comes before
  // the rest.
  if (pet.NGLocked) {
    if (inPortal) return Text("PetMain.TransUnlockInfoPortal", PETM.Capture->FloorToUnlock(pet));
    if (pet.areaToCapture == 0)
      return Text("PetMain.TransUnlockInfoDungeon", PlaceName(pet), PETM.Capture->RoomToUnlock(pet));
    return Pet::AchievementWorld(pet.ID) ? Text("PetMain.TransUnlockInfoWorldACPet", PlaceName(pet))
                                         : Text("PetMain.TransUnlockInfoWorld", PlaceName(pet));
  }

  const bool placed = pet.areaToCapture != 0 || pet.CaptureDungeon != 0;
  const QString where = "<b>" + PetUnlock(pet) + "</b>";
  if (!FromAchievement(pet).isEmpty() || (pet.ID == Pet::league && !placed)) return where;
  // Event pets without a place are rolled without OddsFactor, so their factor is 1 here too.
  const double factor = placed ? PETM.Capture->OddsFactor(pet, PD.currentFloor) : 1;
  const double odds = pet.CaptureChance * factor, guarantee = pet.CapturePity * factor;
  // The guarantee can fall below the count when the factor drops. With 620 kills and a guarantee
  // that went from 1000 to 500, the text shows 499, one short of the goal.
  const QString counted = Form::Numb(Min(pet.CaptureCurrent, guarantee - 1), Form::wide);
  return where + "\n\n" +
         (pet.CaptureDungeon >= 1 ? Text("PetMain.LockInfoExpedition", PercentAnHour(odds), counted,
                                         Form::Numb(guarantee, Form::wide))
          : inPortal              ? Text("PetMain.portalPetLockInfo", Form::Numb(odds, Form::wide), counted,
                                         Form::Numb(guarantee, Form::wide), FirstFloor(pet))
                                  : Text("PetMain.LockInfo", Form::Numb(odds, Form::wide), counted,
                                         Form::Numb(guarantee, Form::wide)));
}

// The count stops growing once the pet is owned, so it still tells how many kills or hours the
// first capture took.
QString PetDescriptions::CaptureLine(const PetData& pet) const {
  if (pet.CaptureDungeon >= 1)
    return Text("PetMain.CapturedInHour", Form::Numb(pet.CaptureCurrent, Form::wide));
  const QString achievement = FromAchievement(pet);
  return achievement.isEmpty() ? Text("PetMain.CapturedAtKill", Form::Numb(pet.CaptureCurrent, Form::wide))
                               : achievement;
}

QString PetDescriptions::GetPrestigeString(const PetData& pet) const {
  const QString level =
      "<b>" + Text("PetMain.prestigeLevelString", pet.promotion, PETM.Promotion.maxPromotion()) + "</b>";
  // Special pets have no odds to show, and a pet at its maximum has no further promotion to
  // describe.
  if (Pet::IsSpecial(pet.ID) || PETM.Promotion.AtMaximum(pet)) return level;
  // No guarantee is mentioned, since the count doesn't help towards promotions.
  const double odds = pet.CaptureChance * PETM.Capture->OddsFactor(pet, PD.currentFloor);
  return level + '\n' +
         (pet.areaToCapture == Pet::portal
              ? Text("PetMain.portalPetPrestigeDescription", Form::Numb(odds, Form::wide), FirstFloor(pet))
          : pet.CaptureDungeon >= 1
              ? Text("PetMain.prestigeExpeditionString", PercentAnHour(odds), PlaceName(pet))
              : Text("PetMain.prestigeCaptureString", Form::Numb(odds, Form::wide), PlaceName(pet)));
}
