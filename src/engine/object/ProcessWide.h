#pragma once
#include <utility>
#include <vector>

// Process-wide state of the game: back at its first value when a world has ended, so that every test starts fresh and
// nothing of the game is left for the destructors of statics.
class ProcessWideState {
 public:
  static void ResetAll();

 protected:
  ProcessWideState();
  ~ProcessWideState() = default;
  virtual void Reset() = 0;

 private:
  static std::vector<ProcessWideState*>& All();
};

template <class T>
class ProcessWide final : ProcessWideState {
 public:
  ProcessWide() = default;
  explicit ProcessWide(T first) : first(first), value(std::move(first)) {}

  T& operator*() { return value; }
  T* operator->() { return &value; }

 private:
  void Reset() override { value = first; }

  const T first{};
  T value{};
};
