#pragma once

// Plays the client by scripts.
namespace AutoScriptRunner {
inline void Init() {}  // debug builds alone have them
}  // namespace AutoScriptRunner
