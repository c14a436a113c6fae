#pragma once

#include <coroutine>
#include <cstdint>
#include <exception>
#include <list>
#include <utility>

// Work spread over frames: `co_await NextFrame{}` or `co_await Seconds{0.5}` pauses it.
struct NextFrame {};
struct Seconds {
  double count;
};

class Routine {
 public:
  struct promise_type {
    double wait = 0;

    Routine get_return_object() { return Routine(std::coroutine_handle<promise_type>::from_promise(*this)); }
    std::suspend_always initial_suspend() noexcept { return {}; }
    std::suspend_always final_suspend() noexcept { return {}; }
    void return_void() {}
    void unhandled_exception() { std::terminate(); }

    std::suspend_always await_transform(NextFrame) {
      wait = 0;
      return {};
    }
    std::suspend_always await_transform(Seconds seconds) {
      wait = seconds.count;
      return {};
    }
  };

  Routine(Routine&& other) noexcept : handle(std::exchange(other.handle, nullptr)) {}
  Routine& operator=(Routine&& other) noexcept {
    std::swap(handle, other.handle);
    return *this;
  }
  ~Routine() {
    if (handle) handle.destroy();
  }

  // Goes on once its pause is over; false when there is nothing left to do.
  bool Advance(double seconds) {
    double& wait = handle.promise().wait;
    wait -= seconds;
    if (wait <= 0) handle.resume();
    return !handle.done();
  }

 private:
  explicit Routine(std::coroutine_handle<promise_type> handle) : handle(handle) {}
  std::coroutine_handle<promise_type> handle;
};

// Names a routine that was started; `{}` names none.
enum class RoutineID : uint64_t {};

// The routines that are under way, in the order in which they were started.
class Routines {
 public:
  RoutineID Run(Routine routine);
  // A routine that stops itself goes on until its next pause.
  void Stop(RoutineID id);
  void StopAll();
  bool Running(RoutineID id) const;

  void Advance(double seconds);

 private:
  struct Entry {
    RoutineID id;
    Routine routine;
    bool over = false;
  };
  std::list<Entry> entries;
  uint64_t started = 0;
};
