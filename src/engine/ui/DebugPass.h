#pragma once
#include "engine/object/Event.h"

// Developer windows, built in each frame with Dear ImGui and drawn over the finished picture. An open debug screen
// builds its windows in a handler of `OnDraw`. Optimised builds have none of this, so debug screens guard their calls
// with `if constexpr (DebugPass::isBuilt)`.
namespace DebugPass {
#ifdef NDEBUG
inline constexpr bool isBuilt = false;
inline bool TakeInput() { return false; }
inline void Draw() {}
#else
inline constexpr bool isBuilt = true;
// Called once per frame. `TakeInput` returns true if the input is for a debug window.
bool TakeInput();
void Draw();
#endif
Event<void()>& OnDraw();
}  // namespace DebugPass
