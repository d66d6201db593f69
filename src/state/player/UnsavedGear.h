#pragma once
#include "core/commands/FlowGuard.h"

// While one of these is there, the player wears clothes that the server doesn't know yet. A profile that is loaded
// meanwhile, as for a new pass, leaves them on.
class UnsavedGear final : public FlowGuard {
 public:
  static bool IsWorn() { return *held > 0; }

  UnsavedGear() { ++*held; }
  UnsavedGear(const UnsavedGear&) : UnsavedGear() {}
  ~UnsavedGear() { --*held; }

 private:
  static inline ProcessWide<int> held{0};
};
