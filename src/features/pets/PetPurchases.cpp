/*
 * Tells the window what the selected pet can be bought or promoted with, and carries out the
 * confirmed purchase. It keeps no copy of pet or stock: the answers are read from the record
 * through the screen's selection, and PetPromotion decides the rules and the price. The questions
 * are only texts; the record changes when the player confirms.
 */
#include "PetPurchases.h"

#include "AudioManager.h"
#include "Form.h"
#include "PetMain.h"
#include "PetScreen.h"
#include "Text.h"

namespace {

QString StockOf(const PlayerData& PD, bool candy) {
  return candy ? Form::Numb(PD.SpaceCandy, Form::precise) + '/' + Form::Numb(PD.SpaceCandyCap, Form::precise)
               : Form::Numb(PD.PotatoSkin, Form::precise) + '/' + Form::Numb(PD.PotatoSkinCap, Form::precise);
}

}  // namespace

PetPurchases::PetPurchases(PetScreen& screen, GameManager& gm)
    : Shown(&screen), screen(screen), GM(gm), PD(gm.PD) {}

QString PetPurchases::Tokens() const {
  return Form::Full(PD.PetTokenCurrent);
}
QString PetPurchases::Stock() const {
  return StockOf(PD, screen.ExpeditionSide());
}

const PetData& PetPurchases::SelectedPet() const {
  // With nothing selected this is entry 0, so the collection has to be filled before this is
  // called.
  return PD.PetsCollection[screen.Selected()];
}

bool PetPurchases::TokenOffered() const {
  // On the expedition side a token can buy a pet that isn't owned, but not a promotion.
  return GM.PETM->Promotion.TakesToken(SelectedPet()) &&
         !(screen.ExpeditionSide() && Pet::Owned(SelectedPet()));
}

bool PetPurchases::TokenAffordable() const {
  return PD.PetTokenCurrent >= 1;
}

QString PetPurchases::TokenQuestion() const {
  const QString question = !TokenAffordable() ? Text("PetMain.NoTokenToBuyPet")
                           : Pet::Owned(SelectedPet())
                               ? Text("PetMain.buyPromotionText", 1, Text("PetMain.PetToken"))
                               : Text("PetMain.SpendTokenBuyPet");
  return question + "\n\n" + Text("PetMain.PetTokenHowToObtain");
}

void PetPurchases::ClickPetTokenBuyYes() {
  // BuyWithToken checks the token and the pet again, so the sound plays only for a purchase that
  // went through.
  if (GM.PETM->Promotion.BuyWithToken(screen.Selected())) GM.ADM->PlaySound("AudioEffectClickBuy1");
}

bool PetPurchases::PaysCandy() const {
  // The currency follows the pet, while Stock follows the side of the window.
  return SelectedPet().CaptureDungeon >= 1;
}
bool PetPurchases::PromotionOffered() const {
  return !screen.ExpeditionSide() && GM.PETM->Promotion.TakesPromotion(SelectedPet());
}

bool PetPurchases::PromotionAffordable() const {
  return (PaysCandy() ? PD.SpaceCandy : PD.PotatoSkin) >= GM.PETM->Promotion.PromotionPrice(SelectedPet());
}

QString PetPurchases::PromotionPrice() const {
  return Form::Numb(GM.PETM->Promotion.PromotionPrice(SelectedPet()), Form::precise);
}
QString PetPurchases::PromotionCurrency() const {
  return PaysCandy() ? "icon/space-candy" : "icon/potato-skin";
}

QString PetPurchases::PromotionQuestion() const {
  const QString currency = PaysCandy() ? Text("PetMain.SpaceCandy") : Text("PetMain.PotatoSkin");
  return Text("PetMain.buyPromotionText", PromotionPrice(), currency) + "\n\n" + currency + ": " +
         StockOf(PD, PaysCandy());
}

void PetPurchases::ConfirmPromotionBuy() {
  if (GM.PETM->Promotion.BuyPromotion(screen.Selected())) GM.ADM->PlaySound("AudioEffectClickBuy1");
}
