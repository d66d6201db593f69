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
  static inline PlayerWideState* used;  // the first of them; they are statics, so the chain lasts
  PlayerWideState* next = nullptr;
  void (*forget)(PlayerWideState& state) = nullptr;
};

// What the client keeps of the signed-in player beside their session: back at its first value when they sign out, so
// that the next one begins with nothing of it. Definitions, listeners and facts about the device are a `ProcessWide`.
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
  ProcessWide<T> value, first;  // nobody changes the second
};
