#pragma once

#include "Manager.h"

class QJsonObject;

// The coupon box. It takes the daily code, those of settings.json, and the commands that export the save.
class CouponMain : public Manager {
  Q_OBJECT
  QML_ANONYMOUS
  SHOWN_MEMBER(Answer, QString, answer)
  SHOWN_MEMBER(Accepted, bool, accepted)

 public:
  using Manager::Manager;

  void Prepare() override { CloseBox(); }

  Q_INVOKABLE void ClickValidate(const QString& typed);
  void CloseBox();

  // What the daily code gave, in words; nothing if it has been used today.
  QString RedeemDaily();
  // One entry of the settings. A faulty one is refused, and named in the log.
  void Redeem(const QJsonObject& coupon);

 private:
  QString Give(const QJsonObject& coupon);
  void SplitSave(const QString& parts);
  void CopySave(const QString& part);
  void Reward(const QString& what);
  void Say(bool accepted, const QString& text);

  QString answer;
  bool accepted = false;
};
