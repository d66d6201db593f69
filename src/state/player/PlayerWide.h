#pragma once
#include "engine/object/ProcessWide.h"

class PlayerWideState {
 public:
  static void ForgetPlayer() {
    for (PlayerWideState* state = used; state; state = state->next) state->forget(*state);
  }

 protected:
  constexpr PlayerWideState() = default;
  void NoteUse(void (*how)(PlayerWideState& state)) {
    if (forget) return;
    forget = how;
    next = std::exchange(used, this);
  }

 private:
  static inline PlayerWideState* used;  // head of a linked list; its members are statics, so it never dangles
  PlayerWideState* next = nullptr;
  void (*forget)(PlayerWideState& state) = nullptr;
};

// A global value that belongs to the signed-in player. Signing out resets it, so that the next player doesn't get it.
// Use `ProcessWide` for definitions, listeners and facts about the device.
template <class T>
class PlayerWide final : PlayerWideState {
 public:
  constexpr PlayerWide() = default;
  constexpr explicit PlayerWide(T first) : value(first), first(first) {}

  T& operator*() {
    NoteUse([](PlayerWideState& state) {
      auto& self = static_cast<PlayerWide&>(state);
      *self.value = *self.first;
    });
    return *value;
  }
  T* operator->() { return &**this; }

 private:
  ProcessWide<T> value, first;  // `first` never changes
};
