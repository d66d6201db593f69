#pragma once
#include "core/commands/FlowGuard.h"
#include "core/events/ApplicationEventManager.h"

// While one of these is there, neither keys nor the back key do anything: a tour points at what is to be pressed.
//   StartRoutine(Hold(KeysOff()));
class KeysOff final : public FlowGuard {
 public:
  KeysOff() {
    if (++*held == 1) ApplicationEventManager::OmitKeyPresses();
  }
  KeysOff(const KeysOff&) : KeysOff() {}
  ~KeysOff() {
    if (--*held == 0) ApplicationEventManager::AllowKeyPresses();
  }

 private:
  static inline ProcessWide<int> held{0};
};
