/*
 * Rolls for gems, keeps count of them and turns them into bonus factors. A drop lists the kinds a
 * place can give, picks one by a roll and books it in ProcessArtifactDrop. Factors come from the
 * socketed kinds, the jewel's tier and the number of gems owned, so changes to these during play
 * end in UpdateBonuses. Prepare has to run first, because it sizes the lists that the other
 * methods index by kind, socket or loadout.
 */
#include "ArtifactHandler.h"

#include "BonusesFunction.h"
#include "EquipmentDrop.h"
#include "GemKinds.h"
#include "Jewel.h"
#include "LoadoutName.h"
#include "Text.h"
#include "Within.h"

namespace {

constexpr int certain = 10'000'000;  // a drop chance of 100 %

// Later plants roll again, and lower.
int MoreRolls(int plantID) {
  // Plants 2 and 3 get no further roll, 4 and 5 get one, 6 gets two.
  return (plantID - 2) / 2;
}
float RollScale(int plantID) {
  // Plant 3 gives 1 and plant 5 gives 0.85, so its further rolls end lower.
  return 1 - 0.075f * (plantID - 3);
}

bool IsKind(int kind) {
  return Within(kind, GemKinds());
}

}  // namespace

ArtifactHandler::ArtifactHandler(GameManager& gm) : Manager(gm), jewel(new Jewel(*this, gm)) {
  BonusList.fill(1);
}

void ArtifactHandler::Prepare() {
  PD.Artifacts.resize(GemKinds().size());
  for (int kind = 0; IsKind(kind); ++kind) PD.Artifacts[kind].ID = kind;
  // A tier equal to the number of upgrades is valid: it means that all are bought.
  PD.ArtifactTier = std::clamp<int>(PD.ArtifactTier, 0, JewelUpgrades().size());
  for (int socket = 0; socket < Sockets; ++socket) {
    int32_t& kind = PD.EquipedArtifacts[socket];
    // SocketOf finds the first socket with the kind, so a kind stored in sockets 1 and 4 is taken
    // out of 4.
    if (!IsKind(kind) || SocketOf(kind) != socket) kind = None;
  }
  PD.ArtifactLoadouts.resize(Loadouts);
  PD.ArtifactLoadoutNames.resize(Loadouts);
  for (ArtifactLoadout& loadout : PD.ArtifactLoadouts) loadout.Loadout.resize(Sockets, None);
  for (int number = 1; QString & name : PD.ArtifactLoadoutNames) ForgetDefaultName(name, number++);
  FillBonusList();
  jewel->Unselect();
}

void ArtifactHandler::Transcend() {
  // With a count of 2, at most 100 gems of each kind remain; with 0, none.
  for (ArtifactData& gems : PD.Artifacts) gems.Amount = std::min(gems.Amount, 50.0 * PD.Transcendence);
  FillBonusList();
}

// Bonuses

double ArtifactHandler::Amount(int kind) const {
  return Within(kind, PD.Artifacts) ? PD.Artifacts[kind].Amount : 0;
}

LargeNumber ArtifactHandler::SocketedBonus(int kind) const {
  // 1 is the neutral factor. The amount is 0 for an unknown kind, which also guards the index. At
  // tier 3 the bonus is multiplied by 1.3.
  return Amount(kind) > 0 ? GemKinds()[kind].GetBonus(Amount(kind)) * (1 + 0.1 * PD.ArtifactTier) : 1;
}

void ArtifactHandler::FillBonusList() {
  BonusList.fill(1);
  for (const int kind : PD.EquipedArtifacts)
    if (IsKind(kind)) BonusList[GemKinds()[kind].BonusID] = SocketedBonus(kind);
  double gems = 0;
  for (const ArtifactData& owned : PD.Artifacts) gems += owned.Amount;
  // Gems count here whether socketed or not. These two entries are written last and replace
  // whatever a socket put there.
  const LargeNumber passive = PassiveFactor(gems);
  BonusList[BonusIDEnum::REINCARNATIONEXP] = passive;
  // 50,000 gems raise the factor to the power of 1.5.
  BonusList[BonusIDEnum::ITEMRATING] = Pow(passive, gems / 100'000 + 1);
}

void ArtifactHandler::UpdateBonuses() {
  // A copy, so that a factor that fell back to 1 is noticed as well.
  const auto before = BonusList;
  FillBonusList();
  for (int bonus = 0; bonus < std::ssize(BonusList); ++bonus) {
    if (BonusList[bonus] == before[bonus]) continue;
    GM.BOF->ForceUpdateBonus(bonus);
    if (bonus == BonusIDEnum::ATTACKHP) GM.BOF->ForceUpdateBonus(BonusIDEnum::HITPOINTS);
  }
}

// Drops

int ArtifactHandler::Dropchance(int kind) const {
  return GemKinds()[kind].Dropchance(Amount(kind), PD.GemDropChance);
}

double ArtifactHandler::Chance(int kind) const {
  const GemKind& gem = GemKinds()[kind];
  if (gem.source == GemKind::Expedition) {
    std::vector<int> kinds = DropList(gem.source, gem.from);
    if (!std::ranges::count(kinds, kind)) kinds.push_back(kind);  // as if it were unlocked
    // An hour's roll is spread over the whole range, so the kind's share of it is the chance.
    return Dropchance(kind) / ExpeditionRange(kinds);
  }
  // A roll scaled to 0.85 hits 1 / 0.85 times as often, so plant 5 counts as about 2.18 rolls.
  const double rolls = gem.source == GemKind::Farm ? 1 + MoreRolls(gem.from) / RollScale(gem.from) : 1;
  return rolls * Dropchance(kind) / certain;
}

double ArtifactHandler::ExpeditionRange(const std::vector<int>& kinds) const {
  double total = 0;
  for (const int kind : kinds) total += Dropchance(kind);
  // At a bonus of 0 the range is 1.26 times the sum of the chances, so about 79 % of the hours
  // bring a gem; a higher bonus narrows the gap.
  return std::max(0.0, 1.26 - 0.025 * PD.GemDropChance) * total;
}

std::vector<int> ArtifactHandler::DropList(int source, int place) const {
  std::vector<int> kinds;
  for (int kind = 0; IsKind(kind) && kind < std::ssize(PD.Artifacts); ++kind) {
    const GemKind& gem = GemKinds()[kind];
    if (gem.source == source && gem.from <= place && gem.TranscendenceUnlock <= PD.Transcendence)
      kinds.push_back(kind);
  }
  // Ties are settled by rarity and then by kind, so equal sets give equal lists, which DropGems
  // relies on for its keys.
  std::ranges::sort(
      kinds, {}, [this](int kind) { return std::tuple(Dropchance(kind), -GemKinds()[kind].Rarity, kind); });
  return kinds;
}

int ArtifactHandler::Pick(const std::vector<int>& kinds, double roll) const {
  for (const int kind : kinds)
    if ((roll -= Dropchance(kind)) < 0) return kind;
  return None;
}

void ArtifactHandler::ProcessArtifactDrop(int kind, double gems) {
  // Written this way round, the test also stops an amount that isn't a number.
  if (kind == None || !(gems > 0)) return;
  PD.Artifacts[kind].Amount += gems;
  UpdateBonuses();
  const GemKind& gem = GemKinds()[kind];
  GM.EQD->Announce({Text(Indexed("ArtifactHandler.ArtifactNames", kind)),
                    GemPicture(gem.Rarity, gem.Colour),
                    {},
                    ColourOf(gem.Colour)});
}

void ArtifactHandler::DropWorldGem(int area) {
  ProcessArtifactDrop(Pick(DropList(GemKind::World, area), GM.Dice.Range(0, certain)), 1);
}

void ArtifactHandler::DropPortalGem(int floor) {
  ProcessArtifactDrop(Pick(DropList(GemKind::Portal, floor), GM.Dice.Range(0, certain)), 1);
}

void ArtifactHandler::DropPlantGem(int plantID, double harvests) {
  int roll = GM.Dice.Range(0, certain);
  // The lowest roll counts, because low rolls win, and the lowest of them the rarest kinds.
  for (int again = MoreRolls(plantID); again > 0; --again)
    roll = std::min(roll, ToInt(GM.Dice.Range(0, certain) * RollScale(plantID)));
  // Dividing the roll works like multiplying the chances: 5,000,000 after 100 harvests counts as
  // 50,000. It is still one gem at most.
  ProcessArtifactDrop(Pick(DropList(GemKind::Farm, plantID), roll / harvests), 1);
}

void ArtifactHandler::DropExpeditionGems(double hours) {
  for (int rolls = ToInt(hours); rolls > 0; --rolls) {
    // Made anew for each hour, since a gem just won changes its kind's chance.
    const std::vector<int> kinds = DropList(GemKind::Expedition, 0);
    if (const int kind = Pick(kinds, GM.Dice.Range(0.0, ExpeditionRange(kinds))); kind != None)
      ProcessArtifactDrop(kind, GM.Dice.Range(1, 3));
  }
}

void ArtifactHandler::DropGems(const std::map<int, double>& kills, bool portal) {
  // Places that drop the same kinds count together, before the fractions of gems are cut off.
  std::map<std::vector<int>, double> killsByKinds;
  for (const auto& [place, count] : kills)
    killsByKinds[DropList(portal ? GemKind::Portal : GemKind::World, place)] += count;
  // 3,000,000 kills at a chance of 5 give 1.5, so one gem; a result of 0 is ignored by
  // ProcessArtifactDrop.
  for (const auto& [kinds, count] : killsByKinds)
    for (const int kind : kinds) ProcessArtifactDrop(kind, Floor(count * Dropchance(kind) / certain));
}

// The jewel

int ArtifactHandler::SocketOf(int kind) const {
  const auto socket = std::ranges::find(PD.EquipedArtifacts, kind);
  return socket == PD.EquipedArtifacts.end() ? None : socket - PD.EquipedArtifacts.begin();
}

void ArtifactHandler::SetSocket(int socket, int kind) {
  if (socket < 0 || socket >= Sockets) return;
  // Emptying is allowed for any socket; filling needs an open one and a gem that is owned.
  if (kind != None && (socket >= OpenSockets() || !(Amount(kind) > 0))) return;
  // Keeps a kind from sitting in two sockets. The gem that was in the target isn't moved to the
  // old one.
  std::ranges::replace(PD.EquipedArtifacts, kind, None);
  PD.EquipedArtifacts[socket] = kind;
  UpdateBonuses();
}

bool ArtifactHandler::UpgradeUnlocked() const {
  return PD.ArtifactTier < std::ssize(JewelUpgrades()) &&
         PD.Transcendence >= JewelUpgrades()[PD.ArtifactTier].transcendence;
}

bool ArtifactHandler::CanUpgradeJewel() const {
  return UpgradeUnlocked() &&
         std::ranges::all_of(JewelUpgrades()[PD.ArtifactTier].prices,
                             [this](const auto& price) { return price.Stock(PD) >= price.amount; });
}

void ArtifactHandler::UpgradeJewel() {
  if (!CanUpgradeJewel()) return;
  // Paid before the tier rises, as the tier selects the prices.
  for (const JewelUpgrade::Price& price : JewelUpgrades()[PD.ArtifactTier].prices) price.Pay(PD);
  PD.ArtifactTier += 1;
  // The tier is part of each socketed bonus.
  UpdateBonuses();
}

void ArtifactHandler::SaveLoadout(int index, const QString& name) {
  if (index < 0 || index >= std::ssize(PD.ArtifactLoadouts)) return;
  PD.ArtifactLoadouts[index].Loadout.assign(PD.EquipedArtifacts.begin(), PD.EquipedArtifacts.end());
  // A blank name keeps the one that the loadout has.
  if (!name.trimmed().isEmpty()) NameLoadout(PD.ArtifactLoadoutNames[index], name, index + 1);
}

bool ArtifactHandler::HasLoadout(int index) const {
  // None is below each kind, so the maximum is None only if all sockets are empty.
  return Within(index, PD.ArtifactLoadouts) && std::ranges::max(PD.ArtifactLoadouts[index].Loadout) != None;
}

void ArtifactHandler::LoadLoadout(int index) {
  // SetSocket checks each gem again: one that is no longer owned, or whose socket is closed,
  // leaves that socket as it was.
  if (!HasLoadout(index)) return;
  for (int socket = 0; socket < Sockets; ++socket)
    SetSocket(socket, PD.ArtifactLoadouts[index].Loadout[socket]);
}
