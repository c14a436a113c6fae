#pragma once

#include <array>
#include <cstdint>
#include <cstring>
#include <functional>
#include <vector>

// Operations to run later, known by their owner and name. They run in the order in which they fall due;
// a call made while others run waits for the next frame at least.
class DelayedCalls {
 public:
  template <class Owner>
  void Invoke(Owner* owner, void (Owner::*operation)(), double delay, double every = 0) {
    calls.push_back({NameOf(owner, operation), now + delay, every, next++, [=] { (owner->*operation)(); }});
  }

  template <class Owner>
  void Cancel(Owner* owner, void (Owner::*operation)()) {
    std::erase_if(calls, [name = NameOf(owner, operation)](const Call& call) { return call.name == name; });
  }

  void CancelAll() { calls.clear(); }

  void Advance(double seconds);

 private:
  struct Name {
    void* owner;
    std::array<char, 2 * sizeof(void*)> operation;
    bool operator==(const Name&) const = default;
  };
  struct Call {
    Name name;
    double due;
    double every;  // 0: runs once
    uint64_t id;
    std::function<void()> run;
  };

  template <class Owner>
  static Name NameOf(Owner* owner, void (Owner::*operation)()) {
    Name name{owner, {}};
    static_assert(sizeof(operation) <= sizeof(name.operation));
    std::memcpy(name.operation.data(), &operation, sizeof(operation));
    return name;
  }

  std::vector<Call> calls;
  double now = 0;
  uint64_t next = 0;
};
