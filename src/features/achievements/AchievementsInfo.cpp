/*
 * Gives the window of achievements its contents, read from the record at each call. The
 * constructor makes one Trophy for each counter and one Keepsake for each secret; after that they
 * work out their texts, stars and progress from the player's totals and the marks that
 * Achievements sets. Nothing here changes the record.
 */
#include "AchievementsInfo.h"

#include "Counters.h"
#include "Form.h"
#include "Secrets.h"
#include "Text.h"

namespace {

// A fixed sum, so a new counter or secret needs it raised, or the share could pass 1.
constexpr double TotalAchievements = 1152;  // 21 tokens a trophy, 3 a secret

LargeNumber Total(const Counter& counter, const PlayerData& PD) {
  // The totals have different number types, so each is brought to the widest one.
  return std::visit([&](auto total) { return LargeNumber(PD.*total); }, counter.total);
}

}  // namespace

AchievementsInfo::AchievementsInfo(Shown& owner, const PlayerData& PD) : Shown(&owner), PD(PD) {
  // The shelves keep references to these rows, so both lists have to outlive them.
  for (const Counter& counter : Counters::all) Trophies << new Trophy(counter, *this, PD);
  for (const Secret& secret : Secrets()) Keepsakes << new Keepsake(secret, *this, PD);
}

double AchievementsInfo::Share() const {
  // 288 tokens give 0.25.
  return PD.ACUTotalToken / TotalAchievements;
}
QString AchievementsInfo::TotalAchievementsPointText() const {
  return QString("%1/%2 (%3%)")
      .arg(Form::Numb(PD.ACUTotalToken, {.limit = 4}), Form::Numb(TotalAchievements, {.limit = 4}),
           Form::Full(Share() * 100, 2));
}
QStringList AchievementsInfo::TiersWon() const {
  QStringList counts;
  for (const auto won : Counter::tiersWon) counts << Form::Numb(PD.*won, Form::brief);
  return counts;
}

// The trophies

QString Trophy::Title() const {
  return counter.Title();
}
QString Trophy::Description() const {
  return Text(QByteArray("AchievementsInfo.") + counter.name);
}
QString Trophy::Icon() const {
  return counter.icon;
}
int Trophy::Stars() const {
  // Looks from gold downwards, so the highest tier won decides. With none won it ends at 0.
  int stars = std::size(counter.tiers);
  while (stars > 0 && PD.*counter.tiers[stars - 1].won <= 0) --stars;
  return stars;
}
QStringList Trophy::Goals() const {
  QStringList goals;
  for (const auto& tier : counter.tiers) goals << Form::Numb(tier.goal, Form::brief);
  return goals;
}
QString Trophy::Count() const {
  return Form::Numb(Total(counter, PD), Form::brief);
}
double Trophy::Progress() const {
  // The number of stars is also the index of the next tier, as tiers count from 0.
  const int next = Stars();
  return next > Counter::Gold ? 1 : Min(ToDouble(Total(counter, PD) / counter.tiers[next].goal), 1.0);
}

// The secrets

QString Keepsake::Title() const {
  return secret.Title();
}
QString Keepsake::Hint() const {
  return secret.Hint();
}
QString Keepsake::Picture() const {
  return secret.picture;
}
bool Keepsake::Got() const {
  return secret.earned(PD);
}
