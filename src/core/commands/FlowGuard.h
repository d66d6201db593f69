#pragma once
#include <concepts>

#include "engine/object/Component.h"
#include "engine/object/ProcessWide.h"
#include "engine/object/Waits.h"

// What a flow locks, hides or mutes while it lives. A guard is a local of a routine, or a parameter of `Hold`, and
// never a member: a destroyed command stays in memory while somebody holds it, but its routines are freed at once. So
// everything is free again when the flow ends, however it ends.
class FlowGuard {
 public:
  static int Alive() { return *alive; }  // none are left where nothing goes on

  FlowGuard& operator=(const FlowGuard&) = delete;

 protected:
  FlowGuard() { ++*alive; }
  FlowGuard(const FlowGuard&) : FlowGuard() {}  // a parameter moves into the frame of its routine
  ~FlowGuard() { --*alive; }

  // What has had its last hook can't be given back to.
  static bool IsThere(const Component* target) { return target && target->gameObject && target->IsEnabled(); }

 private:
  static inline ProcessWide<int> alive{0};
};

// For as long as whoever starts it lives; `HoldWhile.h` has the form for what ends earlier.
//   StartRoutine(Hold(KeysOff()));
template <std::derived_from<FlowGuard> Guarding>
Routine Hold([[maybe_unused]] Guarding guard) {
  for (;;) co_await NextFrame();
}
