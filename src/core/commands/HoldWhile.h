#pragma once
#include "core/commands/FlowGuard.h"

// For what one handler begins and another ends, at the latest when its owner goes. Whoever begins twice has it once.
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
