#pragma once

#include <algorithm>
#include <functional>
#include <utility>

// What an ad service gives: an ad to show, and word when it has been watched to its end. There is no such
// service here, so the ad is a card of our own that stands for five seconds.
class RewardedAd {
 public:
  void Show(std::function<void()> whenWatched) {
    watched = std::move(whenWatched);
    seconds = 0;
  }
  void Close() { watched = nullptr; }

  void Advance(float frame) {
    if (Showing() && (seconds += frame) >= length) std::exchange(watched, nullptr)();
  }

  bool Showing() const { return bool(watched); }
  float Progress() const { return std::min(1.f, seconds / length); }

 private:
  static constexpr float length = 5;

  std::function<void()> watched;
  float seconds = 0;
};
