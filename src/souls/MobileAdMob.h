#pragma once

#include "Manager.h"
#include "RewardedAd.h"

// Once an hour an ad pays: three times a potion, then souls.
class MobileAdMob : public Manager {
  Q_OBJECT
  QML_ANONYMOUS
  SHOWN(Ready, bool)
  SHOWN(TimeLeft, QString)
  SHOWN(Offer, QString)
  SHOWN_MEMBER(AdReward, int, PD.AdReward)  // how many of the four have been paid
  SHOWN(Showing, bool)
  SHOWN(Progress, double)
  SHOWN_MEMBER(Received, QString, received)
  SHOWN_MEMBER(ReceivedPicture, QString, receivedPicture)

 public:
  using Manager::Manager;

  void Prepare() override { CloseAdPopup(); }
  void Frame(float seconds) override { ad.Advance(seconds); }

  Q_INVOKABLE void ClickWatchAd();
  // An ad that is left early pays nothing.
  void CloseAdPopup();

 private:
  void ClaimAdReward();

  RewardedAd ad;
  QString received;
  QString receivedPicture;
};
