/*
 * Pays for watching ads, in a cycle of three potions and then 100 souls. ClickWatchAd stops the
 * music and shows the ad, whose callback brings the music back and claims the reward. Claiming
 * sets the wait back to 0, so Ready turns false until an hour has been counted again.
 */
#include "MobileAdMob.h"

#include "AudioManager.h"
#include "Durations.h"
#include "Form.h"
#include "PotionBuff.h"
#include "SoulMain.h"
#include "Text.h"

namespace {

constexpr float betweenAds = anHour;
constexpr int potionsBeforeSouls = 3;

}  // namespace

void MobileAdMob::ClickWatchAd() {
  if (!Ready() || ad.Showing()) return;
  GM.ADM->PauseCurrentMusic();
  ad.Show([this] {
    GM.ADM->ContinueCurrentMusic();
    ClaimAdReward();
  });
}

void MobileAdMob::CloseAdPopup() {
  // The callback that would bring the music back belongs to an ad seen to its end, so leaving
  // early has to do it here.
  if (ad.Showing()) GM.ADM->ContinueCurrentMusic();
  ad.Close();
  received.clear();
}

void MobileAdMob::ClaimAdReward() {
  // Tested again, since the ad took time and the state may have changed.
  if (!Ready()) return;
  PD.NextAdReward = 0;
  // AdReward at 0, 1 or 2 gives a potion and moves on; at 3 it gives the souls and starts over.
  if (PD.AdReward < potionsBeforeSouls) {
    PD.AdReward += 1;
    const Potion& potion = GM.POB->WhichPotionReward();
    received = GM.POB->Title(potion);
    receivedPicture = potion.Picture();
  } else {
    PD.AdReward = 0;
    GM.SOM->Grant(100);
    received = Text("TranslationOneTime.AdSoul");
    receivedPicture = "icon/soul";
  }
}

bool MobileAdMob::Ready() const {
  return !InLeague(PD) && PD.NextAdReward >= betweenAds;
}
QString MobileAdMob::TimeLeft() const {
  return Ready() ? QString()
                 : Form::Timespan(Max(0, betweenAds - PD.NextAdReward), Form::ShowTimeUpTo::Minutes, true);
}
QString MobileAdMob::Offer() const {
  const bool potion = PD.AdReward < potionsBeforeSouls;
  QString gift = Text(potion ? "TranslationOneTime.AdPotion" : "TranslationOneTime.AdSoul");
  // Spaces that do not break keep the name of the gift on one line.
  return Text("TranslationOneTime.WatchAd", gift.replace(' ', QChar(QChar::Nbsp)));
}
bool MobileAdMob::Showing() const {
  return ad.Showing();
}
double MobileAdMob::Progress() const {
  return ad.Progress();
}
