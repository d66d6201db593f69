#pragma once

// Answers the debug commands that look into the running client.
namespace DebugWatcher {
inline void Init() {}  // debug builds alone have them
}  // namespace DebugWatcher
