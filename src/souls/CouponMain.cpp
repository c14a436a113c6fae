/*
 * Reads what is typed into the coupon box and answers it. ClickValidate tidies the text and tries
 * the export commands, then the daily code, then the coupons of the settings. A coupon goes
 * through Redeem, which checks it and marks it used before Give hands out its gift. The outcomes
 * end in Say, the good ones of codes by way of Reward, and Say shows the answer until a timer
 * clears it. Slot 0 of the used marks belongs to the daily code, the others to coupons by their
 * index.
 */
#include "CouponMain.h"

#include <QJsonArray>
#include <QJsonDocument>
#include <QJsonObject>

#include "Achievements.h"
#include "PotionBuff.h"
#include "SaveManager.h"
#include "Setting.h"
#include "SoulMain.h"
#include "Text.h"
#include "Typed.h"

namespace {

// In lower case, because the typed text is lowered before it is compared with them.
constexpr QLatin1String dailyCode("harvest"), splitSave("splitsave"), copySave("copysave");
constexpr int couponPotions = 3;  // the first kinds

// The code has to come tidied and in lower case, as only the listed side is treated here. If two
// entries share a code, the first one counts.
std::optional<QJsonObject> Listed(const char* list, const QString& code) {
  for (const QJsonValue& coupon : SettingValue(list).toArray())
    if (Tidy(coupon["code"].toString()).toLower() == code) return coupon.toObject();
  return {};
}

// A key that the model lacks has the type Undefined there, so a misspelt key makes the coupon
// faulty. A missing key passes, and later reads as 0, false or empty.
bool Sound(const QJsonObject& coupon, int places) {
  static const QJsonObject model = {
      {"index", 1},     {"code", ""},    {"potions", 1},       {"petTokenWithSouls", 1},
      {"cosmetic", ""}, {"event", true}, {"transcendences", 1}};
  for (const QString& key : coupon.keys())
    if (coupon[key].type() != model[key].type()) return false;
  // A missing index reads as 0 and is refused too. The upper bound keeps Redeem inside its array.
  const int index = coupon["index"].toInt();  // 0 is the daily code's
  // Counts the kinds of gift, and exactly one is wanted: a coupon with 2 potions and 100 souls has
  // two and is refused.
  const int gifts = (coupon["potions"].toInt() > 0) + (coupon["petTokenWithSouls"].toInt() > 0) +
                    (coupon["cosmetic"] == "anniversary" || coupon["cosmetic"] == "warden");
  return index >= 1 && index < places && gifts == 1;
}

}  // namespace

void CouponMain::ClickValidate(const QString& typed) {
  const QString code = Tidy(typed).toLower();
  // What follows the command is its argument, so "splitsave4" passes on "4". A coupon whose code
  // began like a command would not be looked up.
  if (code.startsWith(splitSave)) return SplitSave(code.sliced(splitSave.size()));
  if (code.startsWith(copySave)) return CopySave(code.sliced(copySave.size()));
  if (code == dailyCode) {
    const QString reward = RedeemDaily();
    return reward.isEmpty() ? Say(false, Text("CouponMain.DailyCodeUsed")) : Reward(reward);
  }
  if (const auto coupon = Listed(InLeague(PD) ? "coupons.league" : "coupons.main", code))
    return Redeem(*coupon);
  // In the league, one of the main farm's is still good at home.
  Say(false, Text(Listed("coupons.main", code) ? "SeasonMain.ClaimOnMain" : "CouponMain.InvalidCode"));
}

QString CouponMain::RedeemDaily() {
  // Tests and marks the slot in one step, so a second call gets the empty text and pays nothing.
  if (std::exchange(PD.CouponReward[0], 1) != 0) return {};
  const int souls = GM.SOM->WithAscensions(500);
  GM.SOM->Grant(souls, &PlayerData::CouponSoul);

  // The clamp keeps a stored number that is out of range from reaching past the table. The kinds
  // then take turns: 0, 1, 2 and 0 again.
  const int kind = std::clamp(PD.DailyCouponPotion, 0, couponPotions - 1);
  PD.DailyCouponPotion = (kind + 1) % couponPotions;
  const Potion& potion = PotionBuff::Potions()[kind];
  PD.*potion.stock += 1;
  return Text("CouponMain.DailyReward", souls, GM.POB->Title(potion)) + u'\n' + Text("SoulMain.PotionsWait");
}

void CouponMain::Redeem(const QJsonObject& coupon) {
  // The league has marks of its own, so the same index can be used once there and once on the main
  // farm.
  auto& redeemed = InLeague(PD) ? PD.CouponRewardLeague : PD.CouponReward;
  if (!Sound(coupon, redeemed.size())) {
    qWarning("A faulty coupon in settings.json: %s",
             QJsonDocument(coupon).toJson(QJsonDocument::Compact).constData());
    return Say(false, Text("CouponMain.InvalidCode"));
  }
  int32_t& used = redeemed[coupon["index"].toInt()];
  if (used != 0) return Say(false, Text("CouponMain.CodeAlreadyUsed"));
  if (const int least = coupon["transcendences"].toInt(); PD.Transcendence < least)
    return Say(false, Text("TranslationOneTime.TranscendenceUnlock", least));
  if (coupon["event"].toBool() && !GM.isEventActive()) return Say(false, Text("CouponMain.EventIsntRunning"));
  // Marked only after the last refusal, so a coupon that came too early or outside its event can
  // be tried again.
  used = 1;
  Reward(Give(coupon));
}

// Pays the one gift that Sound has counted. What is neither potions, souls nor the anniversary
// must be the other cosmetic, so the end needs no test.
QString CouponMain::Give(const QJsonObject& coupon) {
  if (const int each = coupon["potions"].toInt()) {
    const auto potions = PotionBuff::Potions().first<couponPotions>();
    for (const Potion& potion : potions) PD.*potion.stock += each;
    return Text("CouponMain.Reward2", QString::number(each) + u' ', GM.POB->Title(potions[0]),
                GM.POB->Title(potions[1]), GM.POB->Title(potions[2])) +
           u'\n' + Text("SoulMain.PotionsWait");
  }
  if (const int souls = coupon["petTokenWithSouls"].toInt()) {
    PD.PetTokenCurrent += 1;
    GM.SOM->Grant(souls, &PlayerData::CouponSoul);
    return Text("CouponMain.TokenReward", souls);
  }
  if (coupon["cosmetic"].toString() == "anniversary") {
    PD.Anniversary2Cosmetic = 1;
    return Text("CouponMain.Anniversary") + u' ' + Text("CouponMain.Cosmetic");
  }
  PD.ModCodeRuzozaCosmetic = 1;
  return Text("CouponMain.Cosmetic");
}

void CouponMain::SplitSave(const QString& parts) {
  bool isNumber = false;
  const int count = parts.toInt(&isNumber);
  // SplitSave is called only with a real number. Without one the answer tells that it is missing,
  // and with an unfit one that the split is bad.
  if (isNumber && GM.SVM->SplitSave(count)) return Say(true, Text("CouponMain.SaveSplit", count, count));
  Say(false, Text(isNumber ? "CouponMain.BadSplit" : "CouponMain.NoSplit", SaveManager::SaveStringSplitMax));
}

void CouponMain::CopySave(const QString& part) {
  bool isNumber = false;
  const int number = part.toInt(&isNumber), count = GM.SVM->SplitCount();
  // Without a number, be it nothing or other letters, the whole save is copied.
  if (!isNumber) {
    GM.SVM->CopySaveToClipboard();
    Say(true, Text("CouponMain.SaveCopied"));
  } else if (GM.SVM->CopySaveToClipboardSplit(number)) {
    Say(true, Text("CouponMain.PartCopied", number, count));
  } else {
    Say(false, Text("CouponMain.BadPart", count));
  }
}

void CouponMain::Reward(const QString& what) {
  GM.ACM->ReportOnce(PD.SAUseCoupon, "COUPONUSE");
  Say(true, Text("CouponMain.ValidReward") + what);
}

void CouponMain::Say(bool good, const QString& text) {
  accepted = good;
  answer = text;
  // Without this the timer of an earlier answer would clear the new one before its ten seconds are
  // over.
  CancelInvoke(&CouponMain::CloseBox);
  Invoke(&CouponMain::CloseBox, 10);
}

void CouponMain::CloseBox() {
  answer.clear();
}
