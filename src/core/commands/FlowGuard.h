#pragma once
#include <concepts>

#include "engine/object/Component.h"
#include "engine/object/ProcessWide.h"
#include "engine/object/Waits.h"

// Base of the guards that lock, hide or mute something while a flow runs, and undo this when it ends. Never store a
// guard in a member, only in a local variable of a routine or in `Hold`: a destroyed command stays in memory while a
// Ref to it exists, but its routines are freed at once.
class FlowGuard {
 public:
  static int Alive() { return *alive; }  // for leak checks: 0 when no flow holds a guard

  FlowGuard& operator=(const FlowGuard&) = delete;

 protected:
  FlowGuard() { ++*alive; }
  FlowGuard(const FlowGuard&) : FlowGuard() {}  // parameters are copied into the frame of a routine
  ~FlowGuard() { --*alive; }

  // Guards check this before they undo their change.
  static bool IsThere(const Component* target) { return target && target->gameObject && target->IsEnabled(); }

 private:
  static inline ProcessWide<int> alive{0};
};

// Holds a guard until the object that runs the routine is destroyed. To end it earlier, use `HoldWhile.h`.
//   StartRoutine(Hold(KeysOff()));
template <std::derived_from<FlowGuard> Guarding>
Routine Hold([[maybe_unused]] Guarding guard) {
  for (;;) co_await NextFrame();
}
