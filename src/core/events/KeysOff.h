#pragma once
#include "core/commands/FlowGuard.h"

// While one of these is there, some keys do nothing: all of them while a tour points at what is to be pressed, the back
// key while something is being spent or given, those of the round while its view changes. Who types or has opened a
// dialog needs none: the round gets no key then (`UiFocus::OnKey`).
//   const KeysOff onlyFingers;
class KeysOff final : public FlowGuard {
 public:
  enum class Which { All, BackKey, Round };

  explicit KeysOff(Which which = Which::All) : which(which) { ++*held[int(which)]; }
  KeysOff(const KeysOff& other) : KeysOff(other.which) {}
  ~KeysOff() { --*held[int(which)]; }

  static bool Mute(Which asked) { return *held[int(Which::All)] + *held[int(asked)] > 0; }

 private:
  const Which which;

  static inline ProcessWide<int> held[3];
};
