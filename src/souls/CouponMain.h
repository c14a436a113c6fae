#pragma once

#include "Manager.h"

// Coupons. Not built yet.
class CouponMain : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;
};
