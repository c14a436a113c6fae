#pragma once

#include <array>
#include <functional>

#include "Manager.h"

// The rules of what hides in the scenery. A step only changes the record, and answers whether there is
// something to show for it; `Try` pays for what has become earned by it. `AreaScenes.cpp` says which thing
// takes which step.
class SecretsMain : public Manager {
  Q_OBJECT
  QML_ANONYMOUS
  SHOWN(Speech, QString)  // of a door or the monk

 public:
  using Manager::Manager;
  using Step = std::function<bool()>;

  void Prepare() override;
  void Frame(float seconds) override;

  bool Try(const Step& step);

  // The battle has come to another area.
  void WhichMapWeOn();
  void ResetAllAnimationSpd();

  // The long shows of the last three worlds take turns: true if none is on, and then none follows for so
  // long.
  static constexpr double wholeVisit = 1e9;
  bool CanPlayAnim(double seconds);
  void ResetCanPlayAnim() { passing.showUntil = 0; }

  // One of a set, each counted once. A full set's counter jumps to `earned`.
  static bool Collect(int32_t& flag, int32_t& counter, int all, int earned);

  enum Wheel { Mill, WaterWheel, MarshMill };
  bool Spin(Wheel wheel);
  float Speed(Wheel wheel) const;

  enum Door { TownDoor, CanyonDoor };
  bool Knock(Door door);

  bool PushMountain();
  bool ToggleWindow(int window);
  bool WindowOpen(int window) const { return passing.windowOpen[window]; }
  bool LookThroughTelescope();
  bool LightFlame(int32_t& flame);
  bool Meditate();
  bool CrystalsShown() const { return PD.ACUMeditationAboutLife && Now >= passing.thunderUntil; }
  bool ChooseCrystal(int colour);
  bool Stoke();
  bool Stoking() const { return Now < passing.stokingUntil; }
  bool LaunchNuke();
  void StartNukeExplosion();

  // The pets at the ends of the four chains, as far as they are earned and not yet owned.
  void CaptureOwedPets();

  double Now = 0;      // seconds of play
  int Records = 0;     // how many this game has had
  int Explosions = 0;  // of the planet

 private:
  void DelayAW9A9AC();
  void AW9A9Breach();
  bool BreachReady() const;
  void Capture(int pet, const char* storeKey = nullptr);

  struct Turning {
    float speed = 0;  // 0 at rest
    double slowsAt = 0;
  };
  struct Talk {
    int knocks = 0;
    double until = 0;
  };
  // What no save remembers.
  struct Passing {
    std::array<Turning, 3> wheels{};
    std::array<Talk, 2> doors{};
    std::array<bool, 3> windowOpen{};
    double showUntil = 0, mountainRestsUntil = 0, thunderUntil = 0, stokingUntil = 0;
    bool hidden = false;  // the battlefield
  } passing;
};
