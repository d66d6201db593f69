#pragma once
#include "core/commands/FlowGuard.h"

// Disables keys while an instance exists: all during a guided tour, the back key during a purchase or reward, those of
// the round while its view changes. Not needed for text inputs and dialogs, which keep keys from the round anyway
// (`UiFocus::OnKey`).
//   const KeysOff onlyFingers;
class KeysOff final : public FlowGuard {
 public:
  enum class Which { All, BackKey, Round };

  explicit KeysOff(Which which = Which::All) : which(which) { ++*held[int(which)]; }
  KeysOff(const KeysOff& other) : KeysOff(other.which) {}
  ~KeysOff() { --*held[int(which)]; }

  static bool IsMuted(Which asked) { return *held[int(Which::All)] + *held[int(asked)] > 0; }

 private:
  const Which which;

  static inline ProcessWide<int> held[3];
};
