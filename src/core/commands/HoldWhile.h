#pragma once
#include "core/commands/FlowGuard.h"

// Holds a guard from one callback to another, at the latest until the owner is destroyed. A second BeginHold() replaces
// the first guard.
//   BeginHold(this, keysOff, KeysOff());
//   EndHold(keysOff);
template <std::derived_from<FlowGuard> Guarding>
void BeginHold(Component* owner, Ref<Run>& hold, Guarding guard) {
  const Ref<Run> before = std::exchange(hold, owner->StartRoutine(Hold(std::move(guard))));
  if (before) before->Stop();
}
inline void EndHold(Ref<Run>& hold) {
  if (const Ref<Run> before = std::exchange(hold, nullptr)) before->Stop();
}
