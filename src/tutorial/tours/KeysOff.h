#pragma once
#include "core/events/ApplicationEventManager.h"

// While a tour has this component, neither keys nor the back key lead away from what it points at.
class KeysOff final : public Component {
 public:
  void Created() override {
    ++*held;
    ApplicationEventManager::OmitKeyPresses();
  }
  void Destroyed() override {
    if (--*held == 0) ApplicationEventManager::AllowKeyPresses();
  }

 private:
  static inline ProcessWide<int> held{0};  // The next tour can start before the last one has gone.
};
