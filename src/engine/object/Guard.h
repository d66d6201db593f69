#pragma once
#include <exception>
#include <string>

#include "engine/object/Object.h"

// Hooks, handlers and routines run under guard: an exception ends the one that it came out of, is logged, and the
// program goes on. Their owner stays in memory meanwhile, whatever they destroy.
class Guard {
 public:
  explicit Guard(const Object* owner) : where(owner), kept(const_cast<Object*>(owner)), outer(innermost) {
    innermost = this;
  }
  ~Guard() { innermost = outer; }
  Guard(const Guard&) = delete;
  Guard& operator=(const Guard&) = delete;

  void Report() const;         // the exception being handled
  static std::string Stack();  // whose code runs now, from the inside out, a line each

 private:
  static inline Guard* innermost = nullptr;
  const Object* const where;  // may be absent
  const Ref<Object> kept;
  Guard* const outer;
};

template <class Action>
void RunGuarded(const Object* owner, const Action& action) {
  const Guard guard(owner);
  try {
    action();
  } catch (...) {
    guard.Report();
  }
}
