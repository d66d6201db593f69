#pragma once
#include "core/NotBuilt.h"

// Plays the client by scripts.
namespace AutoScriptRunner {
inline void Init() {}  // debug builds alone have them
inline bool IsPresent() {
  NotBuilt("debug: the runner of scripts");
  return false;
}
inline bool PlayAds() { return IsPresent(); }  // A script says whether it wants to see adverts.
}  // namespace AutoScriptRunner
