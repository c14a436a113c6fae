#pragma once

#include "GameManager.h"

// One feature's rules. They read and change the record `PD` and reach other features through the hub `GM`.
class Manager : public Shown {
  Q_OBJECT

 public:
  explicit Manager(GameManager& gm) : Shown(&gm), GM(gm), PD(gm.PD) {}

  // Once, when every manager exists.
  virtual void Start() {}
  // Another record has taken the place of the last: forget what isn't saved, and prepare from the record.
  virtual void Prepare() {}
  virtual void Frame(float seconds) { Q_UNUSED(seconds) }

 protected:
  template <class Owner>
  void Invoke(void (Owner::*operation)(), double delay, double every = 0) {
    GM.Delayed.Invoke(static_cast<Owner*>(this), operation, delay, every);
  }
  template <class Owner>
  void CancelInvoke(void (Owner::*operation)()) {
    GM.Delayed.Cancel(static_cast<Owner*>(this), operation);
  }

  GameManager& GM;
  PlayerData& PD;
};
