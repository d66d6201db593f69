#pragma once
#include <exception>
#include <string>

#include "engine/object/Object.h"

// Hooks, handlers and routines run under a guard: an exception is logged and ends only the code that threw it. The
// guard keeps the owner in memory, in case that code destroys it.
class Guard {
 public:
  explicit Guard(const Object* owner) : where(owner), kept(const_cast<Object*>(owner)), outer(innermost) {
    innermost = this;
  }
  ~Guard() { innermost = outer; }
  Guard(const Guard&) = delete;
  Guard& operator=(const Guard&) = delete;

  void Report() const;         // the exception being handled
  static std::string Stack();  // the owners of the running code, innermost first, one per line

 private:
  static inline Guard* innermost = nullptr;
  const Object* const where;  // may be null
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
