/*
 * Runs the jewel's window: it keeps what is selected, carries out the clicks and writes the
 * panel's text. The gems and sockets hold a reference to the one Jewel and share its selectedKind
 * and selectedSocket, while what sits in which socket belongs to the handler. A gem and a socket
 * can be clicked in either order before EquipGem joins them. Equipping, unequipping, upgrading and
 * loading a loadout all end in Unselect, which brings the panel back to the totals.
 */
#include "Jewel.h"

#include "Areas.h"
#include "AudioManager.h"
#include "BonusIcon.h"
#include "Form.h"
#include "GemKinds.h"
#include "LoadoutName.h"
#include "NotificationManager.h"
#include "Text.h"
#include "Transcendence.h"

namespace {

constexpr int None = ArtifactHandler::None;

QString BonusName(int bonus) {
  return Text(Indexed("PetMain.PetBonus", bonus));
}
QString Sprite(int bonus) {
  // section('/', 1) drops everything up to the first slash, so icon/potato would become potato.
  return "<sprite=" + QString(BonusIcon(bonus)).section('/', 1) + "> ";
}

QString Source(const GemKind& gem) {
  // In the order of GemKind::Source, which indexes it.
  const char* const sources[] = {"ArtifactHandler.World", "ArtifactHandler.Portal", "ArtifactHandler.Farming",
                                 "ArtifactHandler.Expedition"};
  return Text(sources[gem.source],
              gem.source == GemKind::World ? AreaName(gem.from) : QString::number(gem.from));
}

}  // namespace

Artifact::Artifact(int kind, Jewel& jewel, GameManager& gm)
    : Shown(&jewel), kind(kind), jewel(jewel), GM(gm) {}

QString Artifact::Picture() const {
  return GemPicture(GemKinds()[kind].Rarity, GemKinds()[kind].Colour);
}
QString Artifact::Icon() const {
  return BonusIcon(GemKinds()[kind].BonusID);
}
QString Artifact::Name() const {
  return Text(Indexed("ArtifactHandler.ArtifactNames", kind));
}
QString Artifact::Amount() const {
  return Form::Numb(GM.ARH->Amount(kind), {.limit = 5, .dec = 1});
}
bool Artifact::Owned() const {
  return GM.ARH->Amount(kind) > 0;
}
bool Artifact::Locked() const {
  return GemKinds()[kind].TranscendenceUnlock > GM.PD.Transcendence;
}
bool Artifact::Socketed() const {
  return GM.ARH->SocketOf(kind) != None;
}
bool Artifact::Selected() const {
  return jewel.selectedKind == kind;
}

void Artifact::SelectGem() {
  jewel.selectedKind = kind;
  // A loose gem leaves the selected socket alone, so it can still go into a socket that was
  // clicked before it, even one that holds another gem.
  if (Socketed()) jewel.selectedSocket = GM.ARH->SocketOf(kind);
}

JewelSocket::JewelSocket(int socket, Jewel& jewel, GameManager& gm)
    : Shown(&jewel), socket(socket), jewel(jewel), GM(gm) {}

bool JewelSocket::Open() const {
  return socket < GM.ARH->OpenSockets();
}
bool JewelSocket::Selected() const {
  return jewel.selectedSocket == socket;
}
bool JewelSocket::Inviting() const {
  return Open() && !Gem() && jewel.CanEquip();
}
Artifact* JewelSocket::Gem() const {
  // An empty socket's None has to lie outside the list: value() then gives a null pointer, which
  // the callers take for no gem.
  return jewel.Gems.value(GM.PD.EquipedArtifacts[socket]);
}

void JewelSocket::SelectGemSlot() {
  if (!Open()) return jewel.SelectJewel();
  jewel.selectedSocket = socket;
  // A click on a filled socket selects its gem and doesn't replace it. An empty one takes the
  // selected gem; if there is none to equip, EquipGem returns at once and the socket stays
  // selected for the next gem.
  if (Gem()) return Gem()->SelectGem();
  jewel.EquipGem();
}

Jewel::Jewel(ArtifactHandler& handler, GameManager& gm)
    : Shown(&handler), handler(handler), GM(gm), PD(gm.PD) {
  // In the order of GemKinds, because selectedKind and the record's sockets index this list.
  for (int kind = 0; kind < std::ssize(GemKinds()); ++kind) Gems << new Artifact(kind, *this, gm);
  for (int socket = 0; socket < ArtifactHandler::Sockets; ++socket)
    Sockets << new JewelSocket(socket, *this, gm);
}

void Jewel::Unselect() {
  selectedKind = selectedSocket = None;
  showsUpgrade = false;
}

// The buttons

bool Jewel::CanEquip() const {
  return handler.Amount(selectedKind) > 0 && !CanUnequip();
}
bool Jewel::CanUnequip() const {
  // The first test is needed because SocketOf(None) looks for an empty socket, as EquipGem uses
  // it, and would pass for a gem to take out.
  return selectedKind != None && handler.SocketOf(selectedKind) != None;
}
bool Jewel::CanUpgrade() const {
  return selectedKind == None && showsUpgrade && handler.CanUpgradeJewel();
}

bool Jewel::InvitesUpgrade() const {
  return selectedKind == None && !showsUpgrade && handler.UpgradeUnlocked();
}

void Jewel::SelectJewel() {
  selectedKind = None;
  // Selecting a gem doesn't touch showsUpgrade, so a click on the jewel turns over the page that
  // the gem had covered.
  showsUpgrade = !showsUpgrade;
}

// Into the selected socket, else into the first free one, else into the first.
void Jewel::EquipGem() {
  if (!CanEquip()) return;
  const int free = handler.SocketOf(None);
  // The first free socket may be one that isn't open yet. With two open sockets, both full, free
  // is 2 or more or None, so the test fails and the gem replaces the one in socket 0.
  if (selectedSocket == None) selectedSocket = free != None && free < handler.OpenSockets() ? free : 0;
  handler.SetSocket(selectedSocket, selectedKind);
  GM.ADM->PlaySound("AudioEffectClickEquip");
  Unselect();
}

void Jewel::UnequipGem() {
  if (!CanUnequip()) return;
  // Found by the gem, since selectedSocket may meanwhile point to an empty socket that was clicked
  // later.
  handler.SetSocket(handler.SocketOf(selectedKind), None);
  Unselect();
}

void Jewel::UpgradeJewel() {
  // Asked before the upgrade, which changes the tier and with it the answer.
  if (handler.CanUpgradeJewel()) GM.ADM->PlayClickEnhancing();
  handler.UpgradeJewel();
  Unselect();
}

// Loadouts

QStringList Jewel::LoadoutNames() const {
  QStringList names;
  for (const QString& name : PD.ArtifactLoadoutNames) names << LoadoutName(name, names.size() + 1);
  return names;
}

void Jewel::SelectLoadout(int index) {
  loadout = std::clamp(index, 0, ArtifactHandler::Loadouts - 1);
}
void Jewel::SaveLoadout(const QString& name) {
  handler.SaveLoadout(loadout, name);
}

QString Jewel::LoadRefusal() const {
  return handler.HasLoadout(loadout) ? QString() : Text("TranslationOneTime.EmptyLoadout");
}

void Jewel::LoadLoadout() {
  if (!LoadRefusal().isEmpty()) return;
  handler.LoadLoadout(loadout);
  Unselect();
  GM.NTM->SaveEquipPetLoadout(NotificationManager::Equipped, LoadoutNames()[loadout]);
}

// The panel

QString Jewel::Picture() const {
  return "jewel/" + QString::number(PD.ArtifactTier);
}

QString Jewel::Title() const {
  return Text(selectedKind != None ? "ArtifactHandler.GemDescriptionTitle"
                                   : "ArtifactHandler.JewelDescriptionTitle");
}

QString Jewel::Name() const {
  return selectedKind != None ? Text(Indexed("ArtifactHandler.ArtifactNames", selectedKind)) : QString();
}

QString Jewel::Description() const {
  return selectedKind != None ? GemText() : showsUpgrade ? UpgradeText() : TotalsText();
}

QString Jewel::GemText() const {
  const GemKind& gem = GemKinds()[selectedKind];
  const double amount = handler.Amount(selectedKind);
  const double chance = 100 * handler.Chance(selectedKind);
  // The order has to match the placeholders of the text: name, chance, source, five thresholds,
  // five milestone effects, percentage and amount, 15 in all.
  QList<TextValue> values = {BonusName(gem.BonusID),
                             Form::Numb(chance, Form::usual.Decimals(chance < 1 ? 5 : 2)), Source(gem)};
  const int reached = gem.Reached(amount).size();
  // For a milestone not yet reached the grey tag opens at its threshold and closes after its
  // effect in the next loop, so the text must name each pair in that order.
  for (int i = 0; i < std::ssize(gem.Milestones); ++i)
    values << (i < reached ? "" : "<color=grey>") + QString::number(gem.Threshold(i));
  for (int i = 0; i < std::ssize(gem.Milestones); ++i) {
    const auto [type, factor] = gem.Milestones[i];
    values << Text(Indexed("ArtifactHandler.MilestoneIncreasesStrings", type),
                   type == Milestone::DropChance ? factor * 100 : factor) +
                  (i < reached ? "" : "</color>");
  }

  const LargeNumber bonus = CanUnequip() ? handler.SocketedBonus(selectedKind) : gem.GetBonus(amount);
  // A factor of 1.25 reads as 25%. No gems give 0, which would otherwise come out as -100%.
  QString percent = Form::Numb(bonus == 0 ? 0 : (bonus - 1) * 100, Form::wide);
  if (Evolution::Ended(PD, gem.BonusID))
    percent = "<color=red>" + Text("TranslationOneTime.Expired") + "</color><color=grey><s>\n" + percent +
              "</s></color>";
  values << percent << Form::Numb(BD(amount), Form::wide);

  const QString text = Fill(Text("ArtifactHandler.GemDescription"), values);
  if (!Gems[selectedKind]->Locked()) return text;
  return "<color=red>" + Text("TranslationOneTime.TranscendenceUnlock", gem.TranscendenceUnlock) +
         "</color>\n" + text;
}

QString Jewel::UpgradeText() const {
  const int tier = PD.ArtifactTier;
  const QString now = Text("ArtifactHandler.JewelUpgradeCurrentTier", tier, 10 * tier) + '\n';
  // Must come before the lookup: tier indexes the step to the next one, and with five steps in the
  // table tier 5 has no entry.
  if (tier >= std::ssize(JewelUpgrades())) return now + '\n' + Text("ArtifactHandler.JewelMaxUpgradeText");

  const JewelUpgrade& upgrade = JewelUpgrades()[tier];
  QString prices;
  for (const JewelUpgrade::Price& price : upgrade.prices) {
    const QString line =
        Sprite(price.resource) + price.Name() + ": " + Form::Numb(price.amount, Form::wide) + '\n';
    prices += price.Stock(PD) >= price.amount ? line : "<color=red>" + line + "</color>";
  }
  // The prices appear only once the upgrade is unlocked. Until then a requirement beyond
  // lastTranscendence is announced as coming soon, and one within it is named.
  return now + Text("ArtifactHandler.JewelUpgradeText", tier + 1, 10 * tier + 10,
                    handler.UpgradeUnlocked()
                        ? Text("ArtifactHandler.JewelUpgradeNeededRessourceText", prices)
                    : upgrade.transcendence > lastTranscendence
                        ? Text("TranslationOneTime.ComingSoon")
                        : Text("ArtifactHandler.JewelNextUpgradeUnlockText", upgrade.transcendence));
}

QString Jewel::TotalsText() const {
  const auto line = [this](int bonus, int limit, int decimals) {
    return Sprite(bonus) + BonusName(bonus) + ": " +
           Form::Numb((handler.BonusList[bonus] - 1) * 100,
                      {.limit = limit, .dec = decimals, .smalldec = 4}) +
           "%\n";
  };
  QString effects;
  // Empty sockets must be skipped, as None is no index into GemKinds.
  for (const int kind : PD.EquipedArtifacts)
    if (kind != None) effects += line(GemKinds()[kind].BonusID, 6, 3);
  if (!effects.isEmpty()) effects += '\n';
  effects += Text("ArtifactHandler.PassiveBonus") + '\n' + line(BonusIDEnum::REINCARNATIONEXP, 9, 6) +
             line(BonusIDEnum::ITEMRATING, 9, 6);
  if (InvitesUpgrade()) effects += '\n' + Text("ArtifactHandler.UpgradeJewelHintText");
  return Text("ArtifactHandler.TotalBonusText", effects);
}
