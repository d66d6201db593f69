#pragma once
#include "engine/object/Event.h"

// Windows for developers, made anew in each frame with Dear ImGui and drawn over the finished picture. A debug screen
// makes them in a handler of `OnDraw`, which it has while it is open. Optimised builds have none of this: there a
// screen leaves its calls out with `if constexpr (DebugPass::isBuilt)`.
namespace DebugPass {
#ifdef NDEBUG
inline constexpr bool isBuilt = false;
inline bool TakeInput() { return false; }
inline void Draw() {}
#else
inline constexpr bool isBuilt = true;
// The frame's share. True when the input is meant for a window, not for what lies below.
bool TakeInput();
void Draw();
#endif
Event<void()>& OnDraw();
}  // namespace DebugPass
